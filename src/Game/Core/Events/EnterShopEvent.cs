namespace Figwick.Core;

/// <param name="shopInventory">None for the shop's usual stock.</param>
public sealed class EnterShopEvent(ShopDefinition? shopDef, ShopInventory? shopInventory) : GameEvent
{
    public ShopDefinition? shopDef { get; } = shopDef;
    public ShopInventory? shopInventory { get; } = shopInventory;
}
