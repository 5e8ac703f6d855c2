namespace Figwick.Tutorial;

/// <summary>Shows on the communicator where the way to the versus hall begins, and leaves the player at its door.</summary>
public sealed class Tutorial_MVKCommunicator() : Tutorial("MVK Com")
{
    /// <summary>From what a bubble is about to the tip of its tail; for the window, to the middle of the bubble.</summary>
    public Vector3 communicatorRightSpriteBubbleOffset, communicatorMVKBubbleOffset, communicatorMVKScreenOffset;

    public override bool isGameStateValid =>
        Loan.IsCityFree && Communicator.instance is { isShown: true, inFlashSaleMode: false, waitingForNewsFlash: false };

    public override IEnumerator<Wait> PlayTutorial(int stepIndex)
    {
        Log.Info("Play MVK Communicator Tutorial...");
        Communicator device = Communicator.instance!;
        loan.LockCityButCommunicator(device);
        PopUpBubble bubble = loan.TakeBubble();
        bool isThere = device.morvask.IsActive;
        if (!isThere)
        {
            Say("TUTORIAL_MVK_1", device.rightBtnSprite.Object, communicatorRightSpriteBubbleOffset);
            TutorialHand atArrow = loan.TapAt(device.rightBtnSprite.Object, TutorialHand.FromRight);
            yield return Wait.Until(() => device.morvask.IsActive);
            loan.Return(atArrow);
        }
        loan.Disable(device.leftBtnSprite.GetComponent<InterfaceItem>(), device.rightBtnSprite.GetComponent<InterfaceItem>());
        Say(isThere ? "TUTORIAL_MVK_1_1" : "TUTORIAL_MVK_2", device.morvask, communicatorMVKBubbleOffset);
        TutorialHand atDoor = loan.TapAt(device.morvask, TutorialHand.FromRight);
        yield return Wait.Until(() => device.mvkCityMenu.Object.ActiveInHierarchy);
        loan.Return(atDoor);

        // Nothing in the menu can be clicked, so that it stays open until it is explained.
        loan.Disable(device.mvkCityMenu.Object.GetComponentsBelow<InterfaceItem>().Append(device.morvask.GetComponent<InterfaceItem>()));
        loan.Return(bubble);
        yield return Wait.Until(() => !device.mvkCityMenu.mainMenuAnimator.IsName(MorvaskCityMenu.Intro));
        bubble = loan.TakeBubble();
        bubble.InitWithoutTail(Text("TUTORIAL_MVK_3"), device.mvkCityMenu.Object.Position + communicatorMVKScreenOffset);
        yield return Wait.ForTap();

        void Say(string textKey, SceneObject about, Vector3 offset) => bubble.Init(Text(textKey), about, offset);
        static string Text(string textKey) => Texts.Get(textKey, Sheets.Tutorials);
    }
}
