namespace Figwick.Battle;

/// <summary>A pick-up that works as soon as it has arrived: a battery, a heart or fire.</summary>
public abstract class BattlePickup : FloatingPickup
{
    /// <summary>How far the player's drifts to the right. The enemy's drifts the other way, also up and down.</summary>
    public float spawnFactorX = -1;

    /// <summary>The most that a heart or a fire can be worth.</summary>
    internal const int MostWorth = 100;

    public abstract BattlePickupType type { get; }
    public bool isPlayerPickup => Side.isPlayer;

    /// <summary>Shows the pick-up, whose time begins now.</summary>
    public void Init(bool isPlayerPickup) => Appear(isPlayerPickup, new Vector2(spawnFactorX, 1) * (isPlayerPickup ? 1 : -1));

    /// <summary>It has arrived, and its side gets what it is worth.</summary>
    protected abstract void Apply();

    /// <summary>
    /// Gives a side what a pick-up is worth. In a network battle both machines must agree first, and each asks only for its own player's.
    /// </summary>
    /// <param name="worth">Percents of health for a heart, points of attack for fire.</param>
    internal static void Give(BattleSide side, BattlePickupType type, int worth)
    {
        if (!BattleController.isNetworkBattle) Work(side, type, worth);
        else if (side.isPlayer)
            BattleController.instance!.AskUntilAgreed(
                PV2NetPlayerAction.ActionType.BonusUsed, () => Work(side, type, worth),
                isWanted: () => BattleController.instance is { isBattleRunning: true }, (int)type, Math.Min(worth, MostWorth));
    }

    internal static void Work(BattleSide side, BattlePickupType type, int worth)
    {
        if (type == BattlePickupType.Heart) HeartPickup.Heal(side, worth / 100f);
        else if (type == BattlePickupType.Fire) FirePickup.Kindle(side.meter, worth);
    }

    protected sealed override void Collected()
    {
        Apply();
        EventMessenger.Instance.Raise(new BattlePickupCollectedEvent(this));
    }

    protected sealed override void TellOpponent() => PV2NetManager.SendBattlePickupCollected(type);
}
