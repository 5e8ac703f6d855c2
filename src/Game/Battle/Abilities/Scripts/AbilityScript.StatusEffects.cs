/*
 * Turns the name of a status effect into a live effect and hands it to StatusEffectManager.
 * ProcessStatusEffect first settles whose figure, meter and portraits are meant, then one arm of
 * its switch builds the effect from the data. OnFigure or OnBar registers it, on the character or
 * on the action meter. The helpers at the end work out damage, bonuses and durations from the
 * caster and abilityPosition, so all of this needs a script that Init has set up.
 */
namespace Figwick.Battle;

// Which value of an ability means what to which effect. Ranges are read at the ability's place on the bar.
public abstract partial class AbilityScript
{
    /// <summary>The chip that makes its wearer's stuns last longer.</summary>
    public const int MODCHIP_SIMPLY_STUNNING_UID = 31;
    /// <summary>
    /// Applies to the stuns that the wearer deals out, not to those it suffers, as StunDuration
    /// looks at the caster's chip.
    /// </summary>
    const float SimplyStunningFactor = 1.5f;

    /// <summary>One switch expression names every effect, so that the build fails as long as a new effect has no line here.</summary>
    /// <param name="data">None for the ability's own values.</param>
    /// <param name="side">Whom it holds, if not the ability's target.</param>
    protected void ProcessStatusEffect(StatusEffectName effect, EffectValues? data = null, BattleSide? side = null)
    {
        data ??= abilityData.GetStatusEffectData();
        (Character source, Character figure) = (caster.character!, (side?.character ?? target).character!);
        // Figure, meter and portraits each fall back on the ability's target when no side is
        // given. With a side they all come from that side, so that a shiny effect can hold the
        // caster's team although the ability strikes the enemy.
        ActionMeter meter = side?.meter ?? targetMeter;
        PortraitSwitcher portraits = (side ?? targetSide).portraits;
        string path = data.stringValue1;
        // The switch is run for what its arms do, so its result is dropped. Some arms convert
        // their values: Smokescreen turns a fraction into whole percent, 0.35 into 35, and
        // ActionMeterFreeze reaches its full barAmount at the middle of the bar, so position 25
        // gives 0.5 and anything from 50 up gives 1. ActionMeterSpeedModifier passes a least of
        // -100 to Weaken, because a slowdown is a negative value that the usual floor of 0 would
        // wipe out.
        _ = effect switch
        {
            StatusEffectName.Cute => OnFigure(new Cute(figure, meter, Duration(data), null)),
            StatusEffectName.KnockedOut => OnFigure(new KnockedOut(figure, Duration(data), null)),
            // Only what raises a stat is weakened: Weaken never returns less than 0, so a lowered stat would come out as a raised one, or
            // not at all.
            StatusEffectName.CharacterStatBuff => OnFigure(new CharacterStatBuff(
                figure, meter, data.statType, data.intValue1 > 0 ? Weaken(data.intValue1) : data.intValue1,
                data.floatValue1 > 0 ? Weaken(data.floatValue1) : data.floatValue1, null)),
            StatusEffectName.Flight => OnFigure(new Flight(figure, meter, targetSide.camera, abilityData.uid, Duration(data), null)),
            StatusEffectName.Counterattack => OnFigure(new Counterattack(
                figure, meter, targetSide.camera, abilityData.uid, Duration(data), damageReflection: ValueOf(data.rangedFloatValue3),
                damageReduction: ValueOf(data.rangedFloatValue2), path, null)),
            StatusEffectName.HealOverTime => OnFigure(new HealOverTime(
                figure, meter, data.intValue1, data.floatValue2, data.floatValue1, null)),

            // Things that the caster brings into the arena. The effect owns them from then on.
            StatusEffectName.AttackDrone => OnBar(new AttackDrone(
                caster.TakeBeside<Drone>(path), meter, source, Weaken(data.floatValue1), DamageOverTime(), data.floatValue2, null)),
            StatusEffectName.Poison => OnBar(new Poison(
                caster.TakeBeside<PoisonPellet>(path), meter, source, Weaken(data.floatValue1), DamageOverTime(), data.floatValue2, null)),
            StatusEffectName.BuffDropper => OnBar(new BuffDropper(
                Beatbox.TakeBeside(caster, path), meter, data.beatBoxType,
                ValueOf(data.rangedIntValue1), ValueOf(data.rangedFloatValue1), ValueOf(data.rangedFloatValue2), null)),
            StatusEffectName.Smokescreen => OnBar(new Smokescreen(
                caster.TakeBeside<SmokeBomb>(path), meter, Duration(data), (int)MathF.Round(data.floatValue2 * 100),
                data.intValue1, null)),
            StatusEffectName.ProtectionBubble => OnBar(new ProtectionBubble(
                path, meter, Duration(data), data.floatValue2, Weaken(ValueOf(data.rangedIntValue1), least: 0), null)),
            StatusEffectName.AttackMinion => OnBar(new AttackMinion(
                (MinionType)data.intValue2, caster, meter, Weaken(data.floatValue1), ValueOf(data.rangedIntValue1), null)),
            StatusEffectName.RemoteBomb => OnBar(new RemoteBomb(
                meter, casterSide.meter, path, data.intValue1, data.intValue2, null)),

            StatusEffectName.ActionMeterDisabler => IsStunResisted(meter) ? null
                : OnBar(new ActionMeterDisabler(meter, portraits, StunDuration(data), null)),
            StatusEffectName.ActionMeterSpeedModifier => OnBar(new ActionMeterSpeedModifier(
                meter, Weaken(data.intValue1, least: -100), Duration(data), null)),
            StatusEffectName.TeamStatBuff => OnBar(new TeamStatBuff(
                meter, data.statType, TeamBonus(data), data.floatValue1, removeOnlyOnDurationElapsed: data.boolValue1,
                ValueOf(data.rangedFloatValue1), null)),
            StatusEffectName.AbilityBlocker => OnBar(new AbilityBlocker(meter, Duration(data), AbilityBlocker.VisualType.Waffle, null)),
            StatusEffectName.Immunity => OnBar(new Immunity(meter, Duration(data), null)),
            StatusEffectName.Cuteness => OnBar(new Cuteness(meter, Duration(data), stunDuration: data.floatValue2, null)),
            StatusEffectName.ActionMeterFiller => OnBar(new ActionMeterFiller(meter, Weaken(data.floatValue1), null)),
            StatusEffectName.ActionMeterDepleter => OnBar(new ActionMeterDepleter(
                meter, Duration(data), tickRate: data.floatValue2, numTicks: data.intValue1, null)),
            StatusEffectName.HealAndBuffBlocker => OnBar(new HealBuffBlocker(meter, Duration(data), null)),
            StatusEffectName.AmplifyDamage => OnBar(new AmplifyDamage(
                meter, Duration(data), damageMultiplier: data.floatValue2, path, data.stringValue2, null)),
            StatusEffectName.ActionMeterFreeze => OnBar(new ActionMeterFreeze(
                meter, Duration(data), barAmount: Math.Clamp(abilityPosition / 50f, 0, 1), null)),
            StatusEffectName.ActionMeterElectrify => OnBar(new ActionMeterElectrify(
                meter, Duration(data), tickRate: ValueOf(data.rangedFloatValue3),
                meterPauseDuration: ValueOf(data.rangedFloatValue2), null)),
            StatusEffectName.Root => OnBar(new Root(meter, portraits, Duration(data), path, null)),
            StatusEffectName.Fear => OnBar(new Fear(
                casterSide.meter, meter, data.statType, ValueOf(data.rangedIntValue1), ValueOf(data.rangedIntValue2), null)),
            StatusEffectName.ActionMeterHack => OnBar(new ActionMeterHack(
                meter, ValueOf(data.rangedFloatValue1), new(ValueOf(data.rangedFloatValue2), ValueOf(data.rangedFloatValue3)),
                abilityBlockDelay: data.floatValue2, abilityBlockDuration: ValueOf(data.rangedFloatValue4), null)),

            // Only an accessory brings the coin.
            StatusEffectName.None or StatusEffectName.OmrikCoin => Refuse(),
        };

        // Returns what it registers, so that building and adding fit into a single arm of the
        // switch.
        StatusEffect OnFigure(StatusEffect made)
        {
            StatusEffectManager.instance.AddCharacterStatusEffect(figure, made);
            return made;
        }

        // Uses the meter chosen above, not targetMeter, so an effect that was given a side lands
        // on that side's bar.
        StatusEffect OnBar(StatusEffect made)
        {
            StatusEffectManager.instance.AddActionMeterStatusEffect(meter, made);
            return made;
        }

        StatusEffect? Refuse()
        {
            // Nothing is added and nothing is thrown, so the ability plays on without the effect.
            Log.Error($"Ability Script, ProcessStatusEffect(), Attempted to add status effect {effect} "
                + "but commands to add effect are not defined.");
            return null;
        }
    }

    /// <summary>
    /// Worked out once, when the effect is made, and passed on as a fixed number. It reads
    /// abilityData even if the effect came with values of its own. The minimum of 1 holds for the
    /// calculation, before Weaken is applied to its result.
    /// </summary>
    int DamageOverTime() => Weaken(VYGAbilityCalculator.CalculateDamage(
        abilityData, caster.character!, abilityPosition, useAttackStat: true, useAttackModifier: true, useTempBonus: false,
        useShiny: isAbilityShiny, useRangedIntValue2: false, minDamage: 1));

    /// <summary>
    /// Only Attack and Luck grow with the caster and the place on the bar. For any other stat
    /// intValue1 is taken as it stands.
    /// </summary>
    int TeamBonus(EffectValues data) => data.statType is CharacterStatType.Attack or CharacterStatType.Luck
        ? VYGAbilityCalculator.CalculateTeamStatBonus(data, caster.character!, abilityPosition) : data.intValue1;

    /// <summary>Shorter when the ability is used again and again.</summary>
    float Duration(EffectValues data) => Weaken(ValueOf(data.rangedFloatValue1));

    /// <summary>Stuns have a weakening of their own, for each one that follows upon another.</summary>
    float StunDuration(EffectValues data)
    {
        float chip = caster.character!.modChip?.uid == MODCHIP_SIMPLY_STUNNING_UID ? SimplyStunningFactor : 1;
        // Goes without Weaken, unlike Duration, because the factor on the caster's own meter takes
        // its place. For example, 2 seconds from the range with the chip and a factor of 0.5 make
        // 2 * 1.5 * 0.5 = 1.5 seconds.
        return ValueOf(data.rangedFloatValue1) * chip * casterSide.meter.stunDurationFactor;
    }

    /// <summary>
    /// Asked before the effect is built. A resisted stun yields null without an error in the log,
    /// unlike a refused effect.
    /// </summary>
    static bool IsStunResisted(ActionMeter meter) => ActionMeterDisabler.IsResistedBy(meter.character!);
}
