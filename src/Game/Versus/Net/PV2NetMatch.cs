namespace Figwick.Versus;

/// <summary>
/// A match between two players, from the choice of teams to the end of the battle. When the other one goes, it leads back to the hub;
/// in a battle the computer plays on for them. So it does for those who are there, but don't answer, or refuse everything.
/// </summary>
public sealed class PV2NetMatch : Component
{
    /// <summary>So many seconds an opponent may keep this player waiting.</summary>
    const float MostPatience = 20;
    /// <summary>In seconds: the most of a frame that counts as waiting. While this machine stands still, it hears no answer.</summary>
    const float LongestFrame = 1;
    /// <summary>
    /// The most refusals in a row. Somebody who plays fair refuses a request only if it comes while something else is happening.
    /// </summary>
    const int MostRefusals = 20;

    static readonly Living<PV2NetMatch> _instance = new();

    string _state = "";
    float _timeToHeartbeat;
    /// <summary>What this player is waiting for from the opponent, and for how many seconds.</summary>
    object? _debt;
    float _debtTime;

    /// <summary>"Waiting" until both are ready, then "Ready"; empty without a match.</summary>
    public static string MatchState => _instance.Value?._state ?? "";

    public static void SendStartMatch()
    {
        Log.Info("Attempt StartMatch");
        _instance.GetOrMake()?.Enter("Waiting");
    }

    public static void ResetMatch() => _instance.Value?.Enter("");

    protected override void OnStep()
    {
        // Once a battle is decided, the opponent may have seen its end first and left. The computer needn't play on for them.
        if (_state == "" || BattleController.instance is { isDecided: true }) return;
        (PV2NetPlayer? mine, PV2NetPlayer? other) = (PV2NetManager.myNetworkPlayer, PV2NetManager.otherNetworkPlayer);
        if (BattleController.instance is { } battle)
        {
            if (mine is null || other is null || mine.RefusedActions > MostRefusals || HasLostPatience(battle.FindDebt(mine, other)))
                LetComputerPlay(battle);
            else TellProgress(battle);
        }
        else if (PreBattleController.Instance is { } screen && !LoadingScreenCover.isLoading)
        {
            bool isLate = mine is { battleReady: true } && other is { battleReady: false }
                && PV2NetCountdownTimer.Instance is not { isTimerRunning: true };
            // If there still is a line, it was the other player's doing: the game leaves a room in which they cheat.
            if (mine is null || other is null) GoBack(screen, RoomService.instance.isConnected ? "DECLINEDINVITE" : "VERSUS_LINE_LOST");
            else if (HasLostPatience(isLate ? screen : null))
            {
                RoomService.instance.AvoidOthers();
                GoBack(screen, "DECLINEDINVITE");
            }
            else if (mine.battleReady && other.battleReady && _state != "Ready") Enter("Ready");
        }
    }

    /// <param name="key">Of the text that says why.</param>
    static void GoBack(PreBattleController screen, string key)
    {
        if (screen.isLeaving) return;
        DepartureNotice.Show(Texts.Get(key, arguments: PreBattleController.battleDefinition!.enemyName));
        screen.HandleExitClick();
    }

    void Enter(string state)
    {
        Log.Info($"The match is \"{state}\"");
        _state = state;
        Time.IsShared = state != "";
        _debt = null;
        _debtTime = 0;
    }

    bool HasLostPatience(object? debt)
    {
        _debtTime = debt is null || !debt.Equals(_debt) ? 0 : _debtTime + Math.Min(Time.RealDelta, LongestFrame);
        _debt = debt;
        return _debtTime > MostPatience;
    }

    /// <summary>Tells the other player how full this player's bar is. That is only shown, and nothing depends on it.</summary>
    void TellProgress(BattleController battle)
    {
        _timeToHeartbeat -= Time.Delta;
        if (_timeToHeartbeat > 0) return;
        _timeToHeartbeat = GameManager.instance.gameSettings.networkUpdateRoomHeartbeatSeconds;
        PV2NetManager.SendMeterProgress(battle.playerActionMeter.progress);
    }

    void LetComputerPlay(BattleController battle)
    {
        Log.Info("The opponent has gone, and the computer plays on");
        if (battle.isMeetingOpponent) RoomService.instance.AvoidOthers();
        Enter("");
        battle.LetComputerPlay();
        PV2NetManager.myNetworkPlayer?.ResolveQueuedActions();
        PV2NetManager.LeaveRoom();
    }
}
