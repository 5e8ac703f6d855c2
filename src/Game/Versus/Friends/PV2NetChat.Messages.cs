using System.Runtime.Serialization;

namespace Figwick.Versus;

// What others tell this player. The server says who they are; all else is only a claim.
public sealed partial class PV2NetChat
{
    /// <summary>How long the name of a region or a room can be.</summary>
    const int LongestPlace = 64;

    void HandleStatus(string playerId, int status)
    {
        Note($"User Status updated:    User: {playerId}    Status: {status}");
        bool isOnline = status >= Online;
        if (_profile.GetFriend(playerId) is { } friend)
        {
            friend.SetOnlineStatus(isOnline);
            friend.SetInBattleStatus(status == InBattle);
            if (!isOnline) _profile.RemoveBattleRequest(playerId);
            else Introduce(friend);
        }
        else if (isOnline && _profile.pendingRemovedFriends.Contains(playerId))
            SendPrivateMessage(playerId, PV2NetChatCommands.FriendRemoved);
    }

    /// <summary>Tells a friend how the player is now. Whoever hasn't accepted the friendship yet is asked for it again.</summary>
    void Introduce(FriendData friend) =>
        SendPrivateMessage(friend.playerID, friend.requestAccepted ? _profile.MyFriendData() : _profile.MyFriendRequest());

    void HandleMessage(string sender, object message)
    {
        if (sender == _profile.playerID) return;
        switch (message)
        {
            case string text: HandleText(sender, text); break;
            case byte[] record: HandleRecord(sender, record); break;
        }
    }

    void HandleText(string sender, string text)
    {
        switch (text)
        {
            case PV2NetChatCommands.FriendRemoved: HandleEndOfFriendship(sender); break;
            case PV2NetChatCommands.FriendRemovedAcknowledged: ForgetRemoval(sender); break;
            case PV2NetChatCommands.FriendRequestAccepted: HandleAcceptance(sender); break;
            case PV2NetChatCommands.FriendRequestDeclined: HandleRefusal(sender); break;
            case PV2NetChatCommands.FriendRequestResponseAcknowledged:
                if (_profile.GetFriendRequest(sender) is not { status: FriendRequest.Status.Pending }) _profile.RemoveFriendRequest(sender);
                break;
            case PV2NetChatCommands.BattleRequestAccepted: PlayerAcceptedBattleRequest?.Invoke(sender); break;
            case PV2NetChatCommands.BattleRequestDeclined: PlayerDeclinedBattleRequest?.Invoke(sender); break;
            case PV2NetChatCommands.BattleRequestCanceled: _profile.RemoveBattleRequest(sender); break;
            default: return;
        }
        Note($"Received PRIVATE message from {sender}. Message is: {text}");
    }

    // This is always acknowledged. Otherwise the other player's game would say it again and again, and so end a later friendship, too.
    void HandleEndOfFriendship(string sender)
    {
        _profile.RemoveFriend(sender, addToPendingRemovedList: false);
        _profile.RemoveFriendRequest(sender);
        SendPrivateMessage(sender, PV2NetChatCommands.FriendRemovedAcknowledged);
    }

    void ForgetRemoval(string formerFriend)
    {
        if (!_profile.pendingRemovedFriends.Remove(formerFriend)) return;
        Player.instance.SaveProfile();
        Line.Unwatch(formerFriend);
    }

    void HandleAcceptance(string sender)
    {
        if (_profile.GetFriend(sender) is not { } friend)
        {
            // The player has taken the request back meanwhile.
            SendPrivateMessage(sender, PV2NetChatCommands.FriendRemoved);
            return;
        }
        friend.requestAccepted = true;
        friend.ForceUpdatedEvent();
        Player.instance.SaveProfile();
        SendPrivateMessage(sender, PV2NetChatCommands.FriendRequestResponseAcknowledged);
        // If they had asked too, that request is answered by this.
        _profile.AcceptFriendRequest(sender);
    }

    void HandleRefusal(string sender)
    {
        _profile.RemoveFriend(sender, addToPendingRemovedList: true);
        SendPrivateMessage(sender, PV2NetChatCommands.FriendRequestResponseAcknowledged);
    }

    void HandleRecord(string sender, byte[] bytes)
    {
        switch (Read(bytes))
        {
            case FriendData sent when sent.playerID == sender && Peer.Read(sent) is { } friend: HandleFriendData(friend); break;
            case FriendRequest request when request.playerId == sender: HandleFriendRequest(Peer.Read(request)); break;
            case BattleRequest { region.Length: <= LongestPlace, roomName.Length: > 0 and <= LongestPlace } request
                when request.playerId == sender:
                HandleBattleRequest(request);
                break;
            default: Note($"Dropped a record from {sender}"); break;
        }
    }

    static object? Read(byte[] bytes)
    {
        try
        {
            return SerializationUtility.DeserializeFromBytes(bytes, typeof(FriendData), typeof(FriendRequest), typeof(BattleRequest));
        }
        catch (SerializationException)
        {
            return null;
        }
    }

    void HandleFriendData(FriendData friend)
    {
        Note($"Received PRIVATE message from {friend.playerID}. Message is a FriendData instance "
            + $"| portraitSpriteName: {friend.portraitSpriteName}");
        if (!_profile.HasFriend(friend.playerID))
        {
            // They still believe in a friendship that has ended here.
            SendPrivateMessage(friend.playerID, PV2NetChatCommands.FriendRemoved);
            return;
        }
        _profile.UpdateFriendData(friend);
        Player.instance.SaveProfile();
    }

    void HandleFriendRequest(FriendRequest request)
    {
        string sender = request.playerId;
        Note($"Received PRIVATE message from {sender}. Message is a FriendRequest instance | playerName: {request.playerName}");
        // Who asks anew must not hear again that an earlier friendship has ended.
        ForgetRemoval(sender);
        if (_profile.GetFriendRequest(sender) is { } known)
        {
            _profile.UpdateFriendRequest(request);
            if (known.status != FriendRequest.Status.Pending)
            {
                // They ask again because they missed the answer, and need nothing else.
                SendAnswer(known);
                return;
            }
            // In an older save both may still wait for each other's answer.
            if (_profile.HasFriend(sender)) _profile.AcceptFriendRequest(sender);
        }
        else if (_profile.GetFriend(sender) is { requestAccepted: true })
            SendPrivateMessage(sender, PV2NetChatCommands.FriendRequestAccepted);
        else _profile.AddFriendRequest(request);
        Player.instance.SaveProfile();
        SendPrivateMessage(sender, _profile.MyFriendData());
    }

    /// <summary>Who isn't a friend must have been heard near by: anybody who knows the player's code can claim to be.</summary>
    bool IsWelcome(BattleRequest request) =>
        _profile.HasFriend(request.playerId) || request.isLocal && IsKnown(request.playerId);

    void HandleBattleRequest(BattleRequest request)
    {
        Note($"Received PRIVATE message from {request.playerId}. Message is a BattleRequest instance | roomName: {request.roomName}");
        if (IsWelcome(request)) _profile.AddBattleRequest(request);
        // Without an answer they would wait without end.
        else SendPrivateMessage(request.playerId, PV2NetChatCommands.BattleRequestDeclined);
    }
}
