namespace Figwick.Battle;

// Status effects that an accessory puts on either side, and puts there again when they have ended.
public sealed partial class Accessory
{
    SceneObject? _particle;
    /// <summary>The status effect to which the accessory's particles belong.</summary>
    StatusEffect? _shownEffect;

    void ReapplyEffects()
    {
        foreach (RunningEffect running in _effects)
        {
            if (running is not { isApplied: false, hasTriggered: true, effect.autoReapplyEffect: true }) continue;
            if (WouldBeRefused(running.effect)) continue;
            Apply(running);
        }
    }

    /// <summary>
    /// Whether the effect would be refused now. If nobody asked, it would be tried again in each frame, with a message each time.
    /// </summary>
    bool WouldBeRefused(AccessoryItemEffect effect) => effect.targetType == TargetType.Enemy
        ? _side.other.meter.HasStatusEffect<Immunity>() || _side.other.character.character?.HasStatusEffect<Flight>() == true
        : _side.meter.HasStatusEffect<HealBuffBlocker>();

    void AddStatusEffect(BattleSide target, Character figure, ModChipEffect effect)
    {
        if (effect.statusEffect == StatusEffectName.Immunity)
        {
            Cleansing.Favour(_side);
            Cleansing.Show(BattleDisplayManager.instance.GetPositionInGUICamera(_side.character, useCenter: true));
        }
        var maker = new ItemStatusEffects(effect, _side.character.character!, target, this);
        StatusEffect? made = MakeFigureEffect(effect, figure, target.meter) ?? maker.MakeFigureEffect();
        if (made is not null) StatusEffectManager.instance.AddCharacterStatusEffect(figure, made);
        else
        {
            made = MakeMeterEffect(effect, target) ?? maker.MakeMeterEffect();
            if (made is null) return;
            StatusEffectManager.instance.AddActionMeterStatusEffect(target.meter, made);
        }
        // An effect that has only renewed another of its class is forgotten, and never removed.
        if (made is { isInitialized: true, isRemoved: false }) ShowParticles(made, target.character);
        if (made.isRemoved) HandleRemoved(made);
        else made.Removed += HandleRemoved;

        void HandleRemoved(StatusEffect ended)
        {
            if (ended == _shownEffect) HideParticles();
            // This effect is given only once.
            if (ended is ActionMeterSpeedModifierAccessory) return;
            foreach (RunningEffect running in _effects)
                if (running.effect.effectType == ModChipEffectType.StatusEffect && running.effect.statusEffect == effect.statusEffect)
                    running.isApplied = false;
        }
    }

    /// <summary>The particles last as long as the effect, or until a newer one gets them.</summary>
    void ShowParticles(StatusEffect effect, BattleCharacter model)
    {
        if (accessoryItemDef.particlePath == "") return;
        HideParticles();
        _particle = model.TakeAround(accessoryItemDef.particlePath);
        _shownEffect = effect;
    }

    void HideParticles()
    {
        StatusEffect.RemoveParticles(_particle);
        _particle = null;
        _shownEffect = null;
    }

    CharacterStatBuff? MakeFigureEffect(ModChipEffect effect, Character figure, ActionMeter meter) =>
        effect is { statusEffect: StatusEffectName.CharacterStatBuff, statusEffectData: { } data }
            ? new(figure, meter, data.statType, data.intValue1, data.floatValue1, this) : null;

    /// <summary>Effects that no chip makes, or not in the same way.</summary>
    StatusEffect? MakeMeterEffect(ModChipEffect effect, BattleSide target)
    {
        StatusEffectData data = effect.statusEffectData ?? new();
        ActionMeter meter = target.meter;
        (string text, string otherText) = (data.stringValue1, data.stringValue2);
        return effect.statusEffect switch
        {
            // The bubble outlasts the accessory.
            StatusEffectName.ProtectionBubble =>
                new ProtectionBubble(text, meter, data.rangedFloatValue1.GetRandomValue(), data.floatValue2, data.intValue1, null),
            StatusEffectName.Immunity => new Immunity(meter, data.duration, this),
            StatusEffectName.Cuteness => new Cuteness(meter, effect.floatValue, stunDuration: 0, this),
            StatusEffectName.ActionMeterFiller => new ActionMeterFiller(meter, data.floatValue1, this),
            StatusEffectName.ActionMeterDepleter =>
                new ActionMeterDepleter(meter, data.floatValue1, data.floatValue2, data.intValue1, this),
            StatusEffectName.HealAndBuffBlocker => new HealBuffBlocker(meter, data.duration, this),
            StatusEffectName.AmplifyDamage => new AmplifyDamageAccessory(meter, data.duration, data.floatValue2, this),
            StatusEffectName.ActionMeterFreeze => new ActionMeterFreeze(meter, data.duration, data.floatValue2, this),
            StatusEffectName.ActionMeterElectrify =>
                new ActionMeterElectrify(meter, data.duration, data.rangedFloatValue1.minValue, data.floatValue2, this),
            StatusEffectName.Root => new Root(meter, target.portraits, data.duration, text, this),
            StatusEffectName.AttackMinion =>
                new AttackMinion((MinionType)data.intValue2, _side.character, meter, data.duration, data.intValue1, this),
            StatusEffectName.Counterattack => new CounterattackAccessory(meter, data.duration, data.intValue1, text, otherText, this),
            StatusEffectName.OmrikCoin =>
                new ActionMeterSpeedModifierAccessory(meter, effect.intValue, effect.intValue2, effect.floatValue, this),
            _ => null,
        };
    }
}
