namespace Figwick.Tutorial;

// What lessons take before a battle.
public sealed partial class Loan
{
    public IDisposable LockPreBattleExit()
    {
        InterfaceItem exit = PreBattleController.Instance!.exitButton;
        ITinted[] parts = [.. exit.Object.GetComponentsBelow<ITinted>(inactiveToo: true)];
        exit.Enabled = false;
        foreach (ITinted part in parts) part.Color = VYGColors.OfControl(false);
        return OnEnd(() =>
        {
            exit.Enabled = true;
            foreach (ITinted part in parts) part.Color = VYGColors.OfControl(true);
        });
    }
}
