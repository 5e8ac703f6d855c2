namespace Figwick.Versus;

/// <summary>
/// The hub's page between a click on battle and the battle: it searches, invites or follows an invitation. As soon as the two players
/// are in one room the hub takes over. Whatever is under way when the page is left is called off.
/// </summary>
public sealed class MatchmakingScreen : Component
{
    const float JoinTime = 5, MatchTime = 5, RetryTime = 1;
    /// <summary>
    /// Seconds by which chance delays a search at most. Without that, two players who click at the same moment would look for a room at the
    /// same moment, find none, and then wait in two rooms.
    /// </summary>
    const float LongestDelay = 1;
    /// <summary>In seconds, for a friend who has accepted somewhere else.</summary>
    const float ArrivalTime = 20;
    /// <summary>In seconds, for whoever follows an invitation: they can't leave meanwhile, and the friend doesn't wait for ever.</summary>
    const float ConnectTime = 10;

    /// <summary>In seconds: then the computer is offered, and the search goes on.</summary>
    public float searchTimeout = 10;
    /// <summary>Pictures, of which one shows how things stand. The text below it says so.</summary>
    public SceneObject searchingObj, noInternetObj, acceptedObj, declinedObj;
    public Label statusText;

    Routine? _dots;
    FriendData? _friend;
    bool _isLocal, _isWaitingForResponse, _isHandedOver, _doVersionsDiffer;

    static PvpData Profile => Player.instance.pvpData;
    static PV2NetManager Net => PV2NetManager.Instance!;

    public void InitSearching()
    {
        ShowWaiting(Texts.Get("SEARCHING"));
        StartRoutine(OfferComputerLater());
        StartRoutine(StartMatchmaking());
    }

    public void InitNoInternet()
    {
        Show(noInternetObj, InternetCheck.instance.Explain("VERSUS_NO_INTERNET"));
        MorvaskController.instance?.OfferComputer();
    }

    public void InitWaitingForFriend(FriendData friendData, bool isLocal)
    {
        (_friend, _isLocal) = (friendData, isLocal);
        ShowWaiting(Texts.Get("WAITINGFOROPPONENT2", arguments: friendData.NameOrCode));
        StartRoutine(StartWaitingForFriend(friendData, isLocal));
    }

    public void InitAcceptingBattleRequest(BattleRequest battleRequest)
    {
        Show(searchingObj, Texts.Get("WAITINGFOROPPONENT2", arguments: battleRequest.GetPlayer().NameOrCode) + "...");
        StartRoutine(StartAcceptingBattleRequest(battleRequest));
    }

    /// <summary>The two are on their way into the battle: the room is the battle's from now on.</summary>
    public void HandOver() => _isHandedOver = true;

    protected override void OnEnabled()
    {
        _isHandedOver = _isWaitingForResponse = _doVersionsDiffer = false;
        Profile.BattleRequestAdded += HandleBattleRequestAdded;
        RoomService.instance.VersionsDiffer += HandleVersionsDiffer;
        PV2NetChat.Instance?.PlayerAcceptedBattleRequest += HandleAccepted;
        PV2NetChat.Instance?.PlayerDeclinedBattleRequest += HandleDeclined;
        // Subscribed after the chat, which must first tell friends that the player is back.
        FriendsService.instance.Connected += SendInvitation;
    }

    protected override void OnDisabled()
    {
        FriendsService.instance.Connected -= SendInvitation;
        Profile.BattleRequestAdded -= HandleBattleRequestAdded;
        RoomService.instance.VersionsDiffer -= HandleVersionsDiffer;
        PV2NetChat.Instance?.PlayerAcceptedBattleRequest -= HandleAccepted;
        PV2NetChat.Instance?.PlayerDeclinedBattleRequest -= HandleDeclined;
        // Also when the friend has come: their answer may have got lost, and the invitation gone out again.
        WithdrawInvitation();
        if (!_isHandedOver && PV2NetManager.Instance is { } manager) LeaveRoom(manager);
    }

    static void LeaveRoom(PV2NetManager manager)
    {
        if (manager.IsSearchingForMatch) manager.CancelSearchingForMatch();
        else if (manager.InRoom) PV2NetManager.LeaveRoom();
        // Still on the way into a room, in which an opponent would find nobody.
        else if (manager is { IsConnected: true, IsConnectedAndReady: false }) manager.Disconnect();
    }

    /// <summary>Tries until there is a connection. Leaving the page ends it.</summary>
    IEnumerator<Wait> WaitForConnection()
    {
        while (!Net.IsConnectedToMaster)
        {
            if (!Net.IsConnected)
            {
                Log.Info("We are currently not connected, so we will connect.");
                RoomService.instance.nickname = Profile.PlayerName;
                Net.Connect(Profile.playerID);
            }
            yield return Wait.Until(static () => Net.IsConnectedToMaster || !Net.IsConnected);
            if (!Net.IsConnected) yield return Wait.RealSeconds(RetryTime);
        }
        Log.Info("We are connected and ready.");
    }

    IEnumerator<Wait> StartMatchmaking()
    {
        // The player may have left another search a moment ago.
        yield return Wait.Until(static () => !Net.IsSearchingForMatch);
        yield return StartRoutine(WaitForConnection());
        yield return Wait.RealSeconds(Random.Range(0, LongestDelay));
        Net.StartSearchingForMatch();
    }

    IEnumerator<Wait> OfferComputerLater()
    {
        yield return Wait.RealSeconds(searchTimeout);
        MorvaskController.instance?.OfferComputer();
    }

    IEnumerator<Wait> StartWaitingForFriend(FriendData friend, bool isLocal)
    {
        // To follow an invitation turns the hub to another page, and it is still busy turning to this one.
        yield return Wait.Frame;
        yield return StartRoutine(WaitForConnection());
        if (Profile.HasBattleRequest(friend.playerID))
        {
            FollowInvitationOf(friend);
            yield break;
        }
        string roomName = $"{Profile.playerID}_{friend.playerID}";
        Net.CreateRoomForFriendBattle(friend.playerID, roomName);
        yield return Wait.Until(static () => Net.InRoom || Net.IsConnectedToMaster || !Net.IsConnected);
        if (Profile.HasBattleRequest(friend.playerID))
        {
            FollowInvitationOf(friend);
            yield break;
        }
        if (Net.InRoom)
        {
            _isWaitingForResponse = true;
            SendInvitation();
            yield return Wait.Until(() => !_isWaitingForResponse || !Net.InRoom || !isLocal && !CanAnswer(friend));
            if (!_isWaitingForResponse) yield break;
            WithdrawInvitation();
        }
        ShowThatNobodyCame();
    }

    /// <summary>
    /// Sent again whenever the line to friends is back while the player waits: friends drop the invitations of whoever has gone.
    /// </summary>
    void SendInvitation()
    {
        if (_isWaitingForResponse && RoomService.instance.room is { isFull: false } room)
            PV2NetChat.Instance?.SendBattleRequest(_friend!.playerID, room.name, _isLocal);
    }

    static bool CanAnswer(FriendData friend) => friend is { IsOnline: true, IsInBattle: false } && Profile.HasFriend(friend.playerID);

    /// <summary>
    /// If both players have invited each other, one of them follows the other's invitation. Both machines work out alike who that is.
    /// </summary>
    void HandleBattleRequestAdded(BattleRequest request)
    {
        if (_isWaitingForResponse && request.playerId == _friend!.playerID && HashOf(request.playerId) < HashOf(Profile.playerID))
            FollowInvitationOf(_friend);
    }

    /// <summary>The hub then turns to another page, and leaving this one calls the player's own invitation off.</summary>
    static void FollowInvitationOf(FriendData friend) => Profile.AcceptBattleRequest(friend.playerID);

    void HandleAccepted(string playerId)
    {
        if (TakeAnswer(playerId, acceptedObj, "HASACCEPTEDBATTLE")) StartRoutine(AwaitArrival());
    }

    void HandleDeclined(string playerId) => TakeAnswer(playerId, declinedObj, "DECLINEDINVITE");

    bool TakeAnswer(string playerId, SceneObject picture, string key)
    {
        // Anybody can send an answer.
        if (!_isWaitingForResponse || playerId != _friend!.playerID) return false;
        _isWaitingForResponse = false;
        Show(picture, Texts.Get(key, arguments: _friend.NameOrCode));
        return true;
    }

    /// <summary>Waits for the friend, but not for ever, since either of the two may lose their line.</summary>
    IEnumerator<Wait> AwaitArrival()
    {
        double end = Time.RealNow + ArrivalTime;
        yield return Wait.Until(() => RoomService.instance.room is not { isFull: false } || _doVersionsDiffer || Time.RealNow >= end);
        if (RoomService.instance.room is not { isFull: true }) ShowThatNobodyCame();
    }

    void HandleVersionsDiffer() => _doVersionsDiffer = true;

    void ShowThatNobodyCame() => Show(declinedObj, Texts.Get(_doVersionsDiffer ? "VERSIONS_DIFFER" : "INVITECANCELLED"));

    void WithdrawInvitation()
    {
        if (!_isWaitingForResponse) return;
        _isWaitingForResponse = false;
        PV2NetChat.Instance?.CancelBattleRequest(_friend!.playerID);
    }

    IEnumerator<Wait> StartAcceptingBattleRequest(BattleRequest request)
    {
        double end = Time.RealNow + ConnectTime;
        Routine connecting = StartRoutine(WaitForConnection());
        yield return Wait.Until(() => Net.IsConnectedToMaster || Time.RealNow >= end);
        connecting.Stop();
        if (Net.IsConnectedToMaster)
        {
            Net.JoinRoom(request.roomName);
            end = Time.RealNow + JoinTime;
            yield return Wait.Until(() => Net.InRoom || _doVersionsDiffer || Time.RealNow >= end);
            // The opponent's machine begins the match, unless they have just left.
            end = Time.RealNow + MatchTime;
            yield return Wait.Until(() => RoomService.instance.room is not { isFull: true } || Time.RealNow >= end);
        }
        if (_isHandedOver) yield break;
        ShowThatNobodyCame();
        Net.Disconnect();
        MorvaskController.instance?.SetExitTVShown(true);
    }

    void ShowWaiting(string text)
    {
        Show(searchingObj, text);
        _dots = StartRoutine(WaitingDots.Grow(statusText, text));
    }

    void Show(SceneObject picture, string text)
    {
        _dots?.Stop();
        foreach (SceneObject one in (ReadOnlySpan<SceneObject>)[searchingObj, noInternetObj, acceptedObj, declinedObj])
            one.SetActive(one == picture);
        statusText.Text = text;
    }

    /// <summary>A hash that is the same on every machine, unlike the text's own.</summary>
    public static int HashOf(string text)
    {
        uint even = 5381, odd = 5381;
        for (int i = 0; i < text.Length; i++)
        {
            if (i % 2 == 0) even = even * 33 ^ text[i];
            else odd = odd * 33 ^ text[i];
        }
        return unchecked((int)(even + odd * 1566083941));
    }
}
