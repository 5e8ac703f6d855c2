namespace Figwick.Economy;

/// <summary>A stock offers only what exists and fits on its hooks, and between them the shops sell every figure and every chip.</summary>
public sealed class ShopStockCheck : CrossFileCheck
{
    /// <summary>A further one would hang where boxes are pulled off their hook.</summary>
    const int MostBoxesOnAHook = 3;

    static CharacterDatabase Kinds => GameManager.instance.characterDatabase;
    static ItemDatabase Items => GameManager.instance.itemDatabase;

    public override void Check(CheckedContent content)
    {
        foreach (ShopHanger hanger in content.All<ShopHanger>())
        {
            if (hanger.figures.Count > MostBoxesOnAHook) content.Report(hanger.figures[^1], $"a hook holds {MostBoxesOnAHook} boxes");
            // An accessory that the player owns is no longer on sale, and boxes in front of it would move up. But the save knows sold boxes
            // by their places, and would take them for others.
            if (hanger.figures.SkipLast(1).FirstOrDefault(item => item.toyType == ToyType.Accessory) is { } accessory)
                content.Report(accessory, "an accessory must be the last on its hanger");
            foreach (ShopFigure item in hanger.figures)
                if (MistakeOf(item) is { } mistake) content.Report(item, mistake);
        }
        foreach (ShopDefinition shop in content.All<ShopDefinition>()) CheckRacks(content, shop);
        foreach (ShopDatabase shops in content.All<ShopDatabase>()) CheckAllIsOnSale(content, shops);
    }

    /// <summary>The shop leaves out whatever hangs beyond the places of its layout.</summary>
    static void CheckRacks(CheckedContent content, ShopDefinition shop)
    {
        SceneObject? room = shop.shopModelPrefab == "" ? null : Resources.Load<SceneObject>(shop.shopModelPrefab);
        ShopController scene = Resources.Load<SceneObject>("Prefabs/Shop/Shop")!.GetComponent<ShopController>()!;
        int hooks = scene.LayoutOf(shop.shopType, room).shopSetupValues.maxPositions;
        foreach (ShopInventory? stock in shop.additionalInventories.Select(news => news.inventoryFile).Prepend(shop.defaultInventory))
            foreach (ShopRack rack in stock?.racks ?? [])
                if (rack.hangers.Count > hooks) content.Report(rack.hangers[hooks], $"a rack of {shop.name} has {hooks} hooks");
    }

    static string? MistakeOf(ShopFigure item) => item switch
    {
        { toyType: ToyType.ModChip } => Items.GetItem(item.modchipUID) is ModChipDefinition ? null : $"there is no chip {item.modchipUID}",
        { toyType: ToyType.Accessory } =>
            Items.GetItem(item.accessoryUID) is AccessoryItemDefinition { cost: > 0 }
                ? null : $"no accessory {item.accessoryUID} has a price",
        { blindBox: true, blindBoxShopFigures: [] } => "this blind box is empty",
        { blindBox: true } =>
            item.blindBoxShopFigures.Select(one => MistakeOf(one.characterUID, one.level)).FirstOrDefault(m => m is not null),
        _ => MistakeOf(item.characterUID, item.level)
            ?? (item.overrideFigure ? MistakeOf(item.overrideNewUID, item.overrideNewLevel) : null),
    };

    static string? MistakeOf(int kind, int level) =>
        Kinds.GetCharacter(kind)?.shopFigureCosts.ElementAtOrDefault(level - 1) > 0
            ? null : $"no figure {kind} has a price at level {level}";

    static void CheckAllIsOnSale(CheckedContent content, ShopDatabase shops)
    {
        List<ShopFigure> onSale =
            [.. shops.shops.Where(shop => shop.shopType != ShopType.BlinkbuyShop).SelectMany(shop => shop.defaultInventory?.Items ?? [])];
        foreach (CharacterDefinition kind in Kinds.characters.Where(kind => kind is { isActive: true, isSecret: false }))
            if (!onSale.Exists(item => item is { toyType: ToyType.Figure, blindBox: false } && item.characterUID == kind.uid))
                content.Report(kind, "no shop sells this figure for coins");
        foreach (ModChipDefinition chip in Items.modChips)
            if (!onSale.Exists(item => item.toyType == ToyType.ModChip && item.modchipUID == chip.uid))
                content.Report(chip, "no shop sells this chip for coins");
    }
}
