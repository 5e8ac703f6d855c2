namespace Figwick.Modes;

/// <summary>All rules, and the numbers of the hub's two doors.</summary>
public sealed class ChallengeModeDatabase : Resource
{
    public int HardModeBonus { get; init; } = 30;
    /// <summary>Points for each win of a streak, of which <see cref="MaxConsecutiveWins"/> count at most.</summary>
    public int ConsecutiveBonusMultiplier { get; init; } = 5;
    public int MaxConsecutiveWins { get; init; } = 10;

    // None of these ranges includes its top.
    public int minHardModeHitPointsIncrease { get; init; } = 50;
    public int maxHardModeHitPointsIncrease { get; init; } = 90;
    public int minHardModeAttackIncrease { get; init; } = 5;
    public int maxHardModeAttackIncrease { get; init; } = 10;
    public int minNormalModeEnemyLvl { get; init; } = 8;
    public int maxNormalModeEnemyLvl { get; init; } = 13;

    public List<ChallengeModeDefinition> items { get; init; } = [];

    public ChallengeModeDefinition? GetItem(int uid) => items.Find(rule => rule.uid == uid);
    public ChallengeModeDefinition? GetItem(ChallengeModeType type) => items.Find(rule => rule.challengeModeType == type);

    /// <summary>One entry for each uid, in their order: none where no rule has it.</summary>
    public List<ChallengeModeDefinition?> GetItems(List<int> uids) => uids.ConvertAll(GetItem);
}
