namespace Figwick.Engine;

/// <summary>
/// Draws the <see cref="Shape"/>s on its object and below it, as far as no other model stands between, with one material. A
/// model without paints of its own shares colours and material with the one above.
/// </summary>
public sealed class Model : Renderer
{
    readonly List<Shape> _shapes = [];
    Material? _shared, _material;
    Texture? _texture;
    Color[] _colors = [];

    public Palette? Paints { get; init; }
    /// <summary>Below 1 its shapes are of glass, whatever material it is given.</summary>
    public float Opacity { get; init; } = 1;

    /// <summary>The one it came with.</summary>
    public Material SharedMaterial => _shared ??= FindShared();

    /// <summary>The one it is drawn with. Several models may be given the same copy.</summary>
    [NotContent]
    public Material Material
    {
        get => _material ?? SharedMaterial;
        set => _material = value;
    }

    /// <summary>A copy for this model alone, made when it is first asked for.</summary>
    public Material OwnMaterial => Material == SharedMaterial ? _material = SharedMaterial.Copy() : Material;

    public void UseSharedMaterial() => _material = null;

    public override Bounds Bounds
    {
        get
        {
            if (_shapes.Count == 0) return Bounds.Around(Object.Position, Vector3.Zero);
            Bounds all = _shapes[0].Bounds;
            for (int i = 1; i < _shapes.Count; i++) all = all.With(_shapes[i].Bounds);
            return all;
        }
    }

    internal override bool IsSolid => Material.Color.A * Opacity >= 1;

    internal override void Draw(Painter painter)
    {
        Material material = Material;
        if (material.Color.A <= 0) return;
        if (material.MainTexture != _texture || _colors.Length == 0) MixColors(material.MainTexture);
        if (!IsSolid) painter.SendAll();
        float rim = material.Shader == Material.ToonWithRim ? material.Rim : 0;
        painter.Solid.Look = new(material.Flash, material.RimColor.WithAlpha(rim), Math.Min(1, material.Color.A * Opacity));
        foreach (Shape shape in _shapes)
        {
            Color color = shape.PaintIndex < 0 ? shape.Color.Color : _colors[shape.PaintIndex];
            shape.Draw(painter.Solid, color * material.Color);
        }
        if (!IsSolid) painter.SendAll();
    }

    internal void Take(Shape shape)
    {
        shape.PaintIndex = shape.Color.Name is { } name ? FindPaint(name) : -1;
        _shapes.Add(shape);
    }

    internal void Drop(Shape shape) => _shapes.Remove(shape);

    Palette? PaintsInUse => Paints ?? Above?.PaintsInUse;
    Model? Above => Object.Parent?.GetComponentAbove<Model>();

    Material FindShared() =>
        Paints is null && Above is { } above ? above.SharedMaterial : new Material { Name = Object.Name, MainTexture = Paints?.Texture };

    internal bool Knows(string paint) => PaintsInUse?.IndexOf(paint) >= 0;

    int FindPaint(string name)
    {
        int index = PaintsInUse?.IndexOf(name) ?? -1;
        if (index < 0) Log.Error($"There is no paint \"{name}\"", this);
        return index;
    }

    void MixColors(Texture? texture)
    {
        _texture = texture;
        _colors = PaintsInUse?.ColorsOf(texture) ?? [];
    }
}
