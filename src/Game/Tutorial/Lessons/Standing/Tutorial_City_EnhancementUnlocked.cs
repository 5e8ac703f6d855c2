namespace Figwick.Tutorial;

/// <summary>A figure can shine now. What comes of it is told in the tower.</summary>
public sealed class Tutorial_City_EnhancementUnlocked : CityLesson
{
    protected override bool CanRunTutorial() => player.HasCharacterAtLevel(Character.EnhancementLevel);

    protected override IEnumerator<Wait> Teach()
    {
        yield return loan.Run(this, GoToTower("TUTORIAL_SHORTCUTTOWER"));
        player.SetTrigger("runTutorialEnhancement");
    }
}
