namespace Figwick.Tutorial;

public sealed partial class CoreGameTutorial : Component
{
    public const int FirstShoppingMission = 4;

    static readonly Living<CoreGameTutorial> _instance = new();

    /// <summary>The lessons of the first hours. The save remembers each by its name, followed by "_Complete".</summary>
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

    /// <summary>None in scenes without lessons.</summary>
    public static CoreGameTutorial? instance => _instance.Value;

    /// <summary>A lesson is running.</summary>
    public bool isActive { get; private set; }
    public Step currentStep { get; private set; }

    /// <summary>The streets stay bare until the second figure has been bought.</summary>
    public bool CheckShouldAllowCoinSpawn() => Player.instance.HasMissionCompleted(FirstShoppingMission);

    /// <summary>Lessons wait for the hero to get somewhere.</summary>
    public PathNode? lastReachedNode { get; private set; }

    public void NotifyReachedNode(PathNode node) => lastReachedNode = node;

    public event Action<Step>? StepComplete;

    public static bool IsTutorialStepComplete(Step step) => SaveUtility.GetInt(KeyOf(step)) == 1;
    public static void MarkStepComplete(Step step) => SaveUtility.SetInt(KeyOf(step), 1);

    public void OnStepComplete(Step step) => StepComplete?.Invoke(step);

    public void CompleteAllTutorials()
    {
        foreach (Step step in Enum.GetValues<Step>())
        {
            MarkStepComplete(step);
            OnStepComplete(step);
        }
    }

    /// <summary>Nobody is told.</summary>
    public static void SkipAllTutorials()
    {
        foreach (Step step in Enum.GetValues<Step>().Except([Step.None])) MarkStepComplete(step);
        SaveUtility.Save();
    }

    /// <summary>Side missions mustn't lure the player out of a lesson.</summary>
    public bool CheckShouldShowMissionIndicators() => !isActive;

    protected override void OnCreated() => _instance.Value = this;

    static string KeyOf(Step step) => $"{step}_Complete";
}
