namespace Figwick.Versus;

/// <summary>
/// Another player's request, which slides in wherever the player is. A click on it leads to the answer: on the communicator where there is
/// one, else in a window. There is one flag at most. While it hangs there, an invitation to a battle takes its place, since its sender is
/// waiting; a friend request never takes an invitation's. Every request also stays in the player's lists.
/// </summary>
public sealed class MVKRequestFlag : Component
{
    const string TimeHold = "request";
    const string Sliding = "MVK_RequestFlag_anim", FullExit = "MVK_RequestFlag_ExitFull", TabExit = "MVK_RequestFlag_TabExit";

    static readonly Living<MVKRequestFlag> _instance = new();

    BattleRequest? _battleRequest;
    FriendRequest? _friendRequest;
    /// <summary>Came while the flag was taken, and follows it.</summary>
    BattleRequest? _next;
    PvpData _profile;
    /// <summary>The flag has been clicked, or leaves: another request finds no place on it.</summary>
    bool _isTaken;
    bool _isAsking;

    public Animator animator;
    public InterfaceItem uiItem;
    public SceneObject battleInviteObj, friendRequestObj;
    /// <summary>Where its windows hang: over everything that a scene shows.</summary>
    public SceneObject foreground;

    /// <summary>While true, presses belong to the flag or its window.</summary>
    public static bool isInviteScreenActive => _instance.Value is { } flag && (flag._isAsking || flag.uiItem.IsPressed);

    /// <summary>While true, there is no flag. Afterwards whoever still waits for a battle has theirs again.</summary>
    public static bool isSceneHidden => !LoadingScreenCover.allowInit || CityView.IsTitleShown || Screening.isAny;

    bool IsStillWaiting => _battleRequest is { } battle ? _profile.HasBattleRequest(battle.playerId)
        : _profile.GetFriendRequest(_friendRequest!.playerId) is { status: FriendRequest.Status.Pending };

    public static void ShowInvite(BattleRequest request) => Show(request, null);
    public static void ShowInvite(FriendRequest request) => Show(null, request);

    public void Hide()
    {
        if (!_isTaken) StartRoutine(Leave());
    }

    protected override void OnEnabled()
    {
        _instance.Value = this;
        _profile = Player.instance.pvpData;
        _profile.BattleRequestsUpdated += HideIfAnswered;
        _profile.FriendRequestsUpdated += HideIfAnswered;
        Communicator.instance?.mvkCityMenu.Opened += Hide;
    }

    protected override void OnStep()
    {
        if (isSceneHidden) Hide();
    }

    protected override void OnDisabled()
    {
        _instance.Value = null;
        _profile.BattleRequestsUpdated -= HideIfAnswered;
        _profile.FriendRequestsUpdated -= HideIfAnswered;
        Communicator.instance?.mvkCityMenu.Opened -= Hide;
    }

    static void Show(BattleRequest? battle, FriendRequest? friend)
    {
        if (!CanShow()) return;
        if (_instance.Value is not { } flag)
            ObjectPool.GetObjectFromResource<MVKRequestFlag>("Prefabs/GUI/MVKRequestFlag")!.SlideIn(battle, friend);
        else if (flag._isTaken) flag._next = battle ?? flag._next;
        else if (battle is not null || flag._battleRequest is null) flag.SlideIn(battle, friend);
    }

    void SlideIn(BattleRequest? battle, FriendRequest? friend)
    {
        _isTaken = _isAsking = false;
        _next = null;
        uiItem.Enabled = true;
        _battleRequest = battle;
        _friendRequest = friend;
        battleInviteObj.SetActive(battle is not null);
        friendRequestObj.SetActive(friend is not null);
        animator.Play(Sliding, 0);
    }

    static bool CanShow() => !isSceneHidden && SceneController.running is { showsRequests: true };

    static bool IsGameStateSafe() =>
        TutorialManager.instance is not { activeTutorial: not null } && !TutorialBase.tutorialRunning
        && CoreGameTutorial.instance is not { isActive: true }
        && SceneController.running is { isLeaving: false, canBeLeft: true };

    public void HandleFlagClicked()
    {
        if (_isTaken) return;
        bool isSafe = IsGameStateSafe();
        if (isSafe && Communicator.instance is { isShown: true } device && !CityView.IsTalkShown)
        {
            if (GameUI.instance is { pauseScreen: { Object.ActiveInHierarchy: true } pause }) pause.HandleOnPlayClick();
            device.ForceShowMorvask();
            device.mvkCityMenu.ShowSingleInviteWindow();
            return;
        }
        if (BattleController.instance) PauseManager.instance?.Pause();
        StartRoutine(Answer(isSafe));
    }

    IEnumerator<Wait> Answer(bool isSafe)
    {
        _isTaken = true;
        _isAsking = true;
        // The player would miss what goes on behind the window, such as a film.
        Time.Hold(TimeHold);
        PlayExit();
        if (!isSafe) yield return StartRoutine(RequestQuestion.PutOff(foreground));
        else if (_battleRequest is not null) yield return StartRoutine(RequestQuestion.Ask(_battleRequest, foreground));
        else yield return StartRoutine(RequestQuestion.Ask(_friendRequest!, foreground));
        Time.Release(TimeHold);
        GoUnlessNeeded();
    }

    IEnumerator<Wait> Leave()
    {
        _isTaken = true;
        string exit = PlayExit();
        yield return Wait.ForAnimationFinished(animator, exit);
        GoUnlessNeeded();
    }

    void GoUnlessNeeded()
    {
        if (_next is not null && _profile.HasBattleRequest(_next.playerId) && CanShow()) SlideIn(_next, null);
        else ObjectPool.PoolObject(Object);
    }

    string PlayExit()
    {
        uiItem.Enabled = false;
        string exit = animator.IsName(Sliding) ? FullExit : TabExit;
        animator.Play(exit, 0);
        animator.Apply();
        return exit;
    }

    void HideIfAnswered()
    {
        if (!IsStillWaiting) Hide();
    }
}
