namespace Figwick.Figures;

/// <summary>
/// One thing that a chip or an accessory does. What the values without a name of their own mean is up to
/// <see cref="effectType"/>: the <see cref="EffectValueNamesAttribute"/> has the names by which content knows them.
/// </summary>
[EffectValueNames]
public class ModChipEffect
{
    public ModChipEffectTriggerType triggerType { get; init; }
    public ModChipEffectType effectType { get; init; }
    /// <summary>From 0, never, to 1. What happens on equipping a chip needs no luck.</summary>
    public float probability { get; init; } = 1;
    public bool useProbabilityInDescription { get; init; }
    public CharacterStatType statType { get; init; }
    public ActionMeterEffect actionMeterEffect { get; init; }
    public StatusEffectName statusEffect { get; init; }
    public TargetType targetType { get; init; }
    public int intValue { get; init; }
    public int intValue2 { get; init; }
    public TofuType tofuType { get => (TofuType)intValue; init => intValue = (int)value; }
    public ImpactType impactType { get => (ImpactType)intValue2; init => intValue2 = (int)value; }
    public int intValue3 { get; init; }
    public int intValue4 { get; init; }
    public float floatValue { get; init; }
    public bool boolValue { get; init; }
    public bool boolValue2 { get; init; }
    public bool boolValue3 { get; init; }
    public bool boolValue4 { get; init; }
    public Color colorValue { get; init; }
    public StatusEffectData? statusEffectData { get; init; }
    /// <summary>The place in the description that shows <see cref="intValue"/>: 0 for "{0}", -1 for none.</summary>
    public int effectOrderIntVal { get; init; } = -1;
    /// <summary>The place in the description that shows <see cref="floatValue"/>.</summary>
    public int effectOrderFloatVal { get; init; } = -1;
    public List<ModChipEffectFactionOverride> factionOverrides { get; init; } = [];
}
