/*
 * Walks from the tower's doors to a fitting figure's combine screen, gives the player a gift,
 * waits until it has been fed, and then explains the shine and Wubbet's cheat sheet. RunTutorial
 * keeps the exit lock and the muted warning around these steps, while each step adds narrower
 * locks of its own. The steps must keep their order, as each works on the page the one before has
 * opened. Feed sets _isFed, which canGoOn reads from then on.
 */
namespace Figwick.Tutorial;

/// <summary>From the tower's doors to Wubbet, with a spare figure as a gift.</summary>
public sealed class Tutorial_VorlanTower_Enhancement : StandingTowerLesson
{
    const int GiftUID = 0;
    static readonly Vector3 _above = new(0, 25, 0), _belowFeedButton = new(0, -15, 0);
    static readonly Vector3 _belowWubbet = new(0, -50, 0), _onWubbet = new(0, 45, 0);

    static CombineScreen CombineScreen => tower.combineScreen;

    bool _isFed;

    /// <summary>
    /// The meal can bring the only fitting figure to MaxShinyRank. IsFit then refuses it, and
    /// without _isFed the lesson would lose its ground before the shine is explained.
    /// </summary>
    protected override bool canGoOn => _isFed || base.canGoOn;

    protected override bool IsFit(Character figure) =>
        figure is { level: >= Character.EnhancementLevel, shinyRank: not Character.MaxShinyRank };

    protected override IEnumerator<Wait> RunTutorial()
    {
        using IDisposable exit = loan.LockTowerExit();
        // The restoring setter uses this local, so it needs no tower instance when it runs.
        CombineScreen feeding = CombineScreen;
        using IDisposable warning = loan.Set(() => feeding.showWarning, value => feeding.showWarning = value, false);
        yield return loan.Run(this, OpenFigure());
        yield return loan.Run(this, PressOnFigurePage(
            tower.characterView.combineButton, "TUTORIAL_ENHANCE1", VorlanTowerController.COMBINE_SCREEN));
        using (loan.HoldGrid(CombineScreen.pageController))
        using (loan.Disable(CombineScreen.wubbetButton))
            yield return loan.Run(this, loan.Announce("TUTORIAL_ENHANCE2B", "TUTORIAL_ENHANCE2"));
        yield return loan.Run(this, Feed());
        yield return loan.Run(this, ExplainShine());
    }

    IEnumerator<Wait> Feed()
    {
        player.AddCharacter(GameManager.instance.characterDatabase.GetCharacter(GiftUID)!, 1);
        // Relies on AddCharacter putting the new figure at the end of the list.
        Character gift = player.characters[^1];
        PageController grid = CombineScreen.pageController;
        // The gift's page has to be in front and at rest first, since the locks below cover only
        // the other portraits of that page.
        grid.GoToPageWithCharacter(gift);
        yield return Wait.Until(() => grid.IsSettled);
        List<CharacterSelectPortrait> portraits = grid.GetPageWithCharacter(gift)!.items;
        CharacterSelectPortrait offered = portraits.Find(portrait => portrait.character == gift)!;
        using (loan.HoldGrid(grid, allowsChoice: true))
        using (loan.Disable(portraits.Where(portrait => portrait != offered).Select(static portrait => portrait.uiItem)))
        {
            loan.PointAt("TUTORIAL_ENHANCE3", offered.Object, TutorialPopup.TailPosition.Bottom, _above);
            yield return Wait.Until(() => CombineScreen.childCombineCharacter is not null);
            CoreGameTutorialManager.RemoveAllPopups();
            CoreGameTutorialManager.ShowArrow(CombineScreen.feedButton.Object, TutorialArrowDirection.Up, _belowFeedButton);
            // Waits for the sequence to begin and, further down, for it to end. The second wait
            // alone would pass at once, because the flag is still down before the button is
            // pressed.
            yield return Wait.Until(() => CombineScreen.rankUpSequenceActive);
            CoreGameTutorialManager.RemoveArrow();
            // Set before the sequence ends, so canGoOn holds at whatever moment the rank changes.
            _isFed = true;
            yield return Wait.Until(() => !CombineScreen.rankUpSequenceActive);
        }
    }

    IEnumerator<Wait> ExplainShine()
    {
        using IDisposable held = loan.HoldGrid(CombineScreen.pageController);
        // The end of the meal has unlocked the exit.
        using IDisposable exit = loan.LockTowerExit();
        yield return Wait.Until(CombineScreen.IsCurrentShininessAtTarget);
        using (loan.Disable(CombineScreen.wubbetButton))
        {
            // Read only after the shininess has reached its target, as the width sets where the
            // popup points. A width of 40 gives the offset (40, -8, 0).
            var atItsEnd = new Vector3(CombineScreen.currentShininess.Width, -8, 0);
            loan.PointAt("TUTORIAL_ENHANCE4", CombineScreen.currentShininess.Object, TutorialPopup.TailPosition.Top, atItsEnd);
            yield return Wait.ForTap();
            CoreGameTutorialManager.RemoveAllPopups();
        }
        loan.PointAt("TUTORIAL_ENHANCE5", CombineScreen.wubbetAnimator.Object, TutorialPopup.TailPosition.Top, _belowWubbet);
        CoreGameTutorialManager.ShowTap(CombineScreen.wubbetButton.Object, _onWubbet);
        // The button's lock ended with the block above, so the player can open the sheet here. Its
        // closing needs a wait of its own, since "no sheet" is also true before it opens.
        yield return Wait.Until(() => CombineScreen.wubbetCheatSheet);
        CoreGameTutorialManager.RemoveAllPopups();
        CoreGameTutorialManager.RemoveTutorialHands();
        yield return Wait.Until(() => !CombineScreen.wubbetCheatSheet);
        yield return loan.Run(this, loan.Announce("TUTORIAL_ENHANCE6B", "TUTORIAL_ENHANCE8"));
    }
}
