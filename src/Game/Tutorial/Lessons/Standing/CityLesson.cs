namespace Figwick.Tutorial;

/// <summary>A lesson that stands in a city. It takes the streets once they are quiet.</summary>
public abstract class CityLesson : TutorialBase
{
    static readonly Vector3 _aboveTowerButton = new(-10, 25, 0);

    protected override bool isTimeRight => Loan.IsCityFree;

    protected sealed override IEnumerator<Wait> RunTutorial()
    {
        using IDisposable locked = loan.LockCity();
        yield return loan.Run(this, Teach());
    }

    protected abstract IEnumerator<Wait> Teach();

    protected void PointAtTower(string textKey) =>
        loan.PointAt(textKey, GameUI.instance!.vorlanTowerButton, TutorialPopup.TailPosition.Bottom, _aboveTowerButton);

    /// <summary>The tower's button is the only way on.</summary>
    protected IEnumerator<Wait> GoToTower(string textKey)
    {
        PointAtTower(textKey);
        yield return Wait.Until(static () => LoadingScreenCover.isLoading);
    }
}
