namespace Figwick.Battle;

/// <summary>Stays with one figure, also on the bench, and shows on whichever model stands for it in the arena.</summary>
public abstract class FigureStatusEffect(Character character, ActionMeter actionMeter, float duration, Accessory? casterAccessory)
    : TimedStatusEffect(duration, casterAccessory)
{
    protected BattleController battle { get; } = BattleController.instance!;
    protected Character character { get; } = character;
    protected ActionMeter actionMeter { get; } = actionMeter;
    /// <summary>None while the figure sits on the bench.</summary>
    protected BattleCharacter? model { get; private set; }

    public override StatusEffectType type => StatusEffectType.Buff;
    public override bool isResettable => true;

    /// <summary>Called whenever the figure comes into the arena, or takes another form.</summary>
    protected abstract void ShowOn(BattleCharacter shown);
    /// <summary>Undoes <see cref="ShowOn"/>.</summary>
    protected abstract void HideOn(BattleCharacter shown);

    protected override void InitEffect()
    {
        actionMeter.CharacterChanged += HandleCharacterChanged;
        HandleCharacterChanged();
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        actionMeter.CharacterChanged -= HandleCharacterChanged;
        MoveTo(null);
    }

    void HandleCharacterChanged() => MoveTo(actionMeter.character?.character == character ? actionMeter.character : null);

    void MoveTo(BattleCharacter? next)
    {
        if (model) HideOn(model);
        model = next;
        if (model) ShowOn(model);
    }
}
