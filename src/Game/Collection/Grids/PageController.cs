namespace Figwick.Collection;

/// <summary>The grid of the player's figures. While it shows the inside of a folder, the tower's exit button leads out of that.</summary>
public sealed class PageController : PagedGrid<Character, CharacterSelectPortrait>
{
    public enum ViewMode
    {
        /// <summary>A portrait for each figure.</summary>
        Single,
        /// <summary>A portrait for each kind.</summary>
        Folder,
    }

    /// <summary>The listed figures by their kinds, in the order in which those first appear.</summary>
    List<List<Character>> _folders = [];
    /// <summary>The tower, while this grid has borrowed its exit button.</summary>
    VorlanTowerController? _lenderOfExit;

    public event Action<Character>? CharacterSelected;
    /// <summary>With the uid of the folder's kind.</summary>
    public event Action<int>? CharacterFolderSelected;
    /// <summary>The exit button was tapped over an open folder: the screen shall set its list again.</summary>
    public event Action? FolderClosed;

    /// <summary>In the single view a screen may sort it in place, and then update the pages.</summary>
    public List<Character> filteredCharacters => items;
    /// <summary>The whole list, also while only a folder of it is open. Always the same object.</summary>
    public List<Character> masterListCharacters { get; } = [];
    public ViewMode currentViewMode { get; private set; }

    protected override int cellCount => currentViewMode == ViewMode.Folder ? _folders.Count : items.Count;

    public void SetList(List<Character> characters, ViewMode viewMode, bool animateButtonsIn, bool recordAsMasterList)
    {
        Character[] listed = [.. characters];
        if (recordAsMasterList)
        {
            masterListCharacters.Clear();
            masterListCharacters.AddRange(listed);
        }
        ReturnExitButtonControl();
        if (viewMode == currentViewMode && items.SequenceEqual(listed))
        {
            UpdatePages();
            return;
        }
        currentViewMode = viewMode;
        items.Clear();
        items.AddRange(listed);
        _folders = [.. listed.GroupBy(figure => figure.characterDefinition.uid, (_, figures) => figures.ToList())];
        Rewind(animateButtonsIn);
    }

    public void OverrideExitButtonFunction()
    {
        if (_lenderOfExit || VorlanTowerController.instance is not { } tower) return;
        _lenderOfExit = tower;
        tower.ignoreExitButtonFunction = true;
        // Handlers are called in order, so the tower's own has ignored the click before this one gives the button back.
        tower.exitButton.Clicked += HandleExitClicked;
    }

    public void ReturnExitButtonControl()
    {
        if (!_lenderOfExit) return;
        _lenderOfExit.exitButton.Clicked -= HandleExitClicked;
        _lenderOfExit.ignoreExitButtonFunction = false;
        _lenderOfExit = null;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ReturnExitButtonControl();
    }

    protected override int CellOf(Character figure) =>
        currentViewMode == ViewMode.Folder ? _folders.FindIndex(folder => folder.Contains(figure)) : base.CellOf(figure);

    protected override void Fill(CharacterSelectPortrait portrait, int cell, bool animate)
    {
        if (currentViewMode == ViewMode.Single) portrait.Init(items[cell]);
        else if (_folders[cell] is [var only]) portrait.Init(only);
        else portrait.InitAsFolder(_folders[cell][0].characterDefinition, _folders[cell].Count);
        bool isInParty = portrait.character is { } figure && Player.instance.IsCharacterInParty(figure);
        portrait.mode = isInParty ? CharacterSelectPortraitMode.Equipped : CharacterSelectPortraitMode.Normal;
        portrait.PlayIntro(animate);
    }

    protected override bool CanLift(CharacterSelectPortrait portrait) =>
        portrait.mode == CharacterSelectPortraitMode.Normal && portrait.viewMode == CharacterSelectPortrait.ViewMode.Single;

    protected override void Select(CharacterSelectPortrait portrait)
    {
        if (portrait.character is { } figure)
        {
            ReturnExitButtonControl();
            CharacterSelected?.Invoke(figure);
        }
        else OpenFolder(portrait.characterDefinition!.uid);
    }

    void OpenFolder(int kindUid)
    {
        List<Character> inside = items.FindAll(figure => figure.characterDefinition.uid == kindUid);
        SetList(inside, ViewMode.Single, animateButtonsIn: true, recordAsMasterList: false);
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tower_opencharinfopage");
        OverrideExitButtonFunction();
        CharacterFolderSelected?.Invoke(kindUid);
    }

    void HandleExitClicked(InterfaceItem _)
    {
        ReturnExitButtonControl();
        FolderClosed?.Invoke();
    }
}
