namespace Figwick.Battle;

/// <summary>
/// An ability as it is authored. What values such as <see cref="intValue1"/> mean depends on the ability's type and script; content writes
/// them under the names that the <see cref="EffectValueNamesAttribute"/> lists. What a range is worth depends on the ability's place on the
/// action bar: the first number holds at the bar's left end, the second one at its right end.
/// </summary>
[EffectValueNames]
public sealed class AbilityData : Resource
{
    [Key] public int uid { get; init; } = -1;
    [Needed, Key] public string abilityName { get; init; } = "";
    [Needed] public string abilityNameKey { get; init; } = "";
    public string abilityDescription { get; init; } = "";
    [Needed] public string abilityDescriptionKey { get; init; } = "";
    public string effectDescription { get; init; } = "";
    [Needed] public string effectDescriptionKey { get; init; } = "";
    [Needed] public string iconSprite { get; init; } = "";

    public AbilityType type { get; init; }
    /// <summary>Seconds before the effect; 0 acts at once.</summary>
    public float castTime { get; init; }
    /// <summary>Presses before it fires; 0 needs no charging.</summary>
    public int numChargesRequired { get; init; }
    public ChannelingData channelingData { get; init; } = new();
    public bool isDodgeable { get; init; } = true;
    public string? animName { get; init; }
    /// <summary>For each figure and battle; below 0 there is no limit.</summary>
    public int numUses { get; init; } = -1;
    public int healthCost { get; init; }
    /// <summary>From 0 to 1, of the caster's maximum.</summary>
    public float healthCostPercent { get; init; }
    public TargetCount targetCount { get; init; }
    public TargetType targetType { get; init; }

    public int intValue1 { get; init; }
    public int intValue2 { get; init; }
    public float floatValue1 { get; init; }
    public float floatValue2 { get; init; }
    public RangedInt rangedIntValue1 { get; init; }
    public RangedInt rangedIntValue2 { get; init; }
    public RangedFloat rangedFloatValue1 { get; init; }
    public RangedFloat rangedFloatValue2 { get; init; }
    public RangedFloat rangedFloatValue3 { get; init; }
    public RangedFloat rangedFloatValue4 { get; init; }
    public bool boolValue1 { get; set; }
    public Vector3 vector3Value1 { get; init; }
    public string stringValue1 { get; init; } = "";
    public string stringValue2 { get; init; } = "";

    public DamageType damageType { get; init; }
    public CharacterStatType statType { get; init; }
    public ActionMeterEffect actionMeterEffect { get; init; }
    public StatusEffectName statusEffect { get; init; }
    public StatusEffectName secondaryStatusEffect { get; init; }
    public StatusEffectData? secondaryStatusEffectData { get; init; }
    public BeatBoxType beatBoxType { get; init; }
    public List<TossObjectData> tossObjects { get; init; } = [];

    public string shinyEffectDescriptionKey { get; init; } = "";
    public AbilityShinyEffect? shinyEffect { get; init; }

    /// <summary>The class that plays the ability; none for <see cref="AbilityScript_Default"/>.</summary>
    [ClassName<AbilityScript>]
    public string? scriptName { get; init; }

    public string castSoundPath { get; init; } = "";
    public float castSoundDelay { get; init; }
    public List<string> castVOSoundPaths { get; init; } = [];
    /// <summary>One for each of <see cref="castVOSoundPaths"/>.</summary>
    public List<float> castVOSoundDelays { get; init; } = [];
    public float castVOSoundProbability { get; init; } = 1;
    public string? soundPath { get; init; }
    public float soundDelay { get; init; }
    public List<string> voSoundPaths { get; init; } = [];
    /// <summary>One for each of <see cref="voSoundPaths"/>.</summary>
    public List<float> voSoundDelays { get; init; } = [];
    public float voSoundProbability { get; init; } = 1;
    public string hitSoundPath { get; init; } = "";

    public BeatBoxType buffDropType { get; init; }
    public bool pauseGameplayOnUse { get; set; } = true;
    public bool useDiminishingReturns { get; set; } = true;
    /// <summary>
    /// If true, <see cref="abilityUseLimitOverride"/> says how often in a row the computer may use the ability, instead of the computer's
    /// own settings.
    /// </summary>
    public bool overrideAbilityUseLimit { get; init; }
    public int abilityUseLimitOverride { get; init; }

    /// <summary>
    /// The stat that a <see cref="StatusEffectName.CharacterStatBuff"/> or <see cref="StatusEffectName.Fear"/> changes. A team's buff has
    /// <see cref="statType"/> instead.
    /// </summary>
    public CharacterStatType ownStatType { get => (CharacterStatType)intValue2; init => intValue2 = (int)value; }
    public MinionType minionType { get => (MinionType)intValue2; init => intValue2 = (int)value; }
    public int bonus => intValue1;
    public int numHits => intValue2;
    public int minLifeSteal => intValue2;
    public float lifeStealPercent => floatValue1;
    /// <summary>Tells how the ability is played. Each use has a new one.</summary>
    public AbilityScript script => field ??= AbilityScript.Make(this);
    public bool hurtsOverTime => type == AbilityType.StatusEffect && statusEffect.HurtsOverTime();

    /// <summary>The ability's own values, for the status effect that it puts on somebody.</summary>
    public StatusEffectData GetStatusEffectData() => new()
    {
        intValue1 = intValue1,
        intValue2 = statusEffect switch
        {
            StatusEffectName.TeamStatBuff => (int)statType,
            StatusEffectName.BuffDropper => (int)beatBoxType,
            _ => intValue2,
        },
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

    public bool CanBeDodged(bool isShiny) =>
        isShiny && shinyEffect is { effectType: AbilityShinyEffectType.ModifyAbilityValues } shiny ? shiny.isDodgeable : isDodgeable;

    public int GetHealthCost(Character character)
    {
        if (healthCost <= 0 && healthCostPercent <= 0) return 0;
        return Math.Max(healthCost, (int)MathF.Floor(healthCostPercent * character.maxHitPoints));
    }
}
