namespace Figwick.Battle;

/// <summary>Drains the bar bit by bit.</summary>
public sealed class ActionMeterDepleter : StatusEffect
{
    public ActionMeterDepleter(
        ActionMeter actionMeter, float amount, float tickRate, int numTicks, Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isResettable => true;
}
