namespace Figwick.Spare;

/// <summary>Keeps another object switched off while its own is out of view.</summary>
public sealed class ObjectDisabler() : InViewChecker(margin: 0.2f, farFactor: 4)
{
    /// <summary>Not its own object, or nobody would switch it on again.</summary>
    public SceneObject? objectToDisable;

    protected override void OnStep()
    {
        if (LookIfDue() && objectToDisable) objectToDisable.SetActive(IsInView);
    }
}
