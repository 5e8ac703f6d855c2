namespace Figwick.Ui;

/// <summary>Takes a developer past the first hour: the steps that the title's button and the pause's have in common.</summary>
static class TutorialShortcut
{
    /// <summary>Introduces the versus hall.</summary>
    public const int VersusMission = 101;

    public static void CompleteLessons()
    {
        CoreGameTutorial.instance?.CompleteAllTutorials();
        TutorialManager.instance?.CompleteAllTutorials();
    }

    /// <summary>Into the party, unless the player has one of the kind.</summary>
    public static void GiveFigure(int kindUID)
    {
        Player player = Player.instance;
        if (player.HasCharacter(kindUID) || GameManager.instance.characterDatabase.GetCharacter(kindUID) is not { } kind) return;
        player.AddCharacter(kind);
        player.AcquireCharacter(kindUID);
        player.AddToParty(player.characters[^1]);
    }

    public static void PassFirstMissions(bool save)
    {
        Player.instance.SilentlyCompleteMission(CoreGameTutorial.FirstShoppingMission, save);
        Player.instance.AddMission(VersusMission);
    }
}
