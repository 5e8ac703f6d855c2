namespace Figwick.Core;

/// <summary>Begins a looping state somewhere in its middle, so that many of a kind don't move in step.</summary>
public sealed class AnimatorRandomStart : Component
{
    /// <summary>The one beside it, if not set.</summary>
    public Animator? animator;
    [StateName] public string stateName = "";

    protected override void OnCreated()
    {
        animator ??= GetComponent<Animator>();
        if (!animator) Destroy();
    }

    protected override void OnEnabled()
    {
        if (animator) animator.Play(stateName, Random.ForLooks.Value);
    }
}
