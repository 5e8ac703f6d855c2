namespace Figwick.Battle;

/// <summary>Keeps some effects off a side's meter and off whoever stands for it.</summary>
public abstract class RefusingStatusEffect(ActionMeter targetMeter, float duration, Accessory? casterAccessory)
    : SideStatusEffect(targetMeter, duration, casterAccessory)
{
    /// <summary>Refused effects that came while the battle was waiting. They are removed when it goes on.</summary>
    readonly Stack<StatusEffect> _statusEffectsToRemove = [];

    public override bool isResettable => true;

    /// <summary>An effect that it has refused is yet to be removed.</summary>
    protected bool isRefusing => _statusEffectsToRemove.Count > 0;

    protected abstract bool IsRefused(StatusEffect effect);
    /// <summary>Called once for all effects that are removed together.</summary>
    protected abstract void ShowRefusal(BattleCharacter model);

    protected override void InitEffect()
    {
        battle.WaitingEnded += HandleWaitingEnded;
        targetMeter.StatusEffectAdded += HandleStatusEffectAdded;
        base.InitEffect();
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        battle.WaitingEnded -= HandleWaitingEnded;
        targetMeter.StatusEffectAdded -= HandleStatusEffectAdded;
    }

    protected override void Attach(Character figure, BattleCharacter model) => figure.StatusEffectAdded += HandleStatusEffectAdded;
    protected override void Detach(Character figure, BattleCharacter model) => figure.StatusEffectAdded -= HandleStatusEffectAdded;

    public override bool Refuse(StatusEffect effect)
    {
        if (!IsRefused(effect)) return false;
        _statusEffectsToRemove.Push(effect);
        if (!battle.waiting) HandleWaitingEnded();
        // Removed now, since such an effect would do what can't be undone later.
        else if (effect.worksAtOnce || effect.isReplacement) effect.Remove();
        return true;
    }

    void HandleStatusEffectAdded(StatusEffect effect) => Refuse(effect);

    void HandleWaitingEnded()
    {
        if (_statusEffectsToRemove.Count == 0) return;
        while (_statusEffectsToRemove.TryPop(out StatusEffect? refused)) refused.Remove();
        if (targetMeter.character) ShowRefusal(targetMeter.character);
    }
}
