/*
 * Lets pairs of rivals play for five minutes of game time per seed, several pairs in parallel, and
 * gathers their failures to report them together. The battles of all seeds are summed, because a
 * run without any would pass without having tested the ranking.
 */
using System.Collections.Concurrent;

namespace Figwick.Game.Tests.Monkeys;

/// <summary><c>-e MONKEY_SEEDS=50</c> lets more rivals meet, and <c>-e MONKEY_SEED=17</c> begins with that seed.</summary>
public sealed class RivalMonkeyTests
{
    const int UsualSeeds = 4;

    [Fact]
    public void However_two_players_leave_each_other_both_can_go_on_and_each_ranked_battle_counts_once()
    {
        ConcurrentBag<string> failures = [];
        int battles = 0;
        IEnumerable<int> seeds = Enumerable.Range(RandomHand.Setting("MONKEY_SEED") ?? 0, RandomHand.Setting("MONKEY_SEEDS") ?? UsualSeeds);
        Parallel.ForEach(seeds, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, seed =>
        {
            var rivals = new RivalMonkeys(seed);
            if (Record.Exception(() => rivals.Play(TimeSpan.FromMinutes(5))) is { } failure) failures.Add(failure.Message);
            // Added up atomically, since the seeds run on several threads, and also after a
            // failure.
            Interlocked.Add(ref battles, rivals.RankedBattles);
        });
        Assert.True(failures.IsEmpty, string.Join("\n\n", failures));
        Assert.True(battles > 0, "They have never fought");
    }
}
