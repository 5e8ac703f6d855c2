namespace Figwick.Engine;

// What stands still is culled as a whole and baked, model by model, so that each can still fade or vanish alone.
public sealed partial class Model
{
    BakedMesh? _fine, _coarse;
    Matrix4x4 _bakedAt;
    Bounds _stillBounds;
    Color[] _bakedColors = [];
    /// <summary>None while the baked colours are out of date.</summary>
    Color? _bakedTint;
    bool _hasMoved;

    /// <summary>
    /// Its shapes don't move against each other: scenery. It is drawn far faster, and coarsely from afar, until its object is moved.
    /// </summary>
    public bool Still { get; init; }

    bool IsBaked => Still && !_hasMoved;

    // Cameras ask this from the first picture on, so all coarse meshes are there before anybody looks from afar.
    internal override bool MayShow(ReadOnlySpan<Vector4> sides)
    {
        if (!IsBaked) return true;
        if (_coarse is null) BakeCoarse();
        _hasMoved = Object.ToWorld != _bakedAt;
        return _hasMoved || Camera.MayHold(sides, _stillBounds);
    }

    void BakeCoarse()
    {
        (_coarse, _bakedAt) = (Bake(MeshBuilder.Coarse), Object.ToWorld);
        // A unit all round, for the crumbs that only the fine mesh has.
        _stillBounds = Bounds.Around(_coarse.Bounds.Center, _coarse.Bounds.Size + 2 * Vector3.Abs(Object.Scale));
    }

    void DrawBaked(SolidBatch batch, Color tint)
    {
        if (_bakedTint != tint.WithAlpha(1)) MixBakedColors(tint.WithAlpha(1));
        batch.Add(batch.ShowsTiny(_bakedAt, _stillBounds.Center) ? _coarse! : _fine ??= Bake(MeshBuilder.Fine), _bakedColors);
    }

    void MixBakedColors(Color tint)
    {
        _bakedTint = tint;
        Array.Resize(ref _bakedColors, _shapes.Count);
        for (int i = 0; i < _shapes.Count; i++) _bakedColors[i] = ColorOf(_shapes[i]) * tint;
        _fine?.Forget();
        _coarse?.Forget();
    }

    BakedMesh Bake(float fineness)
    {
        var parts = new List<BakedPart>(_shapes.Count);
        for (int i = 0; i < _shapes.Count; i++) _shapes[i].Bake(parts, fineness, i);
        return new([.. parts], Object.Position);
    }

    void DropBaked() => (_fine, _coarse, _bakedTint) = (null, null, null);
}
