namespace Figwick.Tutorial;

/// <summary>Sends the player to the tower, and leaves the rest to what they find there.</summary>
public sealed class Tutorial_EnhanceFigureCity() : TowerLesson("Enhance Figure City Step")
{
    public override bool isGameStateValid => Loan.IsCityFree;

    protected override bool hasWhatItNeeds => true;

    public override IEnumerator<Wait> PlayTutorial(int stepIndex)
    {
        using IDisposable locked = loan.LockCity();
        yield return Run(PointAtTower("TUTORIAL_SHORTCUTTOWER"));
    }
}
