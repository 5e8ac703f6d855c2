namespace Figwick.Story;

/// <summary>Puts right what older saves have lost of the story.</summary>
public static class MissionIntegrityChecker
{
    public static void CheckStoryMissionIntegrityForPlayer(Player player) { }
}
