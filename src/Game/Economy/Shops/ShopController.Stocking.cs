/*
 * Turns a shop's definition and inventory into a room with racks, shelves and toy boxes.
 * SetupShopInventory runs it all: it settles which shop and stock to use, picks the layout, counts
 * the rig's stops, then builds each rack and fills its hangers. The layout must be chosen before
 * any rack is built, since shopSetup supplies the distances for racks and boxes alike. A rack's
 * number in the stock and the rig's stop before it can differ, and StopOf translates. Finished
 * boxes go into allFigures, from which the cart is read.
 */
namespace Figwick.Economy;

// Builds the room and its racks, and fills them with what hasn't been sold today.
public sealed partial class ShopController
{
    const string DefaultStock = "Data/ShopInventory/NewShopInventory", ComingSoonSign = "Prefabs/Shop/ComingSoonSign";
    const string Hooks = "shop_hanger_mesh";
    const int MostBlindDraws = 8;

    static readonly Vector3 _shelfOffset = new(0, -2, 0), _shelfSize = new(1.5f, 0.1f, 1.5f);

    public ShopSetup traditionalSetup;
    public ShopSetup surfShop;
    public ShopSetup gemmoraSetup;
    public ShopSetup circuvaShop;
    /// <summary>When the scene is started without a shop, it opens the one of <see cref="debugShopType"/> in place of the first.</summary>
    public bool debugShopSetup;
    public ShopType debugShopType;
    /// <summary>Opened in place of either: a shop that no city has.</summary>
    public ShopDefinition? debugShop;

    /// <summary>The shops whose toys stand side by side, never one behind the other.</summary>
    static bool ShowsOneToyAHanger => shopType is ShopType.Tidewaddle or ShopType.TalvikToys or ShopType.EstavaShop;
    static bool ToysFloat => shopType is ShopType.Vendrosh or ShopType.VerdonexsShop;

    void SetupShopInventory()
    {
        if (shopDef is null) PrepareOwnChoice();
        // A stock that is already set stays. If there are no racks to read even now, the method
        // ends before any room is built.
        inventory ??= Resources.Load<ShopInventory>(DefaultStock);
        if (inventory?.racks is not { } racks) return;
        ChooseShopSetupType();
        totalRacks = ToysFloat ? 3 : racks.Count;
        // The stop without a rack is added here: four racks give stops 0 to 4, and the racks stand
        // at 0, 1, 3 and 4.
        if (shopType == ShopType.Lockuppy) totalRacks++;
        Build(shopDef?.shopWallPrefab);

        for (int number = 0; number < racks.Count; number++)
        {
            ShopRack rack = racks[number];
            SceneObject? glassCase = BuildRack(racks, number);
            for (int hanger = 0; hanger < Math.Min(shopSetup.maxPositions, rack.hangers.Count); hanger++)
                SetupHangerWithFigures(number, hanger, rack, glassCase);
        }
    }

    void PrepareOwnChoice()
    {
        ShopDatabase shops = GameManager.instance.shopDatabase;
        ShopDefinition? shop = debugShop ?? (debugShopSetup ? shops.GetShopDefByType(debugShopType) : shops.GetShopDef(0));
        // If no shop is found, shopDef stays null, and building goes on without the prefabs it
        // would name.
        if (shop is not null) Prepare(shop, inventory, newsFlashUID);
    }

    void ChooseShopSetupType()
    {
        // A shop without a room prefab gives null here, and LayoutOf then chooses by type. A room
        // that brings its own ShopSetup wins over the type.
        ShopSetup layout = LayoutOf(shopType, Build(shopDef?.shopModelPrefab));
        layout.Object.SetActive(true);
        shopSetup = layout.shopSetupValues;
    }

    internal ShopSetup LayoutOf(ShopType type, SceneObject? room) => room?.GetComponent<ShopSetup>() ?? type switch
    {
        ShopType.Tidewaddle => surfShop,
        ShopType.CircuvaShop => circuvaShop,
        ShopType.Gemmora => gemmoraSetup,
        _ => traditionalSetup,
    };

    /// <summary>
    /// Gives null for a missing path as well as for a prefab that can't be loaded, so callers must
    /// be ready for nothing having been built.
    /// </summary>
    static SceneObject? Build(string? prefab, SceneObject? parent = null) =>
        string.IsNullOrEmpty(prefab) ? null : Resources.Load<SceneObject>(prefab)?.Copy(parent);

    /// <summary>Where the rig stops for one of the stock's racks: the lock-up has a stop without a rack.</summary>
    static int StopOf(int rackNumber) => shopType == ShopType.Lockuppy && rackNumber >= 2 ? rackNumber + 1 : rackNumber;

    /// <returns>The rack's glass case, if it is one.</returns>
    SceneObject? BuildRack(List<ShopRack> racks, int number)
    {
        // A rack whose model can't be built still gets its boxes, because PlaceOf works from the
        // layout and not from the model.
        ShopRack rack = racks[number];
        // Glass cases don't shake with the racks.
        if (Build(shopDef?.shopRackPrefab, rack.glassCase ? null : racksGroup) is not { } model) return null;
        model.Position = new(RackCenter(StopOf(number)), 0, shopSetup.rackStartingZ);
        if (rack.glassCase)
        {
            model.FindChild(Hooks)?.SetActive(false);
            SceneObject? glassCase = model.FindChild("glassCase");
            glassCase?.SetActive(true);
            return glassCase;
        }

        string dressing = DressingOf(racks, number);
        model.FindChild(dressing)?.SetActive(true);
        // Goes by what the stock lists, not by what is left: a rack that is merely sold out gets
        // no sign.
        if (dressing == "girly" && rack.hangers.TrueForAll(hanger => hanger.figures.Count == 0))
        {
            model.FindChild(Hooks)?.SetActive(false);
            Build(ComingSoonSign, model)?.SetLocalPlace(new(0.1f, -3.75f, 0.033f), Quaternion.Identity, new(6));
        }
        return null;
    }

    /// <summary>Each run of racks between glass cases has a left and a right end.</summary>
    static string DressingOf(List<ShopRack> racks, int number)
    {
        // The order of the checks matters. A rack alone between two glass cases is a left end, and
        // the last rack is caught before the one after it would be looked up. With a glass case at
        // 1 among four racks, 0 and 2 are left and 3 is right.
        if (number == 0 || racks[number - 1].glassCase) return "left";
        if (number == racks.Count - 1 || racks[number + 1].glassCase) return "right";
        return shopType == ShopType.Playmonger && racks.Count == 5 && number == 2 ? "girly" : "center";
    }

    void SetupHangerWithFigures(int rackNumber, int hangerNumber, ShopRack rack, SceneObject? glassCase)
    {
        List<ShopFigure> figures = rack.hangers[hangerNumber].figures;
        if (figures.Count == 0 && glassCase)
            Build(ComingSoonSign, glassCase)?.LocalPosition = new(-0.053f, shopType == ShopType.Gemmora ? 0.1148f : 0.109f, -0.045f);

        // Owned accessories drop out before the spots are numbered, so what lay behind one moves
        // up. A sold item, by contrast, leaves its spot empty.
        List<ShopFigure> offered = figures.FindAll(item => !IsOwnedAccessory(item));
        // This is the stop the rig goes to for the box. In Vendrosh the fifth hanger and those
        // after it belong to stop 2, whichever rack lists them, while their place still comes from
        // rackNumber.
        int hangerRack = shopType == ShopType.Vendrosh && hangerNumber >= 4 ? 2 : StopOf(rackNumber);
        // Where only one toy is shown, the next one doesn't take over when the first is sold.
        for (int i = 0; i < offered.Count && (i == 0 || !ShowsOneToyAHanger); i++)
        {
            (Vector3 place, Vector3 turn) = PlaceOf(rackNumber, hangerNumber, i, rack.glassCase);
            // The layout's exceptions hold for figures alone; chips and accessories still hang at
            // those positions.
            bool hangs = shopSetup.figuresHanging
                && !(offered[i].toyType == ToyType.Figure && shopSetup.ignoreHangingForPositions.Contains(hangerNumber));
            // Built before the check for a sale, so that a sold spot keeps its shelf.
            if (rack.glassCase || !hangs) BuildShelf(rack.glassCase ? "GlassCase" : "Shelf", place);
            // The key must be put together the same way as when the sale was recorded; its spots
            // count from 1.
            if (Player.instance.HasPurchasedShopFigure(inventory!.Name, ShopFigure.SpotKey(hangerRack, hangerNumber, i + 1))) continue;

            // Cloned because ChooseFigure writes the drawn or replaced character into the item,
            // which would otherwise change the loaded stock.
            ShopToyBox box = MakeBox(offered[i].Clone());
            box.hangerRack = hangerRack;
            box.hangerNumber = hangerNumber;
            box.hangerSpot = i + 1;
            box.hanging = hangs;
            box.underGlass = rack.glassCase;
            // Stays null outside a glass case, and LiftGlass then does nothing.
            box.glassObject = glassCase?.Children.LastOrDefault(part => part.Name.Contains("glass"));
            // MoveBackToHanger returns the box to this point, so it must match the place where the
            // box starts.
            box.shelfPosition = place;
            box.Object.Position = place;
            box.Object.Euler = turn;
        }
    }

    static bool IsOwnedAccessory(ShopFigure item) =>
        item.toyType == ToyType.Accessory && Player.instance.HasAcquiredAccessory(item.accessoryUID);

    (Vector3 Place, Vector3 Turn) PlaceOf(int rackNumber, int hangerNumber, int index, bool isUnderGlass)
    {
        var offset = new Vector3(RackCenter(StopOf(rackNumber)), 0, shopSetup.figureBoxZOffset * index);
        var atTheWall = new Vector3(0, 0, shopSetup.rackStartingZ + shopSetup.figureBoxZStart);
        // Under glass the hanger's number plays no part: the box stands in the middle of its rack.
        if (isUnderGlass) return (atTheWall + offset, Vector3.Zero);

        // Custom positions are laid out for the rack at 0, and the offset carries them over to the
        // others. A hanger beyond the end of the list gets null and falls through to the grid
        // below, with an error logged if the list has entries at all.
        if (shopSetup.customPositions.ElementAtOrDefault(hangerNumber) is { } custom) return (custom.Position + offset, custom.LocalEuler);
        if (shopSetup.customPositions.Count > 0) Log.Error($"Missing custom position setup number {hangerNumber}");
        // Two columns, filled row by row: even numbers go left of the rack's middle, odd ones
        // right. Hanger 3 hangs half a spacing to the right, one row below the top.
        atTheWall.X = shopSetup.figureBoxHorzSpacing * (hangerNumber % 2 - 0.5f);
        atTheWall.Y = shopSetup.figureBoxVertTop - shopSetup.figureBoxVertSpacing * (hangerNumber / 2);
        return (atTheWall + offset, Vector3.Zero);
    }

    static void BuildShelf(string name, Vector3 boxPlace)
    {
        var shelf = new SceneObject(name) { Position = boxPlace + _shelfOffset };
        shelf.AddComponent(new SolidCollider { Size = _shelfSize });
        shelf.AddComponent<Shelf>();
    }

    /// <summary>Makes a box, which dresses itself for its item when it starts.</summary>
    ShopToyBox MakeBox(ShopFigure item)
    {
        SceneObject prefab = item.toyType switch
        {
            ToyType.ModChip => modchipBoxPrefab,
            ToyType.Accessory => accessoryBoxPrefab,
            _ => figureBoxPrefab,
        };
        ShopToyBox box = prefab.Copy(racksGroup).GetComponent<ShopToyBox>()!;
        box.figureData = item;
        if (item.toyType == ToyType.Figure) ChooseFigure(box, item);
        // It has to sit on boxGroup, where BobOf looks for it to pause the floating during a
        // flight.
        if (ToysFloat) box.boxGroup.AddComponent(new SimpleBob { duration = 1, deltaY = 0.1f });
        Cart.camera.Occluders.Add(box.boxGroup.GetComponent<Occluder>()!);
        // The order of adding is the order in which FiguresInCart lists the boxes.
        allFigures.Add(box.Object);
        allToyBoxes.Add(box);
        return box;
    }

    static void ChooseFigure(ShopToyBox box, ShopFigure item)
    {
        box.blindBox = item.blindBox;
        box.isGoldBox = item.goldBox;
        box.blindBoxCost = item.blindBoxCost;
        // An item with an override never gets to the blind draw, even when the player lacks the
        // character that would trigger the replacement.
        if (item.overrideFigure)
        {
            box.didOverrideFigure = Player.instance.HasAcquiredCharacter(item.overrideCollectedUID);
            if (box.didOverrideFigure)
            {
                item.characterUID = item.overrideNewUID;
                item.level = item.overrideNewLevel;
            }
        }
        else if (item is { blindBox: true, blindBoxShopFigures: [_, ..] contents })
        {
            // What a mission wants mint in its box must be bought on purpose, so a blind box tries to hold something else.
            BlindBoxShopFigure drawn = contents.GetRandomItem()!;
            // Counting starts at 1 for the draw already made, so there are at most eight. If the
            // eighth is a mission's figure too, it stays, which keeps the loop finite when the
            // contents hold nothing else.
            for (int draws = 1; draws < MostBlindDraws && ShopToyBox.CheckIsMissionFigure(drawn.characterUID, drawn.level); draws++)
                drawn = contents.GetRandomItem()!;
            item.characterUID = drawn.characterUID;
            item.level = drawn.level;
        }
    }
}
