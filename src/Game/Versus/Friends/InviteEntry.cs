/*
 * Fills one row of InviteMenu from either kind of request and passes the click on as an answer.
 * Both Init overloads end in Show, which sets the texts, the style and the backing, so a reused
 * row keeps nothing of its last request.
 */
namespace Figwick.Versus;

/// <summary>A request in the list, with a button for yes and one for no.</summary>
public sealed class InviteEntry : Component
{
    public Label inviteTypeTextMesh, playerNameTextMesh;
    public SpriteRenderer backingSprite;
    public TextStyle battleFontMaterial, friendFontMaterial;

    /// <summary>With the answer.</summary>
    public event Action<InviteEntry, bool>? Answered;

    /// <summary>
    /// InviteMenu reads this and playerId after it has pooled the row, so pooling must leave them
    /// alone.
    /// </summary>
    [NotContent]
    public InviteType inviteType { get; private set; }
    /// <summary>Who asks.</summary>
    [NotContent]
    public string playerId { get; private set; } = "";

    /// <summary>
    /// An unknown sender is named "N/A", which isn't empty, so the row shows that and not the code.
    /// </summary>
    public void Init(BattleRequest request) =>
        Show(InviteType.Battle, request.playerId, request.GetPlayer().name, "BATTLEVS", battleFontMaterial,
            "multiplayermenu_friendslist_backing_red");

    public void Init(FriendRequest request) =>
        Show(InviteType.Friend, request.playerId, request.playerName, "FRIENDREQUEST", friendFontMaterial,
            "multiplayermenu_friendslist_backing_purple");

    public void HandleAcceptClicked() => Answered?.Invoke(this, true);
    public void HandleDeclineClicked() => Answered?.Invoke(this, false);

    void Show(InviteType type, string id, string name, string key, TextStyle style, string backing)
    {
        inviteType = type;
        playerId = id;
        playerNameTextMesh.ShowNameOrCode(name, id);
        inviteTypeTextMesh.Key = key;
        inviteTypeTextMesh.Style = style;
        backingSprite.SpriteName = backing;
    }

    public enum InviteType { Battle, Friend }
}
