using Figwick.Core;
using Figwick.Economy;
using Figwick.Game.Tests.Economy;
using Figwick.Save;
using Figwick.Versus;

namespace Figwick.Game.Tests.Versus;

/// <summary>Who a player is in the versus hall, and what battles make of them.</summary>
public sealed class ProfileTests : IDisposable
{
    const int Tokens = 2, Coins = 347, FirstCoins = 500;

    readonly GameDriver _game = new(isNewPlayer: false);

    static Player Player => Player.instance;
    static PvpData Profile => Player.pvpData;
    static MorvaskController Hub => MorvaskController.instance!;

    public ProfileTests()
    {
        Player.SetTrigger("EnteredMorvask");
        Profile.PlayerName = "MegaTofuYeti";
        Player.RemoveCurrency(Player.currency);
        Player.AddCurrency(FirstCoins);
        Player.RemoveRainbowCurrency(Player.rainbowCurrency);
    }

    [Fact]
    public void After_a_battle_coins_and_experience_fly_in_and_two_levels_give_two_rewards()
    {
        WinTwoLevels();
        _game.Load(MorvaskController.SceneName);
        _game.RunUntil(() => Hub.curPage == MorvaskController.PageName.RankUp);
        Assert.Equal(["1", $"{FirstCoins}"], Shown());
        _game.RunUntil(() => MissionRewards.areShown, atMost: 20);
        Assert.Equal(["1", $"{FirstCoins + Coins}"], Shown());
        Assert.True(Hub.rankUpBar.IsFull);
        _game.SeeRewardsThrough();
        _game.RunUntil(() => Hub.rankUpBar.levelTextMesh.Text == "2", atMost: 1);

        PlayToEnd();
        AssertPaidOnce();
        _game.Run(1);
        Assert.Equal(("3", true), (Hub.rankUpBar.levelTextMesh.Text, Hub.rankUpBar.newPortraitSprite.IsActive));

        static string[] Shown() => [Hub.rankUpBar.levelTextMesh.Text, Hub.currencyGUI.amountText.Text.Split('<')[0]];
    }

    /// <summary>
    /// The rewards are cut off at any moment: by the end of the program, which saves nothing, or by a click on the button.
    /// </summary>
    [Theory]
    [InlineData(0.1f), InlineData(1.4f), InlineData(2.5f), InlineData(4.5f), InlineData(6.5f), InlineData(8f), InlineData(9.5f)]
    public void Rewards_that_are_cut_off_are_neither_lost_nor_paid_again(float after)
    {
        WinTwoLevels();
        _game.Load(MorvaskController.SceneName);
        _game.RunUntil(() => Hub.curPage == MorvaskController.PageName.RankUp);
        _game.Run(after);
        Player.LoadData();
        _game.Load(MorvaskController.SceneName);
        _game.Run(after);
        if (_game.CanTap("Next")) _game.Tap("Next");
        PlayToEnd();
        AssertPaidOnce();
    }

    [Fact]
    public void Who_hurries_through_the_rewards_sees_no_coin_twice()
    {
        (Profile.previousLevel, Profile.level) = (5, 6);
        _game.Load(MorvaskController.SceneName);
        _game.RunUntil(() => _game.CanTap("Next"), atMost: 20);
        _game.Tap("Next");
        _game.RunUntil(() => MissionRewards.areShown);
        _game.SeeRewardsThrough();
        _game.RunUntil(() => Hub.rewardMenu.outroing);
        Assert.True(Player.currency > FirstCoins);
        Assert.StartsWith($"{Player.currency}<", Hub.currencyGUI.amountText.Text);
    }

    [Fact]
    public void On_the_last_level_the_bar_stays_full_and_nothing_more_is_paid()
    {
        int last = GameManager.instance.morvaskLevelTable.MaxLevel;
        (Profile.level, Profile.previousLevel, Profile.coinsReceived) = (last, last, Coins);
        foreach (MorvaskTriggeredConvo talk in GameManager.instance.morvaskSettings.conversations)
            Profile.triggeredConvosPlayed.Add(talk.id);
        Player.AddPvpXP(9999, 0);
        _game.Load(MorvaskController.SceneName);
        _game.RunUntil(() => Hub.curPage == MorvaskController.PageName.RankUp);
        PlayToEnd();
        Assert.Equal((last, 9999, FirstCoins + Coins), (Profile.PreviousLevel, Profile.PreviousXP, Player.currency));
        Assert.True(Hub.rankUpBar.IsFull);
    }

    [Fact]
    public void A_portrait_can_be_bought_with_its_exact_price()
    {
        const string Offered = "PV2_multi-portrait-Wobbelle";
        Player.RemoveCurrency(1);
        OpenFromBar("ChangePortrait");
        MorvaskPortrait card = Hub.portraitSelector.pages[0].items.Find(one => one.unlockData.portraitSprite == Offered)!;
        _game.Tap(card.Object.Position.AsVector2());
        _game.Run(1);
        _game.Tap("BuyPortrait");
        Assert.Equal((FirstCoins - 1, false), (Player.currency, Profile.IsPortraitUnlocked(Offered)));
        Assert.True(Hub.portraitSelector.notEnoughChangeText.IsActive);

        Player.AddCurrency(1);
        _game.Tap("BuyPortrait");
        Player.LoadData();
        Assert.Equal((0, true, Offered), (Player.currency, Profile.IsPortraitUnlocked(Offered), Profile.PortraitSpriteName));
    }

    [Fact]
    public void An_unhurried_drag_turns_the_portraits_page()
    {
        OpenFromBar("ChangePortrait");
        Vector2 place = Hub.portraitSelector.pages[0].items[2].Object.Position.AsVector2();
        _game.Press(place);
        _game.MoveTo(place - new Vector2(100, 0), 0.8f);
        _game.Release();
        _game.Run(0.5f);
        Assert.Equal(1, Hub.portraitSelector.pageIndex);
    }

    [Fact]
    public void A_name_has_three_words_and_begins_afresh_each_time()
    {
        OpenFromBar("ChangeName");
        ChooseNameMenu menu = Hub.nameSelector;
        Tap(menu.parts[0].dropdownBtn);
        Tap(menu.parts[0].scrollableArea.Content.GetComponentBelow<InterfaceItem>()!);
        Assert.Equal(("Doctor??????", true), (menu.selectedName.Text, menu.parts[0].scrollableArea.Object.IsActive));
        _game.Tap("SaveName");
        Assert.Equal(MorvaskController.PageName.NameSelector, Hub.curPage);
        _game.Tap("Exit");
        _game.Run(1);

        _game.Tap("ChangeName");
        _game.Run(1);
        Assert.Equal(("?????????", false), (menu.selectedName.Text, menu.parts[0].scrollableArea.Object.IsActive));
        int times = 0;
        menu.NameSelected += _ => times++;
        _game.Tap("Dice");
        string chosen = menu.selectedName.Text;
        _game.Tap("SaveName");
        _game.Run(1);
        Assert.Equal((chosen, chosen, 1), (Profile.PlayerName, Hub.rankUpBar.playerNameTextMesh.Text, times));
        Assert.Equal(MorvaskController.PageName.Base, Hub.curPage);

        void Tap(InterfaceItem item)
        {
            _game.Tap(item.Object.Position.AsVector2());
            _game.Run(0.1f);
        }
    }

    [Fact]
    public void Borders_and_plates_follow_the_level()
    {
        MorvaskSettings settings = GameManager.instance.morvaskSettings;
        (int Level, string Metal)[] cases = [(0, "bronze"), (9, "bronze"), (10, "silver"), (20, "gold"), (35, "gold05"), (99, "gold05")];
        Assert.All(cases, one => Assert.Equal(
            ($"portrait_border_{one.Metal}", $"portrait_numberplate_{one.Metal}"),
            (settings.GetBorderSpriteForRank(one.Level), settings.GetNumberPlateSpriteForRank(one.Level))));
    }

    [Fact]
    public void Friends_and_requests_tell_of_each_change_once_and_after_it()
    {
        List<string> told = [];
        Profile.FriendAdded += id => told.Add($"added {id} {Profile.HasFriend(id)}");
        Profile.FriendRemoved += id => told.Add($"removed {id} {Profile.HasFriend(id)}");
        Profile.FriendRequestAccepted += id => told.Add($"accepted {id}");
        Profile.BattleRequestDeclined += id => told.Add($"declined {id} {Profile.HasBattleRequest(id)}");

        Profile.AddFriend(Profile.playerID);
        Profile.AddFriend("");
        Profile.AddFriendRequest(new() { playerId = "A", playerName = "Ann" });
        Profile.AcceptFriendRequest("A");
        Profile.AcceptFriendRequest("A");
        Profile.AddBattleRequest(new() { playerId = "A" });
        Profile.RemoveFriend("A", addToPendingRemovedList: true);
        Assert.Equal(["added A True", "accepted A", "declined A False", "removed A False"], told);
        Assert.Equal(["A"], Profile.pendingRemovedFriends);

        Profile.AddFriend("A");
        Profile.AddBattleRequest(new() { playerId = "B" });
        PvpData copy = Profile.Copy();
        Assert.Equal((0, 1, 0), (copy.pendingRemovedFriends.Count, copy.friends.Count, copy.BattleRequests.Count));
        Assert.NotSame(Profile.friends[0], copy.friends[0]);
    }

    public void Dispose() => _game.Dispose();

    void OpenFromBar(string button)
    {
        _game.Load(MorvaskController.SceneName);
        _game.RunUntil(() => Hub.curPage == MorvaskController.PageName.Base);
        _game.Run(1);
        _game.Tap(button);
        _game.Run(1);
    }

    static void WinTwoLevels()
    {
        MorvaskLevelTable levels = GameManager.instance.morvaskLevelTable;
        Player.AddPvpXP(levels.GetLevelData(1)!.xpToLevelUp + 10, levels.GetLevelData(2)!.xpToLevelUp + 10);
        Profile.coinsReceived = Coins;
        Player.Save();
    }

    void PlayToEnd()
    {
        for (int round = 0; Hub.curPage != MorvaskController.PageName.Base; round++)
        {
            Assert.True(round < 100, "The rewards never end");
            _game.Run(0.5f);
            if (MissionRewards.areShown) _game.SeeRewardsThrough();
            else if (_game.CanTap("Next")) _game.Tap("Next");
        }
    }

    /// <summary>The player has everything once, also after the save was loaded again.</summary>
    static void AssertPaidOnce()
    {
        for (int round = 0; round < 2; round++, Player.LoadData())
        {
            Assert.Equal((FirstCoins + Coins, Tokens, 1), (Player.currency, Player.rainbowCurrency, Player.freeRepaintSlots.Count));
            Assert.Equal((3, 20), (Profile.PreviousLevel, Profile.PreviousXP));
            Assert.Equal((0, 0, 0), (Profile.coinsReceived, Profile.winXPReceived, Profile.humanWinXPReceived));
        }
    }
}
