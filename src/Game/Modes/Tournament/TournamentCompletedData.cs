namespace Figwick.Modes;

/// <summary>A tournament that the player has won. Fields are saved in this order, under these names.</summary>
public sealed class TournamentCompletedData
{
    public string tournamentName = "";
    public int dayCompleted;
}
