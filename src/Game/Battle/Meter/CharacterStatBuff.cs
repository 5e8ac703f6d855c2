namespace Figwick.Battle;

/// <summary>Raises or lowers a stat of one figure until somebody removes it.</summary>
public sealed class CharacterStatBuff : StatusEffect
{
    readonly bool _isRaise;

    /// <param name="targetMeter">Its buttons show the change.</param>
    public CharacterStatBuff(
        Character targetCharacter, ActionMeter targetMeter, CharacterStatType statType, int statBonus, float statModifier,
        Accessory? casterAccessory) : base(casterAccessory) => _isRaise = statBonus > 0 || statModifier > 0;

    public override StatusEffectType type => _isRaise ? StatusEffectType.Buff : StatusEffectType.Debuff;
    public override bool isStackable => true;
}
