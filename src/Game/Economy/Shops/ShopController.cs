namespace Figwick.Economy;

/// <summary>One scene serves all shops. Whoever sends the player there says with <see cref="Prepare"/> which it is to be.</summary>
public sealed partial class ShopController : SceneController
{
    public const string SceneName = "ShopTest";

    static readonly Living<ShopController> _instance = new();
    static readonly WorldValue<ShopDefinition?> _shopDef = new();
    static readonly WorldValue<ShopInventory?> _inventory = new();
    static readonly WorldValue<bool> _fromRetry = new();
    static readonly WorldValue<int> _newsFlashUID = new(() => -1);

    /// <summary>The parent of the racks and of all boxes on them.</summary>
    public SceneObject racksGroup;
    public SceneObject figureBoxPrefab;
    public SceneObject modchipBoxPrefab;
    public SceneObject accessoryBoxPrefab;

    /// <summary>None outside the shop.</summary>
    public static ShopController? instance => _instance.Value;
    public static ShopDefinition? shopDef { get => _shopDef.Value; set => _shopDef.Value = value; }
    public static ShopType shopType => shopDef?.shopType ?? ShopType.PembrysToyShop;
    public static ShopInventory? inventory { get => _inventory.Value; set => _inventory.Value = value; }
    /// <summary>The flash sale's shop, where tickets take the place of coins.</summary>
    public static bool isBlinkbuyShop => shopType == ShopType.BlinkbuyShop;
    /// <summary>The shop has started itself anew: no time passes, and nobody says hello.</summary>
    public static bool fromRetry { get => _fromRetry.Value; set => _fromRetry.Value = value; }
    /// <summary>The running news flash that is about this shop; -1 for none.</summary>
    public static int newsFlashUID { get => _newsFlashUID.Value; set => _newsFlashUID.Value = value; }

    /// <summary>The layout in force.</summary>
    public ShopControllerSetupType shopSetup { get; private set; } = new();
    public int totalRacks { get; private set; }
    /// <summary>The boxes that are still in the shop.</summary>
    [NotContent]
    public List<SceneObject> allFigures { get; } = [];
    /// <summary>All that were on the racks, rack by rack, hanger by hanger, from the wall to the front.</summary>
    [NotContent]
    public List<ShopToyBox> allToyBoxes { get; } = [];
    /// <summary>In per cent, off the coin prices of figures.</summary>
    [NotContent]
    public int discount { get; set; }
    [NotContent]
    public bool freeFigureToReveal { get; set; }

    /// <summary>Tickets are good for one visit, so nothing may call the player away while they still have some.</summary>
    public override bool canBeLeft => !isBlinkbuyShop || Player.instance.currencyTickets == 0;

    /// <summary>Every way into a shop calls this before it loads the scene. Without a stock the shop sells its own.</summary>
    public static void Prepare(ShopDefinition shop, ShopInventory? stock = null, int newsFlash = -1)
    {
        shopDef = shop;
        inventory = shop.StockInPlaceOf(stock ?? shop.defaultInventory);
        newsFlashUID = newsFlash;
        fromRetry = false;
    }

    protected override void OnCreated()
    {
        _instance.Value = this;
        Pointer.AllowsManyTouches = false;
    }

    protected override void OnStart() => StartRoutine(Open());

    protected override void OnStep() => WatchPointer();

    protected override void OnDestroyed() => Pointer.AllowsManyTouches = true;

    /// <summary>The cart stays behind; nothing is bought.</summary>
    protected override void PutAway() => Till.PutAway();
}
