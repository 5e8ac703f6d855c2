namespace Figwick.Battle;

// What effects do to the looks of the bar.
public sealed partial class ActionMeter
{
    const float TintTime = 0.25f;

    /// <summary>The fill that lies on top now.</summary>
    public SlicedSprite frontFill
    {
        get
        {
            if (isCasting) return fillCastSprite;
            return isChanneling ? fillChannelSprite : fillSprite;
        }
    }

    /// <summary>
    /// Covers the bar's trough and fill with a colour, the more the higher its alpha is. If the colour were multiplied with theirs, it
    /// wouldn't show on the dark trough.
    /// </summary>
    public void Tint(Color tint)
    {
        Cover(fillSprite, tint);
        // The trough gets less of it, or it would lose its outline, and nobody could tell where the fill ends.
        Cover(backSprite, tint.WithAlpha(tint.A / 3));

        static void Cover(SlicedSprite sprite, Color color)
        {
            Tween.Kill(sprite);
            Tween.To(() => sprite.Flash, flash => sprite.Flash = flash, color, TintTime).Of(sprite);
        }
    }

    /// <summary>Takes something from the pool and hangs it on the bar. None when there is no such prefab.</summary>
    /// <param name="place">Seen from the bar's left end.</param>
    public T? Wear<T>(string path, Vector3 place) where T : Component =>
        ObjectPool.GetObjectFromResourceBelow(path, Object, place)?.GetComponent<T>();

    /// <summary>A loose piece that looks like the fill, in front of it. It belongs to whoever asks.</summary>
    /// <param name="start">In units, from the fill's left end.</param>
    public SlicedSprite CopyFill(float start, float width, float depth = 0)
    {
        SceneObject fill = fillSprite.Object;
        Vector3 place = fill.LocalPosition + new Vector3(start, 0, depth);
        var part = new SceneObject("Part", fill.Parent) { Layer = fill.Layer, LocalPosition = place };
        SlicedSprite copy = part.AddComponent<SlicedSprite>();
        copy.Sprite = fillSprite.Sprite;
        copy.Pivot = fillSprite.Pivot;
        copy.Color = fillSprite.Color;
        copy.Flash = Color.White.WithAlpha(0);
        copy.Size = new(width, fillSprite.Height);
        return copy;
    }
}
