namespace Figwick.Economy;

public sealed class ShopDefinition : Resource
{
    [Key] public int uid { get; init; } = -1;
    /// <summary>For logs and for content. What players read has its key below.</summary>
    [Needed, Key] public string name { get; init; } = "";
    [Needed] public string nameKey { get; init; } = "";
    public ShopType shopType { get; init; }
    public ShopInventory? defaultInventory { get; init; }
    public List<ShopInventorySetup> additionalInventories { get; init; } = [];
    /// <summary>The uids of those that are about this shop.</summary>
    [NameOf(Named.News)] public List<int> newsFlashes { get; init; } = [];
    public bool opensWithNewsFlash { get; init; }
    [NameOf(Named.News)] public int opensWithNewsFlashUID { get; init; } = -1;

    /// <summary>The room. A <see cref="ShopSetup"/> on it takes the place of the layout that the type has.</summary>
    public string shopModelPrefab { get; init; } = "";
    public string shopWallPrefab { get; init; } = "";
    /// <summary>Built once for each rack of the stock; empty where the room has its own furniture.</summary>
    public string shopRackPrefab { get; init; } = "";

    /// <summary>
    /// Of the stocks that the news has brought into the shop, the one of the highest priority. If there is none, the given stock.
    /// </summary>
    public ShopInventory? StockInPlaceOf(ShopInventory? usual) =>
        additionalInventories.Where(stock => stock.isOnSale).MaxBy(stock => stock.priority)?.inventoryFile ?? usual;
}

/// <summary>Stock that a shop has from a news flash on.</summary>
public sealed class ShopInventorySetup
{
    public ShopInventory? inventoryFile { get; init; }
    public bool newsFlashInitiated { get; init; }
    [NameOf(Named.News)] public int newsFlashUID { get; init; } = -1;
    public int priority { get; init; }

    public bool isOnSale =>
        newsFlashInitiated && priority >= 0 && inventoryFile is not null && Player.instance.GetNewsFlashData(newsFlashUID) is not null;
}
