namespace Figwick.Tutorial;

/// <summary>A lesson on a shop's receipt.</summary>
public abstract class ShopLesson : TutorialBase
{
    static readonly Vector3 _aboveTowerButton = new(0, 25, 0);

    protected static ShopUI shop => ShopUI.instance!;

    protected override bool isTimeRight => !CityView.IsTalkShown && shop.receiptGroup.IsActive;

    protected void PointAtTower(string textKey) =>
        loan.PointAt(textKey, shop.receiptTowerButton, TutorialPopup.TailPosition.Bottom, _aboveTowerButton);
}
