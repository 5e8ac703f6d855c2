namespace Figwick.Figures;

public sealed class ModChipDefinition : ItemDefinition
{
    public const string CastingRestrictionKey = "RESTRICT_CHARGE_UP";
    const int FacesInARow = 6;

    // What a player is told whose figure the chip doesn't fit.
    public static readonly IReadOnlyDictionary<CharacterClass, string> classRestrictionKeys = new Dictionary<CharacterClass, string>
    {
        [CharacterClass.Beast] = "RESTRICT_BEAST",
        [CharacterClass.Cute] = "RESTRICT_CUTE",
        [CharacterClass.DarkArts] = "RESTRICT_DARK_ARTS",
        [CharacterClass.MartialArts] = "RESTRICT_MARTIAL_ARTS",
        [CharacterClass.None] = "RESTRICT_NONE",
        [CharacterClass.Super] = "RESTRICT_SUPER",
        [CharacterClass.Tech] = "RESTRICT_TECH",
    };
    public static readonly IReadOnlyDictionary<AbilityType, string> abilityRestrictionKeys =
        new Dictionary<AbilityType, string> { [AbilityType.Heal] = "RESTRICT_HEALING" };

    // Where the chip's face stands in the sheet of faces.
    public int iconRow { get; init; }
    public int iconColumn { get; init; }
    public int faceNumber => iconRow * FacesInARow + iconColumn;
    public string codeName { get; init; } = "";
    [Needed] public string codeNameKey { get; init; } = "";
    public ModChipQuality quality { get; init; }
    /// <summary>In coins; a flash sale takes <see cref="ticketCost"/> tickets instead.</summary>
    [Needed] public int cost { get; init; }
    [Needed] public int ticketCost { get; init; }
    /// <summary>Fits only figures that have an ability with a cast time.</summary>
    public bool castingRestriction { get; init; }
    /// <summary>Fits only figures that have an ability of this type; with None it fits all.</summary>
    public AbilityType abilityTypeRestriction { get; init; } = AbilityType.None;
    /// <summary>Fits only figures of these classes; empty, it fits all.</summary>
    public List<CharacterClass> classRestrictions { get; init; } = [];
    public List<ModChipEffect> effects { get; init; } = [];
}
