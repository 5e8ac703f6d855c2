namespace Figwick.Battle;

public enum AbilityShinyEffectTriggerType { OnHit, OnInit, OnLaunch }

public enum AbilityShinyEffectType
{
    None, AddStatusEffect, DropBuff, DropTofu, ModifyAbilityValues, ModifySecondaryStatusEffect, IgnoreInterrupt, NoBarCost,
    AddPiercingDamage, InstantCast,
}

/// <summary>What an ability gains when it is shiny for its caster.</summary>
public sealed class AbilityShinyEffect
{
    public AbilityShinyEffectTriggerType triggerType { get; init; }
    public AbilityShinyEffectType effectType { get; init; }
    public float probability { get; init; } = 1;
    public TargetType targetType { get; init; }
    public StatusEffectName statusEffect { get; init; }
    public StatusEffectData? statusEffectData { get; init; }
    public bool isDodgeable { get; init; } = true;
    public int intValue1 { get; init; }
    public int intValue2 { get; set; }
    public float floatValue1 { get; init; }
    public float floatValue2 { get; init; }
    public string? stringValue1 { get; init; }
    public string? stringValue2 { get; init; }
    public RangedInt rangedIntValue1 { get; init; }
    public RangedInt rangedIntValue2 { get; init; }
    public RangedFloat rangedFloatValue1 { get; init; }
    public RangedFloat rangedFloatValue2 { get; init; }
    public RangedFloat rangedFloatValue3 { get; init; }
    public RangedFloat rangedFloatValue4 { get; init; }
    public bool boolValue1 { get; init; }

    public BeatBoxType beatBoxType { get => (BeatBoxType)intValue2; set => intValue2 = (int)value; }
    public CharacterStatType statType { get => (CharacterStatType)intValue2; set => intValue2 = (int)value; }

    /// <summary>What takes the place of the values that the ability's effect has without the shine.</summary>
    public StatusEffectData GetStatusEffectData() => new()
    {
        intValue1 = intValue1,
        intValue2 = intValue2,
        floatValue1 = floatValue1,
        floatValue2 = floatValue2,
        stringValue1 = stringValue1,
        stringValue2 = stringValue2,
        rangedIntValue1 = rangedIntValue1,
        rangedIntValue2 = rangedIntValue2,
        rangedFloatValue1 = rangedFloatValue1,
        rangedFloatValue2 = rangedFloatValue2,
        rangedFloatValue3 = rangedFloatValue3,
        rangedFloatValue4 = rangedFloatValue4,
        boolValue1 = boolValue1,
    };
}
