namespace Figwick.Modes;

/// <summary>Finds opponents for challenges. There are no challenges yet.</summary>
public static class ChallengeModeBattleRandomizor
{
    public static List<Character> GetClassyEnemyCharacters(List<Character> team, bool hard) => [];
}
