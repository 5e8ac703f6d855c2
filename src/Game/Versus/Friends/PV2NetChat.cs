using Figwick.Protocol;

namespace Figwick.Versus;

/// <summary>
/// The friends' channel, open wherever the player is. It makes messages of what changes in the player's versus profile, and
/// changes the profile by what friends send. What the other side missed is said again whenever one of the two comes online.
/// </summary>
public sealed partial class PV2NetChat : Component
{
    /// <summary>What friends can see of the player. Whoever isn't there has a lower status than both.</summary>
    public const int Online = 2, InBattle = 6;

    /// <summary>
    /// Much of what others say is answered, so they could make this game say more than the server puts up with. What is left out is said
    /// again on another occasion.
    /// </summary>
    const int MessagesASecond = 20, MessagesAtOnce = 300;

    static readonly Living<PV2NetChat> _instance = new();

    readonly Allowance _messages = new(MessagesASecond, MessagesAtOnce);
    /// <summary>
    /// The part of those messages that all strangers together can use up. Anybody can pretend to be many, and some must be left for
    /// friends.
    /// </summary>
    readonly Allowance _messagesToStrangers = new(MessagesASecond / 2.0, MessagesAtOnce / 2.0);
    PvpData _profile;
    int _userStatus = Online;

    // With the other player's code.
    public event Action<string>? PlayerAcceptedBattleRequest;
    public event Action<string>? PlayerDeclinedBattleRequest;

    /// <inheritdoc cref="PV2NetManager.Instance"/>
    public static PV2NetChat? Instance => _instance.GetOrMake();

    public bool IsConnected => Line.isConnected;

    static FriendsService Line => FriendsService.instance;

    public void Connect(string userId)
    {
        KeepUpWithPlayer();
        if (!IsConnected) Line.Connect(userId);
    }

    /// <summary>As the game begins: whoever has been in touch with friends before is so again.</summary>
    public static void Reconnect()
    {
        if (Player.instance.pvpData is { hasConnected: true } profile) Instance?.Connect(profile.playerID);
    }

    public void Disconnect() => Line.Disconnect();

    public void SendBattleRequest(string userId, string roomName, bool isLocal) => SendPrivateMessage(userId, new BattleRequest
    {
        playerId = _profile.playerID, region = PV2NetManager.Instance?.CurrentRegion ?? "", roomName = roomName, isLocal = isLocal,
    });

    public void CancelBattleRequest(string userId) => SendPrivateMessage(userId, PV2NetChatCommands.BattleRequestCanceled);

    /// <param name="userStatus"><see cref="Online"/> or <see cref="InBattle"/>.</param>
    public void UpdateUserStatus(int userStatus)
    {
        _userStatus = userStatus;
        Line.SetStatus(userStatus);
    }

    protected override void OnCreated()
    {
        Line.Connected += HandleConnected;
        Line.Disconnected += HandleDisconnected;
        Line.StatusChanged += HandleStatus;
        Line.MessageReceived += HandleMessage;
        Follow(Player.instance.pvpData);
    }

    protected override void OnStart() => StartRoutine(ShowAgainWhoWaits());
    protected override void OnStep() => KeepUpWithPlayer();

    protected override void OnDestroyed()
    {
        Leave();
        Line.Connected -= HandleConnected;
        Line.Disconnected -= HandleDisconnected;
        Line.StatusChanged -= HandleStatus;
        Line.MessageReceived -= HandleMessage;
        Disconnect();
    }

    /// <summary>Loading a save and beginning anew give the player another profile, maybe with another code.</summary>
    void KeepUpWithPlayer()
    {
        if (Player.instance.pvpData == _profile) return;
        Disconnect();
        if (RoomService.instance.isConnected) RoomService.instance.Disconnect();
        Leave();
        Follow(Player.instance.pvpData);
    }

    static void Note(string message) => Log.Info($"[PV2NetChat] - {message}");

    bool MaySendTo(string userId) =>
        Line.canChat && (IsKnown(userId) || _messagesToStrangers.Take(Time.RealNow)) && _messages.Take(Time.RealNow);

    /// <summary>A friend, or somebody who has been heard near by.</summary>
    bool IsKnown(string userId) => _profile.HasFriend(userId) || MorvaskController.instance?.FindNearby(userId) is not null;

    // Without a line to the server a message is dropped: what matters is said again on the next line.
    void SendPrivateMessage(string userId, string text)
    {
        if (!MaySendTo(userId)) return;
        Line.Send(userId, text);
        Note($"Sent PRIVATE message to {userId}. Message is: {text}");
    }

    internal void SendPrivateMessage(string userId, object record)
    {
        if (!MaySendTo(userId)) return;
        Line.Send(userId, SerializationUtility.SerializeToBytes(record));
        Note($"Sent PRIVATE message to {userId}. Message is: {record.GetType().Name}");
    }

    void HandleConnected()
    {
        Note("Chat connected");
        _profile.hasConnected = true;
        // The line may have broken amid a battle.
        Line.SetStatus(_userStatus);
        Line.Watch([.. _profile.GetFriendPlayerIds(), .. _profile.pendingRemovedFriends]);
        foreach (FriendRequest request in _profile.friendRequests)
        {
            if (request.status == FriendRequest.Status.Pending) SendPrivateMessage(request.playerId, _profile.MyFriendData());
            else SendAnswer(request);
        }
        foreach (string formerFriend in _profile.pendingRemovedFriends)
            SendPrivateMessage(formerFriend, PV2NetChatCommands.FriendRemoved);
        // While there was no line, senders may have taken invitations back without being heard. So all are declined, which tells those who
        // still wait.
        foreach (BattleRequest request in _profile.BattleRequests.ToArray()) _profile.DeclineBattleRequest(request.playerId);
    }

    static void HandleDisconnected() => Note("Chat disconnected");

    void SendAnswer(FriendRequest request) => SendPrivateMessage(request.playerId, request.status == FriendRequest.Status.Accepted
        ? PV2NetChatCommands.FriendRequestAccepted : PV2NetChatCommands.FriendRequestDeclined);
}
