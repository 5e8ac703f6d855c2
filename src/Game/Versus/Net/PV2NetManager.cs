namespace Figwick.Versus;

/// <summary>
/// The way to the other player: rooms, who is in them, and the clock and the dice that both share. What battles and their screens
/// ask and send is static, and answers outside a room as well: what is sent there gets no action to wait for, which counts as
/// refused.
/// </summary>
public sealed partial class PV2NetManager : Component
{
    static readonly Living<PV2NetManager> _instance = new();

#pragma warning disable CS0067
    public event Action? ConnectedToNetworkEvent;
    public event Action? DisconnectedFromNetworkEvent;
    /// <summary>A search has found no room this time. A room that was asked for by name tells nothing.</summary>
    public event Action? JoinRoomFailed;
    public event Action<RoomMember>? OnPlayerConnectedEvent;
    public event Action<RoomMember>? OnPlayerDisconnectedEvent;
    /// <summary>On the master's machine alone, with the opponent, as soon as both are there.</summary>
    public event Action<PV2NetPlayer>? OnMatchFound;
    /// <summary>On the other machine: who asks, if they are known, and the arena.</summary>
    public event Action<PV2NetPlayer?, int>? OnPrepareForBattleEvent;
    public event Action? SearchForMatchCanceled;
#pragma warning restore CS0067

    /// <summary>Those in the room, as far as their objects are here.</summary>
    public List<PV2NetPlayer> networkPlayers { get; } = [];

    int _lastSeed;

    /// <summary>Made when it is first asked for; none once the game ends.</summary>
    public static PV2NetManager? Instance
    {
        get
        {
            if (_instance.Value is null && !World.Current.IsQuitting)
            {
                _instance.Value = new SceneObject(nameof(PV2NetManager)).AddComponent<PV2NetManager>();
                _instance.Value.Object.KeepAcrossScenes();
            }
            return _instance.Value;
        }
    }

    /// <summary>None outside a room.</summary>
    public static PV2NetPlayer? myNetworkPlayer => _instance.Value?.networkPlayers.Find(player => player.IsMine);
    public static PV2NetPlayer? otherNetworkPlayer => _instance.Value?.networkPlayers.Find(player => !player.IsMine);
    /// <summary>One of the two still plays something that both must see to its end.</summary>
    public static bool IsPlayerPlayingAction => myNetworkPlayer is { } mine && otherNetworkPlayer is { } other && (mine.IsPlayingAction || other.IsPlayingAction);

    /// <summary>With it both machines draw the same. It comes with the battle's start, then with each confirmed action.</summary>
    public static int LastSeed
    {
        get => _instance.Value?._lastSeed ?? 0;
        internal set => _instance.Value?._lastSeed = value;
    }
    /// <summary>The frame's length as both machines count it; outside a room, as this one does.</summary>
    public static float DeltaTimeSeconds => Time.RealDelta;
    /// <summary>The same on both machines, in seconds and in milliseconds.</summary>
    public static float ServerTime => (float)RoomService.instance.serverTime;
    public static int ServerTimestamp => RoomService.instance.serverTimestamp;

    public bool IsConnected => RoomService.instance.isConnected;
    public bool IsConnectedAndReady => RoomService.instance.isReady;
    public bool IsConnectedToMaster => IsConnectedAndReady && !InRoom;
    public bool InRoom => RoomService.instance.room is not null;
    public string CurrentRegion => RoomService.instance.region;
    public bool IsSearchingForMatch { get; private set; }

    public void Connect(string userId) { }
    public void Disconnect() { }
    public void StartSearchingForMatch() { }
    public void CancelSearchingForMatch() { }
    /// <param name="playerId">Only they may follow.</param>
    public void CreateRoomForFriendBattle(string playerId, string roomName) { }
    public void JoinRoom(string roomName) { }
    public static void LeaveRoom() { }

    /// <summary>Both players read it.</summary>
    public static void SetRoomProperty(string key, object value) => RoomService.instance.SetRoomProperties((key, value));
    /// <summary>Told to the other player in one go.</summary>
    public static void SetPlayerProperties(params ReadOnlySpan<(string Key, object Value)> properties) =>
        RoomService.instance.SetMemberProperties(properties);
}
