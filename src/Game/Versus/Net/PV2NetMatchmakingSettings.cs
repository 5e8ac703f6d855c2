namespace Figwick.Versus;

/// <summary>Whom a ranked search takes for an equal opponent, and how long it looks for one.</summary>
public sealed class PV2NetMatchmakingSettings : Resource
{
    /// <summary>Seconds between two steps of a search.</summary>
    public float searchStepDelay { get; init; } = 2;
    /// <summary>So many seconds a room waits for an opponent.</summary>
    public float timeout { get; init; } = 10;
    /// <summary>Three figures of the party must have it.</summary>
    public int minFigureLevel { get; init; } = 5;
    /// <summary>By how much the strongest figures of both may differ at most.</summary>
    public int maxLevelDisparity { get; init; } = 8;
    public SearchGroup[] searchGroups { get; init; } = [];

    /// <param name="playerCount">How many rooms are in use.</param>
    public SearchGroup? GetSearchGroup(int playerCount) =>
        searchGroups.FirstOrDefault(group => group.playerRange.IsInRange(playerCount)) ?? searchGroups.LastOrDefault();

    public enum FilterType { HighestLevelFig, SkillRating }

    public sealed class SearchGroup
    {
        public RangedInt playerRange { get; init; }
        public SearchStep[] searchSteps { get; init; } = [];
    }

    public sealed class SearchStep
    {
        public FilterType filterType { get; init; }
        /// <summary>How far above or below the player an opponent may be, in figure levels or points of skill.</summary>
        public int intValue1 { get; init; }
    }
}
