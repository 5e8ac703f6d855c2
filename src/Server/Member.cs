using Figwick.Protocol;

namespace Figwick.Server;

/// <summary>A player on the line to the rooms.</summary>
/// <param name="place"><inheritdoc cref="Line.Place"/></param>
sealed class Member(Identity player, string place, Outbox<IRoomListener> outbox)
{
    /// <summary>
    /// Whoever has left players from one place this often is led to nobody else from there by searches, until they connect anew: all of
    /// those may be one person with many codes.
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

    /// <summary>This player has left the other one, or given up on them, before a battle had begun.</summary>
    public void NoteLeft(Member other)
    {
        _left[other.UserId] = _left.GetValueOrDefault(other.UserId) + 1;
        _leftPlaces[other.Place] = _leftPlaces.GetValueOrDefault(other.Place) + 1;
    }

    /// <summary>
    /// Whether this player has left the other one that many times, or too many others from the other one's place. The second rule isn't
    /// applied to two players from the same place, such as a school: a single pest there could keep all its players apart.
    /// </summary>
    public bool HasEnoughOf(Member other, int times) =>
        _left.GetValueOrDefault(other.UserId) >= times
        || other.Place != Place && _leftPlaces.GetValueOrDefault(other.Place) >= MostOfOnePlace;
}
