using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Story;
using Figwick.Ui;

namespace Figwick.Game.Tests.Story;

// Buying what a mission wants, taking it to whoever ordered it, and running for tickets.
sealed partial class StoryPlayer
{
    const int MostFlicks = 12;

    /// <summary>Between a rack's two columns of hooks.</summary>
    static readonly Vector2 _wall = new(0, 60);

    /// <summary>Shops that have had nothing more for a mission on a day.</summary>
    readonly HashSet<(int Shop, int Mission, int Day)> _soldOut = [];

    /// <summary>What it buys now is for its own party, whoever else has ordered one.</summary>
    bool _keepsAll;

    static ShopController Shop => ShopController.instance!;

    IEnumerable<Errand> Purchases(Mission mission, MissionData record)
    {
        if (mission.buyConfigs?.Where((order, i) => record.counts[i] < order.count).FirstOrDefault() is not { } wanted)
            return People.Where(one => one.Person.npcGuid == mission.deliveryNPC)
                .Select(one => new Errand($"{mission.Name}: deliver to {one.Person.npcGuid}", () => GoAndTap(one.Person)));
        return
            from entrance in ShopEntrances()
            let shop = GameManager.instance.shopDatabase.GetShopDef(entrance.ShopUID)!
            let visit = (shop.uid, mission.uid, Communicator.Today)
            where !_soldOut.Contains(visit) && shop.StockInPlaceOf(shop.defaultInventory)!.Items.Any(wanted.IsFilledBy)
            // Where the hint leads first, so that it is seen to be of use.
            orderby mission.missionHintType == MissionHintType.Shop && mission.missionLocationShop == shop.uid descending
            select new Errand($"{mission.Name}: buy at {shop.name}", () =>
            {
                entrance.Enter();
                if (!TryToBuy(box => wanted.IsFilledBy(box.figureData))) _soldOut.Add(visit);
            });
    }

    public IEnumerable<(int ShopUID, Action Enter)> ShopEntrances()
    {
        foreach (CityEntityBuilding door in SceneObject.FindComponents<CityEntityBuilding>().Where(door => door.cityBuilding.isOpen))
            if (door.activeState is CityEntityStateBuilding { interactConfig: { type: CityEntityInteractType.OpenShop } config })
                yield return (config.shopUID, () => GoAndTap(door));
        foreach ((CityEntityNPC person, _) in People)
            foreach (ConvoButtonConfig button in person.npcDefinition!.convoButtonConfigs.Where(one => one.type == ConvoButtonType.Shop))
                yield return (button.shopUID, () => Choose(person, ConvoButtonType.Shop));
    }

    /// <summary>The cheapest that will do, unless another worth is given. The checkout is left to <see cref="LeaveShop"/>.</summary>
    /// <returns>False when the shop hasn't got it. Whoever can't pay leaves, earns the price, and comes back.</returns>
    public bool TryToBuy(Func<ShopToyBox, bool> isWanted, Func<ShopToyBox, float>? worth = null)
    {
        _game.RunUntil(() => ShopController.instance && !LoadingScreenCover.isActive, LongestWalk);
        _game.Run(1);
        for (int frame = 0; DealWithTill(); frame++)
        {
            Assert.True(frame < MostFramesToSettle, $"The till never lets the player go on. {DescribeScreen()}");
            _game.Step();
        }
        if (Shop.allToyBoxes.Where(box => box.Object.IsActive && isWanted(box)).MaxBy(worth ?? (box => -box.Cost())) is not { } box)
            return false;
        // Fighting for the money would only take longer.
        if (ShopController.isBlinkbuyShop) Player.AddCurrencyTickets(Math.Max(0, box.Cost() - Player.currencyTickets));
        else if (!CanPay(box.Cost())) return true;
        for (int flicks = 0; Shop.CurrentRack < box.hangerRack || !box.CanSelectBox(); flicks++)
        {
            Assert.True(flicks < MostFlicks, $"The box at {box.spotKey} can't be got at");
            if (Shop.CurrentRack < box.hangerRack) Flick(_wall, new(-60, 0));
            else Flick(_game.PointOnBox(FrontOf(box)), new(80, 30));
        }
        _game.Tap(_game.PointOnBox(box));
        _game.Run(1);
        _game.Tap("IntoCart");
        _game.Run(1);
        _game.Tap("Checkout");
        return true;
    }

    static ShopToyBox FrontOf(ShopToyBox box) => Shop.allToyBoxes
        .Where(one => one.Object.IsActive && (one.hangerRack, one.hangerNumber) == (box.hangerRack, box.hangerNumber))
        .MaxBy(one => one.hangerSpot)!;

    void Flick(Vector2 from, Vector2 way)
    {
        _game.Flick(from, way);
        _game.Run(2);
    }

    /// <summary>Whether anything lay over the racks. What a mission wants unopened is handed over.</summary>
    bool DealWithTill()
    {
        if (!ShopUI.instance!.coversShop && !AwaitsAnswer.Any) return false;
        if (Array.Find([_keepsAll ? "Cancel" : "", "Confirm", "Onward", "Continue", "Next"], _game.CanTap) is { } button) _game.Tap(button);
        else if (!AwaitsAnswer.Any) _game.Tap(new Vector2(0, 200));
        return true;
    }

    void LeaveShop()
    {
        if (!DealWithTill()) TapIfThere(ShopUI.instance!.homeButton);
    }

    IEnumerable<Errand> TicketHunts(Mission mission) =>
        from one in People
        where mission.targetMsg == FlashSaleController.TicketMessage && HasButton(one.Person, ConvoButtonType.FlashSale)
        select new Errand($"{mission.Name}: run for tickets", () => RunForTickets(one.Person, mission.amountNeeded));

    void RunForTickets(CityEntityNPC barker, int count)
    {
        FlashSaleController sale = FlashSaleController.instance!;
        if (!CanPay(GameManager.instance.flashSaleSettings.entryFee)) return;
        Choose(barker, ConvoButtonType.FlashSale);
        _game.RunUntil(() => CityDialogBox.IsDialogBoxActive);
        foreach (string button in new[] { "Pay", "Start" })
        {
            _game.Run(0.5f);
            _game.Tap(button);
        }
        _game.RunUntil(() => sale.FlashSaleActive, LongestWalk);
        while (sale.FlashSaleActive && Player.currencyTickets < count)
        {
            FlashSaleTicketPickup nearest = SceneObject.FindComponents<FlashSaleTicketPickup>()
                .Where(ticket => ticket is { IsActiveAndEnabled: true, collected: false }).MinBy(Distance)!;
            City.cityCharacter.MoveToTappedPoint(nearest.Object.Position);
            _game.RunUntil(() => nearest.collected || !sale.FlashSaleActive, LongestWalk);
        }
        WalkTo(sale.shopDoor!.entranceNode!);
        Assert.True(sale.FlashSaleActive, $"There is no time for {count} tickets, even by the shortest ways");
        _game.Run(0.3f);
        Tap(sale.shopDoor.Object);
    }
}
