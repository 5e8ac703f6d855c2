/*
 * Takes a hero through a whole flash sale while random input tries to disturb it. Play sets up the
 * city, the entry fee and a device with news to show, buys the sale, and checks before each
 * further deed that no other screen lies over it. Once the sale is over and its failure screen is
 * gone, the hero's pace, the pickups and the device's view must be as if there had been none. The
 * pace is therefore read before the purchase.
 */
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Save;
using Figwick.Story;
using Figwick.Ui;

namespace Figwick.Game.Tests.Monkeys;

/// <summary>Buys a flash sale just before nightfall, and then presses whatever it finds until the sale is over.</summary>
sealed class SaleMonkey(int seed) : RandomHand(seed)
{
    const float LongestSale = 400;

    static CityController City => CityController.instance!;
    static FlashSaleController Sale => FlashSaleController.instance!;
    static Communicator Device => Communicator.instance!;
    static bool IsInCity => CityController.instance is { exitingCityScene: false };
    static (float Hero, float Camera) Pace => (City.cityCharacter.moveSpeed, City.pinchZoomer.approachFactor);

    public void Play() => PlayGame(() =>
    {
        Game.Seed(Dice.Next());
        Game.EnterCity("City_MaravelNew");
        City.cityCharacter.SetPosition(Sale.shopDoor!.entranceNode!);
        Player.instance.AddCurrency(GameManager.instance.flashSaleSettings.entryFee);
        (float, float) usualPace = Pace;
        GiveDeviceSomethingToSay();
        Buy();
        for (; FlashSaleController.IsOnOrNear; Meddle()) CheckNothingGetsInTheWay();
        while (IsInCity && Sale.FailureObjActive) Meddle();
        // A deed may have left the game paused, and the four seconds after this are meant for the
        // sale to clear up.
        PauseManager.instance!.Resume();
        Game.Run(4);
        // The hero may leave once the sale is over, and then there is no city left to compare.
        if (!IsInCity) return;
        Assert.Equal(usualPace, Pace);
        Assert.DoesNotContain(SceneObject.FindComponents<CityPickup>(),
            pickup => pickup is FlashSaleTicketPickup or FlashSaleBoostPickup && pickup.Object.IsActive);
        Assert.NotEqual(Communicator.ViewType.FlashSale, Device.activeViewType);
    });

    void CheckNothingGetsInTheWay()
    {
        Assert.True(Now < LongestSale, "The sale doesn't end");
        Assert.True(IsInCity, "The hero leaves the city");
        Assert.False(City.isTalking || Device.PopUpActive || CityView.IsQuestionShown, "A screen lies over the sale");
        // While the sale is only near, its view needn't be on the device yet and the map may be
        // open.
        if (!Sale.FlashSaleActive) return;
        Assert.Equal(Communicator.ViewType.FlashSale, Device.activeViewType);
        Assert.False(CityView.IsMapShown, "The map is open");
    }

    void GiveDeviceSomethingToSay()
    {
        CommunicatorDatabase all = GameManager.instance.communicatorDatabase;
        Player.instance.AddMail(OneOf(all.mail).uid);
        Game.Run(1);
        // Two seconds before half of the cycle, in whole seconds: a cycle of 601 gives 300 - 2 =
        // 298.
        Device.SetCurrentTime((int)Device.fullCycleRealSeconds / 2 - 2);
        if (Chance(0.5)) Device.ActivateBreakingNews(OneOf(all.newsFlashes), delayBanner: true);
    }

    void Buy()
    {
        Sale.Offer();
        foreach (string button in new[] { "Pay", "Start" })
        {
            Game.Run(0.6f);
            Game.Tap(button);
        }
    }

    void Meddle()
    {
        // Numbers 3 and 4 jump only while the sale is active, and otherwise fall through to the
        // case below 11. That one needs a target; without any, and for 11 to 19, the deed goes to
        // a random point.
        switch (Dice.Next(20))
        {
            case 0: Note("minimises"); Game.Minimize(1); break;
            case 1: Note("rolls the wheel"); Game.RollWheel(Chance(0.5) ? 5 : -5); break;
            case 2: PauseManager.instance!.Resume(); break;
            case 3 or 4 when Sale.FlashSaleActive: Jump(); break;
            case < 11 when Game.FindAll() is [_, ..] targets: Fiddle(OneOf(targets).Point, Anywhere); break;
            default: Fiddle(Anywhere(), Anywhere); break;
        }
    }

    /// <summary>By chance alone it would never get far from the shop.</summary>
    void Jump()
    {
        // Temporary nodes are left out, and only nodes that can be reached are drawn, so a jump
        // doesn't strand the hero.
        PathNode node = OneOf(City.cityCharacter.GetReachableNodes().FindAll(one => !one.isTemporary));
        Note($"jumps to {node.Object.Name}");
        City.cityCharacter.StopMove();
        City.cityCharacter.SetPosition(node);
    }
}
