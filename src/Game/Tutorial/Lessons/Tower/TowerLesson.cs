namespace Figwick.Tutorial;

/// <summary>A lesson about a page of the tower. Begun in the city, it first leads there.</summary>
public abstract class TowerLesson(string stepName) : Tutorial(stepName)
{
    protected static readonly Vector3 _aboveButton = new(0, 10, 0);

    /// <summary>From the city's tower button to the tip of the bubble.</summary>
    public Vector3 cityTowerBtnBubblePositionOffset;
    /// <summary>From the middle of a door in the tower to the tip of the bubble.</summary>
    public Vector3 mainMenuBubblePositionOffset;

    bool _isInTower;

    public override bool isGameStateValid => hasWhatItNeeds && (VorlanTowerController.instance || Loan.IsCityFree);
    public override bool canGoOn => hasWhatItNeeds && (VorlanTowerController.instance || !_isInTower);

    /// <summary>The player has the figure or the thing that the lesson is about.</summary>
    protected abstract bool hasWhatItNeeds { get; }

    protected static VorlanTowerController tower => VorlanTowerController.instance!;
    protected static Player player => Player.instance;

    /// <summary>Leads to the tower's doors. Whoever is on another page of the tower comes back to them in their own time.</summary>
    protected IEnumerator<Wait> GoToTower(string textKey)
    {
        _isInTower = false;
        if (!VorlanTowerController.instance)
        {
            using IDisposable locked = loan.LockCity();
            yield return loan.Run(TutorialManager.instance!, PointAtTower(textKey));
        }
        yield return Wait.Until(() => VorlanTowerController.instance && LoadingScreenCover.allowInit);
        _isInTower = true;
        yield return Wait.Until(() => tower.CurPage == VorlanTowerController.TOP_MENU);
    }

    /// <summary>The button is the only way on. It can be pressed once there has been time to read.</summary>
    protected IEnumerator<Wait> PointAtTower(string textKey)
    {
        InterfaceItem button = GameUI.instance!.vorlanTowerButton.GetComponent<InterfaceItem>()!;
        using Loan pointing = new("way to the tower");
        PopUpBubble bubble = pointing.ShowBubble(textKey, button.Object, cityTowerBtnBubblePositionOffset, flipTailX: true);
        using (pointing.Disable(button)) yield return bubble.WaitUntilIntroComplete();
        yield return Wait.ForClick(button);
    }

    protected IEnumerator<Wait> OpenDoor(InterfaceItem door, string textKey)
    {
        using (loan.LockDoorsBut(door))
            yield return Run(AskToClick(
                textKey, door.GetComponent<TowerMainMenuButton>()!.backingSprite.Object, Wait.ForClick(door), mainMenuBubblePositionOffset,
                PopUpBubble.BubbleType.UpsideDown));
    }

    /// <summary>Opens a figure's page, where only this button leads on.</summary>
    protected IEnumerator<Wait> PressOnFigurePage(Character figure, SimpleTextButton button, string textKey)
    {
        tower.characterView.Init(figure, player.characters, player);
        tower.ShowPage(VorlanTowerController.CHARACTER_VIEW);
        using IDisposable locked = loan.LockFigurePageBut(button);
        yield return Wait.Frame;
        yield return Run(AskToClick(textKey, button.Object, Wait.ForClick(button.uiItem), _aboveButton));
    }

    /// <summary>Words that point at the one thing that leads on.</summary>
    protected static IEnumerator<Wait> AskToClick(
        string textKey, SceneObject target, Wait untilDone, Vector3 offset = default,
        PopUpBubble.BubbleType type = PopUpBubble.BubbleType.None)
    {
        using Loan request = new("request");
        request.ShowBubble(textKey, target, offset, Layer.UI4, type);
        yield return untilDone;
    }

    protected IEnumerator<Wait> Say(
        string textKey, SceneObject anchor, Vector3 offset = default, PopUpBubble.BubbleType type = PopUpBubble.BubbleType.None,
        bool flipTailX = false) =>
        loan.Say(textKey, anchor, offset, Layer.UI4, type, flipTailX);

    protected Routine Run(IEnumerator<Wait> steps) => loan.Run(TutorialManager.instance!, steps);
}
