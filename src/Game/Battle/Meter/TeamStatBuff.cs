namespace Figwick.Battle;

/// <summary>Raises or lowers a stat of whichever figure stands for a side.</summary>
public sealed class TeamStatBuff : StatusEffect
{
    readonly bool _isRaise;

    /// <param name="removeOnlyOnDurationElapsed">Otherwise the side's next attack or heal uses it up.</param>
    /// <param name="duration">In seconds; -1 for no limit.</param>
    public TeamStatBuff(
        ActionMeter targetMeter, CharacterStatType statType, int statBonus, float statModifier, bool removeOnlyOnDurationElapsed,
        float duration, Accessory? casterAccessory) : base(casterAccessory) => _isRaise = statBonus > 0 || statModifier > 0;

    public override StatusEffectType type => _isRaise ? StatusEffectType.Buff : StatusEffectType.Debuff;
    public override bool isStackable => true;
}
