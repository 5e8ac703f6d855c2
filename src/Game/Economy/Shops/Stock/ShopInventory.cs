namespace Figwick.Economy;

/// <summary>What a shop sells at a time. The save knows it by its file's name.</summary>
public sealed class ShopInventory : Resource
{
    /// <summary>From left to right.</summary>
    public List<ShopRack> racks { get; init; } = [];

    public IEnumerable<ShopFigure> Items => racks.SelectMany(rack => rack.hangers).SelectMany(hanger => hanger.figures);
}

public sealed class ShopRack
{
    /// <summary>Two in a row, from the upper left.</summary>
    public List<ShopHanger> hangers { get; init; } = [];
    public bool glassCase { get; init; }
}

public sealed class ShopHanger
{
    /// <summary>The first hangs at the wall, the last in front.</summary>
    public List<ShopFigure> figures { get; init; } = [];
}
