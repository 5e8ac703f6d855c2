using Figwick.Battle;
using Figwick.Core;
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

    static T In<T>(TwoGames.Seat seat, Func<T> ask)
    {
        seat.World.Activate();
        return ask();
    }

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
        Assert.Equal("DonDiscoDodo", In(_two.First, () => PreBattleController.battleDefinition!.enemyName));
        Assert.Single(Seats.Select(seat => In(seat, () => PreBattleController.battleDefinition!.arenaUID)).Distinct());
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
    public void Who_finds_nobody_is_offered_the_computer_while_the_search_goes_on()
    {
        EnterHubs();
        _two.First.Tap("Online");
        _two.Run(9);
        Assert.False(_two.First.CanTap("FightComputer"));
        _two.Run(2);
        Assert.True(In(_two.First, () => PV2NetManager.Instance!.IsSearchingForMatch));
        _two.First.Tap("FightComputer");
        _two.First.RunUntil(() => PreBattleController.Instance, 20);
        Assert.False(In(_two.First, () => PV2NetManager.Instance!.IsSearchingForMatch));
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
            Assert.Equal(way == "ChangePortrait" ? PageName.PortraitSelector : PageName.Base, In(_two.First, () => Hub.curPage));
            _two.Run(2);
            Assert.Equal((false, false), In(_two.First, () => (PV2NetManager.Instance!.IsSearchingForMatch, PV2NetManager.Instance.InRoom)));
        }
    }

    [Fact]
    public void Whose_line_is_lost_finds_the_hub_open()
    {
        EnterHubs();
        _two.First.Tap("Online");
        _two.Run(3);
        _two.StopServer();
        _two.Run(12);
        Assert.Equal(PageName.Base, In(_two.First, () => Hub.curPage));
        _two.First.Tap("Online");
        Assert.Equal(PageName.MatchmakingNoInternet, Hub.curPage);
        _two.First.Tap("FightComputer");
        _two.First.RunUntil(() => PreBattleController.Instance, 20);
    }
}
