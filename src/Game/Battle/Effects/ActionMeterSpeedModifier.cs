namespace Figwick.Battle;

public sealed class ActionMeterSpeedModifier : StatusEffect
{
    readonly bool _isFaster;

    /// <summary>Steps of speed, below 0 to slow the bar down.</summary>
    public ActionMeterSpeedModifier(ActionMeter meter, int bonus, float duration, Accessory? casterAccessory)
        : base(casterAccessory) => _isFaster = bonus >= 1;

    public override StatusEffectType type => _isFaster ? StatusEffectType.Buff : StatusEffectType.Debuff;
}
