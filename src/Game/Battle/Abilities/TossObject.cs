namespace Figwick.Battle;

/// <summary>Something that an ability throws.</summary>
public sealed class TossObject : Component
{
    /// <summary>How hard the camera shakes when it hits.</summary>
    public float shakeIntensity = 0.4f;
}
