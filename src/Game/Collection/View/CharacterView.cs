namespace Figwick.Collection;

/// <summary>
/// The tower's page of one figure: its toy, all that it can do, and all that can be done with it. The buttons that lead to other
/// pages are the hub's.
/// </summary>
public sealed partial class CharacterView : Component
{
    const float SlideTime = 0.25f;

    public static readonly IReadOnlyDictionary<CharacterRarity, string> rarityIconSpriteNames = new Dictionary<CharacterRarity, string>
    {
        [CharacterRarity.Tier1White] = "menu_characterview_rarity_white",
        [CharacterRarity.Tier2Green] = "menu_characterview_rarity_green",
        [CharacterRarity.Tier3Blue] = "menu_characterview_rarity_blue",
        [CharacterRarity.Tier4Purple] = "menu_characterview_rarity_purple",
        [CharacterRarity.Tier5Gold] = "menu_characterview_rarity_gold",
        [CharacterRarity.Tier6GoldPlus] = "menu_characterview_rarity_ultrarare",
    };

    IReadOnlyList<Character>? _characterList;

    public Label nameText;
    public SpriteRenderer classIconSprite;
    public SpriteRenderer raritySprite;
    public Label levelText;
    public SlicedSprite xpFillSprite;
    public float xpFillMaxWidth = 65;
    public CharacterViewShinyRank shinyRank;
    public CharacterViewAbilities abilities;
    public CharacterViewStat healthStat, attackStat, luckStat, dodgeStat;
    public CharacterViewModChipSlot modChipSlot;
    public FavoriteButton favoriteButton;
    public SimpleTextButton customizeButton, combineButton, modChipButton;
    public InterfaceItem viewInLibraryButton, leftNavButton, rightNavButton;

    /// <summary>With the new figure, or with none.</summary>
    public event Action<Character?>? CharacterChanged;

    public Character? character { get; private set; }
    public Player? player { get; private set; }

    CharacterViewStat[] Stats => [healthStat, attackStat, luckStat, dodgeStat];

    /// <param name="characterList">What the arrows page through.</param>
    public void Init(Character? character, IReadOnlyList<Character>? characterList, Player? player)
    {
        _characterList = characterList;
        this.player?.PartyChanged -= ShowEquipState;
        this.player = player;
        player?.PartyChanged += ShowEquipState;
        Bind(character);
        ShowEquipState();
    }

    /// <summary>Whatever takes clicks here and isn't a <see cref="SimpleTextButton"/>.</summary>
    public void SetInteractive(bool interactive)
    {
        InterfaceItem[] items =
            [favoriteButton.GetComponent<InterfaceItem>()!, modChipSlot.uiItem, classIconButton, .. Stats.Select(stat => stat.uiItem!)];
        foreach (InterfaceItem item in items) item.Enabled = interactive;
        favoriteButton.Object.UpdateColorRecursivly(VYGColors.OfControl(interactive));
        abilities.SetInteractive(interactive);
    }

    protected override void OnCreated()
    {
        leftNavButton.Clicked += _ => Bind(Neighbour(-1));
        rightNavButton.Clicked += _ => Bind(Neighbour(1));
        customizeButton.uiItem.Clicked += _ => OpenCustomization();
        equipButton.uiItem.Clicked += _ => StartRoutine(DoEquip());
        scrapButton.Clicked += _ => StartRoutine(ShowPawnWindow());
        WireRepaintWindow();
        WirePopOvers();
    }

    protected override void OnEnabled()
    {
        SetUpViewer();
        if (character is null) return;
        ShowFigure();
        Redraw();
    }

    protected override void OnStep() => HidePopOversByTap();

    protected override void OnDisabled()
    {
        ShowRepaintWindow(false);
        HidePopOvers();
        ReturnPopup();
    }

    protected override void OnDestroyed()
    {
        character?.Updated -= Redraw;
        player?.PartyChanged -= ShowEquipState;
    }

    void Bind(Character? next)
    {
        if (next == character) return;
        character?.Updated -= Redraw;
        RemoveFigure();
        HidePopOvers();
        character = next;
        favoriteButton.Init(next);
        abilities.Init(next);
        if (next is not null)
        {
            next.Updated += Redraw;
            Redraw();
            modelViewer.Object.LocalRotation = Quaternion.Identity;
            ShowFigure();
            WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tower_opencharinfopage");
        }
        CharacterChanged?.Invoke(next);
    }

    /// <summary>
    /// The figures that the arrows page through. The list was made before the page opened, so some may have been fed or pawned since. It
    /// may also be empty, when the figure was opened from the squad bar below an empty tab. If nobody is left, the whole collection takes
    /// its place.
    /// </summary>
    List<Character> PagingList()
    {
        List<Character> owned = _characterList?.Where(player!.characters.Contains).ToList() ?? [];
        return owned.Count > 0 ? owned : player!.characters;
    }

    Character? Neighbour(int step) => PagingList().Beside(character!, step);

    void OpenCustomization()
    {
        AbilityCustomizationGUI screen = VorlanTowerController.instance!.abilityCustomization;
        screen.SetCharacter(character!);
        screen.Object.SetActive(true);
    }

    void Redraw()
    {
        Character figure = character!;
        CharacterDefinition kind = figure.characterDefinition;
        nameText.Text = kind.displayName;
        classIconSprite.SpriteName = kind.characterClass.iconSprite;
        raritySprite.SpriteName = rarityIconSpriteNames[kind.characterRarity];
        levelText.ShowLevelOf(figure);
        Tween.Kill(xpFillSprite);
        xpFillSprite.WidthTo(xpFillMaxWidth * figure.currentLevelProgress, SlideTime).Ease(Ease.OutSine);

        shinyRank.UpdateWithCharacter(figure);
        foreach (CharacterViewStat stat in Stats) stat.Init(figure);
        modChipSlot.Init(figure.modChip);
        ShowColors(figure);
        ShowEquipState();
        ShowLock(customizeButton, "TOWER_BUTTON_CUSTOM", figure.abilityCustomizationUnlocked, Character.CustomizationLevel);
        ShowLock(combineButton, "ENHANCE", figure.level >= Character.EnhancementLevel, Character.EnhancementLevel);
        ShowLock(modChipButton, "MODCHIP", figure.modChipUnlocked, Character.ModChipLevel);
    }

    static void ShowLock(SimpleTextButton button, string key, bool isUnlocked, int level)
    {
        string name = Texts.Get(key), condition = Texts.Get("UNLOCKSFIVE", arguments: [level]);
        button.SetEnabled(isUnlocked);
        button.textMesh.Text = isUnlocked ? name : $"{name}\n{condition}";
    }
}
