using System.Net;
using System.Net.Sockets;
using Figwick.Protocol;
using Microsoft.AspNetCore.SignalR;

namespace Figwick.Server;

/// <summary>What the server knows of one connection, for as long as it lasts.</summary>
class Line
{
    public const int MessagesAtOnce = 500;
    const int MessagesASecond = 100;
    /// <summary>
    /// How many first bytes of an IPv6 address tell one home from another: a provider gives each customer all addresses that begin alike.
    /// </summary>
    const int PlaceBytes = 7;

    readonly HubCallerContext _connection;
    readonly ExitLog _exits;
    readonly IPAddress _address;
    bool _isOver;

    protected Line(HubCallerContext connection, ExitLog exits)
    {
        _connection = connection;
        _exits = exits;
        _address = connection.GetHttpContext()?.Connection.RemoteIpAddress ?? IPAddress.None;
        Place = PlaceOf(_address);
        connection.Items[typeof(Line)] = this;
    }

    /// <summary>The home, or school, that the line comes from.</summary>
    public string Place { get; }
    /// <summary>How many messages may still come over this line.</summary>
    public Allowance Messages { get; } = new(MessagesASecond, MessagesAtOnce);

    public static Line Of(HubCallerContext connection) => (Line)connection.Items[typeof(Line)]!;

    /// <param name="reason">What the player did, in the words of the log: "sent too much".</param>
    public void ThrowOut(string reason)
    {
        if (Interlocked.Exchange(ref _isOver, true)) return;
        _connection.Abort();
        _exits.Tell(_address, reason);
    }

    /// <summary>The player has hung up. Nobody is thrown out after that.</summary>
    public virtual void End() => _isOver = true;

    static string PlaceOf(IPAddress address)
    {
        if (address.IsIPv4MappedToIPv6) address = address.MapToIPv4();
        byte[] bytes = address.GetAddressBytes();
        return Convert.ToHexString(address.AddressFamily == AddressFamily.InterNetworkV6 ? bytes[..PlaceBytes] : bytes);
    }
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
    /// <summary>The player has answered the challenge, rightly or not: there is only one try.</summary>
    public bool HasAnswered { get; set; }
    /// <summary>The player at the other end, once they have proved who they are.</summary>
    public TSelf? Self { get; set; }

    public override void End()
    {
        base.End();
        Outbox.Close();
    }
}
