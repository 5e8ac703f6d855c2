namespace Figwick.Versus;

/// <summary>Another player in a list: a friend, or somebody near by. A friend's row can be dragged aside, off its delete button.</summary>
public sealed partial class PlayerInfoDisplay : Component
{
    static readonly Color _faded = Color.White.WithAlpha(0.4f), _dark = Color.Black.WithAlpha(0.3f), _grey = new(0.72f, 0.68f, 0.82f);

    public SpriteRenderer portraitBackingSprite, portraitSprite, rankNumberBackingSprite;
    public Label rankNumberTextMesh, nameTextMesh, skillRatingTextMesh, onlineTextMesh, inviteSentTextMesh;
    public SceneObject skillRatingGrp;
    public SpriteRenderer battleBtnSprite;
    public Label battleBtnTextMesh;
    public InterfaceItem battleBtn;
    public FlatCollider battleBtnCollider;
    /// <summary>How the battle button's letters are painted for somebody who is there, and for somebody who isn't.</summary>
    public TextStyle battleMat, offlineMat;

    public event Action<FriendData>? BattleClicked;
    public event Action? OnlineStatusChanged;

    [NotContent]
    public FriendData playerData { get; private set; }

    bool isLocal;

    /// <param name="isBattleLocalResult">Somebody near by, who may be no friend and is always ready.</param>
    public void Init(FriendData friendData, bool isBattleLocalResult)
    {
        LeavePlayer();
        if (friendData != playerData)
        {
            // A finger that was dragging one friend's row must not go on with another's.
            StopFollowing();
            CloseAtOnce();
        }
        playerData = friendData;
        isLocal = isBattleLocalResult;
        friendData.Updated += HandleUpdated;
        friendData.StatusUpdated += RefreshInfoDisplay;
        friendData.OnlineStatusUpdated += HandleOnlineStatusUpdated;
        SetDeleteButtonActive(IsOpen);
        RefreshInfoDisplay();
    }

    public void RefreshInfoDisplay()
    {
        if (playerData is not { } player) return;
        bool isFriend = isLocal || player.requestAccepted, isReady = isLocal || isFriend && player.IsOnline;
        ShowPortrait(player, isKnown: isFriend || player.portraitSpriteName != "");
        skillRatingGrp.SetActive(isFriend);
        skillRatingTextMesh.Text = player.skillRating.ToString();
        nameTextMesh.ShowNameOrCode(player.name, player.playerID);
        nameTextMesh.Color = isReady ? Color.White : _grey;
        inviteSentTextMesh.Object.SetActive(!isFriend);
        onlineTextMesh.Object.SetActive(isReady);
        onlineTextMesh.Key = isLocal ? "VERSUS_LOCAL" : "ONLINE";

        if (!isReady) ShowBattleButton("OFFLINE", _dark, Color.White, offlineMat);
        else if (!isLocal && player.IsInBattle) ShowBattleButton("INBATTLE", _faded, _faded, battleMat);
        else ShowBattleButton("BATTLE_NOEXCL", Color.White, Color.White, battleMat);
        battleBtn.Enabled = battleBtnCollider.Enabled = isReady && (isLocal || !player.IsInBattle);
    }

    public void HandleBattleClicked() => BattleClicked?.Invoke(playerData);

    protected override void OnEnabled()
    {
        SwipeManager.Instance?.SwipeOccurred += HandleSwipe;
    }

    protected override void OnStep() => FollowFinger();

    protected override void OnDisabled()
    {
        SwipeManager.Instance?.SwipeOccurred -= HandleSwipe;
        StopFollowing();
        CloseAtOnce();
    }

    protected override void OnDestroyed() => LeavePlayer();

    void LeavePlayer()
    {
        if (playerData is not { } player) return;
        player.Updated -= HandleUpdated;
        player.StatusUpdated -= RefreshInfoDisplay;
        player.OnlineStatusUpdated -= HandleOnlineStatusUpdated;
    }

    void HandleUpdated(FriendData player) => RefreshInfoDisplay();

    void HandleOnlineStatusUpdated()
    {
        RefreshInfoDisplay();
        OnlineStatusChanged?.Invoke();
    }

    void ShowPortrait(FriendData player, bool isKnown)
    {
        MorvaskSettings settings = GameManager.instance.morvaskSettings;
        portraitBackingSprite.SpriteName = settings.GetBorderSpriteForRank(player.level);
        portraitBackingSprite.Color = isKnown ? Color.White : _dark;
        portraitSprite.SpriteName = player.portraitSpriteName;
        portraitSprite.Object.SetActive(isKnown);
        rankNumberBackingSprite.SpriteName = settings.GetNumberPlateSpriteForRank(player.level);
        rankNumberBackingSprite.Object.SetActive(isKnown);
        rankNumberTextMesh.Text = player.level.ToString();
    }

    void ShowBattleButton(string key, Color color, Color textColor, TextStyle style)
    {
        battleBtnSprite.Color = color;
        battleBtnTextMesh.Key = key;
        battleBtnTextMesh.Color = textColor;
        battleBtnTextMesh.Style = style;
    }
}
