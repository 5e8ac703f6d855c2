/*
 * Locks the city and tells the player about the new chip in bubbles, each closed by a tap. With a
 * figure of sufficient level, the lesson then points at the tower; without one, two more bubbles
 * explain the chip and the lesson ends in the city.
 */
namespace Figwick.Tutorial;

/// <summary>
/// The first chip. Whoever has a figure that can wear it is sent to the tower; everybody else hears what it will be good for.
/// </summary>
public sealed class Tutorial_ModChipCityEquip() : TowerLesson("Equip New ModChip")
{
    public override bool isGameStateValid => Loan.IsCityFree && hasWhatItNeeds;

    protected override bool hasWhatItNeeds => player.modChipItems.Count > 0;

    public override IEnumerator<Wait> PlayTutorial(int stepIndex)
    {
        using IDisposable locked = loan.LockCity();
        bool canWearOne = player.HasCharacterAtLevel(Character.ModChipLevel);
        // The tower can't be entered while the words are still being said.
        using (loan.Disable(GameUI.instance!.vorlanTowerButton.GetComponent<InterfaceItem>()))
        {
            yield return Run(SayWithoutTail("TUTORIAL_MODCHIP1"));
            if (!canWearOne)
            {
                yield return Run(SayWithoutTail("TUTORIAL_MODCHIP2B"));
                yield return Run(loan.Say(
                    "TUTORIAL_MODCHIP6", GameUI.instance!.vorlanTowerButton, cityTowerBtnBubblePositionOffset,
                    type: PopUpBubble.BubbleType.UpsideDown, flipTailX: true));
            }
        }
        // Has to follow the block above, in which the tower's button is disabled.
        if (canWearOne) yield return Run(PointAtTower("TUTORIAL_REMOTETOWER"));
    }

    /// <summary>
    /// Stands where the bubble with a tail would, at the tower's button plus the same offset. A tap
    /// counts only after the intro, so an early one can't skip the words.
    /// </summary>
    IEnumerator<Wait> SayWithoutTail(string textKey)
    {
        PopUpBubble bubble = loan.TakeBubble();
        Vector3 place = GameUI.instance!.vorlanTowerButton.Position + cityTowerBtnBubblePositionOffset;
        bubble.InitWithoutTail(Texts.Get(textKey, Sheets.Tutorials), place, flipTailX: true);
        yield return bubble.WaitUntilIntroComplete();
        yield return Wait.ForTap();
        loan.Return(bubble);
    }
}
