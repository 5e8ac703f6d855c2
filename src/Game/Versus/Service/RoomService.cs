using Figwick.Protocol;

namespace Figwick.Versus;

/// <summary>
/// The player's line to the server's rooms. An operation that makes no sense in the present state is logged and does nothing.
/// </summary>
public sealed partial class RoomService : OnlineService
{
    static readonly WorldValue<RoomService> _instance = new(static () => new());

    readonly ServerTime _time = new();
    bool _isLeaving, _joinsRandom;

    RoomService() : base(Paths.Rooms, typeof(IRoomListener)) { }

    public static RoomService instance => _instance.Value;

    public event Action? JoinedRoom;
    /// <summary>No room fits. A room that was asked for by name tells nothing when it can't be entered.</summary>
    public event Action? JoinRandomFailed;
    /// <summary>Somebody whom this player was to meet in a room has another version of the game.</summary>
    public event Action? VersionsDiffer;
    public event Action<RoomMember>? MemberLeft;
    /// <summary>With the keys that have changed.</summary>
    public event Action<IReadOnlyCollection<string>>? RoomPropertiesChanged;
    public event Action<RoomMember, IReadOnlyCollection<string>>? MemberPropertiesChanged;

    /// <summary>Connected, and neither on the way into a room nor out of one.</summary>
    public bool isReady => IsWelcome && !isJoining && !_isLeaving;
    public bool isJoining { get; private set; }
    /// <summary>None outside a room, and as soon as this player leaves it.</summary>
    public Room? room { get; private set; }

    /// <summary>Rooms in use, as of a moment ago.</summary>
    public int roomCount { get; private set; }

    /// <summary>The server's clock, in seconds since it started. It never steps back.</summary>
    public double serverTime => _time.Now;
    /// <summary>The server's clock in milliseconds, in 32 bits that wrap.</summary>
    public int serverTimestamp => unchecked((int)(long)(serverTime * 1000));

    /// <param name="name">The server finds one when there is none.</param>
    public void CreateRoom(string? name, RoomOptions options)
    {
        Dictionary<string, byte[]> properties =
            WireValues.Write([.. options.properties.Select(property => (property.Key, property.Value))]);
        Dictionary<string, int> lobbyNumbers = options.lobbyProperties.ToDictionary(key => key, key => (int)options.properties[key]);
        Enter(nameof(IRoomServer.Create),
            new RoomWish(name, options.isVisible, options.maxPlayers, properties, lobbyNumbers, options.expectedUser));
    }

    public void JoinRoom(string name) => Enter(nameof(IRoomServer.Join), name);

    /// <param name="filter">Over the lobby's properties, such as "C0 >= 3 AND C0 &lt;= 9".</param>
    public void JoinRandomRoom(string filter, int maxPlayers)
    {
        if (Enter(nameof(IRoomServer.JoinRandom), filter, maxPlayers)) _joinsRandom = true;
    }

    /// <summary>Asks the server to lead no search of this player back to the others in the room.</summary>
    public void AvoidOthers()
    {
        if (room is not null) Send(nameof(IRoomServer.AvoidOthers));
    }

    public void LeaveRoom()
    {
        if (room is null)
        {
            Log.Info("There is no room to leave");
            return;
        }
        Send(nameof(IRoomServer.Leave));
        _isLeaving = true;
        CloseRoom();
        Log.Info("You left the room");
    }

    /// <inheritdoc cref="WireValues"/>
    public void SetRoomProperties(params ReadOnlySpan<(string Key, object Value)> changes)
    {
        if (room is not null) Send(nameof(IRoomServer.SetRoomProperties), WireValues.Write(changes));
    }

    /// <summary>Of this machine's own player.</summary>
    public void SetMemberProperties(params ReadOnlySpan<(string Key, object Value)> changes)
    {
        if (room is not null) Send(nameof(IRoomServer.SetMemberProperties), WireValues.Write(changes));
    }

    bool Enter(string message, params object?[] arguments)
    {
        if (!isReady || room is not null)
        {
            Log.Info($"This is no moment to enter a room: {message}");
            return false;
        }
        isJoining = true;
        _joinsRandom = false;
        Send(message, arguments);
        return true;
    }

    private protected override void Forget()
    {
        isJoining = _isLeaving = false;
        _time.Reset();
        CloseRoom();
    }

    private protected override void Step()
    {
        if (_time.TryBeginPing()) Ping();
    }
}
