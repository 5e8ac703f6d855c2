namespace Figwick.Battle;

/// <summary>Circles over a stunned figure.</summary>
public sealed class DizzySymbol : Component, IPoolable
{
    /// <summary>The higher, the closer it keeps to the figure.</summary>
    const float Haste = 12;

    /// <summary>From the figure's tofu anchor.</summary>
    public Vector3 followOffset = new(0, 1.55f, 0);

    BattleCharacter? _battleCharacter;
    SceneObject? _camera;

    public void Init(BattleCharacter? battleCharacter)
    {
        if (battleCharacter == _battleCharacter) return;
        _battleCharacter = battleCharacter;
        if (!battleCharacter) return;
        _camera = BattleController.instance!.SideOf(battleCharacter).camera.camera.Object;
        Object.Position = Place;
    }

    public void ResetObject() => _battleCharacter = null;

    protected override void OnLateStep()
    {
        if (!_battleCharacter) return;
        Object.Position = Vector3.Lerp(Object.Position, Place, Math.Min(1, Time.Delta * Haste));
        Vector3 way = _camera!.Position - Object.Position;
        Object.Euler = new(0, MathF.Atan2(way.X, way.Z) * Maths.ToDegrees, 0);
    }

    Vector3 Place => _battleCharacter!.floatAnchor.Position + followOffset;
}
