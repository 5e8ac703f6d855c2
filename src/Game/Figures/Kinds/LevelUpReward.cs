namespace Figwick.Figures;

public enum LevelUpRewardType { StatUpgrade, AbilityUnlock, ModChipUnlock, CustomizationUnlock }

public sealed class LevelUpReward
{
    /// <summary>Saved figures remember the rewards they took by this number.</summary>
    [Key] public int uid { get; init; }
    public LevelUpRewardType type { get; init; }
    /// <summary>Offered instead of stat upgrades.</summary>
    public bool isForced { get; init; }
    public CharacterStatType statType { get; init; }
    [ReadBy(LevelUpRewardType.StatUpgrade)] public int statValueInt { get; init; }
}
