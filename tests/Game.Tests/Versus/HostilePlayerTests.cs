using System.Collections.Concurrent;
using System.Net;
using System.Security.Cryptography;
using Figwick.Protocol;
using Figwick.Save;
using Figwick.Server;
using Figwick.Versus;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.SignalR.Protocol;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;
using LogLevel = Microsoft.Extensions.Logging.LogLevel;

namespace Figwick.Game.Tests.Versus;

public class HostilePlayerTests
{
    [Fact]
    public void Whoever_attacks_the_server_is_thrown_out_and_others_play_on()
    {
        using var two = new TwoGames();
        (RoomService first, RoomService second) = two.MeetInRoom();
        string server = two.Address;
        Task silent = Stranger.Mumble(server, []), mumbling = Stranger.Mumble(server, RandomNumberGenerator.GetBytes(5000));

        new Stranger(server).Identify("FIRSTPLAYER1").AwaitEnd();

        Stranger uninvited = new Stranger(server).Identify("STRANGER0000");
        uninvited.Send(nameof(IRoomServer.Join), TwoGames.Room);
        uninvited.Await(nameof(IRoomListener.Refused));
        Stranger searching = new Stranger(server).Identify("STRANGER0001");
        searching.Send(nameof(IRoomServer.Create), new RoomWish("STRANGER0001_ANYBODY", IsVisible: true, 2, [], [], null));
        searching.Await(nameof(IRoomListener.Joined));
        uninvited.Send(nameof(IRoomServer.Join), "STRANGER0001_ANYBODY");
        uninvited.Await(nameof(IRoomListener.Refused));
        uninvited.Send(nameof(IRoomServer.JoinRandom), "C0 >= 0 OR 1 = 1", 2);
        uninvited.Await(nameof(IRoomListener.Refused));
        uninvited.Send("OpenTheSafe", 1, 2, 3);
        uninvited.Send(nameof(IRoomServer.Join), 5.5, TwoGames.Room);
        uninvited.Send(nameof(IRoomServer.Call), 1001, "EmoteSent", Array.Empty<byte>(), true, 0.0);
        uninvited.Send(nameof(IServer.Ping), 1.0);
        uninvited.Await(nameof(IListener.Pong));

        (string Name, object?[] Arguments)[] outrages =
        [
            (nameof(IRoomServer.Join), [null]),
            (nameof(IRoomServer.Join), [new string('x', 100_000)]),
            (nameof(IServer.Ping), [double.NaN]),
            (nameof(IRoomServer.SetRoomProperties), [new Dictionary<string, byte[]> { ["x"] = null! }]),
            (nameof(IRoomServer.SetRoomProperties), [Enumerable.Range(0, 100).ToDictionary(i => $"{i}", _ => new byte[1])]),
        ];
        foreach ((string name, object?[] arguments) in outrages)
        {
            Stranger rude = new Stranger(server).Identify("STRANGER0000");
            rude.Send(nameof(IRoomServer.Create), new RoomWish(null, IsVisible: true, 2, [], [], null));
            rude.Await(nameof(IRoomListener.Joined));
            rude.Send(name, arguments);
            rude.AwaitEnd();
        }

        foreach ((string name, object?[] arguments) in ((string, object?[])[])[(nameof(IServer.Ping), [1.0]), ("OpenTheSafe", [1, 2]), ("Open", [])])
        {
            Stranger flooding = new Stranger(server).Identify("STRANGER0000");
            for (int i = 0; i < 10_000; i++) flooding.Send(name, arguments);
            flooding.AwaitEnd();
        }

        Stranger.AwaitEnds(silent, mumbling);
        first.SetRoomProperties(("Answer", 42));
        two.Second.RunUntil(() => second.room!.properties.ContainsKey("Answer"));
    }

    [Fact]
    public void Calls_for_a_stream_count_for_the_limit_too()
    {
        string folder = Directory.CreateTempSubdirectory("figwick").FullName;
        var log = new Notes();
        using (WebApplication server = GameServer.Make(
            ["--urls", "http://127.0.0.1:0", "--Data", folder], services => services.AddSingleton<ILoggerProvider>(log)))
        {
            server.Start();
            byte[] call = new MessagePackHubProtocol().GetMessageBytes(new StreamInvocationMessage("1", nameof(IServer.Ping), [1.0])).ToArray();
            Stranger.AwaitEnds(Stranger.Mumble(server.Urls.First(), [.. Enumerable.Repeat(call, 2000).SelectMany(static bytes => bytes)]));
            server.Lifetime.StopApplication();
            server.WaitForShutdown();
        }
        Directory.Delete(folder, recursive: true);
        Assert.Contains("Threw out 127.0.0.1, who sent too much", log.Lines);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Nobody_can_make_two_friends_room_before_they_do(bool isVisible)
    {
        using var two = new TwoGames();
        Stranger pest = new Stranger(two.Address).Identify("STRANGER0000");
        pest.Send(nameof(IRoomServer.Create), new RoomWish(TwoGames.Room, isVisible, 2, [], [], null));
        pest.Await(nameof(IRoomListener.Refused));
        two.MeetInRoom();
    }

    [Fact]
    public void A_game_takes_no_harm_from_whoever_is_in_its_room()
    {
        using var two = new TwoGames();
        RoomService rooms = TwoGames.Connect(two.First);
        rooms.CreateRoom(TwoGames.Room, new() { maxPlayers = 2 });
        two.First.RunUntil(() => rooms.room is not null);

        Stranger outdated = new Stranger(two.Address).Identify("OUTDATED0000", version: "0.9");
        outdated.Send(nameof(IRoomServer.Join), TwoGames.Room);
        outdated.Await(nameof(IRoomListener.Refused));

        Stranger member = new Stranger(two.Address).Identify("STRANGER0000");
        member.Send(nameof(IRoomServer.Join), TwoGames.Room);
        member.Await(nameof(IRoomListener.Joined));
        byte[] junk = RandomNumberGenerator.GetBytes(200);
        member.Send(nameof(IRoomServer.SetMemberProperties), new Dictionary<string, byte[]> { ["Rank"] = [], ["SkillRating"] = junk });
        member.Send(nameof(IRoomServer.CreateObject), 2001, "Prefabs/GUI/Button");
        member.Send(nameof(IRoomServer.CreateObject), 1001, NetworkView.Prefabs[0]);
        member.Send(nameof(IRoomServer.CreateObject), 2002, NetworkView.Prefabs[0]);
        foreach (int id in (int[])[333, 1001, 2001, 2002])
            foreach (string message in (string[])["BattleDecision", "CharacterSwap", "EmoteSent", "UpdateMatchWithData", "x"])
                member.Send(nameof(IRoomServer.Call), id, message, junk, false, 0.0);
        member.Send(nameof(IServer.Ping), 1.0);
        member.Await(nameof(IListener.Pong));

        two.Settle();
        two.Run(1);
        Assert.Equal(2, rooms.room!.members.Count);
        Assert.Single(SceneObject.FindComponents<NetworkView>(), view => view.owner == rooms.room.members[1]);

        member.Send(nameof(IRoomServer.SetMemberProperties), new Dictionary<string, byte[]> { ["Party"] = [(byte)TypeCode.Object, 1, 0, 0, 0, 7] });
        member.Await(nameof(IRoomListener.MemberPropertiesChanged));
        two.Settle();
        two.First.RunUntil(() => rooms is { room: null, isReady: true });
    }

    [Fact]
    public void Nobody_can_keep_another_player_busy_or_have_them_thrown_out()
    {
        const int Many = 450;
        const string Victim = "FIRSTPLAYER1", Pest = "STRANGER0000";
        using var two = new TwoGames();
        two.First.World.Activate();
        PvpData profile = Player.instance.pvpData;
        profile.AddFriendRequest(new() { playerId = Pest });
        profile.DeclineFriendRequest(Pest);
        profile.friends.Add(new() { playerID = "FICKLE000000", requestAccepted = true });
        profile.friends.Add(new() { playerID = "FAITHFUL0000", requestAccepted = true });
        PV2NetChat.Instance!.Connect(Victim);
        two.Run(1);

        Stranger pest = new Stranger(two.Address, isFriend: true).Identify(Pest);
        byte[] request = SerializationUtility.SerializeToBytes(new FriendRequest { playerId = Pest });
        for (int i = 0; i < Many; i++) pest.Send(nameof(IFriendsServer.SendRecord), Victim, request);
        Stranger fickle = new Stranger(two.Address, isFriend: true).Identify("FICKLE000000");
        for (int i = 0; i < Many; i++) fickle.Send(nameof(IFriendsServer.SetStatus), 2 + i % 2);
        fickle.AwaitEnd();
        pest.Send(nameof(IServer.Ping), 1.0);
        pest.Await(nameof(IListener.Pong));
        for (int i = 0; i < 10; i++)
        {
            Stranger another = new Stranger(two.Address, isFriend: true).Identify($"STRANGER1{i:000}");
            for (int j = 0; j < 20; j++) another.Send(nameof(IFriendsServer.SendText), Victim, "x");
            another.Send(nameof(IServer.Ping), 1.0);
            another.Await(nameof(IListener.Pong));
        }
        Stranger faithful = new Stranger(two.Address, isFriend: true).Identify("FAITHFUL0000");
        faithful.Send(nameof(IFriendsServer.SendRecord), Victim,
            SerializationUtility.SerializeToBytes(new FriendData { playerID = "FAITHFUL0000", name = "DonDiscoDodo" }));
        faithful.Send(nameof(IServer.Ping), 1.0);
        faithful.Await(nameof(IListener.Pong));
        two.Settle();
        two.Run(1);
        pest.Send(nameof(IServer.Ping), 2.0);
        int answers = 0;
        while (pest.AwaitNext() is not (nameof(IListener.Pong), _)) answers++;
        Assert.InRange(answers, 1, 20);
        Assert.True(PV2NetChat.Instance.IsConnected);
        Assert.Equal("DonDiscoDodo", profile.friends[1].name);

        RoomService rooms = TwoGames.Connect(two.First);
        rooms.CreateRoom(TwoGames.Room, new() { maxPlayers = 2 });
        two.First.RunUntil(() => rooms.room is not null);
        Stranger member = new Stranger(two.Address).Identify(Pest);
        member.Send(nameof(IRoomServer.Join), TwoGames.Room);
        for (int i = 0; i < Many; i++) member.Send(nameof(IRoomServer.Call), 2001, "x", Array.Empty<byte>(), false, 0.0);
        member.Send(nameof(IServer.Ping), 1.0);
        member.Await(nameof(IListener.Pong));
        two.Settle();
        two.Run(1);
        Assert.True(rooms.room is { isFull: true });
    }

    /// <summary>Players can't write to each other, whatever their game has been made to say.</summary>
    [Fact]
    public void A_name_carries_no_message()
    {
        using var two = new TwoGames();
        two.First.World.Activate();
        PvpData profile = Player.instance.pvpData;
        PV2NetChat.Instance!.Connect("FIRSTPLAYER1");
        two.Run(1);
        string[] names = ["TurboTofuPanda", "Call 555 0123", "PandaTofuTurbo", "TurboTofuPanda!", ""];
        for (int i = 0; i < names.Length; i++)
        {
            string code = $"CALL5550123{i}";
            Stranger stranger = new Stranger(two.Address, isFriend: true).Identify(code);
            Say(stranger, new FriendRequest { playerId = code, playerName = names[i] });
            profile.AcceptFriendRequest(code);
            Say(stranger, new FriendData { playerID = code, name = i == 0 ? names[i] : "" });
        }
        Assert.Equal(["TurboTofuPanda", "???", "???", "???", "???"], profile.friends.ConvertAll(static friend => friend.name));

        void Say(Stranger stranger, object record)
        {
            stranger.Send(nameof(IFriendsServer.SendRecord), "FIRSTPLAYER1", SerializationUtility.SerializeToBytes(record));
            stranger.Send(nameof(IServer.Ping), 1.0);
            stranger.Await(nameof(IListener.Pong));
            two.Settle();
            two.Run(0.1f);
        }
    }

    [Fact]
    public void A_crowd_of_strangers_keeps_no_invitation_from_a_friend()
    {
        const int Invitations = 10;
        using var two = new TwoGames();
        two.First.World.Activate();
        Player.instance.pvpData.friends.Add(new() { playerID = "FAITHFUL0000", requestAccepted = true });
        PV2NetChat.Instance!.Connect("FIRSTPLAYER1");
        two.Run(1);
        Stranger faithful = new Stranger(two.Address, isFriend: true).Identify("FAITHFUL0000");
        Stranger[] crowd = [.. Enumerable.Range(0, 60).Select(i => new Stranger(two.Address, isFriend: true).Identify($"STRANGER{i:0000}"))];
        for (int second = 0; second < 10 + Invitations; second++)
        {
            for (int i = 0; i < crowd.Length; i++)
            {
                crowd[i].Send(nameof(IFriendsServer.SendRecord), "FIRSTPLAYER1",
                    SerializationUtility.SerializeToBytes(new FriendRequest { playerId = $"STRANGER{i:0000}" }));
                crowd[i].Send(nameof(IServer.Ping), 1.0);
            }
            foreach (Stranger stranger in crowd) stranger.Await(nameof(IListener.Pong));
            two.Settle();
            two.First.Step();
            if (second >= 10) PV2NetChat.Instance.SendBattleRequest("FAITHFUL0000", "Room", isLocal: false);
            two.Run(1);
        }
        two.Settle();
        faithful.Send(nameof(IServer.Ping), 1.0);
        int invitations = 0;
        while (faithful.AwaitNext() is var (name, arguments) && name != nameof(IListener.Pong))
            if (name == nameof(IFriendsListener.RecordReceived)
                && SerializationUtility.DeserializeFromBytes((byte[])arguments[1]!, typeof(BattleRequest), typeof(FriendData)) is BattleRequest)
                invitations++;
        Assert.Equal(Invitations, invitations);
    }

    /// <summary>Whoever runs it may be on the line to the other one, and wait for a signature to hand on.</summary>
    [Theory, InlineData("play.example.org", false), InlineData("127.0.0.1", true)]
    public void A_game_signs_no_challenge_that_is_from_another_server_than_it_has_called(string name, bool isWelcome)
    {
        using var two = new TwoGames(serverName: name);
        two.First.World.Activate();
        RoomService.instance.Connect("FIRSTPLAYER1");
        two.Run(1);
        Assert.Equal((isWelcome, isWelcome), (RoomService.instance.isConnected, RoomService.instance.isReady));
    }

    [Fact]
    public void A_code_belongs_to_its_first_key_also_after_a_restart_until_it_is_unused_for_months()
    {
        string folder = Directory.CreateTempSubdirectory("figwick").FullName;
        using ECDsa other = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        // The first line is as servers once wrote it, the last one as a failing machine leaves it.
        File.WriteAllText(Path.Combine(folder, "players"),
            $"\nVETERAN00000 {Stranger.Fingerprint}\nLONGGONE0000 {Stranger.Fingerprint} 2001-01-01"
            + $"\nHALF00000000 {Stranger.Fingerprint[..9]}");
        for (int start = 0; start < 2; start++)
        {
            using WebApplication server = GameServer.Make(["--urls", "http://127.0.0.1:0", "--Data", folder]);
            server.Start();
            string address = server.Urls.First();
            foreach (string code in (string[])["VETERAN00000", "SOMEBODY0000"])
            {
                new Stranger(address).Identify(code).Await(nameof(IListener.Welcome));
                Stranger thief = new Stranger(address).Identify(code, other);
                Assert.Equal(Refusal.CodeOfAnother, thief.Await(nameof(IListener.TurnedAway)).Arguments[0]);
                thief.AwaitEnd();
            }
            new Stranger(address).Identify("LONGGONE0000", other).Await(nameof(IListener.Welcome));
            server.Lifetime.StopApplication();
            server.WaitForShutdown();
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Made_up_players_take_nobody_elses_place_and_the_log_tells_of_them_without_their_codes()
    {
        string folder = Directory.CreateTempSubdirectory("figwick").FullName;
        var log = new Notes();
        IPAddress address = IPAddress.Parse("192.0.2.1");
        using (WebApplication server = GameServer.Make(
            ["--urls", "http://127.0.0.1:0", "--Data", folder], services => services.AddSingleton<ILoggerProvider>(log)))
        {
            server.Use((context, next) =>
            {
                context.Connection.RemoteIpAddress = address;
                return next();
            });
            server.Start();
            for (int i = 0; i < 100; i++) Come(i).Await(nameof(IListener.Welcome));
            Stranger last = Come(100);
            Assert.Equal(Refusal.TooManyNewcomers, last.Await(nameof(IListener.TurnedAway)).Arguments[0]);
            last.AwaitEnd();
            Come(0).Await(nameof(IListener.Welcome));
            address = IPAddress.Parse("192.0.2.2");
            Come(101).Await(nameof(IListener.Welcome));
            server.Lifetime.StopApplication();
            server.WaitForShutdown();

            Stranger Come(int number) => new Stranger(server.Urls.First()).Identify($"MADEUP{number:000000}");
        }
        Directory.Delete(folder, recursive: true);
        Assert.Contains("Threw out 192.0.2.1, who is one new player too many from there", log.Lines);
        Assert.DoesNotContain(log.Lines, static line => line.Contains("MADEUP") || line.Contains("Nobody"));
    }

    [Fact]
    public void Codes_are_kept_among_the_users_own_files_even_if_they_are_the_first_ones()
    {
        // Elsewhere that folder can't be chosen from outside.
        if (!OperatingSystem.IsLinux()) return;
        const string Variable = "XDG_DATA_HOME";
        string folder = Directory.CreateTempSubdirectory("figwick").FullName, ownFiles = Path.Combine(folder, "share");
        string? usual = Environment.GetEnvironmentVariable(Variable);
        Environment.SetEnvironmentVariable(Variable, ownFiles);
        try
        {
            using WebApplication server = GameServer.Make(["--urls", "http://127.0.0.1:0"]);
            server.Start();
            new Stranger(server.Urls.First()).Identify("SOMEBODY0000").Await(nameof(IListener.Welcome));
            Assert.True(File.Exists(Path.Combine(ownFiles, "Figwick.Server", "players")));
        }
        finally
        {
            Environment.SetEnvironmentVariable(Variable, usual);
            Directory.Delete(folder, recursive: true);
        }
    }

    sealed class Notes : ILoggerProvider, ILogger
    {
        internal ConcurrentQueue<string> Lines { get; } = [];

        public ILogger CreateLogger(string categoryName) => this;
        public bool IsEnabled(LogLevel logLevel) => true;
        public IDisposable? BeginScope<TState>(TState state) where TState : notnull => null;
        public void Dispose() { }

        public void Log<TState>(
            LogLevel logLevel, EventId eventId, TState state, Exception? exception, Func<TState, Exception?, string> formatter) =>
            Lines.Enqueue($"{formatter(state, exception)}{exception}");
    }
}
