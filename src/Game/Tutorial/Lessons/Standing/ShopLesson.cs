namespace Figwick.Tutorial;

/// <summary>A lesson on a shop's receipt.</summary>
public abstract class ShopLesson : TutorialBase
{
    static readonly Vector3 _aboveTowerButton = new(0, 25, 0);

    protected static ShopUI till => ShopUI.instance!;

    protected override bool isTimeRight => !CityView.IsTalkShown && till.receiptGroup.IsActive;

    /// <summary>The click that ends one lesson doesn't close the receipt, which may have another.</summary>
    protected sealed override IEnumerator<Wait> RunTutorial()
    {
        using IDisposable waysOn = loan.Disable(new[]
        {
            till.receiptContinueButton, till.receiptExitButton, till.receiptContinueButtonBehind,
        }.Select(static button => button.GetComponent<InterfaceItem>()));
        yield return loan.Run(this, Teach());
    }

    protected abstract IEnumerator<Wait> Teach();

    protected void PointAtTower(string textKey) =>
        loan.PointAt(textKey, till.receiptTowerButton, TutorialPopup.TailPosition.Bottom, _aboveTowerButton);
}
