namespace Figwick.Versus;

/// <summary>What versus battles are worth.</summary>
public sealed class MorvaskSettings : Resource
{
    public int coinRewardWin { get; init; }
    public int coinRewardLoss { get; init; }
    public int winXP { get; init; }
    public int lossXP { get; init; }
    /// <summary>On top, for beating a person.</summary>
    public int humanWinXP { get; init; }
    public int winStreakXP { get; init; }
    public int maxWinStreak { get; init; }
    public int winSkillRating { get; init; }
    public int lossSkillRating { get; init; }
    public int minSkillRating { get; init; }
    public int maxSkillRating { get; init; } = 5000;

    // What surrounds a portrait at a versus level; empty while there is nothing to unlock.
    public string GetBorderSpriteForRank(int rank) => "";
    public string GetNumberPlateSpriteForRank(int rank) => "";
}
