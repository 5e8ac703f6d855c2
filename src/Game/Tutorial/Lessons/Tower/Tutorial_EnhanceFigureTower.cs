/*
 * Leads from the city to a fitting figure's combine screen, adds a gift to the player's figures,
 * has it fed, and then explains the shine and Wubbet's cheat sheet. PlayTutorial runs the steps in
 * a fixed order, since each counts on the page the last one left open. Within a step, the way on
 * is left free and others are locked, and nested using blocks give the locks back in reverse
 * order. _isFed outlives its step: once it is set, canGoOn asks only for the tower.
 */
namespace Figwick.Tutorial;

/// <summary>From level 5 on a figure can shine. Wubbet gets a spare one for it, which the player is given here.</summary>
public sealed class Tutorial_EnhanceFigureTower() : TowerLesson("Enhance Fig Tower")
{
    const int GiftUID = 0;
    static readonly Vector3 _belowFeedButton = new(0, -15, 0), _abovePortrait = new(0, 28, 0);

    /// <summary>From Wubbet's middle to the tip of the bubble.</summary>
    public Vector3 wubbetBubblePositionOffset;

    bool _isFed;

    /// <summary>The meal may have given the figure its last star.</summary>
    public override bool canGoOn => _isFed ? VorlanTowerController.instance : base.canGoOn;

    static CombineScreen CombineScreen => tower.combineScreen;
    /// <summary>
    /// The query is lazy and looks the components up when it is enumerated. GetComponent may find
    /// none, hence the nullable type.
    /// </summary>
    static IEnumerable<Component?> SortButtons =>
        CombineScreen.sortButtons.Buttons.Select(static button => button.GetComponent<InterfaceItem>());

    protected override bool hasWhatItNeeds => player.HasCharacterAtLevelAndNotShinyRank(Character.EnhancementLevel, Character.MaxShinyRank);

    public override IEnumerator<Wait> PlayTutorial(int stepIndex)
    {
        // A flag left from an earlier run would let canGoOn pass without a figure that can still
        // be enhanced.
        _isFed = false;
        yield return Run(GoToTower("TUTORIAL_SHORTCUTTOWER"));
        using IDisposable locked = loan.LockTowerExit();
        yield return Run(OpenDoor(tower.toyboxButton, "TUTORIAL_MANAGEFIGS"));
        Log.Info("ToyBox Button Clicked");
        // Asks the same of a single figure as hasWhatItNeeds asks of the player, so a match is
        // expected. One that has the level but already the highest rank is passed over.
        Character figure = player.characters.Find(static one =>
            one is { level: >= Character.EnhancementLevel, shinyRank: not Character.MaxShinyRank })!;
        yield return Run(PressOnFigurePage(figure, tower.characterView.combineButton, "TUTORIAL_ENHANCE1"));

        using (loan.HoldGrid(CombineScreen.pageController))
        using (loan.Disable(CombineScreen.wubbetButton))
        {
            yield return Run(Say("TUTORIAL_ENHANCE2B", CombineScreen.modelTargetPosition, type: PopUpBubble.BubbleType.UpsideDown));
            yield return Run(SayAtWubbet("TUTORIAL_ENHANCE2"));
        }
        yield return Run(Feed());
        yield return Run(ExplainShine());
    }

    /// <summary>The gift lies in front, and nothing else can be put on the plate.</summary>
    IEnumerator<Wait> Feed()
    {
        CombineScreen screen = tower.combineScreen;
        player.AddCharacter(GameManager.instance.characterDatabase.GetCharacter(GiftUID)!, 1);
        // Relies on AddCharacter putting the new figure at the end of the list.
        Character gift = player.characters[^1];
        // The gift is taken out of the rest before it is put in front, so it stands there once
        // even if the filter already let it through: A, gift, B becomes gift, A, B.
        List<Character> food = [gift, .. screen.pageController.filteredCharacters.Where(one => one != gift)];
        screen.pageController.SetList(food, PageController.ViewMode.Single, animateButtonsIn: false, recordAsMasterList: false);
        // Read after SetList, because the gift's page and its neighbours there come from the new
        // list.
        List<CharacterSelectPortrait> portraits = screen.pageController.GetPageWithCharacter(gift)!.items;
        CharacterSelectPortrait offered = portraits.Find(portrait => portrait.character == gift)!;

        using IDisposable unasked = loan.Set(() => screen.showWarning, value => screen.showWarning = value, false);
        using IDisposable unsorted = loan.Disable(SortButtons);
        using (loan.HoldGrid(screen.pageController, allowsChoice: true))
        using (loan.Disable(portraits.Where(portrait => portrait != offered).Select(static portrait => portrait.uiItem)))
            yield return Run(AskToClick(
                "TUTORIAL_ENHANCE3", offered.Object, Wait.Until(() => screen.childCombineCharacter is not null), _abovePortrait));
        // The choice is made, so the grid is held without allowsChoice and the slot's button is
        // locked too. The gift stays chosen until the feed button is clicked.
        using (loan.HoldGrid(screen.pageController))
        using (loan.Disable(screen.slotCharButton))
        {
            TutorialHands arrow = loan.TakeHands(
                hands => hands.ShowArrow(screen.feedButton.Object.Position + _belowFeedButton, TutorialArrowDirection.Up), Layer.UI4);
            yield return Wait.ForClick(screen.feedButton);
            loan.Return(arrow);
            // Set at the click and not after the sequence, because the rank may change in between
            // and hasWhatItNeeds may then turn false.
            _isFed = true;
            yield return Wait.Until(() => !screen.rankUpSequenceActive);
        }
    }

    /// <summary>
    /// The grid, the slot and the sort buttons stay locked throughout. Wubbet's button is locked
    /// only while words are shown before and after the cheat sheet, and is free in between, when
    /// the player has to press it.
    /// </summary>
    IEnumerator<Wait> ExplainShine()
    {
        CombineScreen screen = tower.combineScreen;
        using IDisposable held = loan.HoldGrid(screen.pageController);
        using IDisposable buttons = loan.Disable([screen.slotCharButton, .. SortButtons]);
        // The end of the meal has unlocked the exit.
        using IDisposable exit = loan.LockTowerExit();
        // The bubble below is anchored to the shininess, so the words wait until it has reached
        // its target.
        yield return Wait.Until(screen.IsCurrentShininessAtTarget);
        using (loan.Disable(screen.wubbetButton)) yield return Run(Say("TUTORIAL_ENHANCE4", screen.currentShininess.Object));

        PopUpBubble bubble = loan.ShowBubble(
            "TUTORIAL_ENHANCE5", screen.wubbetAnimator.Object, wubbetBubblePositionOffset, Layer.UI4, PopUpBubble.BubbleType.UpsideDown,
            flipTailX: true);
        // Opening and closing are waited for apart. The second condition alone would already be
        // true before the sheet had been opened.
        yield return Wait.Until(() => screen.wubbetCheatSheet);
        loan.Return(bubble);
        yield return Wait.Until(() => !screen.wubbetCheatSheet);
        // Locked again so that a click on Wubbet can't bring the sheet back over the closing
        // words.
        using (loan.Disable(screen.wubbetButton))
        {
            yield return Run(SayAtWubbet("TUTORIAL_ENHANCE6B"));
            yield return Run(SayAtWubbet("TUTORIAL_ENHANCE8"));
        }
    }

    IEnumerator<Wait> SayAtWubbet(string textKey) =>
        Say(textKey, CombineScreen.wubbetAnimator.Object, wubbetBubblePositionOffset, PopUpBubble.BubbleType.UpsideDown, flipTailX: true);
}
