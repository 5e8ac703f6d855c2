namespace Figwick.Collection;

/// <summary>The tower, in which the player looks after the collection: one page at a time, with a way back through those before.</summary>
public sealed partial class VorlanTowerController : SceneController
{
    public const string SceneName = "VorlanTower";

    static readonly Living<VorlanTowerController> _instance = new();
    static readonly WorldValue<bool> _fromChallengeScene = new(), _fromMorvaskScene = new();

    /// <summary>Its parent is what the pages scale and move.</summary>
    public SpriteRenderer backgroundSprite;
    public SceneObject topMenu;
    public InterfaceItem toyboxButton, libraryButton, awardsButton, accessoriesButton;
    public SceneObject achievementsButton;
    public CharacterSelect characterSelect;
    public CharacterView characterView;
    public TheLibrary theLibrary;
    public TheLibraryCharacterView theLibraryCharacterView;
    public AwardsView awardsView;
    public AccessorySelect accessorySelect;
    public AccessoriesView accessoriesView;
    public AccessoryEquipBar accessoryEquipBar;
    public CombineScreen combineScreen;
    public ModChipScreen modChipScreen;
    public AbilityCustomizationGUI abilityCustomization;
    public MySquad mySquad;
    public InterfaceItem exitButton;
    public AchievementScreen achievementScreen;
    public CurrencyGUI currencyGUI;
    public ModelViewer modelViewer;
    public ModelViewerCamera modelViewerCamera;
    public AudioSource viewerTheme;

    /// <summary>None outside the tower.</summary>
    public static VorlanTowerController? instance => _instance.Value;
    /// <summary>Leaving the tower leads back to the challenges, not to the city.</summary>
    public static bool fromChallengeScene { get => _fromChallengeScene.Value; set => _fromChallengeScene.Value = value; }
    /// <summary>Leaving the tower leads back to the versus hub.</summary>
    public static bool fromMorvaskScene { get => _fromMorvaskScene.Value; set => _fromMorvaskScene.Value = value; }

    /// <summary>A page has a step back of its own to take, like closing a folder, and listens to the exit button itself.</summary>
    [NotContent]
    public bool ignoreExitButtonFunction { get; set; }

    public bool startedExitToCity { get; private set; }
    public override bool isLeaving => startedExitToCity;
    public override bool canBeLeft => !combineScreen.rankUpSequenceActive;

    public void HandleOnExitClick()
    {
        if (ignoreExitButtonFunction || startedExitToCity) return;
        if (prevPages.TryPop(out string? page)) ShowPage(page, isBack: true);
        else
        {
            BeginExit();
            LoadingScreenCover.LoadScene(TakeWayBack());
        }
    }

    public void HandleAchievementsClicked()
    {
        exitButton.Object.SetActive(false);
        achievementScreen.Init();
    }

    protected override void OnCreated()
    {
        _instance.Value = this;
        Pointer.AllowsManyTouches = false;
        exitButton.Clicked += _ => HandleOnExitClick();
        achievementScreen.Closed += () => exitButton.Object.SetActive(true);
        // It is for platforms that show achievements themselves. The title's settings have the game's own list.
        achievementsButton.SetActive(false);
    }

    protected override void OnEnabled() => World.Current.Quitting += Player.instance.Save;
    protected override void OnDisabled() => World.Current.Quitting -= Player.instance.Save;

    protected override void OnDestroyed() => Pointer.AllowsManyTouches = true;

    protected override void OnStart()
    {
        ConnectPages();
        currencyGUI.Init(Player.instance);
        SwipeManager.Instance!.SwipeOccurred += HandleSwipeOccurred;
        StartRoutine(Open());
        StartRoutine(Sprite.PrepareInTurn(TrophiesAndPortraits()));
    }

    /// <summary>Waits for the loading screen to lift, behind which nobody would see the buttons arrive.</summary>
    IEnumerator<Wait> Open()
    {
        yield return Wait.Until(() => LoadingScreenCover.allowInit);
        viewerTheme.Play();
        if (CurPage == TOP_MENU) ShowPageName(TOP_MENU);
    }

    /// <summary>The trophies first: they are large and take long, which the loading cover hides from everybody.</summary>
    static IEnumerable<Sprite?> TrophiesAndPortraits()
    {
        IEnumerable<Sprite?> trophies = TournamentDefinition.LoadAllInOrder().Select(static tournament => tournament.trophySprite);
        IEnumerable<CharacterDefinition> kinds = Player.instance.characters.Select(static figure => figure.characterDefinition).Distinct();
        return trophies.Concat(kinds.Select(static kind => Sprite.Find(kind.portraitSprite)));
    }

    static string TakeWayBack()
    {
        if (fromChallengeScene)
        {
            fromChallengeScene = false;
            return "Challenge";
        }
        if (!fromMorvaskScene) return CityController.previousCityScene;
        fromMorvaskScene = false;
        return MorvaskController.SceneName;
    }

    /// <summary>
    /// The player leaves for the versus hub, and goes on to the city from there. So the tower forgets where its exit leads: otherwise the
    /// next visit would end there.
    /// </summary>
    protected override void PutAway()
    {
        fromChallengeScene = fromMorvaskScene = false;
        BeginExit();
    }

    void BeginExit()
    {
        startedExitToCity = true;
        Player.instance.Save();
    }
}
