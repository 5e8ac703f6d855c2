namespace Figwick.Engine;

/// <summary>
/// Draws the <see cref="Shape"/>s on its object and below it, as far as no other model stands between, with one material. A
/// model without paints of its own shares colours and material with the one above.
/// </summary>
public sealed partial class Model : Renderer
{
    readonly List<Shape> _shapes = [];
    Material? _shared, _material;
    Texture? _texture;
    Color[]? _colors;
    bool _isNight;

    public Palette? Paints { get; init; }
    /// <summary>A material of the content, with its paints, that many models share.</summary>
    public Material? NamedMaterial { get; init; }
    public Coats? Coats { get; init; }
    /// <summary>Which of its coats it wears. Chosen before it wakes up.</summary>
    public int Coat { get; set; }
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

    /// <summary>Whether a ray meets what is seen of it, and not just its collider's box, within so many lengths of its direction.</summary>
    public bool IsMetBy(in Ray ray, float longest)
    {
        foreach (Shape shape in _shapes)
            if (shape.IsMetBy(ray, longest)) return true;
        return false;
    }

    protected internal override void OnStart() => StockMeshes();

    internal override bool IsSolid => Material.Color.A * Opacity >= 1;

    internal override void Draw(Painter painter)
    {
        Material material = Material;
        if (material.Color.A <= 0) return;
        if (material.MainTexture != _texture || SharedMaterial.IsNight != _isNight || _colors is null) MixColors(material.MainTexture);
        if (!IsSolid) painter.SendAll();
        float rim = material.Shader == Material.ToonWithRim ? material.Rim : 0;
        painter.Solid.Look =
            new(material.Flash, material.RimColor.WithAlpha(rim), Math.Min(1, material.Color.A * Opacity), painter.LightOn(this));
        if (Still) DrawBaked(painter.Solid, material.Color);
        else
            foreach (Shape shape in _shapes) shape.Draw(painter.Solid, ColorOf(shape) * material.Color);
        if (!IsSolid) painter.SendAll();
    }

    internal void Take(Shape shape)
    {
        shape.PaintIndex = shape.Color.Name is { } name ? FindPaint(name) : -1;
        _shapes.Add(shape);
        DropBaked();
    }

    internal void Drop(Shape shape)
    {
        _shapes.Remove(shape);
        DropBaked();
    }

    Color ColorOf(Shape shape) => shape.PaintIndex < 0 ? shape.Color.Color : _colors![shape.PaintIndex];

    Palette? PaintsInUse => Paints ?? NamedMaterial?.Paints ?? Above?.PaintsInUse;
    Model? CoatWearer => Coats is null ? Above?.CoatWearer : this;
    Model? Above => Object.Parent?.GetComponentAbove<Model>();

    Material FindShared() =>
        NamedMaterial ?? (Paints is null ? Above?.SharedMaterial : null) ?? new() { Name = Object.Name, MainTexture = Paints?.Texture };

    /// <summary>A paint that the model lacks, of those that a name stands for in any coat.</summary>
    internal string? MissingPaint(string name) =>
        Array.Find(CoatWearer?.Coats!.PaintsFor(name) ?? [name], paint => IndexOf(paint) < 0);

    int IndexOf(string paint) => PaintsInUse?.IndexOf(paint) ?? -1;

    string PaintFor(string name) =>
        CoatWearer is { } wearer && wearer.Coats!.PaintsFor(name) is { } paints ? paints[wearer.Coat % paints.Length] : name;

    int FindPaint(string name)
    {
        int index = IndexOf(PaintFor(name));
        if (index < 0) Log.Error($"There is no paint \"{name}\"", this);
        return index;
    }

    void MixColors(Texture? texture)
    {
        _texture = texture;
        _isNight = SharedMaterial.IsNight;
        _colors = PaintsInUse?.ColorsOf(texture, _isNight) ?? [];
        _bakedTint = null;
    }
}
