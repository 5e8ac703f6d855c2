using System.Collections.Concurrent;
using Figwick.Core;

namespace Figwick.Game.Tests.Battle;

/// <summary>
/// Two real games and the real server. More battles: dotnet test --filter NetBattle -e DUEL_SEEDS=1..1000; one of them again:
/// -e DUEL_SEEDS=417.
/// </summary>
public sealed class NetBattleTests
{
    const int ShownFailures = 3, ShownEvents = 10, ThreadsABattle = 8;

    static readonly RangedInt _seeds = RangedInt.Parse(Environment.GetEnvironmentVariable("DUEL_SEEDS") ?? "1..50");

    [Fact]
    public void Both_players_see_the_same_battle() => PlayAll(_ => NetBattle.Trouble.None);

    [Fact]
    public void When_the_line_is_lost_the_computer_plays_on_and_nothing_is_paid_twice() =>
        PlayAll(seed => (NetBattle.Trouble)(1 + seed % ((int)NetBattle.Trouble.PlayerLeaves)));

    static void PlayAll(Func<int, NetBattle.Trouble> chooseTrouble)
    {
        // Games wait for their server on threads that it needs too. With too few of them lines would look dead.
        ThreadPool.SetMinThreads(ThreadsABattle * Environment.ProcessorCount, ThreadsABattle * Environment.ProcessorCount);
        var failures = new ConcurrentBag<string>();
        Parallel.For(_seeds.minValue, _seeds.maxValue + 1, seed =>
        {
            var battle = new NetBattle(seed, chooseTrouble(seed));
            try
            {
                battle.Play();
            }
            catch (Exception failure)
            {
                string ends = string.Join("\nand\n", battle.Courses.Select(course => string.Join('\n', course.TakeLast(ShownEvents))));
                failures.Add($"DUEL_SEEDS={seed}, {chooseTrouble(seed)}: {failure.Message}\n{ends}");
            }
        });
        Assert.True(failures.IsEmpty, $"{failures.Count} battles failed\n{string.Join("\n\n", failures.Take(ShownFailures))}");
    }
}
