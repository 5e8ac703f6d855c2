namespace Figwick.Battle;

// What one blow does to one figure, and what each member of a team gets of it.
public abstract partial class AbilityScript
{
    protected int GetTotalDamage() => VYGAbilityCalculator.CalculateDamage(
        abilityData, caster.character!, abilityPosition, useAttackStat: true, useAttackModifier: true, useTempBonus: true,
        useShiny: isAbilityShiny, useRangedIntValue2: false, minDamage: 1);

    /// <summary>Works out a blow, with luck, class and dodging. It does nothing to the target until <see cref="Land"/>.</summary>
    protected DamageResult GetDamageResult(Character target, int initialDamage, ImpactType impactType, bool isKillingBlow)
    {
        var result = new DamageResult(caster.character, target)
        {
            damage = initialDamage, impactType = impactType, isKillingBlow = isKillingBlow, abilityData = abilityData,
        };
        // Rolled for the dead as well: in a network battle both machines must draw the same numbers.
        result.Roll(abilityData.CanBeDodged(isAbilityShiny));
        return result;
    }

    /// <summary>Deals a blow to its target. False when the target has dodged it.</summary>
    protected static bool Land(DamageResult hit)
    {
        hit.target!.DoDamage(hit);
        return !hit.isDodged;
    }

    /// <summary>What is left of a value when the ability is used again and again.</summary>
    protected int Weaken(int value, int least = 1) =>
        DiminishingReturns.instance!.GetDiminishedValue(value, caster.character!, abilityData, 1, least);

    protected float Weaken(float value) => DiminishingReturns.instance!.GetDiminishedValue(value, caster.character!, abilityData, 0, 0);

    /// <summary>
    /// A blow for the whole team: equal parts, and the target takes what is left over. It goes from one to the next, since the
    /// first may fall before the second is hit.
    /// </summary>
    protected IEnumerable<(Character Member, int Damage)> ShareAmongTeam(int totalDamage)
    {
        List<Character> party = targetSide.party;
        int count = Math.Max(1, party.Count(member => !member.isDead && IsInReach(member)));
        (int share, int rest) = Math.DivRem(totalDamage, count);
        for (int i = 0; i < party.Count; i++)
        {
            Character member = party[i];
            if (member == target.character) yield return (member, share + rest);
            else if (!member.isDead && IsInReach(member)) yield return (member, share);
        }
    }

    bool IsInReach(Character member) => member == target.character || !BattleController.IsShapeless(member);
}
