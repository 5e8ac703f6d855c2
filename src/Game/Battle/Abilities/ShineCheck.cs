using static Figwick.Battle.AbilityShinyEffectType;

namespace Figwick.Battle;

/// <summary>
/// Every ability has a shiny effect that makes it better, and a text that says how. An effect that the ability's script never reads would
/// make that text a lie.
/// </summary>
public sealed class ShineCheck : CrossFileCheck
{
    /// <summary>Scripts that never set off a shiny effect which waits for a hit.</summary>
    static readonly string[] _scriptsWithoutHits =
    [
        nameof(AbilityScript_BurpSurprise), nameof(AbilityScript_RemoteBombPlace), nameof(AbilityScript_RemoteBombDetonate),
        nameof(AbilityScript_Transformation),
    ];
    static readonly string[] _scriptsThatAlwaysHit = [nameof(AbilityScript_BatteryDrain), nameof(AbilityScript_Tofu)];

    public override void Check(CheckedContent content)
    {
        foreach (AbilityData ability in content.All<AbilityData>())
            if (FindMistake(ability) is { } mistake) content.Report(ability, mistake);

        AbilityDatabase abilities = GameManager.instance.abilityDatabase;
        foreach (AbilityShinyEffectType kind in Enum.GetValues<AbilityShinyEffectType>())
            if (kind != None && !abilities.abilities.Exists(ability => ability.shinyEffect?.effectType == kind))
                content.Report(abilities, $"nobody can earn the shine {kind}: no ability has it");
    }

    static string? FindMistake(AbilityData ability) => ability.shinyEffect switch
    {
        null => "it has no shine: shinyEffect",
        _ when ability.shinyEffectDescriptionKey == "" => "nothing says what its shine does: shinyEffectDescriptionKey",
        var shine when !CanAct(ability, shine) => $"it has no use for the shine {shine.effectType}",
        { effectType: ModifyAbilityValues } shine when shine.isDodgeable && !ability.isDodgeable => "it can be dodged once it shines",
        { effectType: ModifyAbilityValues } shine when !IsBetter(ability, shine) => "its shine has no better values",
        { effectType: ModifySecondaryStatusEffect } shine
            when !IsBetter(ability.secondaryStatusEffect, ability.secondaryStatusEffectData!, shine) =>
            "its shine has no better second effect",
        _ => null,
    };

    static bool CanAct(AbilityData ability, AbilityShinyEffect shine) => shine.probability > 0 && shine.effectType switch
    {
        // What hurts over time takes its strength from the ability's damage.
        AddStatusEffect when shine.statusEffect.HurtsOverTime() =>
            ability.type == AbilityType.Attack && IsFired(ability, shine),
        AddStatusEffect => shine is { statusEffect: not StatusEffectName.None, statusEffectData: not null } && IsFired(ability, shine),
        DropBuff => shine is { beatBoxType: BeatBoxType.AttackUp } or { beatBoxType: BeatBoxType.Heal, rangedIntValue1.minValue: > 0 }
            && IsFired(ability, shine),
        DropTofu => IsFired(ability, shine),
        ModifyAbilityValues => ability.type is AbilityType.Attack or AbilityType.Heal or AbilityType.StatusEffect
            && ability.scriptName is not (nameof(AbilityScript_BurpSurprise) or nameof(AbilityScript_RemoteBombPlace)),
        ModifySecondaryStatusEffect => ability.secondaryStatusEffect != StatusEffectName.None,
        IgnoreInterrupt => ability.castTime > 0 || ability.channelingData.speed > 0,
        InstantCast => ability.castTime > 0,
        AddPiercingDamage => ability.type == AbilityType.Attack,
        // An ability that is free and can be used without limit would win by itself.
        NoBarCost => ability.numUses > 0 || ability is { type: AbilityType.Transformation, stringValue1: not "" },
        _ => false,
    };

    static bool IsFired(AbilityData ability, AbilityShinyEffect shine) => shine.triggerType switch
    {
        AbilityShinyEffectTriggerType.OnInit => true,
        AbilityShinyEffectTriggerType.OnLaunch => ability.scriptName == nameof(AbilityScript_BurpSurprise),
        _ => _scriptsThatAlwaysHit.Contains(ability.scriptName)
            || ability.type is AbilityType.Attack or AbilityType.StatusEffect && !_scriptsWithoutHits.Contains(ability.scriptName),
    };

    static bool IsBetter(AbilityData plain, AbilityShinyEffect shine) => plain switch
    {
        { type: AbilityType.StatusEffect } => IsBetter(plain.statusEffect, plain.GetStatusEffectData(), shine),
        // A bomb's floatValue1 is the time that it takes to grow, so less is better.
        { damageType: DamageType.RemoteBomb } => shine.floatValue1 > 0 && Exceeds(
            [.. Ends(shine.rangedIntValue1), .. Ends(shine.rangedIntValue2), 1 / shine.floatValue1],
            [.. Ends(plain.rangedIntValue1), .. Ends(plain.rangedIntValue2), 1 / plain.floatValue1]),
        { damageType: DamageType.LifeSteal } => Exceeds(
            [.. Ends(shine.rangedIntValue1), shine.floatValue1, shine.intValue2],
            [.. Ends(plain.rangedIntValue1), plain.lifeStealPercent, plain.minLifeSteal]),
        _ => Exceeds(Ends(shine.rangedIntValue1), Ends(plain.rangedIntValue1)),
    };

    /// <summary>The shine replaces all values, also those that only say which stat is meant or what is shown.</summary>
    static bool IsBetter(StatusEffectName effect, StatusEffectData plain, AbilityShinyEffect shine) =>
        (shine.intValue2, shine.boolValue1, shine.stringValue1) == (plain.intValue2, plain.boolValue1, plain.stringValue1)
        && Exceeds(Strengths(effect, shine), Strengths(effect, plain));

    static float[] Strengths(StatusEffectName effect, EffectValues data) =>
    [
        data.intValue1, data.floatValue1, effect == StatusEffectName.AmplifyDamage ? data.floatValue2 - 1 : data.floatValue2,
        .. Ends(data.rangedIntValue1), .. Ends(data.rangedIntValue2), .. Ends(data.rangedFloatValue1), .. Ends(data.rangedFloatValue2),
        .. Ends(data.rangedFloatValue3), .. Ends(data.rangedFloatValue4),
    ];

    /// <summary>Some shiny values lie further from 0 than the plain ones, in the same direction, and none lies nearer.</summary>
    static bool Exceeds(float[] shiny, float[] plain) =>
        !shiny.SequenceEqual(plain)
        && shiny.Zip(plain).All(pair => pair.Second < 0 ? pair.First <= pair.Second : pair.First >= pair.Second);

    static float[] Ends(RangedInt range) => [range.minValue, range.maxValue];
    static float[] Ends(RangedFloat range) => [range.minValue, range.maxValue];
}
