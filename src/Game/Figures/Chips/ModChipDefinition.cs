namespace Figwick.Figures;

public sealed class ModChipDefinition : ItemDefinition
{
    const int FacesInARow = 6;

    // Where the chip's face stands in the sheet of faces.
    public int iconRow { get; init; }
    public int iconColumn { get; init; }
    public int faceNumber => iconRow * FacesInARow + iconColumn;
    public string codeName { get; init; } = "";
    public string codeNameKey { get; init; } = "";
    public ModChipQuality quality { get; init; }
    public int minLevel { get; init; } = 1;
    public int minShinyRank { get; init; }
    /// <summary>In coins; a flash sale takes <see cref="ticketCost"/> tickets instead.</summary>
    public int cost { get; init; }
    public int ticketCost { get; init; }
    /// <summary>Fits only figures that have an ability with a cast time.</summary>
    public bool castingRestriction { get; init; }
    /// <summary>Fits only figures that have an ability of this type; with None it fits all.</summary>
    public AbilityType abilityTypeRestriction { get; init; } = AbilityType.None;
    /// <summary>Fits only figures of these classes; empty, it fits all.</summary>
    public List<CharacterClass> classRestrictions { get; init; } = [];
    public List<ModChipEffect> effects { get; init; } = [];
}
