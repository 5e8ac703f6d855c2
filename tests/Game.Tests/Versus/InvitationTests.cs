using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Save;
using Figwick.Versus;

namespace Figwick.Game.Tests.Versus;

/// <summary>One player calls, and the other one comes.</summary>
public sealed class InvitationTests : IDisposable
{
    const string Caller = "FIRSTPLAYER1", Called = "SECONDPLAYER";

    readonly TwoGames _two = new();

    public void Dispose() => _two.Dispose();

    [Theory]
    [InlineData("Street")]
    [InlineData("Shop")]
    [InlineData("Battle")]
    public void A_friend_follows_an_invitation_from_what_they_are_doing_into_one_room(string place)
    {
        Prepare(_two.First, "Ann", Called, "Bob");
        Prepare(_two.Second, "Bob", Caller, "Ann");
        _two.Second.GoTo(place);
        _two.Second.Run(1);
        Invite();
        ReadInvitation();
        _two.Second.Tap("Confirm");
        foreach (TwoGames.Seat seat in (TwoGames.Seat[])[_two.Second, _two.First])
        {
            seat.World.Activate();
            seat.RunUntil(() => RoomService.instance.room is { isFull: true }, 20);
        }
    }

    [Fact]
    public void A_lost_answer_leaves_no_invitation_behind()
    {
        Prepare(_two.First, "Ann", Called, "Bob");
        Prepare(_two.Second, "Bob", Caller, "Ann");
        _two.Second.GoTo("Shop");
        _two.Second.Run(1);
        Invite();
        ReadInvitation();
        _two.First.DelayIn = 0.5;
        _two.Second.Tap("Confirm");
        _two.Run(0.2f);
        // It is still on the way. The first player goes on waiting, and invites anew while the second one's hall opens.
        _two.First.CutFriends();
        foreach (TwoGames.Seat seat in (TwoGames.Seat[])[_two.Second, _two.First])
        {
            seat.World.Activate();
            seat.RunUntil(() => PreBattleController.Instance, 20);
        }
        _two.Run(1);
        Assert.Empty(_two.Second.Ask(() => Player.instance.pvpData.BattleRequests));
    }

    /// <param name="isOnline">Otherwise the second player can't hear whether the first one still waits.</param>
    [Theory, InlineData(true, true), InlineData(false, true), InlineData(true, false)]
    public void Whoever_still_waits_is_seen_in_the_next_scene_also_in_a_battle(bool cameBefore, bool isOnline)
    {
        Prepare(_two.First, "Ann", Called, "Bob");
        Prepare(_two.Second, "Bob", Caller, "Ann");
        _two.Second.GoTo("PreBattle");
        if (cameBefore) Invite();
        if (!isOnline) _two.StopServer();
        _two.Second.ChooseTeam(accessory: -1, static _ => 1);
        _two.Second.RunUntil(() => !LoadingScreenCover.allowInit, 20);
        if (!cameBefore) Player.instance.pvpData.AddBattleRequest(new() { playerId = Caller, roomName = "Room" });
        _two.Second.RunUntil(() => BattleController.instance && !LoadingScreenCover.isActive, 20);
        _two.Second.Run(1);
        Assert.Equal(isOnline, _two.Second.CanTap("Banner"));
    }

    [Fact]
    public void Whoever_calls_during_a_film_is_seen_after_it()
    {
        Prepare(_two.First, "Ann", Called, "Bob");
        Prepare(_two.Second, "Bob", Caller, "Ann");
        _two.Second.EnterCity(CityController.FirstCity);
        using (new Screening(SceneObject.FindComponent<LastEvening>()!.cinema))
        {
            Invite();
            Assert.False(_two.Second.CanTap("Banner"));
        }
        _two.Second.Run(1);
        Assert.True(_two.Second.CanTap("Banner"));
    }

    void Invite()
    {
        _two.First.EnterHub();
        _two.First.Tap("Friends");
        _two.First.RunUntil(() => _two.First.CanTap("Battle"), 20);
        _two.First.Tap("Battle");
        _two.Second.World.Activate();
        _two.Second.RunUntil(() => Player.instance.pvpData.HasBattleRequest(Caller));
        _two.Second.Run(1);
    }

    /// <summary>The second player has the question before them.</summary>
    void ReadInvitation()
    {
        _two.Second.Tap("Banner");
        _two.Second.Run(1);
    }

    static void Prepare(TwoGames.Seat seat, string name, string friend, string friendName)
    {
        seat.World.Activate();
        Player.instance.SetTrigger("EnteredMorvask");
        Player.instance.pvpData.PlayerName = name;
        Player.instance.pvpData.AddFriend(new FriendData { playerID = friend, name = friendName, requestAccepted = true });
        PV2NetChat.Instance!.Connect(Player.instance.pvpData.playerID);
    }
}
