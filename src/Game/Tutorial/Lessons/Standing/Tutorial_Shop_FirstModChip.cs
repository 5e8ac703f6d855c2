/*
 * Passes the way to the tower into the shared FirstModChip.Explain, which runs it only if a figure
 * has reached the chip level.
 */
namespace Figwick.Tutorial;

/// <summary>The player has just bought a chip.</summary>
public sealed class Tutorial_Shop_FirstModChip : ShopLesson
{
    protected override bool CanRunTutorial() => player.modChipItems.Count > 0;

    protected override IEnumerator<Wait> Teach() => FirstModChip.Explain(this, loan, GoToTower());

    IEnumerator<Wait> GoToTower()
    {
        PointAtTower("TUTORIAL_REMOTETOWER");
        yield return Wait.Until(static () => LoadingScreenCover.isLoading);
    }
}
