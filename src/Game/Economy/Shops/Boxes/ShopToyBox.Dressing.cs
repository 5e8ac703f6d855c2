namespace Figwick.Economy;

// What is in the box, and what is printed on it.
public sealed partial class ShopToyBox
{
    // Of the first three, each kind of box has one.
    public SimpleFigureBox? look;
    public ModChipBox? chipLook;
    public AccessoryBox? accessoryLook;
    public PriceTag? priceTag;

    bool _isDressed;

    [NotContent]
    public CharacterDefinition? charDef { get; set; }
    /// <summary>The very figure that the buyer gets; the back tells its stats and abilities.</summary>
    public Character? rolledCharacter { get; private set; }
    public ModChipDefinition? modChip { get; private set; }
    public AccessoryItemDefinition? accessoryItemDefinition { get; private set; }
    /// <summary>None in a figure's box.</summary>
    public ItemDefinition? item => (ItemDefinition?)modChip ?? accessoryItemDefinition;

    /// <summary>
    /// Fills the box by <see cref="figureData"/>, once. It is done at the box's start, unless somebody can't wait for that.
    /// </summary>
    public void Dress()
    {
        if (_isDressed) return;
        GameManager game = GameManager.instance;
        if (isModChip) UpdateBoxForModChip(game.itemDatabase.GetItem(figureData.modchipUID) as ModChipDefinition);
        else if (accessoryLook) UpdateBoxForAccessory(game.itemDatabase.GetItem(figureData.accessoryUID) as AccessoryItemDefinition);
        else UpdateBoxForCharacter(game.characterDatabase.GetCharacter(figureData.characterUID));
    }

    /// <summary>Rolls a figure of that kind, at the entry's level, unless the very figure is given.</summary>
    public void UpdateBoxForCharacter(CharacterDefinition? kind, Character? figure = null)
    {
        if (!look) return;
        _isDressed = true;
        charDef = kind;
        if (kind is null)
        {
            Log.Error("ShopToyBox, UpdateBoxForCharacter(), character definition is NULL!", this);
            look.Init(null);
            return;
        }
        figureData.characterUID = kind.uid;
        figureData.cost = PriceAtLevel(kind.shopFigureCosts);
        figureData.ticketCost = PriceAtLevel(kind.shopFigureTicketCosts);
        rolledCharacter = figure ?? new(CharacterRoller.RollCharacterData(kind, -1, kind.uid, figureData.level));
        look.Init(rolledCharacter, blindBox, isGoldBox);
        if (!isRevealBox) Object.Name = $"FigureBox( {figureData.characterAssetName} )";
    }

    public void UpdateBoxForAccessory(AccessoryItemDefinition? accessory)
    {
        if (!accessoryLook) return;
        _isDressed = true;
        accessoryItemDefinition = accessory;
        accessoryLook.Init(accessory);
    }

    /// <summary>A blind box has nothing on its back.</summary>
    public void ShowBack(bool isShown)
    {
        if (look) look.ShowBack(isShown);
        else (chipLook?.back ?? accessoryLook!.back).SetActive(isShown);
    }

    /// <summary>The figure's stand, which nobody would see on the rack.</summary>
    public void ShowBase(bool isShown) => look?.ShowBase(isShown);

    /// <summary>Closes whichever bubble is open on the back.</summary>
    public void HideAbilityInfoBox() => look?.back?.HideInfoBoxes();

    void UpdateBoxForModChip(ModChipDefinition? chip)
    {
        _isDressed = true;
        modChip = chip;
        if (chip is null) Log.Error($"There is no chip {figureData.modchipUID} to put into the box", this);
        else chipLook!.Init(chip);
    }

    // Beyond the end of the list its last price holds.
    int PriceAtLevel(int[] prices) => prices.Length == 0 ? 0 : prices[Math.Clamp(figureData.level - 1, 0, prices.Length - 1)];
}
