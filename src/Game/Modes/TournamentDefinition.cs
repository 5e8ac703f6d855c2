namespace Figwick.Modes;

public sealed class TournamentDefinition : Resource
{
    /// <summary>Under this name a victory is remembered.</summary>
    public string tournamentName { get; init; } = "";
}
