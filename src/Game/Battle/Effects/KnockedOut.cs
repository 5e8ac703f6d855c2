namespace Figwick.Battle;

public sealed class KnockedOut : StatusEffect
{
    public KnockedOut(Character character, float duration, Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Debuff;
}
