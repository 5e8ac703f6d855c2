namespace Figwick.Story;

public enum ConvoButtonType { Chat, Battle, Shop, Travel, Buy, Tournament, Repaint, Custom, MVK, FlashSale }

/// <summary>Something that a character offers beside a talk.</summary>
public sealed class ConvoButtonConfig
{
    public delegate void CustomButtonCallback();

    public ConvoButtonConfig() { }

    public ConvoButtonConfig(ConvoButtonType type) => this.type = type;

    public ConvoButtonType type { get; init; }

    // A custom button.
    public string customBackingSprite { get; init; } = "";
    public LocalizedString customLabel { get; init; } = new();
    public Color customLabelOutlineColor { get; init; }
    [NotContent] public CustomButtonCallback? buttonCallback { get; init; }

    public int shopUID { get; init; }
    /// <summary>With <see cref="cost"/>, the price of a Buy button.</summary>
    public CurrencyType currencyType { get; init; }
    public int cost { get; init; }
    public TournamentDefinition? tournament { get; init; }
}
