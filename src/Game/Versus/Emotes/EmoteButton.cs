/*
 * Keeps the emote type that Init set beside its picture, so that EmoteUI's click handler knows
 * what to send.
 */
namespace Figwick.Versus;

public sealed class EmoteButton : Component
{
    public InterfaceItem uiItem;
    public SpriteRenderer emoteSprite;

    public EmoteType currentEmoteType { get; private set; }

    public void Init(EmoteType emoteType, string emoteSpriteName)
    {
        currentEmoteType = emoteType;
        emoteSprite.SpriteName = emoteSpriteName;
    }
}
