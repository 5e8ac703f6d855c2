namespace Figwick.Battle;

/// <summary>A tall window shows more height, and not less width: fists must stay in the picture.</summary>
public sealed class BattleCameraDeviceOverride : Component
{
    /// <summary>Height over width of the window that shots are made for.</summary>
    const float UsualShape = 16 / 9f;

    Camera _camera;
    float _usualSlope;

    protected override void OnCreated()
    {
        _camera = GetComponent<Camera>()!;
        _usualSlope = MathF.Tan(_camera.FieldOfView / 2 * Maths.ToRadians);
        Screen.Changed += Fit;
        Fit();
    }

    protected override void OnDestroyed() => Screen.Changed -= Fit;

    void Fit()
    {
        float slope = _usualSlope * Math.Max(1, Screen.Height / (Screen.Width * UsualShape));
        _camera.FieldOfView = 2 * MathF.Atan(slope) * Maths.ToDegrees;
    }
}
