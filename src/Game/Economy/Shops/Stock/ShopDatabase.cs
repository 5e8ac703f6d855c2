/*
 * Looks shops up by uid or type, giving null when none matches.
 */
namespace Figwick.Economy;

public sealed class ShopDatabase : Resource
{
    public List<ShopDefinition> shops { get; init; } = [];

    public ShopDefinition? GetShopDef(int uid) => shops.Find(shop => shop.uid == uid);
    /// <summary>
    /// If several share a type, the first listed wins.
    /// </summary>
    public ShopDefinition? GetShopDefByType(ShopType type) => shops.Find(shop => shop.shopType == type);
}
