/*
 * Runs two games against one server and checks rooms, calls between views, the shared clock, the
 * countdown and lost connections. Both games live in one process, so static members such as
 * RoomService.instance speak for the world that was activated last. On switches to a seat and
 * hands back its service, which a test can keep while it turns to the other seat. Time passes only
 * as the tests run the games, which lets them check delays to a fraction of a second.
 */
using Figwick.Save;
using Figwick.Versus;

namespace Figwick.Game.Tests.Versus;

public class RoomTests
{
    const string Prefab = "Prefabs/PV2Net/PV2NetPlayerPrefab";

    [Fact]
    public void Two_players_meet_in_a_room_and_see_the_same_things()
    {
        using var two = new TwoGames { First = { DelayOut = 0.05 }, Second = { DelayIn = 0.1, IsUneven = true } };
        TwoGames.Connect(two.Second);
        RoomService rooms = TwoGames.Connect(two.First);
        rooms.CreateRoom(TwoGames.Room, new() { maxPlayers = 2, properties = { ["BattleArenaUid"] = 3 }, expectedUser = "SECONDPLAYER" });
        two.First.RunUntil(() => rooms.room is not null);
        // Created while the first player is still alone, so the second must get it on joining, not
        // as a live event.
        NetworkView early = rooms.Create(Prefab);
        List<string> heardByFirst = Listen(early);

        rooms = On(two.Second);
        rooms.JoinRoom(TwoGames.Room);
        two.Second.RunUntil(() => rooms.room is { isFull: true } && Copy(early) is not null);
        Assert.Equal(3, rooms.room!.properties["BattleArenaUid"]);
        Assert.Equal("FIRSTPLAYER1", Copy(early)!.owner!.userId);
        List<string> heardBySecond = Listen(Copy(early)!);

        On(two.First);
        // Delivery.All is heard by the sender at once, before any time passes, while AllViaServer
        // comes back to the sender in the server's order. The first player's messages leave 0.05
        // seconds late, so "four", though called last, reaches the server before "one", "two" and
        // "three".
        early.Call("one", Delivery.All, 1, "a", true);
        Assert.Equal(["one 1 a True by 1"], heardByFirst);
        early.Call("two", Delivery.AllViaServer, 2.5f);
        early.Call("three", Delivery.Others);
        On(two.Second);
        Copy(early)!.Call("four", Delivery.AllViaServer);
        two.Run(1);
        Assert.Equal(["one 1 a True by 1", "four by 2", "two 2.5 by 1"], heardByFirst);
        Assert.Equal(["four by 2", "one 1 a True by 1", "two 2.5 by 1", "three by 1"], heardBySecond);

        // Kept in a variable because the next line activates the first player's world.
        RoomService other = On(two.Second);
        On(two.First).LeaveRoom();
        two.Second.RunUntil(() => other.room!.localMember.isMasterClient && Copy(early) is null);
    }

    [Fact]
    public void Both_count_by_the_clock_of_a_server_that_is_younger_than_the_game()
    {
        using var two = new TwoGames();
        two.First.World.Activate();
        _ = PV2NetManager.Instance;
        // The server's clock begins with its first player.
        two.Run(5);
        (RoomService first, RoomService second) = two.MeetInRoom();
        two.Run(1);
        // The games have run for more than six seconds by now, but the server's clock only since
        // the players met.
        Assert.InRange(On(two.First).serverTime, 1, 2);
        Assert.InRange(first.serverTime - On(two.Second).serverTime, -0.1, 0.1);
    }

    [Fact]
    public void A_countdown_begins_full_and_runs_evenly_on_a_server_that_has_run_for_a_year()
    {
        using var two = new TwoGames();
        two.MeetInRoom();
        // A year is 31,536,000 seconds, where neighbouring floats lie 2 apart. A time rounded to
        // float there couldn't show the half-second steps checked below.
        two.PassDays(365);
        // Until both have asked for the time again.
        two.Run(4);
        On(two.First);
        PV2NetCountdownTimer.Create();
        float atFirst = 0;
        // Subscribed before Begin, so that the countdown is read at the very moment the start time
        // arrives.
        RoomService.instance.RoomPropertiesChanged += _ => atFirst = PV2NetCountdownTimer.Instance!.countdown;
        PV2NetCountdownTimer.Begin();
        two.Run(1);
        Assert.InRange(atFirst, 28, 30);
        foreach (TwoGames.Seat seat in (TwoGames.Seat[])[two.First, two.Second])
        {
            On(seat);
            PV2NetCountdownTimer timer = PV2NetCountdownTimer.Instance!;
            float before = timer.countdown;
            two.Run(0.5f);
            Assert.InRange(before - timer.countdown, 0.4f, 0.6f);
        }
    }

    [Theory, InlineData(-1000), InlineData(1000)]
    public void An_opponent_with_a_changed_game_leaves_neither_less_time_nor_more(float shift)
    {
        using var two = new TwoGames();
        two.MeetInRoom();
        On(two.First);
        PV2NetCountdownTimer.Create();
        // Taken at its word, a start 1000 seconds ago would leave no time, and one 1000 seconds
        // ahead far more than the full 30.
        PV2NetManager.SetRoomProperty("PreBattleStartTime", PV2NetManager.ServerTime + shift);
        two.Run(1);
        On(two.Second);
        Assert.InRange(PV2NetCountdownTimer.Instance!.countdown, 24, 30);
    }

    [Fact]
    public void A_lost_line_is_told_on_both_sides()
    {
        using var two = new TwoGames();
        (RoomService first, RoomService second) = two.MeetInRoom();

        two.First.IsSilent = true;
        // SlowLine gives up a silent line after 8 seconds: at 7 both still see a full room, at 9
        // the first is cut off and the second is alone.
        two.Run(7);
        Assert.True(first.room is { isFull: true } && second.room is { isFull: true });
        two.Run(2);
        Assert.False(first.isConnected);
        Assert.Single(second.room!.members);
        two.StopServer();
        two.Run(0.1f);
        Assert.False(second.isConnected);
    }

    /// <summary>From now on the test speaks of that player's game.</summary>
    static RoomService On(TwoGames.Seat seat)
    {
        seat.World.Activate();
        return RoomService.instance;
    }

    /// <summary>
    /// Each game has its own objects, so the counterpart is found by id. Null before it has arrived
    /// and after it is gone.
    /// </summary>
    static NetworkView? Copy(NetworkView view) => SceneObject.FindComponents<NetworkView>().Find(one => one.id == view.id);

    static List<string> Listen(NetworkView view)
    {
        List<string> heard = [];
        // A call "one" with 1, "a" and true from actor 1 becomes "one 1 a True by 1". The list
        // goes on filling after it is returned.
        view.Called += call => heard.Add(string.Join(' ', [call.Message, .. call.Arguments, "by", call.Sender.actorNumber]));
        return heard;
    }
}
