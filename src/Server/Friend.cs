using Figwick.Protocol;

namespace Figwick.Server;

/// <summary>A player on the line to friends.</summary>
sealed class Friend(string userId, Outbox<IFriendsListener> outbox)
{
    /// <summary>How many private messages may reach this player: from each sender, and from all strangers together.</summary>
    const int MessagesASecond = 1, MessagesAtOnce = 20, StrangersASecond = 40, StrangersAtOnce = 200;
    const int ChangesASecond = 1, ChangesAtOnce = 20;

    readonly Dictionary<string, Allowance> _senders = [];
    readonly Allowance _strangers = new(StrangersASecond, StrangersAtOnce);

    public string UserId { get; } = userId;
    public Outbox<IFriendsListener> Outbox { get; } = outbox;
    public int Status { get; set; }
    /// <summary>How often they may still change their status: all who watch them are told each time.</summary>
    public Allowance Changes { get; } = new(ChangesASecond, ChangesAtOnce);
    public HashSet<string> Watched { get; } = [];

    /// <summary>False when this player has had too many messages from the sender, or from strangers.</summary>
    public bool HasTimeFor(string sender, double now)
    {
        if (!_senders.TryGetValue(sender, out Allowance? messages))
            _senders[sender] = messages = new(MessagesASecond, MessagesAtOnce);
        return messages.Take(now) && (Watched.Contains(sender) || _strangers.Take(now));
    }
}
