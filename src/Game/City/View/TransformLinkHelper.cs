namespace Figwick.City;

/// <summary>Notes whether its object has moved in this frame, once for all who are linked to it.</summary>
public sealed class TransformLinkHelper : Component
{
    const float LeastSquaredChange = 0.0001f, LeastDegrees = 0.1f;

    Vector3 _position, _scale;
    Quaternion _rotation;

    public bool trackPosition, trackRotation, trackScale;

    public bool HasPositionChanged { get; private set; }
    public bool HasRotationChanged { get; private set; }
    public bool HasScaleChanged { get; private set; }

    protected override void OnCreated() => Remember();

    protected override void OnLateStep()
    {
        HasPositionChanged = trackPosition && Vector3.DistanceSquared(Object.Position, _position) >= LeastSquaredChange;
        HasRotationChanged = trackRotation && DegreesBetween(Object.Rotation, _rotation) > LeastDegrees;
        HasScaleChanged = trackScale && Vector3.DistanceSquared(Object.Scale, _scale) >= LeastSquaredChange;
        Remember();
    }

    void Remember()
    {
        _position = Object.Position;
        _rotation = Object.Rotation;
        _scale = Object.Scale;
    }

    static float DegreesBetween(Quaternion a, Quaternion b)
    {
        Quaternion turn = a * Quaternion.Conjugate(b);
        return 2 * MathF.Atan2(new Vector3(turn.X, turn.Y, turn.Z).Length(), MathF.Abs(turn.W)) * Maths.ToDegrees;
    }
}
