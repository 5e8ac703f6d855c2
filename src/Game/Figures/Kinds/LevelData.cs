namespace Figwick.Figures;

/// <summary>One level of a <see cref="LevelTable"/>.</summary>
public sealed class LevelData
{
    public int level { get; init; } = 1;
    // Both count from the very start: the experience at which this level begins, and the next one.
    public int xpStart { get; init; }
    public int xpToNextLevel { get; init; } = 100;
    public List<LevelUpReward> rewards { get; init; } = [];
    /// <summary>Offers stat upgrades, unless one of the rewards is forced.</summary>
    public bool fillWithStats { get; init; } = true;
}
