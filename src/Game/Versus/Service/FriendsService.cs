namespace Figwick.Versus;

/// <summary>
/// The player's line to the server's friends: who is there, and private messages. It is another line than that of the rooms, and
/// is open wherever the player is. What comes over it is told at the beginning of a frame.
/// </summary>
public sealed class FriendsService
{
    static readonly WorldValue<FriendsService> _instance = new(static () => new());

    public static FriendsService instance => _instance.Value;

#pragma warning disable CS0067
    public event Action? Connected;
    public event Action? Disconnected;
    /// <summary>Of somebody whom this player watches, or who watches this player. Above 1 they are there, at 6 they fight.</summary>
    public event Action<string, int>? StatusChanged;
    /// <summary>From whom, and a text or bytes.</summary>
    public event Action<string, object>? MessageReceived;
#pragma warning restore CS0067

    /// <summary>From the attempt to connect on.</summary>
    public bool isConnected => false;
    public bool canChat => false;

    /// <inheritdoc cref="RoomService.Connect"/>
    public void Connect(string userId) { }
    public void Disconnect() { }

    public void SetStatus(int status) { }
    /// <summary>Their status is told from now on, beginning with the present one.</summary>
    public void Watch(params IReadOnlyList<string> userIds) { }
    public void Unwatch(params IReadOnlyList<string> userIds) { }
    /// <summary>Lost when they aren't there.</summary>
    public void Send(string userId, string text) { }
    public void Send(string userId, byte[] record) { }
}
