namespace Figwick.Economy;

/// <summary>What a shop sells at a time.</summary>
public sealed class ShopInventory : Resource;
