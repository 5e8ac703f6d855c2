namespace Figwick.Economy;

/// <summary>One scene serves all shops. Whoever sends the player there says which it is to be.</summary>
public sealed class ShopController : Component
{
    static readonly Living<ShopController> _instance = new();
    static readonly WorldValue<ShopDefinition?> _shopDef = new();
    static readonly WorldValue<ShopInventory?> _inventory = new();
    static readonly WorldValue<bool> _isFlashSale = new();
    static readonly WorldValue<int> _newsFlashUID = new(() => -1);

    /// <summary>None outside the shop.</summary>
    public static ShopController? instance => _instance.Value;
    public static ShopDefinition? shopDef { get => _shopDef.Value; set => _shopDef.Value = value; }
    public static ShopInventory? inventory { get => _inventory.Value; set => _inventory.Value = value; }
    public static bool isFlashSale { get => _isFlashSale.Value; set => _isFlashSale.Value = value; }
    /// <summary>The running news flash that is about this shop; -1 for none.</summary>
    public static int newsFlashUID { get => _newsFlashUID.Value; set => _newsFlashUID.Value = value; }

    protected override void OnCreated() => _instance.Value = this;
}
