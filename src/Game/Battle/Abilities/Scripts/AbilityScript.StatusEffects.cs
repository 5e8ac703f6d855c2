namespace Figwick.Battle;

// Which value of an ability means what to which effect. Ranges are read at the ability's place on the bar.
public abstract partial class AbilityScript
{
    /// <summary>The chip that makes its wearer's stuns last longer.</summary>
    public const int MODCHIP_SIMPLY_STUNNING_UID = 31;
    const float SimplyStunningFactor = 1.5f;

    /// <param name="data">None for the ability's own values.</param>
    /// <param name="side">Whom it holds, if not the ability's target.</param>
    protected void ProcessStatusEffect(StatusEffectName effect, EffectValues? data = null, BattleSide? side = null)
    {
        StatusEffectData values = data is null ? abilityData.GetStatusEffectData() : new(data);
        if (effect.HurtsOverTime())
            values.intValue1 = VYGAbilityCalculator.CalculateDamage(
                abilityData, caster.character!, abilityPosition, useAttackStat: true, useAttackModifier: true, useTempBonus: false,
                useShiny: isAbilityShiny, useRangedIntValue2: false, minDamage: 1);
        if (effect == StatusEffectName.TeamStatBuff && values.statType is CharacterStatType.Attack or CharacterStatType.Luck)
            values.intValue1 = VYGAbilityCalculator.CalculateTeamStatBonus(values, caster.character!, abilityPosition);

        Character figure = (side?.character ?? target).character!;
        ActionMeter meter = side?.meter ?? targetMeter;
        PortraitSwitcher portraits = (side ?? targetSide).portraits;
        if (MakeFigureEffect(effect, values, figure, meter) is { } onFigure)
            StatusEffectManager.instance.AddCharacterStatusEffect(figure, onFigure);
        else if ((MakeCompanion(effect, values, meter) ?? MakeMeterEffect(effect, values, meter, portraits)) is { } onMeter)
            StatusEffectManager.instance.AddActionMeterStatusEffect(meter, onMeter);
    }

    StatusEffect? MakeFigureEffect(StatusEffectName effect, StatusEffectData data, Character figure, ActionMeter meter) => effect switch
    {
        StatusEffectName.Cute => new Cute(figure, meter, Duration(data), null),
        StatusEffectName.KnockedOut => new KnockedOut(figure, Duration(data), null),
        // What lowers a stat must not be raised to the least that a buff is worth.
        StatusEffectName.CharacterStatBuff => new CharacterStatBuff(
            figure, meter, data.statType, data.intValue1 > 0 ? Weaken(data.intValue1) : data.intValue1,
            data.floatValue1 > 0 ? Weaken(data.floatValue1) : data.floatValue1, null),
        StatusEffectName.Flight => new Flight(figure, meter, targetSide.camera, abilityData.uid, Duration(data), null),
        StatusEffectName.Counterattack => new Counterattack(
            figure, meter, targetSide.camera, abilityData.uid, Duration(data), damageReflection: ValueOf(data.rangedFloatValue3),
            damageReduction: ValueOf(data.rangedFloatValue2), data.stringValue1, null),
        StatusEffectName.HealOverTime => new HealOverTime(figure, meter, data.intValue1, data.floatValue2, data.floatValue1, null),
        _ => null,
    };

    /// <summary>Things that the caster brings into the arena. The effect owns them from then on.</summary>
    StatusEffect? MakeCompanion(StatusEffectName effect, StatusEffectData data, ActionMeter meter)
    {
        Character source = caster.character!;
        string path = data.stringValue1;
        switch (effect)
        {
            case StatusEffectName.AttackDrone:
                return new AttackDrone(
                    caster.TakeBeside<Drone>(path), meter, source, Weaken(data.floatValue1), Weaken(data.intValue1),
                    data.floatValue2, null);
            case StatusEffectName.Poison:
                return new Poison(
                    caster.TakeBeside<PoisonPellet>(path), meter, source, Weaken(data.floatValue1), Weaken(data.intValue1),
                    data.floatValue2, null);
            case StatusEffectName.BuffDropper:
                return new BuffDropper(
                    Beatbox.TakeBeside(caster, path), meter, data.beatBoxType,
                    ValueOf(data.rangedIntValue1), ValueOf(data.rangedFloatValue1), ValueOf(data.rangedFloatValue2), null);
            case StatusEffectName.Smokescreen:
                return new Smokescreen(
                    caster.TakeBeside<SmokeBomb>(path), meter, Duration(data), (int)MathF.Round(data.floatValue2 * 100),
                    data.intValue1, null);
            case StatusEffectName.ProtectionBubble:
                return new ProtectionBubble(
                    path, meter, Duration(data), data.floatValue2, Weaken(ValueOf(data.rangedIntValue1), least: 0), null);
            case StatusEffectName.AttackMinion:
                return new AttackMinion(
                    (MinionType)data.intValue2, caster, meter, Weaken(data.floatValue1), ValueOf(data.rangedIntValue1), null);
            case StatusEffectName.RemoteBomb:
                return new RemoteBomb(meter, casterSide.meter, path, data.intValue1, data.intValue2, null);
            default:
                return null;
        }
    }

    StatusEffect? MakeMeterEffect(StatusEffectName effect, StatusEffectData data, ActionMeter meter, PortraitSwitcher portraits)
    {
        switch (effect)
        {
            case StatusEffectName.ActionMeterDisabler:
                return IsStunResisted(meter) ? null : new ActionMeterDisabler(meter, portraits, StunDuration(data), null);
            case StatusEffectName.ActionMeterSpeedModifier:
                return new ActionMeterSpeedModifier(meter, Weaken(data.intValue1, least: -100), Duration(data), null);
            case StatusEffectName.TeamStatBuff:
                return new TeamStatBuff(
                    meter, data.statType, data.intValue1, data.floatValue1, removeOnlyOnDurationElapsed: data.boolValue1,
                    ValueOf(data.rangedFloatValue1), null);
            case StatusEffectName.AbilityBlocker:
                return new AbilityBlocker(meter, Duration(data), AbilityBlocker.VisualType.Waffle, null);
            case StatusEffectName.Immunity:
                return new Immunity(meter, Duration(data), null);
            case StatusEffectName.Cuteness:
                return new Cuteness(meter, Duration(data), stunDuration: data.floatValue2, null);
            case StatusEffectName.ActionMeterFiller:
                return new ActionMeterFiller(meter, Weaken(data.floatValue1), null);
            case StatusEffectName.ActionMeterDepleter:
                return new ActionMeterDepleter(meter, Duration(data), tickRate: data.floatValue2, numTicks: data.intValue1, null);
            case StatusEffectName.HealAndBuffBlocker:
                return new HealBuffBlocker(meter, Duration(data), null);
            case StatusEffectName.AmplifyDamage:
                return new AmplifyDamage(
                    meter, Duration(data), damageMultiplier: data.floatValue2, data.stringValue1, data.stringValue2, null);
            case StatusEffectName.ActionMeterFreeze:
                return new ActionMeterFreeze(meter, Duration(data), barAmount: Math.Clamp(abilityPosition / 50f, 0, 1), null);
            case StatusEffectName.ActionMeterElectrify:
                return new ActionMeterElectrify(
                    meter, Duration(data), tickRate: ValueOf(data.rangedFloatValue3),
                    meterPauseDuration: ValueOf(data.rangedFloatValue2), null);
            case StatusEffectName.Root:
                return new Root(meter, portraits, Duration(data), data.stringValue1, null);
            case StatusEffectName.Fear:
                return new Fear(
                    casterSide.meter, meter, data.statType, ValueOf(data.rangedIntValue1), ValueOf(data.rangedIntValue2), null);
            case StatusEffectName.ActionMeterHack:
                return new ActionMeterHack(
                    meter, ValueOf(data.rangedFloatValue1), new(ValueOf(data.rangedFloatValue2), ValueOf(data.rangedFloatValue3)),
                    abilityBlockDelay: data.floatValue2, abilityBlockDuration: ValueOf(data.rangedFloatValue4), null);
            default:
                Log.Error($"Ability Script, ProcessStatusEffect(), Attempted to add status effect {effect} "
                    + "but commands to add effect are not defined.");
                return null;
        }
    }

    /// <summary>Shorter when the ability is used again and again.</summary>
    float Duration(StatusEffectData data) => Weaken(ValueOf(data.rangedFloatValue1));

    /// <summary>Stuns have a weakening of their own, for each one that follows upon another.</summary>
    float StunDuration(StatusEffectData data)
    {
        float chip = caster.character!.modChip?.uid == MODCHIP_SIMPLY_STUNNING_UID ? SimplyStunningFactor : 1;
        return ValueOf(data.rangedFloatValue1) * chip * casterSide.meter.stunDurationFactor;
    }

    static bool IsStunResisted(ActionMeter meter) => ActionMeterDisabler.IsResistedBy(meter.character!);
}
