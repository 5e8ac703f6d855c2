namespace Figwick.Versus;

/// <summary>
/// The player as others meet them in the versus mode. Saved: the members in this order, under these names, the events as
/// nothing.
/// </summary>
public sealed class PvpData
{
    // Saves have a place for each of them, so they are here before there is anybody to raise them.
#pragma warning disable CS0067
    public event Action? PlayerNameUpdated;
    public event Action? PortraitSpriteUpdated;
    public event Action? PortraitUnlocked;
    public event Action? PortraitsViewedUpdated;
    public event Action? PreviousLevelUpdated;
    public event Action? PreviousXPUpdated;
    public event Action? FriendsListUpdated;
    public event Action<string>? FriendAdded;
    public event Action<string>? FriendRemoved;
    public event Action? FriendRequestsUpdated;
    public event Action<FriendRequest>? FriendRequestAdded;
    public event Action<string>? FriendRequestRemoved;
    public event Action? BattleRequestsUpdated;
    public event Action<BattleRequest>? BattleRequestAdded;
    public event Action<string>? BattleRequestRemoved;
    public event Action<string>? FriendRequestAccepted;
    public event Action<string>? FriendRequestDeclined;
    public event Action<BattleRequest>? BattleRequestAccepted;
    public event Action<string>? BattleRequestDeclined;
#pragma warning restore CS0067

    /// <summary>The friend code.</summary>
    public string playerID = "";
    public string playerName = "";
    public int level = 1;
    public int currentXP;
    public int skillRating = 2500;
    public List<FriendData> friends = [];
    public List<FriendRequest> friendRequests = [];
    /// <summary>Friends removed here who haven't heard of it yet.</summary>
    public List<string> pendingRemovedFriends = [];
    public string portraitSpriteName = "";
    public int currentWinStreak;
    public bool lastMatchIsLoss;
    public bool isInPvpBattle;
    public BattleType isInPvpBattleType;
    // What the screens show until the reward screen has played what was won.
    public int previousLevel = 1;
    public int previousXP;
    public int previousSkillRating = 2500;
    public int winXPReceived;
    public int humanWinXPReceived;
    public int winStreakXPReceived;
    public int coinsReceived;
    public bool hasConnected;
    public List<string> allPortraitsUnlocked = [];
    public List<ViewedPortrait> viewedPortraits = [];
    public List<int> triggeredConvosPlayed = [];
    public List<int> portraitsUnlocked = [];
    public List<BattleRequest>? battleRequests;

    public int PendingRequestCount =>
        (battleRequests?.Count ?? 0) + (friendRequests?.Count(request => request.status == FriendRequest.Status.Pending) ?? 0);

    public PvpData() { }

    public PvpData(string newPlayerID, string newPlayerName)
    {
        playerID = newPlayerID;
        playerName = newPlayerName;
    }

    /// <summary>One from each player at most.</summary>
    public void AddFriendRequest(FriendRequest friendRequest)
    {
        if (friendRequests.Exists(known => known.playerId == friendRequest.playerId)) return;
        friendRequests.Add(friendRequest.Copy());
        FriendRequestAdded?.Invoke(friendRequest);
        FriendRequestsUpdated?.Invoke();
    }

    /// <summary>One from each player at most.</summary>
    public void AddBattleRequest(BattleRequest battleRequest)
    {
        battleRequests ??= [];
        if (battleRequests.Exists(known => known.playerId == battleRequest.playerId)) return;
        battleRequests.Add(battleRequest.Copy());
        BattleRequestAdded?.Invoke(battleRequest);
        BattleRequestsUpdated?.Invoke();
    }

    /// <summary>Without listeners, and without the battle requests, which live only as long as the run.</summary>
    public PvpData Copy() => new(playerID, playerName)
    {
        level = level,
        currentXP = currentXP,
        skillRating = skillRating,
        friends = friends?.ConvertAll(friend => friend.Copy()) ?? [],
        friendRequests = friendRequests?.ConvertAll(request => request.Copy()) ?? [],
        pendingRemovedFriends = [.. pendingRemovedFriends ?? []],
        portraitSpriteName = portraitSpriteName,
        currentWinStreak = currentWinStreak,
        lastMatchIsLoss = lastMatchIsLoss,
        isInPvpBattle = isInPvpBattle,
        isInPvpBattleType = isInPvpBattleType,
        previousLevel = previousLevel,
        previousXP = previousXP,
        previousSkillRating = previousSkillRating,
        winXPReceived = winXPReceived,
        humanWinXPReceived = humanWinXPReceived,
        winStreakXPReceived = winStreakXPReceived,
        coinsReceived = coinsReceived,
        hasConnected = hasConnected,
        allPortraitsUnlocked = [.. allPortraitsUnlocked ?? []],
        viewedPortraits = [.. viewedPortraits ?? []],
        triggeredConvosPlayed = [.. triggeredConvosPlayed ?? []],
    };

    public sealed class ViewedPortrait
    {
        public string portrait = "";
        public bool isViewed;
    }
}
