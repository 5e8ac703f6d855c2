namespace Figwick.Modes;

/// <summary>Carries a tournament through the scenes of its battles. It is never saved: a game begins without one.</summary>
public static class TournamentTracker
{
    sealed class Progress
    {
        public TournamentDefinition? tournament;
        public bool isStarted;
        public int lastRoundCompleted = -1;
        public readonly List<int> usedAccessories = [];
        public List<FigurePrize>? prizes;
    }

    static readonly WorldValue<Progress> _progress = new(() => new());

    static Progress CurrentProgress => _progress.Value;

    public static TournamentDefinition? activeTournament => CurrentProgress.tournament;
    public static bool isTournamentStarted => CurrentProgress.isStarted;
    /// <summary>Counts rounds as they are played, from 0; -1 while none is done.</summary>
    public static int lastRoundCompleted => CurrentProgress.lastRoundCompleted;
    /// <summary>The accessories that were taken into earlier battles of the tournament: each serves once.</summary>
    public static List<int> usedAccessories => CurrentProgress.usedAccessories;

    public static bool isTournamentActive => activeTournament is not null && isTournamentStarted;
    /// <summary>The prizes are the player's, though the ceremony may not be over.</summary>
    public static bool isTournamentWon => CurrentProgress.prizes is not null;
    /// <summary>Falls towards 0, the final.</summary>
    public static int currentRoundIndex => activeTournament!.numRounds - lastRoundCompleted - 2;
    public static TournamentRound currentRound => activeTournament!.rounds[currentRoundIndex];
    public static bool isTournamentComplete => activeTournament is not null && currentRoundIndex < 0;

    public static void TrackTournament(TournamentDefinition definition)
    {
        if (definition == activeTournament) Log.Error("This tournament is already being tracked");
        else
        {
            CurrentProgress.tournament = definition;
            CurrentProgress.isStarted = false;
        }
    }

    public static void StartTournament()
    {
        if (activeTournament is null)
            Log.Error("There is no active tournament being tracked. Start tracking a tournament before starting it.");
        else if (isTournamentStarted) Log.Error("Tournament is already started");
        else CurrentProgress.isStarted = true;
    }

    public static void CompleteCurrentRound() => CurrentProgress.lastRoundCompleted++;

    /// <summary>A battle has been won. If it was the final, nothing that cuts the ceremony short can cost the prizes any more.</summary>
    public static void NoteBattleWon()
    {
        if (isTournamentActive && currentRoundIndex == 0) ClaimVictory();
    }

    /// <summary>Grants and records the victory, only once, and tells which figures it has brought.</summary>
    public static List<FigurePrize> ClaimVictory() => CurrentProgress.prizes ??= TournamentRewards.Grant(activeTournament!);

    /// <summary>Forgets the tournament, however it has ended, and heals the party.</summary>
    public static void FinishTournament()
    {
        _progress.Value = new();
        TournamentController.isDebugTournament = false;
        Player.instance.HealActiveParty();
        Log.Info("Active Tournament Ended");
    }
}
