namespace Figwick.Battle;

/// <summary>A waffle on the bar, which can't be filled beyond it.</summary>
public sealed class ActionMeterBlocker : StatusEffect
{
    /// <param name="amount">The part of the bar that it covers.</param>
    public ActionMeterBlocker(ActionMeter meter, float amount, float duration, Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Debuff;
}
