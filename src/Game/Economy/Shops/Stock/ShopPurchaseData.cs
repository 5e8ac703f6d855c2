namespace Figwick.Economy;

/// <summary>What of a shop's stock the player has bought today. Fields are saved in this order, under these names.</summary>
public sealed class ShopPurchaseData
{
    public string storeInventoryName = "";
    public int lastRestockDay;
    /// <summary>Places on the racks.</summary>
    public List<string> purchasedFigures = [];
}
