/*
 * Drives the shop from entering it to the state after the checkout, and compares purse, figures,
 * orders and save file. A test sets up missions or news flashes first, then calls Enter, fills the
 * cart, taps Checkout and lets SeeThrough work through reveals and questions. The order matters:
 * Enter saves the game, and the total has to be read while the boxes are still in the cart. Owned
 * kinds skip the reveal, unknown kinds and blind boxes get one, and orders that want a box intact
 * ask before it is opened.
 */
using Figwick.Battle;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Game.Tests.Save;
using Figwick.Save;
using Figwick.Story;
using Figwick.Ui;
using FigureConfig = Figwick.Story.MissionTypeConfigBuy.FigureConfig;

namespace Figwick.Game.Tests.Economy;

/// <summary>From the box on its hook to the receipt, by the pointer, with a stock of the test's own.</summary>
public sealed class ShopCheckoutTests : PlayerTest
{
    const int Purse = 20_000, Owned = 5, Unknown = 6, AnotherUnknown = 31, ChipUID = 4, AccessoryUID = 102, Errand = 7000, Flash = 7001;

    static readonly Vector2 _middle = new(0, 40);

    static ShopController Shop => ShopController.instance!;
    static ShopUI Till => ShopUI.instance!;
    static List<ShopToyBox> Boxes => Shop.allToyBoxes;
    static ShopFigure Chip => new() { toyType = ToyType.ModChip, modchipUID = ChipUID };
    static ShopFigure Accessory => new() { toyType = ToyType.Accessory, accessoryUID = AccessoryUID };
    /// <summary>
    /// The kind inside is already owned, so if this box is revealed, it is for being blind and not
    /// for being new.
    /// </summary>
    static ShopFigure Blind => new() { blindBox = true, blindBoxCost = 15, blindBoxShopFigures = [new() { characterUID = Owned }] };

    public ShopCheckoutTests()
    {
        // The difference brings the balance to exactly Purse, whatever the player started with; it
        // is negative for one who had more.
        Player.AddCurrency(Purse - Player.currency);
        Player.AcquireCharacter(Owned);
        Player.UnacquireCharacter(Unknown);
    }

    static ShopFigure Figure(int kind, int level = 1) => new() { characterUID = kind, level = level };

    /// <summary>
    /// Each ware gets a hanger of its own, so no box covers another and Boxes keeps the order of
    /// the arguments.
    /// </summary>
    void Enter(params ShopFigure[] wares) =>
        Enter(ShopType.PembrysToyShop, -1, [.. wares.Select(ware => new ShopHanger { figures = [ware] })]);

    void Enter(ShopType type, int newsFlash, params List<ShopHanger> hangers)
    {
        // Saving here gives the tests that read the save file a known state from before the
        // purchase, with the full purse and the orders already in it.
        Player.Save();
        Game.OpenShop(type, [new() { hangers = hangers }], newsFlash);
        Game.Run(1);
    }

    void View(ShopToyBox box)
    {
        Game.Tap(Game.PointOnBox(box));
        Game.Run(0.8f);
    }

    void Flip()
    {
        Game.Flick(_middle, new(60, 0));
        Game.Run(0.6f);
    }

    /// <summary>
    /// Boxes go in one at a time, and each is checked at once, so a missed tap fails here and not
    /// later as a wrong sum. The total returned includes a discount that is already set.
    /// </summary>
    int FillCart(params IEnumerable<ShopToyBox> boxes)
    {
        foreach (ShopToyBox box in boxes)
        {
            View(box);
            Game.Tap("IntoCart");
            Game.Run(1);
            Assert.True(box.inCart);
        }
        return Shop.TotalInCart();
    }

    void Answer(string button)
    {
        // The question may come up only after other steps of the checkout, hence the wait for the
        // button. The pauses around the tap let the screen settle before and after the answer.
        Game.RunUntil(() => Game.CanTap(button));
        Game.Run(0.5f);
        Game.Tap(button);
        Game.Run(0.5f);
    }

    /// <summary>Taps whatever asks for it, but puts accessories away by the back key, until the checkout is over. Tells what was revealed.</summary>
    List<string> SeeThrough(string? answer = null, Action? eachStep = null)
    {
        List<string> seen = [];
        for (int step = 0; Till.IsRevealing; step++)
        {
            // Each step runs at least 0.2 seconds, so this allows 80 seconds of game time before a
            // checkout that is stuck fails the test.
            Assert.True(step < 400, "The reveals don't end.");
            eachStep?.Invoke();
            string? shown = Till.modchipReveal.Object.IsActive ? "chip" : Till.accessoryReveal.Object.IsActive ? "accessory"
                : Till.figureReveal.waitToOpenBox ? $"{Till.figureReveal.figureRevealToyBox.charDef!.uid}" : null;
            // A reveal lasts for several steps but is noted once. Two reveals of the same kind in
            // direct succession would also be noted as one.
            if (shown is not null && seen.LastOrDefault() != shown) seen.Add(shown);
            // A question goes before everything else. A test with an order that asks for boxes
            // must pass an answer, as the default is null.
            if (Game.CanTap("Confirm")) Answer(answer!);
            else if (Game.CanTap("Onward")) Game.Tap("Onward");
            else if (shown == "accessory") Game.PressKey(Key.Escape);
            else if (shown is not null) Game.Tap(new Vector2(0, 200));
            Game.Run(0.2f);
        }
        Game.Run(0.6f);
        return seen;
    }

    static MissionData Order(int count, bool mint, int uid = Errand, ToyType toy = ToyType.Figure, int fromLevel = 5)
    {
        var rule = new FigureConfig { type = FigureConfig.Type.Level, comparison1 = Comparison.AtLeast, intValue1 = fromLevel };
        // An existing mission with this uid has to go first, or the one defined here would share
        // its uid. That lets a test put its own order in place of one of the game's missions.
        Communications.missions.RemoveAll(mission => mission.uid == uid);
        Player.AddMission(AddMission(new()
        {
            uid = uid, type = MissionType.Side, sideType = MissionSideType.Buy,
            buyConfigs = [new() { toyType = toy, count = count, mintInBox = mint, figureConfig = rule }],
        }).uid);
        return Player.GetMissionData(uid)!;
    }

    static int Announce(NewsFlash flash)
    {
        // The flash has to be known to Communications and be given to the player as well; its uid
        // is what Enter takes.
        Communications.newsFlashes.Add(flash);
        Player.AddNewsFlash(flash.uid);
        return flash.uid;
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(600, 800)]
    public void The_back_explains_stats_and_abilities_and_they_are_what_one_gets(int width, int height)
    {
        Game.Resize(width, height);
        Enter(Figure(Owned, level: 2));
        ShopToyBox box = Boxes[0];
        // The back is made when the box is first looked at, so it is missing here and can be read
        // after View.
        Assert.Null(box.look!.back);
        View(box);
        FigureBoxBack back = box.look.back!;
        Flip();
        // The printed values are kept from before the purchase, to be compared with those of the
        // figure that is really handed out.
        List<string> printed = back.stats.ConvertAll(stat => stat.textMesh.Text);

        Game.Tap("Attack");
        Assert.Equal(CharacterStatType.Attack, back.statInfoBox!.characterViewStat!.statType);
        // Another tap replaces the open explanation: the one for the stat goes and the one for the
        // ability comes. A second tap on the same slot closes it, and Slot2 opens none.
        Game.Tap("Slot1");
        Assert.Null(back.statInfoBox);
        int explained = back.infoBox!.abilityData!.uid;
        Game.Tap("Slot1");
        Assert.Null(back.infoBox);
        Game.Tap("Slot2");
        Assert.Null(back.infoBox);
        Game.Run(0.5f);
        // None of the taps on the back may have put the box away.
        Assert.True(box.viewing);

        Game.Tap("IntoCart");
        Game.Run(1);
        Game.Tap("Checkout");
        // The kind is owned, so no reveal comes between the tap and the purchase, and the newest
        // figure is the bought one.
        Character got = Player.characters[^1];
        Assert.Equal((Owned, 2), (got.characterDefinition.uid, got.level));
        Assert.Equal(printed, back.stats.Select(stat =>
            $"{got.GetShownStatByType(stat.statType)}"));
        Assert.Contains(got.abilities, ability => ability.uid == explained);
    }

    [Fact]
    public void A_covered_box_has_no_toy_until_the_one_before_it_is_gone()
    {
        // Both figures hang on one hook. The first in the list hangs at the back and can't be
        // selected while the second is in front of it.
        Enter(ShopType.PembrysToyShop, -1, new ShopHanger { figures = [Figure(Owned), Figure(Unknown)] });
        (ShopToyBox behind, ShopToyBox front) = (Boxes[0], Boxes[1]);
        Assert.Equal((false, true), (behind.CanSelectBox(), front.CanSelectBox()));
        Assert.Null(behind.look!.figure);

        // The front box is cut from its hinge and thrown off, which stands for its removal without
        // a purchase.
        front.DestroyHingeJoint(makeKinematic: false, destroyJoint: true);
        front.rigidbody.Velocity = new(0, 0, -10);
        Game.RunUntil(() => !front.Object.IsActive);
        Assert.True(behind.CanSelectBox() && behind.look.figure!.Object.IsActive);
        Assert.Equal([behind.Object], Shop.allFigures);
    }

    [Theory]
    [InlineData(15, 50, 7)]
    [InlineData(100, 99, 1)]
    [InlineData(100, 100, 100)]
    public void A_discount_cuts_the_prices_of_figures_only(int price, int discount, int reduced)
    {
        // Half of 15 is 7.5 and becomes 7, and 99 percent off 100 leaves 1. A discount of 100
        // percent is not applied, so the price stays at 100. The chip beside the figure keeps its
        // own cost in each case.
        Enter(Figure(Owned), Chip);
        Boxes[0].figureData.cost = price;
        Shop.discount = discount;
        Game.Step();
        Assert.Equal([$"{reduced}", $"{Boxes[1].modChip!.cost}"], Boxes.Select(box => box.priceTag!.amount.Text));
    }

    [Fact]
    public void Tidying_up_empties_the_cart_and_keeps_the_discount()
    {
        int flash = Announce(new() { uid = Flash, newsFlashType = NewsFlashType.Discount, shopDiscountAmount = 50 });
        Enter(ShopType.PembrysToyShop, flash, new ShopHanger { figures = [Blind] });
        ShopController untidy = Shop;
        // 15 at half price makes 7, which must come out again after the shop has been set up anew.
        Assert.Equal(7, FillCart(Boxes));
        Game.DoubleTap(Game.Find("Retry"));
        // The old controller has to be gone first, or the checks below could still read the untidy
        // shop.
        Game.RunUntil(() => !untidy);
        Game.WaitForShop();
        Assert.Equal((0, 7, Purse), (Shop.TotalInCart(), Boxes[0].Cost(), Player.currency));
    }

    [Fact]
    public void Only_the_new_and_the_blind_are_revealed_and_one_charge_and_the_receipt_follow()
    {
        Enter(Figure(Owned), Figure(Unknown), Chip, Blind, Accessory);
        int figures = Player.characters.Count, total = FillCart(Boxes);
        Game.DoubleTap(Game.Find("Checkout"));

        // During the reveals nothing is booked yet: purse and number of figures stay the same at
        // every step, until one charge covers all.
        List<string> seen = SeeThrough(eachStep: () => Assert.Equal((Purse, figures), (Player.currency, Player.characters.Count)));
        // The plain box of the owned kind is missing from the list. The last figure named is that
        // same kind, but out of the blind box.
        Assert.Equal([$"{Unknown}", "chip", $"{Owned}", "accessory"], seen);
        Assert.Equal(5, Till.receipt.figureLineItems.Count);
        Assert.Equal(15, Boxes[3].Cost());

        Game.Tap("Continue");
        Game.Run(0.5f);
        Assert.True(Game.CanTap("Home") && !Till.coversShop && ShopCart.instance!.camera.Mask.Has(Layer.Character));
        string stock = ShopController.inventory!.Name;
        Restart();
        // Three figures are the owned one, the unknown one and the one from the blind box; they
        // must survive the restart.
        Assert.Equal((Purse - total, figures + 3), (Player.currency, Player.characters.Count));
        Assert.True(Player.GetItemCount(ChipUID) == 1 && Player.HasAcquiredAccessory(AccessoryUID) && Player.HasPurchasedShopFigure(stock, "0-4-1"));
    }

    [Fact]
    public void What_a_mission_pays_for_the_purchase_shows_beside_the_receipt()
    {
        Enter(Figure(Owned));
        int total = FillCart(Boxes);
        Game.Tap("Checkout");
        SeeThrough();
        // The reward arrives while the receipt is open, and the change shown there has to follow
        // the balance.
        Player.AddCurrency(50);
        Assert.Equal($"{Purse - total + 50}", Till.changeText.Text);
    }

    [Fact]
    public void A_double_click_pays_once_and_leaves_the_receipt_open_whose_tower_button_takes_the_tickets_that_are_left()
    {
        Player.AddCurrencyTickets(50);
        Enter(ShopType.BlinkbuyShop, -1, new ShopHanger { figures = [Figure(Owned)] });
        FillCart(Boxes);
        Game.DoubleTap(Game.Find("Checkout"));
        Game.Run(1);
        // This shop takes tickets, so the purse stays whole. The price is that of level 1, the
        // first in the list, and is taken once in spite of the double tap.
        Assert.Equal((Purse, 50 - Boxes[0].charDef!.shopFigureTicketCosts[0]), (Player.currency, Player.currencyTickets));

        Game.Tap("Tower");
        Game.RunUntil(() => VorlanTowerController.instance);
        Assert.Equal(0, Player.currencyTickets);
    }

    [Fact]
    public void A_seventh_figure_goes_from_the_receipt_through_the_tower_into_the_next_battle()
    {
        while (!Player.isActivePartyFull) Player.AddToParty(AddFigure(GameManager.instance.characterDatabase.GetCharacter(0)!));
        // The party is already full, so the bought figure can't join it by itself and has to be
        // exchanged in the tower.
        Enter(Figure(Owned));
        FillCart(Boxes);
        Game.Tap("Checkout");
        foreach (string button in (string[])["Tower", "Toybox", "NewTab"])
        {
            Game.RunUntil(() => Game.CanTap(button));
            Game.Run(1.5f);
            Game.Tap(button);
        }
        CharacterSelectPortrait bought = VorlanTowerController.instance!.characterSelect.pageController.pages[0].items[0];
        Assert.True(bought.character == Player.characters[^1] && bought.newIcon.Object.IsActive);
        // The first member is about to be dragged out. The others then move up, and the new figure
        // comes last although it is dropped on the first slot.
        List<int> party = [.. Player.activeParty.Skip(1).Select(figure => figure.uid), bought.character!.uid];

        Vector2 slot = Game.Find("Party1");
        Game.Drag(slot, slot + new Vector2(0, 100));
        Game.Drag(bought.Object.Position.AsVector2(), slot);
        for (int i = 0; i < 2; i++) Game.Tap("TowerExit");
        // The battle preparation is opened after a restart, so it shows the party that was saved
        // and not one left in memory.
        Restart();
        Game.Load("PreBattle");
        Game.Run(1);
        Assert.Equal(party, SceneObject.FindComponent<PreBattleParty>()!.slots.Select(shown => shown.character!.uid));
    }

    [Fact]
    public void A_double_click_leaves_a_receipt_open_that_is_long_enough_to_bring_its_button_under_the_pointer()
    {
        Enter(Figure(Owned), Figure(Owned), Figure(Owned));
        FillCart(Boxes);
        // Three items make the receipt so long that its ReceiptHome button comes to lie where this
        // point is. The second tap hits it 0.2 seconds after the first and must not close the
        // receipt.
        Vector2 upperHalf = Game.Find("Checkout") + new Vector2(0, 15);
        Game.Tap(upperHalf);
        Game.Run(0.2f);
        Game.Tap(upperHalf);
        Game.Run(1);
        Assert.True(Game.CanTap("ReceiptHome"));
    }

    [Fact]
    public void The_first_lesson_reveals_a_box_and_gives_the_hero_to_one_who_has_no_figure()
    {
        Enter(Figure(Unknown));
        FillCart(Boxes);
        // The loop removes from the collection it goes through, hence the copy.
        foreach (Character figure in Player.characters.ToList()) Player.RemoveCharacter(figure);
        Till.CheckOutTutorial();
        Game.RunUntil(() => Till.figureReveal.waitToOpenBox);
        Game.Tap(_middle);
        Game.RunUntil(() => Game.CanTap("Onward"));
        Assert.Contains($">{Player.charactersAcquired.Count}<", Till.figureReveal.figuresDiscoveredAmt.Text);
        // The save must hold a single figure, the one that is given for having none, and not the
        // kind from the box that was just revealed.
        Assert.Equal(93, Assert.Single(SaveUtility.LoadPlayerData()!.characters).characterUID);
    }

    [Fact]
    public void A_level_beyond_the_list_of_prices_costs_the_last()
    {
        int[] prices = GameManager.instance.characterDatabase.GetCharacter(Owned)!.shopFigureCosts;
        // Level n costs the price at place n - 1. Level 0 falls back to the first price, and a
        // level beyond the list to the last, where a plain index would be out of range.
        Enter(Figure(Owned, level: 0), Figure(Owned, level: 3), Figure(Owned, prices.Length + 5));
        Assert.Equal([prices[0], prices[2], prices[^1]], Boxes.Select(box => box.Cost()));
        View(Boxes[2]);
        Assert.True(Boxes[2].viewing);
    }

    [Theory]
    [InlineData(Errand)]
    [InlineData(4)]
    public void Each_bought_figure_counts_once_for_a_mission_and_at_its_own_level(int missionUID)
    {
        // Uid 4 may belong to a mission that is already completed, and that would keep it from
        // being taken on again.
        Player.DeleteCompletedMission(missionUID);
        MissionData record = Order(count: 9, mint: false, missionUID);
        // Levels 5 and 6 meet the rule of at least 5 and level 4 does not, so the count is 2. The
        // order wants 9 and therefore stays open.
        Enter(Figure(Owned, 5), Figure(Unknown, 6), Figure(AnotherUnknown, 4));
        FillCart(Boxes);
        Game.Tap("Checkout");
        SeeThrough();
        // More time passes after the receipt, in which nothing may be counted a second time.
        Game.Run(12);
        Assert.Equal([2], record.counts);
    }

    [Fact]
    public void A_box_that_is_handed_over_is_paid_alone_and_the_next_reveal_shows_its_own()
    {
        MissionData record = Order(count: 3, mint: true);
        Enter(Figure(Owned, 5), Figure(Unknown, 5));
        int figures = Player.characters.Count, total = FillCart(Boxes);
        Game.Tap("Checkout");
        Answer("Confirm");
        Game.Run(1.5f);
        // A box that is handed over is charged at once by itself, while the other box in the cart
        // is still unpaid.
        Assert.Equal(Purse - Boxes[0].Cost(), Player.currency);

        // The second box is kept, and as its kind is unknown it gets a reveal. That reveal must
        // show its own box, visible, at full size and in the middle, and not what the handed-over
        // one left behind.
        Answer("Cancel");
        Game.RunUntil(() => Till.figureReveal.waitToOpenBox);
        SceneObject shown = Till.figureReveal.figureRevealToyBox.Object;
        Assert.True(shown.ActiveInHierarchy && shown.Scale.X > 0.9f && MathF.Abs(shown.Position.X) < 1);
        SeeThrough();
        Assert.Equal([1], record.counts);
        Assert.Equal((Purse - total, figures + 1), (Player.currency, Player.characters.Count));
        // The receipt lists the kept box alone, though both were paid; the one handed over is
        // still noted as purchased from the stock.
        Assert.Single(Till.receipt.figureLineItems);
        Assert.True(Player.HasPurchasedShopFigure(ShopController.inventory!.Name, "0-0-1"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_is_not_handed_over_counts_for_the_first_who_wants_it_opened(bool hasAnswered)
    {
        // Two orders want the same figures: the first wants one left in its box, the second wants
        // two opened. Refusing the first, or leaving the shop before answering, must give both
        // figures to the second.
        MissionData boxed = Order(count: 1, mint: true);
        Order(count: 2, mint: false, Errand + 1);
        Mission opened = Communications.GetMission(Errand + 1)!;
        (opened.coinReward, opened.autoCollect) = (50, true);
        Enter(Figure(Owned, 5), Figure(Owned, 6));
        int total = FillCart(Boxes);
        Game.Tap("Checkout");
        if (hasAnswered) SeeThrough("Cancel");
        else
        {
            Game.RunUntil(() => Game.CanTap("Confirm"));
            Game.Load("Test/Empty");
        }
        Assert.Equal((0, true), (boxed.counts[0], Player.HasMissionCompleted(opened.uid)));
        // The second order is collected by itself and adds its 50 coins to what the purchase
        // leaves.
        Assert.Equal(Purse - total + 50, Player.currency);
    }

    [Fact]
    public void At_midnight_a_day_s_order_returns_its_figures_and_takes_no_more()
    {
        var level = new FigureConfig { type = FigureConfig.Type.Level, comparison1 = Comparison.AtLeast, intValue1 = 5 };
        var daily = new DailyMissionData
        {
            uid = Errand, type = DailyMissionType.Shopping, missionLocationNPC = "gumlo",
            buyConfig = new() { count = 3, figureConfig = level },
        };
        Player.SetCurrentDailyMission(daily);
        Communications.AddDailyMission(daily);
        Player.AddMission(Errand, isDaily: true);
        Enter(Figure(Owned, 5), Figure(Owned, 6));
        int figures = Player.characters.Count, total = FillCart(Boxes);
        Game.Tap("Checkout");
        Answer("Confirm");
        // The first box has been handed over and the question for the second is open when the date
        // changes. The number of figures is still unchanged at this point.
        Game.RunUntil(() => Game.CanTap("Confirm"));
        Assert.Equal(figures, Player.characters.Count);
        Game.SetDate(Time.LocalNow.AddDays(1));
        Game.Run(1.5f);
        SeeThrough("Confirm");
        Restart();
        Assert.Equal((Purse - total, figures + 2), (Player.currency, Player.characters.Count));
        // The handed-over figure of level 5 is back beside the one of level 6. Both are paid, and
        // the order of the day before is no longer active.
        Assert.Equal([5, 6], Player.characters.TakeLast(2).Select(figure => figure.level));
        Assert.False(Player.HasActiveMission(Errand));
    }

    [Fact]
    public void All_that_is_bought_at_once_counts_at_once_each_for_an_order_that_still_lacks_it()
    {
        MissionData first = Order(count: 1, mint: false), second = Order(count: 3, mint: false, Errand + 1);
        Enter(Figure(Owned, 5), Figure(Owned, 6), Figure(Owned, 7));
        int total = FillCart(Boxes);
        Game.Tap("Checkout");
        // The first order lacks one figure and is complete with it, so the other two go to the
        // second. There are no reveals for owned kinds, so this holds right after the tap, in the
        // save too.
        Assert.Equal((true, 2), (first.completed, second.counts[0]));
        PlayerData saved = SaveUtility.LoadPlayerData()!;
        Assert.Equal((Purse - total, 2), (saved.currency, saved.activeMissions.Single(record => record.uid == Errand + 1).counts[0]));
    }

    [Fact]
    public void Of_two_alike_one_is_kept_for_the_first_order_and_the_other_is_asked_for_by_the_second()
    {
        MissionData opened = Order(count: 1, mint: false), boxed = Order(count: 1, mint: true, Errand + 1);
        Enter(Figure(Owned, 5), Figure(Owned, 6));
        int figures = Player.characters.Count;
        FillCart(Boxes);
        Game.Tap("Checkout");
        SeeThrough("Confirm");
        // Both orders are fulfilled by one figure each. The opened one stays with the player and
        // the boxed one is given away, which leaves one more figure than before.
        Assert.Equal((true, true, figures + 1), (opened.completed, boxed.completed, Player.characters.Count));
    }

    [Fact]
    public void A_box_that_is_looked_at_during_the_checkout_stays_out_of_the_cart()
    {
        Enter(Figure(Unknown), Figure(Owned));
        int total = FillCart(Boxes[0]);
        Game.Tap(Game.PointOnBox(Boxes[1]));
        // The button is about to slide away, but can still be pressed.
        Game.Press("Checkout");
        Game.Release();
        // Both states have to hold at once, or the steps below would not test a box that is being
        // looked at during a checkout.
        Assert.True(Till.IsRevealing && Shop.viewingFigure);
        SeeThrough(eachStep: () =>
        {
            // The button is tried at each step, since it must have no effect at any moment of the
            // reveals.
            if (Game.CanTap("IntoCart")) Game.Tap("IntoCart");
        });
        Assert.True(!Boxes[1].inCart && Till.receipt.figureLineItems.Count == 1);
        Assert.Equal(Purse - total, Player.currency);
    }

    [Fact]
    public void A_cart_that_goes_to_a_mission_whole_needs_no_receipt()
    {
        MissionData record = Order(count: 1, mint: true, toy: ToyType.ModChip);
        Enter(Chip);
        int total = FillCart(Boxes);
        Game.Tap("Checkout");
        SeeThrough("Confirm");
        Assert.Equal((true, Purse - total, 0), (record.completed, Player.currency, Player.GetItemCount(ChipUID)));
        // Everything went to the order, so nothing is left to list: the shop is free again without
        // a tap on Continue.
        Assert.True(Game.CanTap("Home") && !Till.coversShop && Shop.itemsInCartCount == 0);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_gift_of_an_owned_kind_is_revealed_and_it_alone_is_free(bool isHandedOver)
    {
        if (isHandedOver) Order(count: 1, mint: true);
        int figures = Player.characters.Count;
        // The gift has level 5 and so meets the order, while the box on the hook is of level 1 and
        // does not.
        int flash = Announce(new() { uid = Flash, newsFlashType = NewsFlashType.FreeFigure, shopFigure = Figure(Owned, 5) });
        Enter(ShopType.PembrysToyShop, flash, new ShopHanger { figures = [Figure(Owned)] });
        // The gift is revealed on entering the shop, without a checkout and although its kind is
        // owned.
        Assert.True(Till.IsRevealing);
        SeeThrough("Confirm");
        Assert.Equal((Purse, figures + (isHandedOver ? 0 : 1)), (Player.currency, Player.characters.Count));

        // A gift that is handed over leaves no receipt to close.
        if (!isHandedOver) Game.Tap("Continue");
        Game.Run(0.5f);
        int price = FillCart(Boxes);
        Game.Tap("Checkout");
        // The gift must not make later purchases free: the same kind from the hook costs its full
        // price.
        Assert.Equal(Purse - price, Player.currency);
    }

    [Fact]
    public void Until_the_receipt_the_save_holds_nothing_of_a_purchase()
    {
        Order(count: 3, mint: true);
        // The first box meets the order and is handed over. The second has level 1, so it is kept
        // and, being unknown, revealed.
        Enter(Figure(Owned, 5), Figure(Unknown));
        FillCart(Boxes);
        Game.Tap("Checkout");
        SeeThrough("Confirm", eachStep: () =>
        {
            PlayerData saved = SaveUtility.LoadPlayerData()!;
            // In memory the handed-over box may already be paid and counted, but the file must
            // still show the state from before the checkout, so that it never holds half a
            // purchase.
            Assert.Equal((Purse, 0), (saved.currency, saved.activeMissions.Single(record => record.uid == Errand).counts[0]));
            Assert.DoesNotContain(Unknown, saved.charactersAcquired);
        });
        Assert.Equal(Player.currency, SaveUtility.LoadPlayerData()!.currency);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(2, false)]
    [InlineData(0.1f, true)]
    [InlineData(2, true)]
    public void Who_closes_the_game_or_is_called_away_amid_the_reveals_has_bought_the_cart(float after, bool isCalledAway)
    {
        Enter(Figure(Unknown), Chip, Figure(Owned));
        // The discount is set before the cart is filled, so the total holds the reduced prices,
        // and the interrupted checkout must charge exactly those.
        Shop.discount = 50;
        int figures = Player.characters.Count, total = FillCart(Boxes);
        Game.Tap("Checkout");
        Game.Run(after);
        // Called away means that another scene is loaded amid the reveals; otherwise the game
        // restarts from within the shop. Both must end with the whole cart bought and paid once.
        if (isCalledAway) Game.Load("Test/Empty");
        Restart();
        Assert.Equal((Purse - total, figures + 2, 1), (Player.currency, Player.characters.Count, Player.GetItemCount(ChipUID)));
    }
}
