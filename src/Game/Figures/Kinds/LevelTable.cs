namespace Figwick.Figures;

public enum CharacterStatGrowth { None, Slow, Medium, Fast }

/// <summary>How far a kind of figure can level, what each level costs, and what it offers.</summary>
public sealed class LevelTable : Resource
{
    static readonly Dictionary<CharacterStatGrowth, Roll> statGrowths = new()
    {
        [CharacterStatGrowth.None] = new(0, 6, 0),
        [CharacterStatGrowth.Slow] = new(1, 2, -1),
        [CharacterStatGrowth.Medium] = new(1, 2, 0),
        [CharacterStatGrowth.Fast] = new(2, 2, 0),
    };

    /// <summary>The first row is level 1.</summary>
    public List<LevelData> levelData { get; init; } = [new()];
    /// <summary>Experience and level convert by the rows instead of the curve.</summary>
    public bool isManual { get; init; }
    public int baseXP { get; init; } = 10;
    public float exponent { get; init; } = 1.5f;
    public float divider { get; init; } = 1;

    public CharacterStatGrowth hitPointsGrowth { get; init; }
    public CharacterStatGrowth attackGrowth { get; init; }
    public CharacterStatGrowth speedGrowth { get; init; }
    public CharacterStatGrowth luckGrowth { get; init; }
    public CharacterStatGrowth dodgeGrowth { get; init; }

    // In each list a figure that has taken n upgrades of the stat is offered entry n next.
    public List<LevelUpReward> hitPointsUpgradeRewards { get; init; } = [];
    public List<LevelUpReward> attackUpgradeRewards { get; init; } = [];
    public List<LevelUpReward> speedUpgradeRewards { get; init; } = [];
    public List<LevelUpReward> luckUpgradeRewards { get; init; } = [];
    public List<LevelUpReward> dodgeUpgradeRewards { get; init; } = [];

    public List<LevelUpReward> miscRewards { get; init; } = [];
    /// <summary>One for each of <see cref="miscRewards"/>.</summary>
    public List<string> miscRewardsKeys { get; init; } = [];

    public int maxLevel => levelData.Count;

    public LevelData? GetDataForLevel(int level) => level >= 1 && level <= maxLevel ? levelData[level - 1] : null;

    /// <summary>The experience, counted from the very start, at which a level begins.</summary>
    public int GetXPByLevel(int level)
    {
        if (level < 1 || level > maxLevel) return 0;
        if (isManual) return levelData[level - 1].xpStart;
        return (int)MathF.Ceiling(MathF.Pow(level, exponent) * baseXP / divider);
    }

    public int GetLevelByXP(int xp)
    {
        xp = Math.Max(xp, baseXP);
        if (xp >= levelData[^1].xpStart) return maxLevel;
        if (!isManual) return (int)MathF.Floor(MathF.Pow(divider * xp / baseXP, 1 / exponent));
        // Rows may leave gaps: there the last level that has begun still counts.
        return levelData.FindLast(row => row.xpStart <= xp)?.level ?? 1;
    }

    public int GetGrowthRoll(CharacterStatGrowth growth) => statGrowths[growth].RollDie();

    public LevelUpReward? GetRewardById(int rewardId) => AllRewards().FirstOrDefault(reward => reward.uid == rewardId);

    /// <summary>The first level at which a figure can take the reward; 1 for a reward that the table doesn't know.</summary>
    public int GetEarliestLevel(int rewardId)
    {
        if (levelData.Find(row => row.rewards.Exists(reward => reward.uid == rewardId)) is { } row) return row.level;
        // Levels never raise the same stat twice in a row.
        int upgrade = Enum.GetValues<CharacterStatType>().Max(stat => GetUpgradeRewards(stat).FindIndex(reward => reward.uid == rewardId));
        return upgrade < 0 ? 1 : 2 + 2 * upgrade;
    }

    public LevelUpReward? GetMiscReward(string key)
    {
        int index = miscRewardsKeys.IndexOf(key);
        return index < 0 ? null : miscRewards[index];
    }

    public List<LevelUpReward> GetAllRewardsByType(LevelUpRewardType type, bool includeMisc)
    {
        List<LevelUpReward> found = [.. levelData.SelectMany(row => row.rewards).Where(reward => reward.type == type)];
        if (type == LevelUpRewardType.StatUpgrade) found.AddRange(StatUpgrades());
        if (includeMisc) found.AddRange(miscRewards.Where(reward => reward.type == type));
        return found;
    }

    /// <summary>Entry n is what a figure is offered that has taken n upgrades of this stat.</summary>
    public List<LevelUpReward> GetUpgradeRewards(CharacterStatType type) => type switch
    {
        CharacterStatType.HitPoints => hitPointsUpgradeRewards,
        CharacterStatType.Attack => attackUpgradeRewards,
        CharacterStatType.Speed => speedUpgradeRewards,
        CharacterStatType.Dodge => dodgeUpgradeRewards,
        _ => luckUpgradeRewards,
    };

    IEnumerable<LevelUpReward> AllRewards() => levelData.SelectMany(row => row.rewards).Concat(StatUpgrades()).Concat(miscRewards);

    IEnumerable<LevelUpReward> StatUpgrades() =>
        [.. hitPointsUpgradeRewards, .. attackUpgradeRewards, .. speedUpgradeRewards, .. luckUpgradeRewards, .. dodgeUpgradeRewards];
}
