/*
 * Plays the flash sale in the first city from the barker's fee to the shop or to defeat. Most
 * tests skip the talk and start the sale through its controller, which places tickets and boosts,
 * shows them, counts down and then sets the hero running. From there they collect pickups, let the
 * time run out or enter the shop, and check that speed, camera, music, device and purse are as
 * they should be. Several restart or kill the game to see whether the fee comes back. The helpers
 * at the end share the waiting, because each stage takes time on the game's clock.
 */
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Game.Tests.City;
using Figwick.Story;
using Figwick.Ui;
using Figwick.Versus;
using BoostType = Figwick.Economy.FlashSaleBoostPickup.BoostType;

namespace Figwick.Game.Tests.Economy;

public sealed class FlashSaleTests : CityTest
{
    const string FirstCity = "City_MaravelNew";

    /// <summary>
    /// The test framework makes a new instance for each test, so each begins in this city; after a
    /// restart a test has to enter it again by itself.
    /// </summary>
    public FlashSaleTests() => Enter(FirstCity);

    static FlashSaleController Sale => FlashSaleController.instance!;
    static FlashSaleSettings Settings => GameManager.instance.flashSaleSettings;
    /// <summary>
    /// Lists only those still in play, as a pickup that is switched off may still be in the scene.
    /// </summary>
    static List<FlashSaleTicketPickup> Tickets => SceneObject.FindComponents<FlashSaleTicketPickup>().FindAll(one => one.Object.IsActive);
    static List<FlashSaleBoostPickup> Boosts => SceneObject.FindComponents<FlashSaleBoostPickup>().FindAll(one => one.Object.IsActive);
    /// <summary>
    /// Null as long as no countdown is on screen.
    /// </summary>
    static string? NumberShown => SceneObject.Find("CountdownText")?.GetComponent<Label>()!.Text;

    [Fact]
    public void The_barker_takes_his_fee_once_and_gives_back_only_that_of_a_sale_that_never_began()
    {
        // One coin short of two fees: after the first payment the rest is the fee less 1, too
        // little for a second.
        SetCoins(2 * Settings.entryFee - 1);
        Hero.SetPosition(Node("Blinkett_Node"));
        Game.TapWhenThere("Blinkett");
        Game.RunUntil(() => DialogueTree.instance);
        Game.Run(1.2f);
        Game.Tap(DialogueTree.instance!.rightButton.Object.Name);
        Press("Pay");
        Assert.Equal(Settings.entryFee - 1, Player.currency);
        Game.Tap("Leave");
        // Leaving before the start brings the whole fee back.
        Assert.Equal(2 * Settings.entryFee - 1, Player.currency);

        Answer("Pay", "Start");
        Game.RunUntil(() => Sale.FlashSaleActive, 15);
        Sale.EndFlashSale(enteredStore: false);
        // This sale did begin, so leaving now returns nothing, and the payment that follows fails
        // for want of one coin and shows the warning.
        Answer("Leave");
        Answer("Pay");
        Game.Run(1);
        Assert.Equal((Settings.entryFee - 1, false), (Player.currency, FlashSaleController.IsOnOrNear));
        Assert.True(GameUI.instance!.looseChangeWarning.IsActive);
    }

    /// <summary>
    /// The waits end before the start, during the opening, in the middle of the running sale and
    /// after its end. Only the last counts as played.
    /// </summary>
    [Theory]
    [InlineData("Pay", 0, true)]
    [InlineData("Pay Start", 3, true)]
    [InlineData("Pay Start", 20, true)]
    [InlineData("Pay Start", 50, false)]
    public void Closing_the_game_gives_the_fee_back_unless_the_sale_was_played_to_its_end(string buttons, float seconds, bool isGivenBack)
    {
        // Exactly one fee, so the final balance is either the fee or 0 and can't be mistaken.
        SetCoins(Settings.entryFee);
        Answer(buttons.Split(' '));
        Game.Run(seconds);
        Restart();
        Assert.Equal(isGivenBack ? Settings.entryFee : 0, Player.currency);
    }

    [Fact]
    public void The_fee_of_a_sale_in_which_the_game_was_killed_lies_ready_at_the_next_visit()
    {
        SetCoins(Settings.entryFee);
        Answer("Pay", "Start");
        // Saves the state with the fee already paid; the kill then leaves no chance to return it
        // on closing, so the next entry has to do it.
        Player.Save();
        RestartAfterKill();
        Enter(FirstCity);
        Assert.Equal(Settings.entryFee, Player.currency);
    }

    [Theory]
    [InlineData("looks around", true)]
    [InlineData("buys", false)]
    [InlineData("goes home", false)]
    [InlineData("joins a friend", false)]
    public void The_fee_of_whoever_closes_the_game_in_the_sales_shop_comes_back_unless_they_had_what_it_was_for(string deed, bool isGivenBack)
    {
        SetCoins(Settings.entryFee);
        Answer("Pay", "Start");
        Game.RunUntil(() => Sale.IsShopOpen, 30);
        // Enough tickets for the purchase, handed over directly so that no running around is
        // needed.
        Player.AddCurrencyTickets(50);
        // Goes straight into the shop by raising the event, without walking the hero to its door.
        EventMessenger.Instance.Raise(new EnterShopEvent(GameManager.instance.shopDatabase.GetShopDefByType(ShopType.BlinkbuyShop)!, null));
        ShopController shop = Game.WaitForShop();
        switch (deed)
        {
            case "buys":
                Game.Tap(Game.PointOnBox(shop.allToyBoxes.Find(box => box is { hangerRack: 0, hangerNumber: 2, hangerSpot: 2 })!, below: 1));
                Game.Run(1);
                Game.Tap("IntoCart");
                Game.Run(1);
                Game.Tap("Checkout");
                Game.Run(1);
                break;
            case "goes home":
                Game.Tap("Home");
                Game.WaitForCity();
                break;
            case "joins a friend":
                Player.pvpData.AddBattleRequest(new() { playerId = "AAAAAAAAAAAA", roomName = "Room" });
                Player.pvpData.AcceptBattleRequest("AAAAAAAAAAAA");
                Game.RunUntil(() => Scenes.ActiveName == MorvaskController.SceneName, 10);
                break;
        }
        // Closes the game wherever the deed has led: still in the shop, back in the city or in the
        // friend's match. Only having looked around leaves the fee owed.
        Restart();
        Enter(FirstCity);
        Assert.Equal(isGivenBack ? Settings.entryFee : 0, Player.currency);
    }

    [Fact]
    public void Who_runs_into_the_town_halls_door_stays_in_the_sale()
    {
        Start();
        Hero.SetPosition(Node("TownHall_Outside"));
        PathNode door = SceneObject.FindComponents<PathNode>().Single(node => node.loadSceneName == "City_TownHall");
        Hero.MoveToTappedPoint(door.Object.Position);
        Game.RunUntil(() => Hero.CurrentNode == door && !Hero.IsMoving);
        // Time enough for a scene change to show itself; the sale has to be still on and the hero
        // free to move.
        Game.Run(2);
        Assert.True(FlashSaleController.IsOn && Hero.AllowInput);
    }

    [Fact]
    public void Coins_from_the_street_reach_the_purse_while_it_shows_tickets()
    {
        WalletGUI purse = GameUI.instance!.walletGUI;
        int before = Player.currency;
        Start();
        SceneObject.FindComponent<CityCoin>()!.Collected();
        Game.RunUntil(() => purse.total > before, 3);
        // The purse keeps the coins in its total while its text shows the tickets, of which there
        // are none yet.
        Assert.Equal((Player.currency, "0"), (purse.total, purse.totalText.Text));
    }

    [Fact]
    public void The_device_keeps_its_mail_and_its_news_until_the_sale_is_over()
    {
        Player.AddMail(Communications.mail[0].uid);
        Sale.StartFlashSale();
        // With mail waiting too, both kinds of interruption are pending when the sale starts. The
        // three calls below then try to bring them up.
        Device.ActivateBreakingNews(Communications.newsFlashes[0], delayBanner: true);
        Game.RunUntil(() => Sale.FlashSaleActive, 15);
        Device.CheckForUnreadMail();
        Game.Step();
        Device.OnClickLight();
        Game.Run(1);
        Assert.Equal((Communicator.ViewType.FlashSale, false), (Device.activeViewType, Device.PopUpActive));
        Sale.EndFlashSale(enteredStore: false);
        // The news was put off, not lost: its ticker appears once the sale has ended.
        Game.RunUntil(() => Device.newsTicker.IsActive && Device.newsTickerHeader.Text != "");
    }

    [Fact]
    public void The_title_keeps_its_tune_though_the_streets_would_come_back_after_a_lost_sale()
    {
        Sale.StartFlashSale();
        Game.RunUntil(() => Sale.FlashSaleActive, 15);
        Sale.EndFlashSale(enteredStore: false);
        // Only now do the streets prepare to take their music back, and the title is opened right
        // after.
        Game.RunUntil(() => !Sale.FailureObjActive);
        Game.TapWhenThere("PauseButton");
        Game.TapWhenThere("ToTitle");
        Game.Run(4);
        // Exactly one of the two channels may be playing, or the city's tune would sound over the
        // title's.
        Assert.Equal("music_title", Assert.Single(new[] { City.cityTheme, City.cityTheme2 }, channel => channel.IsPlaying).Clip!.Name);
    }

    [Fact]
    public void The_icons_come_from_left_to_right_within_a_second_and_then_it_counts_to_go()
    {
        Sale.StartFlashSale();
        Game.RunUntil(() => Tickets.Count > 0);
        // A second start during the opening must change nothing: the number of tickets is compared
        // again at go.
        Sale.StartFlashSale();
        List<FlashSaleTicketPickup> tickets = [.. Tickets.OrderBy(ticket => ticket.Object.Position.X)];
        // Each wait begins where the one before ended. If a ticket further right were shown too
        // early, the total spread would shrink below the 0.85 seconds expected.
        double[] shown = [.. tickets.Select(ticket => TimeOf(() => ticket.landmark.icon!.Object.IsActive))];
        Assert.InRange(shown[^1] - shown[0], 0.85, 1);

        double[] counted = [.. new[] { "3", "2", "1" }.Select(number =>
            TimeOf(() => SceneObject.FindComponent<Figwick.Battle.BattleCountdown>()?.numberText.Text == number))];
        // Two changes of number in 2.1 seconds, so each stands for about 1.05.
        Assert.Equal(2.1, counted[2] - counted[0], tolerance: 0.05);
        Camera camera = City.pinchZoomer.thisCamera;
        Assert.Equal(-225, City.pinchZoomer.cameraTransform.LocalPosition.Z, tolerance: 0.1);
        // Each ticket must lie within the picture, from 0 to 1 both ways, and between the camera's
        // near and far planes.
        Assert.All(tickets.Select(ticket => camera.WorldToViewport(ticket.Object.Position)),
            seen => Assert.True(new Rect(0, 0, 1, 1).Contains(seen.AsVector2()) && seen.Z > camera.Near && seen.Z < camera.Far));
        Assert.False(Hero.AllowInput);

        Game.RunUntil(() => Sale.FlashSaleActive);
        Assert.Equal((true, Settings.moveSpeedBase, tickets.Count), (Hero.AllowInput, Hero.moveSpeed, Tickets.Count));
    }

    [Fact]
    public void Who_is_late_is_called_back_counted_out_and_loses_the_tickets_but_may_try_again()
    {
        (float usualSpeed, float usualApproach) = (Hero.moveSpeed, City.pinchZoomer.approachFactor);
        // The second round shows that a lost sale leaves nothing behind that would spoil the next.
        for (int round = 0; round < 2; round++)
        {
            Start();
            Game.RunUntil(() => SceneObject.Find("HeadBack"), Settings.duration);
            // The call to head back comes with 13 seconds left, before the numbers from 10 down
            // begin.
            Assert.Equal(13, Sale.flashSaleTimer, tolerance: 0.1);
            Tickets[0].Collected();
            Game.Step(2);
            Assert.Equal((1, null), (Player.currencyTickets, SceneObject.Find("Anim_GRP")));

            List<string?> numbers = [];
            // Goes step by step and notes a number only when it changes, so a skipped or repeated
            // one would show in the joined text.
            for (; Sale.FlashSaleActive; Game.Step())
            {
                if (NumberShown == numbers.LastOrDefault()) continue;
                numbers.Add(NumberShown);
                // The device shows the same second in two digits: 9 on screen is 00:09 there.
                Assert.Equal($"00:{NumberShown!.PadLeft(2, '0')}", Device.flashSaleTimerText.Text);
            }
            Assert.Equal("10 9 8 7 6 5 4 3 2 1", string.Join(' ', numbers));
            Game.Run(5);
            Assert.Equal((0, 0, 0, null), (Player.currencyTickets, Tickets.Count, Boosts.Count, SceneObject.Find("Anim_GRP")));
            Assert.Equal((usualSpeed, usualApproach), (Hero.moveSpeed, City.pinchZoomer.approachFactor));
            // The inequality holds when just one of the two music channels is playing, no matter
            // which.
            Assert.True(City.IsStreetFree() && Game.CanTap("MagnifyingGlass_Button") && City.cityTheme.IsPlaying != City.cityTheme2.IsPlaying);
        }
    }

    [Fact]
    public void Night_waits_until_the_sale_is_over_and_its_last_words_have_gone()
    {
        Start();
        // Asks for the evening during the sale. It must stay day until the sale is over and the
        // message of failure has gone.
        Device.SkipTo(morning: false);
        Game.Run(5);
        Assert.True(Sale.FlashSaleActive && Device.isDayTime);
        Sale.EndFlashSale(enteredStore: false);
        Game.RunUntil(() => !Device.isDayTime);
        Assert.False(Sale.FailureObjActive);
    }

    [Fact]
    public void The_shop_opens_five_seconds_into_a_sale_and_takes_the_tickets_while_nobody_else_has_time()
    {
        Hero.SetPosition(Node("SaleShop_Door"));
        Game.Step();
        Assert.False(Game.CanTap("SaleShopEntrance"));
        Start();
        Tickets[0].Collected();
        // Tapping the barker during a sale must not start a talk, which would cost the hero time.
        Game.Tap("Blinkett");
        Game.Run(4.5f);
        Assert.False(City.isTalking || Game.CanTap("SaleShopEntrance"));

        Hero.SetPosition(Node("SaleShop_Door"));
        // 4.5 and 0.6 seconds make 5.1, just past the moment at which the door opens.
        Game.Run(0.6f);
        Assert.False(Sale.shopDoor!.landmark!.icon!.isHidden);
        Game.Tap("SaleShopEntrance");
        Assert.False(Sale.FlashSaleActive);
        Game.RunUntil(() => ShopController.instance);
        // The ticket comes along into the shop and is gone on the return to the city.
        Assert.Equal((true, 1), (ShopController.isBlinkbuyShop, Player.currencyTickets));

        Enter(FirstCity);
        Assert.Equal(0, Player.currencyTickets);
        // Entering an ordinary shop must clear the mark of the sale's shop.
        EventMessenger.Instance.Raise(new EnterShopEvent(GameManager.instance.shopDatabase.GetShopDef(0), null));
        Assert.False(ShopController.isBlinkbuyShop);
    }

    [Fact]
    public void At_full_speed_the_hero_runs_past_no_ticket()
    {
        Start();
        // Keeps the boosts on the map from changing the speed on the way.
        Boosts.ForEach(boost => boost.Object.SetActive(false));
        List<FlashSaleTicketPickup> tickets = Tickets;
        // Sets the tickets in a line along the road, each 6.1 percent of the way after the last,
        // so that the hero has to pass them all at full speed.
        foreach ((FlashSaleTicketPickup ticket, int i) in tickets.Select((ticket, i) => (ticket, i)))
            ticket.Object.Position = Vector3.Lerp(Node("HemRoad 0").Object.Position, Node("TopRoad 0").Object.Position, (i + 1) * 0.061f);
        Hero.SetPosition(Node("HemRoad 0"));
        Hero.CollectedFlashSaleBoost(BoostType.Normal);
        Hero.MoveToInteractiveNode(Node("TopRoad 0"), () => Hero.StopMove());
        Game.RunUntil(() => !Hero.IsMoving);
        // The last part shows that the boost lasted to the end of the run, so no ticket was passed
        // at a lower speed.
        Assert.Equal((tickets.Count, Settings.moveSpeedBoost), (Player.currencyTickets, Hero.moveSpeed));
        // A ticket counts at once, but its object may take a little longer to disappear.
        Game.RunUntil(() => Tickets.Count == 0);
    }

    [Fact]
    public void A_new_boost_begins_the_countdown_again_and_a_bad_one_takes_the_trail()
    {
        float usual = Hero.moveSpeed;
        Start();
        Boosts.ForEach(boost => boost.Object.SetActive(false));
        RunInto(BoostType.Normal);
        Game.Run(2);
        RunInto(BoostType.Normal);
        // Counted from the first boost, 2 seconds more than this have passed. The speed still
        // holds because the second boost started the time afresh.
        Game.Run(Settings.boostDuration - 0.1f);
        // The animation speeds up with the hero, measured against his speed before the sale and
        // not against the sale's own base speed.
        Assert.Equal((Settings.moveSpeedBoost, Settings.moveSpeedBoost / usual), (Hero.moveSpeed, Hero.animator!.timeScale));
        Assert.NotNull(Hero.Object.GetComponentBelow<ParticleSystem>());

        Hero.CollectedFlashSaleBoost(BoostType.Negative);
        Game.Run(Settings.slowDownDuration - 0.1f);
        Assert.Equal(Settings.moveSpeedSlowDown, Hero.moveSpeed);
        Assert.Null(Hero.Object.GetComponentBelow<ParticleSystem>());
        // Goes from a tenth of a second before the end of the slowdown to a tenth after it, when
        // the sale's base speed is back.
        Game.Run(0.2f);
        Assert.Equal((Settings.moveSpeedBase, 0), (Hero.moveSpeed, Boosts.Count));

        void RunInto(BoostType type)
        {
            // Placed on the node where the hero stands, so that he collects it without a walk.
            var boost = FlashSaleBoostPickup.Place(Hero.CurrentNode!, type).GetComponent<FlashSaleBoostPickup>()!;
            Game.RunUntil(() => boost.collected);
        }
    }

    [Fact]
    public void Patrols_set_out_at_go_and_keep_their_pace()
    {
        Start();
        List<(FlashSaleBoostPickup Boost, Vector3 From)> boosts = [.. Boosts.Select(boost => (boost, boost.Object.Position))];
        Game.Run(0.3f);
        Assert.Contains(boosts, one => one.Boost.patrol is not null);
        // The product is formed before the ?? applies: without a patrol the speed is null and the
        // expected distance 0, so boosts that stand still are checked by the same line.
        Assert.All(boosts, one => Assert.Equal(0.3 * one.Boost.patrol?.speed ?? 0, Vector3.Distance(one.From, one.Boost.Object.Position), 0.03));
    }

    [Fact]
    public void Every_setup_can_be_reached_from_the_start_and_without_any_the_pickups_are_strewn()
    {
        List<FlashSaleSetupObj> planned = [.. FlashSaleSetupManager.instance!.AllSetups.SelectMany(setup => setup.FlashSaleObjs)];
        // The first set must contain the second: no planned pickup may lie on a node the hero
        // can't get to.
        Assert.Subset(Hero.GetReachableNodes().ToHashSet(), planned.Select(one => one.spawnNode).ToHashSet());
        Assert.All(planned.OfType<BoostSetupObj>().Where(boost => boost.shouldPatrol),
            boost => Assert.Contains(boost.spawnNode, boost.patrolPath));

        // One blocked node is enough to rule out a setup, so blocking the first of each leaves
        // none and the pickups are strewn instead.
        foreach (FlashSaleSetup setup in FlashSaleSetupManager.instance.AllSetups) setup.FlashSaleObjs[0].spawnNode.isActive = false;
        Start();
        Vector3[] places = [.. Tickets.Concat<Component>(Boosts).Select(pickup => pickup.Object.Position).Distinct()];
        // Places are counted without repeats, so the sum is reached only if no two pickups share
        // one.
        Assert.Equal((Settings.numTicketsOnMap, Settings.numTicketsOnMap + Settings.numBoostsOnMap), (Tickets.Count, places.Length));
        Assert.All(places, place => Assert.True(Vector3.Distance(place, Hero.Object.Position) > 2));
    }

    /// <summary>
    /// Returns at go, when the hero can move and the time is running; the limit of 15 seconds
    /// covers the whole opening.
    /// </summary>
    void Start()
    {
        Sale.StartFlashSale();
        Game.RunUntil(() => Sale.FlashSaleActive, 15);
    }

    /// <summary>
    /// Opens the offer directly, without the talk to the barker, and presses the given buttons in
    /// turn, each once it can be tapped.
    /// </summary>
    void Answer(params string[] buttons)
    {
        Sale.Offer();
        foreach (string button in buttons) Press(button);
    }

    void Press(string button)
    {
        Game.RunUntil(() => Game.CanTap(button));
        Game.Run(0.3f);
        Game.Tap(button);
    }

    /// <summary>
    /// Runs the game forward until the condition holds and gives that moment, so calls in a row
    /// yield times that never decrease.
    /// </summary>
    double TimeOf(Func<bool> happens)
    {
        Game.RunUntil(happens);
        return Time.Now;
    }
}
