namespace Figwick.Battle;

/// <summary>A pick-up that works as soon as it has arrived: a battery, a heart or fire.</summary>
public abstract class BattlePickup : FloatingPickup
{
    /// <summary>How far the player's drifts to the right. The enemy's drifts the other way, also up and down.</summary>
    public float spawnFactorX = -1;

    public abstract BattlePickupType type { get; }
    public bool isPlayerPickup => Side.isPlayer;

    /// <summary>Its time begins.</summary>
    public void Init(bool isPlayerPickup) => Appear(isPlayerPickup, new Vector2(spawnFactorX, 1) * (isPlayerPickup ? 1 : -1));

    /// <summary>Gives its side what it is worth.</summary>
    protected abstract void Apply();

    protected sealed override void Collected()
    {
        Apply();
        EventMessenger.Instance.Raise(new BattlePickupCollectedEvent(this));
    }

    protected sealed override void TellOpponent() => PV2NetManager.SendBattlePickupCollected(type);
}
