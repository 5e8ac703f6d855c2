/*
 * Declares a stackable buff, so StatusEffectManager adds each new one beside those present,
 * without looking for another of its class.
 */
namespace Figwick.Battle;

public sealed class Smokescreen : StatusEffect
{
    public Smokescreen(
        SmokeBomb? smokeBomb, ActionMeter targetMeter, float duration, int dodgeBonus, int counterDamage,
        Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Buff;
    public override bool isStackable => true;
    public override bool isZoomedOut => true;
}
