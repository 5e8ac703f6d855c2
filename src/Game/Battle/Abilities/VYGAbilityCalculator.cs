namespace Figwick.Battle;

/// <summary>What abilities are worth in numbers. Buttons show what it says, and hits deal it.</summary>
public static class VYGAbilityCalculator
{
    /// <param name="slotPosition">In percent of the bar.</param>
    /// <param name="useRangedIntValue2">Reads the ability's second range.</param>
    public static int CalculateDamage(
        AbilityData ability, Character character, int slotPosition, bool useAttackStat, bool useAttackModifier, bool useTempBonus,
        bool useShiny, bool useRangedIntValue2, int minDamage) => throw new NotSupportedException("comes with the damage rules");

    /// <inheritdoc cref="CalculateDamage"/>
    public static int CalculateHealAmount(
        AbilityData ability, Character character, int slotPosition, bool useAttackStat, bool useAttackModifier, bool useTempBonus,
        bool useShiny) => throw new NotSupportedException("comes with the damage rules");

    /// <inheritdoc cref="CalculateDamage"/>
    public static int CalculateTeamStatBonus(StatusEffectData statusEffectData, Character character, int slotPosition) =>
        throw new NotSupportedException("comes with the damage rules");
}
