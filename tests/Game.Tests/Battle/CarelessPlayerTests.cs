using Figwick.Balance;

namespace Figwick.Game.Tests.Battle;

/// <summary>Choices matter. This only notices when they no longer do; tests/Balance tells what each of them is worth.</summary>
public sealed class CarelessPlayerTests
{
    const int Fights = 30;

    [Fact]
    public void Whoever_taps_all_that_lights_up_beats_the_easy_team() =>
        Assert.InRange(Victories(Habits.Careless, "OpponentEasy"), Fights - 2, Fights);

    [Fact]
    public void Whoever_taps_all_that_lights_up_loses_to_the_hard_team() =>
        Assert.InRange(Victories(Habits.Careless, "OpponentHard"), 0, Fights / 3);

    [Fact]
    public void Whoever_thinks_beats_the_hard_team_even_without_tofu() =>
        Assert.InRange(Victories(Habits.Thinking & ~Habits.Collects, "OpponentHard"), Fights / 2, Fights);

    /// <summary>How many fights these habits win with the team that every player has at first.</summary>
    static int Victories(Habits habits, string rival) =>
        Fight.PlayMany(Fights, habits, () => Matches.InTheStreet(rival, level: 1)).Count(fight => fight.IsWon);
}
