namespace Figwick.Battle;

/// <summary>An opponent as authored: figures to draw a team from, and what beating it is worth.</summary>
public sealed class BattleConfiguration
{
    public TournamentRoundFigureData[] figures { get; init; } = [];
    // The chances of a team of one, two or three, measured against each other; 0 rules a size out.
    public int teamSizeWeight1 { get; init; } = 50;
    public int teamSizeWeight2 { get; init; } = 50;
    public int teamSizeWeight3 { get; init; } = 50;
    public int equippedAccessoryUID { get; init; } = -1;
    public int xpReward { get; init; }
    public int coinReward { get; init; }
}
