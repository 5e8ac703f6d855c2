namespace Figwick.Engine;

/// <summary>A sprite that fills a size of its choice, in units; the frame's own until one is set.</summary>
public abstract class SizedSprite : SpriteRenderer
{
    Vector2? _size;

    public Vector2 Size
    {
        get => _size ?? FrameSize;
        set
        {
            // Copying a sprite sets its size as well. If nobody has chosen that, the copy must follow its frame too.
            if (value != Size) _size = value;
        }
    }

    public float Width { get => Size.X; set => Size = Size with { X = value }; }
    public float Height { get => Size.Y; set => Size = Size with { Y = value }; }

    private protected sealed override Vector2 ShownSize => Size;
}
