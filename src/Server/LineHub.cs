using Figwick.Protocol;
using Microsoft.AspNetCore.SignalR;

namespace Figwick.Server;

/// <summary>What both lines have in common: they ask who calls, and answer pings.</summary>
abstract class LineHub<TPlayer, TSelf>(LineServices services, IHubClients<TPlayer> players) : Hub<TPlayer>, IServer
    where TPlayer : class, IListener
    where TSelf : class
{
    Line<TPlayer, TSelf> Line => (Line<TPlayer, TSelf>)Server.Line.Of(Context);

    public override Task OnConnectedAsync()
    {
        var line = new Line<TPlayer, TSelf>(Context, players.Client(Context.ConnectionId), services);
        _ = line.Outbox.Empty();
        line.Outbox.Add(player => player.Challenge(line.Challenge));
        _ = ThrowOutStranger(line);
        return Task.CompletedTask;
    }

    public override Task OnDisconnectedAsync(Exception? exception)
    {
        if (Line.Self is { } self) Leave(self);
        Line.End();
        return Task.CompletedTask;
    }

    public Task Identify(Identity player)
    {
        if (Line.HasAnswered) Line.ThrowOut("answered the challenge twice");
        else if (!KnownPlayers.HasSigned(player, Line.Challenge)) Line.ThrowOut("signed something else than the challenge");
        else if (services.Players.FindRefusal(player, Line.Place) is { } refusal)
            Line.Outbox.SendOff(told => told.TurnedAway(refusal), Describe(refusal));
        else
        {
            Line.Outbox.Add(told => told.Welcome(services.Region));
            Line.Self = Enter(player, Line);
        }
        Line.HasAnswered = true;
        return Task.CompletedTask;
    }

    public Task Ping(double sentAt)
    {
        (double now, int rooms) = (services.Clock.Now, services.Lobby.RoomCount);
        Line.Outbox.Add(player => player.Pong(sentAt, now, rooms));
        return Task.CompletedTask;
    }

    /// <summary>What no game sends is turned into this call: see <see cref="CountingProtocol"/>.</summary>
    public Task Ignore() => Task.CompletedTask;

    protected Task Do(Action<TSelf> action)
    {
        if (Line.Self is { } self) action(self);
        return Task.CompletedTask;
    }

    protected abstract TSelf Enter(Identity player, Line<TPlayer, TSelf> line);
    protected abstract void Leave(TSelf self);

    static async Task ThrowOutStranger(Line<TPlayer, TSelf> line)
    {
        await Task.Delay(GameServer.TimeOut);
        if (line.Self is null) line.ThrowOut("didn't say who they are");
    }

    static string Describe(Refusal refusal) => refusal switch
    {
        Refusal.CodeOfAnother => "came with a code that goes with another key",
        Refusal.TooManyNewcomers => "is one new player too many from there",
        _ => "is new, and couldn't be written down",
    };
}

/// <summary>What every line needs.</summary>
sealed record LineServices(ServerClock Clock, Lobby Lobby, KnownPlayers Players, ExitLog Exits, IConfiguration Settings)
{
    /// <summary>
    /// The server's name in the address that players use; empty when it has several. The setting isn't just called "Name": settings may
    /// come from the environment too, where some systems keep the machine's own name as "NAME".
    /// </summary>
    public string Name => Settings["ServerName"] ?? "";
    public string Region => Settings["Region"] ?? "home";
}
