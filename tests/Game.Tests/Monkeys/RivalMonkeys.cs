/*
 * Drives two games in turn with random deeds, and checks after each deed that neither is stuck and
 * that ratings move only as they should. Play starts both, loops over Act and Check until the time
 * is up, and lets Meet bring them home and into one last battle. The game's state is reached
 * through statics that show the active world, so a seat's world has to be activated before Hub,
 * Player.instance and the like are read for it. Dice, deeds and clock are shared by both players.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Save;
using Figwick.Ui;
using Figwick.Versus;

namespace Figwick.Game.Tests.Monkeys;

/// <summary>
/// Two players who look for each other and leave at the worst moment: they tap at random, their lines break, their games are closed and
/// started again. Nothing may fail or lock, each ranked battle counts once, and at the end they still find each other.
/// </summary>
sealed class RivalMonkeys(int seed)
{
    const int RememberedDeeds = 25;
    /// <summary>In seconds: there may be a battle to end first.</summary>
    const double LongestWayHome = 1200;

    /// <summary>They lead away from the other player.</summary>
    static readonly string[] _detours = ["Exit", "Tower", "ChangeName", "ChangePortrait", "Computer", "FightComputer"];

    /// <summary>What must end within so many seconds.</summary>
    static readonly (string What, double Seconds, Func<bool> Lasts)[] _mustEnd =
    [
        ("the loading cover", 35, () => LoadingScreenCover.isActive),
        ("a pause without a button to end it", 30,
            () => PauseManager.instance!.isPaused && SceneObject.FindComponent<PauseScreen>() is not { IsActiveAndEnabled: true }),
        ("the time without saving", 40, () => !Player.instance.isSavingEnabled),
        ("the battle's waiting", 60, () => BattleController.instance is { battleEnded: false, waiting: true } && Time.Scale > 0),
        ("the way into a match", 30, () => Hub is { exitBtn.Enabled: false }),
    ];

    readonly System.Random _dice = new(seed);
    readonly TwoGames _two = new(seed);
    readonly Queue<string> _lastDeeds = new();
    /// <summary>
    /// The last moment at which a condition was seen not to hold, for each seat and each entry of
    /// _mustEnd.
    /// </summary>
    readonly Dictionary<(TwoGames.Seat, string), double> _lastFree = [];
    readonly Standing[] _standings = [new(), new()];

    public int RankedBattles => _standings.Sum(standing => standing.Fought);

    TwoGames.Seat[] Seats => [_two.First, _two.Second];
    static MorvaskController? Hub => MorvaskController.instance;
    static bool IsFighting => BattleController.instance || PreBattleController.Instance;
    static bool IsAtHome => Hub is { curPage: MorvaskController.PageName.Base } && !LoadingScreenCover.isActive;

    public void Play(TimeSpan time)
    {
        try
        {
            for (int i = 0; i < 2; i++) Start(i, isNew: true);
            while (_two.Now < time.TotalSeconds)
            {
                Act(_dice.Next(2));
                Check();
            }
            Meet();
        }
        catch (Exception failure)
        {
            throw new GameFailure($"The rivals with seed {seed}, after {_two.Now:0.0} s: {(failure is GameFailure ? failure.Message : failure)}\n"
                + $"Their last deeds:\n{string.Join('\n', _lastDeeds)}");
        }
        finally
        {
            // An exception thrown in here would replace the one that names the seed.
            foreach (TwoGames.Seat seat in Seats) seat.FailsOnErrors = false;
            _two.Dispose();
        }
    }

    void Start(int player, bool isNew)
    {
        TwoGames.Seat seat = Seats[player];
        seat.World.Activate();
        seat.Seed(_dice.Next());
        Cities.SkipOpening();
        CityController.previousCityScene = "Test/City";
        // After a restart the profile comes from the game's own save, so only a new player is
        // given a name, levels and the other one as a friend.
        if (isNew)
        {
            Player.instance.SetTrigger("EnteredMorvask");
            Player.instance.pvpData.PlayerName = $"Player{player}";
            Player.instance.activeParty.ForEach(figure => figure.level = 6);
            Player.instance.pvpData.AddFriend(new FriendData { playerID = Seats[1 - player].PlayerID, name = "Rival", requestAccepted = true });
        }
        seat.Load(MorvaskController.SceneName);
    }

    void Act(int player)
    {
        TwoGames.Seat seat = Seats[player];
        seat.World.Activate();
        // Of 600 numbers, 0 to 3 stand for one rare deed each, 4 and 5 for Escape, 6 to 49 for a
        // search by both, and the remaining 550 for a tap.
        switch (_dice.Next(600))
        {
            case 0: Note(player, "restarts"); _two.Restart(seat); Start(player, isNew: false); break;
            case 1: Note(player, "loses the line"); seat.Cut(); break;
            case 2: Note(player, "falls silent, or speaks again"); seat.IsSilent = !seat.IsSilent; break;
            case 3: Note(player, "minimises"); seat.Minimize(_dice.Next(15)); break;
            case < 6: Note(player, "presses Escape"); seat.PressKey(Key.Escape); break;
            case < 50:
                foreach (TwoGames.Seat one in Seats) Search(one);
                _two.Run(_dice.Next(12));
                break;
            default: Tap(player); break;
        }
        // One deed in three is followed by the next without any time in between.
        if (_dice.Next(3) > 0) _two.Run(_dice.NextSingle());
    }

    void Tap(int player)
    {
        // Left to chance, they would hardly ever meet.
        var targets = Seats[player].FindAll().FindAll(one => !_detours.Contains(one.Target.Name) || _dice.Next(50) == 0);
        var abilities = targets.FindAll(one => one.Target.GetComponentAbove<AbilityButton>() is { isActivated: true });
        // Abilities that are ready are preferred half of the time, which helps battles to come to
        // an end.
        if (abilities.Count > 0 && _dice.Next(2) == 0) targets = abilities;
        (SceneObject? target, Vector2 point) = targets.Count > 0 ? targets[_dice.Next(targets.Count)] : default;
        // Without a target the default applies: the path is empty and the tap goes to the zero
        // point.
        Note(player, $"taps {target?.Path}");
        for (int times = _dice.Next(4) == 0 ? 2 : 1; times > 0; times--)
        {
            Seats[player].Press(point);
            Seats[player].Release();
        }
    }

    /// <summary>
    /// Takes a single step towards matchmaking: load the hub, go back by Escape, or tap Online. It
    /// must be called again to get further, and does nothing during a battle, a loading cover or a
    /// search that is already on.
    /// </summary>
    void Search(TwoGames.Seat seat)
    {
        seat.World.Activate();
        if (IsFighting || LoadingScreenCover.isActive || Hub is { curPage: MorvaskController.PageName.Matchmaking }) return;
        if (!Hub) LoadingScreenCover.LoadScene(MorvaskController.SceneName);
        else if (!IsAtHome) seat.PressKey(Key.Escape);
        else if (seat.CanTap("Online")) seat.Tap("Online");
    }

    void Check()
    {
        foreach ((int player, TwoGames.Seat seat) in Seats.Index())
        {
            seat.World.Activate();
            _standings[player].Follow(Player.instance.pvpData);
            // The clock of a condition starts when it was last seen free, or at the first look. A
            // loading cover last absent at 100 s may still be there at 135 s, but fails the run at
            // 135.5 s.
            foreach ((string what, double seconds, Func<bool> lasts) in _mustEnd)
                if (!lasts() || !_lastFree.TryGetValue((seat, what), out double free)) _lastFree[(seat, what)] = _two.Now;
                else if (_two.Now - free > seconds) throw new GameFailure($"For player {player} there is no end to {what}");
        }
    }

    void Meet()
    {
        foreach ((int player, TwoGames.Seat seat) in Seats.Index())
        {
            Note(player, "goes home");
            seat.IsSilent = false;
            // Check runs after each step home, so the limits of _mustEnd hold here too and the
            // standings keep up with battles that end on the way.
            for (double end = _two.Now + LongestWayHome; !seat.CanTap("Online") || !IsAtHome; Check())
            {
                if (_two.Now > end) throw new GameFailure($"Player {player} doesn't find back to the hub");
                LeadHome(player);
                seat.Run(0.5f);
            }
        }
        // Compared only now that both are home: while a battle is on it is already counted as
        // fought, but its rating may not have moved yet.
        Assert.All(_standings, standing => Assert.Equal(standing.Fought, standing.Moved));
        // Until the hub knows that the line is back.
        _two.Run(7);
        foreach (TwoGames.Seat seat in Seats) Search(seat);
        foreach (TwoGames.Seat seat in Seats) seat.RunUntil(() => PreBattleController.Instance, 60);
    }

    /// <summary>
    /// One step per call, chosen by what is on the screen. A battle can't be left by a button here,
    /// so it is played on with random taps until it ends; the last resort is a tap in the middle.
    /// </summary>
    void LeadHome(int player)
    {
        TwoGames.Seat seat = Seats[player];
        seat.World.Activate();
        if (LoadingScreenCover.isActive) return;
        if (IsFighting) Tap(player);
        else if (!Hub) LoadingScreenCover.LoadScene(MorvaskController.SceneName);
        else if (seat.CanTap("Next")) seat.Tap("Next");
        else if (!IsAtHome && seat.CanTap("Exit")) seat.Tap("Exit");
        else seat.Tap(Vector2.Zero);
    }

    void Note(int player, string deed)
    {
        // Scene and page are read from the active world, which would otherwise be that of whoever
        // was looked at last.
        Seats[player].World.Activate();
        if (_lastDeeds.Count == RememberedDeeds) _lastDeeds.Dequeue();
        _lastDeeds.Enqueue($"  {_two.Now:0.00} player {player} {deed} in {Scenes.ActiveName}, {Hub?.curPage}");
    }

    /// <summary>Each ranked battle moves the rating, and nothing else does.</summary>
    sealed class Standing
    {
        /// <summary>
        /// Must be the rating that a new profile has, or the first look would already count as a
        /// move.
        /// </summary>
        int _rating = 2500;
        bool _isFighting;

        public int Fought { get; private set; }
        public int Moved { get; private set; }

        public void Follow(PvpData profile)
        {
            bool isFighting = profile is { isInPvpBattle: true, isInPvpBattleType: BattleType.Pvp };
            // Only the change from no battle to battle counts: seen as no, yes, yes, no, yes, that
            // makes two. A restart in mid-battle adds none as long as the profile still says that
            // it is on.
            if (isFighting && !_isFighting) Fought++;
            if (profile.skillRating != _rating) Moved++;
            (_isFighting, _rating) = (isFighting, profile.skillRating);
        }
    }
}
