namespace Figwick.Battle;

/// <summary>Puts abilities into words, with the numbers of the figure that has them.</summary>
public static class VYGParseHelper
{
    /// <param name="slotPosition">In percent of the action bar, since effects differ along it; below 0 for the ability's own place.</param>
    public static string GetAbilityEffectText(AbilityData ability, Character character, int slotPosition)
    {
        string text = ability.effectDescriptionKey == "" ? ability.effectDescription
            : Texts.Get(ability.effectDescriptionKey, Sheets.Abilities).Trim();
        if (slotPosition < 0) slotPosition = character.GetAbilitySlot(ability)?.position ?? 0;
        int? amount = GetAmount(ability, character, slotPosition);
        int? second = ability is { type: AbilityType.Attack, damageType: DamageType.LifeSteal }
            ? Math.Max(ability.minLifeSteal, (int)MathF.Floor(ability.lifeStealPercent * amount!.Value)) : amount;
        return text.Replace("{0}", $"{amount}").Replace("{1}", $"{second}");
    }

    /// <summary>None for what can't be told in a number.</summary>
    static int? GetAmount(AbilityData ability, Character character, int slotPosition) => ability switch
    {
        { type: AbilityType.Attack } => VYGAbilityCalculator.CalculateDamage(
            ability, character, slotPosition, useAttackStat: true, useAttackModifier: true, useTempBonus: true, useShiny: false,
            useRangedIntValue2: false, minDamage: 1),
        { type: AbilityType.Heal } => VYGAbilityCalculator.CalculateHealAmount(
            ability, character, slotPosition, useAttackStat: true, useAttackModifier: false, useTempBonus: true, useShiny: false),
        { type: AbilityType.StatusEffect, statusEffect: StatusEffectName.TeamStatBuff } =>
            VYGAbilityCalculator.CalculateTeamStatBonus(ability.GetStatusEffectData(), character, slotPosition),
        { type: AbilityType.ActionMeter, actionMeterEffect: ActionMeterEffect.Fill } => Math.Abs(ability.GetHealthCost(character)),
        _ => null,
    };
}
