namespace Figwick.Battle;

/// <summary>Takes a side's buffs away, and lets neither new ones nor any healing through.</summary>
public sealed class HealBuffBlocker : StatusEffect
{
    public HealBuffBlocker(ActionMeter targetMeter, float duration, Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isResettable => true;
}
