namespace Figwick.Figures;

/// <summary>
/// How strongly a chip or an accessory does something. What the values without a name of their own mean is up to
/// <see cref="ModChipEffect.effectType"/>: the <see cref="EffectValueNamesAttribute"/> has the names by which content knows them.
/// </summary>
[EffectValueNames]
public abstract class ItemEffectValues
{
    /// <summary>From 0, never, to 1. What happens on equipping a chip needs no luck.</summary>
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
    public StatusEffectData? statusEffectData { get; init; }
    /// <summary>The place in the description that shows <see cref="intValue"/>: 0 for "{0}", -1 for none.</summary>
    public int effectOrderIntVal { get; init; } = -1;
    /// <summary>The place in the description that shows <see cref="floatValue"/>.</summary>
    public int effectOrderFloatVal { get; init; } = -1;
}
