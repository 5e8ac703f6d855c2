using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace Figwick.Engine;

/// <summary>
/// While it is enabled it pins a point of its object's <see cref="Body"/> to a point of the world. The body can only turn about the z
/// axis that it has when the hinge closes, which is in the next physics step; its settings are read then.
/// </summary>
public sealed class Hinge : Component
{
    Body? _body;
    BallSocket? _pin;
    HingeAngle? _axle;
    Vector3 _pinnedAt;

    /// <summary>The point of the object, in its own space.</summary>
    public Vector3 Anchor { get; set; }
    /// <summary>The point of the world. It may move while the hinge is closed, and pulls the body along.</summary>
    public Vector3 ConnectedAnchor { get; set; }
    /// <summary>How far it gives way: 0 is rigid, 0.03 a firm rubber band for a mass of 1.</summary>
    public float Softness { get; set; }
    /// <summary>With more than 0, the body turns one way only, by up to that many degrees. Near 180 it would slip through.</summary>
    public float Limit { get; set; }
    /// <summary>A greater force or torque switches the hinge off.</summary>
    public float BreakForce { get; set; } = float.PositiveInfinity;

    // The pin is no longer valid once the body has left the simulation, which removes the body's pins with it.
    bool IsClosed => _pin is { IsValid: true };

    protected internal override void OnCreated()
    {
        _body = GetComponent<Body>() ?? throw new InvalidOperationException($"{Object.Path} needs a body");
        World.Current.Physics.Hinges.Add(this);
    }

    protected internal override void OnDisabled()
    {
        if (!IsClosed) return;
        _pin!.Body2.SetActivationState(true);
        World.Current.Physics.Remove(_pin);
        World.Current.Physics.Remove(_axle!);
        _pin = null;
        _axle = null;
    }

    internal void BeforeStep()
    {
        if (!IsLive || _body?.Simulated is not { } body) return;
        if (!IsClosed) Close(body);
        else if (_pinnedAt == ConnectedAnchor) return;
        _pin!.Anchor1 = _pinnedAt = ConnectedAnchor;
        body.SetActivationState(true);
    }

    internal void AfterStep()
    {
        if (IsClosed && MathF.Max(_pin!.Impulse.Length(), _axle!.Impulse.Length()) > BreakForce * Physics.StepTime) Enabled = false;
    }

    void Close(RigidBody body)
    {
        _pin = World.Current.Physics.TieToWorld<BallSocket>(body);
        _pin.Initialize(_body!.Locate(Anchor));
        _pin.Softness = MathF.Max(Softness, _pin.Softness);
        _axle = World.Current.Physics.TieToWorld<HingeAngle>(body);
        AngularLimit range = Limit > 0 ? AngularLimit.FromDegree(0, Limit) : AngularLimit.Full;
        _axle.Initialize(Vector3.Transform(Vector3.UnitZ, body.Orientation), range);
    }
}
