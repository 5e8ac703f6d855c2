/*
 * Goes through all abilities in the content and reports those whose shine could have no effect.
 * CanAct asks whether the ability has what the shine's effect type works on, such as a cast time
 * to skip. For effects that need a trigger, it also asks IsSetOff whether the ability's script
 * ever gives that trigger.
 */
using static Figwick.Battle.AbilityShinyEffectType;

namespace Figwick.Battle;

/// <summary>What the ability's script never reads does nothing, and the text that promises it would lie.</summary>
public sealed class ShineCheck : CrossFileCheck
{
    public override void Check(CheckedContent content)
    {
        foreach (AbilityData ability in content.All<AbilityData>())
            if (ability.shinyEffect is { effectType: not None } shine && !CanAct(ability, shine))
                content.Report(ability, $"it has no use for the shine {shine.effectType}");
    }

    /// <summary>
    /// The order of the arms matters: effects that hurt over time are caught by the first one, so
    /// they are not asked for statusEffectData as the others are. A type without an arm counts as
    /// useless and is reported.
    /// </summary>
    static bool CanAct(AbilityData ability, AbilityShinyEffect shine) => shine.effectType switch
    {
        // What hurts over time takes its strength from the ability's damage.
        AddStatusEffect when shine.statusEffect.HurtsOverTime() =>
            (ability.type == AbilityType.Attack || ability.hurtsOverTime) && IsSetOff(ability, shine),
        AddStatusEffect => shine is { statusEffect: not StatusEffectName.None, statusEffectData: not null } && IsSetOff(ability, shine),
        DropBuff => shine.beatBoxType != BeatBoxType.Random && IsSetOff(ability, shine),
        DropTofu => IsSetOff(ability, shine),
        ModifyAbilityValues => ability.script.readsShine,
        ModifySecondaryStatusEffect => ability.secondaryStatusEffect != StatusEffectName.None,
        IgnoreInterrupt => ability.castTime > 0 || ability.channelingData.speed > 0,
        InstantCast => ability.castTime > 0,
        AddPiercingDamage => ability.type == AbilityType.Attack,
        NoBarCost => ability.channelingData.speed <= 0,
        _ => false,
    };

    /// <summary>
    /// A launch counts only if the script awaits the word "launch".
    /// </summary>
    static bool IsSetOff(AbilityData ability, AbilityShinyEffect shine) => shine.triggerType switch
    {
        AbilityShinyEffectTriggerType.OnInit => true,
        AbilityShinyEffectTriggerType.OnLaunch => ability.script.awaitedWords.Contains("launch"),
        AbilityShinyEffectTriggerType.OnHit => ability.script.shinesOnHit,
    };
}
