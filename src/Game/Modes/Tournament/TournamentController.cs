namespace Figwick.Modes;

public static class TournamentController
{
    static readonly WorldValue<TournamentDefinition?> _initDefinition = new();
    static readonly WorldValue<bool> _isDebugTournament = new();

    /// <summary>To be played when the tournament's scene starts.</summary>
    public static TournamentDefinition? initDefinition { get => _initDefinition.Value; set => _initDefinition.Value = value; }
    /// <summary>A developer's: winning it advances no mission.</summary>
    public static bool isDebugTournament { get => _isDebugTournament.Value; set => _isDebugTournament.Value = value; }
}
