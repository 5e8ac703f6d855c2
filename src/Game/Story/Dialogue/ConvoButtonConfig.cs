namespace Figwick.Story;

public enum ConvoButtonType { Chat, Battle, Shop, Travel, Buy, Tournament, Repaint, Custom, MVK }

/// <summary>Something that a character offers beside a talk.</summary>
public sealed class ConvoButtonConfig
{
    public ConvoButtonType type { get; init; }
}
