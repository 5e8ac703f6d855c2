/*
 * Taps and drags the battery gauge as a player would and checks what a battery heals, when it is
 * spent and how battery mode ends. State pairs the figure's health with the stock, and Mode pairs
 * the ducked sound with the ignored long press, both of which are on while a battery is in hand.
 */
using Figwick.Battle;
using Figwick.Core;
using Figwick.Save;

namespace Figwick.Game.Tests.Battle;

/// <summary>A hurt figure without a team, who has brought an accessory, and two batteries in stock.</summary>
public sealed class BatteryGaugeTests : IDisposable
{
    readonly Duel _duel = new(teamSize: 1, battle => battle.accessoryUID = 100, new AbilityData { uid = 9320, animName = "attack" });

    public BatteryGaugeTests()
    {
        // Far enough below the maximum of 100 that two batteries, worth 10 each, show in full: 50,
        // 60, 70.
        _duel.Figure.hitPoints = 50;
        Gauge.AddToBatteries(1);
        Gauge.AddToBatteries(1);
        // Half a second for the gauge to settle before it is touched.
        Game.Run(0.5f);
    }

    GameDriver Game => _duel.Game;
    BatteryGUI Gauge => _duel.Battle.batteryGUI;
    (int Health, int Batteries) State => (_duel.Figure.hitPoints, Player.instance.batteries);
    (bool IsDucked, bool IgnoresLongPress) Mode => (WXAudioManager.instance!.isDucked, _duel.Battle.ignoreLongPress);

    public void Dispose() => _duel.Dispose();

    [Fact]
    public void Two_taps_or_a_drag_heal_for_one_battery_and_the_empty_gauge_leaves()
    {
        Game.Tap("Batteries");
        Assert.Equal((true, true), Mode);
        Game.Tap("PlayerPortraits");
        Assert.Equal(((60, 1), (false, false), "1", 1), (State, Mode, Gauge.totalText.Text, Time.Scale));

        Game.Run(0.5f);
        Game.Drag("Batteries", "PlayerPortraits");
        Game.Run(0.5f);
        Assert.Equal((70, 0), State);
        Assert.True(Gauge.Object.Position.X > 200);
    }

    [Fact]
    public void A_battery_can_be_dropped_on_the_accessory()
    {
        Game.Drag("Batteries", "PlayerAccessory/Slide/Touch");
        // The battery is spent, but the figure isn't healed.
        Assert.Equal((50, 1), State);
    }

    [Fact]
    public void A_second_tap_an_ability_or_a_drop_beside_the_portrait_spend_nothing()
    {
        // The press of an ability puts the battery back and does no more: the battle isn't waiting
        // afterwards.
        Action[] ways = [() => Game.Tap("Batteries"), () => _duel.Press(1), () => Game.Drag(Game.Find("Batteries"), Vector2.Zero)];
        foreach (Action putBack in ways)
        {
            Game.Tap("Batteries");
            Assert.True(Gauge.isUsingBattery);
            putBack();
            Assert.Equal(((50, 2), (false, false), false), (State, Mode, _duel.Battle.waiting));
        }
    }

    [Fact]
    public void Where_it_stops_time_nothing_is_collected_and_a_pause_does_not_end_that()
    {
        Gauge.stopTimeInBatteryMode = true;
        // Spawned before time stops, so that there is something to tap during the stop.
        var heart = BattleObjectManager.instance.SpawnPickupAt<HeartPickup>(BattleObjectManager.HeartPath, default, isPlayerPickup: true)!;
        Game.Tap("Batteries");
        Game.Tap("Pause");
        _duel.Battle.pauseScreen.HandleOnPlayClick();
        Game.Tap(heart.Object.Position.AsVector2());
        // Closing the pause screen must not set time going again, as battery mode still holds it
        // at 0.
        Assert.Equal((0, false, (true, true)), (Time.Scale, heart.collected, Mode));
        Game.Tap("Batteries");
        Assert.Equal((1, false), (Time.Scale, _duel.Meter.isPaused));
    }
}
