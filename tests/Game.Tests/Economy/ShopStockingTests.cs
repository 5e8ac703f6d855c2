/*
 * Opens shops through the game driver and checks which boxes ShopController puts on display, in
 * which spots, and at what price or level. Rack and Hook build small stocks by hand and Enter
 * opens a shop with them, while two tests use the stock that the game's own shop definitions bring
 * along. Nothing is returned from stocking itself, so the tests read Boxes and Spots, which follow
 * whichever shop was opened last. What the player owns, has bought or is looking for must
 * therefore be set before Enter is called.
 */
using Figwick.Core;
using Figwick.Economy;
using Figwick.Game.Tests.Save;
using Figwick.Story;
using FigureConfig = Figwick.Story.MissionTypeConfigBuy.FigureConfig;

namespace Figwick.Game.Tests.Economy;

/// <summary>What hangs where when a shop opens.</summary>
public sealed class ShopStockingTests : PlayerTest
{
    const int Kind = 5, OtherKind = 6;

    static List<ShopToyBox> Boxes => ShopController.instance!.allToyBoxes;
    /// <summary>
    /// Keys read rack-hanger-spot, with racks and hangers counted from 0 and spots from 1, so the
    /// front of the list is usually 0-0-1.
    /// </summary>
    static IEnumerable<string> Spots => Boxes.Select(box => ShopFigure.SpotKey(box.hangerRack, box.hangerNumber, box.hangerSpot));
    /// <summary>
    /// Each read makes a new figure, but Enumerable.Repeat in Rack reads it once, so the figures on
    /// one hanger are a single shared object.
    /// </summary>
    static ShopFigure Figure => new() { characterUID = Kind };

    static ShopRack Rack(int hangers, int deep = 1) =>
        new() { hangers = [.. Enumerable.Range(0, hangers).Select(_ => new ShopHanger { figures = [.. Enumerable.Repeat(Figure, deep)] })] };

    /// <summary>
    /// One rack with one hanger, on which the wares take spots 1, 2, 3 in the order given.
    /// </summary>
    static ShopRack Hook(params List<ShopFigure> wares) => new() { hangers = [new() { figures = wares }] };

    ShopController Enter(ShopType type, params List<ShopRack> racks) => Game.OpenShop(type, racks);

    [Fact]
    public void In_every_shop_each_box_stays_in_its_place_and_in_view_of_its_rack()
    {
        foreach (ShopDefinition definition in GameManager.instance.shopDatabase.shops)
        {
            ShopController shop = Game.OpenShop(definition.uid);
            Game.Run(1);
            // The count comes from the definition, so a figure that finds no spot fails here even
            // if all the boxes that do exist are well placed.
            Assert.Equal(definition.defaultInventory!.racks.Sum(rack => rack.hangers.Sum(hanger => hanger.figures.Count)), Boxes.Count);
            Assert.Distinct(Spots);
            Assert.All(Boxes, box =>
            {
                // A second has passed since opening, so a box that slides or falls off its place
                // has had time to show it.
                Assert.InRange(Vector3.Distance(box.shelfPosition, box.Object.Position), 0, 0.1f);
                Assert.InRange(box.hangerRack, 0, shop.totalRacks - 1);
                Assert.InRange(box.shelfPosition.X - shop.RackCenter(box.hangerRack), -1.3f, 1.3f);
            });
        }
    }

    [Fact]
    public void The_first_shop_hides_a_hero_behind_two_boxes_on_its_third_rack()
    {
        Game.Load(ShopController.SceneName);
        Game.WaitForShop();
        List<ShopToyBox> hanger = Boxes.FindAll(box => box is { hangerRack: 2, hangerNumber: 4 });
        // The greatest Z lies nearest the wall, so negating it puts the hidden box first and the
        // one in front last.
        string[] fromTheWall = [.. hanger.OrderBy(box => -box.Object.Position.Z).Select(box => box.charDef!.characterName)];
        Assert.Equal(["Radical Pelmot", "Zizzet", "Ocellan"], fromTheWall);
        // The lesson knows its boxes by their names, and a namesake would lead the player astray.
        Assert.DoesNotContain(
            Boxes.Except(hanger).Select(box => box.figureData.characterName), name => name.StartsWith("Radical ") || fromTheWall.Contains(name));
    }

    /// <summary>
    /// The numbers are racks, hangers per rack, figures per hanger and expected stops. Eight
    /// hangers in the first row yield only six boxes, and three figures deep in the second yield
    /// one per hanger. Four racks become five stops in the third, where number 2 holds nothing. In
    /// the fourth, hangers 4 and 5 move to rack 2 but keep their hanger numbers.
    /// </summary>
    [Theory]
    [InlineData(ShopType.PembrysToyShop, 1, 8, 1, 1, "0-0-1 0-1-1 0-2-1 0-3-1 0-4-1 0-5-1")]
    [InlineData(ShopType.Tidewaddle, 1, 2, 3, 1, "0-0-1 0-1-1")]
    [InlineData(ShopType.Lockuppy, 4, 1, 1, 5, "0-0-1 1-0-1 3-0-1 4-0-1")]
    [InlineData(ShopType.Vendrosh, 1, 6, 1, 3, "0-0-1 0-1-1 0-2-1 0-3-1 2-4-1 2-5-1")]
    [InlineData(ShopType.VerdonexsShop, 2, 1, 2, 3, "0-0-1 0-0-2 1-0-1 1-0-2")]
    public void The_type_of_a_shop_decides_how_spots_are_counted(ShopType type, int racks, int hangers, int deep, int stops, string spots)
    {
        ShopController shop = Enter(type, [.. Enumerable.Repeat(Rack(hangers, deep), racks)]);
        // Joining the keys into one string checks the order of the boxes as well as their spots.
        Assert.Equal((stops, spots), (shop.totalRacks, string.Join(' ', Spots)));
    }

    [Fact]
    public void What_is_sold_leaves_a_gap_and_an_owned_accessory_is_not_offered()
    {
        const int Accessory = 102;
        Player.AddFigureToPurchaseData("", "0-0-2");
        // A sale recorded under another name must not empty this shop's spot, so 0-0-1 stays
        // stocked and only 0-0-2 is missing.
        Player.AddFigureToPurchaseData("Another", "0-0-1");
        Player.accessories.Add(Accessory);
        // The owned accessory would have been 1-0-2, behind the figure on the second rack.
        Enter(ShopType.PembrysToyShop, Rack(1, deep: 3), Hook(Figure, new() { toyType = ToyType.Accessory, accessoryUID = Accessory }));
        Assert.Equal(["0-0-1", "0-0-3", "1-0-1"], Spots);
        // The second box left is the one at spot 3, and its depth shows that it has not moved up
        // into the gap.
        Assert.Equal(-1.5f, Boxes[1].shelfPosition.Z, 0.001f);
    }

    [Fact]
    public void An_override_comes_once_its_kind_has_been_had_and_leaves_the_stock_as_it_was()
    {
        var item = new ShopFigure
        {
            characterUID = Kind, overrideFigure = true, overrideCollectedUID = Kind, overrideNewUID = OtherKind, overrideNewLevel = 4,
        };
        // The same item is stocked twice, before and after its kind is acquired, so only the
        // player's collection differs between the two visits.
        Enter(ShopType.PembrysToyShop, Hook(item));
        Assert.Equal((Kind, 400), (Boxes[0].charDef!.uid, Boxes[0].Cost()));

        Player.AcquireCharacter(Kind);
        Enter(ShopType.PembrysToyShop, Hook(item));
        Assert.Equal((OtherKind, 4, 300), (Boxes[0].charDef!.uid, Boxes[0].figureData.level, Boxes[0].Cost()));
        // The item belongs to the stock and is used again, so the replacement may change the box's
        // own figure but not this one.
        Assert.Equal((Kind, 1, 0), (item.characterUID, item.level, item.cost));
    }

    [Fact]
    public void A_blind_box_holds_what_a_mission_wants_only_if_it_has_nothing_else()
    {
        // The mission asks for any figure of level 5 or more, which makes the level 5 choice in
        // the blind boxes the wanted one.
        var rule = new FigureConfig { type = FigureConfig.Type.Level, comparison1 = Comparison.AtLeast, intValue1 = 5 };
        AddMission(new() { uid = 7000, sideType = MissionSideType.Buy, buyConfigs = [new() { count = 1, figureConfig = rule }] });
        Player.AddMission(7000);
        ShopFigure Blind(params int[] levels) => new()
        {
            blindBox = true, blindBoxShopFigures = [.. levels.Select(level => new BlindBoxShopFigure { characterUID = Kind, level = level })],
        };

        Game.Seed(1);
        // The first box can only hold level 5 and must give it. The other twelve, three on each of
        // four racks, could hold 2 or 5 and must all give 2; so many draws make it unlikely that
        // they do so by chance.
        Enter(ShopType.PembrysToyShop, [Hook(Blind(5)), .. Enumerable.Repeat(Hook(Blind(2, 5), Blind(2, 5), Blind(2, 5)), 4)]);
        Assert.Equal([5, .. Enumerable.Repeat(2, 12)], Boxes.Select(box => box.figureData.level));
    }

    [Fact]
    public void A_shop_without_stock_room_or_layout_opens_all_the_same()
    {
        // The definition has no inventory, and the next lines expect one stop with six boxes from
        // it nevertheless.
        GameManager.instance.shopDatabase.shops.Add(new() { uid = 70, shopType = ShopType.KestinToys });
        Assert.Equal(1, Game.OpenShop(70).totalRacks);
        Assert.Equal(6, Boxes.Count);

        Game.OpenShop(70, new() { racks = [new() { glassCase = true, hangers = [new() { figures = [Figure] }] }] });
        // The box counts as under glass even though there is no glass object, so code that reads
        // glassObject has to expect null.
        Assert.Equal((true, null), (Boxes[0].underGlass, Boxes[0].glassObject));
    }
}
