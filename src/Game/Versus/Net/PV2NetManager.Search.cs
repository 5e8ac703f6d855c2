namespace Figwick.Versus;

// The search for a ranked battle. It asks for a room whose owner is about as strong, step by step; then it opens one and waits there;
// then it asks less of the opponent, and begins anew. Only a match or the player ends it, or the loss of the connection.
public sealed partial class PV2NetManager
{
    bool _isSearchCanceled, _hasFoundNoRoom;
    Routine? _search;

    /// <summary>The search has ended without a match, and its room is left behind.</summary>
    public event Action? SearchForMatchCanceled;

    public bool IsSearchingForMatch { get; private set; }

    static PV2NetMatchmakingSettings Settings => GameManager.instance.matchmakingSettings;

    public void StartSearchingForMatch()
    {
        if (IsSearchingForMatch) return;
        if (Settings.GetSearchGroup(RoomService.instance.roomCount) is not { searchSteps: { Length: > 0 } steps })
        {
            Log.Info("[PV2NetManager::StartSearchingForMatch] - No Search Group was found, or the Search Group has no steps.");
            return;
        }
        IsSearchingForMatch = true;
        _search = StartRoutine(Search(steps));
    }

    public void CancelSearchingForMatch()
    {
        if (!IsSearchingForMatch || _isSearchCanceled) return;
        _isSearchCanceled = true;
        _search?.Stop();
        _search = StartRoutine(CancelSearch());
    }

    IEnumerator<Wait> Search(PV2NetMatchmakingSettings.SearchStep[] steps)
    {
        // The player may have left a room a moment ago.
        yield return Wait.Until(() => IsConnectedToMaster);
        while (true)
        {
            for (int i = 0; i < steps.Length && !InRoom; i++)
            {
                if (i > 0) yield return Wait.Seconds(Settings.searchStepDelay);
                JoinRandomRoom(FilterFor(steps[i]));
                yield return Wait.Until(() => _hasFoundNoRoom || InRoom);
            }
            // If a room was found, a match there ends this search at once. But its owner may have gone, or not answer, and then the search
            // goes on.
            if (!InRoom) CreateRoomForMatchmaking();
            yield return Wait.Seconds(Settings.timeout);
            LeaveRoom();
            yield return Wait.Until(() => IsConnectedToMaster);
            JoinRandomRoom(LevelFilter(Settings.maxLevelDisparity));
            yield return Wait.Until(() => _hasFoundNoRoom || InRoom);
            // A random pause, or two who began in the same moment would open and leave their rooms together for ever.
            yield return Wait.Seconds(Settings.searchStepDelay * Random.Range(1f, 2f));
        }
    }

    IEnumerator<Wait> CancelSearch()
    {
        yield return Wait.Until(() => !RoomService.instance.isJoining);
        LeaveRoom();
        EndSearch();
        SearchForMatchCanceled?.Invoke();
    }

    void EndSearch()
    {
        _search?.Stop();
        _search = null;
        IsSearchingForMatch = false;
        _isSearchCanceled = false;
    }

    void JoinRandomRoom(string filter)
    {
        Log.Info($"[PV2NetManager::SearchForMatch] - {filter}");
        _hasFoundNoRoom = false;
        RoomService.instance.JoinRandomRoom(filter, MostPlayers);
    }

    static string FilterFor(PV2NetMatchmakingSettings.SearchStep step) => step.filterType switch
    {
        PV2NetMatchmakingSettings.FilterType.SkillRating =>
            $"{Between("C1", Player.instance.pvpData.skillRating, step.intValue1)} AND {LevelFilter(Settings.maxLevelDisparity)}",
        _ => LevelFilter(step.intValue1),
    };

    static string LevelFilter(int reach) => Between("C0", Player.instance.GetHighestFigLevelInParty(), reach);

    static string Between(string key, int middle, int reach) => $"{key} >= {middle - reach} AND {key} <= {middle + reach}";

    /// <summary>Others search by its two numbers: C0 is the level of the strongest figure, C1 the skill.</summary>
    static void CreateRoomForMatchmaking()
    {
        int level = Player.instance.GetHighestFigLevelInParty(), rating = Player.instance.pvpData.skillRating, arena = DrawArena();
        RoomService.instance.CreateRoom(name: null, new()
        {
            isVisible = true,
            maxPlayers = MostPlayers,
            properties = { ["BattleArenaUid"] = arena, ["C0"] = level, ["C1"] = rating },
            lobbyProperties = ["C0", "C1"],
        });
        Log.Info($"Created a Room for Matchmaking | BattleArenaUid: {arena}    C0: {level}    C1: {rating}");
    }
}
