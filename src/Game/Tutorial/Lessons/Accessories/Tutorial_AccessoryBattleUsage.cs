/*
 * Holds the battle from the first step to the last, but shows the bubble only once the button has
 * entered, and accepts a tap only after the bubble's intro.
 */
namespace Figwick.Tutorial;

/// <summary>In the battle: what charges the accessory's battery.</summary>
public sealed class Tutorial_AccessoryBattleUsage() : AccessoryBattleLesson("Accessory Battle How to Charge")
{
    public override IEnumerator<Wait> PlayTutorial(int stepIndex)
    {
        Log.Info("Battle How to Use Sequence");
        using IDisposable waiting = HoldBattle();
        yield return Wait.Until(() => button.entered);
        PopUpBubble bubble = ShowAtBattery("TUTORIAL_ACCESSORYBATTLE3");
        yield return bubble.WaitUntilIntroComplete();
        yield return Wait.ForTap();
        loan.Return(bubble);
    }
}
