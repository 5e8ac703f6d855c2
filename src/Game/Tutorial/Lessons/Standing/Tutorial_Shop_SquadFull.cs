namespace Figwick.Tutorial;

/// <summary>The party is full: what has just been bought waits in the tower.</summary>
public sealed class Tutorial_Shop_SquadFull : ShopLesson
{
    protected override bool CanRunTutorial() => true;

    protected override IEnumerator<Wait> Teach()
    {
        PointAtTower("TUTORIAL_SHIPPEDTOWER");
        yield return Wait.ForTap();
    }
}
