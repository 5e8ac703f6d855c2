namespace Figwick.Tutorial;

/// <summary>A lesson on the choice of a team. It lasts until the battle begins; there is no way out but that.</summary>
public abstract class PreBattleLesson(string stepName) : Tutorial(stepName)
{
    const string ConsoleStands = "appear_loop";
    const float DragSpeed = 300, DragHold = 0.25f;
    static readonly Vector3 _aboveGo = new(0, 30, 0);

    /// <summary>Opponents who ask for a certain team come when the player knows how to choose one.</summary>
    public override bool isGameStateValid => PreBattleController.Instance is { isLeaving: false }
        && PreBattleController.battleDefinition is { newBattleConditions: null } && FreeFigures >= figuresNeeded;
    public override bool canGoOn => PreBattleController.Instance;

    /// <summary>How many figures the player must have that can fight.</summary>
    protected abstract int figuresNeeded { get; }

    protected static PreBattleController scene => PreBattleController.Instance!;
    protected static PreBattleParty party => scene.preBattleParty;
    protected static HandheldConsole console => scene.handheldConsole;
    protected static List<Character> team => Player.instance.activeTeam;

    static int FreeFigures => Player.instance.activeParty.Count(scene.preBattleParty.CanUseCharacterInBattle);

    protected IEnumerator<Wait> WaitForConsole()
    {
        loan.Hide(scene.exitButton.Object);
        yield return Wait.Until(() =>
        {
            // The intro shows the exit button again.
            scene.exitButton.Object.SetActive(false);
            return scene.hasFinishedIntro && console.model.animator.IsName(ConsoleStands);
        });
    }

    /// <summary>These places of the party's list take neither clicks nor drags.</summary>
    protected IDisposable LockSlots(params IEnumerable<MySquadSlot> slots) => loan.Disable(slots.Select(static slot => slot.boxCollider2D));
    protected IDisposable LockConsole() => loan.Disable(console.arrows.Select(static arrow => arrow.uiItem));
    /// <summary>Those who stand on the console stay there. A free place still takes a figure.</summary>
    protected IDisposable KeepTeam() =>
        loan.Disable(console.arrows.Where(static arrow => arrow.character is not null).Select(static arrow => arrow.uiItem));

    protected TutorialHands ShowDrag(MySquadSlot from, PreBattleArrow to) => loan.TakeHands(hands =>
    {
        Vector3 start = InFront(from.Object.Position);
        Vector3 end = CameraUtility.GetWorldPositionInCamera(to.Object.Position, scene.mainCamera, party.upperCamera);
        hands.ShowDrag(start, end with { Z = start.Z }, DragSpeed, DragHold);
    }, Layer.UI2);

    protected IEnumerator<Wait> PressGo()
    {
        SceneObject button = scene.teamSelectScreen.goButton.Object;
        TutorialHands arrow = loan.TakeHands(
            hands => hands.ShowArrow(InFront(button.Position + _aboveGo), TutorialArrowDirection.Down), Layer.UI2);
        using (KeepTeam()) yield return Wait.ForClick(scene.teamSelectScreen.goButton);
        loan.Return(arrow);
    }

    /// <summary>A place in the party's list, for the hands and bubbles that another camera draws over it.</summary>
    protected static Vector3 InFront(Vector3 ofList) =>
        CameraUtility.GetWorldPositionInCamera(ofList, party.lowerCamera, party.upperCamera);
}
