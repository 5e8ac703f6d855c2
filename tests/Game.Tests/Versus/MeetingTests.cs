using System.Net;
using Figwick.Battle;
using Figwick.Core;
using Figwick.Protocol;
using Figwick.Save;
using Figwick.Versus;
using static Figwick.Game.Tests.Hubs;
using static Figwick.Versus.MorvaskController;

namespace Figwick.Game.Tests.Versus;

/// <summary>How two players find each other from their hubs.</summary>
public sealed class MeetingTests : IDisposable
{
    readonly TwoGames _two = new() { First = { DelayOut = 0.05 }, Second = { DelayIn = 0.1, IsUneven = true } };

    public MeetingTests()
    {
        foreach (TwoGames.Seat seat in Seats)
        {
            seat.World.Activate();
            Player.instance.pvpData.PlayerName = seat == _two.First ? "TurboTofuPanda" : "DonDiscoDodo";
            Player.instance.SetTrigger("EnteredMorvask");
            Player.instance.activeParty.ForEach(figure => figure.level = 6);
        }
    }

    TwoGames.Seat[] Seats => [_two.First, _two.Second];

    public void Dispose() => _two.Dispose();

    void EnterHubs()
    {
        foreach (TwoGames.Seat seat in Seats) seat.EnterHub();
        _two.Run(1);
    }

    void AssertThatTheyMeet(BattleType type)
    {
        foreach (TwoGames.Seat seat in Seats)
        {
            seat.RunUntil(() => PreBattleController.Instance is { hasFinishedIntro: true }, 40);
            BattleDefinition battle = PreBattleController.battleDefinition!;
            Assert.Equal((type, PlayerAIType.Network, 3), (battle.type, battle.playerAIType, battle.enemyActiveParty!.Count));
        }
        Assert.Equal("DonDiscoDodo", _two.First.Ask(() => PreBattleController.battleDefinition!.enemyName));
        Assert.Single(Seats.Select(seat => seat.Ask(() => PreBattleController.battleDefinition!.arenaUID)).Distinct());
    }

    [Fact]
    public void Two_strangers_who_search_fight_each_other()
    {
        EnterHubs();
        _two.First.Tap("Online");
        _two.Run(3);
        _two.Second.Tap("Online");
        AssertThatTheyMeet(BattleType.Pvp);
    }

    [Fact]
    public void No_search_leads_back_to_somebody_who_met_the_player_and_never_began()
    {
        EnterHubs();
        SearchOneAfterTheOther();
        AssertThatTheyMeet(BattleType.Pvp);
        _two.Second.IsMute = true;
        foreach (TwoGames.Seat seat in Seats)
        {
            seat.World.Activate();
            seat.RunUntil(() => MorvaskController.instance, 180);
            seat.WaitForHub();
        }
        _two.Second.IsMute = false;
        _two.Run(2);
        SearchOneAfterTheOther();
        _two.Run(1);
        Assert.Single(_two.First.Ask(() => RoomService.instance.room!.members));

        void SearchOneAfterTheOther()
        {
            _two.Second.World.Activate();
            _two.Second.Tap("Online");
            _two.Second.RunUntil(() => RoomService.instance.room is not null);
            _two.First.World.Activate();
            _two.First.Tap("Online");
            _two.First.RunUntil(() => RoomService.instance.room is not null);
        }
    }

    [Fact]
    public void A_new_name_reaches_friends_and_opponents_whose_lines_stand()
    {
        MakeFriends();
        EnterHubs();
        _two.First.Tap("Online");
        _two.Run(2);
        _two.First.Tap("Exit");
        _two.Run(1);
        _two.First.Tap("ChangeName");
        _two.Run(1);
        _two.First.Tap("Dice");
        _two.First.Tap("SaveName");
        _two.Run(2);
        string name = _two.First.Ask(() => Player.instance.pvpData.PlayerName);
        Assert.Equal(name, _two.Second.Ask(() => Player.instance.pvpData.friends[0].name));

        foreach (TwoGames.Seat seat in Seats)
        {
            seat.World.Activate();
            seat.Tap("Online");
        }
        AssertThatTheyMeet(BattleType.Pvp);
        Assert.Equal(name, _two.Second.Ask(() => PreBattleController.battleDefinition!.enemyName));
    }

    [Fact]
    public void Who_finds_nobody_is_offered_the_computer_while_the_search_goes_on()
    {
        EnterHubs();
        _two.First.Tap("Online");
        _two.Run(9);
        Assert.False(_two.First.CanTap("FightComputer"));
        _two.Run(2);
        Assert.True(_two.First.Ask(() => PV2NetManager.Instance!.IsSearchingForMatch));
        _two.First.Tap("FightComputer");
        _two.First.RunUntil(() => PreBattleController.Instance, 20);
        Assert.False(_two.First.Ask(() => PV2NetManager.Instance!.IsSearchingForMatch));
        Assert.Equal(BattleType.PvpCpu, PreBattleController.battleDefinition!.type);
    }

    [Theory, InlineData(0), InlineData(0.03f), InlineData(0.3f), InlineData(4)]
    public void A_search_ends_at_once_whenever_the_player_leaves_it(float after)
    {
        EnterHubs();
        foreach (string way in (string[])["Exit", "Escape", "ChangePortrait"])
        {
            _two.First.Tap("Online");
            _two.Run(after);
            if (way == "Escape") _two.First.PressKey(Key.Escape);
            else _two.First.Tap(way);
            Assert.Equal(way == "ChangePortrait" ? PageName.PortraitSelector : PageName.Base, _two.First.Ask(() => Hub.curPage));
            _two.Run(2);
            Assert.Equal((false, false), _two.First.Ask(() => (PV2NetManager.Instance!.IsSearchingForMatch, PV2NetManager.Instance.InRoom)));
        }
    }

    [Fact]
    public void Who_leaves_a_search_can_begin_another_at_once()
    {
        EnterHubs();
        _two.First.Tap("Online");
        _two.Run(3);
        _two.First.Tap("Exit");
        _two.Run(1);
        // The line stands now, and the server's answer is on its way.
        _two.First.DelayIn = 0.5;
        _two.First.Tap("Online");
        _two.Run(0.1f);
        _two.First.Tap("Exit");
        _two.First.Tap("Online");
        _two.Run(4);
        Assert.Equal((PageName.Matchmaking, true), _two.First.Ask(() => (Hub.curPage, PV2NetManager.Instance!.IsSearchingForMatch)));
    }

    [Fact]
    public void Whose_line_is_lost_finds_the_hub_open()
    {
        EnterHubs();
        _two.First.Tap("Online");
        _two.Run(3);
        _two.StopServer();
        _two.Run(12);
        Assert.Equal(PageName.Base, _two.First.Ask(() => Hub.curPage));
        _two.First.Tap("Online");
        Assert.Equal(PageName.MatchmakingNoInternet, Hub.curPage);
        _two.First.Tap("FightComputer");
        _two.First.RunUntil(() => PreBattleController.Instance, 20);
    }

    /// <summary>Two friends may count to three, and press the button at the same moment.</summary>
    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4)]
    public void Two_who_begin_to_search_together_meet_soon(int seed)
    {
        (_two.First.DelayOut, _two.Second.DelayIn, _two.Second.IsUneven) = (0, 0, false);
        EnterHubs();
        foreach (TwoGames.Seat seat in Seats)
        {
            seat.World.Activate();
            seat.Seed(seat == _two.First ? seed : seed + 100);
            Hub.HandleBattleOnlineBtnClicked();
        }
        _two.First.RunUntil(() => RoomService.instance.room is { isFull: true }, atMost: 5);
    }

    void MakeFriends()
    {
        foreach (TwoGames.Seat seat in Seats)
            seat.Ask(() => Player.instance.pvpData).AddFriend(
                new FriendData { playerID = _two.Other(seat).Ask(() => Player.instance.pvpData.playerID), requestAccepted = true });
    }

    void Invite(TwoGames.Seat seat)
    {
        seat.World.Activate();
        seat.Tap("Friends");
        seat.Run(1);
        seat.Tap("Battle");
    }

    string StatusIn(TwoGames.Seat seat) => seat.Ask(() => Hub.matchmakingScreen.statusText.Text);

    /// <param name="delay">Of the friend's line in seconds, each way.</param>
    [Theory, InlineData(0.1f), InlineData(1.3f)]
    public void A_friend_accepts_an_invitation_in_the_hub(float delay)
    {
        MakeFriends();
        EnterHubs();
        _two.Second.DelayOut = _two.Second.DelayIn = delay;
        Invite(_two.First);
        _two.Second.World.Activate();
        _two.Second.RunUntil(() => Player.instance.pvpData.BattleRequests.Count == 1);
        _two.Second.Tap("Invites");
        _two.Second.Run(1);
        _two.Second.Tap("Accept");
        AssertThatTheyMeet(BattleType.PvpFriend);
    }

    /// <param name="after">So many seconds the second invites later than the first.</param>
    [Theory, InlineData(0), InlineData(0.1f), InlineData(0.2f), InlineData(0.4f)]
    public void Invitations_that_cross_end_in_one_room(float after)
    {
        MakeFriends();
        EnterHubs();
        foreach (TwoGames.Seat seat in Seats)
        {
            seat.World.Activate();
            seat.Tap("Friends");
        }
        _two.Run(1);
        _two.First.Tap("Battle");
        _two.Run(after);
        _two.Second.Tap("Battle");
        AssertThatTheyMeet(BattleType.PvpFriend);
    }

    [Fact]
    public void Who_follows_an_invitation_into_nowhere_hears_so_after_five_seconds()
    {
        MakeFriends();
        EnterHubs();
        _two.Second.World.Activate();
        Player.instance.pvpData.AddBattleRequest(new() { playerId = "FIRSTPLAYER1", roomName = "gone" });
        Player.instance.pvpData.AcceptBattleRequest("FIRSTPLAYER1");
        _two.Run(4.5f);
        Assert.StartsWith("Waiting for TurboTofuPanda", StatusIn(_two.Second));
        Assert.False(_two.Second.CanTap("Exit"));
        _two.Run(1.5f);
        Assert.StartsWith("Nobody came", StatusIn(_two.Second));
        _two.Second.PressKey(Key.Escape);
        Assert.Equal(PageName.Base, _two.Second.Ask(() => Hub.curPage));
    }

    [Fact]
    public void Friends_whose_games_dont_fit_together_hear_so_at_once()
    {
        MakeFriends();
        EnterHubs();
        Stranger friend = new Stranger(_two.Address).Identify("OLDVERSION00", version: "0.1");
        friend.Send(nameof(IRoomServer.Create), new RoomWish("OLDVERSION00_DEN", IsVisible: false, 2, [], [], null));
        friend.Await(nameof(IRoomListener.Joined));
        _two.Second.World.Activate();
        Player.instance.pvpData.AddBattleRequest(new() { playerId = "FIRSTPLAYER1", roomName = "OLDVERSION00_DEN" });
        Player.instance.pvpData.AcceptBattleRequest("FIRSTPLAYER1");
        _two.Run(1.5f);
        Assert.StartsWith("Your games are of different versions", StatusIn(_two.Second));
        friend.Await(nameof(IRoomListener.VersionsDiffer));
    }

    [Theory]
    [InlineData("decline", "DonDiscoDodo can't fight right now")]
    [InlineData("leave", "Nobody came")]
    [InlineData("no line", "Nobody came")]
    [InlineData("accept and leave", "Nobody came")]
    public void An_invitation_that_comes_to_nothing_says_so_and_can_be_left(string answer, string says)
    {
        MakeFriends();
        EnterHubs();
        Invite(_two.First);
        _two.Second.World.Activate();
        _two.Second.RunUntil(() => Player.instance.pvpData.BattleRequests.Count == 1);
        switch (answer)
        {
            case "decline": Player.instance.pvpData.DeclineBattleRequest("FIRSTPLAYER1"); break;
            case "leave": _two.Second.Cut(); break;
            case "no line": _two.First.Cut(); break;
            case "accept and leave":
                // From another scene, and the game is closed on the way to the hub.
                FriendsService.instance.Send("FIRSTPLAYER1", "BattleRequestAccepted");
                _two.Run(20);
                break;
        }
        _two.Run(1);
        Assert.StartsWith(says, StatusIn(_two.First));
        _two.First.Tap("Exit");
        Assert.Equal(PageName.Base, _two.First.Ask(() => Hub.curPage));
        _two.Run(1);
        Assert.False(_two.First.Ask(() => PV2NetManager.Instance!.InRoom));
    }

    [Fact]
    public void Who_thinks_again_after_a_refusal_can_invite_back()
    {
        MakeFriends();
        EnterHubs();
        Invite(_two.First);
        _two.Second.World.Activate();
        _two.Second.RunUntil(() => Player.instance.pvpData.BattleRequests.Count == 1);
        Assert.False(_two.First.Ask(() => Hub.inviteMenuBtn.Enabled));
        _two.Second.Ask(() => Player.instance.pvpData).DeclineBattleRequest("FIRSTPLAYER1");
        _two.Run(1);
        Invite(_two.Second);
        _two.First.Tap("Exit");
        _two.First.AcceptInvitation(() => Player.instance.pvpData.BattleRequests.Count == 1);
        AssertThatTheyMeet(BattleType.PvpFriend);
    }

    [Fact]
    public void A_withdrawn_invitation_is_withdrawn_on_both_sides()
    {
        MakeFriends();
        EnterHubs();
        Invite(_two.First);
        _two.Second.World.Activate();
        _two.Second.RunUntil(() => Player.instance.pvpData.BattleRequests.Count == 1);
        _two.First.PressKey(Key.Escape);
        _two.Run(0.5f);
        Assert.Empty(_two.Second.Ask(() => Player.instance.pvpData.BattleRequests));

        // Now the invitation is withdrawn before it was even sent.
        Invite(_two.First);
        _two.First.PressKey(Key.Escape);
        _two.Run(2);
        Assert.Empty(_two.Second.Ask(() => Player.instance.pvpData.BattleRequests));
    }

    [Fact]
    public void An_invitation_that_ended_while_the_friend_had_no_line_is_gone_when_they_are_back()
    {
        MakeFriends();
        EnterHubs();
        Invite(_two.First);
        _two.Second.World.Activate();
        _two.Second.RunUntil(() => Player.instance.pvpData.BattleRequests.Count == 1);
        _two.Second.Cut();
        _two.Run(5);
        Assert.Empty(_two.Second.Ask(() => Player.instance.pvpData.BattleRequests));
    }

    [Fact]
    public void An_invitation_goes_out_again_when_only_the_line_to_friends_broke()
    {
        MakeFriends();
        EnterHubs();
        Invite(_two.First);
        _two.Second.World.Activate();
        _two.Second.RunUntil(() => Player.instance.pvpData.BattleRequests.Count == 1);
        _two.First.CutFriends();
        _two.Run(1);
        Assert.Empty(_two.Second.Ask(() => Player.instance.pvpData.BattleRequests));
        _two.Second.RunUntil(() => Player.instance.pvpData.BattleRequests.Count == 1);
        _two.Second.Tap("Invites");
        _two.Second.Run(1);
        _two.Second.Tap("Accept");
        AssertThatTheyMeet(BattleType.PvpFriend);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Only_who_was_heard_near_by_can_invite_a_stranger(bool isNear)
    {
        var place = new IPEndPoint(IPAddress.Parse("127.255.255.255"), NearbyTests.FreePort());
        foreach (TwoGames.Seat seat in Seats) seat.Ask(() => PV2NetNetworkDiscovery.place = isNear ? place : null);
        EnterHubs();
        // A network that loses some of what is said makes nobody a stranger.
        _two.First.Ask(() => Hub.networkDiscoveryServer).StopBroadcast();
        _two.Run(3);
        FriendData second = _two.Second.Ask(() => Player.instance.pvpData.MyFriendData());
        _two.First.Ask(() => Hub).InviteToBattle(second, isLocal: true);
        _two.Run(3);
        Assert.StartsWith(isNear ? "Waiting for DonDiscoDodo" : "DonDiscoDodo can't fight right now", StatusIn(_two.First));
        Assert.Equal(isNear ? ["TurboTofuPanda"] : [],
            _two.Second.Ask(() => Player.instance.pvpData.BattleRequests.ConvertAll(request => request.GetPlayer().NameOrCode)));
    }

    [Fact]
    public void Two_near_by_without_a_server_read_that_one_is_missing()
    {
        var place = new IPEndPoint(IPAddress.Parse("127.255.255.255"), NearbyTests.FreePort());
        foreach (TwoGames.Seat seat in Seats)
        {
            seat.World.Activate();
            PV2NetNetworkDiscovery.place = place;
            ServerAddress.Remembered = "";
        }
        EnterHubs();
        _two.First.Tap("Nearby");
        _two.Run(2);
        _two.First.Tap("Battle");
        _two.Run(1);
        Assert.StartsWith("Players meet on a server", StatusIn(_two.First));
    }

    [Fact]
    public void Who_leaves_just_as_their_friend_comes_can_invite_them_again_at_once()
    {
        MakeFriends();
        EnterHubs();
        Invite(_two.First);
        _two.Second.World.Activate();
        _two.Second.RunUntil(() => Player.instance.pvpData.BattleRequests.Count == 1);
        // The first one hasn't heard yet that the second is there.
        _two.First.DelayIn = 0.5;
        Player.instance.pvpData.AcceptBattleRequest("FIRSTPLAYER1");
        _two.Second.RunUntil(() => RoomService.instance.room is not null);
        _two.First.PressKey(Key.Escape);
        _two.Run(1);
        Assert.StartsWith("Nobody came", StatusIn(_two.Second));
        Invite(_two.First);
        _two.Run(1);
        Assert.Single(_two.Second.Ask(() => Player.instance.pvpData.BattleRequests));
    }

    [Fact]
    public void An_opponent_who_leaves_between_match_and_start_leaves_the_hub_open()
    {
        EnterHubs();
        foreach (TwoGames.Seat seat in Seats)
        {
            seat.World.Activate();
            seat.Tap("Online");
        }
        _two.First.World.Activate();
        _two.First.RunUntil(() => !Hub.exitBtn.Enabled || PV2NetManager.otherNetworkPlayer is not null, 30);
        _two.Second.Cut();
        _two.Run(25);
        Assert.Equal(SceneName, _two.First.Ask(() => Scenes.ActiveName));
        Assert.True(_two.First.CanTap("Exit"));
    }

    [Fact]
    public void Everybody_works_out_the_same_number_from_a_code() =>
        Assert.Equal((1099313834, 371857150), (MatchmakingScreen.HashOf("abc"), MatchmakingScreen.HashOf("")));
}
