using Figwick.Protocol;

namespace Figwick.Server;

/// <summary>What the server knows of one connection, for as long as it lasts.</summary>
sealed class Line<TPlayer, TSelf>(Outbox<TPlayer> outbox, byte[] challenge)
    where TPlayer : class, IListener
    where TSelf : class
{
    public Outbox<TPlayer> Outbox { get; } = outbox;
    public byte[] Challenge { get; } = challenge;
    /// <summary>The player at the other end, once they have proved who they are.</summary>
    public TSelf? Self { get; set; }
}
