namespace Figwick.Versus;

/// <summary>
/// The player as others meet them in the versus mode. Saves hold the members in this order, under these names, and nothing in place of the
/// events. Each change is told by an event, after it has been made; the friends' channel makes messages of them.
/// </summary>
public sealed partial class PvpData
{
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

    /// <summary>The friend code.</summary>
    public string playerID = "";
    public string playerName = "";
    public int level = 1;
    public int currentXP;
    public int skillRating = 2500;
    public List<FriendData> friends = [];
    /// <summary>An answered one stays until its sender has heard the answer.</summary>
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
    /// <summary>From then on the friends' channel is opened with the game.</summary>
    public bool hasConnected;
    public List<string> allPortraitsUnlocked = [];
    public List<ViewedPortrait> viewedPortraits = [];
    public List<int> triggeredConvosPlayed = [];
    public List<int> portraitsUnlocked = [];
    public List<BattleRequest>? battleRequests;

    public PvpData() { }

    public PvpData(string newPlayerID, string newPlayerName)
    {
        playerID = newPlayerID;
        playerName = newPlayerName;
    }

    public string PlayerName
    {
        get => playerName;
        set
        {
            if (value == playerName) return;
            playerName = value;
            PlayerNameUpdated?.Invoke();
        }
    }

    public string PortraitSpriteName
    {
        get => portraitSpriteName;
        set
        {
            if (value == portraitSpriteName) return;
            portraitSpriteName = value;
            PortraitSpriteUpdated?.Invoke();
        }
    }

    public int PreviousLevel
    {
        get => previousLevel;
        set
        {
            if (value == previousLevel) return;
            previousLevel = value;
            PreviousLevelUpdated?.Invoke();
        }
    }

    public int PreviousXP
    {
        get => previousXP;
        set
        {
            Log.Info($"Set Previous XP, value: {value}");
            if (value == previousXP) return;
            previousXP = value;
            PreviousXPUpdated?.Invoke();
        }
    }

    public int PendingRequestCount =>
        BattleRequests.Count + friendRequests.Count(static request => request.status == FriendRequest.Status.Pending);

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

    /// <summary>As others see the player.</summary>
    public FriendData MyFriendData() => new()
    {
        playerID = playerID, name = playerName, portraitSpriteName = portraitSpriteName, level = level, skillRating = skillRating,
    };

    /// <summary>As the player asks others to be friends.</summary>
    public FriendRequest MyFriendRequest() => new()
    {
        playerId = playerID, playerName = playerName, portraitSpriteName = portraitSpriteName, level = level, skillRating = skillRating,
    };
}
