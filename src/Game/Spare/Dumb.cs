namespace Figwick.Spare;

/// <summary>Mirrors front to back what an animator has done to this object.</summary>
public sealed class Dumb : Component
{
    public Animator? animator;

    protected override void OnLateStep()
    {
        if (animator?.States is null) return;
        Object.LocalPosition *= new Vector3(1, 1, -1);
        Object.LocalEuler *= new Vector3(-1, -1, 1);
    }
}
