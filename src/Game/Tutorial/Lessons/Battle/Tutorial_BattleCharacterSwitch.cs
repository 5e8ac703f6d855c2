namespace Figwick.Tutorial;

/// <summary>
/// With a second figure in the team, the player opens the wheel, changes over, and sees that the bar stays as full as it was.
/// </summary>
public sealed class Tutorial_BattleCharacterSwitch() : BattleLesson("Character Switch")
{
    /// <summary>The bar has to show something that can be kept.</summary>
    const float BarBefore = 0.15f;

    static PortraitSwitcher Wheel => battle.playerPortraits;

    public override bool isGameStateValid => BattleController.instance is { battleEnded: false } && FindOther() is not null;
    public override bool canGoOn => base.canGoOn && (_hasSwitched || FindOther() is not null);

    bool _hasSwitched;

    public override IEnumerator<Wait> PlayTutorial(int stepIndex)
    {
        _hasSwitched = false;
        PortraitSwitcher wheel = battle.playerPortraits;
        IDisposable closed = loan.HoldWheel(wheel, useDisabledVisuals: false);
        yield return Wait.Until(() => battle.isBattleRunning);

        using (loan.StopPausing())
        using (loan.StopOpponent(battle))
            yield return Wait.Until(() => meter.progress >= BarBefore && !battle.waiting);
        closed.Dispose();
        // A rule, an effect or a long ability may hold the wheel too, and would never let go of it while the battle stands still.
        yield return Wait.Until(() => wheel.isEnabled && battle.isFree);
        Character before = battle.playerCharacter.character!;
        using (loan.StopBattle())
        // An ability or an accessory would hold the wheel until its end, which never comes while the battle stands still.
        using (loan.IgnoreShortPresses(meter))
        using (loan.HoldAccessory(battle.playerAccessoryButton))
        {
            if (!wheel.IsSelectMode) yield return loan.Run(battle, OpenWheel());
            yield return loan.Run(battle, ChooseOther(before));
        }
        _hasSwitched = true;
        yield return Wait.Until(() => !battle.waiting);

        using (loan.StopBattle()) yield return loan.Run(battle, Say("TUTORIAL_BATTLE_11", meter.fillSprite));
        BattleObjectManager.instance.ResetSpawnChances();
    }

    static Character? FindOther() => battle.playerParty.Find(static figure =>
        figure != battle.playerCharacter.character && figure is { isDead: false, isKnockedOut: false });

    IEnumerator<Wait> OpenWheel()
    {
        TutorialHands arrow = loan.TakeHands(hands => hands.ShowArrow(Place(), TutorialArrowDirection.Down));
        TutorialPopup words = loan.ShowPopup("TUTORIAL_BATTLE_8", () => Place() + TutorialHands.ArrowHeight);
        yield return Wait.Until(() => Wheel.IsSelectMode);
        loan.Return(arrow);
        loan.Return(words);

        static Vector3 Place() => Wheel.Object.Position + new Vector3(0, 20, 0);
    }

    /// <summary>The wheel can't be closed without a change.</summary>
    IEnumerator<Wait> ChooseOther(Character before)
    {
        PortraitSwitcher wheel = Wheel;
        using IDisposable open = loan.Set(() => wheel.allowExit, value => wheel.allowExit = value, false);
        using IDisposable kept = loan.Disable(
            wheel.portraits.Where(portrait => portrait.character == before).Select(static portrait => portrait.uiItemCollider));
        yield return Wait.RealSeconds(wheel.selectModeActivateDuration);
        Portrait? other = wheel.portraits.Find(portrait =>
            portrait.character is { isDead: false, isKnockedOut: false } figure && figure != before && MathF.Round(portrait.alpha) == 1);
        TutorialHands hand = loan.TakeHands(hands =>
        {
            if (other) hands.ShowTap(other.Object.Position);
        });
        yield return Wait.Until(() => wheel.selectedCharacter != before || battle.playerCharacter.character != before);
        loan.Return(hand);
    }
}
