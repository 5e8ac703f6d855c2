namespace Figwick.Battle;

/// <summary>Circles over a stunned figure.</summary>
public sealed class DizzySymbol : Component, IPoolable
{
    public void Init(BattleCharacter? battleCharacter) => throw new NotSupportedException("comes with the battle's displays");
    public void ResetObject() => throw new NotSupportedException("comes with the battle's displays");
}
