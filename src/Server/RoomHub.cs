/*
 * Takes the calls from a player's line and hands them to the lobby, or to the room that the player
 * is in. Enter makes the Member on whose behalf later calls act. A Room may only be touched under
 * the lobby's lock, so room calls go through InRoom, and no Room is kept here.
 */
using Figwick.Protocol;
using Microsoft.AspNetCore.SignalR;

namespace Figwick.Server;

sealed class RoomHub(LineServices services, Lobby lobby, IHubContext<RoomHub, IRoomListener> all)
    : LineHub<IRoomListener, Member>(services, all.Clients), IRoomServer
{
    public Task Create(RoomWish wish) => Do(self => lobby.Create(self, wish));
    public Task Join(string name) => Do(self => lobby.Join(self, name));
    public Task JoinRandom(string filter, int maxPlayers) => Do(self => lobby.JoinRandom(self, filter, maxPlayers));
    public Task Leave() => Do(lobby.LeaveRoom);
    public Task AvoidOthers() => InRoom((self, room) => room.AvoidOthers(self));

    /// <summary>
    /// Too much to keep changes nothing and gets the caller thrown out.
    /// </summary>
    public Task SetRoomProperties(Dictionary<string, byte[]> changes) => InRoom((self, room) => room.SetProperties(self, changes));
    public Task SetMemberProperties(Dictionary<string, byte[]> changes) => InRoom((self, room) => room.SetOwnProperties(self, changes));
    /// <summary>
    /// Ignored silently unless id / ObjectState.IdsAMember is the caller's number, the id is free
    /// and the caller owns fewer than 20 objects.
    /// </summary>
    public Task CreateObject(int id, string prefab) => InRoom((self, room) => room.CreateObject(self, id, prefab));
    public Task DestroyObject(int id) => InRoom((self, room) => room.DestroyObject(self, id));

    public Task Call(int id, string message, byte[] arguments, bool toSelfToo, double sentAt) =>
        InRoom((self, room) => room.Call(self, id, message, arguments, toSelfToo, sentAt));

    protected override Member Enter(Identity player, Line<IRoomListener, Member> line)
    {
        // Shares the line's outbox, so what a room adds for the member goes out on this line.
        var self = new Member(player, line.Place, line.Outbox);
        lobby.Enter(self);
        return self;
    }

    protected override void Leave(Member self) => lobby.Leave(self);

    Task InRoom(Action<Member, Room> action) => Do(self => lobby.InRoomOf(self, room => action(self, room)));
}
