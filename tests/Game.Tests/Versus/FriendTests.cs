/*
 * Runs two games against one server and checks how friendships begin, end and recover when a line
 * breaks or a game restarts. Player.instance, Profile and PV2NetChat.Instance depend on which
 * seat's world is active, so the helpers activate a seat or go through Ask before they touch them.
 * A typical test connects the seats, lets one act on the other's code with Do, runs both so that
 * messages arrive, and compares what Seen tells of each side. Result pairs name the first seat's
 * view before the second's.
 */
using Figwick.Save;
using Figwick.Services;
using Figwick.Ui;
using Figwick.Versus;
using static Figwick.Game.Tests.Hubs;
using static Figwick.Versus.MorvaskController;

namespace Figwick.Game.Tests.Versus;

/// <summary>How two players become friends, and end it.</summary>
public sealed class FriendTests : IDisposable
{
    /// <summary>
    /// A message from the first to the second passes both delays, 0.05 and 0.1, so a Run of one
    /// second leaves ample time for it.
    /// </summary>
    readonly TwoGames _two = new() { First = { DelayOut = 0.05 }, Second = { DelayIn = 0.1 } };

    public FriendTests()
    {
        // Saves both players, so that a restart finds them.
        foreach (TwoGames.Seat seat in Seats) seat.Ask(() => Player.instance).Save();
    }

    static PvpData Profile => Player.instance.pvpData;

    TwoGames.Seat[] Seats => [_two.First, _two.Second];

    public void Dispose() => _two.Dispose();

    static string CodeOf(TwoGames.Seat seat) => seat.Ask(() => Profile.playerID);

    /// <summary>What one player sees of the other.</summary>
    string Seen(TwoGames.Seat seat)
    {
        string other = CodeOf(_two.Other(seat));
        // The order of the cases matters: a friend who is offline is told as such even if a battle
        // status is still set. A request counts only while it is pending, so a declined one reads
        // as "nobody".
        return seat.Ask(() => Profile.GetFriend(other) switch
        {
            null => Profile.GetFriendRequest(other) is { status: FriendRequest.Status.Pending } ? "request" : "nobody",
            { requestAccepted: false } => "invited",
            { IsOnline: false } => "offline",
            { IsInBattle: true } => "in battle",
            _ => "online",
        });
    }

    /// <summary>Lets one player do something with the other one's code.</summary>
    void Do(TwoGames.Seat seat, Action<PvpData, string> deed)
    {
        // The code is fetched before the world is activated, because asking for it visits the
        // other seat. The deed then runs with the acting player's world active.
        string other = CodeOf(_two.Other(seat));
        seat.World.Activate();
        deed(Profile, other);
    }

    static void Connect(TwoGames.Seat seat)
    {
        seat.World.Activate();
        PV2NetChat.Instance!.Connect(Profile.playerID);
    }

    static void Disconnect(TwoGames.Seat seat)
    {
        seat.World.Activate();
        PV2NetChat.Instance!.Disconnect();
    }

    /// <summary>
    /// Stands for a restart by dropping the line and loading the save again, so what was not saved
    /// is lost.
    /// </summary>
    static void Restart(TwoGames.Seat seat)
    {
        Disconnect(seat);
        Assert.True(Player.LoadData());
    }

    [Fact]
    public void A_game_that_begins_in_a_city_is_in_touch_with_friends()
    {
        Connect(_two.First);
        _two.Run(1);
        Player.instance.Save();
        // The seat that Restart returns takes the place of the old one. Nothing here calls Connect
        // for it, so entering the city alone must bring the chat up.
        TwoGames.Seat again = _two.Restart(_two.First);
        again.EnterCity();
        again.Run(1);
        Assert.True(FriendsService.instance.canChat);
    }

    [Fact]
    public void Who_types_a_friends_code_sees_them_in_the_list_once_they_accept()
    {
        foreach (TwoGames.Seat seat in Seats)
        {
            seat.World.Activate();
            Player.instance.SetTrigger("EnteredMorvask");
            Profile.PlayerName = seat == _two.First ? "TurboTofuPanda" : "DonDiscoDodo";
            seat.EnterHub();
        }
        _two.First.World.Activate();
        _two.First.Tap("Friends");
        _two.Run(1);
        _two.First.Tap("AddFriend");
        _two.Run(1);
        Assert.Equal(PageName.AddFriend, _two.First.Ask(() => Hub.curPage));
        // Six letters are no whole code, so the first Enter sends nothing. The second part is
        // added to them, and its space, dash and question mark must not count, which leaves the
        // twelve letters of SECONDPLAYER.
        _two.First.Type("second");
        _two.First.PressKey(Key.Enter);
        _two.First.Type(" -play?er");
        Assert.Equal("nobody", Seen(_two.First));
        _two.First.PressKey(Key.Enter);
        _two.Run(3);
        Assert.Equal((PageName.FriendsList, "invited", "request"), (_two.First.Ask(() => Hub.curPage), Seen(_two.First), Seen(_two.Second)));
        // The first has typed only a code, so the name must have come from the other side.
        Assert.Equal("DonDiscoDodo", _two.First.Ask(() => Profile.friends[0].name));

        _two.Second.World.Activate();
        _two.Second.Tap("Invites");
        _two.Run(1);
        _two.Second.Tap("Accept");
        _two.Run(1);
        Assert.Equal(("online", "online"), (Seen(_two.First), Seen(_two.Second)));
        _two.Second.Ask(() => PV2NetChat.Instance!).UpdateUserStatus(6);
        _two.Run(1);
        Assert.Equal("in battle", Seen(_two.First));
        _two.Second.Cut();
        _two.Run(1);
        Assert.Equal("offline", Seen(_two.First));
    }

    /// <param name="pause">In seconds, until the second types the first one's code.</param>
    [Theory, InlineData(0, false), InlineData(0.1f, false), InlineData(1, false), InlineData(0, true)]
    public void Two_who_have_typed_each_other_s_codes_are_friends(float pause, bool isSecondAway)
    {
        foreach (TwoGames.Seat seat in Seats)
        {
            seat.Ask(() => Profile).PlayerName = seat == _two.First ? "TurboTofuPanda" : "DonDiscoDodo";
            // In the last case the second types its code while not connected, so its request has
            // to wait for the Connect further down.
            if (seat == _two.First || !isSecondAway) Connect(seat);
        }
        _two.Run(1);
        Do(_two.First, static (profile, other) => profile.AddFriend(other));
        // With a pause of 0 or 0.1 the first request is still under way when the second types, as
        // it needs 0.05 plus 0.1; after a whole second it has arrived. Each timing must end in the
        // same friendship, with no request left over.
        _two.Run(pause);
        Do(_two.Second, static (profile, other) => profile.AddFriend(other));
        _two.Run(1);
        // Where the second is connected already, connecting once more must do the friendship no
        // harm.
        Connect(_two.Second);
        _two.Run(1);
        Assert.Equal(("online", "online"), (Seen(_two.First), Seen(_two.Second)));
        Assert.Equal(["DonDiscoDodo", "TurboTofuPanda"], Seats.Select(seat => seat.Ask(() => Profile.friends[0].name)));
        Assert.All(Seats, seat => Assert.Empty(seat.Ask(() => Profile.friendRequests)));
    }

    /// <summary>
    /// If the first hears the refusal, its invitation is gone, and the later request from the
    /// second is a new one that still needs an answer. If it is away, its own invitation still
    /// stands when it returns, meets the second's request and makes both friends.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Who_has_refused_somebody_can_ask_them_later(bool isHeard)
    {
        foreach (TwoGames.Seat seat in Seats) Connect(seat);
        _two.Run(1);
        Do(_two.First, static (profile, other) => profile.AddFriend(other));
        _two.Run(1);
        if (!isHeard) Disconnect(_two.First);
        _two.Run(1);
        Do(_two.Second, static (profile, other) => profile.DeclineFriendRequest(other));
        _two.Run(1);
        Do(_two.Second, static (profile, other) => profile.AddFriend(other));
        Connect(_two.First);
        _two.Run(1);
        Assert.Equal(isHeard ? ("request", "invited") : ("online", "online"), (Seen(_two.First), Seen(_two.Second)));
    }

    /// <summary>As older games have left them: both have asked, and neither has answered.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Two_who_have_waited_for_each_other_are_friends_when_they_meet_unless_one_refuses(bool refuses)
    {
        foreach (TwoGames.Seat seat in Seats)
            Do(seat, static (profile, other) =>
            {
                // Written straight into the lists, so both sides hold an invitation and a request
                // before they connect.
                profile.friendRequests.Add(new() { playerId = other });
                profile.friends.Add(new() { playerID = other });
            });
        // Declining also takes back the first's own invitation, so Seen gives "nobody" here. The
        // second still has both entries and must lose them after connecting.
        if (refuses) Do(_two.First, static (profile, other) => profile.DeclineFriendRequest(other));
        Assert.Equal(refuses ? "nobody" : "invited", Seen(_two.First));
        foreach (TwoGames.Seat seat in Seats) Connect(seat);
        _two.Run(2);
        Assert.Equal(refuses ? ("nobody", "nobody") : ("online", "online"), (Seen(_two.First), Seen(_two.Second)));
    }

    [Fact]
    public void Of_two_games_with_one_save_friends_see_the_one_that_was_used_last()
    {
        // A slow line of the tests would lose the server's last word.
        _two.Second.DelayIn = 0;
        foreach (TwoGames.Seat seat in Seats)
        {
            seat.World.Activate();
            Player.instance.SetTrigger("EnteredMorvask");
            Profile.PlayerName = "TurboTofuPanda";
            if (seat == _two.Second)
            {
                // The profile on the left is evaluated before CodeOf runs, so the code goes to the
                // second's profile even though CodeOf asks the first.
                Profile.playerID = CodeOf(_two.First);
                // The first has been in the hub for a second when its key is copied. File.Copy
                // throws if the second has a key file already, and the copy must be in place when
                // the second enters the hub.
                File.Copy(Path.Combine(_two.First.Ask(() => Folders.Data), "player.key"), Path.Combine(_two.Second.Ask(() => Folders.Data), "player.key"));
            }
            seat.EnterHub();
            _two.Run(1);
        }
        // A cut line comes back within three seconds in the reconnection test, so after twelve a
        // displaced game that reconnected by itself would show.
        _two.Run(12);
        Assert.Equal((false, true), (IsThere(_two.First), IsThere(_two.Second)));
        // Opening the friends list counts as use, and takes the connection over from the other
        // game.
        _two.First.Ask(() => Hub).HandleFriendsListBtnClicked();
        _two.Run(12);
        Assert.Equal((true, false), (IsThere(_two.First), IsThere(_two.Second)));

        static bool IsThere(TwoGames.Seat seat) => seat.Ask(() => PV2NetChat.Instance!.IsConnected);
    }

    [Fact]
    public void Friends_reach_a_player_again_after_their_line_has_broken()
    {
        Befriend();
        _two.Second.Ask(() => PV2NetChat.Instance!).UpdateUserStatus(PV2NetChat.InBattle);
        // The line has to come back by itself between one and three seconds after the cut, and the
        // battle status with it, as that is set only once. The second pass shows that a line which
        // has recovered can do so again.
        for (int i = 0; i < 2; i++)
        {
            _two.Second.Cut();
            _two.Run(1);
            Assert.Equal("offline", Seen(_two.First));
            _two.Run(2);
            Assert.Equal("in battle", Seen(_two.First));
        }

        _two.Second.Cut();
        _two.Run(1);
        // Disconnect falls into the wait for a new connection and must call it off, or the second
        // would be back within the five seconds.
        Disconnect(_two.Second);
        _two.Run(5);
        Assert.Equal("offline", Seen(_two.First));
    }

    [Fact]
    public void Players_meet_on_the_publishers_server_unless_they_have_named_another()
    {
        _two.First.Ask(() => PublisherSettings.Instance).serverAddress = _two.Address;
        ServerAddress.Remembered = "";
        // This setting leads the second away from the common server, so the two meet only if the
        // address it remembers goes before the publisher's.
        _two.Second.Ask(() => PublisherSettings.Instance).serverAddress = "http://127.0.0.1:1";
        Befriend();
    }

    [Fact]
    public void Who_has_lost_their_key_can_take_a_new_code_and_friends_are_asked_again()
    {
        Befriend();
        Disconnect(_two.First);
        _two.Run(1);
        // The save keeps its code while the key is gone, and the hub then puts a question to the
        // player.
        File.Delete(Path.Combine(_two.First.Ask(() => Folders.Data), "player.key"));
        string code = CodeOf(_two.First);
        Player.instance.SetTrigger("EnteredMorvask");
        Profile.PlayerName = "TurboTofuPanda";
        _two.First.EnterHub();
        _two.First.RunUntil(() => AwaitsAnswer.Any);
        _two.Run(1);
        _two.First.Tap("Cancel");
        // After Cancel the code must stay, and the question must not come back by itself in these
        // seven seconds.
        _two.Run(7);
        Assert.Equal((false, code), (AwaitsAnswer.Any, Profile.playerID));
        _two.First.Tap("Online");
        _two.Run(1);
        _two.First.Tap("Confirm");
        _two.Run(2);
        Assert.NotEqual(code, Profile.playerID);
        // Seen looks the first up by its new code, which the second knows only from a fresh
        // request.
        Assert.Equal(("invited", "request"), (Seen(_two.First), Seen(_two.Second)));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Who_deletes_a_friend_who_is_away_is_gone_from_their_list_later(bool comesBackFirst)
    {
        Befriend();
        Restart(_two.Second);
        // The second is away and can't hear of the removal, so it has to be kept as pending until
        // both are connected.
        Do(_two.First, static (profile, other) => profile.RemoveFriend(other, addToPendingRemovedList: true));
        _two.Run(1);
        // No Save is called here, so the removal must already be in the save when LoadData reads
        // it.
        Restart(_two.First);
        Assert.Equal(("nobody", "offline"), (Seen(_two.First), Seen(_two.Second)));
        foreach (TwoGames.Seat seat in comesBackFirst ? Seats : Seats.Reverse())
        {
            Connect(seat);
            _two.Run(1);
        }
        Assert.Equal(("nobody", "nobody"), (Seen(_two.First), Seen(_two.Second)));

        // It is over, but not for ever.
        Do(_two.Second, static (profile, other) => profile.AddFriend(other));
        _two.Run(1);
        Assert.Equal(("request", "invited"), (Seen(_two.First), Seen(_two.Second)));
    }

    /// <summary>Whatever two players do to each other, at whatever moment a line breaks or a game restarts: in the end both know.</summary>
    [Fact]
    public void Both_agree_in_the_end_whatever_they_missed()
    {
        // The fixed seed gives the same stories on each run, so a failure can be repeated. Nothing
        // is reset between stories: each begins with what the one before has left.
        var dice = new System.Random(7);
        for (int story = 0; story < 60; story++)
        {
            List<string> told = [];
            // Makes three to eight deeds, as the upper bound is exclusive.
            for (int i = dice.Next(3, 9); i > 0; i--)
            {
                TwoGames.Seat seat = Seats[dice.Next(2)];
                string other = CodeOf(_two.Other(seat)), deed = "";
                PvpData profile = seat.Ask(() => Profile);
                switch (dice.Next(7))
                {
                    case 0: deed = "connects"; Connect(seat); break;
                    case 1: deed = "disconnects"; Disconnect(seat); break;
                    case 2: deed = "restarts"; Restart(seat); break;
                    case 3: deed = "adds"; profile.AddFriend(other); break;
                    case 4: deed = "accepts"; profile.AcceptFriendRequest(other); break;
                    // Without a pending request no case matches a 5, so nothing is done and the
                    // story names only the seat.
                    case 5 when profile.GetFriendRequest(other) is { status: FriendRequest.Status.Pending }:
                        deed = "declines"; profile.DeclineFriendRequest(other); break;
                    case 6: deed = "removes"; profile.RemoveFriend(other, addToPendingRemovedList: true); break;
                }
                told.Add($"{(seat == _two.First ? "first" : "second")} {deed}");
                // Pauses of 0, 0.1 or 0.2 seconds let some deeds cross with messages that are
                // still under way.
                _two.Run(dice.Next(3) * 0.1f);
            }
            // However the story ended, both are connected before the checks, and three rounds
            // leave six seconds to deliver what was missed.
            for (int i = 0; i < 3; i++)
            {
                foreach (TwoGames.Seat seat in Seats) Connect(seat);
                _two.Run(2);
            }
            string all = $"story {story}: {string.Join(", ", told)}: {Seen(_two.First)}, {Seen(_two.Second)}";
            foreach (TwoGames.Seat seat in Seats)
            {
                PvpData profile = seat.Ask(() => Profile);
                string mine = Seen(seat), theirs = Seen(_two.Other(seat));
                Assert.True(profile.pendingRemovedFriends.Count == 0, $"a removal is never heard of in {all}");
                Assert.True(profile.friendRequests.TrueForAll(request => request.status == FriendRequest.Status.Pending), $"an answer is never heard of in {all}");
                // The other side may still see an unanswered invitation, but "nobody" or "request"
                // there means that the friendship exists on one side only.
                Assert.True(mine != "online" || theirs is "online" or "invited", $"only one is a friend in {all}");
                Assert.True(mine != "invited" || theirs != "invited", $"both wait for an answer in {all}");
                Assert.True(mine != "invited" || _two.Other(seat).Ask(() => Profile.HasFriendRequest(profile.playerID)), $"a request is lost in {all}");
            }
        }
    }

    [Fact]
    public void Whom_a_thousand_people_have_asked_can_still_connect()
    {
        PvpData profile = _two.First.Ask(() => Profile);
        // FAN and nine digits make twelve characters, as long as the other codes. This many
        // waiting requests must not keep the player from connecting.
        for (int i = 0; i < 1000; i++) profile.AddFriendRequest(new() { playerId = $"FAN{i:000000000}" });
        Connect(_two.First);
        _two.Run(1);
        Assert.True(_two.First.Ask(() => PV2NetChat.Instance!.IsConnected));

        profile.DeclineFriendRequest(profile.friendRequests[7].playerId);
        profile.AddFriendRequest(new() { playerId = "ANOTHERFAN12" });
        Assert.True(profile.HasFriendRequest("ANOTHERFAN12"));
    }

    /// <summary>
    /// Brings both to "online", the state from which several tests start. The second has something
    /// to accept only once the request has arrived, hence the Run between the steps. The closing
    /// check stops a test early if the friendship was not made.
    /// </summary>
    void Befriend()
    {
        foreach (TwoGames.Seat seat in Seats) Connect(seat);
        _two.Run(1);
        Do(_two.First, static (profile, other) => profile.AddFriend(other));
        _two.Run(1);
        Do(_two.Second, static (profile, other) => profile.AcceptFriendRequest(other));
        _two.Run(1);
        Assert.Equal(("online", "online"), (Seen(_two.First), Seen(_two.Second)));
    }
}
