/*
 * Keeps a list of players within reach of the radio, filled from two sides. As server it writes
 * this player's data to connected devices, one at a time, and lists whoever answers; as client it
 * lists whoever writes to it and sets its own data as the answer. Initialize must succeed before
 * either side can be started, which the Initialized event announces. Players leave the list when
 * the device they answered from disconnects, or when they have written before and then fall silent
 * for too long.
 */
using System.Text;

namespace Figwick.Versus;

/// <summary>
/// Finds players by radio. Each machine writes to those that it finds who plays on it, and each that is written to answers in kind.
/// </summary>
public sealed class PV2NetBluetooth : Component
{
    static readonly Living<PV2NetBluetooth> _instance = new();
    static readonly WorldValue<Radio> _radio = new(static () => new());

    /// <summary>
    /// _connected holds the devices that are told again at each interval, _waiting those whose turn
    /// to be written to is still to come.
    /// </summary>
    readonly List<Radio.Device> _connected = [], _waiting = [];
    /// <summary>By friend code: when they last wrote, and from where they last answered.</summary>
    readonly Dictionary<string, double> _lastWritten = [];
    /// <summary>
    /// TryAdd keeps the first device that a player answered from, and the entry stays until that
    /// device disconnects.
    /// </summary>
    readonly Dictionary<string, Radio.Device> _answeredFrom = [];
    byte[] _advertisement;
    /// <summary>
    /// None while the radio is free. TellNext starts a write only then.
    /// </summary>
    Radio.Device? _writingTo;
    double _nextBroadcast;
    bool _isReady;

    /// <summary>The same on every machine that plays this game.</summary>
    public string networkName = "Figwick";
    /// <summary>Real seconds.</summary>
    public float broadcastInterval = 3, playerTimeout = 5;

    public event Action? Initialized;
    public event Action? DiscoveredPlayersUpdated;

    public static PV2NetBluetooth? Instance => _instance.Value;
    public static Radio radio { get => _radio.Value; set => _radio.Value = value; }

    public List<FriendData> PlayerList { get; } = [];

    public FriendData? GetFriendData(string playerId) => PlayerList.Find(player => player.playerID == playerId);

    /// <summary>Looks for others, once the radio is ready.</summary>
    public void StartServer()
    {
        if (_isReady) radio.StartServer(networkName, HandleConnected, HandleDisconnected, HandleAnswered);
        else Log.Error("[PV2NetBluetooth] - Attempting to START server, but the server Networking instance is not initialized.");
    }

    /// <summary>Lets others find this player, once the radio is ready.</summary>
    public void StartClient()
    {
        if (_isReady) radio.StartClient(networkName, HandleWritten);
        else Log.Error("[PV2NetBluetooth] - Attempting to START client, but the client Networking instance is not initialized.");
    }

    protected override void OnCreated()
    {
        _instance.Value = this;
        // Built once, so what others read stays as it was when this was created.
        _advertisement = Encoding.UTF8.GetBytes(PV2NetLocalBroadcastData.WriteOwn());
        World.Current.FocusGained += Initialize;
    }

    protected override void OnStart() => Initialize();

    /// <summary>
    /// The interval has to stay below playerTimeout. A player who wrote at 10 is dropped at 15, so
    /// the write at 13 keeps them listed; if that one is lost, they are gone until the write at 16.
    /// </summary>
    protected override void OnStep()
    {
        if (_connected.Count == 0 || Time.RealNow < _nextBroadcast) return;
        _nextBroadcast = Time.RealNow + broadcastInterval;
        _connected.ForEach(Tell);
    }

    protected override void OnLateStep()
    {
        if (_lastWritten.Count == 0) return;
        // Collected into an array before anything is removed, as Drop needs the same ids after
        // they have left _lastWritten.
        string[] silent =
            [.. _lastWritten.Where(player => Time.RealNow - player.Value >= playerTimeout).Select(static player => player.Key)];
        foreach (string id in silent) _lastWritten.Remove(id);
        Drop(silent);
    }

    /// <summary>
    /// The radio isn't held by this component, so it is shut down here, but only if it was ever
    /// ready.
    /// </summary>
    protected override void OnDestroyed()
    {
        World.Current.FocusGained -= Initialize;
        if (!_isReady) return;
        radio.StopServer();
        radio.StopClient();
        radio.Deinitialize();
    }

    /// <summary>The player may have switched the radio on while they were away.</summary>
    void Initialize()
    {
        // Tried at the start and whenever the game gains focus, until it has worked once. A
        // failure is merely logged, which leaves the next focus to try again.
        if (!_isReady) radio.Initialize(HandleReady, static why => Log.Warning($"[PV2NetBluetooth] - {why}"));
    }

    void HandleReady()
    {
        // Set before the event, because the hub answers it by starting server and client, and both
        // check this flag.
        _isReady = true;
        Initialized?.Invoke();
    }

    void HandleConnected(Radio.Device device)
    {
        if (!_connected.Contains(device)) _connected.Add(device);
        Tell(device);
    }

    void HandleDisconnected(Radio.Device device)
    {
        // The device leaves the queue before HandleTold runs, or TellNext could pick it again. If
        // it was being written to, HandleTold also frees the radio for the next one.
        _connected.Remove(device);
        _waiting.Remove(device);
        HandleTold(device);
        string[] gone = [.. _answeredFrom.Where(player => player.Value == device).Select(static player => player.Key)];
        foreach (string id in gone) _answeredFrom.Remove(id);
        Drop(gone);
    }

    /// <summary>One after the other, which is all that a radio can do.</summary>
    void Tell(Radio.Device device)
    {
        // A device that is already waiting isn't queued twice. One that is being written to has
        // left the queue and may join it again.
        if (!_waiting.Contains(device)) _waiting.Add(device);
        TellNext();
    }

    void TellNext()
    {
        if (_writingTo is not null || _waiting is not [var next, ..]) return;
        _waiting.RemoveAt(0);
        _writingTo = next;
        radio.Write(next, _advertisement, () => HandleTold(next));
    }

    void HandleTold(Radio.Device device)
    {
        // A write can end by its callback or by a disconnect. Whichever comes second finds another
        // device or none here, and so can't cut short the next write.
        if (_writingTo != device) return;
        _writingTo = null;
        TellNext();
    }

    void HandleAnswered(Radio.Device device, byte[] value)
    {
        if (Read(value) is { isOpponent: true, friendData: { } player } && _answeredFrom.TryAdd(player.playerID, device)) List(player);
    }

    void HandleWritten(byte[] value)
    {
        if (Read(value) is not { } written) return;
        // Set before the check below, so a writer who isn't an opponent gets an answer too, but is
        // neither timed nor listed.
        radio.SetValue(_advertisement);
        if (!written.isOpponent) return;
        _lastWritten[written.friendData!.playerID] = Time.RealNow;
        List(written.friendData);
    }

    static PV2NetLocalBroadcastData? Read(byte[] value)
    {
        var read = PV2NetLocalBroadcastData.Read(Encoding.UTF8.GetString(value));
        if (read is null) Log.Warning("[PV2NetBluetooth] - Failed to parse data from device");
        return read;
    }

    void List(FriendData player)
    {
        // Players write again and again, so listeners are told just when somebody new is added and
        // don't rebuild their rows each time.
        if (PlayerList.Contains(player)) return;
        PlayerList.Add(player);
        DiscoveredPlayersUpdated?.Invoke();
    }

    void Drop(string[] playerIds)
    {
        // Listeners hear of it only if somebody was really listed, so an empty array passes
        // without an event.
        if (PlayerList.RemoveAll(player => playerIds.Contains(player.playerID)) > 0) DiscoveredPlayersUpdated?.Invoke();
    }
}
