namespace Figwick.Battle;

// Over the network nothing begins before the other player's machine has agreed. Whoever can't be asked hasn't agreed.
public sealed partial class ActionMeter
{
    /// <summary>The other player casts, which only their machine can end.</summary>
    public bool isNetworkCasting { get; private set; }
    public bool isNetworkCastSuccessful { get; private set; }

    public void StartNetworkCasting()
    {
        if (BattleController.isNetworkBattle) (isNetworkCasting, isNetworkCastSuccessful) = (true, false);
    }

    public void FinishNetworkCasting()
    {
        if (BattleController.isNetworkBattle) (isNetworkCasting, isNetworkCastSuccessful) = (false, true);
    }

    IEnumerator<Wait> AskForCast(AbilityUse use)
    {
        BattleController battle = BattleController.instance!;
        battle.ForceStartWaiting(useDisabledVisuals: false);
        yield return Ask(use, isCast: true);
        if (!IsPlayingAction) battle.ForceEndWaiting();
        use.isOff = !use.isConfirmed;
    }

    IEnumerator<Wait> AskForEffect(AbilityUse use)
    {
        BattleController battle = BattleController.instance!;
        battle.ForceStartWaiting(useDisabledVisuals: true);
        yield return Ask(use, isCast: false);
        use.isOff = !use.isConfirmed;
        if (!use.isOff || IsPlayingAction) yield break;
        if (battle.playerCharacter.character!.isDead || battle.enemyCharacter.character!.isDead) battle.CheckCharacterDeath();
        else battle.ForceEndWaiting();
    }

    /// <param name="widthBefore">From where a refused cast goes on, to ask once more.</param>
    IEnumerator<Wait> AgreeOnCast(AbilityUse use, float widthBefore)
    {
        if (Side.isPlayer)
        {
            yield return Ask(use, isCast: false);
            use.isOff = use.decision is null;
            if (use.decision is { isConfirmed: false }) fillCastSprite.Width = widthBefore;
        }
        // Once the other player has left, nobody is there to end it any more.
        else yield return Wait.Until(() =>
            isNetworkCastSuccessful || _interrupt is not null || HasLostCaster(use) || !BattleController.isNetworkBattle);
        if (fillCastSprite.Width > widthBefore) yield return Wait.Until(() => !BattleController.instance!.waiting);
    }

    Wait Ask(AbilityUse use, bool isCast)
    {
        use.decision = PV2NetManager.SendBattleDecision(
            use.ability.uid, use.figure.characterDefinition.uid, isCast, progress, use.figure.finalDamageMultiplier, Time.Ticks);
        return Wait.Until(() => use.decision is not { isWaiting: true });
    }

    static bool IsPlayingAction => PV2NetManager.myNetworkPlayer is { IsPlayingAction: true };
}
