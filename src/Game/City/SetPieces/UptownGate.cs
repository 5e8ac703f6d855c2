namespace Figwick.City;

/// <summary>The gate that keeps the hero out of uptown until he has its code.</summary>
public sealed class UptownGate : Component
{
    public Animator animator;
    public SceneObject gateZoomTarget;
}
