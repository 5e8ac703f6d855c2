using System.Net;

namespace Figwick.Versus;

/// <summary>Tells the local network who plays here, or hears who else does.</summary>
public sealed class PV2NetNetworkDiscovery : Component
{
    public const int Port = 47819;

    /// <summary>The most messages that are read in a frame, and players that are listed: anybody can pretend to be many.</summary>
    const int MostMessages = 64, MostPlayers = 32;

    static readonly WorldValue<IPEndPoint?> _place = new();

    readonly Dictionary<string, double> _lastHeard = [];
    LocalNetwork? _network;
    string? _message;
    double _nextBroadcast;

    /// <summary>Real seconds of silence after which a player is dropped.</summary>
    public float playerTimeout = 2;
    /// <summary>Real seconds from one broadcast to the next. Networks lose some.</summary>
    public float broadcastInterval = 0.5f;

    public event Action? DiscoveredPlayersUpdated;

    /// <summary>Where players look for each other. Without it this game neither speaks nor hears.</summary>
    public static IPEndPoint? place { get => _place.Value; set => _place.Value = value; }

    /// <summary>In the order in which they were found, each as they were then.</summary>
    public List<FriendData> PlayerList { get; } = [];
    public bool running { get; private set; }

    public FriendData? GetFriendData(string playerId) => PlayerList.Find(player => player.playerID == playerId);

    /// <summary>Broadcasts this player, as they are now.</summary>
    public void StartAsServer()
    {
        Start(listens: false);
        _message = PV2NetLocalBroadcastData.WriteOwn();
    }

    public void StartAsClient()
    {
        Start(listens: true);
        World.Current.MessagesDue += Hear;
    }

    public void StopBroadcast()
    {
        World.Current.MessagesDue -= Hear;
        _network?.Dispose();
        _network = null;
        _message = null;
        running = false;
    }

    protected override void OnStep()
    {
        if (_message is null || Time.RealNow < _nextBroadcast) return;
        _network?.Send(_message);
        _nextBroadcast = Time.RealNow + broadcastInterval;
    }

    protected override void OnLateStep()
    {
        int before = PlayerList.Count;
        for (int i = before - 1; i >= 0; i--)
        {
            string id = PlayerList[i].playerID;
            if (Time.RealNow - _lastHeard[id] < playerTimeout) continue;
            _lastHeard.Remove(id);
            PlayerList.RemoveAt(i);
        }
        if (PlayerList.Count < before) DiscoveredPlayersUpdated?.Invoke();
    }

    protected override void OnDisabled()
    {
        StopBroadcast();
        _lastHeard.Clear();
        PlayerList.Clear();
    }

    void Start(bool listens)
    {
        StopBroadcast();
        if (place is not null) _network = LocalNetwork.Open(place, listens);
        running = true;
    }

    void Hear()
    {
        for (int i = 0; i < MostMessages && _network?.Receive() is var (text, address); i++) OnReceivedBroadcast(address, text);
    }

    void OnReceivedBroadcast(string fromAddress, string data)
    {
        // Whatever follows the message isn't part of it.
        string message = data[..(data.IndexOf('}', data.IndexOf('}') + 1) + 1)];
        if (PV2NetLocalBroadcastData.Read(message) is not { } heard)
        {
            Log.Warning($"[PV2NetNetworkDiscovery] - Cannot parse the broadcast data from address {fromAddress}    |    Data: {message}");
            return;
        }
        if (!heard.isOpponent) return;
        FriendData player = heard.friendData!;
        bool isNew = !_lastHeard.ContainsKey(player.playerID);
        if (isNew && PlayerList.Count >= MostPlayers) return;
        _lastHeard[player.playerID] = Time.RealNow;
        if (!isNew) return;
        PlayerList.Add(player);
        DiscoveredPlayersUpdated?.Invoke();
    }
}
