namespace Figwick.Battle;

/// <summary>A stun: the side's bar stands still.</summary>
public sealed class ActionMeterDisabler : StatusEffect
{
    public ActionMeterDisabler(
        ActionMeter meter, PortraitSwitcher portraits, float duration, Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Debuff;
}
