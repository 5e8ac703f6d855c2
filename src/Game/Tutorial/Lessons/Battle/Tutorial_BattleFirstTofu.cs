/*
 * Picks one tofu of the player's that isn't collected yet, lets whatever the battle is waiting for
 * finish, then stops the battle until that tofu is clicked. Other actions are locked meanwhile,
 * and all of it is released once the tofu is collected.
 */
namespace Figwick.Tutorial;

/// <summary>A tofu floats through the battle, and waits to be clicked.</summary>
public sealed class Tutorial_BattleFirstTofu() : BattleLesson("First Tofu")
{
    /// <summary>
    /// Null until PlayTutorial begins, and canGoOn is false that long.
    /// </summary>
    TofuPickup? _taught;

    public override bool isGameStateValid => base.isGameStateValid && FindTofu();
    /// <summary>
    /// A collected tofu counts even when its object is no longer active, or the very click that
    /// completes the lesson would break it off.
    /// </summary>
    public override bool canGoOn => base.canGoOn && _taught && (_taught.collected || _taught.Object.ActiveInHierarchy);

    static TofuPickup? FindTofu() =>
        BattleObjectManager.instance.GetAllObjects<TofuPickup>().Find(static tofu => tofu is { isPlayerTofu: true, collected: false });

    public override IEnumerator<Wait> PlayTutorial(int stepIndex)
    {
        _taught = FindTofu()!;
        BattleObjectManager.instance.ResetSpawnChances();
        // No tofu can be clicked during this wait. Otherwise the chosen one might be gone before
        // the hand and the words point at it.
        using (loan.StopPausing())
        using (loan.Disable(BattleObjectManager.instance.GetAllObjects<TofuPickup>().Select(static tofu => tofu.uiItem)))
            yield return Wait.Until(() => !battle.waiting);

        using (loan.StopBattle())
        {
            TutorialHands hand = loan.TakeHands(hands => hands.ShowTap(_taught.Object.Position + new Vector3(0, 0, -30)));
            PopUpBubble bubble = ShowWordsAbout(_taught, "TUTORIAL_TOFU1");
            // Whatever else began now would freeze half way until the tofu is clicked.
            using IDisposable abilities = loan.IgnoreShortPresses(meter);
            using IDisposable accessory = loan.HoldAccessory(battle.playerAccessoryButton);
            using IDisposable wheel = loan.HoldWheel(battle.playerPortraits, useDisabledVisuals: true);
            yield return Wait.Until(() => _taught.collected);
            loan.Return(hand);
            loan.Return(bubble);
        }
    }
}
