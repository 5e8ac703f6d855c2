namespace Figwick.Figures;

// Status effects that a chip can put on either side.
public sealed partial class CharacterModChipSlot
{
    const string Sheets = "ABILS,CHIPS,ACHVS,LDBS";

    /// <summary>Also while it sits on the bench.</summary>
    bool IsPlayers => _battleController.playerParty.Contains(_character);
    BattleCharacter OwnFigure => IsPlayers ? _battleController.playerCharacter : _battleController.enemyCharacter;

    void AddStatusEffect(ModChipEffect effect)
    {
        if (effect.statusEffect == StatusEffectName.AttackMinion) AddMinion(effect);
        else if (FindSide(effect.targetType) is { Fighter: { } target } side)
        {
            if (MakeFigureEffect(effect, target, side.Meter) is { } onFigure)
                StatusEffectManager.instance.AddCharacterStatusEffect(target, onFigure);
            else if (MakeMeterEffect(effect, target, side) is { } onMeter)
                StatusEffectManager.instance.AddActionMeterStatusEffect(side.Meter, onMeter);
        }
    }

    /// <summary>It fights beside the chip's owner, whomever the effect is aimed at.</summary>
    void AddMinion(ModChipEffect effect)
    {
        StatusEffectData data = effect.statusEffectData ?? new();
        var minion = new AttackMinion((MinionType)data.intValue2, OwnFigure, _actionMeter, data.floatValue1, data.intValue1, null);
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

    StatusEffect? MakeMeterEffect(ModChipEffect effect, Character target, Side side)
    {
        StatusEffectData data = effect.statusEffectData ?? new();
        ActionMeter meter = side.Meter;
        return effect.statusEffect switch
        {
            StatusEffectName.ActionMeterDisabler => MakeStun(effect, target, side),
            StatusEffectName.ActionMeterSpeedModifier => new ActionMeterSpeedModifier(meter, effect.intValue, effect.floatValue, null),
            StatusEffectName.TeamStatBuff => new TeamStatBuff(meter, effect.statType, effect.intValue, 0, false, -1, null),
            StatusEffectName.AttackDrone => new AttackDrone(
                TakeBeside<Drone>(data.stringValue1, OwnFigure), meter, _character, data.floatValue1, data.intValue1, data.floatValue2, null),
            StatusEffectName.BuffDropper => MakeBuffDropper(data, side),
            StatusEffectName.Smokescreen => MakeSmokescreen(data, side),
            StatusEffectName.AbilityBlocker => new AbilityBlocker(meter, data.floatValue1, AbilityBlocker.VisualType.Waffle, null),
            StatusEffectName.Cuteness => new Cuteness(meter, data.floatValue1, 0, null),
            _ => null,
        };
    }

    static ActionMeterDisabler? MakeStun(ModChipEffect effect, Character target, Side side)
    {
        if (Random.Value >= target.stunResistanceChance) return new(side.Meter, side.Portraits, effect.floatValue, null);
        BattleDisplayManager.instance?.ShowMessage(Texts.Get("RESIST", Sheets), side.Figure);
        return null;
    }

    static BuffDropper? MakeBuffDropper(StatusEffectData data, Side side)
    {
        string path = string.IsNullOrEmpty(data.stringValue1) ? "Prefabs/FX/BeatBox" : data.stringValue1;
        return TakeBeside<Beatbox>(path, side.Figure) is { } beatbox
            ? new(beatbox, side.Meter, data.beatBoxType, data.intValue1, data.floatValue1, data.floatValue2, null) : null;
    }

    static Smokescreen MakeSmokescreen(StatusEffectData data, Side side)
    {
        var smokeBomb = ObjectPool.GetObjectFromResource<SmokeBomb>(data.stringValue1 ?? "", side.Figure.model.Position);
        smokeBomb?.InitWithCharacter(side.Figure);
        int dodgeBonus = (int)MathF.Round(data.floatValue2 * 100);
        return new(smokeBomb, side.Meter, data.floatValue1, dodgeBonus, data.intValue1, null);
    }

    /// <summary>As large as the figure, and facing its way.</summary>
    static T? TakeBeside<T>(string? path, BattleCharacter figure) where T : Component
    {
        var taken = ObjectPool.GetObjectFromResource<T>(path ?? "", figure.model.Position);
        if (taken is not null) taken.Object.LocalScale = figure.Object.LocalScale;
        return taken;
    }

    /// <summary>None when both sides are meant: such an effect has no single target.</summary>
    Side? FindSide(TargetType target)
    {
        BattleController battle = _battleController;
        if (target == TargetType.All) return null;
        return IsPlayers == (target == TargetType.Friendly)
            ? new(battle.playerCharacter, battle.playerActionMeter, battle.playerPortraits)
            : new(battle.enemyCharacter, battle.enemyActionMeter, battle.enemyPortraits);
    }

    /// <summary>One half of the arena, with whoever fights there now.</summary>
    readonly record struct Side(BattleCharacter Figure, ActionMeter Meter, PortraitSwitcher Portraits)
    {
        public Character? Fighter => Figure?.character;
    }
}
