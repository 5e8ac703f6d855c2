namespace Figwick.Protocol;

/// <summary>The line to the rooms. A player is in one room at most; what only makes sense inside one is ignored outside.</summary>
public interface IRoomServer : IServer
{
    /// <summary>Answered by <see cref="IRoomListener.Joined"/> or <see cref="IRoomListener.Refused"/>, like the two below.</summary>
    Task Create(RoomWish wish);
    Task Join(string name);
    /// <param name="filter">A condition on the <see cref="RoomWish.LobbyNumbers"/> of the room, such as "C0 >= 3 AND C0 &lt;= 9".</param>
    /// <param name="maxPlayers">Only rooms of that size.</param>
    Task JoinRandom(string filter, int maxPlayers);
    Task Leave();
    /// <summary>Called when no battle begins with the others in the room: no search shall lead this player back to them.</summary>
    Task AvoidOthers();

    Task SetRoomProperties(Dictionary<string, byte[]> changes);
    Task SetMemberProperties(Dictionary<string, byte[]> changes);

    /// <param name="id">One of the numbers that belong to the sender: see <see cref="ObjectState.IdsAMember"/>.</param>
    /// <param name="prefab">The prefab that the other games make the object from.</param>
    Task CreateObject(int id, string prefab);
    Task DestroyObject(int id);

    /// <param name="id">The object that gets the message.</param>
    /// <param name="toSelfToo">The sender gets the message too, in the same order as everybody else.</param>
    /// <param name="sentAt">When it was sent, by the server's clock as the sender knows it.</param>
    Task Call(int id, string message, byte[] arguments, bool toSelfToo, double sentAt);
}

public interface IRoomListener : IListener
{
    Task Joined(RoomState room, int ownNumber);
    /// <summary>There is no such room, or no place in it.</summary>
    Task Refused();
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

/// <param name="Name">
/// It must begin with the friend code of the player who makes the room, and "_". Without a name, the server makes one up.
/// </param>
/// <param name="IsVisible">Whoever searches may find it.</param>
/// <param name="LobbyNumbers">The numbers that searches compare with what they look for.</param>
/// <param name="ExpectedUser">The only player who may join; anybody may if there is none.</param>
public sealed record RoomWish(
    string? Name, bool IsVisible, int MaxPlayers,
    Dictionary<string, byte[]> Properties, Dictionary<string, int> LobbyNumbers, string? ExpectedUser);

/// <param name="Master">The number of the member whose game decides whatever only one game may decide.</param>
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
