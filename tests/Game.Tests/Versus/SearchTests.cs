/*
 * Checks the search for an opponent: its steps and their timing, two players meeting, rivals who
 * never begin, and giving up. Connect readies a seat and returns its manager. The tests then
 * activate a seat's world before they start its search, since static members follow the active
 * world. OnMatchFound handlers count the meetings across both games. Strangers are bare lines to
 * the server that take up rooms without being games.
 */
using System.Net;
using Figwick.Protocol;
using Figwick.Save;
using Figwick.Versus;

namespace Figwick.Game.Tests.Versus;

public sealed class SearchTests : IDisposable
{
    /// <summary>In seconds, whatever others do.</summary>
    const double LongestSearch = 60;

    /// <summary>
    /// xUnit makes a new instance of the class for each case, so no case inherits rooms or players
    /// from another.
    /// </summary>
    readonly TwoGames _two = new();

    public void Dispose() => _two.Dispose();

    /// <summary>
    /// The level goes to the whole active party before connecting, and shows up in the search as
    /// C0: level 20 searches from 12 to 28, or from 15 to 25. Connecting the second seat activates
    /// its world, so tests switch back before the first one searches.
    /// </summary>
    static PV2NetManager Connect(TwoGames.Seat seat, int level = 20)
    {
        seat.World.Activate();
        Player.instance.activeParty.ForEach(figure => figure.level = level);
        PV2NetManager net = PV2NetManager.Instance!;
        net.Connect(Player.instance.pvpData.playerID);
        seat.RunUntil(() => net.IsConnectedToMaster);
        return net;
    }

    [Fact]
    public void A_search_widens_waits_in_a_room_of_its_own_and_begins_anew()
    {
        PV2NetManager net = Connect(_two.First);
        double start = _two.Now;
        List<(double At, string What)> steps = [];
        // The search is followed through its log. What counts is the text after the last " - " and
        // before the next " | "; a line without either is kept whole.
        Log.Written += line =>
        {
            if (line.Text.Contains("SearchForMatch] - ") || line.Text.StartsWith("Created a Room"))
                steps.Add((_two.Now - start, line.Text.Split(" - ")[^1].Split(" | ")[0]));
        };
        net.StartSearchingForMatch();
        _two.First.RunUntil(() => steps.Count == 5, atMost: 18);
        const string First = "C1 >= 2400 AND C1 <= 2600 AND C0 >= 12 AND C0 <= 28";
        Assert.Equal(
            [First, "C0 >= 15 AND C0 <= 25", "Created a Room for Matchmaking", "C0 >= 12 AND C0 <= 28", First], steps.ConvertAll(step => step.What));
        // Each entry is a step and the seconds since the one before: the narrower levels are tried
        // after 2, a room is opened at once, and after 10 more the search goes on. Nothing may
        // come early, or more than 0.1 late.
        foreach ((int step, double after) in (ReadOnlySpan<(int, double)>)[(1, 2), (2, 0), (3, 10)])
            Assert.InRange(steps[step].At - steps[step - 1].At, after, after + 0.1);
        Assert.False(net.InRoom);
    }

    /// <param name="headStart">In seconds, of one search before the other.</param>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0, 0.1, 0.1)]
    [InlineData(1, 0.1, 0)]
    [InlineData(5, 0, 0.1)]
    [InlineData(11.95, 0.05, 0.1)]
    [InlineData(13, 0.05, 0.05)]
    public void Two_who_search_meet_once(double headStart, double firstDelay, double secondDelay)
    {
        (_two.First.DelayOut, _two.Second.DelayIn) = (firstDelay, secondDelay);
        // Levels 20 and 17 lie 3 apart, within the 5 that the narrower search allows.
        PV2NetManager[] nets = [Connect(_two.First), Connect(_two.Second, level: 17)];
        // Shared by both games, so Assert.Single below means that just one of the two raises
        // OnMatchFound.
        List<PV2NetPlayer> found = [];
        foreach (PV2NetManager net in nets)
            net.OnMatchFound += opponent =>
            {
                found.Add(opponent);
                PV2NetManager.SendPrepareForBattle();
            };

        _two.First.World.Activate();
        nets[0].StartSearchingForMatch();
        // The first search opens its room after about 2 seconds and leaves it after about 12. So 0
        // and 1 fall before the room, 5 within its life, 11.95 right before its end and 13 after
        // it.
        _two.Run((float)headStart);
        _two.Second.World.Activate();
        _two.Second.Seed(2);
        nets[1].StartSearchingForMatch();
        _two.Second.RunUntil(() => found.Count > 0, atMost: 40);
        // Time for a surplus match to show up, and for both games to end their search.
        _two.Run(1);
        Assert.Single(found);
        Assert.All(nets, net => Assert.True(net.InRoom && !net.IsSearchingForMatch));
    }

    [Fact]
    public void Two_who_fight_short_battles_meet_again()
    {
        const float ShortBattle = 25;
        PV2NetManager[] nets = [Connect(_two.First), Connect(_two.Second)];
        int found = 0;
        foreach (PV2NetManager net in nets)
            net.OnMatchFound += _ =>
            {
                found++;
                PV2NetManager.SendPrepareForBattle();
            };
        for (int battle = 1; battle <= 3; battle++)
        {
            Do(_two.First, net => net.StartSearchingForMatch());
            // Long enough for the first player to be waiting in a room of its own, which opens
            // after about 2 seconds.
            _two.Run(3);
            Do(_two.Second, net => net.StartSearchingForMatch());
            // Equality, not "at least": a match reported twice would carry the count past the
            // battle's number.
            _two.Second.RunUntil(() => found == battle, atMost: 40);
            _two.Run(ShortBattle);
            Do(_two.Second, _ => PV2NetManager.LeaveRoom());
            Do(_two.First, _ => PV2NetManager.LeaveRoom());
            _two.Run(1);
        }

        static void Do(TwoGames.Seat seat, Action<PV2NetManager> deed)
        {
            seat.World.Activate();
            deed(PV2NetManager.Instance!);
        }
    }

    [Fact]
    public void Who_finds_a_room_whose_owner_has_gone_searches_on()
    {
        PV2NetManager first = Connect(_two.First), second = Connect(_two.Second, level: 17);
        _two.First.World.Activate();
        first.StartSearchingForMatch();
        _two.First.RunUntil(() => first.InRoom);
        // A silent line drops messages both ways, so the owner can neither leave nor answer, while
        // its room is still there to be found.
        _two.First.IsSilent = true;
        _two.Second.World.Activate();
        second.StartSearchingForMatch();
        _two.Second.RunUntil(() => RoomService.instance.room is { isFull: true });
        // C0 tells whose room it is: the silent owner's has 20, so 17 means that the second player
        // has moved on to one it opened itself.
        _two.Second.RunUntil(() => RoomService.instance.room?.properties["C0"] is 17, atMost: 40);
    }

    /// <summary>
    /// The first two both open rooms; they differ once a visitor leaves. WaitsForEver then stays
    /// where it is, while the others leave too and open or enter another room.
    /// </summary>
    public enum Manner { WaitsForEver, OpensAnewRoomEachTime, EntersEachRoom }

    /// <param name="many">How many other players search too. Each has a code of its own, but all are in one place.</param>
    [Theory]
    [InlineData(2, Manner.WaitsForEver)]
    [InlineData(10, Manner.OpensAnewRoomEachTime)]
    [InlineData(10, Manner.EntersEachRoom)]
    public void Two_who_search_meet_although_somebody_else_never_begins(int many, Manner manner)
    {
        // Set only while the strangers are made and first act, then set back, so that they come
        // from another place than the two players.
        _two.Place = IPAddress.Parse("192.0.2.1");
        List<Stranger> strangers = [.. Enumerable.Range(0, many).Select(i => new Stranger(_two.Address).Identify($"STRANGER{i:0000}"))];
        // Strangers who are in a room now. The others ask for one at each turn.
        HashSet<Stranger> busy = [];
        // Before the players connect, so that the strangers' rooms are there first.
        strangers.ForEach(Pester);
        _two.Place = IPAddress.Loopback;
        PV2NetManager[] nets = [Connect(_two.First), Connect(_two.Second)];
        int found = 0;
        foreach (PV2NetManager net in nets) net.OnMatchFound += _ => found++;
        _two.Second.World.Activate();
        _two.Second.Seed(2);
        foreach (TwoGames.Seat seat in (TwoGames.Seat[])[_two.First, _two.Second])
        {
            seat.World.Activate();
            PV2NetManager.Instance!.StartSearchingForMatch();
        }
        double start = _two.Now;
        while (found == 0)
        {
            Assert.True(_two.Now < start + LongestSearch, "They don't meet");
            _two.Run(0.2f);
            strangers.ForEach(Pester);
            _two.Settle();
        }

        void Pester(Stranger one)
        {
            // The Pong marks the end of what the server had to say so far, so the loop takes in
            // all earlier news without waiting on a clock.
            one.Send(nameof(IServer.Ping), 1.0);
            while (one.AwaitNext() is var message && message.Name != nameof(IListener.Pong))
            {
                if (message.Name == nameof(IRoomListener.Joined)) busy.Add(one);
                if (message.Name != nameof(IRoomListener.MemberLeft) || manner == Manner.WaitsForEver) continue;
                one.Send(nameof(IRoomServer.Leave));
                busy.Remove(one);
            }
            // One room at a time. Who failed to get into one isn't busy, and so tries again at the
            // next turn.
            if (busy.Contains(one)) return;
            // The opened room has C0 20 and C1 2500, in the middle of the players' first search,
            // which makes it as tempting as can be.
            if (manner == Manner.EntersEachRoom) one.Send(nameof(IRoomServer.JoinRandom), "", 2);
            else one.Send(
                nameof(IRoomServer.Create), new RoomWish(null, IsVisible: true, 2, [], new() { ["C0"] = 20, ["C1"] = 2500 }, null));
        }
    }

    [Theory, InlineData(0), InlineData(0.03), InlineData(5)]
    public void A_search_can_be_given_up_at_any_moment(float after)
    {
        _two.First.DelayOut = 0.1;
        PV2NetManager net = Connect(_two.First);
        int canceled = 0;
        net.SearchForMatchCanceled += () => canceled++;
        net.StartSearchingForMatch();
        // Messages leave 0.1 seconds late, so at 0 and 0.03 the first request is still on its way;
        // at 5 the search has a room of its own.
        _two.Run(after);
        net.CancelSearchingForMatch();
        // The second call must change nothing: the event is counted once. The 5 seconds after it
        // let late answers arrive, which mustn't revive the search.
        net.CancelSearchingForMatch();
        _two.Run(5);
        Assert.Equal((1, false, true), (canceled, net.IsSearchingForMatch, net.IsConnectedToMaster));

        // One that loses its connection is over as well.
        net.StartSearchingForMatch();
        _two.First.Cut();
        _two.Run(1);
        Assert.Equal((2, false), (canceled, net.IsSearchingForMatch));
    }
}
