namespace Figwick.Economy;

/// <summary>Something on a shop's rack: a figure, but also a chip or an accessory.</summary>
public sealed class ShopFigure
{
    public ToyType toyType;
    [NameOf(Named.Figure)] public int characterUID = -1;
    public int level = 1;
    [ReadBy(ToyType.ModChip), NameOf(Named.Chip)] public int modchipUID = -1;
    [ReadBy(ToyType.Accessory), NameOf(Named.Accessory)] public int accessoryUID = -1;

    // A figure's box writes them, from the prices of its kind.
    public int cost;
    public int ticketCost;

    /// <summary>What is in it is drawn from <see cref="blindBoxShopFigures"/> each time that the shop is entered.</summary>
    public bool blindBox;
    public bool goldBox;
    public int blindBoxCost = 100;
    public List<BlindBoxShopFigure> blindBoxShopFigures = [];

    /// <summary>Once the player has had the kind <see cref="overrideCollectedUID"/>, another figure hangs here.</summary>
    public bool overrideFigure;
    [NameOf(Named.Figure)] public int overrideCollectedUID;
    [NameOf(Named.Figure)] public int overrideNewUID;
    public int overrideNewCost = 300;
    public int overrideNewLevel = 1;

    public string characterName => Kind?.characterName ?? "";
    public string characterAssetNameKey => Kind?.characterNameKey ?? "";
    public string characterAssetName =>
        (characterAssetNameKey == "" ? characterName.Replace(" ", "").Replace("'", "") : characterAssetNameKey).ToLowerInvariant();

    CharacterDefinition? Kind => GameManager.instance.characterDatabase.GetCharacter(characterUID);

    /// <summary>What the save remembers a sold item by. Spots count from 1, racks and hangers from 0.</summary>
    public static string SpotKey(int rack, int hanger, int spot) => $"{rack}-{hanger}-{spot}";

    /// <summary>Boxes change their items; the stock must stay as it was written.</summary>
    public ShopFigure Clone()
    {
        var copy = (ShopFigure)MemberwiseClone();
        copy.blindBoxShopFigures = blindBoxShopFigures.ConvertAll(figure => figure.Copy());
        return copy;
    }
}
