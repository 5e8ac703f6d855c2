/*
 * Hands status, watch list and private messages to the one Presence that all lines share; until
 * LineHub has let the player in, these calls do nothing.
 */
using Figwick.Protocol;
using Microsoft.AspNetCore.SignalR;

namespace Figwick.Server;

/// <summary>
/// SignalR makes a new hub for each call, but the outbox lasts as long as the line, so its client
/// comes from the hub context.
/// </summary>
sealed class FriendsHub(LineServices services, Presence presence, IHubContext<FriendsHub, IFriendsListener> all)
    : LineHub<IFriendsListener, Friend>(services, all.Clients), IFriendsServer
{
    public Task SetStatus(int status) => Do(self => presence.SetStatus(self, status));
    public Task Watch(string[] userIds) => Do(self => presence.Watch(self, userIds));
    public Task Unwatch(string[] userIds) => Do(self => presence.Unwatch(self, userIds));

    /// <summary>
    /// The receiver is told the code that the sender proved on entering; the call can't name
    /// another.
    /// </summary>
    public Task SendText(string userId, string text) =>
        Do(self => presence.Tell(self, userId, player => player.TextReceived(self.UserId, text)));

    public Task SendRecord(string userId, byte[] record) =>
        Do(self => presence.Tell(self, userId, player => player.RecordReceived(self.UserId, record)));

    /// <summary>
    /// Called only after the signature and code are accepted, with the welcome already in the
    /// outbox.
    /// </summary>
    protected override Friend Enter(Identity player, Line<IFriendsListener, Friend> line)
    {
        var self = new Friend(player.UserId, line.Outbox);
        presence.Enter(self);
        return self;
    }

    protected override void Leave(Friend self) => presence.Leave(self);
}
