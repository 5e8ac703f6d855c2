namespace Figwick.Battle;

// What effects do to the looks of the bar.
public sealed partial class ActionMeter
{
    const float TintTime = 0.25f;

    /// <summary>The colour of the trough, grey or not; none for its own.</summary>
    [NotContent]
    public Color? backTint
    {
        get;
        set
        {
            field = value;
            Tween.Kill(backSprite);
            backSprite.ColorTo(BackColor, TintTime);
        }
    }

    /// <summary>The fill that lies on top now.</summary>
    public SlicedSprite frontFill => isCasting ? fillCastSprite : isChanneling ? fillChannelSprite : fillSprite;

    Color BackColor => backTint ?? (isGrey ? disabledColor : Color.White);

    /// <summary>Takes something from the pool and hangs it on the bar. None when there is no such prefab.</summary>
    /// <param name="place">Seen from the bar's left end.</param>
    public T? Wear<T>(string path, Vector3 place) where T : Component =>
        ObjectPool.GetObjectFromResourceBelow(path, Object, place)?.GetComponent<T>();

    /// <summary>A loose piece that looks like the fill, in front of it. It belongs to whoever asks.</summary>
    /// <param name="start">In units, from the fill's left end.</param>
    public SlicedSprite CopyFill(float start, float width, float depth = 0)
    {
        SceneObject fill = fillSprite.Object;
        var part = new SceneObject("Part", fill.Parent) { Layer = fill.Layer, LocalPosition = fill.LocalPosition + new Vector3(start, 0, depth) };
        SlicedSprite copy = part.AddComponent<SlicedSprite>();
        (copy.Sprite, copy.Pivot, copy.Color, copy.Flash) =
            (fillSprite.Sprite, fillSprite.Pivot, fillSprite.Color, Color.White.WithAlpha(0));
        copy.Size = new(width, fillSprite.Height);
        return copy;
    }
}
