/*
 * Follows a player from the city into a shop and out again, and checks what the visit does to the
 * clock, the stock, the news and the missions. Some tests open the shop directly, others walk in
 * from the city or tap Retry, because prices and sold spots must survive some of these ways and
 * not others. News is registered with Announce before entering, since the shop acts on it while
 * opening. Helpers wait for scenes and reveals by running the game until a condition holds.
 */
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Game.Tests.Save;
using Figwick.Story;
using Figwick.Tutorial;
using Figwick.Versus;

namespace Figwick.Game.Tests.Economy;

/// <summary>Coming into a shop and leaving it: the clock, the news, and what is remembered.</summary>
public sealed class ShopVisitTests : PlayerTest
{
    const int Flash = 7001, Gift = 27, FlashSaleShop = 5;

    /// <summary>
    /// Read anew each time, because Retry replaces the controller and a kept reference would point
    /// to the destroyed one.
    /// </summary>
    static ShopController Shop => ShopController.instance!;
    /// <summary>
    /// Null once the box in this spot has been sold, which is how the tests see a gap.
    /// </summary>
    static ShopToyBox? FirstRacksCheapest => Shop.allToyBoxes.Find(box => box is { hangerRack: 0, hangerNumber: 2, hangerSpot: 2 });

    /// <summary>
    /// Goes through the event and passes no news along, so the visit begins without a discount.
    /// </summary>
    void WalkIn()
    {
        EventMessenger.Instance.Raise(new EnterShopEvent(GameManager.instance.shopDatabase.GetShopDef(0), null));
        Game.WaitForShop();
    }

    void Retry()
    {
        // The old controller has to be gone before waiting for the shop, or the wait could be met
        // by the shop that is being left.
        ShopController old = Shop;
        Game.Tap("Retry");
        Game.RunUntil(() => !old);
        Game.WaitForShop();
    }

    /// <summary>
    /// The condition is checked before anything is tapped, so no tap goes astray once it holds.
    /// Otherwise Onward comes first, and the middle of the screen is tapped only while a box waits
    /// to be opened.
    /// </summary>
    void TapOnUntil(Func<bool> isDone) => Game.RunUntil(() =>
    {
        if (isDone()) return true;
        if (Game.CanTap("Onward")) Game.Tap("Onward");
        else if (ShopUI.instance!.figureReveal.waitToOpenBox) Game.Tap(new Vector2(0, 200));
        return false;
    }, atMost: 20);

    /// <summary>
    /// Gives the flash the one uid these tests share, registers it with the game and the player,
    /// and returns the uid so that the call can stand inside OpenShop.
    /// </summary>
    static int Announce(NewsFlash flash)
    {
        flash.uid = Flash;
        Communications.newsFlashes.Add(flash);
        Player.AddNewsFlash(Flash);
        return Flash;
    }

    [Fact]
    public void A_visit_takes_twenty_seconds_and_a_sold_spot_stays_empty_until_the_next_day()
    {
        Game.EnterCity();
        int time = Communicator.instance!.currentTime, figures = Player.characters.Count;
        WalkIn();
        Assert.Equal(time + 20, Player.currentTime);
        Retry();
        // A retry belongs to the same visit: it adds no further twenty seconds, and the flag that
        // marks it is down again once the shop is open.
        Assert.Equal((time + 20, false), (Player.currentTime, ShopController.fromRetry));

        Game.Tap(Game.PointOnBox(FirstRacksCheapest!, below: 1));
        Game.Run(1);
        Game.Tap("IntoCart");
        Game.Run(1);
        Game.Tap("Checkout");
        TapOnUntil(() => Game.CanTap("Continue"));
        Game.Run(1);
        Game.Tap("Continue");
        Game.Run(1);
        // Home is not on the screen in each case after a purchase, so it is tapped only if it can
        // be.
        if (Game.CanTap("Home")) Game.Tap("Home");
        Game.WaitForCity();
        Assert.Equal(figures + 1, Player.characters.Count);
        // The city's clock runs on while the scene opens, hence the small allowance above the
        // twenty seconds.
        Assert.InRange(Communicator.instance!.currentTime, time + 20, time + 22);

        Restart();
        Game.OpenShop();
        // The sale has to outlast the restart, so the spot is still empty on the same day.
        Assert.Null(FirstRacksCheapest);

        Game.EnterCity();
        Communicator clock = Communicator.instance!;
        clock.fullCycleRealSeconds = 4;
        // It may be day already, so night is awaited first; waiting for day alone could end at
        // once without a new day having begun.
        Game.RunUntil(() => !clock.isDayTime);
        Game.RunUntil(() => clock.isDayTime);
        Game.OpenShop();
        Assert.NotNull(FirstRacksCheapest);
    }

    [Fact]
    public void A_discount_is_announced_until_a_tap_and_holds_after_a_retry_but_not_after_leaving()
    {
        Game.OpenShop(newsFlash: Announce(new() { newsFlashType = NewsFlashType.Discount, shopDiscountAmount = 50 }));
        // The price is half of 400, and the news counts as completed on entering, before the
        // player has dismissed the announcement.
        Assert.Equal((200, true), (FirstRacksCheapest!.Cost(), Player.HasCompletedNewsFlash(Flash)));
        Game.Run(3);
        TutorialPopUp popUp = SceneObject.FindComponent<TutorialPopUp>()!;
        Assert.True(popUp.IsActive);
        Assert.Contains("50%", popUp.text.Text);
        Game.Tap(new Vector2(120, -260));
        Game.Run(0.5f);
        Assert.False(popUp.IsActive);

        // The flash is completed by now, so the retry has to carry the discount over by itself.
        // Leaving for the city ends it, and the price is 400 again.
        Retry();
        Assert.Equal(200, FirstRacksCheapest!.Cost());
        Cities.SkipOpening();
        Game.Tap("Home");
        Game.WaitForCity();
        WalkIn();
        Assert.Equal(400, FirstRacksCheapest!.Cost());
    }

    /// <summary>
    /// Both visits bring the same flash: one that does not repeat gives its figure on the first
    /// only, a repeatable one on both.
    /// </summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void A_free_figure_is_given_on_entering_and_again_only_if_its_news_repeats(bool repeatable, int gifts)
    {
        Announce(new() { newsFlashType = NewsFlashType.FreeFigure, shopFigure = new() { characterUID = Gift }, repeatable = repeatable });
        (int figures, int coins) = (Player.characters.Count, Player.currency);
        for (int visit = 0; visit < 2; visit++)
        {
            Game.OpenShop(newsFlash: Flash);
            Game.Run(1);
            TapOnUntil(() => !ShopUI.instance!.IsRevealing);
            Game.Run(1);
        }
        // The coins are compared too, so a gift that is charged like a purchase fails.
        Assert.Equal((figures + gifts, coins, true), (Player.characters.Count, Player.currency, Player.HasAcquiredCharacter(Gift)));
    }

    /// <summary>
    /// The first two kinds are completed by entering, the generic one is not. A discount brought to
    /// the flash sale's shop is neither completed nor applied.
    /// </summary>
    [Theory]
    [InlineData(NewsFlashType.GrandOpening, 0, true)]
    [InlineData(NewsFlashType.NewShipment, 0, true)]
    [InlineData(NewsFlashType.Generic, 0, false)]
    [InlineData(NewsFlashType.Discount, FlashSaleShop, false)]
    public void A_visit_completes_the_news_about_the_shop(NewsFlashType type, int shop, bool completes)
    {
        Game.OpenShop(shop, newsFlash: Announce(new() { newsFlashType = type, shopDiscountAmount = 50 }));
        // Each row carries an amount of 50, yet the discount stays 0: the amount alone does not
        // lower prices.
        Assert.Equal((completes, 0), (Player.HasCompletedNewsFlash(Flash), Shop.discount));
    }

    [Fact]
    public void The_flash_sales_shop_completes_only_the_missions_whose_tickets_were_all_brought()
    {
        // Mission 7008 needs 8 tickets and 7009 needs 9, and the player brings 8, so one lies just
        // within reach and the other just out of it.
        foreach (int tickets in new[] { 8, 9 })
            Player.AddMission(AddMission(new() { uid = 7000 + tickets, targetMsg = "FlashSaleTicketPickup", amountNeeded = tickets }).uid);
        Player.AddCurrencyTickets(8);
        Game.OpenShop();
        // Having enough tickets is not enough in an ordinary shop; the mission completes only on
        // the visit to the flash sale's shop below.
        Assert.False(Player.GetMissionData(7008)!.completed);

        Game.OpenShop(FlashSaleShop);
        // The retry checks that entering twice does not use up or double the tickets: 8 are still
        // shown.
        Retry();
        Assert.Equal((true, false), (Player.GetMissionData(7008)!.completed, Player.GetMissionData(7009)!.completed));
        Assert.Equal("8", ShopUI.instance!.changeText.Text);
    }

    [Fact]
    public void An_accepted_challenge_calls_the_player_out_of_the_shop()
    {
        // An empty scene stands in for the mode, so the test ends at the change of scene and needs
        // none of the battle's setup.
        Game.Replace("MorvaskMode", "Test/Empty");
        Game.OpenShop();
        // The shop turns many touches off, and leaving it through a challenge must turn them on
        // again, as the last assertion checks.
        Assert.False(Engine.Pointer.AllowsManyTouches);

        Player.pvpData.AddBattleRequest(new() { playerId = "AAAAAAAAAAAA", roomName = "Room" });
        Player.pvpData.AcceptBattleRequest("AAAAAAAAAAAA");
        Game.RunUntil(() => Scenes.ActiveName == "MorvaskMode");
        Assert.Equal("AAAAAAAAAAAA", MorvaskController.initBattleRequest?.playerId);
        Assert.True(Engine.Pointer.AllowsManyTouches);
    }

    [Fact]
    public void A_talk_in_the_shop_lasts_until_it_is_heard_out_and_a_missing_one_is_over_at_once()
    {
        Game.OpenShop();
        // The routine is over when StartRoutine returns, without a frame having run, so a missing
        // talk cannot hold up whoever waits for it.
        Assert.False(Shop.StartRoutine(Shop.PlayDialogue("CONVO_NEVER_WRITTEN")).IsRunning);

        Routine talk = Shop.StartRoutine(Shop.PlayPV2Dialogue("CONVO_TUTORIAL_GAMESTART"));
        Game.Run(2);
        // Nothing has been tapped for two seconds, so the talk does not end on its own in that
        // time.
        Assert.True(talk.IsRunning);
        Game.RunUntil(() =>
        {
            if (CityView.IsTalkShown) Game.Tap(Vector2.Zero);
            return !talk.IsRunning;
        }, atMost: 60);
    }
}
