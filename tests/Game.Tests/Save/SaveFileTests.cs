using System.Diagnostics;
using Figwick.Save;

namespace Figwick.Game.Tests.Save;

public sealed class SaveFileTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("figwick").FullName;
    GameDriver _game;

    public SaveFileTests() => _game = Start(_folder);

    string Current => Path.Combine(_folder, "saves", "PV2.sav");
    string Backup => Path.Combine(_folder, "saves", "PV2.bak");

    public void Dispose()
    {
        _game.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    static GameDriver Start(string folder) =>
        new(new WorldSettings { Game = [typeof(Player).Assembly], DataFolder = folder }) { FailsOnErrors = false };

    void Restart()
    {
        _game.Dispose();
        _game = Start(_folder);
    }

    void Save(int count)
    {
        SaveUtility.SetInt("count", count);
        SaveUtility.SetString("text", new('x', 1000));
        SaveUtility.Save();
    }

    [Fact]
    public void A_first_start_remembers_what_is_set()
    {
        SaveUtility.SetInt("flag", 5, save: true);
        Assert.Equal(5, SaveUtility.GetInt("flag"));

        Restart();
        Assert.Equal(0, SaveUtility.GetInt("flag"));
        Save(1);
        Restart();
        Assert.Equal(1, SaveUtility.GetInt("count"));
    }

    public static TheoryData<Func<byte[], byte[]>> Damages =>
    [
        file => file[..(file.Length / 2)],
        file => [.. file[..(file.Length / 2)], (byte)'y', .. file[(file.Length / 2 + 1)..]],
        file => new byte[file.Length],
        _ => [],
    ];

    [Theory]
    [MemberData(nameof(Damages))]
    public void A_damaged_save_gives_way_to_the_backup_and_is_kept(Func<byte[], byte[]> damage)
    {
        Save(1);
        Save(2);
        byte[] damaged = damage(File.ReadAllBytes(Current));
        File.WriteAllBytes(Current, damaged);

        Restart();
        Assert.Equal(1, SaveUtility.GetInt("count"));
        Save(3);
        File.Delete(Current);
        Restart();
        Assert.Equal(1, SaveUtility.GetInt("count"));
        Assert.Equal(damaged, File.ReadAllBytes(Current + ".unreadable1"));
    }

    [Fact]
    public void The_game_begins_anew_when_nothing_can_be_read()
    {
        Save(1);
        Save(2);
        File.WriteAllText(Current, "new");
        File.WriteAllText(Backup, "old");

        Restart();
        Assert.Equal(0, SaveUtility.GetInt("count"));
        Save(3);
        Restart();
        Assert.Equal(3, SaveUtility.GetInt("count"));
        Assert.Equal("new", File.ReadAllText(Current + ".unreadable1"));
        Assert.Equal("old", File.ReadAllText(Backup + ".unreadable1"));
    }

    [Fact]
    public void Deleting_all_leaves_the_count_of_resets()
    {
        Save(1);
        Preferences.SetInt("volume", 3);
        Preferences.SetInt("ResetDataNumberLocal", 4);

        SaveUtility.DeleteAll();
        Restart();
        Assert.False(SaveUtility.HasKey("count"));
        Assert.Equal((0, 4), (Preferences.GetInt("volume"), Preferences.GetInt("ResetDataNumberLocal")));
    }

    [Fact]
    public void A_kill_costs_at_most_the_save_under_way() => Parallel.For(1, 13, moment =>
    {
        string folder = Path.Combine(_folder, $"{moment}");
        int found = 0;
        // The second time it begins with what the first kill left behind.
        for (int kill = 0; kill < 2; kill++)
        {
            int finished = SaveUntilKilled(folder, moment) ?? found;
            using GameDriver game = Start(folder);
            found = SaveUtility.GetInt("count");
            Assert.InRange(found, finished, finished + 1);
            Assert.Equal(found == 0 ? null : SavingGame.TextOf(found), SaveUtility.GetString("text"));
        }
    });

    /// <summary>The last save that was finished for sure.</summary>
    static int? SaveUntilKilled(string folder, int moment)
    {
        ProcessStartInfo start = new("dotnet", [typeof(SavingGame).Assembly.Location, "save", folder, $"{moment}"]) { RedirectStandardOutput = true };
        using Process game = Process.Start(start)!;
        string[] saves = game.StandardOutput.ReadToEnd().Split('\n');
        return saves.Length > 1 ? int.Parse(saves[^2]) : null;
    }
}
