using Figwick.Protocol;

namespace Figwick.Server;

/// <summary>A player on the line to the rooms.</summary>
sealed class Member(string userId, string nickname, Outbox<IRoomListener> outbox)
{
    public string UserId { get; } = userId;
    public Outbox<IRoomListener> Outbox { get; } = outbox;

    public Room? Room { get; set; }
    public int Number { get; set; }
    public Properties Properties { get; } = new();

    public MemberState State => new(Number, UserId, nickname, Properties.Copy);
}
