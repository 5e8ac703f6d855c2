/*
 * Plays two games against each other from the search for an opponent, through the choice of teams,
 * to the battle or back to the hub. Meet brings both past the intro of the choice, and the tests
 * go on from there, except the one that starts in the developers' hub. Stepping either seat steps
 * both, so waiting for one also moves the other on. The game's state is static and belongs to the
 * active world, so it is read through Ask, which activates the right one first.
 */
using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;
using Figwick.Versus;

namespace Figwick.Game.Tests.Versus;

/// <summary>From the search to the battle, in two games.</summary>
public sealed class TeamChoiceTests : IDisposable
{
    /// <summary>
    /// What First says takes 0.05 s to go out and 0.1 s more to reach Second, about 0.15 s in all.
    /// Second's frames last one to six ticks, by dice with a fixed seed, so that runs repeat.
    /// </summary>
    readonly TwoGames _two = new() { First = { DelayOut = 0.05 }, Second = { DelayIn = 0.1, IsUneven = true } };

    public void Dispose() => _two.Dispose();

    TwoGames.Seat[] Seats => [_two.First, _two.Second];

    void Meet()
    {
        foreach (TwoGames.Seat seat in Seats)
        {
            // Must come before Player.instance is used, or the changes would go to the other
            // game's player.
            seat.World.Activate();
            Player.instance.activeParty.ForEach(figure => figure.level = 6);
            Player.instance.pvpData.PlayerName = "TurboTofuPanda";
            Player.instance.SetTrigger("EnteredMorvask");
            seat.EnterHub();
            seat.Tap("Online");
        }
        // Needs a loop of its own: until Second has tapped Online too, First has nobody to meet.
        foreach (TwoGames.Seat seat in Seats) seat.RunUntil(() => PreBattleController.Instance is { hasFinishedIntro: true }, atMost: 20);
    }

    [Fact]
    public void The_developers_hub_leads_to_a_plain_battle()
    {
        foreach (TwoGames.Seat seat in Seats)
        {
            seat.World.Activate();
            seat.Load("Test/Dev/MultiplayerHub");
            seat.Tap("Connect");
            seat.RunUntil(() => seat.CanTap("Search"));
            seat.Tap("Search");
        }
        _two.ChooseTeams();
        Assert.All(Seats, seat => Assert.Equal(
            (BattleType.Normal, PlayerAIType.Network),
            seat.Ask(() => (BattleController.battleDefinition!.type, BattleController.battleDefinition.playerAIType))));
        _two.FightOut();
        // A new PvpData holds the rating that a player begins with, so this shows that the battle
        // hasn't moved it.
        Assert.All(Seats, seat => Assert.Equal(
            (false, new PvpData().skillRating),
            seat.Ask(() => (PV2NetManager.Instance!.InRoom, Player.instance.pvpData.skillRating))));
    }

    [Fact]
    public void Both_choose_against_one_clock_and_who_has_not_chosen_gets_a_team_by_chance()
    {
        Meet();
        float[] left = [.. Seats.Select(seat => seat.Ask(() => PV2NetCountdownTimer.Instance!.countdown))];
        Assert.InRange(left[0], 20, 30);
        Assert.InRange(left[0] - left[1], -0.2, 0.2);
        Assert.All(Seats, seat => Assert.Equal(3, seat.Ask(() => PV2NetManager.otherNetworkPlayer!.Figures.Count)));

        _two.First.Drag("PlayerBar/Slot2", "CenterArrow");
        // With 25 s left this plays 24 s. The clocks differ by 0.2 s at most, so Second has at
        // least 0.8 s left and time hasn't run out for either.
        _two.Run(left[0] - 1);
        Assert.All(Seats, seat => Assert.False(seat.Ask(() => PV2NetManager.myNetworkPlayer!.battleReady)));
        foreach (TwoGames.Seat seat in Seats) seat.RunUntil(() => BattleController.instance is { isBattleRunning: true }, atMost: 20);
        foreach (TwoGames.Seat seat in Seats)
        {
            int[] sent = seat.Ask(() => Kinds(Player.instance.activeTeam));
            Assert.Equal(3, sent.Length);
            Assert.Equal(sent, _two.Other(seat).Ask(() => Kinds(BattleController.battleDefinition!.enemyTeam)));
        }
        // Two seeds that were never set would be equal as well, so 0 is ruled out first.
        Assert.NotEqual(0, _two.First.Ask(() => PV2NetManager.LastSeed));
        Assert.Equal(_two.First.Ask(() => PV2NetManager.LastSeed), _two.Second.Ask(() => PV2NetManager.LastSeed));

        static int[] Kinds(List<Character> team) => [.. team.Select(figure => figure.characterDefinition.uid)];
    }

    /// <param name="within">So many seconds after one leaves, both are in the hub.</param>
    [Theory, InlineData("exit", 3), InlineData("cut", 3), InlineData("silence", 12)]
    public void Until_the_battle_begins_one_may_leave_and_the_other_is_led_back(string way, float within)
    {
        Meet();
        _two.First.Drag("PlayerBar/Slot1", "CenterArrow");
        _two.First.Tap("GoButton");
        _two.Run(0.5f);
        Assert.True(_two.Second.Ask(() => PV2NetManager.otherNetworkPlayer!.battleReady));
        // A silent line only counts as ended after 8 s, which is why that case gets 12 s and the
        // others 3.
        if (way == "exit") _two.First.Tap("Exit");
        else if (way == "cut") _two.First.Cut();
        else _two.First.IsSilent = true;
        foreach (TwoGames.Seat seat in Seats) seat.RunUntil(() => MorvaskController.instance is not null, within);
        Assert.All(Seats, seat => Assert.False(seat.Ask(() => PV2NetManager.Instance!.InRoom)));
        Assert.True(_two.Second.Ask(() => SceneObject.FindComponent<DepartureNotice>()));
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
        _two.Second.Ask(() =>
        {
            // Second has three figures, so 7 is no place among them and { 0, 0 } names one twice,
            // while { 2, 0 } is a proper choice.
            PV2NetManager.SetPlayerProperties((property, SerializationUtility.SerializeToBytes(places.ToList())));
            // Goes out in all cases, so those that expect no departure also show that these odd
            // arguments don't cause one.
            PV2NetManager.myNetworkPlayer!.view.Call("UpdateBattleReady", Delivery.Others, "never", 5);
            return true;
        });
        _two.Run(0.5f);
        Assert.Equal(isLeft, _two.First.Ask(() => PV2NetManager.otherNetworkPlayer is null));
        string? told = _two.First.Ask(() => SceneObject.FindComponent<DepartureNotice>()?.text.Text);
        Assert.Equal(isLeft ? "TurboTofuPanda can't fight right now" : null, told);
    }
}
