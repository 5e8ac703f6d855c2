namespace Figwick.Core;

public sealed class StartTournamentEvent(TournamentDefinition? tournament) : GameEvent
{
    public TournamentDefinition? tournament { get; } = tournament;
}
