/*
 * Declares a debuff that can be stacked; apart from those two answers and its list of looks, it
 * relies on StatusEffect.
 */
namespace Figwick.Battle;

/// <summary>Covers one of a side's ability buttons.</summary>
public sealed class AbilityBlocker : StatusEffect
{
    public AbilityBlocker(ActionMeter meter, float duration, VisualType visualType, Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isStackable => true;

    public enum VisualType { Waffle, Hack }
}
