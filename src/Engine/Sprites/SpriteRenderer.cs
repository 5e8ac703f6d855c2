namespace Figwick.Engine;

/// <summary>Shows a sprite at its own size. Its kinds stretch, repeat or cut it.</summary>
public class SpriteRenderer : Renderer, ITinted
{
    Sprite? _sprite;
    SpriteCollection? _collection;

    /// <summary>None shows nothing; the collection stays the same then.</summary>
    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            _sprite = value;
            if (value?.Collection is { } collection) Use(collection);
        }
    }

    /// <summary>Where names and numbers are looked up. A new one shows its own sprite of the same name.</summary>
    public SpriteCollection? Collection
    {
        get => _collection;
        set
        {
            if (value == _collection) return;
            Use(value);
            if (_sprite?.Collection is not null) _sprite = value?.Find(_sprite.Name);
        }
    }

    /// <summary>Empty when nothing is shown. An unknown name shows nothing; "collection/name" changes the collection too.</summary>
    [NotContent]
    public string SpriteName
    {
        get => _sprite?.Name ?? "";
        set
        {
            if (value != SpriteName) Sprite = value.Contains('/') ? Sprite.Find(value) : _collection?.Find(value);
        }
    }

    /// <summary>The sprite's place in the collection; -1 shows nothing.</summary>
    [NotContent]
    public int SpriteNumber { get => _sprite?.Number ?? -1; set => Sprite = _collection?.Find(value); }

    public void SetSprite(SpriteCollection collection, string name)
    {
        Use(collection);
        _sprite = collection.Find(name);
    }

    // Begins to draw the sheet. Most sprites wake up some time before they are first seen, which is enough for that.
    protected internal override void OnCreated()
    {
        base.OnCreated();
        _collection?.Prepare();
    }

    void Use(SpriteCollection? collection)
    {
        if (collection == _collection) return;
        _collection = collection;
        if (Object is { ActiveInHierarchy: true }) collection?.Prepare();
    }

    /// <summary>Multiplies the picture.</summary>
    public Color Color { get; set; } = Color.White;
    /// <summary>Covers the picture by the strength of its alpha: opaque white makes it all white.</summary>
    public Color Flash { get; set; } = Color.Clear;
    /// <summary>Beside the object's; children don't take it. Negative parts mirror.</summary>
    public Vector3 Scale { get; set; } = Vector3.One;
    /// <summary>Which point stands on the object's position, if not the sprite's own: 0 0 is the lower left corner.</summary>
    public Vector2? Pivot { get; set; }

    /// <summary>The whole frame of the sprite shown, in units.</summary>
    public Vector2 FrameSize => _sprite?.Size ?? Vector2.Zero;

    public override Bounds Bounds => LocalBounds.Transformed(Object.ToWorld);

    internal override Bounds LocalBounds
    {
        get
        {
            Rect frame = Frame;
            var corner = new Vector3(frame.X, frame.Y, 0);
            var opposite = new Vector3(frame.Right, frame.Top, 0);
            return new(Vector3.Min(corner, opposite), Vector3.Max(corner, opposite));
        }
    }

    /// <summary>Before the scale.</summary>
    private protected virtual Vector2 ShownSize => FrameSize;

    private protected Rect Frame
    {
        get
        {
            Vector2 size = ShownSize * new Vector2(Scale.X, Scale.Y);
            Vector2 pivot = Pivot ?? _sprite?.Pivot ?? Vector2.Zero;
            return new(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);
        }
    }

    internal sealed override void Draw(Painter painter)
    {
        if (_sprite is null || Color.A <= 0) return;
        Texture texture = _sprite.Texture;
        Draw(painter, texture, _sprite, Frame);
    }

    private protected virtual void Draw(Painter painter, Texture texture, Sprite sprite, Rect frame) =>
        Part(painter, texture, frame, sprite.Uv);

    /// <summary>All kinds draw through this, a rectangle at a time.</summary>
    private protected virtual void Part(Painter painter, Texture texture, Rect local, Rect uv) =>
        painter.Quad(texture, Object.ToWorld, local, uv, Color, Flash);

    /// <summary>A part of a rectangle, in fractions from its lower left corner.</summary>
    private protected static Rect Cut(Rect whole, Rect part) =>
        new(whole.X + part.X * whole.Width, whole.Y + part.Y * whole.Height, part.Width * whole.Width, part.Height * whole.Height);

    /// <summary>The same part of a picture: textures count from the top.</summary>
    private protected static Rect CutPicture(Rect uv, Rect part) => Cut(uv, part with { Y = 1 - part.Top });
}
