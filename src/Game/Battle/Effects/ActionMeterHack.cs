namespace Figwick.Battle;

/// <summary>Blocks one button after the other, and lets damage swing.</summary>
public sealed class ActionMeterHack : StatusEffect
{
    public ActionMeterHack(
        ActionMeter targetMeter, float duration, RangedFloat damageModifierRange, float abilitySwapDelay, float abilityBlockDelay,
        float abilityBlockDuration, Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isResettable => true;
}
