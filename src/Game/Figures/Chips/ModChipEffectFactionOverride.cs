namespace Figwick.Figures;

/// <summary>Values that an accessory's effect takes in place of its own for figures of one faction.</summary>
public sealed class ModChipEffectFactionOverride : ItemEffectValues
{
    public CharacterFaction faction { get; init; }
}
