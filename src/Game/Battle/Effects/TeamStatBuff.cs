namespace Figwick.Battle;

/// <summary>Raises or lowers a stat of whichever figure stands for a side.</summary>
/// <param name="removeOnlyOnDurationElapsed">Otherwise the side's next attack or heal uses it up.</param>
public sealed class TeamStatBuff(
    ActionMeter targetMeter, CharacterStatType statType, int statBonus, float statModifier, bool removeOnlyOnDurationElapsed,
    float duration, Accessory? casterAccessory)
    : StatBuff(statType, statBonus, statModifier, removeOnlyOnDurationElapsed ? duration : 0, casterAccessory)
{
    Character? _target;
    SceneObject? _particles;

    protected override void InitEffect()
    {
        targetMeter.CharacterChanged += HandleCharacterChanged;
        targetMeter.AbilityUsed += HandleAbilityUsed;
        Follow(targetMeter.character?.character, display: statType is CharacterStatType.Attack or CharacterStatType.Luck);
        if (statType == CharacterStatType.Luck) _particles = targetMeter.character?.TakeAround("Prefabs/FX/LuckBuff_Particle");
    }

    protected override void RemoveEffect()
    {
        targetMeter.CharacterChanged -= HandleCharacterChanged;
        targetMeter.AbilityUsed -= HandleAbilityUsed;
        Follow(null, display: false);
        RemoveParticles(_particles);
    }

    void Follow(Character? figure, bool display)
    {
        if (_target is not null)
        {
            TakeBack(_target);
            _target.DamageDealt -= HandleDamageDealt;
            _target.HealDealt -= HandleHealDealt;
        }
        _target = figure;
        if (_target is null) return;
        Give(_target, display);
        _target.DamageDealt += HandleDamageDealt;
        _target.HealDealt += HandleHealDealt;
    }

    void HandleCharacterChanged() => Follow(targetMeter.character?.character, display: false);

    void HandleDamageDealt(DamageResult damageResult)
    {
        if (damageResult is { isDirect: true, isKillingBlow: true }) UseUp();
    }

    void HandleHealDealt(HealResult healResult)
    {
        if (statType == CharacterStatType.Attack) UseUp();
    }

    // What hurts over time has no blow that would use the buff up. It ends before the ability takes effect, and adds nothing to it.
    void HandleAbilityUsed(ActionMeter meter, Character figure, AbilityData ability)
    {
        if (ability.hurtsOverTime) UseUp();
    }

    void UseUp()
    {
        if (!removeOnlyOnDurationElapsed) Remove();
    }
}
