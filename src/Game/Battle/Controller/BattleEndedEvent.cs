namespace Figwick.Battle;

public sealed class BattleEndedEvent(BattleDefinition battleDefinition, BattleResult? battleResult) : GameEvent
{
    public BattleDefinition battleDefinition { get; set; } = battleDefinition;
    /// <summary>None when the player left before the end.</summary>
    public BattleResult? battleResult { get; set; } = battleResult;
}
