using Jitter2.Dynamics;

namespace Figwick.Engine;

/// <summary>
/// Lets its object fall, swing on <see cref="Hinge"/>s and come to rest on a <see cref="Shelf"/>; other bodies it passes through.
/// Its shape is that of the object's <see cref="SolidCollider"/>, whether that is enabled or not. Whatever else moves the object, or
/// one of its parents, takes the body along.
/// </summary>
public sealed class Body : Component
{
    /// <summary>Units a second, each second. Toys are small: at the pace of big things they would seem to float.</summary>
    public static readonly Vector3 Gravity = new(0, -25, 0);
    public const float Mass = 1;

    SolidCollider? _shape;
    RigidBody? _simulated;
    /// <summary>From the object's origin to the middle of its mass, along the object's axes.</summary>
    Vector3 _toMiddle;
    Pose _beforeStep, _shown;

    /// <summary>How quickly it loses speed and spin: at 1, about two thirds of them in a second.</summary>
    public float Drag { get; init; } = 1.5f;

    /// <summary>It stays where it is put, and loses its speed: for the time in which tweens carry it.</summary>
    public bool IsKinematic
    {
        get;
        set
        {
            field = value;
            if (value) Leave();
        }
    }

    /// <summary>Units a second.</summary>
    [NotContent]
    public Vector3 Velocity
    {
        get => _simulated?.Velocity ?? default;
        set => Simulated?.Velocity = value;
    }

    /// <summary>Radians a second, about the world's axes.</summary>
    [NotContent]
    public Vector3 AngularVelocity
    {
        get => _simulated?.AngularVelocity ?? default;
        set => Simulated?.AngularVelocity = value;
    }

    /// <summary>None while it is kinematic or switched off. Made as late as possible, when the object has its place.</summary>
    internal RigidBody? Simulated => _simulated ??= IsLive && !IsKinematic && _shape != null ? Enter(_shape) : null;

    Pose ObjectPose => new(Object.Position, Object.Rotation);

    /// <summary>Acts for the length of the next physics step.</summary>
    public void AddForce(Vector3 force) => Simulated?.AddForce(force);
    /// <inheritdoc cref="AddForce"/>
    public void AddForceAt(Vector3 force, Vector3 worldPoint) => Simulated?.AddForce(force, worldPoint);

    protected internal override void OnCreated()
    {
        _shape = Physics.ShapeOf(this);
        World.Current.Physics.Bodies.Add(this);
    }

    protected internal override void OnDisabled() => Leave();

    /// <summary>Where the simulation has a point of the object; what is shown lags up to a step behind.</summary>
    internal Vector3 Locate(Vector3 localPoint)
    {
        Pose pose = PoseOf(_simulated!);
        return pose.Position + Vector3.Transform(localPoint * Object.Scale, pose.Rotation);
    }

    internal void BeforeStep()
    {
        if (Simulated is not { } body) return;
        FollowObject(body);
        _beforeStep = PoseOf(body);
    }

    internal void Show(float part)
    {
        if (_simulated is not { } body) return;
        FollowObject(body);
        // A sleeping body's object is left alone, so that nothing below it has to be placed anew.
        if (!body.IsActive) return;
        Pose now = PoseOf(body);
        Object.Position = Vector3.Lerp(_beforeStep.Position, now.Position, part);
        Object.Rotation = Quaternion.Slerp(_beforeStep.Rotation, now.Rotation, part);
        _shown = ObjectPose;
    }

    RigidBody Enter(SolidCollider collider)
    {
        RigidBody body = World.Current.Physics.Add(collider, MotionType.Dynamic);
        float lossInAStep = 1 - MathF.Exp(-Drag * Physics.StepTime);
        body.SetMassInertia(Mass);
        body.Damping = (lossInAStep, lossInAStep);
        // With the usual threshold a swing would fall asleep visibly askew.
        body.DeactivationThreshold = (0.02f, 0.02f);
        _beforeStep = _shown = ObjectPose;
        _toMiddle = Vector3.Transform(collider.Center - _shown.Position, Quaternion.Inverse(_shown.Rotation));
        return body;
    }

    void Leave()
    {
        if (_simulated is null) return;
        World.Current.Physics.Remove(_simulated);
        _simulated = null;
    }

    // When something else has moved the object, the body moves along but keeps its speed. So a swing goes on while a parent is shaken.
    void FollowObject(RigidBody body)
    {
        Pose actual = ObjectPose;
        if (actual == _shown) return;
        Pose moved = PoseOf(body).Carried(_shown, actual);
        body.Position = moved.Position + Vector3.Transform(_toMiddle, moved.Rotation);
        body.Orientation = moved.Rotation;
        body.SetActivationState(true);
        _beforeStep = _beforeStep.Carried(_shown, actual);
        _shown = actual;
    }

    Pose PoseOf(RigidBody body) => new((Vector3)body.Position - Vector3.Transform(_toMiddle, body.Orientation), body.Orientation);

    readonly record struct Pose(Vector3 Position, Quaternion Rotation)
    {
        internal Pose Carried(Pose from, Pose to) =>
            new(Position + (to.Position - from.Position), Quaternion.Normalize(to.Rotation * Quaternion.Inverse(from.Rotation) * Rotation));
    }
}
