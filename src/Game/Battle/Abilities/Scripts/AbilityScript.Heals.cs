namespace Figwick.Battle;

public abstract partial class AbilityScript
{
    /// <summary>The smallest amount that a team heal shares out. If there is less, each member gets one point.</summary>
    const int LeastSharedHeal = 3;

    /// <param name="givesEachAPoint">Each member of a team gets a point when there is too little to share.</param>
    protected void Heal(bool givesEachAPoint)
    {
        int amount = Weaken(VYGAbilityCalculator.CalculateHealAmount(
            abilityData, caster.character!, abilityPosition, useAttackStat: true, useAttackModifier: false, useTempBonus: true,
            useShiny: isAbilityShiny));
        if (abilityData.targetType != TargetType.Friendly) return;

        List<Character> healed = abilityData.targetCount switch
        {
            TargetCount.All => FindHealedTeam(),
            TargetCount.Single => [target.character!],
            _ => [caster.character!],
        };
        amount = Math.Max(1, amount);
        int[] heals = abilityData.targetCount == TargetCount.All
            ? ShareHeal(healed, caster.character!, amount, givesEachAPoint) : [amount];
        for (int i = 0; i < healed.Count; i++) healed[i].DoHeal(new(caster.character, healed[i], heals[i]));
        healed.FindAll(one => one != caster.character).GetRandomItem()?.characterDefinition.sounds?.healSounds.Say();
    }

    /// <summary>The caster comes first.</summary>
    List<Character> FindHealedTeam()
    {
        List<Character> party = targetSide.party;
        return [.. party.RoundFrom(Math.Max(0, party.IndexOf(caster.character!)))
            .Where(member => !member.isDead && (member == caster.character || !BattleController.IsShapeless(member)))];
    }

    /// <summary>Equal parts, and the caster gets what is left over. What somebody has no use for goes to the others.</summary>
    internal static int[] ShareHeal(List<Character> healed, Character caster, int amount, bool givesEachAPoint = true)
    {
        if (healed.Count == 0) return [];
        (int share, int rest) = givesEachAPoint && amount < LeastSharedHeal ? (1, 0) : Math.DivRem(amount, healed.Count);
        int[] heals = new int[healed.Count];
        int left = 0;
        for (int i = 0; i < heals.Length; i++)
        {
            int part = healed[i] == caster ? share + rest : share;
            heals[i] = Math.Min(part, Lacks(healed[i]));
            left += part - heals[i];
        }
        while (left > 0)
        {
            int before = left;
            for (int i = 0; i < heals.Length && left > 0; i++)
            {
                if (heals[i] >= Lacks(healed[i])) continue;
                heals[i]++;
                left--;
            }
            if (left == before) break;
        }
        return heals;

        static int Lacks(Character member) => Math.Max(0, member.maxHitPoints - member.hitPoints);
    }
}
