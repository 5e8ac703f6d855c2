/*
 * Declares a stackable buff that also reports itself as zoomed out; it hands the accessory to
 * StatusEffect, which provides its other behaviour.
 */
namespace Figwick.Battle;

/// <summary>A creature that strikes along with its side.</summary>
public sealed class AttackMinion : StatusEffect
{
    public AttackMinion(
        MinionType minionType, BattleCharacter caster, ActionMeter targetMeter, float duration, int attackDamage,
        Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Buff;
    public override bool isStackable => true;
    public override bool isZoomedOut => true;
}
