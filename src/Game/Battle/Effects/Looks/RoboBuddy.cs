/*
 * Adds lightning to a drone's attack: PlayAttack switches the lightning's object on, and the
 * strike's own "complete" event switches it off again.
 */
namespace Figwick.Battle;

/// <summary>A drone that strikes with lightning.</summary>
public sealed class RoboBuddy : Drone
{
    /// <summary>Plays once whenever its object is switched on.</summary>
    [MustSend("complete", "strike")]
    public Animator lightningAnimator;
    public AnimatorEventListener lightningAnimatorEventListener;

    public override void PlayAttack()
    {
        base.PlayAttack();
        lightningAnimator.Object.SetActive(true);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        lightningAnimatorEventListener.EventTriggered += HandleLightningEventTriggered;
        // The drone may have returned to the pool in mid-strike, and lightning left on would play
        // at its next use.
        lightningAnimator.Object.SetActive(false);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        lightningAnimatorEventListener.EventTriggered -= HandleLightningEventTriggered;
    }

    /// <summary>
    /// Apart from the base class's handler, which listens to the drone's own animator and takes
    /// "complete" as the sign to remove it.
    /// </summary>
    void HandleLightningEventTriggered(AnimationEvent evt)
    {
        if (evt.Text == "complete") lightningAnimator.Object.SetActive(false);
    }
}
