using Figwick.Protocol;

namespace Figwick.Server;

/// <summary>A player on the line to the rooms.</summary>
sealed class Member(Identity player, Outbox<IRoomListener> outbox)
{
    public string UserId => player.UserId;
    public string Version => player.Version;
    public Outbox<IRoomListener> Outbox { get; } = outbox;

    public Room? Room { get; set; }
    public int Number { get; set; }
    public Properties Properties { get; } = new();

    public MemberState State => new(Number, UserId, player.Nickname, Properties.Copy);
}
