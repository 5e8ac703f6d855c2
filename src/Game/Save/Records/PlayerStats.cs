namespace Figwick.Save;

public sealed class PlayerStats
{
    public int numFiguresPurchased;
    public int numWins;
    public int numLosses;
    public int numDailyMissionsCompleted;

    public PlayerStats Copy() => (PlayerStats)MemberwiseClone();
}
