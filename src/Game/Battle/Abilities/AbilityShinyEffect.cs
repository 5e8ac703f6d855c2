namespace Figwick.Battle;

public enum AbilityShinyEffectTriggerType { OnHit, OnInit, OnLaunch }

public enum AbilityShinyEffectType
{
    None, AddStatusEffect, DropBuff, DropTofu, ModifyAbilityValues, ModifySecondaryStatusEffect, IgnoreInterrupt, NoBarCost,
    AddPiercingDamage, InstantCast,
}

/// <summary>
/// What an ability gains when it is shiny for its caster. Its values may take the place of those that the ability's effect has
/// without the shine.
/// </summary>
public sealed class AbilityShinyEffect : EffectValues
{
    public AbilityShinyEffectTriggerType triggerType { get; init; }
    public AbilityShinyEffectType effectType { get; init; }
    public float probability { get; init; } = 1;
    public TargetType targetType { get; init; }
    public StatusEffectName statusEffect { get; init; }
    public StatusEffectData? statusEffectData { get; init; }
    public bool isDodgeable { get; init; } = true;
}
