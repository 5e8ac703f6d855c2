using System.Security.Cryptography;
using Figwick.Protocol;
using Figwick.Server;
using Figwick.Versus;
using Microsoft.AspNetCore.Builder;
using Microsoft.Extensions.Hosting;

namespace Figwick.Game.Tests.Versus;

public class HostilePlayerTests
{
    [Fact]
    public void Whoever_attacks_the_server_is_thrown_out_and_others_play_on()
    {
        using var two = new TwoGames();
        (RoomService first, RoomService second) = two.MeetInRoom("den");
        string server = two.Address;
        Task silent = Stranger.Mumble(server, []), mumbling = Stranger.Mumble(server, RandomNumberGenerator.GetBytes(5000));

        new Stranger(server).Identify("FIRSTPLAYER1").AwaitEnd();

        Stranger uninvited = new Stranger(server).Identify("STRANGER");
        uninvited.Send(nameof(IRoomServer.Join), "den");
        uninvited.Await(nameof(IRoomListener.Refused));
        uninvited.Send(nameof(IRoomServer.JoinRandom), "C0 >= 0 OR 1 = 1", 2);
        uninvited.Await(nameof(IRoomListener.Refused));
        for (int i = 0; i < 5000; i++) uninvited.Send("OpenTheSafe", 1, 2, 3);
        uninvited.Send(nameof(IRoomServer.Join), 5.5, "den");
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
            Stranger rude = new Stranger(server).Identify("STRANGER");
            rude.Send(nameof(IRoomServer.Create), new RoomWish(null, IsVisible: true, 2, [], [], null));
            rude.Await(nameof(IRoomListener.Joined));
            rude.Send(name, arguments);
            rude.AwaitEnd();
        }

        Stranger flooding = new Stranger(server).Identify("STRANGER");
        for (int i = 0; i < 10_000; i++) flooding.Send(nameof(IServer.Ping), 1.0);
        flooding.AwaitEnd();

        Stranger.AwaitEnds(silent, mumbling);
        first.SetRoomProperties(("Answer", 42));
        two.Second.RunUntil(() => second.room!.properties.ContainsKey("Answer"));
    }

    [Fact]
    public void A_game_takes_no_harm_from_whoever_is_in_its_room()
    {
        using var two = new TwoGames();
        RoomService rooms = TwoGames.Connect(two.First);
        rooms.CreateRoom("den", new() { maxPlayers = 2 });
        two.First.RunUntil(() => rooms.room is not null);

        Stranger outdated = new Stranger(two.Address).Identify("OUTDATED", version: "0.9");
        outdated.Send(nameof(IRoomServer.Join), "den");
        outdated.Await(nameof(IRoomListener.Refused));

        Stranger member = new Stranger(two.Address).Identify("STRANGER");
        member.Send(nameof(IRoomServer.Join), "den");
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
    public void A_code_belongs_to_its_first_key_also_after_a_restart()
    {
        string folder = Directory.CreateTempSubdirectory("figwick").FullName;
        using ECDsa first = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        for (int start = 0; start < 2; start++)
        {
            using WebApplication server = GameServer.Make(["--urls", "http://127.0.0.1:0", "--Data", folder]);
            server.Start();
            new Stranger(server.Urls.First()).Identify("SOMEBODY", first).Await(nameof(IListener.Welcome));
            new Stranger(server.Urls.First()).Identify("SOMEBODY").AwaitEnd();
            server.Lifetime.StopApplication();
            server.WaitForShutdown();
        }
        Directory.Delete(folder, recursive: true);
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
            new Stranger(server.Urls.First()).Identify("SOMEBODY").Await(nameof(IListener.Welcome));
            Assert.True(File.Exists(Path.Combine(ownFiles, "Figwick.Server", "players")));
        }
        finally
        {
            Environment.SetEnvironmentVariable(Variable, usual);
            Directory.Delete(folder, recursive: true);
        }
    }
}
