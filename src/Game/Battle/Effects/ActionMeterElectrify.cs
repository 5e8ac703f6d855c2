namespace Figwick.Battle;

/// <summary>Shocks a side: its bar stops again and again.</summary>
public sealed class ActionMeterElectrify : StatusEffect
{
    public ActionMeterElectrify(
        ActionMeter actionMeter, Character character, float duration, float tickRate, float meterPauseDuration,
        Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isResettable => true;
}
