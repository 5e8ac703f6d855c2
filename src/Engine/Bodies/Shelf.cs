/*
 * Puts a static box the size of the collider into the simulation at the first physics step in
 * which the shelf is live, and at later steps moves it only if the object's world matrix has
 * changed since.
 */
using Jitter2.Dynamics;

namespace Figwick.Engine;

/// <summary>Makes its object's <see cref="SolidCollider"/> something that a <see cref="Body"/> can stand on. Nothing pushes it.</summary>
public sealed class Shelf : Component
{
    SolidCollider? _shape;
    RigidBody? _simulated;
    Matrix4x4 _place;

    protected internal override void OnCreated()
    {
        _shape = Physics.ShapeOf(this);
        World.Current.Physics.Shelves.Add(this);
    }

    protected internal override void OnDisabled()
    {
        if (_simulated is null) return;
        World.Current.Physics.Remove(_simulated);
        // With this empty, the next live step makes a new box.
        _simulated = null;
    }

    internal void BeforeStep()
    {
        if (!IsLive || _shape == null) return;
        if (_simulated is null) _simulated = World.Current.Physics.Add(_shape, MotionType.Static);
        else if (_place != Object.ToWorld)
        {
            _simulated.Position = _shape.Center;
            _simulated.Orientation = Object.Rotation;
        }
        _place = Object.ToWorld;
    }
}
