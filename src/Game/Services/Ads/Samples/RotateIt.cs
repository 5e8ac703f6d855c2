namespace Figwick.Services;

/// <summary>Turns its object frame by frame, so that it shows when an advertisement holds the game up.</summary>
public sealed class RotateIt : Component
{
    /// <summary>Degrees a frame.</summary>
    public Vector3 RotationAxis;

    protected override void OnStep() => Object.LocalRotation = Quaternion.Normalize(Object.LocalRotation * Maths.FromEuler(RotationAxis));
}
