using Figwick.Protocol;

namespace Figwick.Server;

/// <summary>A player on the line to the rooms.</summary>
/// <param name="place"><inheritdoc cref="Line.Place"/></param>
sealed class Member(Identity player, string place, Outbox<IRoomListener> outbox)
{
    /// <summary>
    /// A player who has left so many others from one place is led to nobody there any more: one person may come with many codes.
    /// </summary>
    const int MostOfOnePlace = 3;

    /// <summary>How often this player has left somebody without a battle: by the other one's code, and by where they come from.</summary>
    readonly Dictionary<string, int> _left = [], _leftPlaces = [];

    public string UserId => player.UserId;
    public string Version => player.Version;
    public Outbox<IRoomListener> Outbox { get; } = outbox;

    public Room? Room { get; set; }
    public int Number { get; set; }
    /// <summary>By the server's clock: when they came into the room.</summary>
    public double EnteredAt { get; set; }
    public Properties Properties { get; } = new();
    public MemberState State => new(Number, UserId, player.Nickname, Properties.Copy);

    string Place => place;

    /// <summary>This player has left the other one before a battle had begun.</summary>
    public void NoteLeft(Member other)
    {
        _left[other.UserId] = _left.GetValueOrDefault(other.UserId) + 1;
        _leftPlaces[other.Place] = _leftPlaces.GetValueOrDefault(other.Place) + 1;
    }

    /// <summary>
    /// This player has left the other one so often, or too many others from the same place. Two who come from one place are never kept
    /// apart for the sake of others there: otherwise one pest in a school could part all its players.
    /// </summary>
    public bool HasEnoughOf(Member other, int times) =>
        _left.GetValueOrDefault(other.UserId) >= times
        || other.Place != Place && _leftPlaces.GetValueOrDefault(other.Place) >= MostOfOnePlace;
}
