using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Save;
using Figwick.Services;
using Figwick.Story;
using Figwick.Tutorial;

namespace Figwick.Game.Tests.Story;

/// <summary>
/// Plays every mission of the content from a new game. It knows none of them: it looks at what is open and at what stands in the
/// street, walks there and taps. Only its battles are unfair, and in a shop it finds the coins that it lacks.
/// </summary>
sealed partial class StoryPlayer(Action<string> note) : IDisposable
{
    /// <summary>Errands and waits in a row that may bring nothing: mail takes a few days, and there is much to look at.</summary>
    const int MostInVain = 60;
    const int Purse = 1000;
    const float LongestFirstHour = 3600;

    /// <summary>Errands of pastimes that have led nowhere since the last that did.</summary>
    readonly HashSet<string> _fruitless = [];
    readonly Ledger _ledger = new();
    Driver _game;
    CityController? _sweptCity;
    readonly List<string> _errands = [];
    string _progress = "";
    int _starts, _daysGoneBy, _inVain;

    /// <summary>The data folder with which it plays on, and which it deletes in the end. Without one it plays from the beginning.</summary>
    public string Folder { get => field ??= Directory.CreateTempSubdirectory("figwick").FullName; init; }
    /// <summary>Is given the save after each time that the game was closed, and the story mission that was open, or -1.</summary>
    public Action<int, byte[]>? Closed { get; init; }
    /// <summary>It closes the game in the very frame in which a mission is given, advances or ends, whatever is on the screen.</summary>
    public bool QuitsAtEachStep { get; init; }
    public bool PutsTheStoryOff { get; init; }
    public bool LeavesSideMissions { get; init; }
    /// <summary>The seed of the dice.</summary>
    public int Seed { get; init; }
    /// <summary>The city that is chosen where the story forks.</summary>
    public CityName FirstAbroad { get; init; } = CityName.Duskeron;
    public string ContentFolder { get; init; } = new WorldSettings().ContentFolder;

    public string LastErrands => $"Its player's last errands: {string.Join("; ", _errands.TakeLast(5))}";

    static Player Player => Player.instance;
    static CityController City => CityController.instance!;
    static CommunicatorDatabase Communications => GameManager.instance.communicatorDatabase;
    static Mission? StoryMission => Communications.GetAllMissions(MissionType.Story).FirstOrDefault(IsGiven);
    bool HasMoreToDo => Unfinished.Any(mission => !LeavesSideMissions || mission.type == MissionType.Story) || Goals.Any();
    IEnumerable<Mission> Unfinished => Communications.missions.Where(mission => !Player.HasMissionCompleted(mission.uid) && !IsOnOtherPathOnly(mission));
    static IEnumerable<string> UnheardClosingTalks => Communications.GetAllMissions(MissionType.Story)
        .Select(mission => mission.completionConvo).OfType<Conversation>()
        .Where(talk => !Player.IsConversationPlayed(talk)).Select(talk => talk.Name);

    public HashSet<string> Warnings { get; } = [];

    public void PlayAll()
    {
        while (true)
        {
            try
            {
                Start();
                while (HasMoreToDo) RunNextErrand();
                if (!LeavesSideMissions) Assert.Empty(UnheardClosingTalks);
                foreach (string line in _logbook.Print()) note(line);
                note($"{Communications.missions.Count} missions, {_starts} starts; ends with {Player.currency} coins on day {Player.currentDay}");
                return;
            }
            catch (Quit)
            {
                // The victory itself may have been the step.
                if (_battleStart is not null && BattleController.instance is { battleEnded: true } battle) NoteResult(battle);
                int mission = StoryMission?.uid ?? -1;
                _game.Dispose();
                Closed?.Invoke(mission, File.ReadAllBytes(GameDriver.SaveIn(Folder)));
            }
        }
    }

    /// <summary>Plays on with whatever somebody else has left behind, until so many more story missions are completed, or all.</summary>
    public void GoOn(int storyMissions)
    {
        _daysGoneBy = 1;
        Start();
        // They may have spent what a mission asks for, and can always earn more.
        if (!EarnsAll) Run(new("find a purse", () => Player.AddCurrency(Purse), BringsGifts: true));
        int last = GameManager.instance.storyMissionPaths.duskeronPath[^1];
        for (int goal = CountStoryMissions() + storyMissions; CountStoryMissions() < goal && !Player.HasMissionCompleted(last);) RunNextErrand();

        static int CountStoryMissions() => Communications.GetAllMissions(MissionType.Story).Count(mission => Player.HasMissionCompleted(mission.uid));
    }

    /// <summary>Beats a friend in another run of the game, but with the same save. Then the player is back in the street.</summary>
    public void BeatFriend()
    {
        GatherParty([]);
        _game.World.Quit();
        _game.Dispose();
        FriendlyMatch.Win(Folder);
        _ledger.ExpectsGifts = true;
        Start();
    }

    public void Dispose()
    {
        _game?.Dispose();
        Directory.Delete(Folder, recursive: true);
    }

    void Start()
    {
        _game = new(ContentFolder, Folder, Watch);
        _game.Seed(Seed + ++_starts);
        Log.Written += line =>
        {
            if (line.Level == LogLevel.Warning) Warnings.Add($"{line}");
        };
        PassDate(0);
        (_fightsFor, _hand, _battleStart, _isPractising) = (null, null, null, false);
        _ledger.ExpectsGifts |= EarnsAll;
        if (DoesEverything && _starts == 1) PlayIntro();
        _ledger.CheckRestart();
        if (!DoesEverything) PassIntro();
        else if (_starts > 1) ComeBack();
        _game.RunUntil(() =>
        {
            if (CoreGameTutorial.IsTutorialStepComplete(CoreGameTutorial.Step.CityTutorialAfterMap)) return true;
            _game.DoWhatIsShown();
            return false;
        }, LongestFirstHour);
        Settle();
    }

    void PlayIntro()
    {
        _game.Load(ConsentGate.SceneName);
        _game.TapWhenThere("Accept");
        _game.WaitForTitle();
        _game.Tap("Go");
        _game.SkipFilm();
        _game.FightAsTaught();
        _game.SkipFilm();
        _game.ChooseHero(CityCharacterType.Kolvira);
        _game.WaitForCity();
    }

    void ComeBack()
    {
        _game.Load(ConsentGate.SceneName);
        _game.LeaveTitle();
    }

    void PassIntro()
    {
        // The film before all this would come where the story shows the title.
        Player.SetTrigger(NewGameIntroController.PlayedTrigger);
        if (IsFoolishAt is null) GameDriver.PassLaterLessons();
        string? leftIn = SaveUtility.GetString(CityController.SceneKey);
        _game.Load(string.IsNullOrEmpty(leftIn) ? GameManager.instance.gameSettings.citySceneName : leftIn);
    }

    void RunNextErrand()
    {
        Errand? here = (_practice > 0 && IsFoolishAt is not null ? Preparations() : Errands()).FirstOrDefault();
        if (here is null && SearchElsewhere() is { } journey)
        {
            string left = Scenes.ActiveName;
            Run(journey);
            Assert.True(Scenes.ActiveName != left || _price > 0, $"\"{journey.What}\" doesn't lead out of {left}");
            return;
        }
        Errand errand = here ?? new("wait", WaitHalfADay);
        Assert.True(++_inVain <= MostInVain,
            $"A dead end, last at \"{errand.What}\". Open: {NamesOf(Unfinished.Where(IsGiven))}. "
            + $"Never given: {NamesOf(Unfinished.Where(mission => !IsGiven(mission)))}. Beside them: {string.Join(", ", Goals)}");
        _searched.Clear();
        string goals = string.Join(' ', Goals);
        Assert.True(MinutesSinceFolly < LongestRecovery, "Whoever has thrown everything away is stuck for hours");
        int coins = Player.currency;
        Run(errand);
        if (EarnsAll && Player.currency > coins) _inVain = 0;
        if (goals == string.Join(' ', Goals)) _fruitless.Add(errand.What);
        else
        {
            _fruitless.Clear();
            _inVain = 0;
        }
    }

    void Run(Errand errand)
    {
        note(errand.What);
        _errands.Add(errand.What);
        _fightsFor = null;
        _ledger.ExpectsGifts = errand.BringsGifts || EarnsAll;
        errand.Run();
        Settle();
        LookForTheWay();
        _ledger.ExpectsGifts = EarnsAll;
    }

    void Watch()
    {
        NoteWhatIsSeen();
        _logbook.NoteTime(Driver.Frame);
        _ledger.CheckFrame();
        LeaveCoinsAlone();
        string progress = string.Join(' ', Player.activeMissions.Select(record =>
            $"{record.uid}:{record.currentAmount + record.configBattleCounts.Sum()}:{record.completed}"));
        if (progress == _progress) return;
        (_progress, _inVain) = (progress, 0);
        _game.NoteProgress();
        if (QuitsAtEachStep) throw new Quit();
    }

    /// <summary>Picked up on the way, they would muddle the ledger.</summary>
    void LeaveCoinsAlone()
    {
        if (EarnsAll || CityController.instance is not { } city || ReferenceEquals(city, _sweptCity)) return;
        _sweptCity = city;
        foreach (CoinSpawn row in SceneObject.FindComponents<CoinSpawn>()) row.Object.Destroy();
    }

    void WaitHalfADay()
    {
        // Today's mission is done, or is one that this player can't do.
        if (NeedsDailyMissions) PassDate(1);
        Communicator clock = Communicator.instance!;
        bool wasDay = clock.isDayTime;
        int nextHalf = (int)(clock.fullCycleRealSeconds * (wasDay ? 0.5f : 1)) - 1;
        // Nobody watches the time go by, but it counts.
        _logbook.NoteTime(Math.Max(0, nextHalf - clock.currentTime));
        clock.SetCurrentTime(nextHalf);
        _game.RunUntil(() => clock.isDayTime != wasDay);
        _game.Run(3);
    }

    /// <summary>On the player's own calendar, which brings the daily missions.</summary>
    void PassDate(int days) => _game.SetDate(new DateTime(2030, 6, 3, 12, 0, 0).AddDays(_daysGoneBy += days));

    /// <summary>A step from the city that is chosen first to the other one.</summary>
    bool IsOnOtherPathOnly(Mission mission)
    {
        StoryMissionPaths paths = GameManager.instance.storyMissionPaths;
        (int[] own, int[] other) = FirstAbroad == CityName.Duskeron
            ? (paths.duskeronPath, paths.solandriaPath) : (paths.solandriaPath, paths.duskeronPath);
        return other.Contains(mission.uid) && !own.Contains(mission.uid) && !IsGiven(mission);
    }

    static bool IsGiven(Mission mission) => Player.HasActiveMission(mission.uid);

    static string NamesOf(IEnumerable<Mission> missions) => string.Join(", ", missions.Select(mission => $"{mission.uid} {mission.Name}"));

    sealed class Quit : Exception;

    sealed class Driver(string content, string folder, Action afterFrame)
        // The lessons are part of the game's own story.
        : GameDriver(
            new WorldSettings { Game = [typeof(Player).Assembly], ContentFolder = content, DataFolder = folder, KeepsWhatWasLoaded = true },
            isNewPlayer: content == new WorldSettings().ContentFolder)
    {
        /// <summary>Nobody watches, so few frames will do.</summary>
        protected override double FrameTime => Frame;

        public const double Frame = 1 / 15.0;

        protected override void PlayFrame()
        {
            base.PlayFrame();
            afterFrame();
        }
    }
}
