namespace Figwick.Engine;

/// <summary>
/// A sprite on the nearest <see cref="Model"/> above: a door, a window, a shadow. Like shapes, several may sit on one object. It fades
/// with its model. By night it is dimmed, unless its sheet has a sprite of the same name with "_Night", which shines in its place.
/// </summary>
public sealed class Print : Renderer
{
    Matrix4x4 _place;
    Model? _model;
    Sprite? _nightSprite;
    float _reach;

    // A print lies on a solid body, which hides everything behind it. So all other flat things that are seen there are in front of the
    // print.
    public Print() => SortingLayer = SortingLayer.Background;

    public Sprite? Sprite { get; init; }
    public Vector3 At { get; init; }
    public Vector3 Turn { get; init; }
    public Vector3 Scale { get; init; } = Vector3.One;
    public Color Color { get; init; } = Color.White;
    /// <summary>It is light: seen only by night, and added to what is behind it.</summary>
    public bool Glows { get; init; }

    public override Bounds Bounds => Bounds.Around(new(Frame.Center, 0), new(Frame.Size, 0)).Transformed(_place * Object.ToWorld);

    Rect Frame => Sprite is { Size: var size, Pivot: var pivot } ? new(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y) : default;
    bool IsNight => _model is { SharedMaterial.IsNight: true };

    internal override bool MayShow(ReadOnlySpan<Vector4> planes)
    {
        if (Glows && !IsNight) return false;
        ref readonly Matrix4x4 toWorld = ref Object.ToWorld;
        Vector3 center = Vector3.Transform(At, toWorld);
        var reach = new Vector3(_reach * new Vector3(toWorld.M31, toWorld.M32, toWorld.M33).Length());
        return Camera.MayHold(planes, new(center - reach, center + reach));
    }

    // The colour and the time of day are those of its model. A sheet that has been drawn anew has another texture.
    internal override int Look => _model is { Still: true, IsSolid: true, Material.Color: var tint } && Sprite is { } sprite
        ? HashCode.Combine(tint, IsNight, Object.ToWorld, sprite.Texture, sprite.Texture.IsOnCard) : 0;

    internal override void Draw(Painter painter)
    {
        if (Sprite is not { } sprite) return;
        Color color = _model is null ? Color : Color * _model.Material.Color;
        if (IsNight && _nightSprite is not null) sprite = _nightSprite;
        else if (IsNight && !Glows) color *= _model!.SharedMaterial.NightTint;
        Texture texture = sprite.Texture;
        if (Glows) painter.Glow(texture, _place * Object.ToWorld, Frame, sprite.Uv, color);
        else painter.Quad(texture, _place * Object.ToWorld, Frame, sprite.Uv, color);
    }

    protected internal override void OnCreated()
    {
        base.OnCreated();
        _place = Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateFromQuaternion(Maths.FromEuler(Turn)) * Matrix4x4.CreateTranslation(At);
        _reach = (Frame.Size * Scale.AsVector2()).Length();
        _model = Object.GetComponentAbove<Model>();
        _nightSprite = Sprite?.Collection?.NightSpriteOf(Sprite);
    }
}
