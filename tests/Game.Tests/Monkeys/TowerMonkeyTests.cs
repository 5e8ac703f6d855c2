/*
 * Sends several monkeys through the tower in parallel, one for each seed, and gathers their
 * failures. Only when none has failed does it add up what they did, to prove that pawning, feeding
 * and certain pages were reached at all.
 */
using Figwick.Collection;
using Xunit.Abstractions;

namespace Figwick.Game.Tests.Monkeys;

/// <summary><c>-e MONKEY_SEEDS=50</c> sends more monkeys into the tower, and <c>-e MONKEY_SEED=17</c> begins with that seed.</summary>
public sealed class TowerMonkeyTests(ITestOutputHelper output)
{
    const int Deeds = 900, UsualSeeds = 4;

    [Fact]
    public void In_the_tower_nothing_fails_or_locks_and_no_figure_is_pawned_or_fed_twice()
    {
        IEnumerable<int> seeds = Enumerable.Range(RandomHand.Setting("MONKEY_SEED") ?? 0, RandomHand.Setting("MONKEY_SEEDS") ?? UsualSeeds);
        TowerMonkey[] monkeys = [.. seeds.Select(seed => new TowerMonkey(seed))];
        // A monkey that fails yields its message and doesn't stop the others; one that gets
        // through yields null, which OfType drops.
        string[] failures = [.. monkeys.AsParallel().Select(monkey => Record.Exception(() => monkey.Play(Deeds))?.Message).OfType<string>()];
        Assert.True(failures.Length == 0, string.Join("\n\n", failures));

        (int pawned, int fed) = (monkeys.Sum(monkey => monkey.Pawned), monkeys.Sum(monkey => monkey.Fed));
        string[] pages = [.. monkeys.SelectMany(monkey => monkey.PagesSeen).Distinct()];
        output.WriteLine($"Pawned {pawned}, fed {fed}, saw {string.Join(", ", pages)}");
        // If no figure was pawned or fed, the monkeys have checked nothing.
        Assert.True(pawned > 0 && fed > 0);
        // The pages of all monkeys are pooled, so no single one has to find all three.
        Assert.Contains(VorlanTowerController.MOD_CHIP_SCREEN, pages);
        Assert.Contains(VorlanTowerController.ACCESSORIES_VIEW, pages);
        Assert.Contains(VorlanTowerController.AWARDS_VIEW, pages);
    }
}
