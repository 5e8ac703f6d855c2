namespace Figwick.Battle;

/// <summary>Keeps new debuffs away from a side.</summary>
public sealed class Immunity : StatusEffect
{
    public Immunity(ActionMeter targetMeter, float duration, Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Buff;
    public override bool isResettable => true;
}
