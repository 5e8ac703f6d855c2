namespace Figwick.Spare;

/// <summary>Spins its object about the upright axis.</summary>
public sealed class Rotate : Component
{
    const float DegreesPerSecond = 100;

    Vector3 _angle;

    protected override void OnStart() => _angle = Object.Euler;

    protected override void OnStep()
    {
        _angle.Y += DegreesPerSecond * Time.Delta;
        Object.Euler = _angle;
    }
}
