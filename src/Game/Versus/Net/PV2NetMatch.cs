namespace Figwick.Versus;

/// <summary>A match between two players, from the choice of teams to the end of the battle.</summary>
public static class PV2NetMatch
{
    /// <summary>"Waiting" until both are ready, then "Ready"; empty without a match.</summary>
    public static string MatchState => "";
    public static bool IsPlayer2Available => false;

    public static void ResetMatch() { }
    public static void SendEndMatch() { }
    public static void SendUpdateBattleMatchData() { }
}
