namespace Figwick.Versus;

/// <summary>What versus battles are worth.</summary>
public sealed class MorvaskSettings : Resource
{
    public int winStreakXP { get; init; }
    public int maxWinStreak { get; init; }
    public int lossSkillRating { get; init; }
    public int minSkillRating { get; init; }
    public int maxSkillRating { get; init; } = 5000;
}
