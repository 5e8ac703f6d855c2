namespace Figwick.Battle;

/// <summary>
/// Throws money about, and the player gets some of it. The ability also follows the events of the things that the caster carries along.
/// </summary>
public sealed class AbilityScript_MoneyTalks : AbilityScript_Default
{
    const int Coins = 10;

    public override Animator? FindTeller(BattleCharacter caster) => caster.extrasAnimator;

    protected override void HandleExtrasEventTriggered(AnimationEvent evt)
    {
        HandleEventTriggered(evt);
        (string what, string child) = Split(evt);
        if (what != "spawnCoins" || !casterSide.isPlayer || FindExtra(child) is not { } from) return;
        Vector3 place = BattleDisplayManager.instance.GetPositionInGUICamera(caster, from);
        BattleController battle = BattleController.instance!;
        // The coins fly on when the ability is over.
        battle.StartRoutine(CoinBurst.Play(battle, Coins, place, toPlayer: true));
    }
}
