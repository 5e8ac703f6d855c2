/*
 * Plays seeded battles of the computer against itself, a batch in parallel at a time, and gathers
 * the names of what acted in them. Without SEEDS in the environment, batches follow each other
 * from seed 1 until each expected name has turned up often enough or the limit is reached. With
 * SEEDS, just that range is played and no coverage is asked for.
 */
using System.Collections.Concurrent;
using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

/// <summary>
/// Catches what nobody has thought of. More battles: dotnet test --filter RandomBattle -e SEEDS=1..5000; one of them again:
/// -e SEEDS=417.
/// </summary>
public sealed class RandomBattleTests
{
    const int BattlesAtOnce = 50, MostBattles = 1000, EnoughUses = 3;
    /// <summary>One battle in so many is fought again, and must take the same course.</summary>
    const int Repeated = 5;
    const int ShownFailures = 3, ShownEvents = 10;

    /// <summary>
    /// Battles on several threads add to it, and it is kept from batch to batch, so the counts add
    /// up.
    /// </summary>
    readonly ConcurrentBag<string> _uses = [];

    [Fact]
    public void The_computer_fights_itself_until_everybody_has_done_everything()
    {
        if (Environment.GetEnvironmentVariable("SEEDS") is { } wanted)
        {
            RangedInt seeds = RangedInt.Parse(wanted);
            PlayAll(seeds.minValue, seeds.maxValue);
            return;
        }
        List<string> everything =
        [
            .. BattleUses.ReadTables(), .. RandomBattle.Rules.Select(rule => rule.ToString()),
            nameof(CoinPickup), RandomBattle.WentHome, RandomBattle.MetTheBoss,
        ];
        List<string> missing = everything;
        for (int played = 0; missing.Count > 0; played += BattlesAtOnce)
        {
            // Checked before each batch: the last one allowed starts at 950 played and covers
            // seeds 951 to 1000.
            Assert.True(played < MostBattles, $"Hardly ever used: {string.Join(", ", missing)}");
            PlayAll(played + 1, played + BattlesAtOnce);
            Dictionary<string, int> uses = _uses.CountBy(name => name).ToDictionary();
            missing = everything.FindAll(name => uses.GetValueOrDefault(name) < EnoughUses);
        }
    }

    void PlayAll(int first, int last)
    {
        var failures = new ConcurrentBag<string>();
        // Parallel.For leaves out its upper end, hence the one added.
        Parallel.For(first, last + 1, seed =>
        {
            var battle = new RandomBattle(seed);
            try
            {
                battle.Play();
                // Comes before the uses are counted, so a battle that takes another course the
                // second time adds none.
                if (seed % Repeated == 0) AssertSameCourse(battle, new(seed));
                foreach (string name in battle.Uses) _uses.Add(name);
            }
            catch (Exception failure)
            {
                failures.Add($"SEEDS={seed}: {failure.Message}\n{string.Join('\n', battle.Course.TakeLast(ShownEvents))}");
            }
        });
        Assert.True(failures.IsEmpty, $"{failures.Count} of {last - first + 1} battles failed\n{string.Join("\n\n", failures.Take(ShownFailures))}");
    }

    static void AssertSameCourse(RandomBattle battle, RandomBattle again)
    {
        again.Play();
        Assert.Equal(battle.Course, again.Course);
    }
}
