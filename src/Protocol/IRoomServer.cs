namespace Figwick.Protocol;

/// <summary>The line to the rooms. A player is in one room at most; what only makes sense inside one is ignored outside.</summary>
public interface IRoomServer : IServer
{
    /// <summary>Answered by <see cref="IRoomListener.Joined"/> or <see cref="IRoomListener.Refused"/>, like the two below.</summary>
    Task Create(RoomWish wish);
    Task Join(string name);
    /// <param name="filter">Over the lobby's numbers, such as "C0 >= 3 AND C0 &lt;= 9".</param>
    /// <param name="maxPlayers">Only rooms of that size.</param>
    Task JoinRandom(string filter, int maxPlayers);
    /// <summary>For whoever finds nobody of their strength: they and somebody who waits hear that they aren't alone.</summary>
    Task SeekAnybody(int maxPlayers);
    Task Leave();
    /// <summary>No battle begins with the others in the room, and no search shall lead back to them.</summary>
    Task AvoidOthers();

    Task SetRoomProperties(Dictionary<string, byte[]> changes);
    Task SetMemberProperties(Dictionary<string, byte[]> changes);

    /// <param name="id">Of the sender's own numbers: see <see cref="ObjectState.IdsAMember"/>.</param>
    /// <param name="prefab">What to make it of.</param>
    Task CreateObject(int id, string prefab);
    Task DestroyObject(int id);

    /// <param name="id">Of the object that it is called out on.</param>
    /// <param name="toSelfToo">The sender hears it in its turn, like everybody else.</param>
    /// <param name="sentAt">By the server's clock, as the sender has it.</param>
    Task Call(int id, string message, byte[] arguments, bool toSelfToo, double sentAt);
}

public interface IRoomListener : IListener
{
    Task Joined(RoomState room, int ownNumber);
    /// <summary>There is no such room, or no place in it.</summary>
    Task Refused();
    /// <summary>Somebody searches too, but neither is strong enough, or weak enough, for the other.</summary>
    Task Unmatched();
    /// <summary>Two were to meet in a room that has a name, but their games don't fit together.</summary>
    Task VersionsDiffer();
    /// <summary>Nothing more comes from the room that the player has left.</summary>
    Task Left();

    Task MemberEntered(MemberState member);
    Task MemberLeft(int number, int master);
    Task RoomPropertiesChanged(Dictionary<string, byte[]> changes);
    Task MemberPropertiesChanged(int number, Dictionary<string, byte[]> changes);

    Task ObjectCreated(ObjectState made);
    Task ObjectDestroyed(int id);
    Task Called(int sender, int id, string message, byte[] arguments, double sentAt);
}

/// <param name="Name">It begins with its maker's code and "_". The server finds one when there is none.</param>
/// <param name="IsVisible">Whoever searches may find it.</param>
/// <param name="LobbyNumbers">What searches go by.</param>
/// <param name="ExpectedUser">The other place is for them alone.</param>
public sealed record RoomWish(
    string? Name, bool IsVisible, int MaxPlayers,
    Dictionary<string, byte[]> Properties, Dictionary<string, int> LobbyNumbers, string? ExpectedUser);

/// <param name="Master">The number of the member who decides what must be decided once.</param>
public sealed record RoomState(
    string Name, bool IsVisible, int MaxPlayers, int Master,
    Dictionary<string, byte[]> Properties, List<MemberState> Members, List<ObjectState> Objects);

/// <param name="Number">In this room, from 1.</param>
public sealed record MemberState(int Number, string UserId, string Nickname, Dictionary<string, byte[]> Properties);

public sealed record ObjectState(int Id, string Prefab, int Owner)
{
    /// <summary>Member 1 numbers its objects from 1000 on, member 2 from 2000 on.</summary>
    public const int IdsAMember = 1000;
}
