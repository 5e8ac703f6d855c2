namespace Figwick.Battle;

/// <summary>Holds whoever stands for a side, and passes on to the next one at a swap.</summary>
public abstract class SideStatusEffect(ActionMeter targetMeter, float duration, Accessory? casterAccessory, float interval = 0)
    : TimedStatusEffect(duration, casterAccessory, interval)
{
    BattleCharacter? _model;

    protected BattleController battle { get; } = BattleController.instance!;
    protected ActionMeter targetMeter { get; } = targetMeter;
    /// <summary>The figure that stands in front, if any does.</summary>
    protected Character? target { get; private set; }

    protected override bool holdsStill => target is null || base.holdsStill;

    /// <summary>Called at the beginning, after each swap, and when the figure has taken another form.</summary>
    protected abstract void Attach(Character figure, BattleCharacter model);
    /// <summary>Undoes <see cref="Attach"/>.</summary>
    protected abstract void Detach(Character figure, BattleCharacter model);

    protected override void InitEffect()
    {
        targetMeter.CharacterChanged += HandleCharacterChanged;
        HandleCharacterChanged();
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        targetMeter.CharacterChanged -= HandleCharacterChanged;
        Follow(null);
    }

    void HandleCharacterChanged() => Follow(targetMeter.character);

    void Follow(BattleCharacter? model)
    {
        if (target is not null) Detach(target, _model!);
        target = model?.character;
        _model = model;
        if (target is not null) Attach(target, model!);
    }
}
