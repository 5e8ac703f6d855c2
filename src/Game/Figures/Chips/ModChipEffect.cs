/*
 * Pairs a trigger type, which says when, with an effect type, which says what happens, and adds
 * what the effect works on, while the base class holds the plain values.
 */
namespace Figwick.Figures;

/// <summary>One thing that a chip or an accessory does.</summary>
public class ModChipEffect : ItemEffectValues
{
    public ModChipEffectTriggerType triggerType { get; init; }
    public ModChipEffectType effectType { get; init; }
    public bool useProbabilityInDescription { get; init; }
    public CharacterStatType statType { get; init; }
    public ActionMeterEffect actionMeterEffect { get; init; }
    public StatusEffectName statusEffect { get; init; }
    public TargetType targetType { get; init; }
    /// <summary>
    /// Has no storage of its own but lives in intValue, so an initializer that sets both keeps only
    /// the later one.
    /// </summary>
    public TofuType tofuType { get => (TofuType)intValue; init => intValue = (int)value; }
    public List<ModChipEffectFactionOverride> factionOverrides { get; init; } = [];
}
