namespace Figwick.Battle;

/// <summary>Something that an ability throws.</summary>
public sealed class TossObject : Component
{
    /// <summary>Of the camera, when it hits.</summary>
    public float shakeIntensity = 0.4f;
}
