namespace Figwick.Tutorial;

/// <summary>A lesson that stands in the tower, and leads to one of a figure's buttons by way of the toybox.</summary>
public abstract class StandingTowerLesson : TutorialBase
{
    /// <summary>The index of the first portrait in the last row of a page.</summary>
    const int FirstOfBottomRow = 6;
    static readonly Vector3 _belowDoor = new(20, -30, 0), _above = new(0, 25, 0), _below = new(0, -25, 0);

    protected static VorlanTowerController tower => VorlanTowerController.instance!;
    protected static CharacterSelect toybox => tower.characterSelect;

    protected override bool canGoOn => player.characters.Exists(IsFit);

    protected override bool isTimeRight => VorlanTowerController.instance && tower.CurPage == VorlanTowerController.TOP_MENU;

    protected abstract bool IsFit(Character figure);

    protected override bool CanRunTutorial() => player.characters.Exists(IsFit);

    /// <summary>Through the door, to the first figure that will do, and onto its page.</summary>
    protected IEnumerator<Wait> OpenFigure()
    {
        using (loan.LockDoorsBut(tower.toyboxButton))
        {
            loan.PointAt("TUTORIAL_MANAGEFIGS", tower.toyboxButton.Object, TutorialPopup.TailPosition.Top, _belowDoor);
            yield return Wait.Until(() => tower.CurPage == VorlanTowerController.CHARACTER_SELECT);
            CoreGameTutorialManager.RemoveAllPopups();
        }
        // Under another tab the figure may be inside a folder, where it can't be seen.
        PageController grid = toybox.pageController;
        toybox.filterButtons.Index = (int)CharacterSelect.Tab.Level;
        Character figure = grid.filteredCharacters.Find(IsFit)!;
        grid.GoToPageWithCharacter(figure);
        yield return Wait.Until(() => grid.IsSettled);

        List<CharacterSelectPortrait> portraits = grid.GetPageWithCharacter(figure)!.items;
        int place = portraits.FindIndex(portrait => portrait.character == figure);
        using (loan.Disable(toybox.filterButtons.Buttons.Select(static tab => tab.GetComponent<InterfaceItem>())))
        using (loan.Disable(tower.mySquad.slots.Select(static slot => slot.uiItem)))
        using (loan.HoldGrid(grid, allowsChoice: true))
        using (loan.Disable(portraits.Where(portrait => portrait != portraits[place]).Select(static portrait => portrait.uiItem)))
        {
            bool isAtBottom = place >= FirstOfBottomRow;
            loan.PointAt("TUTORIAL_VIEWINFO", portraits[place].Object,
                isAtBottom ? TutorialPopup.TailPosition.Bottom : TutorialPopup.TailPosition.Top, isAtBottom ? _above : _below);
            yield return Wait.Until(() => tower.CurPage == VorlanTowerController.CHARACTER_VIEW);
            CoreGameTutorialManager.RemoveAllPopups();
        }
    }

    protected IEnumerator<Wait> PressOnFigurePage(SimpleTextButton button, string textKey, string leadsTo)
    {
        using IDisposable locked = loan.LockFigurePageBut(button);
        loan.PointAt(textKey, button.Object, TutorialPopup.TailPosition.Top, _below);
        yield return Wait.Until(() => tower.CurPage == leadsTo);
        CoreGameTutorialManager.RemoveAllPopups();
    }
}
