namespace Figwick.Figures;

// Status effects that a chip can put on either side.
public sealed partial class CharacterModChipSlot
{
    /// <summary>Also while the figure sits on the bench.</summary>
    BattleSide OwnSide => _battleController.SideOf(_character);

    /// <summary>None when both sides are meant: such an effect has no single target.</summary>
    BattleSide? FindSide(TargetType target) => target switch
    {
        TargetType.Friendly => OwnSide,
        TargetType.Enemy => OwnSide.other,
        _ => null,
    };

    void AddStatusEffect(ModChipEffect effect)
    {
        if (effect.statusEffect == StatusEffectName.AttackMinion) AddMinion(effect);
        else if (FindSide(effect.targetType) is { character.character: { } target } side)
        {
            if (MakeFigureEffect(effect, target, side.meter) is { } onFigure)
                StatusEffectManager.instance.AddCharacterStatusEffect(target, onFigure);
            else if (MakeMeterEffect(effect, side) is { } onMeter)
                StatusEffectManager.instance.AddActionMeterStatusEffect(side.meter, onMeter);
        }
    }

    /// <summary>It fights beside the chip's owner, whomever the effect is aimed at.</summary>
    void AddMinion(ModChipEffect effect)
    {
        StatusEffectData data = effect.statusEffectData ?? new();
        var minion = new AttackMinion((MinionType)data.intValue2, OwnSide.character, _actionMeter, data.floatValue1, data.intValue1, null);
        StatusEffectManager.instance.AddActionMeterStatusEffect(_actionMeter, minion);
    }

    static StatusEffect? MakeFigureEffect(ModChipEffect effect, Character target, ActionMeter meter)
    {
        StatusEffectData data = effect.statusEffectData ?? new();
        return effect.statusEffect switch
        {
            StatusEffectName.Cute => new Cute(target, meter, effect.floatValue, null),
            StatusEffectName.KnockedOut => new KnockedOut(target, effect.floatValue, null),
            StatusEffectName.HealOverTime => new HealOverTime(target, meter, data.intValue1, data.floatValue2, data.floatValue1, null),
            _ => null,
        };
    }

    StatusEffect? MakeMeterEffect(ModChipEffect effect, BattleSide side)
    {
        StatusEffectData data = effect.statusEffectData ?? new();
        ActionMeter meter = side.meter;
        switch (effect.statusEffect)
        {
            case StatusEffectName.ActionMeterDisabler:
                return MakeStun(effect, side);
            case StatusEffectName.ActionMeterSpeedModifier:
                return new ActionMeterSpeedModifier(meter, effect.intValue, effect.floatValue, null);
            case StatusEffectName.TeamStatBuff:
                return new TeamStatBuff(meter, effect.statType, effect.intValue, 0, removeOnlyOnDurationElapsed: false, duration: -1, null);
            case StatusEffectName.AttackDrone:
                Drone? drone = OwnSide.character.TakeBeside<Drone>(data.stringValue1 ?? "");
                return new AttackDrone(drone, meter, _character, data.floatValue1, data.intValue1, data.floatValue2, null);
            case StatusEffectName.BuffDropper:
                Beatbox? beatbox = Beatbox.TakeBeside(side.character, data.stringValue1);
                return new BuffDropper(beatbox, meter, data.beatBoxType, data.intValue1, data.floatValue1, data.floatValue2, null);
            case StatusEffectName.Smokescreen:
                return MakeSmokescreen(data, side);
            case StatusEffectName.AbilityBlocker:
                Log.Info(meter.Object.Tag);
                return new AbilityBlocker(meter, data.floatValue1, AbilityBlocker.VisualType.Waffle, null);
            case StatusEffectName.Cuteness:
                return new Cuteness(meter, data.floatValue1, stunDuration: 0, null);
            default:
                return null;
        }
    }

    static ActionMeterDisabler? MakeStun(ModChipEffect effect, BattleSide side) =>
        ActionMeterDisabler.IsResistedBy(side.character) ? null : new(side.meter, side.portraits, effect.floatValue, null);

    static Smokescreen MakeSmokescreen(StatusEffectData data, BattleSide side)
    {
        var smokeBomb = ObjectPool.GetObjectFromResource<SmokeBomb>(data.stringValue1 ?? "", side.character.model.Position);
        smokeBomb?.InitWithCharacter(side.character);
        int dodgeBonus = (int)MathF.Round(data.floatValue2 * 100);
        return new(smokeBomb, side.meter, data.floatValue1, dodgeBonus, data.intValue1, null);
    }
}
