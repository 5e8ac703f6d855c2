/*
 * Locks the whole list until the console stands ready, then frees only the first place, so that
 * the one figure the hand shows is the one that can be dragged. The list is locked again for the
 * go button.
 */
namespace Figwick.Tutorial;

/// <summary>The first figure is dragged onto the console.</summary>
public sealed class Tutorial_PreBattle_Part1() : PreBattleLesson("Drag Character to Handheld")
{
    protected override int figuresNeeded => 1;

    public override IEnumerator<Wait> PlayTutorial(int stepIndex)
    {
        PreBattleParty party = PreBattleLesson.party;
        MySquadSlot first = party.slots[0];
        using (LockSlots(party.slots)) yield return loan.Run(scene, WaitForConsole());
        using (LockSlots(party.slots.Skip(1)))
        {
            TutorialHands hand = ShowDrag(first, console.centerArrow);
            bool isDragging = false;
            party.DragStarted += Notice;
            // The team is asked too, so a figure that gets there without a noticed drag also takes
            // the hand away.
            using (loan.OnEnd(() => party.DragStarted -= Notice)) yield return Wait.Until(() => isDragging || team.Count > 0);
            loan.Return(hand);
            yield return Wait.Until(() => team.Count > 0);

            void Notice() => isDragging = true;
        }
        using (LockSlots(party.slots)) yield return loan.Run(scene, PressGo());
    }
}
