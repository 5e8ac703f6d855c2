namespace Figwick.Modes;

/// <summary>Carries a tournament from round to round. None can be entered yet.</summary>
public static class TournamentTracker
{
    static readonly WorldValue<List<int>> _usedAccessories = new(() => []);
    static readonly WorldValue<bool> _isActive = new();

    public static bool isTournamentActive { get => _isActive.Value; set => _isActive.Value = value; }
    /// <summary>What was taken into its earlier rounds.</summary>
    public static List<int> usedAccessories => _usedAccessories.Value;

    public static void FinishTournament() => isTournamentActive = false;
}
