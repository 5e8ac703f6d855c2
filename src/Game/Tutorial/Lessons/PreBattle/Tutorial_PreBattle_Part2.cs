/*
 * Has the second figure in the list clicked and one of its abilities opened, then has the team
 * filled up to two and the battle started. The steps run one after another, and the locks each
 * takes in a using end with it, so the list is free again when the next begins. Only the minimum
 * for the go button is set without a using, because it has to outlast its own line.
 */
namespace Figwick.Tutorial;

/// <summary>What a figure can do is told before the battle, and two fight better than one.</summary>
public sealed class Tutorial_PreBattle_Part2() : PreBattleLesson("Check Character Pre-Battle Info")
{
    static readonly Vector3 _above = new(0, 20, 0), _belowAbility = new(0, -16, 0);
    /// <summary>Above an ability's button, and in front of the numbers that stand there.</summary>
    static readonly Vector3 _aboveAbility = new(0, 14, -50);

    protected override int figuresNeeded => 2;

    public override IEnumerator<Wait> PlayTutorial(int stepIndex)
    {
        using (LockSlots(party.slots)) yield return loan.Run(scene, WaitForConsole());
        yield return loan.Run(scene, ReadAbility(party.slots[1]));

        TeamSelectScreen choice = scene.teamSelectScreen;
        // Must still hold when PressGo runs, so that one figure alone doesn't open the way to the
        // battle.
        loan.Set(() => choice.minFigsToGo, value => choice.minFigsToGo = value, figuresNeeded);
        yield return Wait.Until(() => team.Count > 0);
        using (KeepTeam())
        {
            // The player chose where the first figure went. If it took the centre, the hand leads
            // to the left arrow; if it stands anywhere else, the centre is still empty.
            PreBattleArrow free = console.centerArrow.character is null ? console.centerArrow : console.leftArrow;
            // Passes over empty places and the figure already on the team, so the hand starts from
            // one that can still be moved.
            MySquadSlot next = party.slots.Find(static slot => slot.character is { } figure && party.IsFree(figure))!;
            TutorialHands hand = ShowDrag(next, free);
            yield return Wait.Until(() => team.Count >= figuresNeeded);
            loan.Return(hand);
        }
        yield return loan.Run(scene, PressGo());
    }

    /// <summary>By clicks alone: nothing can be dragged meanwhile.</summary>
    IEnumerator<Wait> ReadAbility(MySquadSlot slot)
    {
        using IDisposable locked = LockSlots(party.slots.Where(other => other != slot));
        using IDisposable console = LockConsole();
        // Held in a local because the setters run when the step ends, and the static property
        // would then look up the scene's instance afresh.
        PreBattleParty list = party;
        using IDisposable still = loan.Set(() => list.isDragEnabled, value => list.isDragEnabled = value, false);
        yield return loan.Run(scene, PointAt(slot, "TAPVIEWFIG", party.characterInfoBox.Object));

        using IDisposable open = loan.Disable(slot.boxCollider2D);
        CharacterViewAbilityButton ability = party.characterInfoBox.abilityButtons.Find(static button => button.ability is not null)!;
        list.characterInfoBox.EnableButtons(false);
        using IDisposable buttons = loan.OnEnd(list, () => list.characterInfoBox.EnableButtons(true));
        // Has to follow EnableButtons(false), which would otherwise switch this button off with
        // the rest.
        ability.uiItem.Enabled = true;
        // The box moves into the view at the end of the frame.
        yield return Wait.EndOfFrame;
        TutorialHands arrow = loan.TakeHands(
            hands => hands.ShowArrow(ability.Object.Position + _aboveAbility, TutorialArrowDirection.Down), Layer.UI2);
        TutorialPopup words = loan.ShowPopup("TAPLEARNABILITIES", () => ability.Object.Position + _belowAbility, Layer.UI2);
        words.tailPosition = TutorialPopup.TailPosition.Top;
        yield return Wait.Until(() => list.characterInfoBox.abilityInfoBox.Object.ActiveInHierarchy);
        loan.Return(arrow);
        loan.Return(words);
    }

    /// <summary>Points at a figure in the party's list until a click there has opened something.</summary>
    IEnumerator<Wait> PointAt(MySquadSlot slot, string textKey, SceneObject opened)
    {
        TutorialHands arrow = loan.TakeHands(hands => hands.ShowArrow(Place(), TutorialArrowDirection.Down), Layer.UI2);
        TutorialPopup words = loan.ShowPopup(textKey, () => Place() + TutorialHands.ArrowHeight, Layer.UI2);
        yield return Wait.Until(() => opened.ActiveInHierarchy);
        loan.Return(arrow);
        loan.Return(words);

        Vector3 Place() => InFront(slot.Object.Position + _above);
    }
}
