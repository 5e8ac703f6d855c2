namespace Figwick.Figures;

/// <summary>Values that an accessory's effect takes in place of its own for figures of one faction.</summary>
[EffectValueNames]
public sealed class ModChipEffectFactionOverride
{
    public CharacterFaction faction { get; init; }
    public float probability { get; init; } = 1;
    public int intValue { get; init; }
    public int intValue2 { get; init; }
    public ImpactType impactType { get => (ImpactType)intValue2; init => intValue2 = (int)value; }
    public int intValue3 { get; init; }
    public int intValue4 { get; init; }
    public float floatValue { get; init; }
    public bool boolValue { get; init; }
    public bool boolValue2 { get; init; }
    public bool boolValue3 { get; init; }
    public bool boolValue4 { get; init; }
    public Color colorValue { get; init; }
    public int effectOrderIntVal { get; init; } = -1;
    public int effectOrderFloatVal { get; init; } = -1;
    public StatusEffectData? statusEffectData { get; init; }
}
