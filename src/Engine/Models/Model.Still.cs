namespace Figwick.Engine;

// What stands still is culled as a whole and baked, model by model, so that each can still fade or vanish alone.
public sealed partial class Model
{
    /// <summary>What is smaller than this is left out of a coarse mesh.</summary>
    const float Crumb = 0.62f;
    /// <summary>Around the bounds, for the outlines and for the curves that a coarse mesh cuts short.</summary>
    const float Margin = 0.3f;

    BakedMesh? _fine, _coarse;
    Matrix4x4 _standsAt;
    Bounds _stillBounds;
    Color[] _bakedColors = [];
    /// <summary>None while the baked colours are out of date.</summary>
    Color? _bakedTint;

    /// <summary>
    /// Its shapes never move against each other: scenery. It is drawn far faster, above all while it stays where it is, and coarsely
    /// from afar.
    /// </summary>
    public bool Still { get; init; }

    internal override int Look
    {
        get
        {
            if (!Still || !IsSolid) return 0;
            Material material = Material;
            var rim = material.Shader == Material.ToonWithRim ? material.RimColor.WithAlpha(material.Rim) : default;
            return HashCode.Combine(_standsAt, _coarse, material.Color, material.Flash, rim, material.MainTexture, SharedMaterial.IsNight);
        }
    }

    void StockMeshes()
    {
        if (!Still || Painter.Running is null) return;
        Shape[] shapes = [.. _shapes];
        MeshShelf.Stock(shapes, MeshBuilder.Coarse);
        MeshShelf.Stock(shapes, MeshBuilder.Fine);
    }

    // Cameras ask this from the first picture on, so all coarse meshes are there before anybody looks from afar.
    internal override bool MayShow(ReadOnlySpan<Vector4> planes)
    {
        if (!Still) return true;
        if (_coarse is null || Object.ToWorld != _standsAt) Settle();
        return Camera.MayHold(planes, _stillBounds);
    }

    void Settle()
    {
        _coarse ??= Bake(MeshBuilder.Coarse, smallest: Crumb);
        _standsAt = Object.ToWorld;
        _stillBounds = Bounds.Around(_coarse.Bounds.Center, _coarse.Bounds.Size + new Vector3(2 * Margin)).Transformed(_standsAt);
        ForgetFaces();
    }

    void DrawBaked(SolidBatch batch, Color tint)
    {
        if (_bakedTint != tint.WithAlpha(1)) MixBakedColors(tint.WithAlpha(1));
        BakedMesh mesh = batch.ShowsCoarse(_standsAt, _stillBounds.Center) ? _coarse! : _fine ??= Bake(MeshBuilder.Fine, smallest: 0);
        batch.Add(mesh, _standsAt, _bakedColors);
    }

    void MixBakedColors(Color tint)
    {
        _bakedTint = tint;
        Array.Resize(ref _bakedColors, _shapes.Count);
        for (int i = 0; i < _shapes.Count; i++) _bakedColors[i] = ColorOf(_shapes[i]) * tint;
        ForgetFaces();
    }

    void ForgetFaces()
    {
        _fine?.Forget();
        _coarse?.Forget();
    }

    BakedMesh Bake(float fineness, float smallest)
    {
        var parts = new List<BakedPart>(_shapes.Count);
        for (int i = 0; i < _shapes.Count; i++) _shapes[i].Bake(parts, fineness, i);
        return new(parts, smallest);
    }

    void DropBaked()
    {
        _fine = null;
        _coarse = null;
        _bakedTint = null;
    }
}
