namespace Figwick.Story;

/// <summary>Something to buy, a number of times. Saved: the fields in this order, under these names.</summary>
public sealed class MissionTypeConfigBuy
{
    ToyType _toyType;
    int _count;
    bool _mintInBox = true;
    FigureConfig? _figureConfig;
    int _intValue1;
    bool _boolValue1;

    public ToyType toyType { get => _toyType; set => _toyType = value; }
    public int count { get => _count; set => _count = value; }
    /// <summary>It must stay in its box.</summary>
    public bool mintInBox { get => _mintInBox; set => _mintInBox = value; }
    public FigureConfig? figureConfig { get => _figureConfig; set => _figureConfig = value; }
    /// <summary>The uid of the one chip that counts, if <see cref="boolValue1"/> is set. Otherwise any chip does.</summary>
    public int intValue1 { get => _intValue1; set => _intValue1 = value; }
    public bool boolValue1 { get => _boolValue1; set => _boolValue1 = value; }

    public bool WantsChip(ModChipDefinition chip) => toyType == ToyType.ModChip && (!boolValue1 || intValue1 == chip.uid);

    /// <summary>
    /// Whether buying it is sure to count: a blind box may hold something else, and the shop may replace a figure that can be overridden.
    /// </summary>
    public bool IsFilledBy(ShopFigure item) => item.toyType == toyType && toyType switch
    {
        ToyType.Figure =>
            item is { blindBox: false, overrideFigure: false } && figureConfig?.IsCharacterValid(item.characterUID, item.level) == true,
        ToyType.ModChip => !boolValue1 || intValue1 == item.modchipUID,
        _ => false,
    };

    public MissionTypeConfigBuy Copy() => new()
    {
        toyType = toyType,
        count = count,
        mintInBox = mintInBox,
        figureConfig = figureConfig?.Copy(),
        intValue1 = intValue1,
        boolValue1 = boolValue1,
    };

    /// <summary>Which figures count.</summary>
    public sealed class FigureConfig
    {
        Type _type;
        int[]? _validUids;
        string[]? _validTags;
        int _intValue1;
        Comparison _comparison1;

        public Type type { get => _type; set => _type = value; }
        /// <summary>Kinds, classes or rarities.</summary>
        public int[]? validUids { get => _validUids; set => _validUids = value; }
        public string[]? validTags { get => _validTags; set => _validTags = value; }
        /// <summary>The level that a figure's is compared with.</summary>
        public int intValue1 { get => _intValue1; set => _intValue1 = value; }
        public Comparison comparison1 { get => _comparison1; set => _comparison1 = value; }

        public bool IsCharacterValid(Character character) => IsValid(character.characterDefinition, character.level);

        /// <summary>For a figure that is still on a shop's rack.</summary>
        public bool IsCharacterValid(int uid, int level) =>
            GameManager.instance.characterDatabase.GetCharacter(uid) is { } kind && IsValid(kind, level);

        bool IsValid(CharacterDefinition kind, int level) => type switch
        {
            Type.Name => Lists(kind.uid),
            Type.Class => Lists((int)kind.characterClass),
            Type.Tag => validTags?.Any(kind.tags.Contains) == true,
            Type.Level => ComparisonUtil.IsComparisonValid(level, comparison1, intValue1),
            Type.Rarity => Lists((int)kind.characterRarity),
            _ => false,
        };

        bool Lists(int value) => validUids?.Contains(value) == true;

        public FigureConfig Copy() => new()
        {
            type = type,
            validUids = validUids?.ToArray(),
            validTags = validTags?.ToArray(),
            intValue1 = intValue1,
            comparison1 = comparison1,
        };

        public enum Type { Name, Class, Tag, Level, Rarity }
    }
}
