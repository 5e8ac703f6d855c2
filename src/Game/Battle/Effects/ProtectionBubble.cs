/*
 * Marks itself as a buff of which an owner holds one: StatusEffectManager never adds a second, but
 * calls Reset on the first unless the newcomer is refused.
 */
namespace Figwick.Battle;

/// <summary>Takes the hits that are meant for a figure.</summary>
public sealed class ProtectionBubble : StatusEffect
{
    public ProtectionBubble(
        string bubblePath, ActionMeter targetMeter, float duration, float bubbleHealth, int healOnEnd,
        Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Buff;
    public override bool isResettable => true;
    public override bool isZoomedOut => true;
}
