namespace Figwick.Figures;

/// <summary>Makes the status effects that chips and accessories both have, and describe in the same way.</summary>
/// <param name="caster">May sit on the bench.</param>
/// <param name="target">The side that the effect is for. It must have a figure in the arena.</param>
/// <param name="accessory">None for a chip's.</param>
sealed class ItemStatusEffects(ModChipEffect effect, Character caster, BattleSide target, Accessory? accessory)
{
    readonly StatusEffectData _data = effect.statusEffectData ?? new();

    Character Figure => target.character.character!;

    /// <summary>None for a kind that doesn't hold a figure.</summary>
    public StatusEffect? MakeFigureEffect() => effect.statusEffect switch
    {
        StatusEffectName.Cute => new Cute(Figure, target.meter, effect.floatValue, accessory),
        StatusEffectName.KnockedOut => new KnockedOut(Figure, effect.floatValue, accessory),
        _ => null,
    };

    /// <summary>None for a kind that doesn't hold a meter, and for a stun that is resisted.</summary>
    public StatusEffect? MakeMeterEffect() => effect.statusEffect switch
    {
        StatusEffectName.ActionMeterDisabler => MakeStun(),
        StatusEffectName.ActionMeterSpeedModifier =>
            new ActionMeterSpeedModifier(target.meter, effect.intValue, effect.floatValue, accessory),
        StatusEffectName.TeamStatBuff => new TeamStatBuff(
            target.meter, effect.statType, effect.intValue, 0, removeOnlyOnDurationElapsed: false, duration: -1, accessory),
        StatusEffectName.AttackDrone => MakeDrone(),
        StatusEffectName.BuffDropper => MakeBuffDropper(),
        StatusEffectName.Smokescreen => MakeSmokescreen(),
        StatusEffectName.AbilityBlocker => new AbilityBlocker(target.meter, _data.duration, AbilityBlocker.VisualType.Waffle, accessory),

        // See MakeFigureEffect.
        StatusEffectName.Cute or StatusEffectName.KnockedOut => null,
        // Chips and accessories make these themselves, each in their own way.
        StatusEffectName.ActionMeterDepleter or StatusEffectName.ActionMeterElectrify or StatusEffectName.ActionMeterFiller
            or StatusEffectName.ActionMeterFreeze or StatusEffectName.AmplifyDamage or StatusEffectName.AttackMinion
            or StatusEffectName.CharacterStatBuff or StatusEffectName.Counterattack or StatusEffectName.Cuteness
            or StatusEffectName.HealAndBuffBlocker or StatusEffectName.HealOverTime or StatusEffectName.Immunity
            or StatusEffectName.OmrikCoin or StatusEffectName.ProtectionBubble or StatusEffectName.Root => null,
        // Only abilities have these.
        StatusEffectName.None or StatusEffectName.ActionMeterHack or StatusEffectName.Fear or StatusEffectName.Flight
            or StatusEffectName.Poison or StatusEffectName.RemoteBomb => null,
    };

    /// <summary>The stun outlasts an accessory that has made it.</summary>
    ActionMeterDisabler? MakeStun() =>
        ActionMeterDisabler.IsResistedBy(target.character) ? null : new(target.meter, target.portraits, effect.floatValue, null);

    AttackDrone MakeDrone()
    {
        Drone? drone = BattleController.instance!.SideOf(caster).character.TakeBeside<Drone>(_data.stringValue1);
        return new(drone, target.meter, caster, _data.duration, _data.intValue1, _data.floatValue2, accessory);
    }

    BuffDropper MakeBuffDropper()
    {
        Beatbox? beatbox = Beatbox.TakeBeside(target.character, _data.stringValue1);
        return new(beatbox, target.meter, _data.beatBoxType, _data.intValue1, _data.duration, _data.floatValue2, accessory);
    }

    Smokescreen MakeSmokescreen()
    {
        SmokeBomb? smokeBomb = target.character.TakeBeside<SmokeBomb>(_data.stringValue1);
        int dodgeBonus = (int)MathF.Round(_data.floatValue2 * 100);
        return new(smokeBomb, target.meter, _data.duration, dodgeBonus, _data.intValue1, accessory);
    }
}
