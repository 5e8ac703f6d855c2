using System.Net;
using Figwick.Protocol;
using Microsoft.AspNetCore.SignalR;

namespace Figwick.Server;

/// <summary>What the server knows of one connection, for as long as it lasts.</summary>
class Line
{
    public const int MessagesAtOnce = 500;
    const int MessagesASecond = 100;

    readonly HubCallerContext _connection;
    readonly ExitLog _exits;
    bool _isOver;

    protected Line(HubCallerContext connection, ExitLog exits)
    {
        _connection = connection;
        _exits = exits;
        Address = connection.GetHttpContext()?.Connection.RemoteIpAddress ?? IPAddress.None;
        connection.Items[typeof(Line)] = this;
    }

    public IPAddress Address { get; }
    /// <summary>What may still come from there.</summary>
    public Allowance Messages { get; } = new(MessagesASecond, MessagesAtOnce);

    public static Line Of(HubCallerContext connection) => (Line)connection.Items[typeof(Line)]!;

    /// <param name="reason">For the log, as what they did: "sent too much".</param>
    public void ThrowOut(string reason)
    {
        if (Interlocked.Exchange(ref _isOver, true)) return;
        _connection.Abort();
        _exits.Tell(Address, reason);
    }

    /// <summary>It is over already, so nobody is thrown out any more.</summary>
    public virtual void End() => _isOver = true;
}

/// <inheritdoc/>
sealed class Line<TPlayer, TSelf> : Line
    where TPlayer : class, IListener
    where TSelf : class
{
    public Line(HubCallerContext connection, TPlayer player, LineServices services) : base(connection, services.Exits)
    {
        Outbox = new(player, ThrowOut);
        Challenge = Protocol.Challenge.Make(services.Name);
    }

    public Outbox<TPlayer> Outbox { get; }
    public byte[] Challenge { get; }
    /// <summary>They have answered the challenge, for which there is one try.</summary>
    public bool HasAnswered { get; set; }
    /// <summary>The player at the other end, once they have proved who they are.</summary>
    public TSelf? Self { get; set; }

    public override void End()
    {
        base.End();
        Outbox.Close();
    }
}
