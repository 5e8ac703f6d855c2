namespace Figwick.Modes;

/// <summary>Carries a tournament from round to round. None can be entered yet.</summary>
public static class TournamentTracker
{
    static readonly WorldValue<List<int>> _usedAccessories = new(() => []);

    public static bool isTournamentActive => false;
    /// <summary>What was taken into its earlier rounds.</summary>
    public static List<int> usedAccessories => _usedAccessories.Value;

    public static void FinishTournament() { }
}
