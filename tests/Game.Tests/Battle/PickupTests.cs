/*
 * Checks how coins, tofu, batteries, hearts and fires come to lie on the battlefield, who may
 * collect them, what they give and when they vanish. Each test has its own Duel, whose first
 * ability is a plain blow and whose second drops a heart. Pickups come either from these abilities
 * and the chances set by SetChances, or straight from the BattleObjectManager. Effects arrive some
 * time after a pickup is collected, so tests run the game for about a second between a tap and the
 * sum they expect.
 */
using Figwick.Battle;
using Figwick.Core;
using Figwick.Save;

namespace Figwick.Game.Tests.Battle;

/// <summary>What hits and abilities drop, and what becomes of it.</summary>
public sealed class PickupTests : IDisposable
{
    const int Accessory = 100;

    /// <summary>
    /// Press(1) uses the blow and Press(2) the ability that drops a heart worth 15, more than the
    /// 10 of a plain one.
    /// </summary>
    readonly Duel _duel = new(
        teamSize: 3,
        new AbilityData
        {
            uid = 9300, animName = "attack", targetCount = TargetCount.Single, targetType = TargetType.Enemy, rangedIntValue1 = new(10, 10),
        },
        new AbilityData
        {
            uid = 9301, animName = "rattle", type = AbilityType.DropBuff, buffDropType = BeatBoxType.Heal, rangedIntValue1 = new(15, 15),
        });

    static BattleObjectManager Objects => BattleObjectManager.instance;
    GameDriver Game => _duel.Game;
    BattleController Battle => _duel.Battle;

    public void Dispose() => _duel.Dispose();

    /// <summary>
    /// Taps where the pickup is at this moment, so a drifting one is still hit.
    /// </summary>
    void Tap(Component pickup) => Game.Tap(pickup.Object.Position.AsVector2());

    static void SetChances(float tofu, float coin, float battery) =>
        (Objects.spawnChanceTofu, Objects.spawnChanceCoin, Objects.spawnChanceBattery) = (tofu, coin, battery);

    static HeartPickup DropHeart(bool isPlayers = true, Vector3 place = default) =>
        Objects.SpawnPickupAt<HeartPickup>(BattleObjectManager.HeartPath, place, isPlayers)!;

    [Fact]
    public void A_hit_drops_coins_that_pay_at_a_tap_or_by_themselves_each_time_they_are_lent_out()
    {
        SetChances(tofu: 0, coin: 1, battery: 0);
        // The second round uses coins after others have been lent out and given back, so a
        // leftover state would spoil its sums.
        for (int round = 0; round < 2; round++)
        {
            int before = Player.instance.currency;
            _duel.Press(1);
            _duel.FinishAbility();
            List<CoinPickup> coins = Objects.GetAllObjects<CoinPickup>();
            Tap(coins[0]);
            Game.Run(1);
            Assert.Equal(before + 5, Player.instance.currency);
            // The coins that nobody tapped pay by themselves in these seconds. With three coins
            // the tap brings 5 and the end 15.
            Game.Run(6);
            Assert.Equal(before + 5 * coins.Count, Player.instance.currency);
            Assert.Equal($"{Player.instance.currency}", Battle.walletGUI.totalText.Text);
            Assert.Empty(Objects.battleObjects);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_roll_draws_three_values_and_then_a_count_before_each_coin(bool allowTofu)
    {
        SetChances(tofu: 1, coin: 1, battery: 1);
        // The test's own dice and the game's get the same seed. The test then draws in the order
        // the game must keep; one draw more or less in the game would shift the coin counts.
        for (int seed = 0; seed < 20; seed++)
        {
            var dice = new Dice(0);
            dice.Seed(seed);
            // The three chances, and the tofu's drift.
            Skip(dice, allowTofu ? 4 : 3);
            // The loop's condition draws a new limit before each coin and once more to stop. With
            // tofu the limit is one lower: draws of 3 and then 2 give limits of 2 and 1, so one
            // coin falls and the second check ends it. A first draw of 1 gives no coin at all.
            int coins = 0;
            // Each coin has a place, a way to appear and a drift.
            for (; coins < dice.Range(1, 5) - (allowTofu ? 1 : 0); coins++) Skip(dice, 3);

            Game.Seed(seed);
            Objects.CheckForItemSpawns(default, allowTofu);
            Assert.Equal((coins, !allowTofu), (Objects.GetAllObjects<CoinPickup>().Count, Objects.CanSpawnTofu()));
            // Clears the field for the next seed, as leftovers would be counted again and a tofu
            // that still lies there forbids another. The copy is needed because removing changes
            // the list being walked.
            foreach (SceneObject dropped in Objects.battleObjects.ToArray()) Objects.RemoveObject(dropped);
        }

        static void Skip(Dice dice, int draws)
        {
            for (int i = 0; i < draws; i++) _ = dice.Value;
        }
    }

    [Fact]
    public void Every_third_failed_roll_drops_batteries_however_many_good_ones_lie_between()
    {
        string drops = "";
        // Each roll first adds a dash, which this handler turns into a B; without the dash there
        // would be nothing to cut off.
        Objects.SpawnedBattery += () => drops = drops[..^1] + "B";
        // The failures are rolls 1, 3 and 5, so the fifth drops batteries although its chance is
        // 0. The count then starts anew, and rolls 6, 7 and 8 bring the next. The good rolls 2 and
        // 4 neither count nor reset it.
        foreach (int chance in (int[])[0, 1, 0, 1, 0, 0, 0, 0])
        {
            SetChances(tofu: 0, coin: 0, battery: chance);
            drops += "-";
            Objects.CheckForItemSpawns(default, allowTofu: true);
        }
        Assert.Equal("-B-BB--B", drops);
        // Nobody has an accessory.
        Assert.Empty(Objects.battleObjects);
    }

    [Fact]
    public void A_battery_charges_the_accessory_of_its_side()
    {
        AccessoryBattleButton button = Battle.playerAccessoryButton;
        button.Init(Accessory, isPlayerOwned: true);
        Objects.SpawnBatteryAt(default, isPlayerBattery: true);
        Tap(Objects.GetObject<BatteryPickup>()!);
        // Read after the tap, since the charge arrives during the second that follows. One battery
        // is worth about a fifth of the bar.
        float before = button.currentFillAmount;
        Game.Run(1);
        Assert.InRange(button.currentFillAmount - before, 0.19f, 0.23f);
    }

    [Fact]
    public void What_nobody_taps_blinks_in_its_sixth_second_and_is_lost()
    {
        // Below full health, so that a heart which healed by itself would be noticed.
        _duel.Figure.hitPoints = 50;
        HeartPickup heart = DropHeart();
        double start = Time.Now;
        Game.RunUntil(() => !heart.renderer.Visible);
        Assert.Equal(5, Time.Now - start, 0.05);
        Game.RunUntil(() => !heart.Object.IsActive);
        Assert.Equal(6, Time.Now - start, 0.05);
        Assert.Equal(50, _duel.Figure.hitPoints);
    }

    /// <summary>
    /// The tap comes right after the drop, yet at least a second must pass before the heart is
    /// collected, so the tap did nothing. Eight hearts of 10 points lift the enemy from 10 to 90,
    /// and each raises the event once.
    /// </summary>
    [Fact]
    public void The_enemy_takes_its_own_after_one_to_five_seconds_and_the_player_cannot()
    {
        _duel.Enemy.hitPoints = 10;
        int heard = 0;
        EventMessenger.Instance.AddListener<BattlePickupCollectedEvent>(_ => heard++);
        for (int i = 0; i < 8; i++)
        {
            HeartPickup heart = DropHeart(isPlayers: false);
            double start = Time.Now;
            Tap(heart);
            Game.RunUntil(() => heart.collected);
            Assert.InRange(Time.Now - start, 1, 5.02);
            Game.Run(1.1f);
        }
        Assert.Equal((90, 8), (_duel.Enemy.hitPoints, heard));
    }

    [Fact]
    public void Over_the_network_the_enemys_wait_for_word_and_leave_the_shared_dice_alone()
    {
        BattleController.battleDefinition!.playerAIType = PlayerAIType.Network;
        // Both machines must draw the same numbers from these dice. A waiting time drawn for the
        // enemy's heart would change their state on one side only.
        ulong dice = BattleDice.Current.State;
        HeartPickup heart = DropHeart(isPlayers: false);
        Assert.Equal(dice, BattleDice.Current.State);
        // Longer than the five seconds within which a local enemy would have taken the heart, but
        // short of the sixth, when it would be lost.
        Game.Run(5.5f);
        Assert.False(heart.collected);
    }

    [Fact]
    public void A_heart_heals_what_its_ability_says_and_the_next_one_has_forgotten_that()
    {
        _duel.Figure.hitPoints = 50;
        _duel.Press(2);
        _duel.FinishAbility();
        HeartPickup first = Objects.GetObject<HeartPickup>()!;
        Tap(first);
        Game.Run(1.1f);
        Assert.Equal(65, _duel.Figure.hitPoints);

        // The manager hands out the same object again. It must be back at its usual 10 points,
        // from 65 to 75, and not keep the ability's 15.
        Assert.Same(first, DropHeart());
        Tap(first);
        Game.Run(1.1f);
        Assert.Equal(75, _duel.Figure.hitPoints);
    }

    [Fact]
    public void Fires_add_up_for_one_blow()
    {
        // The fires lie apart so that each tap meets one. The second keeps its usual amount of 1,
        // which makes 5 with the 4 set here, and a single blow uses up the whole bonus.
        Objects.SpawnPickupAt<FirePickup>(BattleObjectManager.FirePath, new(-50, 0, 0), isPlayerPickup: true)!.attackUpAmount = 4;
        Objects.SpawnPickupAt<FirePickup>(BattleObjectManager.FirePath, new(50, 0, 0), isPlayerPickup: true);
        Objects.GetAllObjects<FirePickup>().ForEach(Tap);
        Game.Run(1.1f);
        Assert.Equal(5, _duel.Figure.tempAttackBonus);
        _duel.Press(1);
        _duel.FinishAbility();
        Assert.Equal(0, _duel.Figure.tempAttackBonus);
    }

    [Fact]
    public void Nothing_is_collected_through_the_pause()
    {
        Objects.SpawnCoinAt(new(0, 120, -2000));
        Game.Tap("Pause");
        CoinPickup coin = Objects.GetObject<CoinPickup>()!;
        Tap(coin);
        Assert.False(coin.collected);
    }

    /// <summary>
    /// At the end one coin has been paid, one is on its way and one is untouched. Both ways of
    /// leaving must credit all three, 15 in sum.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Leaving_loses_no_coin_whether_paid_in_flight_or_untouched(bool closesWindow)
    {
        int before = Player.instance.currency;
        for (int x = -60; x <= 60; x += 60) Objects.SpawnCoinAt(new(x, 0, 0));
        List<CoinPickup> coins = Objects.GetAllObjects<CoinPickup>();
        Tap(coins[0]);
        Game.Run(1);
        Tap(coins[1]);
        if (closesWindow) Game.World.Quit();
        else
        {
            _duel.GoHome();
            Game.RunUntil(() => !Battle);
        }
        // The sum is read only after a second driver has started on the same settings, so the
        // money must have outlived the first game.
        using var next = new GameDriver(Game.World.Settings);
        Assert.Equal(before + 15, Player.instance.currency);
    }
}
