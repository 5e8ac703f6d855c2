/*
 * A resettable buff that rests on StatusEffect itself, not on TimedStatusEffect as Root does.
 */
namespace Figwick.Battle;

public sealed class Cuteness : StatusEffect
{
    public Cuteness(ActionMeter targetMeter, float duration, float stunDuration, Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Buff;
    public override bool isResettable => true;
}
