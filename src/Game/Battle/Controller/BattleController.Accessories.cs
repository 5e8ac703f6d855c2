namespace Figwick.Battle;

// An accessory that sets to work has the side's camera to itself for a moment.
public sealed partial class BattleController
{
    void SetUpAccessory(BattleSide side, int uid)
    {
        side.accessoryButton.Init(uid, side.isPlayer);
        if (side.accessoryButton.accessory is not { } accessory) return;
        bool isInIntro = false;
        accessory.IntroFinished += _ => isInIntro = false;
        accessory.Activated += _ =>
        {
            isInIntro = true;
            PlayInterlude(FilmAccessoryIntro(side, accessory, () => !isInIntro), () => !_isDecided);
        };
    }

    IEnumerator<Wait> FilmAccessoryIntro(BattleSide side, Accessory accessory, Func<bool> isOver)
    {
        AccessoryCameraWork cameraWork = accessory.accessoryBattleItem.cameraWork;
        try
        {
            cameraWork.Begin(accessoryIntroAnimController, "camera in");
            yield return Wait.Until(isOver);
            side.camera.Play("camera out", isAbilityAnimation: false);
            yield return Wait.Until(() => !side.camera.isPlaying);
        }
        finally
        {
            cameraWork.End();
        }
    }
}
