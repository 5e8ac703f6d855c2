namespace Figwick.Figures;

// Status effects that a chip can put on either side.
public sealed partial class CharacterModChipSlot
{
    /// <summary>Also while the figure sits on the bench.</summary>
    BattleSide OwnSide => _battleController.SideOf(_character);

    void AddStatusEffect(ModChipEffect effect)
    {
        if (effect.statusEffect == StatusEffectName.AttackMinion) AddMinion(effect);
        else if (OwnSide.Aim(effect.targetType) is { character.character: { } target } side)
        {
            var shared = new ItemStatusEffects(effect, _character, side, accessory: null);
            if ((MakeFigureEffect(effect, target, side.meter) ?? shared.MakeFigureEffect()) is { } onFigure)
                StatusEffectManager.instance.AddCharacterStatusEffect(target, onFigure);
            else if ((MakeMeterEffect(effect, side.meter) ?? shared.MakeMeterEffect()) is { } onMeter)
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

    // Effects that no accessory makes, or not in the same way.
    static HealOverTime? MakeFigureEffect(ModChipEffect effect, Character target, ActionMeter meter) =>
        effect is { statusEffect: StatusEffectName.HealOverTime, statusEffectData: { } data }
            ? new(target, meter, data.intValue1, data.floatValue2, data.duration, null) : null;

    static Cuteness? MakeMeterEffect(ModChipEffect effect, ActionMeter meter) =>
        effect is { statusEffect: StatusEffectName.Cuteness, statusEffectData: { } data }
            ? new(meter, data.duration, stunDuration: 0, null) : null;
}
