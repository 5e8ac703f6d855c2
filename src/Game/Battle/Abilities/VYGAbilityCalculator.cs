/*
 * Works out damage, healing and team bonuses from an ability's data, the character and the place
 * on the bar. GetOwnValue reads the ability's range at that place, AddStrength adds what the
 * character brings, and PartOfChannel cuts the result down to one tick. The callers choose by
 * flags which parts count, so a text and a hit agree only if they pass the same ones. Nothing is
 * stored between calls.
 */
namespace Figwick.Battle;

/// <summary>What abilities are worth in numbers. Buttons show what it says, and hits deal it.</summary>
public static class VYGAbilityCalculator
{
    /// <param name="slotPosition">In percent of the bar.</param>
    /// <param name="useTempBonus">Adds fire and its like. They strengthen no ability that hurts over time.</param>
    /// <param name="useRangedIntValue2">Reads the ability's second range.</param>
    public static int CalculateDamage(
        AbilityData ability, Character character, int slotPosition, bool useAttackStat, bool useAttackModifier, bool useTempBonus,
        bool useShiny, bool useRangedIntValue2, int minDamage)
    {
        // An ability of the wrong type is logged and gives 0, even if minDamage is higher.
        if (ability.type != AbilityType.Attack && !ability.hurtsOverTime)
        {
            Log.Error("The supplied ability is not of the right type for calculating total damage");
            return 0;
        }
        int own = GetOwnValue(ability, slotPosition, useShiny, useRangedIntValue2);
        int damage = AddStrength(own, character, slotPosition, useAttackStat, useAttackModifier, useTempBonus && !ability.hurtsOverTime);
        // The minimum applies to the whole, before the channel takes its part. A whole of 1 with a
        // valueModifier of 0.25 therefore still rounds to 0.
        return PartOfChannel(ability, Math.Max(minDamage, damage));
    }

    /// <inheritdoc cref="CalculateDamage"/>
    public static int CalculateTossObjectDamage(
        TossObjectData tossObjectData, Character character, int slotPosition, bool useAttackStat, bool useAttackModifier, bool useTempBonus)
    {
        // The position is in percent, and the range wants a fraction: 50 becomes 0.5.
        int own = tossObjectData.damageRange.GetRoundedValue(slotPosition / 100f);
        return Math.Max(1, AddStrength(own, character, slotPosition, useAttackStat, useAttackModifier, useTempBonus));
    }

    /// <inheritdoc cref="CalculateDamage"/>
    public static int CalculateHealAmount(
        AbilityData ability, Character character, int slotPosition, bool useAttackStat, bool useAttackModifier, bool useTempBonus,
        bool useShiny)
    {
        if (ability.type != AbilityType.Heal)
        {
            Log.Error("The supplied ability is not of the right type for calculating total heal amount");
            return 0;
        }
        int own = GetOwnValue(ability, slotPosition, useShiny, useRangedIntValue2: false);
        int amount = AddStrength(own, character, slotPosition, useAttackStat, useAttackModifier, useTempBonus);
        return PartOfChannel(ability, Math.Max(1, amount));
    }

    /// <inheritdoc cref="CalculateDamage"/>
    public static int CalculateTeamStatBonus(EffectValues statusEffectData, Character character, int slotPosition)
    {
        Log.Info("Calculate Team Stat Bonus");
        float place = slotPosition / 100f;
        int bonus = statusEffectData.rangedIntValue1.GetRoundedValue(place);
        // Only Attack grows with the character's baseAttack and keeps its sign. For other stats
        // the bare size is returned.
        if (statusEffectData.statType != CharacterStatType.Attack) return Math.Abs(bonus);

        // What weakens the other side takes half as much as what strengthens one's own gives.
        float strength = GameManager.instance.gameSettings.actionMeterMultiplierRange.GetInterpolatedValue(place) * character.baseAttack;
        // The middle of the range decides whether this strengthens or weakens. With a strength of
        // 10, a bonus of 3 becomes 3 + 10 = 13, and one of -3 becomes -3 - 5 = -8.
        return statusEffectData.rangedIntValue1.GetInterpolatedValue(0.5f) > 0
            ? bonus + (int)MathF.Round(strength) : bonus - (int)MathF.Round(strength * 0.5f);
    }

    static int GetOwnValue(AbilityData ability, int slotPosition, bool useShiny, bool useRangedIntValue2)
    {
        // The shine replaces both ranges, and only if its type is ModifyAbilityValues. Other
        // shines leave the ability's own ranges in use.
        AbilityShinyEffect? shiny = useShiny ? ability.shinyEffect : null;
        (RangedInt first, RangedInt second) = shiny is { effectType: AbilityShinyEffectType.ModifyAbilityValues }
            ? (shiny.rangedIntValue1, shiny.rangedIntValue2) : (ability.rangedIntValue1, ability.rangedIntValue2);
        return (useRangedIntValue2 ? second : first).GetRoundedValue(slotPosition / 100f);
    }

    /// <summary>
    /// The modifier scales the attack alone, the final multiplier the whole sum. With own 20,
    /// attack 10, modifier 0.75, buff 5 and multiplier 2, the attack is floored from 7.5 to 7, and
    /// the result is 2 * (20 + 7 + 5) = 64.
    /// </summary>
    static int AddStrength(int own, Character character, int slotPosition, bool useAttackStat, bool useAttackModifier, bool useTempBonus)
    {
        int attack = useAttackStat ? character.AttackAbilityPositionModified(slotPosition) : 0;
        if (useAttackModifier) attack = (int)MathF.Floor(character.attackModifier * attack);
        int buff = useTempBonus ? character.GetTempAttackBonusForSlotPosition(slotPosition) : 0;
        return (int)MathF.Round(character.finalDamageMultiplier * (own + attack + buff));
    }

    /// <summary>Channels deal a part of the whole at each of their ticks, which may be nothing.</summary>
    static int PartOfChannel(AbilityData ability, int whole) =>
        ability.channelingData is { speed: > 0, channelingSteps: [var first, ..] } ? (int)MathF.Round(first.valueModifier * whole) : whole;
}
