namespace Figwick.Versus;

/// <summary>
/// The player's line to the server's rooms. What comes over it is told at the beginning of a frame, in the order in which the
/// server sent it. An operation that makes no sense in the present state is logged and does nothing.
/// </summary>
public sealed class RoomService
{
    static readonly WorldValue<RoomService> _instance = new(static () => new());

    public static RoomService instance => _instance.Value;

#pragma warning disable CS0067
    public event Action? Connected;
    /// <summary>Whatever the cause. The room is gone with the line.</summary>
    public event Action? Disconnected;
    public event Action? JoinedRoom;
    public event Action? LeftRoom;
    /// <summary>No room fits. A room that was asked for by name tells nothing when it can't be entered.</summary>
    public event Action? JoinRandomFailed;
    public event Action<RoomMember>? MemberEntered;
    public event Action<RoomMember>? MemberLeft;
    /// <summary>With the keys that have changed.</summary>
    public event Action<IReadOnlyCollection<string>>? RoomPropertiesChanged;
    public event Action<RoomMember, IReadOnlyCollection<string>>? MemberPropertiesChanged;
#pragma warning restore CS0067

    /// <summary>From the attempt to connect on.</summary>
    public bool isConnected => false;
    /// <summary>Connected, and neither on the way into a room nor out of one.</summary>
    public bool isReady => false;
    public bool isJoining => false;
    /// <summary>None outside a room.</summary>
    public Room? room => null;

    /// <summary>What others in a room read. It counts from the next connection on.</summary>
    public string nickname { get; set; } = "";
    /// <summary>The server's own name for itself; empty without a connection.</summary>
    public string region => "";
    /// <summary>Rooms in use, as of a moment ago.</summary>
    public int roomCount => 0;

    /// <summary>The server's clock, in seconds since it started. It never steps back.</summary>
    public double serverTime => 0;
    /// <summary>The same in milliseconds, in 32 bits that wrap.</summary>
    public int serverTimestamp => unchecked((int)(long)(serverTime * 1000));

    /// <param name="userId">The friend code. The server lets nobody else use it.</param>
    public void Connect(string userId) { }
    public void Disconnect() { }

    /// <param name="name">The server finds one when there is none.</param>
    public void CreateRoom(string? name, RoomOptions options) { }
    public void JoinRoom(string name) { }
    /// <param name="filter">Over the lobby's properties, such as "C0 >= 3 AND C0 &lt;= 9".</param>
    public void JoinRandomRoom(string filter, int maxPlayers) { }
    public void LeaveRoom() { }

    /// <inheritdoc cref="WireValues"/>
    public void SetRoomProperties(params ReadOnlySpan<(string Key, object Value)> changes) { }
    /// <summary>Of this machine's own player.</summary>
    public void SetMemberProperties(params ReadOnlySpan<(string Key, object Value)> changes) { }

    /// <summary>
    /// Makes an object out of a prefab on every machine in the room, also on those that come later. It belongs to this player,
    /// and goes when they do.
    /// </summary>
    /// <param name="prefab">Only <see cref="NetworkView.Prefabs"/> are let in from others.</param>
    public NetworkView Create(string prefab) => throw new NotSupportedException();
    public void Destroy(NetworkView view) { }
}
