/*
 * Wires a side's accessory so that each activation plays an interlude: the camera moves in, waits
 * for IntroFinished, then moves out again.
 */
namespace Figwick.Battle;

// An accessory that sets to work has the side's camera to itself for a moment.
public sealed partial class BattleController
{
    void SetUpAccessory(BattleSide side, int uid)
    {
        side.accessoryButton.Init(uid, side.isPlayer);
        if (side.accessoryButton.accessory is { } accessory)
            accessory.Activated += _ => PlayInterlude(FilmAccessoryIntro(side, accessory), () => !isDecided, takesOver: true);
    }

    IEnumerator<Wait> FilmAccessoryIntro(BattleSide side, Accessory accessory)
    {
        AccessoryCameraWork cameraWork = accessory.accessoryBattleItem.cameraWork;
        bool isOver = false;
        // Subscribed before the camera work begins, so that an end reported at once isn't missed.
        accessory.IntroFinished += NoteEnd;
        try
        {
            cameraWork.Begin(accessoryIntroAnimController, "camera in");
            yield return Wait.Until(() => isOver);
            side.camera.Play("camera out", isAbilityAnimation: false);
            yield return Wait.Until(() => !side.camera.isPlaying);
        }
        finally
        {
            // In the finally block, so that an interlude disposed halfway also leaves no handler
            // behind.
            accessory.IntroFinished -= NoteEnd;
            cameraWork.End();
        }

        void NoteEnd(bool _) => isOver = true;
    }
}
