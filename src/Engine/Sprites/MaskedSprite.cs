namespace Figwick.Engine;

/// <summary>Is visible only between two other objects, along its own x axis: arrows that run along the filled part of a bar.</summary>
public sealed class MaskedSprite : TiledSprite
{
    public SceneObject? LeftMask { get; set; }
    public SceneObject? RightMask { get; set; }

    private protected override void Part(Painter painter, Texture texture, Rect local, Rect uv)
    {
        float a = Place(LeftMask, float.NegativeInfinity), b = Place(RightMask, float.PositiveInfinity);
        // As fractions of this part, which is mirrored when its width is negative.
        (a, b) = ((a - local.X) / local.Width, (b - local.X) / local.Width);
        float from = Math.Max(0, Math.Min(a, b)), to = Math.Min(1, Math.Max(a, b));
        if (to <= from) return;
        var part = new Rect(from, 0, to - from, 1);
        base.Part(painter, texture, Cut(local, part), CutPicture(uv, part));
    }

    float Place(SceneObject? mask, float none) => mask ? Vector3.Transform(mask.Position, Object.FromWorld).X : none;
}
