/*
 * Tests how players near each other find and lose one another, over UDP broadcast on the loopback
 * network and over a radio simulated in memory. The constructor starts two games, which Search or
 * SwitchOn then equips with the discovery components. Run steps both games in turn, so time passes
 * alike for both. Each game has its own world, so a helper activates the right one before it
 * creates or stops anything there. TestRadio objects meet in one shared list and pass callbacks to
 * each other through queues.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Figwick.Core;
using Figwick.Save;
using Figwick.Ui;
using Figwick.Versus;

namespace Figwick.Game.Tests.Versus;

/// <summary>Two games on one machine, which find each other as two machines on one network do.</summary>
public sealed class NearbyTests : IDisposable
{
    /// <summary>
    /// The broadcast address of the loopback network, so nothing leaves the machine. Both games get
    /// the same port, since each has to hear what the other sends.
    /// </summary>
    readonly IPEndPoint _place = new(IPAddress.Parse("127.255.255.255"), FreePort());
    readonly GameDriver _one, _other;

    /// <summary>
    /// Field initializers run before this, so _place is ready when Start hands it to each game.
    /// </summary>
    public NearbyTests() => (_one, _other) = (Start("AAAAAAAAAAAA", "LadyTacoLlama"), Start("BBBBBBBBBBBB", "DonDiscoDodo"));

    [Fact]
    public void Players_on_one_network_find_each_other_and_lose_each_other_after_two_silent_seconds()
    {
        (PV2NetNetworkDiscovery _, PV2NetNetworkDiscovery heardByOne) = Search(_one);
        (PV2NetNetworkDiscovery sentByOther, PV2NetNetworkDiscovery heardByOther) = Search(_other);
        int changes = 0;
        heardByOne.DiscoveredPlayersUpdated += () => changes++;

        Run(3);
        Assert.Equal(("DonDiscoDodo", 1), (Assert.Single(heardByOne.PlayerList).name, changes));
        Assert.Equal("LadyTacoLlama", Assert.Single(heardByOther.PlayerList).name);

        _other.World.Activate();
        sentByOther.StopBroadcast();
        // The last message may have gone out up to one broadcastInterval before the stop. Taking
        // that interval off keeps the silence at 1.9 seconds at most, so the player must still be
        // listed. The second run brings the time since the stop to 1.9 + 0.2 = 2.1 seconds, beyond
        // the limit of two even if the last message left just then.
        Run(1.9f - sentByOther.broadcastInterval);
        Assert.NotNull(heardByOne.GetFriendData("BBBBBBBBBBBB"));
        Run(0.2f + sentByOther.broadcastInterval);
        Assert.Equal((0, 2), (heardByOne.PlayerList.Count, changes));
    }

    [Fact]
    public void Junk_on_the_network_does_no_harm()
    {
        (_, PV2NetNetworkDiscovery heard) = Search(_one);
        string good = Advertise("CCCCCCCCCCCC", "Cy", BuildNumberText.Version);
        using var stranger = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp) { EnableBroadcast = true };
        foreach (string junk in new[]
        {
            "", "}", "}}", "{}", "null", "{\"friendData\":null}", "{\"friendData\":{\"playerID\":7}}", new string('x', 3000), "\0\u001b[2J",
            Advertise("not a code", "X", BuildNumberText.Version), Advertise("DDDDDDDDDDDD", "Old", "0.0.1"),
            Advertise("AAAAAAAAAAAA", "Myself", BuildNumberText.Version),
            Advertise("EEEEEEEEEEEE", "", BuildNumberText.Version), good + "and more",
        })
            stranger.SendTo(Encoding.UTF8.GetBytes(junk), _place);
        _one.Run(0.1f);

        // Two of the fourteen messages count, in the order they were sent: the one with an empty
        // name, and the good one despite the text after its closing brace. The game's own code and
        // another version are left out.
        Assert.Equal(["EEEEEEEEEEEE", "CCCCCCCCCCCC"], heard.PlayerList.Select(player => player.playerID));
        FriendData odd = heard.PlayerList[0];
        // Values out of range are mended, not refused: the empty name becomes "???", level
        // 2000000000 falls to the highest level and rating -5 rises to 0.
        Assert.Equal(("???", GameManager.instance.morvaskLevelTable.MaxLevel, 0), (odd.name, odd.level, odd.skillRating));
    }

    [Fact]
    public void A_port_that_is_taken_is_no_error()
    {
        using var owner = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        // Bound before Search, so that the hearer comes second and can't have the port.
        owner.Bind(new IPEndPoint(IPAddress.Any, _place.Port));
        (_, PV2NetNetworkDiscovery heard) = Search(_one);
        _one.Run(1);
        Assert.True(heard.running);
        Assert.Contains(Log.Lines, line => line.Level == LogLevel.Warning && line.Text.StartsWith("Players near by can't be found"));
    }

    [Fact]
    public void Radios_in_reach_list_both_players_until_one_leaves()
    {
        var air = new List<TestRadio>();
        (PV2NetBluetooth one, PV2NetBluetooth other) = (SwitchOn(_one, air), SwitchOn(_other, air));
        Run(10);
        Assert.Equal("DonDiscoDodo", Assert.Single(one.PlayerList).name);
        Assert.Equal("LadyTacoLlama", Assert.Single(other.PlayerList).name);

        _other.World.Activate();
        other.Object.Destroy();
        Run(6);
        Assert.Empty(one.PlayerList);
    }

    public void Dispose()
    {
        _one.Dispose();
        _other.Dispose();
    }

    internal static int FreePort()
    {
        using var probe = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        // Port 0 lets the system choose a free one. The socket is closed on return, which releases
        // the port for the games.
        probe.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        return ((IPEndPoint)probe.LocalEndPoint!).Port;
    }

    static string Advertise(string code, string name, string version) =>
        $$$"""{"friendData":{"playerID":"{{{code}}}","name":"{{{name}}}","level":2000000000,"skillRating":-5},"appVersion":"{{{version}}}"}""";

    GameDriver Start(string code, string name)
    {
        var game = new GameDriver(isNewPlayer: false);
        game.Load("Test/Empty");
        PV2NetNetworkDiscovery.place = _place;
        (Player.instance.pvpData.playerID, Player.instance.pvpData.playerName) = (code, name);
        return game;
    }

    static (PV2NetNetworkDiscovery Sender, PV2NetNetworkDiscovery Hearer) Search(GameDriver game)
    {
        game.World.Activate();
        var sender = new SceneObject("Sender").AddComponent<PV2NetNetworkDiscovery>();
        var hearer = new SceneObject("Hearer").AddComponent<PV2NetNetworkDiscovery>();
        sender.StartAsServer();
        hearer.StartAsClient();
        return (sender, hearer);
    }

    static PV2NetBluetooth SwitchOn(GameDriver game, List<TestRadio> air)
    {
        game.World.Activate();
        PV2NetBluetooth.radio = new TestRadio(air);
        var bluetooth = new SceneObject("Bluetooth").AddComponent<PV2NetBluetooth>();
        // TestRadio queues its ready callback until its world's MessagesDue, so a handler added
        // after AddComponent still hears it.
        bluetooth.Initialized += () =>
        {
            bluetooth.StartServer();
            bluetooth.StartClient();
        };
        return bluetooth;
    }

    void Run(float seconds)
    {
        // A fraction of a frame counts as a whole one; Run(3) makes 180 steps of each game.
        for (int i = 0; i < seconds * 60; i++)
        {
            _one.Step();
            _other.Step();
        }
    }

    /// <summary>All in one place. A write arrives in the reader's next frame, as everything from another machine does.</summary>
    sealed class TestRadio(List<TestRadio> air) : Radio
    {
        /// <summary>
        /// Holds the radios this one has connected to, each with the Device under which the
        /// callbacks know it.
        /// </summary>
        readonly Dictionary<TestRadio, Device> _found = [];
        /// <summary>
        /// Taken when the radio is constructed, so the game that owns it must be active by then.
        /// </summary>
        readonly World _world = World.Current;
        readonly Queue<Action> _reports = [];
        string _seeks = "";
        string? _name;
        Action<Device>? _connected, _disconnected;
        Action<Device, byte[]>? _answered;
        Action<byte[]>? _received;

        public override void Initialize(Action ready, Action<string> failed)
        {
            air.Add(this);
            _world.MessagesDue += Report;
            _reports.Enqueue(ready);
        }

        public override void Deinitialize()
        {
            _world.MessagesDue -= Report;
            air.Remove(this);
            // Whoever had found this radio hears of the loss in its own next report. Its
            // _disconnected can't be null, as only a radio with _connected finds others, and
            // StartServer sets both.
            foreach (TestRadio other in air)
                if (other._found.Remove(this, out Device? device)) other._reports.Enqueue(() => other._disconnected!(device));
        }

        /// <summary>
        /// The server is the side that seeks: it connects to radios whose name starts with
        /// networkName. StartClient gives a radio such a name. Each game does both, so each finds
        /// the other.
        /// </summary>
        public override void StartServer(
            string networkName, Action<Device> connected, Action<Device> disconnected, Action<Device, byte[]> answered) =>
            (_seeks, _connected, _disconnected, _answered) = (networkName, connected, disconnected, answered);

        public override void StartClient(string networkName, Action<byte[]> received) =>
            (_name, _received) = ($"{networkName}:Test", received);

        public override void Write(Device device, byte[] value, Action written)
        {
            // Fails if the device is no longer connected. The target has _received, because only
            // radios named by StartClient are found.
            TestRadio target = _found.First(found => found.Value == device).Key;
            target._reports.Enqueue(() => target._received!(value));
            _reports.Enqueue(written);
        }

        public override void SetValue(byte[] value)
        {
            foreach (TestRadio other in air)
                if (other._found.TryGetValue(this, out Device? device)) other._reports.Enqueue(() => other._answered!(device, value));
        }

        void Report()
        {
            // Callbacks called inside this loop must not add or remove radios, since changing a
            // list while it is enumerated throws.
            foreach (TestRadio other in air)
            {
                if (other == this || _connected is null || other._name?.StartsWith(_seeks) != true) continue;
                if (_found.TryAdd(other, new(other._name))) _connected(_found[other]);
            }
            while (_reports.TryDequeue(out Action? report)) report();
        }
    }
}
