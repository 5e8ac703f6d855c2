namespace Figwick.Game.Tests.Story;

/// <summary>Does the mission of each day until the egg is earned.</summary>
sealed class EarlyRising(StoryPlayer hands) : Pastime
{
    public override IEnumerable<string> Goals =>
        Missing("PV2_BROADSHEEN").Select(egg => $"{egg} {Player.playerStats.numDailyMissionsCompleted}");

    public override IEnumerable<Errand> Errands => Goals.Any() ? hands.DailySteps() : [];
}
