namespace Figwick.Battle;

/// <summary>Hurts whoever stands for a side, again and again.</summary>
public sealed class Poison : StatusEffect
{
    /// <param name="damage">In all.</param>
    public Poison(
        PoisonPellet? poisonPellet, ActionMeter targetMeter, Character caster, float duration, int damage, float damageInterval,
        Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isStackable => true;
    public override bool isZoomedOut => true;
}
