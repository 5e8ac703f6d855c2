using static Figwick.Battle.AbilityShinyEffectType;

namespace Figwick.Battle;

/// <summary>What the ability's script never reads does nothing, and the text that promises it would lie.</summary>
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
            if (ability.shinyEffect is { effectType: not None } shine && !CanAct(ability, shine))
                content.Report(ability, $"it has no use for the shine {shine.effectType}");
    }

    static bool CanAct(AbilityData ability, AbilityShinyEffect shine) => shine.effectType switch
    {
        // What hurts over time takes its strength from the ability's damage.
        AddStatusEffect when shine.statusEffect.HurtsOverTime() =>
            (ability.type == AbilityType.Attack || ability.hurtsOverTime) && IsFired(ability, shine),
        AddStatusEffect => shine is { statusEffect: not StatusEffectName.None, statusEffectData: not null } && IsFired(ability, shine),
        DropBuff => shine.beatBoxType != BeatBoxType.Random && IsFired(ability, shine),
        DropTofu => IsFired(ability, shine),
        ModifyAbilityValues => ability.type is AbilityType.Attack or AbilityType.Heal or AbilityType.StatusEffect
            && ability.scriptName is not (nameof(AbilityScript_BurpSurprise) or nameof(AbilityScript_RemoteBombPlace)),
        ModifySecondaryStatusEffect => ability.secondaryStatusEffect != StatusEffectName.None,
        IgnoreInterrupt => ability.castTime > 0 || ability.channelingData.speed > 0,
        InstantCast => ability.castTime > 0,
        AddPiercingDamage => ability.type == AbilityType.Attack,
        NoBarCost => ability.channelingData.speed <= 0,
        _ => false,
    };

    static bool IsFired(AbilityData ability, AbilityShinyEffect shine) => shine.triggerType switch
    {
        AbilityShinyEffectTriggerType.OnInit => true,
        AbilityShinyEffectTriggerType.OnLaunch => ability.scriptName == nameof(AbilityScript_BurpSurprise),
        _ => _scriptsThatAlwaysHit.Contains(ability.scriptName)
            || ability.type is AbilityType.Attack or AbilityType.StatusEffect && !_scriptsWithoutHits.Contains(ability.scriptName),
    };
}
