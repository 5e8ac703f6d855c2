namespace Figwick.Battle;

/// <summary>By either side. Tofu and coins don't count.</summary>
public sealed class BattlePickupCollectedEvent(BattlePickup pickup) : GameEvent
{
    public BattlePickup pickup { get; } = pickup;
}
