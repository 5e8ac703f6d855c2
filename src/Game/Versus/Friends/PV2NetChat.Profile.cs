namespace Figwick.Versus;

// What the player does here is told to those whom it concerns.
public sealed partial class PV2NetChat
{
    const string RequestSound = "Audio/SFX/sfx_menus_multiplayerinvite1";

    void Follow(PvpData profile)
    {
        _profile = profile;
        profile.PlayerNameUpdated += HandlePlayerNameUpdated;
        profile.FriendAdded += HandleFriendAdded;
        profile.FriendRemoved += HandleFriendRemoved;
        profile.FriendRequestAdded += HandleFriendRequestAdded;
        profile.FriendRequestAccepted += HandleFriendRequestAnswered;
        profile.FriendRequestDeclined += HandleFriendRequestAnswered;
        profile.BattleRequestAdded += HandleBattleRequestAdded;
        profile.BattleRequestAccepted += HandleBattleRequestAccepted;
        profile.BattleRequestDeclined += HandleBattleRequestDeclined;
    }

    void Leave()
    {
        _profile.PlayerNameUpdated -= HandlePlayerNameUpdated;
        _profile.FriendAdded -= HandleFriendAdded;
        _profile.FriendRemoved -= HandleFriendRemoved;
        _profile.FriendRequestAdded -= HandleFriendRequestAdded;
        _profile.FriendRequestAccepted -= HandleFriendRequestAnswered;
        _profile.FriendRequestDeclined -= HandleFriendRequestAnswered;
        _profile.BattleRequestAdded -= HandleBattleRequestAdded;
        _profile.BattleRequestAccepted -= HandleBattleRequestAccepted;
        _profile.BattleRequestDeclined -= HandleBattleRequestDeclined;
    }

    void HandlePlayerNameUpdated()
    {
        foreach (FriendData friend in _profile.friends)
            if (friend.IsOnline) Introduce(friend);
    }

    void HandleFriendAdded(string playerId)
    {
        Note($"Friend Added with Player ID: {playerId}");
        if (!IsConnected) return;
        Note("Add Friends to Chat Server");
        // The server tells a player's status at the moment when this game begins to watch them, so it begins anew.
        Line.Unwatch(playerId);
        Line.Watch(playerId);
        if (_profile.GetFriend(playerId) is not { requestAccepted: false }) return;
        Note("Attempt to send a Friend Request to the new friend");
        SendPrivateMessage(playerId, _profile.MyFriendRequest());
    }

    void HandleFriendRemoved(string playerId)
    {
        if (!IsConnected) return;
        if (!_profile.pendingRemovedFriends.Contains(playerId)) Line.Unwatch(playerId);
        else SendPrivateMessage(playerId, PV2NetChatCommands.FriendRemoved);
    }

    void HandleFriendRequestAdded(FriendRequest request) => WXAudioManager.PlaySound(RequestSound);

    void HandleBattleRequestAdded(BattleRequest request) => WXAudioManager.PlaySound(RequestSound);

    /// <summary>
    /// An invitation's flag goes with its scene, and makes way for the title and films. Afterwards it comes again, as long as the sender
    /// waits. Without a line to the server it doesn't, because nobody could say that they have gone.
    /// </summary>
    IEnumerator<Wait> ShowAgainWhoWaits()
    {
        while (true)
        {
            yield return Wait.Until(static () => MVKRequestFlag.isSceneHidden);
            yield return Wait.Until(static () => !MVKRequestFlag.isSceneHidden);
            if (Line.canChat && _profile.BattleRequests is [.., var latest]) MVKRequestFlag.ShowInvite(latest);
        }
    }

    void HandleFriendRequestAnswered(string playerId)
    {
        if (_profile.GetFriendRequest(playerId) is not { } request) return;
        Note($"{request.status} Friend Request from player with Player ID: {playerId}");
        Player.instance.SaveProfile();
        SendAnswer(request);
    }

    void HandleBattleRequestAccepted(BattleRequest request)
    {
        Note($"Accepted Battle Request from player with Player ID: {request.playerId}");
        SendPrivateMessage(request.playerId, PV2NetChatCommands.BattleRequestAccepted);
    }

    void HandleBattleRequestDeclined(string playerId)
    {
        Note($"Declined Battle Request from player with Player ID: {playerId}");
        SendPrivateMessage(playerId, PV2NetChatCommands.BattleRequestDeclined);
    }
}
