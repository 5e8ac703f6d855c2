namespace Figwick.Versus;

/// <summary>Who wants to fight, and who wants to be friends. In the hub and on the communicator.</summary>
public sealed class InviteMenu : Component
{
    const float PauseBeforeGapCloses = 0.2f;

    public SceneObject noInvitesObj;
    /// <summary>Never seen itself: the rows are copies, and hang down from its place.</summary>
    public InviteEntry inviteEntryPrototype;
    public ScrollArea scrollableArea;
    /// <summary>From row to row; negative, since they go down.</summary>
    public float inviteSpacing = -60;
    /// <summary>In seconds: how long the others take to close the gap that an answered request leaves.</summary>
    public float repositionTime = 0.4f;

    readonly List<InviteEntry> inviteEntries = [];
    PvpData _profile;

    /// <summary>The list closes a gap, and takes no other answer until then.</summary>
    public bool deleteSequenceActive { get; private set; }

    /// <summary>To be called each time that the list is shown.</summary>
    public void Init()
    {
        List<BattleRequest> battles = _profile.BattleRequests;
        List<FriendRequest> friends = _profile.friendRequests.FindAll(static request => request.status == FriendRequest.Status.Pending);
        int count = battles.Count + friends.Count;
        while (inviteEntries.Count > count) Return(inviteEntries[^1]);
        while (inviteEntries.Count < count) inviteEntries.Add(TakeRow());
        for (int i = 0; i < count; i++)
        {
            inviteEntries[i].Object.LocalPosition = PlaceOf(i);
            if (i < battles.Count) inviteEntries[i].Init(battles[i]);
            else inviteEntries[i].Init(friends[i - battles.Count]);
        }
        scrollableArea.ContentLength = MathF.Abs(inviteSpacing) * count;
        noInvitesObj.SetActive(count == 0);
    }

    protected override void OnEnabled()
    {
        _profile = Player.instance.pvpData;
        _profile.BattleRequestsUpdated += HandleRequestsUpdated;
        _profile.FriendRequestsUpdated += HandleRequestsUpdated;
        inviteEntryPrototype.Object.SetActive(false);
        scrollableArea.Value = 0;
    }

    protected override void OnDisabled()
    {
        _profile.BattleRequestsUpdated -= HandleRequestsUpdated;
        _profile.FriendRequestsUpdated -= HandleRequestsUpdated;
        while (inviteEntries.Count > 0) Return(inviteEntries[^1]);
        deleteSequenceActive = false;
    }

    Vector3 PlaceOf(int index) => inviteEntryPrototype.Object.LocalPosition + new Vector3(0, inviteSpacing * index, 0);

    InviteEntry TakeRow()
    {
        InviteEntry row = ObjectPool.GetObject(inviteEntryPrototype.Object)!.GetComponent<InviteEntry>()!;
        row.Object.SetParent(inviteEntryPrototype.Object.Parent);
        row.Object.LocalScale = Vector3.One;
        row.Answered += HandleAnswered;
        return row;
    }

    void Return(InviteEntry row)
    {
        inviteEntries.Remove(row);
        row.Answered -= HandleAnswered;
        Tween.Kill(row.Object);
        ObjectPool.PoolObject(row.Object);
    }

    void HandleRequestsUpdated()
    {
        if (!deleteSequenceActive) Init();
    }

    void HandleAnswered(InviteEntry row, bool isAccepted)
    {
        if (deleteSequenceActive) return;
        Return(row);
        StartRoutine(RepositionEntriesSequence());
        switch (row.inviteType, isAccepted)
        {
            case (InviteEntry.InviteType.Battle, true): _profile.AcceptBattleRequest(row.playerId); break;
            case (InviteEntry.InviteType.Battle, false): _profile.DeclineBattleRequest(row.playerId); break;
            case (InviteEntry.InviteType.Friend, true): _profile.AcceptFriendRequest(row.playerId); break;
            case (InviteEntry.InviteType.Friend, false): _profile.DeclineFriendRequest(row.playerId); break;
        }
    }

    IEnumerator<Wait> RepositionEntriesSequence()
    {
        deleteSequenceActive = true;
        yield return Wait.Seconds(PauseBeforeGapCloses);
        for (int i = 0; i < inviteEntries.Count; i++)
            inviteEntries[i].Object.MoveLocalTo(PlaceOf(i), repositionTime).Ease(Ease.OutBack);
        yield return Wait.Seconds(repositionTime);
        deleteSequenceActive = false;
        Init();
    }
}
