/*
 * Plays the reward screens as a player would, with taps, holds and waits, and compares what they
 * show with what the player owns. Some tests pay a whole mission through MissionRewards.Pay;
 * others open one screen directly, which shows what that screen grants by itself. Waits matter
 * throughout, since buttons and labels are there only at certain moments of an animation. Several
 * tests run in a scene with a CityReward sequence and in one without, because rewards take a
 * different way in each.
 */
using Figwick.Collection;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Game.Tests.Save;
using Figwick.Save;
using Figwick.Story;
using Figwick.Ui;

namespace Figwick.Game.Tests.Economy;

public sealed class RewardScreenTests : PlayerTest
{
    const string WithSequence = "Test/Rewards", WithoutSequence = "Test/Empty";
    const int Gnarbo = 1, Wispella = 3, Squeakor = 51, Chip = 4, Accessory = 102, QuestItem = 201, GnarboPlum = 11;

    static PlayerReward Coins(int amount) => PlayerReward.OfCurrency(CurrencyType.Coins, amount);
    static PlayerReward Egg(params PlayerReward[] inside) => new() { type = PlayerRewardType.RiddleEgg, eggRewards = inside };
    /// <summary>
    /// Single makes this fail both when the label is missing and when two active ones share the
    /// name, as could happen if two screens overlapped.
    /// </summary>
    static string TextOf(string label) =>
        SceneObject.FindComponents<Label>().Single(one => one.IsActiveAndEnabled && one.Object.Name == label).Text;
    static int CountOf(int kind) => Player.characters.Count(figure => figure.characterDefinition.uid == kind);

    [Theory]
    [InlineData(WithSequence, true)]
    [InlineData(WithSequence, false)]
    [InlineData(WithoutSequence, true)]
    [InlineData(WithoutSequence, false)]
    public void A_mission_pays_everything_once_wherever_the_player_is_and_whether_or_not_it_is_seen(string scene, bool isSeen)
    {
        Game.Load(scene);
        // The mission carries one reward of each sort, so a sort that is lost or paid twice shows
        // in the sums below. The blind box names kind 81 at level 3, which makes its figure easy
        // to find afterwards.
        Mission mission = AddMission(new()
        {
            uid = 1000, coinReward = 50, rainbowCoinReward = 2, modChipReward = Chip, accessoryReward = Accessory, questItemReward = QuestItem,
            characterRewards = [new(0) { blindBox = true, blindBoxShopFigures = [new() { characterUID = 81, level = 3 }] }],
            repaintReward = PlayerReward.OfRepaint(Gnarbo, GnarboPlum), riddleEggReward = new() { amount = 2 },
        });
        Player.AddMission(1000);
        (int coins, int figures, int saves) = (Player.currency, Player.characters.Count, 0);
        // A save is asked for at each added figure, so a payment that let itself be saved half
        // done would be counted below.
        Player.CharacterAdded += _ => Player.Save();
        Player.Saved += () => saves++;

        MissionRewards.Pay(mission);
        Assert.Equal(0, saves);
        Player.CollectMission(1000, notify: true);
        (int paidCoins, int paidTokens) = (Player.currency, Player.rainbowCurrency);
        // Seen or not, the rewards must come to the same: the reveal may add nothing to what is
        // already paid, and Restart may lose nothing of it.
        if (isSeen) Game.SeeRewardsThrough();
        else Restart();

        // Each green egg holds a figure and at least 100 coins.
        Assert.True(paidCoins >= coins + 250 && paidTokens >= 2);
        // Three more figures are one from the blind box and one from each of the two eggs.
        Assert.Equal((paidCoins, paidTokens, figures + 3), (Player.currency, Player.rainbowCurrency, Player.characters.Count));
        Assert.Equal(3, Player.characters.Single(figure => figure.characterDefinition.uid == 81).level);
        Assert.Equal((1, 1), (Player.GetItemCount(Chip), Player.GetItemCount(QuestItem)));
        Assert.True(Player.IsAccessoryEquipped(Accessory) && Player.HasFreeRepaint(GnarboPlum));
    }

    [Fact]
    public void Coins_tokens_a_new_figure_out_of_its_box_and_a_known_one_come_in_that_order()
    {
        Game.Load(WithSequence);
        int known = Player.charactersAcquired.Count;
        // Wispella comes twice in one payment: the first is new and gets a box, while the second
        // is a known kind by then and gets a plain panel.
        MissionRewards.Pay(AddMission(new()
        {
            uid = 1000, coinReward = 50, rainbowCoinReward = 2, characterRewards = [new(Wispella), new(Wispella) { characterLvl = 0 }],
        }));
        foreach (string expected in (string[])["50\nLoose change", "2\nRepaint tokens"])
        {
            Game.Run(1);
            Assert.EndsWith(expected, TextOf("Amount"));
            Game.Tap("Next");
        }

        Game.Run(5);
        // The number of discovered kinds must not give the new one away before its box is opened;
        // it rises by one after the hold.
        Assert.StartsWith($"<color=\"orange\">{known}<", TextOf("Count"));
        Game.Hold(0);
        Game.RunUntil(() => Game.CanTap("Onward"));
        Assert.StartsWith($"<color=\"orange\">{known + 1}<", TextOf("Count"));
        Game.Tap("Onward");
        Game.TapWhenThere("Next");

        Game.Run(1.5f);
        // The second reward has level 0, yet the panel must read level 1. As the last figure to be
        // shown, it offers the way to the tower.
        Assert.Equal(("LVL 1", true), (TextOf("Level"), Game.CanTap("Tower")));
        Game.Tap("Next");
        Game.RunUntil(() => !MissionRewards.areShown, atMost: 1);
        Assert.Equal(2, CountOf(Wispella));
    }

    [Fact]
    public void Each_of_several_boxes_has_its_panel_from_which_no_way_leads_to_the_tower()
    {
        Game.Load(WithSequence);
        // Three boxes in a row: leaving for the tower from one of them would skip the rest, so
        // that button must be missing on each panel.
        CityReward.instance!.ShowFigureReward([new(Wispella), new(Squeakor), new(Gnarbo) { blindBox = true }]);
        for (int box = 0; box < 3; box++)
        {
            Game.Run(5);
            Game.Hold(0);
            Game.TapWhenThere("Onward");
            Game.RunUntil(() => Game.CanTap("Next"));
            Assert.False(Game.CanTap("Tower"));
            Game.Tap("Next");
        }
        Game.RunUntil(() => !MissionRewards.areShown, atMost: 2);
    }

    [Theory]
    [InlineData(WithSequence)]
    [InlineData(WithoutSequence)]
    public void What_is_offered_while_a_screen_is_up_or_closes_is_shown_next(string scene)
    {
        Game.Load(scene);
        Offer(1);
        Offer(2);
        Take(1);
        Take(2);
        // This moment falls after the tap on the last screen and before it is gone. A reward
        // offered just then must neither be dropped nor vanish with the closing screen.
        Game.Run(0.27f);
        Assert.True(MissionRewards.areShown);
        Offer(3);
        Take(3);
        Game.RunUntil(() => !MissionRewards.areShown, atMost: 1);

        void Offer(int amount)
        {
            // With a CityReward in the scene the offer goes through its sequence, otherwise
            // straight to the pop-up; both must queue.
            if (CityReward.instance is { } city) city.ShowPlayerRewards([Coins(amount)]);
            else CityRewardReveal.Show(Coins(amount));
        }

        void Take(int amount)
        {
            Game.Run(1);
            Assert.Contains($">{amount}\n", TextOf("Amount"));
            Game.Tap("Next");
        }
    }

    [Fact]
    public void An_egg_breaks_only_when_held_and_its_marks_open_in_any_order()
    {
        Game.Load(WithoutSequence);
        int coins = Player.currency;
        // 999 and 1000 lie on either side of the step from the small to the medium coin picture.
        RiddleEggReveal.Show(Egg(Coins(999), Coins(1000), PlayerReward.OfItem(Chip), PlayerReward.OfCurrency(CurrencyType.RainbowCoins, 5)));
        Game.Run(2);
        // Two holds of one second must not add up to a long one: the egg stays whole, its marks
        // can't be tapped and the shown balance stays as it was.
        Game.Hold(1);
        Game.Hold(1);
        Game.Run(2);
        Assert.False(Game.CanTap("Mark1"));
        Assert.StartsWith($"{coins}<", RiddleEggReveal.Instance!.currencyGUI.amountText.Text);

        Game.Hold(1.3f);
        Game.Run(2);
        // Mark1 is tapped twice, and the second tap must neither pay again nor count as another
        // opened mark, so Continue is still missing until Mark2 is open.
        foreach (string mark in (string[])["Mark3", "Mark1", "Mark1", "Mark4"]) Game.Tap(mark);
        Assert.False(Game.CanTap("Continue"));
        Game.Tap("Mark2");
        Assert.StartsWith($"{coins + 1999}<", RiddleEggReveal.Instance!.currencyGUI.amountText.Text);
        Assert.Equal(["egg_reward_coin_medium02", "egg_reward_coin_small01", "egg_reward_rainbowcoin_Large"],
            SceneObject.FindComponents<RiddleEggRevealReward>().Select(shown => shown.Object.Name).Order());
        // The egg was shown without a mission's payment. Its coins have reached the player, but
        // the chip is merely shown.
        Assert.Equal((coins + 1999, 0), (Player.currency, Player.GetItemCount(Chip)));

        Game.TapWhenThere("Continue");
        Game.Run(0.3f);
        // Offered while the first egg is going away, this one joins the same round and is counted
        // as the second of two.
        RiddleEggReveal.Show(Egg(Coins(1)));
        Game.Run(1);
        Assert.Equal("2/2", TextOf("Count"));
        Game.SeeRewardsThrough();
    }

    [Fact]
    public void A_kind_in_an_egg_is_new_and_counted_when_it_is_first_seen()
    {
        Game.Load(WithoutSequence);
        int known = Player.charactersAcquired.Count;
        // Squeakor is in there twice beside Wispella. Whichever kind is seen first must read as
        // one more than before, since nothing else in the egg has been seen yet.
        RiddleEggReveal.Show(Egg([.. ((int[])[Wispella, Squeakor, Squeakor]).Select(kind => PlayerReward.OfFigure(new(kind)))]));
        Game.Run(2);
        Game.Hold(1.3f);
        Game.Run(2);
        Game.Tap("Mark3");
        Game.Run(1);
        Assert.NotNull(NewFigureReveal.Instance);
        Assert.Contains($">{known + 1}<", NewFigureReveal.Instance.screen.figuresDiscoveredAmt.Text);
        Game.SeeRewardsThrough();
    }

    [Theory, InlineData(true), InlineData(false)]
    public void No_click_in_the_pause_or_on_another_player_s_request_reaches_the_reward_behind_it(bool isBox)
    {
        Game.EnterCity("Test/City");
        CityReward screen = CityReward.instance!;
        if (isBox) screen.StartRoutine(screen.ShowPlayerReward(PlayerReward.OfFigure(new(Wispella))));
        else CityRewardReveal.Show(PlayerReward.OfRepaint(Gnarbo, GnarboPlum));
        Game.Run(1.5f);
        PauseManager.instance!.Pause();
        Game.Run(0.5f);
        Click("PauseScreen/ClassChart", "Window/Close", "PauseScreen/Play");
        Player.pvpData.AddFriendRequest(new() { playerId = "BBBBBBBBBBBB", playerName = "Bob" });
        Game.Run(1);
        Click("Banner", "Confirm");
        // The clicks on the pause screen and the banner must not have fallen through: the box
        // still waits to be opened, or the pop-up is still up.
        Assert.True(isBox ? SceneObject.FindComponent<ShopFigureReveal>()!.waitToOpenBox : CityRewardReveal.Instance);
        Game.SeeRewardsThrough();

        void Click(params string[] buttons)
        {
            foreach (string button in buttons)
            {
                // A double tap also catches a second click that arrives when the button has
                // already closed its window.
                Game.DoubleTap(Game.Find(button));
                Game.Run(0.7f);
            }
        }
    }

    [Fact]
    public void The_pop_up_refuses_items_and_only_shows_repaints_and_the_reveal_grants_only_blind_boxes()
    {
        Game.Load(WithoutSequence);
        CityRewardReveal.Show(PlayerReward.OfItem(Chip));
        Assert.False(MissionRewards.areShown);

        CityRewardReveal.Show(PlayerReward.OfRepaint(Gnarbo, GnarboPlum));
        Assert.NotNull(SceneObject.FindComponent<ShopFigureModel>()!.GetComponent<Model>()!.Material.MainTexture);
        Game.SeeRewardsThrough();
        // Neither reward was paid beforehand. The figure without a blind box is therefore shown
        // and not owned, while the blind box adds its figure.
        NewFigureReveal.Show([PlayerReward.OfFigure(new(Wispella)), PlayerReward.OfFigure(new(Squeakor) { blindBox = true })]);
        Game.SeeRewardsThrough();
        Assert.Equal((false, 0, 1), (Player.HasFreeRepaint(GnarboPlum), CountOf(Wispella), CountOf(Squeakor)));
    }

    [Fact]
    public void A_reward_screen_waits_behind_the_pause()
    {
        Game.EnterCity();
        CityRewardReveal.Show(Coins(1));
        Game.Run(1);
        PauseManager.instance!.Pause();
        // One frame after the pause begins, the button must already be out of reach.
        Game.Step();
        Assert.False(Game.CanTap("Next"));
        PauseManager.instance.Resume();
        Game.TapWhenThere("Next");
    }
}
