namespace Figwick.Versus;

/// <summary>
/// Somebody wants to be friends. Saves hold the members in this order, under these names, and nothing in place of the event.
/// </summary>
public sealed class FriendRequest
{
    public event Action<FriendRequest>? Updated;

    public string playerId = "";
    public string playerName = "";
    public string portraitSpriteName = "";
    public int level;
    public int skillRating;
    public Status status;

    public FriendRequest Copy() => new()
    {
        playerId = playerId,
        playerName = playerName,
        portraitSpriteName = portraitSpriteName,
        level = level,
        skillRating = skillRating,
        status = status,
    };

    public void ForceUpdatedEvent() => Updated?.Invoke(this);

    public enum Status { Pending, Accepted, Declined }
}
