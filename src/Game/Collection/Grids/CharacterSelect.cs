namespace Figwick.Collection;

/// <summary>The toybox: the player's figures under five tabs. One that is dropped on the squad bar joins the party.</summary>
public sealed class CharacterSelect : Component
{
    /// <summary>In the order of their buttons.</summary>
    public enum Tab { All, Class, New, Level, Favorites }

    /// <summary>The tab that was on when the finger came down on one.</summary>
    Tab _tabAtPress;
    /// <summary>How often the tab that is on has been tapped again.</summary>
    int _repeatedTaps;
    /// <summary>The kind whose folder is open; remembered while other tabs and pages are shown.</summary>
    int? _inFolderCharacterUID;

    public PageController pageController;
    public ToggleGroup filterButtons;
    public ClassFilter classFilter;

    public Player? player { get; private set; }
    public Tab tab => (Tab)filterButtons.Index;

    /// <summary>The level tab turns its order round at the first further tap, the new tab only at the second.</summary>
    bool IsFlipped => tab == Tab.Level ? _repeatedTaps % 2 == 1 : _repeatedTaps > 0 && _repeatedTaps % 2 == 0;

    /// <summary>To be called each time that the page is shown.</summary>
    public void Init(Player newPlayer)
    {
        player?.PartyChanged -= pageController.UpdatePages;
        player = newPlayer;
        player.PartyChanged += pageController.UpdatePages;
        ShowTab();
        pageController.ForceUpdate(animateButtonsIn: true);
    }

    /// <summary>Closes the open folder, and lists what the player has now.</summary>
    public void ForceUpdatePageControllerList()
    {
        _inFolderCharacterUID = null;
        ShowTab();
    }

    protected override void OnCreated()
    {
        pageController.DragStarted += _ => WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tower_generalbuttons", delay: 0.2f);
        pageController.DragFinished += HandleDragFinished;
        pageController.CharacterFolderSelected += kindUid => _inFolderCharacterUID = kindUid;
        pageController.FolderClosed += ForceUpdatePageControllerList;
        classFilter.ClassChanged += _ => Show(ListOfTab(), PageController.ViewMode.Folder);
        filterButtons.Changed += _ => ShowTab();
        foreach (ToggleButton button in filterButtons.Buttons)
        {
            InterfaceItem item = button.GetComponent<InterfaceItem>()!;
            item.Pressed += _ => _tabAtPress = tab;
            item.Clicked += _ => HandleTabClicked((Tab)filterButtons.Buttons.IndexOf(button));
        }
    }

    protected override void OnDestroyed() => player?.PartyChanged -= pageController.UpdatePages;

    void HandleTabClicked(Tab clicked)
    {
        if (clicked != _tabAtPress) return;
        if (tab is Tab.New or Tab.Level)
        {
            Log.Info($"Handle {tab} Button Clicked, while active");
            ShowTab(_repeatedTaps + 1);
        }
        else if (tab is Tab.All or Tab.Class && pageController.currentViewMode == PageController.ViewMode.Single)
            ForceUpdatePageControllerList();
    }

    void ShowTab(int repeatedTaps = 0)
    {
        if (player is null) return;
        _repeatedTaps = repeatedTaps;
        classFilter.Object.SetActive(tab == Tab.Class);
        List<Character> figures = ListOfTab();
        if (tab is not (Tab.All or Tab.Class)) Show(figures, PageController.ViewMode.Single);
        else if (figures.Exists(IsInOpenFolder)) ShowOpenFolder(figures.FindAll(IsInOpenFolder));
        else Show(figures, PageController.ViewMode.Folder);
    }

    bool IsInOpenFolder(Character figure) => figure.characterDefinition.uid == _inFolderCharacterUID;

    void ShowOpenFolder(List<Character> inside)
    {
        Show(inside, PageController.ViewMode.Single, isWholeList: false);
        if (Object.ActiveInHierarchy) pageController.OverrideExitButtonFunction();
    }

    void Show(List<Character> figures, PageController.ViewMode view, bool isWholeList = true) =>
        pageController.SetList(figures, view, animateButtonsIn: isWholeList, recordAsMasterList: isWholeList);

    List<Character> ListOfTab()
    {
        List<Character> all = player!.characters;
        IEnumerable<Character> listed = tab switch
        {
            Tab.All => all.OrderBy(LibraryNumber),
            Tab.Class => all.Where(IsOfChosenClass).OrderBy(LibraryNumber),
            Tab.New => all.OrderBy(figure => figure.isViewed).ThenByDescending(figure => figure.uid),
            Tab.Level => all.OrderByDescending(figure => figure.level),
            _ => all.Where(figure => figure.isFavorite),
        };
        return [.. IsFlipped ? listed.Reverse() : listed];

        bool IsOfChosenClass(Character figure) => figure.characterDefinition.characterClass == classFilter.characterClass;
        static int LibraryNumber(Character figure) => figure.characterDefinition.libraryNumber;
    }

    void HandleDragFinished(CharacterSelectPortrait lifted)
    {
        Character figure = lifted.character!;
        SceneObject squadBar = VorlanTowerController.instance!.mySquad.backingSprite.Object;
        if (!figure.characterDefinition.canUseInBattle || player!.isActivePartyFull || !pageController.IsOver(lifted, squadBar)) return;
        player.AddToParty(figure);
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tower_equipcharacter");
    }
}
