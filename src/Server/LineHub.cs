using Figwick.Protocol;
using Microsoft.AspNetCore.SignalR;

namespace Figwick.Server;

/// <summary>What both lines have in common: they ask who calls, and answer pings.</summary>
abstract class LineHub<TPlayer, TSelf>(ServerClock clock, Lobby lobby, IConfiguration settings, IHubClients<TPlayer> players) : Hub<TPlayer>, IServer
    where TPlayer : class, IListener
    where TSelf : class
{
    protected Lobby Lobby => lobby;

    /// <summary>The player at the other end, once they have said who they are.</summary>
    protected TSelf? Self
    {
        get => Context.Items[typeof(TSelf)] as TSelf;
        private set => Context.Items[typeof(TSelf)] = value;
    }

    protected Outbox<TPlayer> Outbox
    {
        get => (Outbox<TPlayer>)Context.Items[typeof(Outbox<TPlayer>)]!;
        private set => Context.Items[typeof(Outbox<TPlayer>)] = value;
    }

    public override Task OnConnectedAsync()
    {
        Context.Items[typeof(TSelf)] = null;
        Outbox = new(players.Client(Context.ConnectionId));
        _ = Outbox.Empty();
        return Task.CompletedTask;
    }

    public override Task OnDisconnectedAsync(Exception? exception)
    {
        if (Self is { } self) Leave(self);
        Outbox.Close();
        return Task.CompletedTask;
    }

    public Task Identify(string userId, string nickname)
    {
        if (Self is not null) return Task.CompletedTask;
        Outbox.Add(player => player.Welcome(settings["Region"] ?? "home"));
        Self = Enter(userId, nickname);
        return Task.CompletedTask;
    }

    public Task Ping(double sentAt)
    {
        (double now, int rooms) = (clock.Now, lobby.RoomCount);
        Outbox.Add(player => player.Pong(sentAt, now, rooms));
        return Task.CompletedTask;
    }

    protected abstract TSelf Enter(string userId, string nickname);
    protected abstract void Leave(TSelf self);
}
