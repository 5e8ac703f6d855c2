namespace Figwick.Tutorial;

/// <summary>Sleeps in the start-up scene until the game is ready, and then runs for the rest of it.</summary>
public sealed class TutorialManager : Component
{
    public static bool IsTutorialComplete(string tutorialName) => SaveUtility.GetInt($"{tutorialName}_Complete") == 1;

    protected override void OnCreated() => Object.KeepAcrossScenes();
}
