namespace Figwick.Tutorial;

/// <summary>A figure can shine now. What comes of it is told in the tower.</summary>
public sealed class Tutorial_City_EnhancementUnlocked : CityLesson
{
    const int Level = 5;

    protected override bool CanRunTutorial() => player.HasCharacterAtLevel(Level);

    protected override IEnumerator<Wait> Teach()
    {
        yield return loan.Run(this, GoToTower("TUTORIAL_SHORTCUTTOWER"));
        player.SetTrigger("runTutorialEnhancement");
    }
}
