namespace Figwick.Figures;

public sealed partial class Character
{
    // The kind's values and the upgrades taken.
    public int baseHitPoints { get; set; }
    public int baseAttack { get; set; }
    public int baseSpeed { get; set; }
    public int baseLuck { get; set; }
    public int baseDodge { get; set; }

    // Factors on the base stats, from chips and accessories.
    public float baseHitPointsMultiplier { get; set => Change(ref field, value); } = 1;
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
    public int attackTempIncrease;

    // What buffs change for a while. The stats below don't include it; battles count it in where it matters.
    public int tempAttackBonus { get; set => Change(ref field, value); }
    public int tempSpeedBonus { get; set => Change(ref field, value); }
    public int tempLuckBonus { get; set => Change(ref field, value); }
    public int tempDodgeBonus { get; set => Change(ref field, value); }
    public float attackModifier { get; set => Change(ref field, value); } = 1;
    public float speedModifier { get; set => Change(ref field, value); } = 1;
    public float luckModifier { get; set => Change(ref field, value); } = 1;
    public float dodgeModifier { get; set => Change(ref field, value); } = 1;
    public float finalDamageMultiplier { get; set => Change(ref field, value); } = 1;

    public float castTimeModifier { get; set; } = 1;
    public float channelTimeModifier { get; set; } = 1;
    public float accessoryChargeTimeModifier { get; set; } = 1;
    public float stunResistanceChance { get; set; }
    public float instantCastChance { get; set; }

    public int maxHitPoints => throw new NotSupportedException("comes with the figures");
    public int attack => throw new NotSupportedException("comes with the figures");
    public int speed => throw new NotSupportedException("comes with the figures");
    public int luck => throw new NotSupportedException("comes with the figures");
    public int dodge => throw new NotSupportedException("comes with the figures");

    // What belonging together is worth in the present battle.
    public int hitPointsTeamBoost => throw new NotSupportedException("comes with the figures");
    public int attackTeamBoost => throw new NotSupportedException("comes with the figures");
    public int speedTeamBoost => throw new NotSupportedException("comes with the figures");
    public int luckTeamBoost => throw new NotSupportedException("comes with the figures");
    public int dodgeTeamBoost => throw new NotSupportedException("comes with the figures");

    /// <summary>Attack at a place on the action bar, in percent of the bar.</summary>
    public int AttackAbilityPositionModified(int position) => throw new NotSupportedException("comes with the figures");
    public int AttackAbilityPositionModified(AbilityData ability) => throw new NotSupportedException("comes with the figures");
    public int GetTempAttackBonusForSlotPosition(int position) => throw new NotSupportedException("comes with the figures");
    public int GetTempAttackBonusForSlotPosition(AbilityData ability) => throw new NotSupportedException("comes with the figures");
    public int GetPositionMultiplier(AbilityData ability) => throw new NotSupportedException("comes with the figures");

    // What the player reads is a stat plus the kind's offset for it.
    public int GetBaseStatByType(CharacterStatType type) => throw new NotSupportedException("comes with the figures");
    public int GetModifiedBaseStatByType(CharacterStatType type) => throw new NotSupportedException("comes with the figures");
    public int GetBaseStatOffsetByType(CharacterStatType type) => throw new NotSupportedException("comes with the figures");
    public int GetBaseStatPlusOffsetByType(CharacterStatType type) => throw new NotSupportedException("comes with the figures");
    public int GetStatBonusByType(CharacterStatType type) => throw new NotSupportedException("comes with the figures");
}
