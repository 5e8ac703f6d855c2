/*
 * Holds the battle still once the battery is full, points at it with a bubble, and activates the
 * accessory itself after the player's click.
 */
namespace Figwick.Tutorial;

/// <summary>In the battle: a full battery is tapped.</summary>
public sealed class Tutorial_AccessoryBattle100Percent() : AccessoryBattleLesson("Accessory Battle Use At 100%")
{
    public override bool isGameStateValid => base.isGameStateValid && button is { currentFillAmount: >= 1, isActivated: false };

    public override IEnumerator<Wait> PlayTutorial(int stepIndex)
    {
        Log.Info("Battle 100% Use Sequence");
        Log.Info("Tutorial, Force Start Waiting");
        IDisposable waiting = HoldBattle();
        PopUpBubble bubble = ShowAtBattery("TUTORIAL_ACCESSORYBATTLE4");
        yield return Wait.ForClick(button.uiItem.GetComponent<InterfaceItem>()!);
        loan.Return(bubble);
        // The hold has to end first, so that this lesson no longer makes the battle wait when the
        // accessory acts.
        waiting.Dispose();
        button.ForceActivateAccessory();
    }
}
