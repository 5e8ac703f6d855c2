using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Save;

namespace Figwick.Game.Tests.Monkeys;

/// <summary>
/// Taps, double-clicks and flicks through one shop, and comes back whenever it has left. It keeps books of its own: the money that is
/// gone must be the price of what it has got.
/// </summary>
sealed class ShopMonkey(int shopUID, int seed) : RandomHand(seed)
{
    const int DeedsBetweenRests = 100;
    const string Outside = "Test/Empty";
    static readonly string[] _exits = ["Home", "Retry", "Tower"];
    static readonly int[] _purses = [0, 10, 1000, 3000, 50_000];

    Books _books;

    public int Bought { get; private set; }

    static Player Player => Player.instance;
    static ShopController Shop => ShopController.instance!;
    static ShopUI Till => ShopUI.instance!;
    static int Money => ShopController.isBlinkbuyShop ? Player.currencyTickets : Player.currency;
    static int Goods => Player.characters.Count + Player.inventory.Sum(stack => stack.count) + Player.accessories.Count;

    public void Play(int deeds) => PlayGame(() =>
    {
        CityController.previousCityScene = Outside;
        Game.Replace(VorlanTowerController.SceneName, Outside);
        Enter();
        for (int done = 1; done <= deeds; done++)
        {
            Act();
            if (done % DeedsBetweenRests == 0 && IsInside) ComeToRest();
            CheckBooks();
            if (!IsInside) Enter();
        }
    });

    bool IsInside => _books.Shop != null && !LoadingScreenCover.isActive && !ShopController.fromRetry;

    void Enter()
    {
        Game.RunUntil(() => !LoadingScreenCover.isActive && !ShopController.fromRetry);
        if (ShopController.instance == null)
        {
            Note("enters");
            Player.ClearShopPurchaseData();
            Player.RemoveCurrency(Player.currency);
            // Until it has bought something it always comes with the fullest purse.
            int purse = Bought == 0 ? _purses[^1] : OneOf(_purses);
            Player.AddCurrency(purse);
            Player.AddCurrencyTickets(purse);
            Game.OpenShop(shopUID);
        }
        Game.Step();
        Game.ChoosePace();
        _books = new(Shop, Money, Goods, Shop.allToyBoxes.ToDictionary(box => box.spotKey, box => box.Cost()));
    }

    void CheckBooks()
    {
        List<string> sold = Player.GetShopPurchaseData(ShopController.inventory!.Name)?.purchasedFigures ?? [];
        List<int> prices = [.. _books.Prices.Where(spot => sold.Contains(spot.Key)).Select(spot => spot.Value)];
        Assert.Equal(prices.Count, Goods - _books.Goods);
        // Tickets are taken at the door.
        if (IsInside || !ShopController.isBlinkbuyShop) Assert.Equal(prices.Sum(), _books.Money - Money);
        Bought += prices.Count - _books.Counted;
        _books.Counted = prices.Count;
        if (!IsInside || Till.coversShop) return;

        List<ShopToyBox> cart = Shop.FiguresInCart();
        Assert.Equal(cart.Count, Shop.itemsInCartCount);
        Assert.Distinct(cart.Select(box => box.itemCartNumber));
        Assert.InRange(Shop.TotalInCart(), 0, Money);
        Assert.Equal($"{Money - Shop.TotalInCart()}", Till.changeText.Text);
    }

    /// <summary>A calm player must get from anywhere back to the racks, and find the way out and everything in its place.</summary>
    void ComeToRest()
    {
        Note("comes to rest");
        for (int taps = 0; Till.coversShop || Shop.viewingFigure; taps++)
        {
            if (taps == 100) throw new GameFailure("There is no way back to the racks");
            var targets = Targets(shunsExits: true);
            Game.Tap(Till.coversShop && targets.Count > 0 ? OneOf(targets) : new(-155, 60));
            Game.Run(0.5f);
        }
        Game.RunUntil(() => Shop.finishedMove && !Shop.allToyBoxes.Exists(box => box.moving || box.viewing || box.touched));
        Game.Run(1);
        Assert.Equal(Shop.RackCenter(Shop.CurrentRack), ShopCart.instance!.Object.Position.X, 0.01f);
        Assert.False(ShopCart.instance.darknessSprite.Object.IsActive);
        Game.Find(Till.homeButton.Name);
        if (Shop.itemsInCartCount > 0) Game.Find(Till.checkoutButton.Name);
    }

    void Act()
    {
        var targets = Targets(shunsExits: !Chance(0.05));
        Vector2 point = targets.Count > 0 && Chance(0.7) ? OneOf(targets) : Anywhere();
        // Left to chance, it would hardly ever buy.
        string buy = Till.buyButtonCollider.Object.Name;
        if (Shop.viewingFigure && Chance(0.3) && Game.CanTap(buy)) point = Game.Find(buy);
        Fiddle(point, () => point + Anywhere() * 0.8f);
    }

    List<Vector2> Targets(bool shunsExits) =>
        [.. Game.FindAll().Where(one => !shunsExits || !_exits.Any(one.Target.Name.Contains)).Select(one => one.Point)];

    /// <summary>How things stood when the shop had been stocked; the prices by spot.</summary>
    sealed record Books(ShopController Shop, int Money, int Goods, Dictionary<string, int> Prices)
    {
        public int Counted { get; set; }
    }
}
