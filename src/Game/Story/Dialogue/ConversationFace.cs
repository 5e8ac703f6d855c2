namespace Figwick.Story;

public sealed class ConversationFace
{
    public string displayName { get; init; } = "";
    public string spriteName { get; init; } = "";
    /// <summary>When the face stands on the right; empty when it looks the same there.</summary>
    public string rightSpriteName { get; init; } = "";
    public int leftSpriteId { get; init; } = -1;
    public int rightSpriteId { get; init; } = -1;
}
