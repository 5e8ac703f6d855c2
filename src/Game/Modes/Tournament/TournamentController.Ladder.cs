namespace Figwick.Modes;

// A rung for each round, the final at the top, and the hero on the way up.
public sealed partial class TournamentController
{
    /// <summary>The part of the whole way that passes in a second.</summary>
    const float IntroScrollSpeed = 0.6f;
    const float ClimbTime = 0.85f, FollowTime = 1.15f;

    public ScrollArea scrollableArea;
    /// <summary>Larger than the screen. It slides a little as the ladder scrolls.</summary>
    public SpriteRenderer backgroundSprite;
    public TournamentPlayerPortrait playerPortraitPrefab;
    public TournamentEnemyPortrait enemyPortraitPrefab;
    public float contentStartYPos = -152;
    public float contentSpacing = 100;
    public float contentBottomPadding = 150;

    public TournamentPlayerPortrait playerPortrait { get; private set; }
    /// <summary>In the order of the rounds.</summary>
    public List<TournamentEnemyPortrait> enemyPortraits { get; } = [];

    TournamentEnemyPortrait CurrentPortrait => enemyPortraits[TournamentTracker.currentRoundIndex];
    float ScrollToCurrentRound => (float)TournamentTracker.currentRoundIndex / definition.numRounds;
    float backgroundYLimit => Math.Max(0, backgroundSprite.FrameSize.Y * backgroundSprite.Scale.Y - scrollableArea.VisibleLength);

    void PlaceLadder()
    {
        FitLadderToScreen();
        backgroundSprite.Object.LocalPosition = backgroundSprite.Object.LocalPosition with { Y = backgroundYLimit * scrollableArea.Value };
    }

    void FitLadderToScreen()
    {
        GUICamera view = GUICamera.instance!;
        float height = view.anchorUpperCenter.Position.Y - view.anchorLowerCenter.Position.Y;
        if (scrollableArea.VisibleLength != height) scrollableArea.VisibleLength = height;
    }

    void BuildLadder()
    {
        backgroundSprite.Sprite = definition.backgroundSprite;
        int current = TournamentTracker.currentRoundIndex;
        playerPortrait = PlaceOnRung(playerPortraitPrefab, current);
        for (int i = 0; i < definition.numRounds; i++)
        {
            TournamentEnemyPortrait portrait = PlaceOnRung(enemyPortraitPrefab, i);
            enemyPortraits.Add(portrait);
            portrait.Init(definition, definition.rounds[i], isChampion: i == 0);
            if (i > current) portrait.ShowAsDone();
            else if (i < current) portrait.ShowAsAhead();
        }
        scrollableArea.ContentLength = -HeightOf(definition.numRounds) + contentBottomPadding;
    }

    T PlaceOnRung<T>(T prefab, int roundIndex) where T : Component
    {
        SceneObject portrait = prefab.Object.Copy(scrollableArea.Content);
        portrait.LocalPosition = new(0, HeightOf(roundIndex), 0);
        return portrait.GetComponent<T>()!;
    }

    float HeightOf(int roundIndex) => contentStartYPos - contentSpacing * roundIndex;

    /// <summary>From the champion down to where the hero begins. A tap cuts the way short.</summary>
    IEnumerator<Wait> ShowLadder()
    {
        foreach (TournamentEnemyPortrait portrait in enemyPortraits)
        {
            PopUp(portrait.Object);
            portrait.ShowAsAhead();
            yield return Wait.Seconds(0.1f);
        }
        yield return Wait.Seconds(0.25f);

        Tween scroll = ScrollTo(1, (1 - scrollableArea.Value) / IntroScrollSpeed);
        yield return Wait.Until(() => !scroll.IsRunning || Pointer.Pressed);
        Tween arrival = PopUp(playerPortrait.Object);
        if (scroll.IsRunning)
        {
            scroll.Complete();
            arrival.Complete();
        }
        yield return arrival;
    }

    IEnumerator<Wait> MoveToNextRound()
    {
        playerPortrait.Object.MoveLocalYTo(HeightOf(TournamentTracker.currentRoundIndex), ClimbTime).Ease(Ease.InOutSine);
        yield return ScrollTo(ScrollToCurrentRound, FollowTime);
        ActivateNextRound();
    }

    Tween ScrollTo(float value, float seconds) =>
        Tween.To(() => scrollableArea.Value, now => scrollableArea.Value = now, value, seconds).Ease(Ease.InOutSine).Of(scrollableArea);
}
