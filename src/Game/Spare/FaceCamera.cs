namespace Figwick.Spare;

/// <summary>Turns its object, upright, towards the point that lies opposite the main camera's place.</summary>
public sealed class FaceCamera : Component
{
    protected override void OnLateStep()
    {
        if (Camera.Main is not { } camera) return;
        Vector3 way = -camera.Object.Position - Object.Position;
        Object.Euler = new(0, MathF.Atan2(way.X, way.Z) * Maths.ToDegrees, 0);
    }
}
