namespace Figwick.Battle;

/// <summary>Either side has collected a pick-up. Tofu and coins don't count.</summary>
public sealed class BattlePickupCollectedEvent(BattlePickup pickup) : GameEvent
{
    public BattlePickup pickup { get; } = pickup;
}
