namespace Figwick.Engine;

// What stands still is culled as a whole and baked, model by model, so that each can still fade or vanish alone.
public sealed partial class Model
{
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

    // Cameras ask this from the first picture on, so all coarse meshes are there before anybody looks from afar.
    internal override bool MayShow(ReadOnlySpan<Vector4> sides)
    {
        if (!Still) return true;
        if (_coarse is null || Object.ToWorld != _standsAt) Settle();
        return Camera.MayHold(sides, _stillBounds);
    }

    void Settle()
    {
        _coarse ??= Bake(MeshBuilder.Coarse);
        _standsAt = Object.ToWorld;
        // A unit more all round, for the crumbs that only the fine mesh has.
        _stillBounds = Bounds.Around(_coarse.Bounds.Center, _coarse.Bounds.Size + new Vector3(2)).Transformed(_standsAt);
        ForgetFaces();
    }

    void DrawBaked(SolidBatch batch, Color tint)
    {
        if (_bakedTint != tint.WithAlpha(1)) MixBakedColors(tint.WithAlpha(1));
        BakedMesh mesh = batch.ShowsTiny(_standsAt, _stillBounds.Center) ? _coarse! : _fine ??= Bake(MeshBuilder.Fine);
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

    BakedMesh Bake(float fineness)
    {
        var parts = new List<BakedPart>(_shapes.Count);
        for (int i = 0; i < _shapes.Count; i++) _shapes[i].Bake(parts, fineness, i);
        return new([.. parts]);
    }

    void DropBaked() => (_fine, _coarse, _bakedTint) = (null, null, null);
}
