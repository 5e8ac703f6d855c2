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

    [ReadBy(ConvoButtonType.Shop), NameOf(Named.Shop)] public int shopUID { get; init; } = -1;
    /// <summary>With <see cref="cost"/>, the price of a Buy button.</summary>
    public CurrencyType currencyType { get; init; }
    public int cost { get; init; }
    /// <summary>A path, since a tournament has talks, and those can't be read while the list of people is still loading.</summary>
    public string tournamentPath { get; init; } = "";

    [NotContent]
    public TournamentDefinition? tournament
    {
        get => field ?? (tournamentPath == "" ? null : Resources.Load<TournamentDefinition>(tournamentPath));
        init;
    }
}
