namespace Figwick.Versus;

/// <summary>The hub of the versus mode: a wall of small televisions around one page at a time.</summary>
public sealed partial class MorvaskController : Component
{
    public const string SceneName = "MorvaskMode";

    static readonly Living<MorvaskController> _instance = new();
    static readonly WorldValue<BattleRequest?> _initBattleRequest = new();

    public CurrencyGUI currencyGUI;
    public RankUpBar rankUpBar;
    public FriendsListMenu friendsListMenu;
    public InterfaceItem saveNameBtn;
    public PV2NetNetworkDiscovery networkDiscoveryClient, networkDiscoveryServer;

#pragma warning disable CS0067
    public event Action<PageName>? PageUpdated;
#pragma warning restore CS0067

    /// <summary>None outside the hub.</summary>
    public static MorvaskController? instance => _instance.Value;
    /// <summary>Accepted elsewhere, to be taken up when the hub's scene starts.</summary>
    public static BattleRequest? initBattleRequest { get => _initBattleRequest.Value; set => _initBattleRequest.Value = value; }

    public PageName curPage { get; private set; }

    public void ShowPage(PageName page, bool backPressed = false) { }
    public void HandleExitBtnClicked() { }
    public void SetExitTVShown(bool show) { }
    public void SetAddFriendTVShown(bool show) { }

    protected override void OnCreated() => _instance.Value = this;

    public enum PageName
    {
        None, Connect, Base, Matchmaking, MatchmakingNoInternet, FriendsList, FriendsListNoInternet, BattleLocal, RankUp, PortraitSelector,
        NameSelector, AddFriend, Invites, WaitingForFriend, AcceptingBattleRequest,
    }
}
