/*
 * Counts as a buff that can be reset, and passes its caster's accessory on to StatusEffect.
 */
namespace Figwick.Battle;

public sealed class HealOverTime : StatusEffect
{
    public HealOverTime(
        Character character, ActionMeter actionMeter, int healAmt, float tickRate, float duration,
        Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Buff;
    public override bool isResettable => true;
}
