namespace Figwick.Engine;

/// <summary>
/// Two fingers that turn. A drag with Left Control stands in for them: the second lies opposite, across the picture's middle.
/// </summary>
public sealed class TwistGesture : Gesture
{
    Vector2? _last;

    /// <summary>A drag would be a twist now, and should mean nothing else.</summary>
    public bool IsArmed => IsActiveAndEnabled && (Keys.Held(Key.LeftControl) || Pointer.TwoFingers is not null);

    /// <summary>By how many degrees, anticlockwise.</summary>
    public event Action<float>? Twisted;

    /// <summary>From one finger to the other.</summary>
    static Vector2? Line => Pointer.TwoFingers is { } fingers ? fingers.Second - fingers.First
        : Pointer.Held ? Pointer.Position - new Vector2(Screen.Width, Screen.Height) / 2 : null;

    protected internal override void OnDisabled() => _last = null;

    protected internal override void OnStep()
    {
        Vector2? last = _last;
        // As long as the fingers lie on each other, the least move would swing the line round.
        _last = IsArmed && Line is { } line && AreApart(line, Vector2.Zero) ? line : null;
        if (last is { } before && _last is { } now && before != now) Twisted?.Invoke(Maths.DeltaAngle(AngleOf(before), AngleOf(now)));
    }

    static float AngleOf(Vector2 way) => MathF.Atan2(way.Y, way.X) * Maths.ToDegrees;
}
