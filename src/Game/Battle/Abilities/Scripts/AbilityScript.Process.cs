namespace Figwick.Battle;

// How an ability takes effect. Scripts call ProcessAbility at the moment that fits their animation.
public abstract partial class AbilityScript
{
    /// <summary>
    /// How an attack went. If it struck several figures, the ability's second effect follows only when the last hit has hurt, and depends
    /// on whether the target has dodged.
    /// </summary>
    readonly record struct Outcome(DamageResult? LastHit, bool HasLanded, bool HasTargetDodged);

    bool _hasPaid;

    protected void ProcessAbility()
    {
        if (StopsAtBlocker()) return;
        switch (abilityData.type)
        {
            case AbilityType.Attack:
                if (Attack(ImpactType.Normal)) CheckForItemSpawns(allowTofu: true);
                break;
            case AbilityType.StatusEffect: PutEffectOnTarget(); break;
            case AbilityType.ActionMeter: ChangeMeter(); break;
            case AbilityType.Heal: Heal(givesEachAPoint: true); break;
            case AbilityType.DropBuff: DropBuff(); break;
        }
        PayHealth();
    }

    /// <summary>
    /// Takes the ability's price in health from the caster, once for each use. The caster always keeps one point: they may have been hurt
    /// since the meter checked that they can pay.
    /// </summary>
    protected void PayHealth()
    {
        Character payer = caster.character!;
        int cost = abilityData.GetHealthCost(payer);
        if (_hasPaid || cost <= 0 || payer.isDead) return;
        _hasPaid = true;
        // Subscribed last, so that it comes after all that makes damage greater.
        payer.IncomingDamage += SpareLastPoint;
        // No hit of the opponent's, so nothing pays them back for it.
        payer.DoDamage(new(cost, ImpactType.None, isKillingBlow: false) { isCounter = true });
        payer.IncomingDamage -= SpareLastPoint;

        void SpareLastPoint(DamageResult price) => price.damage = Math.Min(price.damage, payer.hitPoints - 1);
    }

    /// <summary>Whether a <see cref="HealBuffBlocker"/> stops the ability. If it does, the player is told.</summary>
    protected bool StopsAtBlocker()
    {
        if (!IsHealOrBuffBlocked(abilityData) || !casterSide.meter.HasStatusEffect<HealBuffBlocker>()) return false;
        ShowMessage("BLOCKED", casterSide.meter);
        return true;
    }

    /// <summary>Whether a <see cref="HealBuffBlocker"/> on the caster's side keeps the caster from using the ability.</summary>
    static bool IsHealOrBuffBlocked(AbilityData ability) => ability.type switch
    {
        AbilityType.Heal => true,
        AbilityType.StatusEffect => ability.statusEffect switch
        {
            StatusEffectName.TeamStatBuff or StatusEffectName.Immunity or StatusEffectName.CharacterStatBuff => true,
            StatusEffectName.ActionMeterSpeedModifier => ability.intValue1 > 0,
            _ => false,
        },
        AbilityType.ActionMeter => ability.actionMeterEffect is ActionMeterEffect.Speed or ActionMeterEffect.SpeedBonus,
        _ => false,
    };

    /// <returns>False when the target has dodged.</returns>
    protected bool Attack(ImpactType impact)
    {
        Outcome outcome = abilityData.targetCount switch
        {
            TargetCount.All => StrikeTeam(impact),
            TargetCount.Single => StrikeTarget(impact),
            TargetCount.SelfAndTarget => StrikeTarget(impact) with { LastHit = StrikeSelf() },
            _ => default,
        };
        if (CarriesSecondaryEffect(outcome.LastHit, outcome.HasTargetDodged)) RollSecondaryEffect();
        if (outcome.HasLanded && FiresShinyEffect(AbilityShinyEffectTriggerType.OnHit)) ProcessShinyEffect();
        return !outcome.HasTargetDodged;
    }

    Outcome StrikeTarget(ImpactType impact)
    {
        DamageResult hit = GetDamageResult(target.character!, GetTotalDamage(), impact, isKillingBlow: true);
        hit.damage = Weaken(hit.damage);
        bool hasLanded = Land(hit);
        return new(hit, hasLanded, !hasLanded);
    }

    DamageResult StrikeSelf()
    {
        DamageResult hit = GetDamageResult(caster.character!, GetTotalDamage(), ImpactType.None, isKillingBlow: true);
        Land(hit);
        return hit;
    }

    Outcome StrikeTeam(ImpactType impact)
    {
        Outcome outcome = default;
        IEnumerable<(Character Member, int Damage)> shares = ShareAmongTeam(Weaken(GetTotalDamage()));
        // A battle that doesn't wait replaces a fallen target at once, and must know by then who else has fallen.
        if (!Battle.waiting) shares = shares.OrderBy(share => share.Member == target.character);
        foreach ((Character member, int damage) in shares)
        {
            bool isTarget = member == target.character;
            DamageResult hit = GetDamageResult(member, damage, impact, isKillingBlow: true);
            hit.useRandomPositionOffset = !isTarget;
            bool hasLanded = Land(hit);
            outcome = new(hit, outcome.HasLanded || hasLanded, outcome.HasTargetDodged || isTarget && !hasLanded);
        }
        return outcome;
    }

    void PutEffectOnTarget()
    {
        bool isChanged = isAbilityShiny && abilityData.shinyEffect is { effectType: AbilityShinyEffectType.ModifyAbilityValues };
        ProcessStatusEffect(abilityData.statusEffect, isChanged ? abilityData.shinyEffect : null);
        RollSecondaryEffect();
        if (FiresShinyEffect(AbilityShinyEffectTriggerType.OnHit)) ProcessShinyEffect();
    }

    /// <summary>The second effect comes with a hit that hurt, and only some effects reach those who dodge.</summary>
    protected bool CarriesSecondaryEffect(DamageResult? hit, bool isDodged) =>
        hit is { totalDamage: >= 1 } && (!isDodged || abilityData.secondaryStatusEffectData is { ignoresDodge: true });

    protected void RollSecondaryEffect()
    {
        if (abilityData.secondaryStatusEffect == StatusEffectName.None || target.character!.isDead) return;
        if (abilityData.secondaryStatusEffectData is not { probability: > 0 } data || BattleDice.Value > data.probability) return;
        bool isChanged = isAbilityShiny && abilityData.shinyEffect is { effectType: AbilityShinyEffectType.ModifySecondaryStatusEffect };
        ProcessStatusEffect(abilityData.secondaryStatusEffect, isChanged ? abilityData.shinyEffect : data);
    }

    void ChangeMeter()
    {
        if (abilityData.actionMeterEffect == ActionMeterEffect.Fill)
        {
            targetMeter.progress += abilityData.floatValue1;
            return;
        }
        float duration = Weaken(abilityData.floatValue2);
        StatusEffect? effect = abilityData.actionMeterEffect switch
        {
            ActionMeterEffect.Speed => new ActionMeterSpeedModifier(targetMeter, abilityData.floatValue1, duration, null),
            ActionMeterEffect.Block => new ActionMeterBlocker(targetMeter, abilityData.floatValue1, duration, null),
            ActionMeterEffect.SpeedBonus => new ActionMeterSpeedModifier(targetMeter, abilityData.intValue1, duration, null),
            _ => IsStunResisted(targetMeter) ? null : new ActionMeterDisabler(targetMeter, targetSide.portraits, duration, null),
        };
        if (effect is not null) StatusEffectManager.instance.AddActionMeterStatusEffect(targetMeter, effect);
    }

    protected static void ShowMessage(string key, ActionMeter over) =>
        BattleDisplayManager.instance.ShowWord(key, over.character!);
}
