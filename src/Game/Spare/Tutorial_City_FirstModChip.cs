namespace Figwick.Spare;

/// <summary>The player has come by a chip in the street.</summary>
public sealed class Tutorial_City_FirstModChip : CityLesson
{
    protected override bool CanRunTutorial() => player.modChipItems.Count > 0;

    protected override IEnumerator<Wait> Teach() => FirstModChip.Explain(this, loan, GoToTower("TUTORIAL_REMOTETOWER"));
}
