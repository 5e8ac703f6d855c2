namespace Figwick.Modes;

/// <summary>What a won challenge of the hub has paid. It is granted whole before any of it is shown.</summary>
/// <param name="Streak">Wins in a row, with this one.</param>
public sealed record ChallengeWin(int Coins, int Points, bool IsHard, int Streak)
{
    public const string StreakKey = "GAME_CHALLENGE_CONSECUTIVE_WINS";

    static ChallengeModeDatabase Database => GameManager.instance.challengeModeDatabase;

    public int HardBonus => IsHard ? Database.HardModeBonus : 0;
    public int CountedStreak => Math.Min(Streak, Database.MaxConsecutiveWins);
    public int StreakBonus => Streak < 2 ? 0 : CountedStreak * Database.ConsecutiveBonusMultiplier;
    public int AllPoints => Points + HardBonus + StreakBonus;

    public static ChallengeWin Grant(ChallengeModeValues values, bool isHard)
    {
        var win = new ChallengeWin(values.coinReward, values.valdrenPoints, isHard, SaveUtility.GetInt(StreakKey) + 1);
        SaveUtility.SetInt(StreakKey, win.Streak);
        SaveUtility.SetInt(ChallengeController.InProgressKey, 0);
        ChallengeRank.points += win.AllPoints;
        Player.instance.AddCurrency(win.Coins);
        return win;
    }
}
