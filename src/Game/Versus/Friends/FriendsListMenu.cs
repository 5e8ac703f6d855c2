/*
 * Keeps one pooled row per friend in step with the player's profile. OnEnabled subscribes to the
 * profile and calls Init, which runs again when the list or a friend's online status changes and
 * lays the rows out anew. Deletion suspends this: a click sets deleteSequenceActive, the row
 * slides out and returns to the pool, the others close the gap, and then Init runs once more.
 * OnDisabled gives the rows back and drops the subscription.
 */
using System.Globalization;

namespace Figwick.Versus;

/// <summary>The hub's page of friends. It fills itself when it is shown.</summary>
public sealed class FriendsListMenu : Component
{
    const string RowPrefab = "Prefabs/Morvask/PlayerInfoDisplay";
    const float RowDepth = -10, HintDistance = -36;

    public SceneObject noFriendsTextObj, noInternetObj;
    public Label noInternetText;
    /// <summary>Below the last friend: how to get rid of one.</summary>
    public SceneObject swipeLeftTextMesh;
    public ScrollArea scrollableArea;
    public float displaySpacing = 60;
    /// <summary>In seconds: how long the others take to close the gap that a deleted friend leaves.</summary>
    public float repositionTime = 1;
    /// <summary>Makes up a friend, for developers.</summary>
    public SceneObject debugAddFriend;

    readonly List<PlayerInfoDisplay> allPlayerInfo = [];
    PvpData _profile;

    public event Action<FriendData>? BattleClicked;

    /// <summary>A friend's row is on its way out. The list stays as it is until then.</summary>
    public bool deleteSequenceActive { get; private set; }

    /// <summary>
    /// Reuses the rows at hand and takes or returns only the difference: with 5 rows and 3 friends,
    /// the last 2 go back to the pool.
    /// </summary>
    public void Init(List<FriendData> friendData)
    {
        Log.Info("Init Friends List...");
        List<FriendData> friends = Sort(friendData);
        Log.Info($"\t Print Friends List: {string.Join(", ", friends.ConvertAll(static friend => friend.name))}");
        while (allPlayerInfo.Count > friends.Count) Return(allPlayerInfo[^1]);
        while (allPlayerInfo.Count < friends.Count) allPlayerInfo.Add(TakeRow());
        for (int i = 0; i < friends.Count; i++)
        {
            allPlayerInfo[i].Object.LocalPosition = PlaceOf(i);
            allPlayerInfo[i].Init(friends[i], isBattleLocalResult: false);
        }
        noFriendsTextObj.SetActive(friends.Count == 0);
        swipeLeftTextMesh.SetActive(friends.Count > 0);
        swipeLeftTextMesh.LocalPosition = HintPlace;
        // HintDistance is negative, so subtracting it adds room for the hint: 3 friends at a
        // spacing of 60 give 180 + 36 = 216.
        scrollableArea.ContentLength = displaySpacing * friends.Count - HintDistance;
    }

    /// <summary>
    /// Call it after OnEnabled, which sets _profile and would show the list again.
    /// </summary>
    public void InitForNoInternet()
    {
        // Otherwise the next update would run Init, which can bring the text about having no
        // friends back. OnDisabled unsubscribes once more, which does nothing then.
        _profile.FriendsListUpdated -= HandleFriendsListUpdated;
        foreach (SceneObject hidden in (SceneObject[])[scrollableArea.Object, noFriendsTextObj, debugAddFriend]) hidden.SetActive(false);
        noInternetObj.SetActive(true);
        noInternetText.Text = InternetCheck.instance.Explain("FRIENDS_NO_INTERNET");
    }

    public void HandleDebugAddFriend()
    {
        MorvaskSettings settings = GameManager.instance.morvaskSettings;
        var friend = new FriendData { playerID = FriendCodeGenerator.Generate() };
        // About half keep only their code and the defaults, like a friend whose data hasn't come
        // yet.
        if (Random.Range(0, 2) == 0)
        {
            friend.name = settings.GenerateRandomPlayerName();
            friend.portraitSpriteName = settings.GetRandomPortraitSprite();
            friend.level = Random.Range(1, GameManager.instance.morvaskLevelTable.MaxLevel + 1);
            friend.skillRating = Random.Range(1000, 4001);
            friend.requestAccepted = Random.Range(0, 2) == 0;
        }
        _profile.AddFriend(friend);
    }

    protected override void OnEnabled()
    {
        _profile = Player.instance.pvpData;
        _profile.FriendsListUpdated += HandleFriendsListUpdated;
        scrollableArea.Object.SetActive(true);
        noInternetObj.SetActive(false);
        debugAddFriend.SetActive(World.Current.Settings.AllowsCheats);
        Init(_profile.friends);
        scrollableArea.Value = 0;
    }

    protected override void OnDisabled()
    {
        _profile.FriendsListUpdated -= HandleFriendsListUpdated;
        while (allPlayerInfo.Count > 0) Return(allPlayerInfo[^1]);
        // Closing the page in the middle of a deletion must not leave the list locked when it is
        // shown again.
        deleteSequenceActive = scrollableArea.IsHeld = false;
    }

    /// <summary>Who can fight comes first, and who hasn't answered yet comes last.</summary>
    static List<FriendData> Sort(List<FriendData> friends)
    {
        var byName = StringComparer.Create(CultureInfo.GetCultureInfo(Texts.Language.ToString()), ignoreCase: true);
        // False sorts before true, so the order is: accepted and online, accepted and offline,
        // unanswered with a name, unanswered without one. Names decide within each group, by the
        // rules of the game's language. The result is a new list; the profile's own order stays as
        // it is.
        return [.. friends
            .OrderBy(static friend => !friend.requestAccepted)
            .ThenBy(static friend => friend.requestAccepted ? !friend.IsOnline : friend.name == "")
            .ThenBy(static friend => friend.name, byName)];
    }

    Vector3 PlaceOf(int index) => new(0, -displaySpacing * index, RowDepth);
    /// <summary>
    /// With 3 rows the last stands at -120, so the hint goes to -156. Without rows the place means
    /// nothing, and the hint is hidden.
    /// </summary>
    Vector3 HintPlace => PlaceOf(allPlayerInfo.Count - 1) + new Vector3(0, HintDistance, 0);

    PlayerInfoDisplay TakeRow()
    {
        PlayerInfoDisplay row =
            ObjectPool.GetObjectFromResourceBelow(RowPrefab, scrollableArea.Content)!.GetComponent<PlayerInfoDisplay>()!;
        row.BattleClicked += HandleBattleClicked;
        row.DeleteClicked += HandleDeleteClicked;
        row.DeleteExitFinished += HandleDeleteExitFinished;
        row.DraggingStarted += HandleDragging;
        row.DraggingEnded += HandleDragging;
        // Being online is part of the sort order, so a change may move the row.
        row.OnlineStatusChanged += HandleFriendsListUpdated;
        return row;
    }

    /// <summary>
    /// Undoes each subscription of TakeRow. A handler left on a pooled row would be called twice
    /// once the row is taken again.
    /// </summary>
    void Return(PlayerInfoDisplay row)
    {
        Log.Info($"Pool Player Info Display for {row.playerData.name}");
        allPlayerInfo.Remove(row);
        row.BattleClicked -= HandleBattleClicked;
        row.DeleteClicked -= HandleDeleteClicked;
        row.DeleteExitFinished -= HandleDeleteExitFinished;
        row.DraggingStarted -= HandleDragging;
        row.DraggingEnded -= HandleDragging;
        row.OnlineStatusChanged -= HandleFriendsListUpdated;
        // A motion still running would go on moving the row in its next use.
        Tween.Kill(row.Object);
        ObjectPool.PoolObject(row.Object);
    }

    void HandleFriendsListUpdated()
    {
        // Updates during a deletion are skipped, not queued; the Init that ends the sequence
        // catches up with them.
        if (!deleteSequenceActive) Init(_profile.friends);
    }

    void HandleBattleClicked(FriendData friend)
    {
        if (!deleteSequenceActive) BattleClicked?.Invoke(friend);
    }

    void HandleDragging() => scrollableArea.IsHeld = allPlayerInfo.Exists(static row => row.activelyDragging);

    void HandleDeleteClicked(PlayerInfoDisplay row)
    {
        if (deleteSequenceActive) return;
        Log.Info($"Delete Button clicked for {row.playerData.name}");
        // Set before RemoveFriend, so that an update raised by the removal can't rebuild the list
        // and take away the row that is sliding out.
        deleteSequenceActive = scrollableArea.IsHeld = true;
        row.SlideOut();
        _profile.RemoveFriend(row.playerData.playerID, addToPendingRemovedList: true);
    }

    void HandleDeleteExitFinished(PlayerInfoDisplay row)
    {
        Log.Info($"Delete Exit Finished for {row.playerData.name}, Time: {Time.Now}");
        Return(row);
        StartRoutine(RepositionEntriesSequence());
    }

    IEnumerator<Wait> RepositionEntriesSequence()
    {
        // The deleted row has left the list already, so each index is the new place: if row 1
        // went, the row from -120 moves up to -60.
        for (int i = 0; i < allPlayerInfo.Count; i++)
            allPlayerInfo[i].Object.MoveLocalTo(PlaceOf(i), repositionTime).Ease(Ease.OutBack);
        if (allPlayerInfo.Count == 0) swipeLeftTextMesh.SetActive(false);
        else swipeLeftTextMesh.MoveLocalTo(HintPlace, repositionTime).Ease(Ease.OutBack);
        yield return Wait.Seconds(repositionTime);
        deleteSequenceActive = scrollableArea.IsHeld = false;
        // Brings in what was skipped meanwhile, and shows the text for an empty list if the last
        // friend is gone.
        Init(_profile.friends);
    }
}
