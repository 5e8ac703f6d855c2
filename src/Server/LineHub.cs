using Figwick.Protocol;
using Microsoft.AspNetCore.SignalR;

namespace Figwick.Server;

/// <summary>What both lines have in common: they ask who calls, and answer pings.</summary>
abstract class LineHub<TPlayer, TSelf>(LineServices services, IHubClients<TPlayer> players) : Hub<TPlayer>, IServer
    where TPlayer : class, IListener
    where TSelf : class
{
    Line<TPlayer, TSelf> Line
    {
        get => (Line<TPlayer, TSelf>)Context.Items[nameof(Line)]!;
        set => Context.Items[nameof(Line)] = value;
    }

    public override Task OnConnectedAsync()
    {
        Line<TPlayer, TSelf> line = Line =
            new(new(players.Client(Context.ConnectionId), Context.Abort), Challenge.Make(services.Name));
        _ = line.Outbox.Empty();
        line.Outbox.Add(player => player.Challenge(line.Challenge));
        _ = ThrowOutStranger(line);
        return Task.CompletedTask;
    }

    public override Task OnDisconnectedAsync(Exception? exception)
    {
        if (Line.Self is { } self) Leave(self);
        Line.Outbox.Close();
        return Task.CompletedTask;
    }

    public Task Identify(Identity player)
    {
        if (Line.Self is not null || !services.Players.Recognise(player, Line.Challenge))
        {
            Context.Abort();
            return Task.CompletedTask;
        }
        Line.Outbox.Add(told => told.Welcome(services.Region));
        Line.Self = Enter(player, Line.Outbox);
        return Task.CompletedTask;
    }

    public Task Ping(double sentAt)
    {
        (double now, int rooms) = (services.Clock.Now, services.Lobby.RoomCount);
        Line.Outbox.Add(player => player.Pong(sentAt, now, rooms));
        return Task.CompletedTask;
    }

    protected Task Do(Action<TSelf> action)
    {
        if (Line.Self is { } self) action(self);
        return Task.CompletedTask;
    }

    protected abstract TSelf Enter(Identity player, Outbox<TPlayer> outbox);
    protected abstract void Leave(TSelf self);

    static async Task ThrowOutStranger(Line<TPlayer, TSelf> line)
    {
        await Task.Delay(GameServer.TimeOut);
        if (line.Self is null) line.Outbox.ThrowOut();
    }
}

/// <summary>What every line needs.</summary>
sealed record LineServices(ServerClock Clock, Lobby Lobby, KnownPlayers Players, IConfiguration Settings)
{
    /// <summary>
    /// As in the address that players have of it. Empty when it has several. Settings may come from the environment too, where some
    /// systems keep the machine's own name as "NAME".
    /// </summary>
    public string Name => Settings["ServerName"] ?? "";
    public string Region => Settings["Region"] ?? "home";
}
