namespace Figwick.Engine;

/// <summary>Shows only a rectangle of its sprite; the rest keeps its place.</summary>
public sealed class ClippedSprite : SpriteRenderer
{
    /// <summary>In fractions of the frame, from its lower left corner.</summary>
    public Rect Clip { get; set; } = new(0, 0, 1, 1);

    private protected override void Draw(Painter painter, Texture texture, Sprite sprite, Rect frame)
    {
        if (Clip.Width > 0 && Clip.Height > 0) Part(painter, texture, Cut(frame, Clip), CutPicture(sprite.Uv, Clip));
    }
}
