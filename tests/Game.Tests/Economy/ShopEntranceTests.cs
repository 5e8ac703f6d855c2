/*
 * Walks a hero through a running city into its shops and back out, and checks which shop opens,
 * where the hero stands afterwards and what breaking news changes inside. The constructor enters
 * the first city and opens its districts, so each test starts there and only those for other
 * cities enter again. GoIn builds on Visit, which moves the hero to a door's node and taps the
 * entrance, and then waits for the shop to be ready.
 */
using Figwick.City;
using Figwick.Economy;
using Figwick.Game.Tests.City;
using Figwick.Story;

namespace Figwick.Game.Tests.Economy;

/// <summary>The ways into the cities' shops, and what the first city's news does there.</summary>
public sealed class ShopEntranceTests : CityTest
{
    const int TheWitness = 47, UptownGateCode = 19;

    const string FirstCity = "City_MaravelNew", SecondCity = "City_Duskeron", ThirdCity = "City_Solandria";

    public ShopEntranceTests()
    {
        Enter(FirstCity);
        OpenAllDistricts();
    }

    /// <summary>
    /// Collecting a mission has to follow adding it; the second of running and HearOut then let
    /// whatever the collection sets off play out before a test taps anything.
    /// </summary>
    void OpenAllDistricts()
    {
        Player.SetTrigger("BeachCloudsCleared");
        Player.AddMission(UptownGateCode);
        Player.CollectMission(UptownGateCode, notify: true);
        Game.Run(1);
        HearOut();
    }

    [Theory]
    [InlineData(FirstCity, "ToyShopEntrance", "ToyShop_Door", ShopType.PembrysToyShop)]
    [InlineData(FirstCity, "PetShopEntrance", "PetShop_Door", ShopType.Playmonger)]
    [InlineData(FirstCity, "SurfShopEntrance", "SurfShop_Door", ShopType.Tidewaddle)]
    [InlineData(SecondCity, "LockuppyEntrance", "Lockuppy_Door", ShopType.Lockuppy)]
    [InlineData(SecondCity, "VendroshEntrance", "Vendrosh_Door", ShopType.Vendrosh)]
    [InlineData(ThirdCity, "VerdonexEntrance", "Verdonex_Door", ShopType.VerdonexsShop)]
    [InlineData(ThirdCity, "PorcelaineEntrance", "Porcelaine_Door", ShopType.TalvikToys)]
    public void A_door_leads_into_the_shop_and_home_leads_back_there(string city, string entrance, string node, ShopType type)
    {
        // The constructor has already entered the first city.
        if (city != FirstCity) Enter(city);
        GoIn(entrance, node);
        Assert.Equal(type, ShopController.shopType);
        Game.TapWhenThere("Home");
        WaitForCity();
        Assert.True(Vector3.Distance(Node(node).Object.Position, Hero.Object.Position) < 0.2f);
    }

    [Fact]
    public void The_boutique_opens_at_night_and_the_chip_shop_after_its_mission()
    {
        Assert.False(IsOpen("BoutiqueEntrance") || IsOpen("ChipShopEntrance"));
        // The cast binds before the division, so this is half of the full cycle in whole seconds.
        Device.SetCurrentTime((int)Device.fullCycleRealSeconds / 2);
        Game.Run(6);
        Player.AddMission(TheWitness);
        Player.CollectMission(TheWitness, notify: true);
        Game.Run(1);
        HearOut();
        Assert.True(IsOpen("BoutiqueEntrance") && IsOpen("ChipShopEntrance"));
        GoIn("ChipShopEntrance", "ChipShop_Door");
        Assert.Equal(ShopType.CircuvaShop, ShopController.shopType);

        // A door missing from the scene throws here instead of passing for a closed one.
        static bool IsOpen(string door) => SceneObject.Find(door)!.GetComponent<CityBuilding>()!.isOpen;
    }

    [Theory]
    [InlineData(NewsFlashType.Discount, "ToyShop")]
    [InlineData(NewsFlashType.FreeFigure, "SurfShop")]
    [InlineData(NewsFlashType.NewShipment, "PetShop")]
    public void News_about_a_shop_is_true_inside_it(NewsFlashType type, string house)
    {
        // The news has to be active before the hero goes in, as the checks read the state the shop
        // has on entry.
        Device.ActivateBreakingNews(Communications.newsFlashes.First(flash => flash.newsFlashType == type), delayBanner: false);
        ShopController shop = GoIn($"{house}Entrance", $"{house}_Door");
        Game.Run(1);
        // Comparing all three at once also proves that a flash has no other effect: a discount
        // must give exactly (true, false, false).
        Assert.Equal(
            (type == NewsFlashType.Discount, type == NewsFlashType.FreeFigure, type == NewsFlashType.NewShipment),
            (shop.discount > 0, ShopUI.instance!.IsRevealing, ShopController.inventory != ShopController.shopDef!.defaultInventory));
    }

    [Fact]
    public void The_painter_leads_into_her_workshop_and_home_leads_back_to_her()
    {
        // Uses Visit rather than GoIn, because what opens is the RepaintShop scene and the wait is
        // for its name.
        Visit("Pitabello", "Pitabello_Node");
        Game.RunUntil(() => Scenes.ActiveName == "RepaintShop");
        Game.TapWhenThere("Leave");
        WaitForCity();
        Assert.True(Vector3.Distance(Node("Pitabello_Node").Object.Position, Hero.Object.Position) < 0.2f);
    }

    ShopController GoIn(string entrance, string node)
    {
        Visit(entrance, node);
        return Game.WaitForShop();
    }

    /// <summary>A door opens at once; a trader has a button for it.</summary>
    void Visit(string entrance, string node)
    {
        Hero.SetPosition(Node(node));
        Game.TapWhenThere(entrance);
        // Already set when the tap on a door has started the exit; otherwise the trader gets 1.5
        // seconds before the button is tapped.
        if (City.exitingCityScene) return;
        Game.Run(1.5f);
        Game.Tap("RightButton");
    }
}
