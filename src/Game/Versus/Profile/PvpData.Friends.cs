namespace Figwick.Versus;

// Friends, and who wants to be one. To add somebody who is there already, or to remove somebody who isn't, does nothing.
public sealed partial class PvpData
{
    /// <summary>
    /// Each costs a message whenever the player connects, and the server hangs up on whoever has too many to send at once.
    /// </summary>
    const int MostFriendRequests = 100;

    /// <summary>By their codes: whose request the player has been told of in this run.</summary>
    static readonly WorldValue<HashSet<string>> _knownRequesters = new(static () => []);

    /// <summary>
    /// To all others this is somebody new. So friends are asked again as they are seen, and what was under way with the old code is over.
    /// </summary>
    public void TakeNewCode()
    {
        playerID = FriendCodeGenerator.Generate();
        friends.ForEach(static friend => friend.requestAccepted = false);
        pendingRemovedFriends.Clear();
        friendRequests.Clear();
        FriendsListUpdated?.Invoke();
        FriendRequestsUpdated?.Invoke();
    }

    public bool HasFriend(string friendId) => GetFriend(friendId) is not null;
    public FriendData? GetFriend(string friendId) => friends.Find(friend => friend.playerID == friendId);
    public string[] GetFriendPlayerIds() => [.. friends.Select(static friend => friend.playerID)];

    /// <summary>
    /// The friends' channel then asks them to be friends. The last word counts: an earlier no to them is forgotten, and if they wait for an
    /// answer, this is a yes.
    /// </summary>
    public void AddFriend(string friendId)
    {
        if (GetFriendRequest(friendId) is { status: FriendRequest.Status.Declined }) RemoveFriendRequest(friendId);
        AcceptFriendRequest(friendId);
        AddFriend(new FriendData { playerID = friendId });
    }

    public void AddFriend(FriendData data)
    {
        if (string.IsNullOrEmpty(data.playerID) || data.playerID == playerID || HasFriend(data.playerID)) return;
        pendingRemovedFriends.Remove(data.playerID);
        friends.Add(data.Copy());
        Player.instance.SaveProfile();
        FriendAdded?.Invoke(data.playerID);
        FriendsListUpdated?.Invoke();
    }

    /// <param name="addToPendingRemovedList">Whether the friend must be told. False if they have ended the friendship themselves.</param>
    public void RemoveFriend(string friendId, bool addToPendingRemovedList)
    {
        if (friends.FindLast(friend => friend.playerID == friendId) is not { } removed) return;
        DeclineBattleRequest(friendId);
        if (addToPendingRemovedList && !pendingRemovedFriends.Contains(friendId)) pendingRemovedFriends.Add(friendId);
        friends.Remove(removed);
        Player.instance.SaveProfile();
        FriendRemoved?.Invoke(friendId);
        FriendsListUpdated?.Invoke();
    }

    /// <summary>Takes over what may have changed about a friend. Without a name they keep the one that was known.</summary>
    public void UpdateFriendData(FriendData friendData)
    {
        if (GetFriend(friendData.playerID) is not { } friend) return;
        friend.level = friendData.level;
        if (friendData.name != "") friend.name = friendData.name;
        friend.portraitSpriteName = friendData.portraitSpriteName;
        friend.skillRating = friendData.skillRating;
        friend.ForceUpdatedEvent();
    }

    public bool HasFriendRequest(string requesterId) => GetFriendRequest(requesterId) is not null;
    public FriendRequest? GetFriendRequest(string requesterId) => friendRequests.Find(request => request.playerId == requesterId);

    /// <summary>
    /// Takes one request from each player at most. If there is no room for it, its sender asks again when they next see this player. If the
    /// player has asked the sender, too, the two are friends at once. The player is told of each sender only once until the game is closed:
    /// somebody who was refused can ask again, but not disturb.
    /// </summary>
    public void AddFriendRequest(FriendRequest friendRequest)
    {
        if (HasFriendRequest(friendRequest.playerId)) return;
        if (friendRequests.Count >= MostFriendRequests)
        {
            // An answered request can go: whoever hasn't heard the answer yet asks again.
            int answered = friendRequests.FindIndex(static request => request.status != FriendRequest.Status.Pending);
            if (answered < 0) return;
            friendRequests.RemoveAt(answered);
        }
        friendRequests.Add(friendRequest.Copy());
        if (HasFriend(friendRequest.playerId)) AcceptFriendRequest(friendRequest.playerId);
        else if (_knownRequesters.Value.Add(friendRequest.playerId))
        {
            MVKRequestFlag.ShowInvite(friendRequest);
            FriendRequestAdded?.Invoke(friendRequest);
        }
        FriendRequestsUpdated?.Invoke();
    }

    public void RemoveFriendRequest(string requesterId)
    {
        if (GetFriendRequest(requesterId) is not { } request) return;
        friendRequests.Remove(request);
        Player.instance.SaveProfile();
        FriendRequestRemoved?.Invoke(requesterId);
        FriendRequestsUpdated?.Invoke();
    }

    public void UpdateFriendRequest(FriendRequest friendRequest)
    {
        if (GetFriendRequest(friendRequest.playerId) is not { } known) return;
        known.playerName = friendRequest.playerName;
        known.ForceUpdatedEvent();
    }

    public void AcceptFriendRequest(string requesterId)
    {
        if (GetFriendRequest(requesterId) is not { status: FriendRequest.Status.Pending } request) return;
        var data = new FriendData
        {
            playerID = request.playerId, name = request.playerName, portraitSpriteName = request.portraitSpriteName,
            level = request.level, skillRating = request.skillRating, requestAccepted = true,
        };
        // The player may have asked them, too.
        if (GetFriend(requesterId) is { } friend)
        {
            friend.requestAccepted = true;
            UpdateFriendData(data);
        }
        else AddFriend(data);
        request.status = FriendRequest.Status.Accepted;
        FriendRequestAccepted?.Invoke(requesterId);
    }

    /// <summary>The last word counts: if the player has asked them, too, that is taken back.</summary>
    public void DeclineFriendRequest(string requesterId)
    {
        if (GetFriendRequest(requesterId) is not { } request) return;
        request.status = FriendRequest.Status.Declined;
        FriendRequestDeclined?.Invoke(requesterId);
        RemoveFriend(requesterId, addToPendingRemovedList: true);
    }
}
