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
    /// <summary>Whom they have left again without a battle. No search leads there a second time, whatever room those open.</summary>
    public HashSet<string> Avoided { get; } = [];

    public MemberState State => new(Number, UserId, player.Nickname, Properties.Copy);
}
