namespace Figwick.Versus;

/// <summary>
/// The way to the other player: rooms, who is in them, and the clock and the dice that both share. What battles and their screens
/// need is static, and works outside a room as well: nothing is sent there, and whatever is asked is refused.
/// </summary>
public sealed partial class PV2NetManager : Component
{
    static readonly Living<PV2NetManager> _instance = new();

    int _lastSeed;
    double _lastFrameTime;

    public event Action? ConnectedToNetworkEvent;
    /// <summary>Whatever the cause. A search has ended by then.</summary>
    public event Action? DisconnectedFromNetworkEvent;
    public event Action<RoomMember>? OnPlayerDisconnectedEvent;
    /// <summary>On the master's machine alone, with the opponent, as soon as both are there.</summary>
    public event Action<PV2NetPlayer>? OnMatchFound;
    /// <summary>On the machine that isn't the master's, when the master's calls it to the battle.</summary>
    public event Action<PV2NetPlayer>? OnPrepareForBattleEvent;

    /// <summary>Made when it is first asked for; none once the game ends.</summary>
    public static PV2NetManager? Instance => _instance.GetOrMake();

    /// <summary>Those in the room, as far as their objects are here.</summary>
    public List<PV2NetPlayer> networkPlayers { get; } = [];

    /// <summary>None outside a room.</summary>
    public static PV2NetPlayer? myNetworkPlayer =>
        _instance.Value?.networkPlayers.Find(player => player.IsActiveAndEnabled && player.IsMine);
    public static PV2NetPlayer? otherNetworkPlayer =>
        _instance.Value?.networkPlayers.Find(player => player.IsActiveAndEnabled && !player.IsMine);

    /// <summary>
    /// With it both machines draw the same random numbers. It comes with the battle's start, then with each confirmed action.
    /// </summary>
    public static int LastSeed
    {
        get => _instance.Value?._lastSeed ?? 0;
        internal set => _instance.Value?._lastSeed = value;
    }
    /// <summary>The frame's length as both machines count it; outside a room, as this one does.</summary>
    public static float DeltaTimeSeconds =>
        _instance.Value is { InRoom: true } manager ? (float)(RoomService.instance.serverTime - manager._lastFrameTime) : Time.RealDelta;
    /// <summary>The same on both machines, in seconds and in milliseconds.</summary>
    public static float ServerTime => (float)RoomService.instance.serverTime;
    public static int ServerTimestamp => RoomService.instance.serverTimestamp;

    public bool IsConnected => RoomService.instance.isConnected;
    public bool IsConnectedAndReady => RoomService.instance.isReady;
    public bool IsConnectedToMaster => IsConnectedAndReady && !InRoom;
    public bool InRoom => RoomService.instance.room is not null;
    public string CurrentRegion => RoomService.instance.region;

    /// <param name="userId">The friend code, under which others know the player.</param>
    public void Connect(string userId)
    {
        if (IsConnected) Log.Info("[PV2NetManager::Connect] - Already connected");
        else RoomService.instance.Connect(userId);
    }

    public void Disconnect()
    {
        if (IsConnected) RoomService.instance.Disconnect();
        else Log.Info("[PV2NetManager::Disconnect] - Not connected");
    }

    /// <summary>Hidden from searches.</summary>
    /// <param name="playerId">Only they may follow.</param>
    public void CreateRoomForFriendBattle(string playerId, string roomName) => RoomService.instance.CreateRoom(
        roomName, new() { maxPlayers = MostPlayers, properties = { ["BattleArenaUid"] = DrawArena() }, expectedUser = playerId });

    public void JoinRoom(string roomName)
    {
        Log.Info($"[PV2NetManager::JoinRoom] - {roomName}");
        RoomService.instance.JoinRoom(roomName);
    }

    /// <summary>Does nothing outside a room.</summary>
    public static void LeaveRoom()
    {
        if (RoomService.instance.room is not null) RoomService.instance.LeaveRoom();
    }

    /// <summary>Both players read it.</summary>
    public static void SetRoomProperty(string key, object value) => RoomService.instance.SetRoomProperties((key, value));
    /// <summary>Told to the other player in one go.</summary>
    public static void SetPlayerProperties(params ReadOnlySpan<(string Key, object Value)> properties) =>
        RoomService.instance.SetMemberProperties(properties);

    internal void PrepareForBattle(PV2NetPlayer initiator)
    {
        EndSearch();
        OnPrepareForBattleEvent?.Invoke(initiator);
    }

    /// <summary>
    /// The opponent's object is the last thing that a match needs. They may send more than one, but only the first counts.
    /// </summary>
    internal void TellOfMatch(PV2NetPlayer opponent)
    {
        if (RoomService.instance.room is not { isFull: true }) return;
        if (opponent != otherNetworkPlayer || myNetworkPlayer is not { IsMasterClient: true }) return;
        EndSearch();
        Log.Info("[PV2NetManager::TellOfMatch] - Match Found!");
        OnMatchFound?.Invoke(opponent);
    }

    protected override void OnCreated()
    {
        RoomService rooms = RoomService.instance;
        rooms.Connected += HandleConnected;
        rooms.Disconnected += HandleDisconnected;
        rooms.JoinedRoom += HandleJoinedRoom;
        rooms.JoinRandomFailed += () => _hasFoundNoRoom = true;
        rooms.MemberLeft += HandleMemberLeft;
        rooms.RoomPropertiesChanged += HandleRoomPropertiesChanged;
        World.Current.LateStepsDone += () => _lastFrameTime = rooms.serverTime;
    }

    static int MostPlayers => GameManager.instance.gameSettings.networkMaxPlayersPerRoom;
    static int DrawArena() => GameManager.instance.battleArenaDatabase.GetRandomArena()!.uid;

    void HandleConnected()
    {
        Log.Info($"[PV2NetManager::OnConnectedToMaster] - Network Region: {CurrentRegion}");
        ConnectedToNetworkEvent?.Invoke();
    }

    void HandleDisconnected()
    {
        Log.Info("[PV2NetManager::OnDisconnected]");
        bool wasSearching = IsSearchingForMatch;
        EndSearch();
        DisconnectedFromNetworkEvent?.Invoke();
        if (wasSearching) SearchForMatchCanceled?.Invoke();
    }

    void HandleJoinedRoom()
    {
        if (_isSearchCanceled)
        {
            Log.Info("[PV2NetManager::OnJoinedRoom] - Searching was canceled while joining room");
            return;
        }
        RoomService.instance.Create(NetworkView.Player);
        Log.Info($"[PV2NetManager::OnJoinedRoom] - Added player {Player.instance.pvpData.PlayerName} to the scene");
    }

    void HandleMemberLeft(RoomMember member)
    {
        Log.Info($"[PV2NetManager::OnPlayerLeftRoom] - {member.actorNumber}");
        OnPlayerDisconnectedEvent?.Invoke(member);
    }

    void HandleRoomPropertiesChanged(IReadOnlyCollection<string> keys)
    {
        // Both begin the battle with the same dice.
        if (keys.Contains("StartTime") && RoomService.instance.room?.properties["StartTime"] is int startTime) _lastSeed = startTime;
    }
}
