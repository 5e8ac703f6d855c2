/*
 * Kills processes full of running games and checks that no finished save is lost with them. Each
 * group gets a folder per game; rounds then alternate between a child process that plays until it
 * is killed and a look at what the folders hold. CheckSave replays the lines that a game printed
 * to learn which save must be there, and hands its finding on to the next round. After the last
 * round the games are played on from what is left, and failures are gathered so that one group
 * doesn't stop the next.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using Xunit.Abstractions;

namespace Figwick.Game.Tests.Monkeys;

/// <summary>
/// <c>-e MONKEY_KILLS=1000</c> ends more games, all along the story; <c>-e MONKEY_SEED=17</c> begins with that group of them.
/// </summary>
public sealed class MortalMonkeyTests(ITestOutputHelper output)
{
    const int GamesAtOnce = 8, KillsPerGame = 4;

    readonly ConcurrentDictionary<string, int> _places = [];
    int _killed, _inSave;

    [Fact]
    public void A_killed_game_starts_again_with_its_last_save()
    {
        int? kills = RandomHand.Setting("MONKEY_KILLS");
        // A group makes 8 * 4 = 32 kills, so 1000 are rounded up to 32 groups, which is 1024
        // kills. Without the setting there is one group with one round.
        int groups = kills is null ? 1 : (int)Math.Ceiling(kills.Value / (double)(GamesAtOnce * KillsPerGame));
        ConcurrentBag<string> failures = [];
        foreach (int group in Enumerable.Range(RandomHand.Setting("MONKEY_SEED") ?? 0, groups))
        {
            string home = Directory.CreateTempSubdirectory("figwick").FullName;
            string[] folders = [.. Enumerable.Range(0, GamesAtOnce).Select(game => Path.Combine(home, $"{game}"))];
            foreach ((int i, string folder) in folders.Index())
                GameDriver.PutSave(folder, kills is null ? null : StorySaves.For(group * GamesAtOnce + i));
            if (Record.Exception(() => PlayAndKill(folders, group, times: kills is null ? 1 : KillsPerGame)) is { } failure) failures.Add($"Group {group}: {failure.Message}");
            Directory.Delete(home, recursive: true);
        }
        output.WriteLine($"{_killed} killed, {_inSave} of them in a save; "
            + string.Join(", ", _places.OrderBy(one => one.Value).Select(one => $"{one.Key} {one.Value}")));
        Assert.True(failures.IsEmpty, string.Join("\n\n", failures));
    }

    void PlayAndKill(string[] folders, int group, int times)
    {
        Dictionary<string, string> saved = folders.ToDictionary(folder => folder, FindSave);
        for (int kill = 0; kill < times; kill++)
        {
            // Groups never share a seed: group 2 plays 8 to 11, group 3 plays 12 to 15. The seed
            // modulo the number of folders also picks the game that is first to die, here 0 to 3
            // and then 4 to 7.
            ILookup<string, string[]> told = PlayUntilKilled(group * KillsPerGame + kill, folders);
            foreach (string folder in folders) saved[folder] = CheckSave(folder, saved[folder], told[folder]);
        }
        Parallel.ForEach(folders, folder => new Monkey(group) { Folder = folder }.Play(TimeSpan.FromSeconds(10)));
    }

    /// <summary>The save that is there, which is the last one that was finished, or the one that was under way.</summary>
    string CheckSave(string folder, string saved, IEnumerable<string[]> told)
    {
        (string? underWay, string place) = (null, "nowhere");
        // The lines come in the order in which they were printed, so a save that is still under
        // way after the last one was cut off by the kill.
        foreach (string[] line in told)
            switch (line[1])
            {
                case MortalMonkey.Enters: place = line[2]; break;
                case MortalMonkey.Begins: underWay = line[2]; break;
                case MortalMonkey.Finishes: (saved, underWay) = (line[2], null); break;
            }
        _killed++;
        if (underWay is not null) _inSave++;
        _places.AddOrUpdate(place, 1, (_, count) => count + 1);

        string found = FindSave(folder);
        Assert.True(found == saved || found == underWay, $"A kill in {place} has cost a save that was finished");
        return found;
    }

    static string FindSave(string folder)
    {
        using var world = new World(new WorldSettings { DataFolder = folder });
        return MortalMonkey.Fingerprint();
    }

    /// <summary>What it told of each folder.</summary>
    static ILookup<string, string[]> PlayUntilKilled(int seed, string[] folders)
    {
        ProcessStartInfo start = new("dotnet", [typeof(MortalMonkey).Assembly.Location, "play", $"{seed}", .. folders]) { RedirectStandardOutput = true };
        // It doesn't live long enough for anything that pays later.
        (start.Environment["DOTNET_gcServer"], start.Environment["DOTNET_GCgen0size"]) = ("0", "0x8000000");
        using Process games = Process.Start(start)!;
        // This returns when the pipe closes, which the end of the process brings about, so nothing
        // else has to wait for it.
        string all = games.StandardOutput.ReadToEnd();
        string[][] told = [.. all.Split('\n').Select(line => line.Split('|')).Where(line => line.Length == 3)];
        Assert.True(told.Any(line => line[1] == MortalMonkey.Dies), $"A game has failed before it was killed:\n{all}");
        return told.ToLookup(line => line[0]);
    }
}
