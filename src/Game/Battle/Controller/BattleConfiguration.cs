namespace Figwick.Battle;

/// <summary>An opponent as authored: figures to draw a team from, and what beating it is worth.</summary>
public sealed class BattleConfiguration
{
    public TournamentRoundFigureData[] figures { get; init; } = [];
    // The chances of a team of one, two or three, measured against each other; 0 rules a size out.
    public int teamSizeWeight1 { get; init; } = 50;
    public int teamSizeWeight2 { get; init; } = 50;
    public int teamSizeWeight3 { get; init; } = 50;
    [NameOf(Named.Accessory)] public int equippedAccessoryUID { get; init; } = -1;
    public int xpReward { get; init; }
    public int coinReward { get; init; }

    /// <summary>No figure twice, so the team may be smaller than the dice say.</summary>
    public TournamentRoundFigureData[] DrawTeam()
    {
        List<TournamentRoundFigureData> left = [.. figures];
        var team = new TournamentRoundFigureData[Math.Min(DrawTeamSize(), left.Count)];
        for (int i = 0; i < team.Length; i++)
        {
            int drawn = Random.Range(0, left.Count);
            team[i] = WithStats(left[drawn]);
            left.RemoveAt(drawn);
        }
        return team;
    }

    internal static TournamentRoundFigureData WithStats(TournamentRoundFigureData figure) =>
        figure.WithStats(figure.characterUID * 32 + figure.level);

    int DrawTeamSize()
    {
        (int Size, int Weight)[] sizes = [(1, teamSizeWeight1), (2, teamSizeWeight2), (3, teamSizeWeight3)];
        return sizes.PickByWeight(one => Math.Max(0, one.Weight)) is { Weight: > 0 } drawn ? drawn.Size : sizes[^1].Size;
    }
}
