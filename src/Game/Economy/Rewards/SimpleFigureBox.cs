namespace Figwick.Economy;

/// <summary>
/// A kind of figure as it is sold: in a box that tells its class and rarity, with its name in front and what it can do on the
/// back. A blind box tells nothing.
/// </summary>
public sealed class SimpleFigureBox : Component, IPoolable
{
    const float LockSize = 0.8f;

    /// <summary>Stands in for the figure, and says how that is turned.</summary>
    public SceneObject figureTrans;
    /// <summary>All that a blind box lacks.</summary>
    public SceneObject windowBox;
    public Model blindBox;
    // Each holds the part from the folder "Boxes" that suits the kind.
    public SceneObject boxClass;
    public SceneObject boxCase;
    public SceneObject boxBacking;
    /// <summary>The stripes in the kind's colour.</summary>
    public Model boxColor;
    public Label figureNameTextFront;
    public Label figureLvlTextFront;
    // On the back.
    public SpriteRenderer figureIconSprite;
    public SpriteRenderer figureClassSprite;
    public Label figureNameText;
    public Label figureLvlText;
    public List<CharacterViewStat> stats = [];
    public List<SpriteRenderer> abilityBGSprites = [];
    public List<SpriteRenderer> abilitySprites = [];

    readonly List<SceneObject> _parts = [];

    /// <summary>None without a kind, or when that has no model.</summary>
    public ShopFigureModel? figure { get; private set; }
    public CharacterDefinition? characterDefinition { get; private set; }
    public int level { get; private set; } = 1;

    public void Init(CharacterDefinition? definition, int level, bool isBlindBox, bool isGoldBlindBox)
    {
        (characterDefinition, this.level, figure) = (definition, level, null);
        foreach (SceneObject part in _parts.ShiftAll()) part.Destroy();
        // Red shows at a glance that somebody has forgotten the kind.
        boxColor.OwnMaterial.Color = definition?.shopStripeColor ?? new(1, 0, 0);
        if (definition is null) return;

        windowBox.SetActive(!isBlindBox);
        blindBox.Object.SetActive(isBlindBox);
        if (isBlindBox) PaintBlindBox(isGoldBlindBox);
        else DressWindowBox(definition);
        PlaceFigure(definition);
        PrintFront(definition);
        PrintBack(definition);
    }

    public void ResetObject() => Init(null, 1, false, false);

    void PaintBlindBox(bool isGold) => blindBox.OwnMaterial.MainTexture =
        Resources.Load<Texture>((isGold ? "Textures/BlindBox_GoldTexture-" : "Textures/BlindBox_Texture-") + SpritePlatform.Current);

    void DressWindowBox(CharacterDefinition kind)
    {
        AddPart($"class_{kind.characterClass}", boxClass);
        AddPart($"{kind.characterRarity}_case", boxCase);
        AddPart($"{kind.characterRarity}_backing", boxBacking);
    }

    void AddPart(string name, SceneObject holder)
    {
        if (Resources.Load<SceneObject>($"Boxes/tb_{name.ToLowerInvariant()}_mesh")?.Copy(holder) is not { } part) return;
        part.SetLayer(holder.Layer, withDescendants: true);
        _parts.Add(part);
    }

    void PlaceFigure(CharacterDefinition kind)
    {
        figure = ShopFigureModel.Show(kind, figureTrans.Parent!);
        if (!figure) return;
        _parts.Add(figure.Object);
        Quaternion turn = Maths.FromEuler(figureTrans.LocalEuler + kind.shopFigureRotationOffset);
        figure.Object.SetLocalPlace(kind.shopFigureOffset, turn, kind.shopFigureScale);
        figure.isAlive = false;
    }

    void PrintFront(CharacterDefinition kind)
    {
        figureNameTextFront.Text = kind.displayName;
        figureLvlTextFront.Text = $"{Texts.Get("LVL")} \n <size=18>{level}</size>";
    }

    void PrintBack(CharacterDefinition kind)
    {
        figureIconSprite.SpriteName = kind.portraitSprite;
        figureClassSprite.SpriteName = kind.characterClass.iconSprite;
        figureNameText.Text = kind.displayName;
        (figureNameText.OwnStyle.FaceColor, figureNameText.OwnStyle.OutlineColor) = (kind.shopTextFaceColor, kind.shopTextOutlineColor);
        figureLvlText.Text = $"{level}";

        var sample = new Character(CharacterRoller.RollCharacterData(kind, -1, kind.uid, level));
        foreach (CharacterViewStat stat in stats) stat.Init(sample);
        List<AbilitySlot> slots = kind.orderedSlots;
        for (int i = 0; i < abilitySprites.Count; i++)
        {
            AbilityData? ability = i < slots.Count ? GameManager.instance.abilityDatabase.GetAbility(slots[i].abilityId) : null;
            PrintAbility(i, ability is not null && sample.abilities.Contains(ability) ? ability : null);
        }
    }

    /// <param name="ability">None while it is locked.</param>
    void PrintAbility(int slot, AbilityData? ability)
    {
        abilitySprites[slot].SpriteName = ability?.iconSprite ?? "battle/VYG_battlebar_abilityicon_lock";
        abilitySprites[slot].Scale = new(ability is null ? LockSize : 1);
        abilityBGSprites[slot].SpriteName = CharacterViewAbilityButton.BackingOf(ability, isShiny: false);
    }
}
