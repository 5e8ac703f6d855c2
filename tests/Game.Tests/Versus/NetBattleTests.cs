using System.Collections.Concurrent;
using Figwick.Battle;
using Figwick.Core;
using Figwick.Game.Tests.Battle;
using Xunit.Abstractions;

namespace Figwick.Game.Tests.Versus;

/// <summary>
/// Two real games and the real server. More battles: dotnet test --filter NetBattle -e DUEL_SEEDS=1..1000; one of them again:
/// -e DUEL_SEEDS=417.
/// </summary>
public sealed class NetBattleTests(ITestOutputHelper output)
{
    /// <summary>Of some 240 things a few rare ones may stay out of so few battles.</summary>
    const int MostMissing = 15;
    const int ShownFailures = 3, ShownEvents = 10;

    /// <summary>The boss's decoys fight for nobody else, and no rule holds.</summary>
    static readonly string[] _neverAmongPlayers = ["Dodore Zud", "ABIL_TIMBER", nameof(CharacterAbilityBlocker)];

    static readonly string? _wantedSeeds = Environment.GetEnvironmentVariable("DUEL_SEEDS");
    static readonly RangedInt _seeds = RangedInt.Parse(_wantedSeeds ?? "1..50");

    [Fact]
    public void Both_players_see_the_same_battle()
    {
        HashSet<string> uses = PlayAll(seed => seed % 3 == 0 ? NetBattle.Trouble.Freeze : NetBattle.Trouble.None);
        string[] missing = [.. BattleUses.ReadTables().Except(uses).Except(_neverAmongPlayers)];
        string list = $"{missing.Length} things took part in no battle: {string.Join(", ", missing)}";
        output.WriteLine(list);
        Assert.True(_wantedSeeds is not null || missing.Length <= MostMissing, list);
    }

    [Fact]
    public void A_refusal_leaves_alone_what_is_agreed_on_next()
    {
        List<int> seeds = new NetBattle(seed: 1).KindleAfterRefusal();
        Assert.Equal(2, seeds.Count);
        Assert.Equal(seeds[0], seeds[1]);
    }

    [Fact]
    public void Both_see_the_same_charge_whatever_batteries_bring_it_and_whoever_pauses() =>
        Assert.All(new NetBattle(seed: 1).RunDownInPause(), static percents => Assert.InRange(percents, 0, 2));

    [Fact]
    public void Batteries_that_one_machine_sees_arrive_later_count_once() =>
        Assert.All(Enumerable.Range(1, 6), static seed => Assert.InRange(new NetBattle(seed).ClickUntilItWorks(), 0, 2));

    [Fact]
    public void When_the_other_player_is_gone_the_computer_plays_on_and_nothing_is_paid_twice()
    {
        HashSet<string> uses = PlayAll(seed => (NetBattle.Trouble)(1 + seed % (int)NetBattle.Trouble.Refusals));
        Assert.True(_wantedSeeds is not null || uses.Contains(NetBattle.WonAlone));
    }

    [Theory, InlineData("pause"), InlineData("ability"), InlineData("wheel")]
    public void Nobody_stops_the_time_of_another_person_but_the_computer_that_plays_on_waits(string how)
    {
        // In this one the first player has a team to choose from.
        (double together, double alone) = new NetBattle(seed: 4).StopTime(how);
        Assert.Equal((1, 0), (Math.Round(together, 1), Math.Round(alone, 1)));
    }

    [Theory]
    [InlineData(NetBattle.Trouble.Cut, 1)]
    [InlineData(NetBattle.Trouble.Silence, 1)]
    [InlineData(NetBattle.Trouble.ServerStops, 2)]
    public void Only_who_has_lost_their_own_line_reads_so(object trouble, int unlucky)
    {
        string[] notices = new NetBattle(seed: 1, (NetBattle.Trouble)trouble).ReadNotices();
        Assert.Equal(unlucky, notices.Count(static notice => notice == "The connection to the server is lost.\nThe computer plays on!"));
        Assert.Equal(2 - unlucky, notices.Count(static notice => notice.EndsWith(" can't be reached any more.\nThe computer plays on!")));
    }

    /// <summary>Gives the names of all that has taken part.</summary>
    static HashSet<string> PlayAll(Func<int, NetBattle.Trouble> chooseTrouble)
    {
        ConcurrentBag<string> failures = [], uses = [];
        // More at a time would keep the server waiting until it takes players for strangers.
        var atATime = new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount };
        Parallel.For(_seeds.minValue, _seeds.maxValue + 1, atATime, seed =>
        {
            var battle = new NetBattle(seed, chooseTrouble(seed));
            try
            {
                battle.Play();
                foreach (string name in battle.Uses) uses.Add(name);
            }
            catch (Exception failure)
            {
                string ends = string.Join("\nand\n", battle.Courses.Select(course => string.Join('\n', course.TakeLast(ShownEvents))));
                failures.Add($"DUEL_SEEDS={seed}, {chooseTrouble(seed)}: {failure.Message}\n{ends}");
            }
        });
        Assert.True(failures.IsEmpty, $"{failures.Count} battles failed\n{string.Join("\n\n", failures.Take(ShownFailures))}");
        return [.. uses];
    }
}
