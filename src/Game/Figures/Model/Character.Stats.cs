/*
 * Works out a figure's stats from the kind's values, upgrades, chips, accessories and team. A stat
 * is its base times a factor, rounded up, plus flat bonuses, and is computed at each read, so
 * nothing has to be refreshed. Attack differs: its team boost comes in only with the place on the
 * action bar, before the multipliers. What buffs change is kept apart in the temporary values.
 * Setters that go through Change raise the update events only when the value differs.
 */
namespace Figwick.Figures;

public sealed partial class Character
{
    // The kind's values and the upgrades taken.
    public int baseHitPoints { get; set; }
    /// <summary>
    /// The base stats are plain values: setting one raises no update, so whoever changes them must
    /// announce it, as SelectReward does.
    /// </summary>
    public int baseAttack { get; set; }
    public int baseSpeed { get; set; }
    public int baseLuck { get; set; }
    public int baseDodge { get; set; }

    // Factors on the base stats, from chips and accessories.
    public float baseHitPointsMultiplier { get; set => Change(ref field, value); } = 1;
    /// <summary>
    /// The factors start at 1, which leaves the base as it is, and are changed by
    /// AddBaseMultiplier.
    /// </summary>
    public float baseAttackMultiplier { get; set => Change(ref field, value); } = 1;
    public float baseSpeedMultiplier { get; set => Change(ref field, value); } = 1;
    public float baseLuckMultiplier { get; set => Change(ref field, value); } = 1;
    public float baseDodgeMultiplier { get; set => Change(ref field, value); } = 1;

    // Added to the stats, from chips.
    public int hitPointsBonus { get; set => Change(ref field, value); }
    public int attackBonus { get; set => Change(ref field, value); }
    public int speedBonus { get; set => Change(ref field, value); }
    public int luckBonus { get; set => Change(ref field, value); }
    public int dodgeBonus { get; set => Change(ref field, value); }

    // What the challenge mode makes opponents stronger by.
    public int hitPointsTempIncrease;
    /// <summary>
    /// A bare field, like the one above, so setting it tells no listener.
    /// </summary>
    public int attackTempIncrease;

    // What buffs change for a while. The stats below don't include it; battles count it in where it matters.
    public int tempAttackBonus { get; set => Change(ref field, value); }
    /// <summary>
    /// DoBuff changes these through AddTempBonus, and the modifiers below through AddModifier.
    /// </summary>
    public int tempSpeedBonus { get; set => Change(ref field, value); }
    public int tempLuckBonus { get; set => Change(ref field, value); }
    public int tempDodgeBonus { get; set => Change(ref field, value); }
    public float attackModifier { get; set => Change(ref field, value); } = 1;
    public float speedModifier { get; set => Change(ref field, value); } = 1;
    public float luckModifier { get; set => Change(ref field, value); } = 1;
    public float dodgeModifier { get; set => Change(ref field, value); } = 1;
    public float finalDamageMultiplier { get; set => Change(ref field, value); } = 1;

    /// <summary>
    /// This and the next four raise no update when set.
    /// </summary>
    public float castTimeModifier { get; set; } = 1;
    public float channelTimeModifier { get; set; } = 1;
    public float accessoryChargeTimeModifier { get; set; } = 1;
    public float stunResistanceChance { get; set; }
    public float instantCastChance { get; set; }

    /// <summary>
    /// The factor works on the base alone: 1.5 times 25 is 37.5, rounded up to 38, and a bonus of 5
    /// makes 43. When this changes, hitPoints stays as it was.
    /// </summary>
    public int maxHitPoints =>
        Multiply(baseHitPointsMultiplier, baseHitPoints) + hitPointsBonus + hitPointsTempIncrease + hitPointsTeamBoost;
    /// <summary>The team's boost comes in with the place on the bar: <see cref="AttackAbilityPositionModified(int)"/>.</summary>
    public int attack => Multiply(baseAttackMultiplier, baseAttack) + attackBonus + attackTempIncrease;
    public int speed => Multiply(baseSpeedMultiplier, baseSpeed) + speedBonus + speedTeamBoost;
    public int luck => Multiply(baseLuckMultiplier, baseLuck) + luckBonus + luckTeamBoost;
    public int dodge => Multiply(baseDodgeMultiplier, baseDodge) + dodgeBonus + dodgeTeamBoost;

    // What the figure gains by its team in the present battle.
    public int hitPointsTeamBoost => GetTeamBoost(CharacterStatType.HitPoints);
    /// <summary>
    /// Not part of attack above, unlike the boosts of the other stats.
    /// </summary>
    public int attackTeamBoost => GetTeamBoost(CharacterStatType.Attack);
    public int speedTeamBoost => GetTeamBoost(CharacterStatType.Speed);
    public int luckTeamBoost => GetTeamBoost(CharacterStatType.Luck);
    public int dodgeTeamBoost => GetTeamBoost(CharacterStatType.Dodge);

    /// <summary>Attack at a place on the action bar, in percent of the bar.</summary>
    public int AttackAbilityPositionModified(int position)
    {
        // The position is divided by 100f, so 50 asks for the middle of the range. With a range
        // that ends at 4, the multiplier found below is a whole number of at most 3.
        RangedFloat range = GameManager.instance.gameSettings.actionMeterMultiplierRange;
        // The highest multiplier would belong to the very end of the bar alone, so it is never reached.
        float multiplier = MathF.Min(range.maxValue - 1, MathF.Floor(range.GetInterpolatedValue(position / 100f)));
        // Multiplier 2, base attack 10 and team boost 3 give 26. A factor of 1.5 makes that 39,
        // and an attackBonus of 4 makes 43. Fractions are dropped here, where Multiply rounds up.
        float multiplied = MathF.Floor(multiplier * (baseAttack + attackTeamBoost));
        // The outer limit covers the whole sum, so negative bonuses can't bring the result below
        // 0.
        return Math.Max(0, (int)MathF.Floor(MathF.Max(0, baseAttackMultiplier) * multiplied) + attackBonus + attackTempIncrease);
    }

    /// <summary>
    /// An ability that stands in no slot has no place on the bar and gives 0.
    /// </summary>
    public int AttackAbilityPositionModified(AbilityData ability) =>
        GetAbilitySlot(ability) is { } slot ? AttackAbilityPositionModified(slot.position) : 0;

    /// <summary>The same wherever the ability stands.</summary>
    public int GetTempAttackBonusForSlotPosition(int position) => tempAttackBonus;
    /// <summary>
    /// Here the ability must stand in a slot; without one the bonus is 0.
    /// </summary>
    public int GetTempAttackBonusForSlotPosition(AbilityData ability) => GetAbilitySlot(ability) is null ? 0 : tempAttackBonus;

    /// <summary>What the player reads: the figure's stat plus the kind's offset for it.</summary>
    public int GetShownStatByType(CharacterStatType type) => GetModifiedBaseStatByType(type) + GetBaseStatOffsetByType(type);

    /// <summary>
    /// Any type not named counts as Dodge; the two switches below do the same.
    /// </summary>
    public int GetBaseStatByType(CharacterStatType type) => type switch
    {
        CharacterStatType.HitPoints => baseHitPoints,
        CharacterStatType.Attack => baseAttack,
        CharacterStatType.Speed => baseSpeed,
        CharacterStatType.Luck => baseLuck,
        _ => baseDodge,
    };

    /// <summary>
    /// With multipliers, bonuses and team boosts, except that Attack comes without its team boost.
    /// </summary>
    public int GetModifiedBaseStatByType(CharacterStatType type) => type switch
    {
        CharacterStatType.HitPoints => maxHitPoints,
        CharacterStatType.Attack => attack,
        CharacterStatType.Speed => speed,
        CharacterStatType.Luck => luck,
        _ => dodge,
    };

    public int GetBaseStatOffsetByType(CharacterStatType type) => characterDefinition.GetBaseStatOffsetByType(type);

    /// <summary>
    /// Leaves out multipliers, bonuses and boosts, in contrast to GetShownStatByType.
    /// </summary>
    public int GetBaseStatPlusOffsetByType(CharacterStatType type) => GetBaseStatByType(type) + GetBaseStatOffsetByType(type);

    /// <summary>
    /// The lasting bonuses only, without the temporary ones from buffs.
    /// </summary>
    public int GetStatBonusByType(CharacterStatType type) => type switch
    {
        CharacterStatType.HitPoints => hitPointsBonus,
        CharacterStatType.Attack => attackBonus,
        CharacterStatType.Speed => speedBonus,
        CharacterStatType.Luck => luckBonus,
        _ => dodgeBonus,
    };

    /// <summary>
    /// Amounts add up and don't compound: 0.25 given twice takes a factor from 1 to 1.5, and a
    /// negative amount takes it back.
    /// </summary>
    public void AddBaseMultiplier(CharacterStatType type, float amount)
    {
        switch (type)
        {
            case CharacterStatType.HitPoints: baseHitPointsMultiplier = Add(baseHitPointsMultiplier); break;
            case CharacterStatType.Attack: baseAttackMultiplier = Add(baseAttackMultiplier); break;
            case CharacterStatType.Speed: baseSpeedMultiplier = Add(baseSpeedMultiplier); break;
            case CharacterStatType.Luck: baseLuckMultiplier = Add(baseLuckMultiplier); break;
            case CharacterStatType.Dodge: baseDodgeMultiplier = Add(baseDodgeMultiplier); break;
        }

        float Add(float multiplier) => MathUtils.AddRounded(multiplier, amount);
    }

    /// <summary>
    /// Any fraction counts as a whole point: 0.5 times 25 gives 13. A negative factor counts as 0,
    /// so penalties can't turn a stat negative here.
    /// </summary>
    static int Multiply(float multiplier, int value) => (int)MathF.Ceiling(MathF.Max(0, multiplier) * value);

    int GetTeamBoost(CharacterStatType type)
    {
        // Outside a battle there is no boost. Reading a stat comes through here each time, so the
        // boost ends with the battle by itself.
        if (BattleController.battleDefinition is not { } battle) return 0;
        // The side must boost this very stat and list this figure. The player's side is asked
        // first and its answer is final, so the two boosts never add up.
        if (battle.playerStatTeamBoosted == type && battle.playerCharactersTeamBoosted.Contains(this))
            return battle.playerStatTeamBoostAmount;
        if (battle.enemyStatTeamBoosted == type && battle.enemyCharactersTeamBoosted.Contains(this))
            return battle.enemyStatTeamBoostAmount;
        return 0;
    }
}
