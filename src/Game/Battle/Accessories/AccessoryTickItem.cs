/*
 * Gives AccessoryOverlayItem an effect that counts as running until its animation has played
 * through once, which is when the base hides it.
 */
namespace Figwick.Battle;

/// <summary>Its effect is a thing with an animation of its own.</summary>
public abstract class AccessoryTickItem : AccessoryOverlayItem
{
    public SceneObject tickEffect;
    public Animator tickEffectAnimator;
    public SceneObject tickEffectSpawnPosition;

    protected override SceneObject Effect => tickEffect;
    protected override bool IsEffectRunning => tickEffectAnimator.NormalizedTime < 1;

    protected override bool IsEnd(string text) => text is "complete" or "introComplete";

    protected override void StartEffect()
    {
        tickEffect.Position = tickEffectSpawnPosition.Position;
        // Starts the current state again from 0, so that IsEffectRunning is true anew.
        tickEffectAnimator.Play(tickEffectAnimator.CurrentState, 0);
    }
}
