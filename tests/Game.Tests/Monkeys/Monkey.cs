using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Modes;
using Figwick.Save;
using Figwick.Services;
using Figwick.Ui;

namespace Figwick.Game.Tests.Monkeys;

/// <summary>
/// Plays the real game without knowing it, from the program's start on: it finds what can be tapped by itself, so a new screen needs
/// nothing but a way to it. It fails on an error in the log, on a screen with no way out, and on a restart that has less than was last
/// saved.
/// </summary>
sealed partial class Monkey(int seed) : RandomHand(seed)
{
    /// <summary>Seconds in one scene, after which it has no way out.</summary>
    const double LongestStay = 1200;
    /// <summary>A city needs no way out: a visit also ends when the hero stands free in the street after so many seconds.</summary>
    const double Stroll = 60;
    const double LongestPatience = 80, ChanceToRestart = 0.08;

    /// <summary>
    /// The paths of what has led out of a scene, and of what has stopped time. Shunning them for a while is how it gets to the end
    /// of a battle.
    /// </summary>
    readonly HashSet<string> _exits = [], _brakes = [];
    /// <summary>In whichever run: one that saves nothing must not lose anything either.</summary>
    Holdings? _lastSaved;
    double _earlierSeconds, _patientUntil;
    bool _fightsItOut;

    /// <summary>Where each start of the game begins.</summary>
    public Func<string> FirstScene { get; init; } = () => ConsentGate.SceneName;
    /// <summary>Makes the player whom it plays, before the first start.</summary>
    public Action<System.Random>? Prepare { get; init; }

    /// <summary>Gives the player what no save keeps, before each start.</summary>
    public Action<System.Random>? Supply { get; init; }
    /// <summary>The names of all that it has tapped, and how often.</summary>
    public Dictionary<string, int> Tapped { get; } = [];

    /// <summary>The scenes that it has been in, and how often.</summary>
    public Dictionary<string, int> Visited { get; } = [];

    protected override double Now => _earlierSeconds + base.Now;
    bool IsPatient => Now < _patientUntil || _fightsItOut && BattleController.instance is { battleEnded: false };

    public void Play(TimeSpan time) => PlayGame(() =>
    {
        Prepare?.Invoke(Dice);
        Start();
        while (Now < time.TotalSeconds) Visit();
        Restart();
    });

    // Whether the monkey closes the game in this scene is decided on entering. If it could do so at any time, it would escape from every
    // dead end before noticing it.
    void Visit()
    {
        (int visit, double start) = (Game.ScenesEntered, Now);
        (_patientUntil, _fightsItOut) = (start + (Chance(0.8) ? Seconds(LongestPatience) : 0), Chance(0.7));
        double closesAt = Chance(ChanceToRestart) ? start + Seconds(180) * Dice.NextDouble() : double.PositiveInfinity;
        Visited[Scenes.ActiveName] = Visited.GetValueOrDefault(Scenes.ActiveName) + 1;
        if (CityController.instance) CheckNothingCameAlong();
        Game.ChoosePace();
        while (Game.ScenesEntered == visit)
        {
            if (Now >= closesAt)
            {
                Restart();
                return;
            }
            if (Now - start > Stroll && closesAt is double.PositiveInfinity && IsFreeInCity) return;
            if (Now - start > LongestStay) throw new GameFailure("There is no way out");
            Act();
            CheckWhatMustEnd();
        }
    }

    static void CheckNothingCameAlong()
    {
        if (TournamentTracker.activeTournament is not null) throw new GameFailure("A tournament has come along into the city");
        if (ChallengeModeManager.isChallengeModeActive) throw new GameFailure("A rule has come along into the city");
        if (Player.instance.characters.Exists(figure => figure.isDead)) throw new GameFailure("A figure has come to the city fallen");
    }

    void Restart()
    {
        Note("restarts");
        _earlierSeconds = Now;
        ForgetWhatMustEnd();
        MonkeyDriver last = Game;
        // In a battle the figures are not themselves, and what a fight has brought so far isn't kept.
        bool keepsAll = last.LastSaved is not null && BattleController.instance == null;
        last.World.Quit();
        Holdings? atClosing = keepsAll ? Holdings.OfPlayer() : null;
        last.Dispose();
        Game = new(last.World.Settings.DataFolder, Dice, Starting);
        Game.SetDate(last.World.Clock.LocalNow);
        _lastSaved = atClosing ?? last.LastSaved ?? _lastSaved;
        if (_lastSaved?.FindLoss(Holdings.OfPlayer()) is { } loss) throw new GameFailure($"The restart has lost {loss}");
        Start();
    }

    void Start()
    {
        Supply?.Invoke(Dice);
        // From anywhere the monkey may find its way to the title's legal pages, which need this prefab.
        string scene = FirstScene();
        if (scene != ConsentGate.SceneName) Resources.Load<SceneObject>("Prefabs/Services/ConsentGate")!.Copy();
        Game.Load(scene);
    }

    float Seconds(double atMost) => (float)(Dice.NextDouble() * atMost);
}
