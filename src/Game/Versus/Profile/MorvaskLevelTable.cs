namespace Figwick.Versus;

/// <summary>The levels of the versus mode. Of rows that overlap the first one counts.</summary>
public sealed class MorvaskLevelTable : Resource
{
    public List<MorvaskLevelData> levelData { get; init; } = [];

    public int MaxLevel => levelData.Select(row => row.levelRange.maxValue).Append(1).Max();

    public MorvaskLevelData? GetLevelData(int level) => levelData.Find(row => row.levelRange.IsInRange(level));
}

public sealed class MorvaskLevelData
{
    public RangedInt levelRange { get; init; }
    /// <summary>From one level of the range to the next.</summary>
    public int xpToLevelUp { get; init; }
    /// <summary>For reaching a level of the range.</summary>
    public PlayerReward[] rewards { get; init; } = [];
}
