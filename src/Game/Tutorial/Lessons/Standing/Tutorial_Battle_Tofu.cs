namespace Figwick.Tutorial;

/// <summary>A finger taps the first tofu's bubble until the player does. It stops on a spicy one, which can be used at once.</summary>
public sealed class Tutorial_Battle_Tofu : Component
{
    const string DoneTrigger = "tutorialTofu";

    protected override void OnStart()
    {
        if (Player.instance.HasTriggered(DoneTrigger)) Destroy();
        else BattleObjectManager.instance.ObjectAdded += HandleObjectAdded;
    }

    void HandleObjectAdded(SceneObject added)
    {
        if (added.GetComponent<TofuBubble>() is not { } bubble) return;
        BattleObjectManager.instance.ObjectAdded -= HandleObjectAdded;
        StartRoutine(RunTutorial(bubble));
    }

    IEnumerator<Wait> RunTutorial(TofuBubble bubble)
    {
        bubble.ForceTofuType(TofuType.Spicy);
        yield return Wait.Until(() => !bubble.Spinning || !bubble.Object.IsActive);
        bool isUsed = false;
        bubble.TofuUsed += () => isUsed = true;
        using Loan loan = new(DoneTrigger);
        TutorialHands finger = loan.TakeHands();
        // While it is small, the bubble takes no taps.
        while (!isUsed && bubble.Object.IsActive)
        {
            Vector3 place = BattleDisplayManager.instance.GetPositionInGUICamera(
                BattleController.instance!.playerCharacter, bubble.tofuSprite.Object) with { Z = finger.Object.Position.Z };
            if (bubble.Paused) finger.ResetActive();
            else if (!finger.tapHand.Object.IsActive) finger.ShowTap(place);
            finger.Object.Position = place;
            yield return Wait.Frame;
        }
        if (isUsed) Player.instance.SetTrigger(DoneTrigger);
        else BattleObjectManager.instance.ObjectAdded += HandleObjectAdded;
    }
}
