using Figwick.Protocol;
using Microsoft.AspNetCore.SignalR;

namespace Figwick.Server;

sealed class RoomHub(ServerClock clock, Lobby lobby, IConfiguration settings, IHubContext<RoomHub, IRoomListener> all)
    : LineHub<IRoomListener, Member>(clock, lobby, settings, all.Clients), IRoomServer
{
    public Task Create(RoomWish wish) => Do(self => Lobby.Create(self, wish));
    public Task Join(string name) => Do(self => Lobby.Join(self, name));
    public Task JoinRandom(string filter, int maxPlayers) => Do(self => Lobby.JoinRandom(self, filter, maxPlayers));
    public Task Leave() => Do(Lobby.Leave);

    public Task SetRoomProperties(Dictionary<string, byte[]> changes) => InRoom((_, room) => room.SetProperties(changes));
    public Task SetMemberProperties(Dictionary<string, byte[]> changes) => InRoom((self, room) => room.SetProperties(self, changes));
    public Task CreateObject(int id, string prefab) => InRoom((self, room) => room.CreateObject(self, id, prefab));
    public Task DestroyObject(int id) => InRoom((self, room) => room.DestroyObject(self, id));

    public Task Call(int id, string message, byte[] arguments, bool toSelfToo, double sentAt) =>
        InRoom((self, room) => room.Call(self, id, message, arguments, toSelfToo, sentAt));

    protected override Member Enter(string userId, string nickname) => new(userId, nickname, Outbox);
    protected override void Leave(Member self) => Lobby.Leave(self);

    Task InRoom(Action<Member, Room> action) => Do(self => Lobby.InRoomOf(self, room => action(self, room)));

    Task Do(Action<Member> action)
    {
        if (Self is { } self) action(self);
        return Task.CompletedTask;
    }
}
