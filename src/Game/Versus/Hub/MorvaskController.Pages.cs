/*
 * Switches the hub between its pages and arranges the screens, televisions and buttons to fit. A
 * change of page runs through ShowPage, which keeps the history, closes the old page, sets curPage
 * and opens the new one; Open starts what the page needs, and Close ends or clears it. The exit
 * button takes its target from _prevPages. Two pages need data that must be stored before ShowPage
 * is called: _invited for WaitingForFriend and _request for AcceptingBattleRequest.
 */
namespace Figwick.Versus;

// One page at a time, and the way back through those before.
public sealed partial class MorvaskController
{
    /// <summary>
    /// The pages to which the exit button leads back, the latest one last. Empty at the hub's home, from where it leads to the city.
    /// </summary>
    readonly List<PageName> _prevPages = [];
    (FriendData Player, bool IsLocal)? _invited;
    BattleRequest? _request;

    public SceneObject baseMenu;
    public MatchmakingScreen matchmakingScreen;
    public FriendsListMenu friendsListMenu;
    public AddFriendMenu addFriendMenu;
    public InviteMenu inviteMenu;
    public BattleLocalScreen battleLocalMenu;
    public MorvaskPortraitSelector portraitSelector;
    public ChooseNameMenu nameSelector;
    public MorvaskRewardMenu rewardMenu;

    public SpriteRenderer exitBtnSprite;
    public Sprite toCitySprite, backSprite;
    public InterfaceItem exitBtn, addFriendBtn, saveNameBtn, inviteMenuBtn;
    /// <summary>On the television at the lower left.</summary>
    public SceneObject friendCodeObj, localPlayersFoundObj;
    /// <summary>On the television at the lower right: the player's rating, or an offer.</summary>
    public SceneObject skillRatingObj, lowerRightTVMatchmakingObj, lowerRightTVPurchaseObj;

    public event Action<PageName>? PageUpdated;

    public PageName curPage { get; private set; }

    public void ShowPage(PageName page, bool backPressed = false)
    {
        // A step back must not lead to waiting for somebody, or joining them, once more.
        if (page == PageName.WaitingForFriend && _invited is null || page == PageName.AcceptingBattleRequest && _request is null)
            page = PageName.Base;
        if (page == curPage) return;
        // From Base to FriendsList, on to Invites and then to FriendsList again without a step
        // back, the list goes [Base], [Base, FriendsList], [Base, FriendsList, Invites] and, after
        // the removal below, [Base, Invites]. A page so stands in it at most once, and the exit
        // button can't go round in circles.
        if (!backPressed) _prevPages.Add(curPage);
        // Otherwise a step back would lead to the page that the player is on.
        _prevPages.Remove(page);
        if (page == PageName.Base) _prevPages.Clear();

        // Another game of the same player may have taken the connection over, but now the player is here.
        if (InternetCheck.instance.isAvailable) GetInTouch();
        // Closing has to come first, since several pages share a screen: from Matchmaking to
        // MatchmakingNoInternet the same object is switched off and on again, and in the other
        // order it would end up off. Close clears only the data of the page being left, so what
        // Open needs is still there.
        Close(curPage);
        curPage = page;
        Open(page);
        WXAudioManager.PlaySound(genericTVSFX);
        PageUpdated?.Invoke(curPage);
    }

    public void HandleExitBtnClicked()
    {
        if (_startedExitingScene) return;
        // Both lead to Base whatever the history says, and CancelMatchmaking also stops a battle
        // start that is still waiting for the opponent's party.
        if (curPage is PageName.Matchmaking or PageName.WaitingForFriend) CancelMatchmaking();
        else if (_prevPages.Count == 0) LeaveForCity();
        else
        {
            PageName previous = _prevPages[^1];
            _prevPages.RemoveAt(_prevPages.Count - 1);
            ShowPage(previous, backPressed: true);
        }
    }

    public void HandleFriendsListBtnClicked() =>
        ShowPage(InternetCheck.instance.isAvailable ? PageName.FriendsList : PageName.FriendsListNoInternet);

    public void HandleBattleNearbyBtnClicked() => ShowPage(PageName.BattleLocal);
    public void HandleAddFriendClicked() => ShowPage(PageName.AddFriend);
    public void HandleInviteMenuBtnClicked() => ShowPage(PageName.Invites);

    void Open(PageName page)
    {
        ArrangeTelevisions(page);
        if (ScreenOf(page) is { } screen) screen.SetActive(true);
        switch (page)
        {
            case PageName.Base: StartBroadcast(); break;
            case PageName.Matchmaking: matchmakingScreen.InitSearching(); break;
            case PageName.MatchmakingNoInternet: matchmakingScreen.InitNoInternet(); break;
            // ShowPage has already turned this page into Base if _invited was null, and the next
            // case relies on the same check for _request.
            case PageName.WaitingForFriend: matchmakingScreen.InitWaitingForFriend(_invited!.Value.Player, _invited.Value.IsLocal); break;
            case PageName.AcceptingBattleRequest: matchmakingScreen.InitAcceptingBattleRequest(_request!); break;
            case PageName.FriendsListNoInternet: friendsListMenu.InitForNoInternet(); break;
            case PageName.BattleLocal: battleLocalMenu.Init(); break;
            case PageName.AddFriend: addFriendMenu.Init(); break;
            case PageName.Invites: inviteMenu.Init(); break;
            case PageName.NameSelector: nameSelector.Init(); break;
            case PageName.PortraitSelector: portraitSelector.Init(); break;
            case PageName.RankUp: _rankUpSequence = StartRoutine(BeginRankUpSequence()); break;
        }
    }

    void Close(PageName page)
    {
        // Left running, the sequence would go on talking and, at its end, press the exit button on
        // whatever page the player had moved to.
        if (page == PageName.RankUp) EndRankUpSequence();
        if (page == PageName.WaitingForFriend) _invited = null;
        if (page == PageName.AcceptingBattleRequest) _request = null;
        if (ScreenOf(page) is { } screen) screen.SetActive(false);
    }

    /// <summary>
    /// Gives null for None and Connect, which have no screen here, so Open and Close switch nothing
    /// on or off for them.
    /// </summary>
    SceneObject? ScreenOf(PageName page) => page switch
    {
        PageName.Base => baseMenu,
        PageName.Matchmaking or PageName.MatchmakingNoInternet or PageName.WaitingForFriend or PageName.AcceptingBattleRequest =>
            matchmakingScreen.Object,
        PageName.FriendsList or PageName.FriendsListNoInternet => friendsListMenu.Object,
        PageName.BattleLocal => battleLocalMenu.Object,
        PageName.RankUp => rewardMenu.Object,
        PageName.PortraitSelector => portraitSelector.Object,
        PageName.NameSelector => nameSelector.Object,
        PageName.AddFriend => addFriendMenu.Object,
        PageName.Invites => inviteMenu.Object,
        _ => null,
    };

    /// <summary>
    /// Sets everything anew for each page instead of undoing what the last one did, so the grey,
    /// disabled exit button of a found match, or an offer on the lower right, doesn't outlive its
    /// page.
    /// </summary>
    void ArrangeTelevisions(PageName page)
    {
        bool hasName = Profile.PlayerName != "";
        bool isNarrow = page is PageName.RankUp or PageName.PortraitSelector or PageName.NameSelector or PageName.AddFriend;
        bool isFriends = page is PageName.FriendsList or PageName.FriendsListNoInternet;
        bool isJoining = page is PageName.WaitingForFriend or PageName.AcceptingBattleRequest;

        // On NameSelector a player without a name gets neither rank bar nor exit television, and
        // so is held there until a name is chosen; one who is only changing it keeps both.
        SetRankBarShown(page != PageName.AddFriend && (page != PageName.NameSelector || hasName));
        SetExitTVShown(page is not (PageName.RankUp or PageName.AcceptingBattleRequest) && (page != PageName.NameSelector || hasName));
        SetVorlanTowerTVShown(page == PageName.Base);
        SetAddFriendTVShown(page is PageName.FriendsList or PageName.NameSelector);
        SetUpperCenterTVShown(isFriends || page == PageName.AddFriend);
        SetLowerLeftTVShown(!isNarrow);
        SetLowerRightTVShown(!isNarrow);

        exitBtnSprite.Sprite = page == PageName.Base ? toCitySprite : backSprite;
        exitBtnSprite.Color = Color.White;
        addFriendBtn.Object.SetActive(page == PageName.FriendsList);
        saveNameBtn.Object.SetActive(page == PageName.NameSelector);
        friendCodeObj.SetActive(page != PageName.BattleLocal);
        localPlayersFoundObj.SetActive(page == PageName.BattleLocal);
        // PortraitSelector is a narrow page and keeps this television hidden, but the purchase is
        // already put on it, so that HandlePortraitSelectedForPurchase has only to show it.
        ShowOnLowerRightTV(page == PageName.PortraitSelector ? lowerRightTVPurchaseObj : skillRatingObj);
        exitBtn.Enabled = true;
        EnableInvites(!isJoining);
        if (page is PageName.RankUp or PageName.PortraitSelector) currencyGUI.Show();
        else currencyGUI.Hide();
    }

    /// <summary>
    /// Switches the button to the invitations on or off. It leads away from the page, and so from a room in which the player waits.
    /// </summary>
    void EnableInvites(bool isEnabled)
    {
        inviteMenuBtn.Enabled = isEnabled;
        inviteMenuBtn.Object.UpdateColorRecursivly(VYGColors.OfControl(isEnabled));
    }

    void ShowOnLowerRightTV(SceneObject content)
    {
        foreach (SceneObject one in (ReadOnlySpan<SceneObject>)[skillRatingObj, lowerRightTVMatchmakingObj, lowerRightTVPurchaseObj])
            one.SetActive(one == content);
    }

    public enum PageName
    {
        /// <summary>
        /// None has to stay first, as it is the default that curPage holds before a page has been
        /// shown.
        /// </summary>
        None, Connect, Base, Matchmaking, MatchmakingNoInternet, FriendsList, FriendsListNoInternet, BattleLocal, RankUp, PortraitSelector,
        NameSelector, AddFriend, Invites, WaitingForFriend, AcceptingBattleRequest,
    }
}
