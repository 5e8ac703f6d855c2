using System.Security.Cryptography;
using Figwick.Protocol;

namespace Figwick.Server;

/// <summary>
/// All rooms and who is in them. One lock guards them all: what happens under it takes microseconds, since it only fills outboxes.
/// </summary>
sealed class Lobby(ServerClock clock)
{
    readonly Lock _lock = new();
    /// <summary>
    /// In the order in which searches try them. The room that has waited longest comes first, but one that a player has left moves to the
    /// end.
    /// </summary>
    readonly List<Room> _rooms = [];
    readonly Dictionary<string, Member> _members = [];

    public int RoomCount
    {
        get
        {
            lock (_lock) return _rooms.Count;
        }
    }

    /// <summary>A player's new line ends the old one, which may have broken unnoticed.</summary>
    public void Enter(Member member)
    {
        lock (_lock)
        {
            if (_members.TryGetValue(member.UserId, out Member? older))
            {
                LeaveRoom(older);
                older.Outbox.ThrowOut(Presence.CameAnew);
            }
            _members[member.UserId] = member;
        }
    }

    public void Leave(Member member)
    {
        lock (_lock)
        {
            LeaveRoom(member);
            if (_members.GetValueOrDefault(member.UserId) == member) _members.Remove(member.UserId);
        }
    }

    public void Create(Member member, RoomWish wish)
    {
        lock (_lock)
        {
            // A name begins with its maker's code. Otherwise a stranger could make the room in which two friends want to meet, and keep
            // them apart.
            bool isOwnName = wish.Name?.StartsWith($"{member.UserId}_", StringComparison.Ordinal) ?? true;
            string name = wish.Name ?? Convert.ToHexString(RandomNumberGenerator.GetBytes(8));
            var room = new Room(name, wish, clock.Now);
            if (!isOwnName || member.Room is not null || _rooms.Exists(other => other.Name == name) || !room.TrySetProperties())
            {
                Refuse(member);
                return;
            }
            _rooms.Add(room);
            room.Enter(member, clock.Now);
        }
    }

    public void Join(Member member, string name)
    {
        lock (_lock)
        {
            if (member.Room is null) _rooms.Find(room => room.IsCalled(name))?.TellIfVersionsDiffer(member);
            Join(member, room => room.IsCalled(name));
        }
    }

    public void JoinRandom(Member member, string text, int maxPlayers)
    {
        if (LobbyFilter.Parse(text) is { } filter) Join(member, room => room.IsFoundBy(member, filter, maxPlayers, clock.Now));
        else Refuse(member);
    }

    public void LeaveRoom(Member member)
    {
        lock (_lock)
        {
            if (member.Room is not { } room) return;
            room.Leave(member, clock.Now);
            _rooms.Remove(room);
            // The room goes to the end of the list. Otherwise each new search would try it first, though perhaps no battle ever begins with
            // whoever waits there.
            if (!room.IsEmpty) _rooms.Add(room);
        }
    }

    /// <summary>Does nothing when the member is in no room.</summary>
    public void InRoomOf(Member member, Action<Room> action)
    {
        lock (_lock)
            if (member.Room is { } room) action(room);
    }

    void Join(Member member, Predicate<Room> fits)
    {
        lock (_lock)
        {
            Room? found = member.Room is null ? _rooms.Find(room => fits(room) && room.HasPlaceFor(member)) : null;
            if (found is null) Refuse(member);
            else found.Enter(member, clock.Now);
        }
    }

    static void Refuse(Member member) => member.Outbox.Add(player => player.Refused());
}
