/*
 * Declares a stackable debuff that also reports itself as zoomed out; its other behaviour is what
 * StatusEffect provides.
 */
namespace Figwick.Battle;

public sealed class AttackDrone : StatusEffect
{
    public AttackDrone(
        Drone? drone, ActionMeter targetMeter, Character caster, float duration, int damage, float damageInterval,
        Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isStackable => true;
    public override bool isZoomedOut => true;
}
