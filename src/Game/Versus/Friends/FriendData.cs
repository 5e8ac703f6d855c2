/*
 * Holds what is known of one other player and tells listeners when it changes. The online and
 * battle flags change through their setters, which store the value before they raise the events,
 * so a handler already reads the new state. Writing the other fields raises nothing by itself;
 * ForceUpdatedEvent announces such a change.
 */
namespace Figwick.Versus;

/// <summary>
/// Another player, as this one sees them. Saves hold the members in this order, under these names, and nothing in place of the events.
/// </summary>
public sealed class FriendData
{
    public event Action<FriendData>? Updated;
    public event Action? StatusUpdated;
    public event Action<FriendData>? StatusUpdatedFriendData;
    public event Action? OnlineStatusUpdated;
    public event Action<FriendData>? OnlineStatusUpdatedFriendData;

    /// <summary>The friend code.</summary>
    public string playerID = "";
    public string name = "";
    public string portraitSpriteName = "";
    public int level = 1;
    public int skillRating = 2500;
    public bool requestAccepted;
    bool _isOnline;
    bool _isInBattle;

    public bool IsOnline => _isOnline;
    public bool IsInBattle => _isInBattle;
    /// <inheritdoc cref="FriendCodeGenerator.NameOrCode"/>
    public string NameOrCode => FriendCodeGenerator.NameOrCode(name, playerID);

    /// <summary>
    /// Leaves out both status flags and the listeners, so a copy starts offline and out of battle.
    /// </summary>
    public FriendData Copy() => new()
    {
        playerID = playerID,
        name = name,
        portraitSpriteName = portraitSpriteName,
        level = level,
        skillRating = skillRating,
        requestAccepted = requestAccepted,
    };

    public void ForceUpdatedEvent() => Updated?.Invoke(this);

    public void SetOnlineStatus(bool isOnline)
    {
        // A repeated status stops here, so listeners hear of real changes only.
        if (isOnline == _isOnline) return;
        _isOnline = isOnline;
        StatusUpdated?.Invoke();
        StatusUpdatedFriendData?.Invoke(this);
        OnlineStatusUpdated?.Invoke();
        OnlineStatusUpdatedFriendData?.Invoke(this);
    }

    public void SetInBattleStatus(bool inBattle)
    {
        if (inBattle == _isInBattle) return;
        _isInBattle = inBattle;
        StatusUpdated?.Invoke();
        StatusUpdatedFriendData?.Invoke(this);
    }

    /// <summary>
    /// The code alone decides, whatever else differs. It also makes the hash, so it must not change
    /// while the object is a key in a hash table.
    /// </summary>
    public override bool Equals(object? obj) => obj is FriendData other && other.playerID == playerID;
    public override int GetHashCode() => playerID.GetHashCode();
}
