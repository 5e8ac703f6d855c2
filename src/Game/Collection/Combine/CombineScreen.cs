namespace Figwick.Collection;

/// <summary>
/// The page on which spare figures are fed to Wubbet, to make another one shine. Each shiny rank turns one of its abilities gold.
/// </summary>
public sealed partial class CombineScreen : Component
{
    const string Sounds = "Audio/SFX/sfx_menus_wubbetscreen_";
    /// <summary>What the index of the sort buttons means. While none is on, the best meals come first.</summary>
    const int Unsorted = -1, NewestFirst = 0, HighestFirst = 1;

    public PageController pageController;
    public ToggleGroup sortButtons;
    /// <summary>Where the hub stands the figure's toy.</summary>
    public SceneObject modelTargetPosition;

    /// <summary>The figure that is to shine.</summary>
    [NotContent]
    public Character? character
    {
        get;
        set
        {
            field = value;
            UpdateCharacter();
        }
    }

    public Player? player { get; private set; }
    /// <summary>From the start of a feed to its end, or to the end of the rank-up that follows it.</summary>
    public bool rankUpSequenceActive { get; private set; }
    public InterfaceItem backButton => Tower.exitButton;

    static VorlanTowerController Tower => VorlanTowerController.instance!;

    public void Init(Player? newPlayer)
    {
        if (newPlayer == player) return;
        player?.CharacterCollectionChanged -= ForceUpdatePageControllerList;
        player = newPlayer;
        player?.CharacterCollectionChanged += ForceUpdatePageControllerList;
        ForceUpdatePageControllerList();
    }

    public void ForceUpdatePageControllerList()
    {
        if (player is null || character is null || !Object.ActiveInHierarchy) return;
        IEnumerable<Character> others = player.characters.Where(figure => figure != character);
        List<Character> food = [.. others.OrderByDescending(TierOf).ThenBy(figure => figure.level)];
        pageController.SetList(food, PageController.ViewMode.Single, animateButtonsIn: false, recordAsMasterList: false);
        sortButtons.Index = Unsorted;
    }

    public void HandleOnSortChange(ToggleGroup group)
    {
        List<Character> listed = pageController.filteredCharacters;
        if (group.Index == NewestFirst) listed.Sort((a, b) => b.uid.CompareTo(a.uid));
        else if (group.Index == HighestFirst) listed.Sort((a, b) => (b.level, b.uid).CompareTo((a.level, a.uid)));
        pageController.UpdatePages();
    }

    protected override void OnCreated()
    {
        pageController.CharacterSelected += UpdateCombineSlotWithCharacter;
        pageController.DragFinished += HandleDragFinished;
    }

    protected override void OnEnabled()
    {
        World.Current.Quitting += Swallow;
        ForceUpdatePageControllerList();
        UpdateCharacter();
        currentShininess.Width = previewShininess.Width = 0;
        ClearCharacterToCombine();
        WXAudioManager.PlaySound(Sounds + "enterscreensnore");
    }

    protected override void OnDisabled()
    {
        World.Current.Quitting -= Swallow;
        Swallow();
        ReturnWarning();
        HideCheatSheet();
        CloseRankUp();
        if (rankUpSequenceActive) SetBusy(false);
    }

    protected override void OnDestroyed() => Init(null);

    protected override void OnStep()
    {
        CloseCheatSheetOnTapElsewhere();
        if (character is not null && !rankUpScreen.IsActive) MoveBars();
    }

    void SetBusy(bool isBusy)
    {
        rankUpSequenceActive = isBusy;
        slotCharButton.Enabled = pageController.dragEnabled = pageController.portraitSelectionEnabled = !isBusy;
        pageController.dragNavigationEnabled = pageController.dotNavigationEnabled = !isBusy;
        if (VorlanTowerController.instance) backButton.GetComponent<SimpleTextButton>()!.SetEnabled(!isBusy);
    }
}
