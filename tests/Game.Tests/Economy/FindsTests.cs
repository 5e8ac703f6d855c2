/*
 * Checks what the hero can find in the city: rows of coins and glints, which pay coins, items or
 * figures or ask a price. Tests enter the city, place a find with a fixed guid, and collect it by
 * walking, tapping or a direct call. They then compare the player's balance, the purse on screen
 * and the find's own state. Restarts and kills in between show what was really saved, and jumps of
 * the device's clock bring day, night and the next morning. The base class supplies the game, the
 * hero, the player and the city.
 */
using Figwick.City;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Game.Tests.City;
using Figwick.Save;
using Figwick.Story;
using Figwick.Ui;

namespace Figwick.Game.Tests.Economy;

public sealed class FindsTests : CityTest
{
    const int MissionUID = 1000, Dustbert = 30;

    static string Purse => GameUI.instance!.walletGUI.totalText.Text;

    /// <summary>
    /// The fields are set before the driver takes its steps, so the glint starts up with them. Its
    /// guid is the key under which the player's data remember the find, hence the fixed value.
    /// </summary>
    CityGlint PlaceGlint(Action<CityGlint> author)
    {
        var glint = Put<CityGlint>("Glint", "Glint", new(0.4f, 0, 0.4f));
        glint.guid = "glint";
        author(glint);
        Game.Step(3);
        return glint;
    }

    /// <summary>
    /// The guid is the same at each call, so a row placed again after a restart counts as the one
    /// that was emptied before.
    /// </summary>
    CoinSpawn PlaceRow(CurrencyType currency, bool onlyOnce)
    {
        CoinSpawn row = new SceneObject("Row") { Position = new(0, 0, 0.5f) }.AddComponent<CoinSpawn>();
        (row.guid, row.amount, row.currencyType, row.onlyOnce) = ("row-of-coins", 3, currency, onlyOnce);
        Game.Step(3);
        return row;
    }

    void Until(int time)
    {
        // The clock jumps at once; the seconds after it give the city time to follow.
        Device.SetCurrentTime(time);
        Game.Run(5);
    }

    /// <summary>
    /// Goes by way of the night: at 241 a glint bound to the day is hidden, and after 481 it is
    /// back.
    /// </summary>
    void UntilTomorrow()
    {
        Until(241);
        Until(481);
    }

    [Theory]
    [InlineData(CurrencyType.Coins, false, 15, 0)]
    [InlineData(CurrencyType.RainbowCoins, true, 0, 3)]
    public void Coins_are_picked_up_once_and_are_back_the_next_day(CurrencyType currency, bool onlyOnce, int coins, int tokens)
    {
        Enter();
        int touched = 0;
        // Each of the three coins is worth 5, which makes 15, while rainbow coins count singly and
        // make 3.
        PlaceRow(currency, onlyOnce).coins.ForEach(coin => coin.OnPlayerCollected += () => touched++);
        (int, int) expected = (Player.currency + coins, Player.rainbowCurrency + tokens);
        // The way north leads through the row, so that walking alone collects it.
        Hero.MoveToInteractiveNode(Node("North"), null);
        Game.Run(6);
        Assert.Equal(expected, (Player.currency, Player.rainbowCurrency));
        Assert.Equal(3, touched);
        Assert.Equal($"{Player.currency}", Purse);
        Assert.StartsWith($"{Player.rainbowCurrency}<", GameUI.instance!.rainbowWalletGUI.amountText.Text);

        Hero.SetPosition(Node("West"));
        Player.Save();
        Restart();
        Enter();
        CoinSpawn row = PlaceRow(currency, onlyOnce);
        // The emptied row is recognised after the restart by its guid, though its objects are new.
        Assert.DoesNotContain(row.coins, coin => coin.Object.IsActive);
        UntilTomorrow();
        // The next day refills an ordinary row but not one that can be had only once.
        Assert.Equal(onlyOnce ? 0 : 3, row.coins.Count(coin => coin.Object.IsActive));
    }

    [Fact]
    public void A_click_fetches_a_coin_right_beside_him()
    {
        Enter();
        CityCoin coin = PlaceRow(CurrencyType.Coins, onlyOnce: false).coins[0];
        coin.Object.Position = Hero.Object.Position + new Vector3(0, 0, 0.3f);
        // Standing 0.3 away for a moment doesn't collect the coin, so it is the tap below that
        // fetches it.
        Game.Run(0.3f);
        Assert.True(coin.Object.IsActive);
        Game.Tap(Game.PointOf(coin.Object.Position + new Vector3(0, 0.1f, 0)));
        Game.Run(0.5f);
        Assert.False(coin.Object.IsActive);
    }

    [Fact]
    public void In_a_film_the_hero_runs_past_coins()
    {
        Enter();
        CoinSpawn row = PlaceRow(CurrencyType.Coins, onlyOnce: false);
        using var film = new CityFilm();
        City.StartRoutine(RunNorth());
        Game.RunUntil(() => Hero.CurrentNode == Node("North") && !Hero.IsMoving);
        // The hero has run the same way north that empties the row in ordinary play.
        Assert.All(row.coins, static coin => Assert.True(coin.Object.IsActive));

        IEnumerator<Wait> RunNorth()
        {
            yield return film.Begin();
            yield return film.WalkTo(Node("North"));
        }
    }

    [Fact]
    public void A_killed_game_has_all_of_a_find_or_none_although_a_friend_has_written_meanwhile()
    {
        Enter();
        // By then the city has nothing more to save by itself.
        Game.Run(3);
        int coins = Player.currency;
        // The coin is collected, the profile is written on its own, and then the game is killed.
        // The balance and the coin must agree afterwards: here neither is changed, so the old
        // balance goes with a coin that is still there.
        PlaceRow(CurrencyType.Coins, onlyOnce: true).coins[0].Collected();
        Player.SaveProfile();
        Game.Run(1.5f);
        RestartAfterKill();
        Enter();
        Assert.Equal((coins, true), (Player.currency, PlaceRow(CurrencyType.Coins, onlyOnce: true).coins[0].Object.IsActive));

        PlaceGlint(one => (one.type, one.coinReward) = (GlintType.Coin, 57));
        // A glint is saved at the tap itself. Killed right after it, the game must have both the
        // 57 coins and the mark that the glint is taken.
        Game.Tap("Glint");
        RestartAfterKill();
        Assert.Equal((coins + 57, true), (Player.currency, Player.HasCollectedGlintGUID("glint")));
    }

    [Fact]
    public void Coins_that_are_picked_up_on_the_way_out_are_kept_when_the_window_closes()
    {
        Enter();
        int coins = Player.currency;
        CoinSpawn row = PlaceRow(CurrencyType.Coins, onlyOnce: false);
        City.HandleOnVorlanTowerDown();
        // Collected when the way to the tower has already begun; an orderly close must still keep
        // its 5 coins.
        row.coins[0].Collected();
        Restart();
        Assert.Equal(coins + 5, Player.currency);
    }

    [Fact]
    public void A_coin_glint_pays_at_the_tap_and_the_purse_catches_up()
    {
        Enter();
        CityGlint glint = PlaceGlint(one => (one.type, one.coinReward, one.spawnDayNight) = (GlintType.Coin, 57, TimeOfDay.Day));
        int before = Player.currency;
        Game.Tap("Glint");
        // A second click on a glint that is already taken must not pay again, so the balance rises
        // by 57 and not by 114.
        glint.HandleOnClick();
        Assert.Equal((before + 57, $"{before}"), (Player.currency, Purse));
        // A payment in between makes the purse jump to the balance; the coins in the air mustn't count again.
        Player.RemoveCurrency(7);
        Game.Run(3);
        // 57 less the 7 paid in between makes 50 more than before, in the balance and on the purse
        // alike.
        Assert.Equal((before + 50, $"{before + 50}", false), (Player.currency, Purse, glint.isShown));

        UntilTomorrow();
        Assert.True(glint.isShown);
        Until(241);
        Assert.False(glint.isShown);
    }

    [Fact]
    public void A_glint_waits_for_its_first_day()
    {
        Enter();
        // A chance of 1 rules out the dice, which leaves the day as the only reason for the glint
        // to be hidden.
        CityGlint glint = PlaceGlint(one => (one.type, one.spawnMinDays, one.spawnChance) = (GlintType.Coin, Device.currentDay + 1, 1));
        Assert.False(glint.isShown);
        UntilTomorrow();
        Assert.True(glint.isShown);
    }

    [Fact]
    public void A_glint_comes_with_its_mission_and_hands_the_interface_back_after_its_reward()
    {
        AddMission(new() { uid = MissionUID, type = MissionType.Side, sideType = MissionSideType.Investigate });
        Enter();
        CityGlint glint = PlaceGlint(one => (one.type, one.modchipUID, one.onlyOnce, one.activatedByMission, one.activatedByMissionUID) =
            (GlintType.ModChip, 4, true, true, MissionUID));
        Assert.False(glint.isShown);
        Player.AddMission(MissionUID);
        // The glint needs its mission: it was hidden before the mission was added and can be
        // tapped once it has been added and viewed.
        Player.ViewMission(MissionUID);
        Game.TapWhenThere("Glint");
        Game.Run(1);
        Assert.False(GUICamera.instance!.Object.IsActive);

        // Remembered to show that the taps which see the rewards through don't send the hero
        // walking underneath them.
        Vector3 place = Hero.Object.Position;
        Game.SeeRewardsThrough();
        Game.Run(1);
        Assert.True(Game.CanTap("PauseButton") && Device.isShown);
        Assert.Equal((1, place), (Player.GetItemCount(4), Hero.Object.Position));
        UntilTomorrow();
        // A glint that can be had only once stays away even on the next day.
        Assert.False(glint.isShown);
    }

    [Theory]
    [InlineData(GlintType.MailBoxScam)]
    [InlineData(GlintType.RequiresCharacter)]
    public void A_glint_that_asks_takes_its_price_only_on_yes(GlintType type)
    {
        AddMission(new() { uid = MissionUID, type = MissionType.Side, sideType = MissionSideType.Investigate });
        Player.AddMission(MissionUID);
        // Two copies of the figure, at level 4 and level 1, to see which one is handed over: the
        // stronger is the one that stays.
        Prize.Grant([PlayerReward.OfFigure(new(Dustbert) { characterLvl = 4 }), PlayerReward.OfFigure(new(Dustbert))]);
        Enter();
        int price = Player.currency;
        // The price is the whole balance, so paying the scam leaves exactly 0, while the glint
        // that wants a figure leaves the coins untouched.
        CityGlint glint = PlaceGlint(one =>
            (one.type, one.amount, one.activatedByCharacterUID, one.missionUID) = (type, price, Dustbert, MissionUID));
        Answer("Cancel");
        // Cancelling gives back control and leaves the glint and its mission open, so the same
        // glint can be asked again.
        Assert.True(glint.isShown && Hero.AllowInput && !Player.GetMissionData(MissionUID)!.completed);

        Answer("Confirm");
        Assert.True(!glint.isShown && Hero.AllowInput && Player.GetMissionData(MissionUID)!.completed);
        Assert.Equal(type == GlintType.MailBoxScam ? 0 : price, Player.currency);
        Assert.Equal(type == GlintType.MailBoxScam ? [4, 1] : [4],
            Player.characters.Where(figure => figure.characterDefinition.uid == Dustbert).Select(figure => figure.level));

        void Answer(string button)
        {
            Game.Tap("Glint");
            Game.Run(0.5f);
            Game.Tap(button);
            Game.Run(0.5f);
        }
    }

    [Fact]
    public void A_scam_cannot_be_paid_without_the_coins()
    {
        Enter();
        // One coin more than the player has, the smallest price that is out of reach.
        PlaceGlint(one => (one.type, one.amount) = (GlintType.MailBoxScam, Player.currency + 1));
        Game.Tap("Glint");
        Game.Run(0.5f);
        Assert.Equal((true, false), (Game.CanTap("Cancel"), Game.CanTap("Confirm")));
    }

    [Fact]
    public void A_glint_that_goes_while_it_asks_lets_the_hero_go()
    {
        Enter();
        CityGlint glint = PlaceGlint(one => one.type = GlintType.MailBoxScam);
        Game.Tap("Glint");
        Assert.False(Hero.AllowInput);
        // No step follows: the hero must be free as soon as the object is switched off, since
        // nobody is left to answer the question.
        glint.Object.SetActive(false);
        Assert.True(Hero.AllowInput);
    }

    [Fact]
    public void The_last_figure_stays_whoever_asks_for_it()
    {
        Prize.Grant([PlayerReward.OfFigure(new(Dustbert))]);
        // The list is copied first because removing figures changes the one being walked through.
        // Only the figure granted last remains.
        foreach (Character other in Player.characters.SkipLast(1).ToList()) Player.RemoveCharacterFromAll(other);
        Enter();
        PlaceGlint(one => (one.type, one.activatedByCharacterUID, one.missionUID) = (GlintType.RequiresCharacter, Dustbert, 902));
        Game.Tap("Glint");
        Game.Run(0.5f);
        Assert.Equal((true, false), (Game.CanTap("Cancel"), Game.CanTap("Confirm")));
    }

    [Fact]
    public void A_pause_over_a_reward_can_be_left_although_the_interface_is_away()
    {
        Enter();
        PlaceGlint(one => (one.type, one.modchipUID) = (GlintType.ModChip, 4));
        Game.Tap("Glint");
        Game.Run(2);
        PauseManager.instance!.Pause();
        Game.Run(1);
        Game.Tap(SceneObject.FindComponent<PauseScreen>()!.playButton.Object.Name);
        Game.Run(2);
        // Resuming has to lead back to the same rewards, which can then be seen through as usual.
        Assert.True(!PauseManager.instance.isPaused && MissionRewards.areShown);
        Game.SeeRewardsThrough();
    }

    [Fact]
    public void Leaving_for_the_tower_keeps_what_was_still_to_be_shown()
    {
        Game.Replace("VorlanTower", "Test/Empty");
        Enter();
        // Dustbert comes second, so leaving after one second tests that a reward is kept without
        // having been shown.
        PlaceGlint(one => (one.type, one.figureReward) = (GlintType.Figure, [new(0), new(Dustbert)]));
        Game.Tap("Glint");
        Game.Run(1);
        CityReward.instance!.OnClickTower();
        Game.RunUntil(() => !CityController.instance);
        Restart();
        Assert.True(Player.HasCharacter(Dustbert) && Player.HasCollectedGlintGUID("glint"));
    }
}
