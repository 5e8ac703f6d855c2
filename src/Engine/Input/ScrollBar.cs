namespace Figwick.Engine;

/// <summary>
/// Shows which part of a <see cref="ScrollArea"/> is in view, and can be dragged itself. It hangs down from its object, and is away
/// while all of the list can be seen.
/// </summary>
public sealed class ScrollBar : Component
{
    const float ShortestThumb = 30;

    Camera? _pressedThrough;
    float _grip;

    public float Length { get; set; } = 100;
    /// <summary>Both have their pivot at the top; the track's collider is the bar's.</summary>
    public SizedSprite Track { get; set; } = null!;
    public SizedSprite Thumb { get; set; } = null!;

    internal ScrollArea? Area { get; set; }

    float Way => Length - Thumb.Height;

    internal void Show(float visiblePart, float value)
    {
        Track.Object.SetActive(visiblePart < 1);
        Thumb.Object.SetActive(visiblePart < 1);
        Track.Height = Length;
        Thumb.Height = Math.Max(ShortestThumb, Length * visiblePart);
        Thumb.Object.LocalPosition = Thumb.Object.LocalPosition with { Y = -value * Way };
    }

    protected internal override void OnDisabled() => _pressedThrough = null;

    protected internal override void OnStep()
    {
        if (ScrollArea.Input.Pressed) _pressedThrough = ScrollArea.PointedThrough(Object);
        if (!ScrollArea.Input.Held || !_pressedThrough || Way <= 0) return;
        float down = -ScrollArea.PointerHeightIn(Object, _pressedThrough);
        if (ScrollArea.Input.Pressed)
        {
            // A press beside the thumb brings its middle to the pointer.
            _grip = down + Thumb.Object.LocalPosition.Y;
            if (_grip < 0 || _grip > Thumb.Height) _grip = Thumb.Height / 2;
        }
        Area?.Value = (down - _grip) / Way;
    }
}
