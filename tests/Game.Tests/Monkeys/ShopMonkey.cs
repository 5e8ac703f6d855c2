using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Save;

namespace Figwick.Game.Tests.Monkeys;

/// <summary>
/// Taps, double-clicks and flicks through one shop, and comes back whenever it has left. It keeps books of its own: the money that is
/// gone must be the price of what it has got. The same seed plays the same visit.
/// </summary>
sealed class ShopMonkey(int shopUID, int seed)
{
    const int DeedsBetweenRests = 100, RememberedDeeds = 12;
    const string Outside = "Test/Empty";
    static readonly string[] _exits = ["Home", "Retry", "Tower"];
    static readonly int[] _purses = [0, 10, 1000, 3000, 50_000];

    readonly System.Random _dice = new(seed);
    readonly Queue<string> _lastDeeds = new();
    MonkeyDriver _game;
    Books _books;

    public int Bought { get; private set; }

    static Player Player => Player.instance;
    static ShopController Shop => ShopController.instance!;
    static ShopUI Overlay => ShopUI.instance!;
    static int Money => ShopController.isBlinkbuyShop ? Player.currencyTickets : Player.currency;
    static int Goods => Player.characters.Count + Player.inventory.Sum(stack => stack.count) + Player.accessories.Count;

    /// <exception cref="GameFailure">Names the seed.</exception>
    public void Play(int deeds)
    {
        string folder = Directory.CreateTempSubdirectory("figwick").FullName;
        _game = new(folder, _dice);
        try
        {
            CityController.previousCityScene = Outside;
            _game.Replace(VorlanTowerController.SceneName, Outside);
            Enter();
            for (int done = 1; done <= deeds; done++)
            {
                Act();
                if (done % DeedsBetweenRests == 0 && IsInside) ComeToRest();
                CheckBooks();
                if (!IsInside) Enter();
            }
        }
        catch (Exception failure)
        {
            throw new GameFailure($"The monkey with seed {seed}, in shop {shopUID}: {(failure is GameFailure ? failure.Message : failure)}\n"
                + $"Its last deeds:\n{string.Join('\n', _lastDeeds)}");
        }
        finally
        {
            _game.FailsOnErrors = false;
            _game.Dispose();
            Directory.Delete(folder, recursive: true);
        }
    }

    bool IsInside => _books.Shop != null && !LoadingScreenCover.isActive && !ShopController.fromRetry;

    void Enter()
    {
        _game.RunUntil(() => !LoadingScreenCover.isActive && !ShopController.fromRetry);
        if (ShopController.instance == null)
        {
            Note("enters");
            Player.ClearShopPurchaseData();
            Player.RemoveCurrency(Player.currency);
            // It is never poor before it has had something to book.
            int purse = Bought == 0 ? _purses[^1] : OneOf(_purses);
            Player.AddCurrency(purse);
            Player.AddCurrencyTickets(purse);
            _game.OpenShop(shopUID);
        }
        _game.Step();
        _game.ChoosePace();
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
        if (!IsInside || Overlay.coversShop) return;

        List<ShopToyBox> cart = Shop.FiguresInCart();
        Assert.Equal(cart.Count, Shop.itemsInCartCount);
        Assert.Distinct(cart.Select(box => box.itemCartNumber));
        Assert.InRange(Shop.TotalInCart(), 0, Money);
        Assert.Equal($"{Money - Shop.TotalInCart()}", Overlay.changeText.Text);
    }

    /// <summary>A calm player must get from anywhere back to the racks, and find the way out and everything in its place.</summary>
    void ComeToRest()
    {
        Note("comes to rest");
        for (int taps = 0; Overlay.coversShop || Shop.viewingFigure; taps++)
        {
            if (taps == 100) throw new GameFailure("There is no way back to the racks");
            var targets = Targets(shunsExits: true);
            _game.Tap(Overlay.coversShop && targets.Count > 0 ? OneOf(targets) : new(-155, 60));
            _game.Run(0.5f);
        }
        _game.RunUntil(() => Shop.finishedMove && !Shop.allToyBoxes.Exists(box => box.moving || box.viewing || box.touched));
        _game.Run(1);
        Assert.Equal(Shop.RackCenter(Shop.CurrentRack), ShopCart.instance!.Object.Position.X, 0.01f);
        Assert.False(ShopCart.instance.darknessSprite.Object.IsActive);
        _game.Find(Overlay.homeButton.Name);
        if (Shop.itemsInCartCount > 0) _game.Find(Overlay.checkoutButton.Name);
    }

    void Act()
    {
        var targets = Targets(shunsExits: !Chance(0.05));
        Vector2 point = targets.Count > 0 && Chance(0.7) ? OneOf(targets) : Anywhere();
        // Left to chance, it would hardly ever buy.
        if (Shop.viewingFigure && Chance(0.3) && _game.CanTap(Overlay.buyButton.Name)) point = _game.Find(Overlay.buyButton.Name);
        Action deed = _dice.Next(100) switch
        {
            < 50 => () => Click(point, times: 1),
            < 70 => () => Click(point, times: 2),
            < 88 => () => Stroke(point, seconds: 0.1f),
            _ => () => Stroke(point, seconds: _dice.NextSingle()),
        };
        deed();
        if (Chance(0.7)) _game.Run(_dice.NextSingle());
    }

    void Click(Vector2 point, int times)
    {
        Note($"clicks {times} times at {point:0}");
        for (int i = 0; i < times; i++)
        {
            _game.Press(point);
            _game.Step(_dice.Next(4));
            _game.Release();
            _game.Step(_dice.Next(6));
        }
    }

    void Stroke(Vector2 from, float seconds)
    {
        Vector2 to = from + Anywhere() * 0.8f;
        Note($"strokes from {from:0} to {to:0} in {seconds:0.00} s");
        _game.Press(from);
        _game.MoveTo(to, seconds);
        if (Chance(0.03)) _game.Minimize();
        _game.Release();
    }

    List<Vector2> Targets(bool shunsExits) =>
        [.. _game.FindAll().Where(one => !shunsExits || !_exits.Any(one.Target.Name.Contains)).Select(one => one.Point)];

    Vector2 Anywhere() => new((_dice.NextSingle() - 0.5f) * Screen.InterfaceWidth, (_dice.NextSingle() - 0.5f) * Screen.InterfaceHeight);

    void Note(string deed)
    {
        if (_lastDeeds.Count == RememberedDeeds) _lastDeeds.Dequeue();
        _lastDeeds.Enqueue($"  {Time.RealNow:0.00} {deed}");
    }

    bool Chance(double chance) => _dice.NextDouble() < chance;
    T OneOf<T>(IReadOnlyList<T> all) => all[_dice.Next(all.Count)];

    /// <summary>How things stood when the shop had been stocked; the prices by spot.</summary>
    sealed record Books(ShopController Shop, int Money, int Goods, Dictionary<string, int> Prices)
    {
        public int Counted { get; set; }
    }
}
