namespace Figwick.Battle;

/// <summary>A tofu of a kind that nobody knows yet. The player's opens the roulette; the computer just eats its own.</summary>
public sealed class TofuPickup : FloatingPickup
{
    const float LongestHesitation = 2;

    public bool isPlayerTofu => Side.isPlayer;

    /// <summary>Shows the tofu, whose time begins now.</summary>
    /// <param name="direction">It drifts to the left (-1) or to the right (1).</param>
    public void Init(bool isPlayerTofu, int direction) => Appear(isPlayerTofu, new(direction, 1));

    protected override Vector3 GetDestination() => Side.portraits.Object.Position;
    protected override void TellOpponent() => PV2NetManager.SendTofuCollected();

    // What follows outlasts the pick-up, which goes back to the pool now.
    protected override void Collected()
    {
        if (isPlayerTofu) Battle.StartRoutine(OpenBubble(Battle));
        else if (!BattleController.isNetworkBattle) Battle.StartRoutine(FeedEnemy(Battle));
    }

    static IEnumerator<Wait> OpenBubble(BattleController battle)
    {
        yield return Wait.Until(() => !TofuBubble.IsPlayerBusy(battle) || battle.battleEnded);
        if (battle.isBattleRunning) TofuBubble.Open();
    }

    static IEnumerator<Wait> FeedEnemy(BattleController battle)
    {
        yield return Wait.Seconds(Random.Range(0, LongestHesitation));
        yield return Wait.Until(() => !battle.waiting || battle.battleEnded);
        if (!battle.isBattleRunning) yield break;
        WXAudioManager.PlaySound("Audio/SFX/sfx_battle_tofu_collect");
        List<TofuType> kinds = [.. Enum.GetValues<TofuType>()];
        if (!battle.enemyAccessoryButton.isInitialized) kinds.Remove(TofuType.Battery);
        TofuType kind = kinds.GetRandomItem();
        TofuEffect.StartEffectForTarget(kind, battle.enemyCharacter, bubble: null);
        if (kind is TofuType.Sleepy or TofuType.Cleanse)
            BattleDisplayManager.instance.ShowWord("TOFUD", battle.playerCharacter);
    }
}
