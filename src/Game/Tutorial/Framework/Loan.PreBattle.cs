namespace Figwick.Tutorial;

// What lessons take before a battle.
public sealed partial class Loan
{
    public IDisposable LockPreBattleExit()
    {
        InterfaceItem exit = PreBattleController.Instance!.exitButton;
        SetAllowed(false);
        return OnEnd(() => SetAllowed(true));

        void SetAllowed(bool isAllowed)
        {
            exit.Enabled = isAllowed;
            exit.Object.UpdateColorRecursivly(VYGColors.OfControl(isAllowed));
        }
    }
}
