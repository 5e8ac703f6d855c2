namespace Figwick.City;

/// <summary>Lets the animator beside it rest while it is out of view.</summary>
public sealed class AnimatorDisabler() : InViewChecker(margin: 0.5f, farFactor: 5)
{
    protected override void OnStep()
    {
        if (LookIfDue()) GetComponent<Animator>()?.Enabled = IsInView;
    }
}
