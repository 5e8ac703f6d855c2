using Figwick.Protocol;

namespace Figwick.Server;

/// <summary>A room and its members. Only <see cref="Lobby"/> uses it, under its lock.</summary>
/// <param name="openedAt">By the server's clock.</param>
sealed class Room(string name, RoomWish wish, double openedAt)
{
    /// <summary>
    /// For how many seconds after it was opened searches find a room. A game that goes on searching opens a new one sooner than that. So in
    /// an older room there is a battle, or somebody with whom none begins.
    /// </summary>
    const double SearchTime = 60;
    /// <summary>
    /// In seconds. Whoever leaves a room sooner has had no battle there. After that the server can't tell, so the game itself reports when
    /// it gives up on the others: see <see cref="AvoidOthers"/>.
    /// </summary>
    const double ShortestBattle = 20;
    /// <summary>
    /// A player's searches no longer lead to somebody who has left that player this often. The first time is forgiven: the other one may
    /// just have given up searching as the player came.
    /// </summary>
    const int MostVisits = 2;
    const int MostMembers = 8, MostObjectsAMember = 20;
    const string TooMuch = "wanted too much to be kept";

    readonly Properties _properties = new();
    readonly List<ObjectState> _objects = [];
    readonly List<Member> _members = [];
    int _lastNumber;
    bool _isToldOfVersions;

    public string Name { get; } = name;
    public bool IsEmpty => _members.Count == 0;

    int Master => _members[0].Number;

    public bool HasPlaceFor(Member member) => IsMeantFor(member) && IsOfVersionOf(member);

    /// <summary>
    /// A room that searches can find can't be entered by its name. Otherwise a player whom somebody has left there could follow them again
    /// and again.
    /// </summary>
    public bool IsCalled(string name) => !wish.IsVisible && Name == name;

    /// <summary>No search leads back to somebody whom the player has left, nor again and again to somebody who has left them.</summary>
    public bool IsFoundBy(Member member, LobbyFilter filter, int maxPlayers, double now) =>
        wish.IsVisible && wish.MaxPlayers == maxPlayers && filter.Fits(wish.LobbyNumbers)
        && now < openedAt + SearchTime
        && !_members.Exists(other => member.HasEnoughOf(other, times: 1) || other.HasEnoughOf(member, MostVisits));

    public void Enter(Member member, double now)
    {
        member.Room = this;
        member.EnteredAt = now;
        member.Number = ++_lastNumber;
        member.Properties.Clear();
        MemberState state = member.State;
        TellAll(player => player.MemberEntered(state));
        _members.Add(member);
        var room = new RoomState(
            Name, wish.IsVisible, wish.MaxPlayers, Master, _properties.Copy, _members.ConvertAll(one => one.State), [.. _objects]);
        member.Outbox.Add(player => player.Joined(room, state.Number));
    }

    public void Leave(Member member, double now)
    {
        _members.Remove(member);
        if (wish.IsVisible)
            foreach (Member other in _members)
                if (now < Math.Max(member.EnteredAt, other.EnteredAt) + ShortestBattle) member.NoteLeft(other);
        _objects.RemoveAll(made => made.Owner == member.Number);
        member.Room = null;
        member.Outbox.Add(player => player.Left());
        if (IsEmpty) return;
        int master = Master;
        TellAll(player => player.MemberLeft(member.Number, master));
    }

    /// <summary>
    /// The member gives up on the others. In a room with a name this means nothing: friends may still find each other in a search.
    /// </summary>
    public void AvoidOthers(Member member)
    {
        if (!wish.IsVisible) return;
        foreach (Member other in _members)
            if (other != member) member.NoteLeft(other);
    }

    /// <summary>Gives a new room the properties that its maker wants. False when they are too large.</summary>
    public bool TrySetProperties() => _properties.TryChange(wish.Properties);

    public void SetProperties(Member sender, Dictionary<string, byte[]> changes)
    {
        if (_properties.TryChange(changes)) TellAll(player => player.RoomPropertiesChanged(changes));
        else sender.Outbox.ThrowOut(TooMuch);
    }

    public void SetOwnProperties(Member sender, Dictionary<string, byte[]> changes)
    {
        if (sender.Properties.TryChange(changes)) TellAll(player => player.MemberPropertiesChanged(sender.Number, changes));
        else sender.Outbox.ThrowOut(TooMuch);
    }

    public void CreateObject(Member owner, int id, string prefab)
    {
        if (id / ObjectState.IdsAMember != owner.Number || _objects.Exists(made => made.Id == id)) return;
        if (_objects.Count(made => made.Owner == owner.Number) >= MostObjectsAMember) return;
        var made = new ObjectState(id, prefab, owner.Number);
        _objects.Add(made);
        TellAll(player => player.ObjectCreated(made), but: owner);
    }

    public void DestroyObject(Member owner, int id)
    {
        if (_objects.RemoveAll(made => made.Id == id && made.Owner == owner.Number) > 0)
            TellAll(player => player.ObjectDestroyed(id), but: owner);
    }

    public void Call(Member sender, int id, string message, byte[] arguments, bool toSelfToo, double sentAt) =>
        TellAll(player => player.Called(sender.Number, id, message, arguments, sentAt), but: toSelfToo ? null : sender);

    /// <summary>Tells both sides why they don't meet. Those who wait here hear it only once, or any stranger could flood them.</summary>
    public void TellIfVersionsDiffer(Member member)
    {
        if (!IsMeantFor(member) || IsOfVersionOf(member)) return;
        member.Outbox.Add(player => player.VersionsDiffer());
        if (_isToldOfVersions) return;
        _isToldOfVersions = true;
        TellAll(player => player.VersionsDiffer());
    }

    bool IsMeantFor(Member member) =>
        _members.Count < Math.Min(wish.MaxPlayers, MostMembers) && (wish.ExpectedUser ?? member.UserId) == member.UserId;

    bool IsOfVersionOf(Member member) => _members[0].Version == member.Version;

    void TellAll(Func<IRoomListener, Task> message, Member? but = null)
    {
        foreach (Member member in _members)
            if (member != but) member.Outbox.Add(message);
    }
}
