namespace Figwick.Battle;

// An accessory that sets to work has the side's camera to itself for a moment.
public sealed partial class BattleController
{
    string _shotBefore = "";

    void SetUpAccessory(BattleSide side, int uid)
    {
        side.accessoryButton.Init(uid, side.isPlayer);
        if (side.accessoryButton.accessory is not { } accessory) return;
        accessory.Activated += HandleAccessoryActivated;
        accessory.IntroFinished += HandleAccessoryIntroFinished;
    }

    void HandleAccessoryActivated(bool isPlayer)
    {
        BeginSharedAction();
        ForceStartWaiting(true);
        BattleCamera camera = (isPlayer ? playerSide : enemySide).camera;
        _shotBefore = camera.animator.CurrentState;
        camera.animator.States = accessoryIntroAnimController;
        camera.Play("camera in", isAbilityAnimation: false);
    }

    void HandleAccessoryIntroFinished(bool isPlayer) => StartRoutine(EndAccessoryIntro(isPlayer ? playerSide : enemySide));

    IEnumerator<Wait> EndAccessoryIntro(BattleSide side)
    {
        Animator animator = side.camera.animator;
        side.camera.Play("camera out", isAbilityAnimation: false);
        yield return Wait.Frame;
        yield return Wait.Frame;
        yield return Wait.Until(() => animator.NormalizedTime >= 1);
        animator.States = side.character.cameraController;
        animator.CrossFadePart(_shotBefore, 0.125f);
        yield return StartRoutine(EndSharedAction());
        ForceEndWaiting();
    }
}
