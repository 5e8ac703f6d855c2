using Figwick.Battle;
using Figwick.Core;
using Figwick.Save;
using Figwick.Versus;

namespace Figwick.Game.Tests;

/// <summary>From the search to the battle, in two games.</summary>
public sealed class TeamChoiceTests : IDisposable
{
    readonly TwoGames _two = new() { First = { DelayOut = 0.05 }, Second = { DelayIn = 0.1, IsUneven = true } };

    public void Dispose() => _two.Dispose();

    TwoGames.Seat[] Seats => [_two.First, _two.Second];

    static T In<T>(TwoGames.Seat seat, Func<T> ask)
    {
        seat.World.Activate();
        return ask();
    }

    void Meet()
    {
        foreach (TwoGames.Seat seat in Seats)
        {
            seat.World.Activate();
            Player.instance.activeParty.ForEach(figure => figure.level = 6);
            seat.Load("Test/Dev/MultiplayerHub");
            seat.Tap("Connect");
            seat.RunUntil(() => seat.CanTap("Search"));
            seat.Tap("Search");
        }
        foreach (TwoGames.Seat seat in Seats) seat.RunUntil(() => PreBattleController.Instance is { hasFinishedIntro: true }, atMost: 20);
    }

    [Fact]
    public void Both_choose_against_one_clock_and_who_has_not_chosen_gets_a_team_by_chance()
    {
        Meet();
        float[] left = [.. Seats.Select(seat => In(seat, () => PV2NetCountdownTimer.Instance!.countdown))];
        Assert.InRange(left[0], 20, 30);
        Assert.InRange(left[0] - left[1], -0.2, 0.2);
        Assert.All(Seats, seat => Assert.Equal(3, In(seat, () => PV2NetManager.otherNetworkPlayer!.Figures.Count)));

        _two.First.Drag("PlayerBar/Slot2", "CenterArrow");
        _two.Run(left[0] - 1);
        Assert.All(Seats, seat => Assert.False(In(seat, () => PV2NetManager.myNetworkPlayer!.battleReady)));
        _two.Run(2);
        Assert.All(Seats, seat => Assert.True(In(seat, () => PV2NetManager.myNetworkPlayer!.battleReady && Player.instance.activeTeam.Count == 3)));
        int[] sent = In(_two.First, () => Player.instance.activeTeam.Select(figure => figure.characterDefinition.uid).ToArray());
        Assert.Equal(sent, In(_two.Second, () => PV2NetManager.otherNetworkPlayer!.Team.Select(figure => figure.characterDefinition.uid)));
    }

    [Fact]
    public void After_Go_one_may_still_turn_back()
    {
        Meet();
        _two.First.Drag("PlayerBar/Slot1", "CenterArrow");
        _two.First.Tap("GoButton");
        _two.Run(0.5f);
        Assert.True(In(_two.Second, () => PV2NetManager.otherNetworkPlayer!.battleReady));
        _two.First.Replace(MorvaskController.SceneName, "Test/Empty");
        _two.First.Tap("Exit");
        _two.First.RunUntil(() => Scenes.ActiveName == MorvaskController.SceneName, atMost: 3);
        Assert.Null(In(_two.Second, () => PV2NetManager.otherNetworkPlayer));
    }

    /// <summary>What a changed game could send in place of a party, a team or a word.</summary>
    [Theory]
    [InlineData("Party", new int[0], true)]
    [InlineData("Team", new[] { 0, 0 }, true)]
    [InlineData("Team", new[] { 7 }, true)]
    [InlineData("Team", new int[0], true)]
    [InlineData("Team", new[] { 2, 0 }, false)]
    [InlineData("Rank", new[] { 2 }, false)]
    public void Who_cannot_be_fought_is_left_alone(string property, int[] places, bool isLeft)
    {
        Meet();
        In(_two.Second, () =>
        {
            PV2NetManager.SetPlayerProperties((property, SerializationUtility.SerializeToBytes(places.ToList())));
            PV2NetManager.myNetworkPlayer!.view.Call("UpdateBattleReady", Delivery.Others, "never", 5);
            return true;
        });
        _two.Run(0.5f);
        Assert.Equal(isLeft, In(_two.First, () => PV2NetManager.otherNetworkPlayer is null));
    }
}
