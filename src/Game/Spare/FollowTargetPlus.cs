namespace Figwick.Spare;

/// <summary>Follows another object at a distance, if wanted lazily and not in every direction.</summary>
public sealed class FollowTargetPlus : Component
{
    Vector3 _velocity;

    public SceneObject? target;
    public Vector3 offset;
    public AxisConstraints positionConstraints = new();
    /// <summary>About the seconds that it lags behind; 0 or less for none.</summary>
    public float smoothTime;

    protected override void OnLateStep()
    {
        if (!target) return;
        Vector3 here = Object.Position, there = target.Position + offset;
        if (positionConstraints.freezeX) there.X = here.X;
        if (positionConstraints.freezeY) there.Y = here.Y;
        if (positionConstraints.freezeZ) there.Z = here.Z;
        Object.Position = smoothTime > 0 ? Maths.SmoothDamp(here, there, ref _velocity, smoothTime, Time.Delta) : there;
    }
}

public sealed class AxisConstraints
{
    public bool freezeX { get; init; }
    public bool freezeY { get; init; }
    public bool freezeZ { get; init; }
}
