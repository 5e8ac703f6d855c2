/*
 * Runs a visit to the hub, from the loading screen to the way out. Creation wires the pages'
 * events, enabling adds the handlers for requests, internet, matches and players near by, and the
 * start sets off Open, which waits for the loading screen and the internet check before it lets
 * the televisions in and picks the first page. Meanwhile each frame watches whether the window is
 * minimized, to stop or start the search on the local network. Scenes are left through LeaveFor.
 * The player's saved versus data is the state that most of this reads and changes.
 */
namespace Figwick.Versus;

/// <summary>
/// The hub of the versus mode: a wall of small televisions around one page at a time. Pages, televisions, talks, portraits and the way
/// into a battle have a file each.
/// </summary>
public sealed partial class MorvaskController : Component
{
    public const string SceneName = "MorvaskMode";
    public const string EnteredTrigger = "EnteredMorvask";
    /// <summary>In seconds. Without an answer by then the hub opens as if there were no internet.</summary>
    const float CheckTime = 2;

    static readonly Living<MorvaskController> _instance = new();
    static readonly WorldValue<BattleRequest?> _initBattleRequest = new();

    public AudioSource themeMusic;
    public CurrencyGUI currencyGUI;
    public RankUpBar rankUpBar;
    public Label skillRatingTextMesh;
    public PV2NetNetworkDiscovery networkDiscoveryClient, networkDiscoveryServer;

    /// <summary>By their codes: who has been heard near by since the hub opened, also if they are silent at the moment.</summary>
    readonly Dictionary<string, FriendData> _heardNearby = [];
    /// <summary>
    /// _internetIsChecked lets Open go on before CheckTime is over. _startedExitingScene makes the
    /// tower button do nothing once a scene is being loaded.
    /// </summary>
    bool _startedExitingScene, _internetIsChecked, _wasMinimized;

    /// <summary>None outside the hub.</summary>
    public static MorvaskController? instance => _instance.Value;
    /// <summary>A request that was accepted elsewhere, to be taken up when the hub's scene starts.</summary>
    public static BattleRequest? initBattleRequest { get => _initBattleRequest.Value; set => _initBattleRequest.Value = value; }

    static PvpData Profile => Player.instance.pvpData;

    public void HandleVorlanTowerBtnClicked()
    {
        if (_startedExitingScene) return;
        VorlanTowerController.fromMorvaskScene = true;
        LeaveFor(VorlanTowerController.SceneName);
    }

    public FriendData? FindNearby(string playerId) => _heardNearby.GetValueOrDefault(playerId);

    protected override void OnCreated()
    {
        _instance.Value = this;
        rankUpBar.OnOpenPortraitSelectorClicked += () => ShowPage(PageName.PortraitSelector);
        rankUpBar.OnPlayerNameBtnClicked += () => ShowPage(PageName.NameSelector);
        portraitSelector.PortraitSelected += () => SetLowerRightTVShown(false);
        portraitSelector.PortraitSelectedForPurchase += HandlePortraitSelectedForPurchase;
        addFriendMenu.FriendAdded += HandleExitBtnClicked;
        addFriendMenu.Canceled += HandleExitBtnClicked;
        nameSelector.NameSelected += HandleNameSelected;
        friendsListMenu.BattleClicked += friend => InviteToBattle(friend, isLocal: false);
        battleLocalMenu.BattleClicked += player => InviteToBattle(player, isLocal: true);
    }

    /// <summary>
    /// Whatever is added here has to be taken off in OnDisabled, or sources that the hub doesn't
    /// own would go on calling it, and twice after it is enabled again. The request handlers have
    /// overloads because the events carry a battle request, a friend request, a text or nothing.
    /// Without a network manager or radio the lines with ?. do nothing.
    /// </summary>
    protected override void OnEnabled()
    {
        Profile.BattleRequestAdded += HandleRequestArrived;
        Profile.FriendRequestAdded += HandleRequestArrived;
        Profile.BattleRequestsUpdated += HandleRequestsUpdated;
        Profile.FriendRequestsUpdated += HandleRequestsUpdated;
        Profile.FriendRequestAccepted += HandleRequestsUpdated;
        Profile.FriendRequestDeclined += HandleRequestsUpdated;
        Profile.BattleRequestAccepted += AcceptBattleRequest;
        InternetCheck.instance.StatusChanged += HandleInternetChanged;
        InternetCheck.instance.Completed += HandleInternetChecked;
        PV2NetManager.Instance?.ConnectedToNetworkEvent += HandleConnected;
        PV2NetManager.Instance?.OnMatchFound += HandleOnMatchFound;
        PV2NetManager.Instance?.OnPrepareForBattleEvent += HandleOnPrepareForBattleEvent;
        PV2NetManager.Instance?.SearchForMatchCanceled += HandleSearchForMatchCanceled;
        networkDiscoveryClient.DiscoveredPlayersUpdated += NoteNearbyPlayers;
        PV2NetBluetooth.Instance?.DiscoveredPlayersUpdated += NoteNearbyPlayers;
        PV2NetBluetooth.Instance?.Initialized += HandleRadioInitialized;
    }

    protected override void OnDisabled()
    {
        Profile.BattleRequestAdded -= HandleRequestArrived;
        Profile.FriendRequestAdded -= HandleRequestArrived;
        Profile.BattleRequestsUpdated -= HandleRequestsUpdated;
        Profile.FriendRequestsUpdated -= HandleRequestsUpdated;
        Profile.FriendRequestAccepted -= HandleRequestsUpdated;
        Profile.FriendRequestDeclined -= HandleRequestsUpdated;
        Profile.BattleRequestAccepted -= AcceptBattleRequest;
        InternetCheck.instance.StatusChanged -= HandleInternetChanged;
        InternetCheck.instance.Completed -= HandleInternetChecked;
        PV2NetManager.Instance?.ConnectedToNetworkEvent -= HandleConnected;
        PV2NetManager.Instance?.OnMatchFound -= HandleOnMatchFound;
        PV2NetManager.Instance?.OnPrepareForBattleEvent -= HandleOnPrepareForBattleEvent;
        PV2NetManager.Instance?.SearchForMatchCanceled -= HandleSearchForMatchCanceled;
        networkDiscoveryClient.DiscoveredPlayersUpdated -= NoteNearbyPlayers;
        PV2NetBluetooth.Instance?.DiscoveredPlayersUpdated -= NoteNearbyPlayers;
        PV2NetBluetooth.Instance?.Initialized -= HandleRadioInitialized;
        StopBroadcast();
    }

    protected override void OnDestroyed()
    {
        // Cleared so that a later visit doesn't begin with a request from this one.
        initBattleRequest = null;
        InternetCheck.instance.isContinuous = false;
        // Players near by can only be met from the hub, so their requests end with it.
        foreach (BattleRequest request in Profile.BattleRequests.FindAll(static request => request.isLocal))
            Profile.DeclineBattleRequest(request.playerId);
    }

    protected override void OnStart()
    {
        StartRoutine(Open());
        StartRoutine(Sprite.PrepareInTurn(
            GameManager.instance.morvaskSettings.portraitUnlocks.Select(static unlock => Portraits?.Find(unlock.portraitSprite))));
    }

    protected override void OnStep()
    {
        AnswerCheats();
        // Acts on the change alone: minimizing stops the search, coming back starts it, and the
        // frames in between leave it as it is.
        if (World.Current.IsMinimized == _wasMinimized) return;
        _wasMinimized = World.Current.IsMinimized;
        if (_wasMinimized) StopBroadcast();
        else StartBroadcast();
    }

    /// <summary>
    /// The steps before the second wait happen behind the loading screen, so that ratings, coins
    /// and the number of requests are in place when the player first sees the hub.
    /// </summary>
    IEnumerator<Wait> Open()
    {
        HoldTelevisions();
        nameSelector.PrepareMenu();
        yield return Wait.Until(() => LoadingScreenCover.allowInit);

        themeMusic.Play();
        currencyGUI.Init(Player.instance);
        skillRatingTextMesh.Text = $"{Profile.skillRating}";
        InternetCheck.instance.isContinuous = true;
        InternetCheck.instance.Refresh();
        // A check that completes after 0.4 seconds lets the hub go on at once, and one that hangs
        // holds it up for 2 seconds.
        double end = Time.RealNow + CheckTime;
        yield return Wait.Until(() => _internetIsChecked || Time.RealNow >= end);

        // A request that has been accepted goes first, so nobody is kept waiting by the welcome.
        if (initBattleRequest is null) yield return StartRoutine(WelcomeNewcomer());
        HandleRequestsUpdated();
        yield return Wait.Until(() => LoadingScreenCover.outroFinished);

        Player.instance.SetTrigger(EnteredTrigger);
        // Has to come before the first page opens: it puts the upper center and add friend
        // televisions into their hidden state, and would take them away again if a page had
        // already brought them in.
        ReleaseTelevisions();
        CheckUnlockedPortraits();
        OpenFirstPage();
        StartRoutine(AwaitRefusalOfCode());
    }

    /// <summary>
    /// The first case that applies wins: an accepted request, then a missing name, then the result
    /// of a battle, then the base page. A player without a name who has also fought is therefore
    /// asked for the name.
    /// </summary>
    void OpenFirstPage()
    {
        // Either difference is enough. Level 4 with 40 XP after level 3 with 40 XP counts as
        // fought, though the XP alone look unchanged.
        bool hasFought = Profile.currentXP != Profile.PreviousXP || Profile.level != Profile.PreviousLevel;
        if (initBattleRequest is { } request)
        {
            _prevPages.Add(PageName.Base);
            _request = request;
            ShowPage(PageName.AcceptingBattleRequest, backPressed: true);
        }
        else if (Profile.PlayerName == "") ShowPage(PageName.NameSelector, backPressed: true);
        else if (hasFought)
        {
            _prevPages.Add(PageName.Base);
            ShowPage(PageName.RankUp, backPressed: true);
        }
        else ShowPage(PageName.Base, backPressed: true);
    }

    /// <summary>
    /// Saves and disconnects before the loading begins. The way to the tower goes straight to
    /// LeaveFor and does neither.
    /// </summary>
    void LeaveForCity()
    {
        Player.instance.Save();
        PV2NetManager.Instance?.Disconnect();
        LeaveFor(CityController.previousCityScene);
    }

    void LeaveFor(string scene)
    {
        _startedExitingScene = true;
        LoadingScreenCover.LoadScene(scene);
    }

    /// <summary>
    /// The checks let this and StopBroadcast be called whatever the state, also when just one of
    /// the two sides is running.
    /// </summary>
    void StartBroadcast()
    {
        if (!networkDiscoveryServer.running) networkDiscoveryServer.StartAsServer();
        if (!networkDiscoveryClient.running) networkDiscoveryClient.StartAsClient();
    }

    void StopBroadcast()
    {
        if (networkDiscoveryServer.running) networkDiscoveryServer.StopBroadcast();
        if (networkDiscoveryClient.running) networkDiscoveryClient.StopBroadcast();
    }

    void NoteNearbyPlayers()
    {
        // Entries are replaced but not removed here, so FindNearby still knows a player who has
        // dropped out of both lists. Whoever is heard both ways keeps the entry from the radio, as
        // that list comes last.
        foreach (FriendData player in networkDiscoveryClient.PlayerList.Concat(PV2NetBluetooth.Instance?.PlayerList ?? []))
            _heardNearby[player.playerID] = player;
    }

    /// <summary>
    /// Called when the radio reports that it is ready, because StartServer and StartClient log an
    /// error and do nothing before that.
    /// </summary>
    static void HandleRadioInitialized()
    {
        PV2NetBluetooth.Instance?.StartServer();
        PV2NetBluetooth.Instance?.StartClient();
    }

    static void HandleConnected() => Profile.hasConnected = true;
    void HandleInternetChecked() => _internetIsChecked = true;

    static void HandleInternetChanged(bool isAvailable)
    {
        if (isAvailable) GetInTouch();
    }

    /// <summary>Connects the player with their friends.</summary>
    static void GetInTouch()
    {
        if (!IsCodeRefused) PV2NetChat.Instance?.Connect(Profile.playerID);
    }
}
