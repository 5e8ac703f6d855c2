using System.Reflection;
using System.Runtime.CompilerServices;

namespace Figwick.Engine;

/// <summary>
/// Plays the real game without window, sound or waiting, for tests: steps its time, taps what a player taps, and fails as
/// soon as the game logs an error.
/// </summary>
public partial class GameDriver : IDisposable
{
    const int ShownLogLines = 20;
    static readonly DateTime _firstDay = new(2030, 6, 3, 12, 0, 0);

    readonly string? _ownFolder;
    readonly List<LogLine> _errors = [];

    /// <summary>
    /// A fresh player on a fresh machine, with the same dice, ticks and date each time; the assemblies are those whose classes
    /// content may name.
    /// </summary>
    public GameDriver(params IReadOnlyList<Assembly> game)
        : this(new WorldSettings { Game = game, DataFolder = Directory.CreateTempSubdirectory("figwick").FullName }) =>
        _ownFolder = World.Settings.DataFolder;

    public GameDriver(WorldSettings settings)
    {
        World = new World(settings);
        Seed(1);
        SetTicks(1);
        SetDate(_firstDay);
        // Otherwise the game would speak the language of the tester's machine.
        if (!Preferences.HasKey(Texts.LanguagePreference)) Preferences.SetString(Texts.LanguagePreference, nameof(Language.EN));
        WatchTheWeb();
        Log.Written += line =>
        {
            if (line.Level >= LogLevel.Error) _errors.Add(line);
        };
    }

    public World World { get; }

    /// <summary>In seconds.</summary>
    protected virtual double FrameTime => 1 / 60.0;

    /// <summary>Off in a test that wants to see the game report an error.</summary>
    public bool FailsOnErrors { get; set; } = true;

    /// <summary>Begins with any scene, or goes on to it; it has had its first frame when the call returns.</summary>
    public void Load(string scene)
    {
        World.Activate();
        Scenes.Load(scene);
        // The first scene of all is there at once, a later one at the end of a frame.
        Step(World.Clock.Frame == 0 ? 1 : 2);
    }

    /// <summary>From now on the game finds the content of <paramref name="standIn"/> under the scene's name.</summary>
    public void Replace(string scene, string standIn) => World.Resources.SceneStandIns[scene] = standIn;

    public void Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
        {
            AwaitAnswers();
            PlayFrame();
            FailOnErrors();
        }
    }

    public void Run(float seconds) => Step((int)MathF.Round(seconds / (float)FrameTime));

    /// <summary>Fails when it takes longer than <paramref name="atMost"/> seconds.</summary>
    public void RunUntil(Func<bool> isMet, float atMost = 10, [CallerArgumentExpression(nameof(isMet))] string what = "")
    {
        World.Activate();
        double end = World.Clock.RealNow + atMost;
        while (!isMet())
        {
            if (World.Clock.RealNow >= end) throw Failure($"Not within {atMost} s: {what}");
            Step();
        }
    }

    /// <summary>As if the player had turned to another program, for a frame at least, and come back.</summary>
    public void Minimize(float seconds = 0)
    {
        World.Input.CancelPointer();
        World.IsMinimized = true;
        Step();
        Run(seconds);
        World.IsMinimized = false;
        World.GainFocus();
    }

    /// <summary>The picture's size in pixels.</summary>
    public void Resize(int width, int height)
    {
        World.Screen.Resize(width, height);
        World.Screen.IsLandscape = width > height;
    }

    public void SetDate(DateTime localNow) => World.Clock.SetDate(localNow);
    public void SetTicks(int ticks) => World.Clock.SetTicks(ticks);
    public void Seed(int seed) => World.Dice.Seed(seed);

    protected virtual void PlayFrame() => World.Step(FrameTime);

    public virtual void Dispose()
    {
        World.Dispose();
        if (_ownFolder is not null) Directory.Delete(_ownFolder, recursive: true);
        FailOnErrors();
    }

    void FailOnErrors()
    {
        if (!FailsOnErrors || _errors.Count == 0) return;
        string errors = string.Join('\n', _errors);
        _errors.Clear();
        throw new GameFailure($"The game logged in frame {World.Clock.Frame}:\n{errors}");
    }

    GameFailure Failure(string message)
    {
        string last = string.Join('\n', World.LogLines.TakeLast(ShownLogLines));
        return new($"{message}\nscene \"{World.Scenes.Active.Name}\", frame {World.Clock.Frame}, the log's last lines:\n{last}");
    }
}
