namespace Figwick.Versus;

/// <summary>Another player's question, below their name and beside their portrait.</summary>
public sealed class RequestDialog : PopupDialog
{
    public SpriteRenderer portraitSprite, borderSprite;

    public void ShowPlayer(FriendData player)
    {
        headerText.ShowNameOrCode(player.name, player.playerID);
        portraitSprite.SpriteName = Peer.PortraitOf(player.portraitSpriteName);
        borderSprite.SpriteName = GameManager.instance.morvaskSettings.GetBorderSpriteForRank(player.level);
    }
}
