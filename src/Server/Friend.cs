using Figwick.Protocol;

namespace Figwick.Server;

/// <summary>A player on the line to friends.</summary>
sealed class Friend(string userId, Outbox<IFriendsListener> outbox)
{
    public string UserId { get; } = userId;
    public Outbox<IFriendsListener> Outbox { get; } = outbox;
    public int Status { get; set; }
    public HashSet<string> Watched { get; } = [];
}
