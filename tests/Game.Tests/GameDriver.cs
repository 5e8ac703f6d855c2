using System.Reflection;
using Figwick.Core;
using Figwick.Game.Tests.Labels;
using Figwick.Save;
using Figwick.Tutorial;

namespace Figwick.Game.Tests;

/// <summary>
/// The game as most tests want it: its player has the intro and the first hour's lessons behind them, and owns three figures.
/// </summary>
public class GameDriver : Engine.GameDriver
{
    /// <summary>The triggers of those that stand in their scenes, and not in "Data/Tutorials".</summary>
    public static readonly IReadOnlyList<string> LessonsInScenes = ["tutorialTofu", "tutorialSquadFull"];

    /// <summary>In seconds. All that can be done in one game takes half of it.</summary>
    const double LongestWait = 8 * 3600;

    static readonly Lazy<byte[]> _save = new(MakeSave);

    double _lastProgress;

    public GameDriver(params IReadOnlyList<Assembly> game) : base(game) => Begin(isNewPlayer: false);

    /// <param name="isNewPlayer">For tests of intro and lessons.</param>
    public GameDriver(bool isNewPlayer) : base(typeof(Player).Assembly) => Begin(isNewPlayer);

    /// <inheritdoc cref="GameDriver(bool)"/>
    public GameDriver(WorldSettings settings, bool isNewPlayer = false) : base(settings) => Begin(isNewPlayer);

    /// <summary>Completes the lessons that come after the first hour, each when first it matters.</summary>
    public static void PassLaterLessons()
    {
        foreach (Figwick.Tutorial.Tutorial lesson in Resources.LoadAll<Figwick.Tutorial.Tutorial>("Data/Tutorials"))
            lesson.CompleteTutorial();
        foreach (string lesson in LessonsInScenes) Player.instance.SetTrigger(lesson);
    }

    public static string SaveIn(string dataFolder) => Path.Combine(dataFolder, "saves", "PV2.sav");

    /// <summary>The next game in that folder goes on from there.</summary>
    /// <param name="save">Most tests' player, if none is given.</param>
    public static void PutSave(string dataFolder, byte[]? save = null)
    {
        string file = SaveIn(dataFolder);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, save ?? _save.Value);
    }

    /// <summary>The test has got on, and may take as long again.</summary>
    public void NoteProgress() => _lastProgress = World.Clock.RealNow;

    static byte[] MakeSave()
    {
        using var game = new Engine.GameDriver(typeof(Player).Assembly);
        Player player = Player.instance;
        foreach (int uid in new[] { 0, 1, 4 })
        {
            player.AddCharacter(GameManager.instance.characterDatabase.GetCharacter(uid)!);
            player.AcquireCharacter(uid);
            player.activeParty.Add(player.characters[^1]);
        }
        CoreGameTutorial.PassFirstHour();
        PassLaterLessons();
        // What comes next is for the tests that are about it.
        player.activeMissions.Clear();
        player.SetCurrentDailyMission(null);
        player.Save();
        return File.ReadAllBytes(SaveIn(game.World.Settings.DataFolder));
    }

    protected override void PlayFrame()
    {
        Assert.True(World.Clock.RealNow - _lastProgress < LongestWait, "The test waits for something that never comes");
        base.PlayFrame();
    }

    void Begin(bool isNewPlayer)
    {
        LabelWatch.Follow(World);
        if (!isNewPlayer) TakeSave();
    }

    void TakeSave()
    {
        string folder = World.Settings.DataFolder;
        if (World.Settings.Game.Count == 0 || Directory.Exists(Path.GetDirectoryName(SaveIn(folder)))) return;
        PutSave(folder);
        World.Activate();
    }
}
