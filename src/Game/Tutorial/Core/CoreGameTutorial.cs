namespace Figwick.Tutorial;

/// <summary>
/// Leads a new player through the first hour: a first walk, a first figure, a first battle, a second figure, and the map. It stands in
/// every city and in the shop, and goes on at each from the first step that the save doesn't know as done. This file has the steps; the
/// others have what happens in them, and what shop and city ask meanwhile.
/// </summary>
public sealed partial class CoreGameTutorial : Component
{
    public const int FirstShoppingMission = 4;

    const float DelayAfterTitle = 0.3f;

    /// <summary>The talks between the steps. Each comes until it has been heard to its end.</summary>
    public static readonly IReadOnlyList<string> Talks =
    [
        CityController.OpeningTalk, "CONVO_TUTORIAL_FIRSTSHOP", "CONVO_TUTORIAL_FIRSTSHOP_ENDPAN", "CONVO_TUTORIAL_FIRSTSHOP_02",
        "CONVO_TUTORIAL_AFTERFIRSTBATTLE", "CONVO_TUTORIAL_SECONDSHOP",
    ];

    static readonly Living<CoreGameTutorial> _instance = new();

    Routine? _lesson;

    public bool cityScene, shopScene;

    /// <summary>The save remembers each by its name, followed by "_Complete".</summary>
    public enum Step
    {
        None = 0,
        FirstSwipe = 1,
        FindFirstShop = 2,
        ShopTutorialPart1 = 3,
        ShopTutorialPart2 = 4,
        ShopTutorialPart3 = 5,
        ShopTutorialPart4 = 6,
        ShopTutorialPart5 = 7,
        ShopTutorialPart6 = 8,
        ShopTutorialPart7 = 9,
        ShopTutorialPart8 = 10,
        CityBattleNPC = 11,
        CityBattleNPCPart2 = 12,
        ShopTutorial2Start = 13,
        ShopTutorial2ChooseNextFigure = 14,
        ShopTutorial2SwipeToFront = 15,
        ShopTutorial2SwipeToBack = 16,
        ShopTutorial2PlaceInCart = 17,
        ShopTutorial2CheckOut = 18,
        ShopTutorial2Finished = 19,
        CityTutorialViewMapStart = 20,
        CityTutorialAfterMap = 21,
    }

    /// <summary>A step is done.</summary>
    public event Action<Step>? StepComplete;

    /// <summary>None in scenes without lessons.</summary>
    public static CoreGameTutorial? instance => _instance.Value;

    /// <summary>A lesson has taken the city: nothing else may happen there.</summary>
    public bool isActive { get; private set; }

    [NotContent] public Step currentStep { get; set; }

    static Player Player => Player.instance;

    public static bool IsTutorialStepComplete(Step step) => SaveUtility.GetInt(KeyOf(step)) == 1;
    public static void MarkStepComplete(Step step) => SaveUtility.SetInt(KeyOf(step), 1);

    /// <summary>Marks all steps as done without raising <see cref="StepComplete"/>.</summary>
    public static void SkipAllTutorials()
    {
        MarkAllComplete();
        SaveUtility.Save();
    }

    static void MarkAllComplete()
    {
        foreach (Step step in Enum.GetValues<Step>().Except([Step.None])) MarkStepComplete(step);
    }

    /// <summary>The player counts as having been through all of it, and goes on with the story that follows.</summary>
    public static void PassFirstHour()
    {
        Player.SetTrigger(NewGameIntroController.PlayedTrigger);
        foreach (string key in new[] { CityController.OpeningPlayedKey, FirstMapKey, GlintKey, CommunicatorKey })
            SaveUtility.SetInt(key, 1);
        MarkAllComplete();
        // Last, as each of them saves: a save that has the missions, but not the lessons, would lead the player nowhere.
        foreach (int mission in new[] { FirstShoppingMission, GlintMission, MissionAfterGlint })
            Player.SilentlyCompleteMission(mission, save: false);
    }

    /// <summary>The first step that isn't done yet; <see cref="Step.None"/> when all are.</summary>
    public Step GetPreviousTutorialStep() =>
        Enum.GetValues<Step>().FirstOrDefault(static step => step != Step.None && SaveUtility.GetInt(KeyOf(step)) == 0);

    /// <summary>Doesn't go on to the next one.</summary>
    public void CompleteStep(Step step)
    {
        MarkStepComplete(step);
        StepComplete?.Invoke(step);
    }

    public void CompleteAllTutorials()
    {
        foreach (Step step in Enum.GetValues<Step>()) CompleteStep(step);
    }

    public void CheckCompletedShopTutorials()
    {
        if (IsFirstShoppingDone) CompleteSecondShop();
    }

    public void ContinueFromPreviousTutorial()
    {
        CheckCompletedShopTutorials();
        SetTutorial(GetPreviousTutorialStep());
    }

    /// <summary>Begins its lesson from the start, if it has one in this scene.</summary>
    public void SetTutorial(Step step)
    {
        currentStep = step;
        IEnumerator<Wait>? lesson = null;
        if (cityScene) lesson = CityLessonOf(step);
        else if (shopScene) lesson = ShopLessonOf(step);
        _lesson?.Stop();
        _lesson = lesson is null ? null : StartRoutine(lesson);
    }

    protected override void OnCreated() => _instance.Value = this;
    protected override void OnStart() => StartRoutine(Lead());

    IEnumerator<Wait> Lead()
    {
        yield return Wait.EndOfFrame;
        // Whoever runs straight to the door is here before the first walk's lesson has seen it.
        if (shopScene) CompleteSteps(Step.FirstSwipe, Step.FindFirstShop);
        while (true)
        {
            if (CityView.IsTitleShown)
            {
                yield return Wait.Until(static () => !CityView.IsTitleShown);
                yield return Wait.Seconds(DelayAfterTitle);
            }
            ContinueFromPreviousTutorial();
            // The player may go back to the title from where a lesson waits, and finds it waiting there again.
            yield return Wait.Until(static () => CityView.IsTitleShown);
            _lesson?.Stop();
        }
    }

    IEnumerator<Wait>? CityLessonOf(Step step) => step switch
    {
        Step.FirstSwipe => SwipeMoveTutorial(),
        Step.FindFirstShop or Step.ShopTutorialPart1 => FindShopTutorial(),
        Step.CityBattleNPC => CityBattleNPCTutorial(),
        Step.CityBattleNPCPart2 => CityBattleNPCTutorialPart2(),
        Step.ShopTutorial2Start => SecondShopTutorialCity(),
        Step.CityTutorialViewMapStart => CityTutorialViewMap(),
        Step.None or Step.CityTutorialAfterMap => FinishTutorials(),
        _ => null,
    };

    IEnumerator<Wait>? ShopLessonOf(Step step) => step switch
    {
        Step.ShopTutorialPart1 => ShopSwipeTutorial(),
        Step.ShopTutorial2Start => SecondShopTutorial(),
        _ => null,
    };

    void CompleteSteps(Step first, Step last)
    {
        for (Step step = first; step <= last; step++) CompleteStep(step);
    }

    void CompleteSecondShop() => CompleteSteps(Step.ShopTutorial2Start, Step.ShopTutorial2Finished);

    static string KeyOf(Step step) => $"{step}_Complete";
}
