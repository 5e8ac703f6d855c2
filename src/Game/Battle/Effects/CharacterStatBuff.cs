namespace Figwick.Battle;

/// <summary>Raises or lowers a stat of one figure until somebody removes it.</summary>
/// <param name="targetMeter">Its buttons show the change.</param>
public sealed class CharacterStatBuff(
    Character targetCharacter, ActionMeter targetMeter, CharacterStatType statType, int statBonus, float statModifier,
    Accessory? casterAccessory) : StatBuff(statType, statBonus, statModifier, duration: 0, casterAccessory)
{
    static readonly Color _magenta = new(1, 0, 1);

    protected override void InitEffect()
    {
        Give(targetCharacter, display: statType == CharacterStatType.Attack);
        ColorBadges(_magenta);
    }

    protected override void RemoveEffect()
    {
        TakeBack(targetCharacter);
        ColorBadges(Color.White);
    }

    void ColorBadges(Color color)
    {
        foreach (AbilityButton button in targetMeter.abilityButtons) button.buffFireSprite.Color = color;
    }
}
