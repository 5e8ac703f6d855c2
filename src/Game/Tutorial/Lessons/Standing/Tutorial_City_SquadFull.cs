namespace Figwick.Tutorial;

/// <summary>There are more figures than places in the party: the rest waits in the tower.</summary>
public sealed class Tutorial_City_SquadFull : CityLesson
{
    protected override bool CanRunTutorial() => true;

    protected override IEnumerator<Wait> Teach()
    {
        PointAtTower("TUTORIAL_PARTYBAR_1");
        yield return Wait.ForTap();
    }
}
