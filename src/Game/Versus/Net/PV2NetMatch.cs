namespace Figwick.Versus;

/// <summary>A match between two players, from the choice of teams to the end of the battle.</summary>
public sealed class PV2NetMatch : Component
{
    /// <summary>"Waiting" until both are ready, then "Ready"; empty without a match.</summary>
    public static string MatchState => "";
    public static bool IsPlayer2Available => false;

    public static void SendStartMatch() { }
    public static void SendEndMatch() { }
    public static void SendUpdateBattleMatchData() { }
    public static void ResetMatch() { }
}
