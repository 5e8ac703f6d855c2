namespace Figwick.Battle;

/// <summary>Changes a stat of whomever it is given to, by a flat bonus, by a part of the stat's factor, or by both.</summary>
public abstract class StatBuff(
    CharacterStatType statType, int statBonus, float statModifier, float duration, Accessory? casterAccessory)
    : TimedStatusEffect(duration, casterAccessory)
{
    protected CharacterStatType statType { get; } = statType;

    public override StatusEffectType type => statBonus > 0 || statModifier > 0 ? StatusEffectType.Buff : StatusEffectType.Debuff;
    public override bool isStackable => true;

    protected void Give(Character figure, bool display) => Change(figure, 1, display);
    protected void TakeBack(Character figure) => Change(figure, -1, display: false);

    void Change(Character figure, int sign, bool display)
    {
        if (statBonus != 0) figure.DoBuff(new(statType, sign * statBonus, null, null, display));
        // A factor has no amount to show, but the text for luck needs none.
        if (statModifier != 0) figure.DoBuff(new(sign * statModifier, statType, null, null, display && statType == CharacterStatType.Luck));
    }
}
