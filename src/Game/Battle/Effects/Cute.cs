namespace Figwick.Battle;

/// <summary>Whoever hits a cute figure is hurt as well.</summary>
public sealed class Cute : StatusEffect
{
    public Cute(Character character, ActionMeter actionMeter, float duration, Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Buff;
    public override bool isResettable => true;
}
