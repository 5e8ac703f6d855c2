namespace Figwick.Battle;

/// <summary>Freezes a part of the bar away.</summary>
public sealed class ActionMeterFreeze : StatusEffect
{
    /// <param name="barAmount">A part of the bar, from 0 to 1.</param>
    public ActionMeterFreeze(
        ActionMeter targetMeter, float freezeDuration, float barAmount, Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Debuff;
}
