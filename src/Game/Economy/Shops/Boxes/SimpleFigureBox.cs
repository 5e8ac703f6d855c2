namespace Figwick.Economy;

/// <summary>
/// A figure as it is sold: in a box that tells its class and rarity, with its name in front and what it can do on the back. A blind
/// box tells nothing. Shops are full of these, so the toy and the back are only made when they are first shown.
/// </summary>
public sealed class SimpleFigureBox : Component, IPoolable
{
    const string BlindBoxPath = "Boxes/Blind";

    /// <summary>Stands in for the figure, and says how that is turned.</summary>
    public SceneObject figureTrans;
    /// <summary>What is printed on the cardboard. A blind box lacks it.</summary>
    public SceneObject windowBox;
    // Each holds the part from the folder "Boxes" that suits the kind.
    public SceneObject boxClass;
    public SceneObject boxCase;
    public SceneObject boxBacking;
    /// <summary>The stripes in the kind's colour.</summary>
    public Model boxColor;
    public SceneObject frontOfBoxGroup;
    public SceneObject backOfBoxGroup;
    /// <summary>
    /// Content names it, so that it is loaded with the box: loading it when the first box is held close would hold up that frame.
    /// </summary>
    public SceneObject backPrefab;
    public Label figureNameTextFront;
    public Label figureLvlTextFront;
    /// <summary>It shows the toy, its stand and the back from the start; a box on a rack waits to be told.</summary>
    public bool isOnDisplay = true;

    readonly List<SceneObject> _parts = [];
    Character? _content;
    bool _showsBase;

    /// <summary>None until it has been shown, and when its kind has no model.</summary>
    public ShopFigureModel? figure { get; private set; }
    /// <summary>None until it has been shown.</summary>
    public FigureBoxBack? back { get; private set; }
    public CharacterDefinition? characterDefinition => _content?.characterDefinition;

    public void Init(Character? content, bool isBlindBox = false, bool isGoldBlindBox = false)
    {
        foreach (SceneObject part in _parts.ShiftAll()) part.Destroy();
        _content = content;
        figure = null;
        back = null;
        _showsBase = isOnDisplay;
        frontOfBoxGroup.SetActive(false);
        // A red box shows at a glance that nobody has said which kind of figure is in it.
        boxColor.OwnMaterial.Color = characterDefinition?.shopStripeColor ?? new(1, 0, 0);
        if (content is null) return;

        windowBox.SetActive(!isBlindBox);
        if (isBlindBox) DressBlindBox(isGoldBlindBox);
        else DressWindowBox(content.characterDefinition, content.level);
        ShowFront(isOnDisplay);
        ShowBack(isOnDisplay);
    }

    public void ResetObject() => Init(null);

    /// <summary>The toy and all that is printed around it.</summary>
    public void ShowFront(bool isShown)
    {
        if (_content is null || isShown == frontOfBoxGroup.IsActive) return;
        frontOfBoxGroup.SetActive(isShown);
        boxBacking.SetActive(isShown);
        // A blind box on a rack never shows its toy. One on display is about to be opened, and needs it.
        if (isShown && !figure && (windowBox.IsActive || isOnDisplay)) PlaceFigure(_content.characterDefinition);
        figure?.Object.SetActive(isShown);
    }

    public void ShowBack(bool isShown)
    {
        if (isShown && !back && _content is not null && windowBox.IsActive)
        {
            back = AddPart(backPrefab, backOfBoxGroup).GetComponent<FigureBoxBack>()!;
            back.Init(_content);
        }
        if (!isShown) back?.HideInfoBoxes();
        back?.Object.SetActive(isShown);
    }

    public void ShowBase(bool isShown)
    {
        _showsBase = isShown;
        figure?.figureBase?.SetActive(isShown);
    }

    void DressBlindBox(bool isGold) => AddPart(BlindBoxPath, boxCase)!.GetComponentBelow<Model>()!.OwnMaterial.MainTexture =
        Resources.Load<Texture>((isGold ? "Textures/BlindBox_GoldTexture-" : "Textures/BlindBox_Texture-") + SpritePlatform.Current);

    void DressWindowBox(CharacterDefinition kind, int level)
    {
        AddPart(PathOf($"class_{kind.characterClass}"), boxClass);
        AddPart(PathOf($"{kind.characterRarity}_case"), boxCase);
        AddPart(PathOf($"{kind.characterRarity}_backing"), boxBacking);
        boxBacking.SetActive(false);
        figureNameTextFront.Text = kind.displayName;
        figureNameTextFront.OwnStyle.FaceColor = kind.shopTextFaceColor;
        figureNameTextFront.OwnStyle.OutlineColor = kind.shopTextOutlineColor;
        figureLvlTextFront.Text = $"{Texts.Get("LVL")} \n <size=18>{level}</size>";

        static string PathOf(string part) => $"Boxes/tb_{part.ToLowerInvariant()}_mesh";
    }

    SceneObject? AddPart(string path, SceneObject holder) =>
        Resources.Load<SceneObject>(path) is { } prefab ? AddPart(prefab, holder) : null;

    SceneObject AddPart(SceneObject prefab, SceneObject holder)
    {
        SceneObject part = prefab.Copy(holder);
        part.SetLayer(holder.Layer, withDescendants: true);
        _parts.Add(part);
        return part;
    }

    void PlaceFigure(CharacterDefinition kind)
    {
        CharacterDefinition? shown = kind.shopFigurePath == "" ? GameManager.instance.characterDatabase.GetCharacter(0) : kind;
        figure = shown is null ? null : ShopFigureModel.Show(shown, figureTrans.Parent!);
        if (!figure) return;
        _parts.Add(figure.Object);
        Quaternion turn = Maths.FromEuler(figureTrans.LocalEuler + kind.shopFigureRotationOffset);
        figure.Object.SetLocalPlace(kind.shopFigureOffset, turn, kind.shopFigureScale);
        figure.StandStill();
        ShowBase(_showsBase);
    }
}
