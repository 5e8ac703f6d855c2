namespace Figwick.Collection;

/// <summary>The library's page of one kind: its toy and its tale, or only its shadow for a player who has never had one.</summary>
public sealed class TheLibraryCharacterView : Component
{
    public enum ViewType { Regular, FromCharacterView }

    const string Unknown = "??????";
    // Between the name and its number, and from the class icon's left edge to the class's name.
    const float NumberGap = 10, IconRoom = 35;

    /// <summary>A little lower than on the figure's page, to make room for the name.</summary>
    public static readonly Vector3 ToyPlace = new(0, -1.075f, 0);

    public Label nameText, libraryNumberText, classText, descriptionText;
    public SpriteRenderer classIcon;
    public ModelViewer modelViewer;
    public ModelViewerCamera modelViewerCamera;
    public InterfaceItem leftArrow, rightArrow;

    public CharacterDefinition? character { get; private set; }
    /// <summary>The toy that this page has put up. One that the figure's page has lent it stays that page's.</summary>
    public ShopFigureModel? shopFigure { get; private set; }

    bool IsAcquired => Player.instance.HasAcquiredCharacter(character!);

    /// <param name="characterFigID">The player's figure whose colours and chip the toy wears; -1 for none.</param>
    public void Init(CharacterDefinition? kind, ViewType viewType = ViewType.Regular, int characterFigID = -1)
    {
        if (viewType == ViewType.Regular && kind == character) return;
        RemoveFigure();
        character = kind;
        if (kind is null) return;

        CountFirstView(kind);
        leftArrow.Object.SetActive(viewType == ViewType.Regular);
        rightArrow.Object.SetActive(viewType == ViewType.Regular);
        UpdateView(kind);
        ShowFigure(kind, Player.instance.GetCharacter(characterFigID));
        EventMessenger.Instance.Raise(new ViewedCharacterInLibraryEvent(kind.uid));
    }

    protected override void OnCreated()
    {
        leftArrow.Clicked += _ => Leaf(-1);
        rightArrow.Clicked += _ => Leaf(1);
    }

    protected override void OnEnabled()
    {
        modelViewer.xSpeed = 75;
        modelViewer.ySpeed = 75;
        modelViewer.useHitArea = false;
        modelViewer.autoRotate = false;
        modelViewerCamera.zoomEnabled = false;
        modelViewerCamera.Reset();
        modelViewerCamera.targetOffset = modelViewerCamera.targetOffset with { Y = 0.6f, Z = 0.68f };
    }

    protected override void OnDisabled() => Init(null);

    void Leaf(int step)
    {
        if (character is not null) Init(TheLibrary.KindsKnownTo(Player.instance).Beside(character, step));
    }

    void CountFirstView(CharacterDefinition kind)
    {
        string key = $"{kind.characterName}Viewed";
        if (!IsAcquired || SaveUtility.HasKey(key)) return;
        SaveUtility.SetInt(key, 1);
        AchievementsDatabase.UnlockAchievementId("PV2_DOYOURHOMEWORK", 1, 0);
    }

    void UpdateView(CharacterDefinition kind)
    {
        nameText.Text = IsAcquired ? kind.displayName : Unknown;
        libraryNumberText.Text = IsAcquired ? $"#{kind.libraryNumber}" : "#??";
        classText.Text = IsAcquired ? Texts.Get($"CLASS_{kind.characterClass}".ToUpperInvariant()) : Unknown;
        classIcon.SpriteName = kind.characterClass.iconSprite;
        classIcon.Object.SetActive(IsAcquired);
        descriptionText.Text = Texts.Get(kind.libraryDescriptionKey, Sheets.Names);
        descriptionText.Object.SetActive(IsAcquired);

        // Each line is centred as a whole.
        SetX(nameText, -(libraryNumberText.TextSize.X + NumberGap) / 2);
        SetX(libraryNumberText, (nameText.TextSize.X + NumberGap) / 2);
        SetX(classText, IsAcquired ? IconRoom / 2 : 0);
        SetX(classIcon, -classText.TextSize.X / 2);

        static void SetX(Component part, float x) => part.Object.LocalPosition = part.Object.LocalPosition with { X = x };
    }

    void ShowFigure(CharacterDefinition kind, Character? figure)
    {
        if (figure is not null && modelViewer.toy?.character == figure) return;
        shopFigure = modelViewer.ShowToy(kind, figure);
        if (!shopFigure) return;
        shopFigure.Object.LocalPosition = ToyPlace;
        if (!IsAcquired) shopFigure.ShowAsSilhouette();
    }

    void RemoveFigure()
    {
        if (shopFigure && modelViewer.toy == shopFigure) modelViewer.RemoveToy();
        shopFigure = null;
    }
}
