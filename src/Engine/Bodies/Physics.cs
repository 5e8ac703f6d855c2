using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace Figwick.Engine;

/// <summary>What falls, swings and stands on shelves in one run of the game. It steps on one thread, and alike in every run.</summary>
sealed class Physics(World world) : IDisposable
{
    internal const int StepsASecond = 50;
    internal const float StepTime = 1f / StepsASecond;

    // Most scenes have no bodies, and so most runs need no simulation.
    Jitter2.World? _simulation;

    internal LiveList<Body> Bodies { get; } = world.NewList<Body>();
    internal LiveList<Hinge> Hinges { get; } = world.NewList<Hinge>();
    internal LiveList<Shelf> Shelves { get; } = world.NewList<Shelf>();

    Jitter2.World Simulation => _simulation ??= new()
    {
        SolveMode = SolveMode.Deterministic,
        Gravity = Body.Gravity,
        BroadPhaseFilter = new OnlyWithShelves(),
    };

    internal static SolidCollider ShapeOf(Component owner) =>
        owner.GetComponent<SolidCollider>() ?? throw new InvalidOperationException($"{owner.Object.Path} needs a solid collider");

    /// <summary>A body of the collider's shape whose middle is the collider's.</summary>
    internal RigidBody Add(SolidCollider collider, MotionType motion)
    {
        RigidBody body = Simulation.CreateRigidBody();
        body.AddShape(new BoxShape(collider.WorldSize));
        body.Position = collider.Center;
        body.Orientation = collider.Object.Rotation;
        body.MotionType = motion;
        return body;
    }

    internal T TieToWorld<T>(RigidBody body) where T : Constraint, new() => Simulation.CreateConstraint<T>(Simulation.NullBody, body);

    /// <summary>Its constraints go with it.</summary>
    internal void Remove(RigidBody body) => Simulation.Remove(body);
    internal void Remove(Constraint tie) => Simulation.Remove(tie);

    internal void Step()
    {
        if (Bodies.Count == 0) return;
        for (int i = 0; i < Shelves.Count; i++) Shelves[i].BeforeStep();
        for (int i = 0; i < Bodies.Count; i++) Bodies[i].BeforeStep();
        for (int i = 0; i < Hinges.Count; i++) Hinges[i].BeforeStep();
        Simulation.Step(StepTime, multiThread: false);
        for (int i = 0; i < Hinges.Count; i++) Hinges[i].AfterStep();
    }

    /// <summary>Frames fall between steps: objects are put that part of the way from the step before to the last one.</summary>
    internal void Show(float part)
    {
        for (int i = 0; i < Bodies.Count; i++) Bodies[i].Show(part);
    }

    public void Dispose() => _simulation?.Dispose();

    // Bodies only meet shelves: boxes that hang close together would jam.
    sealed class OnlyWithShelves : IBroadPhaseFilter
    {
        public bool Filter(IDynamicTreeProxy one, IDynamicTreeProxy other) => IsShelf(one) != IsShelf(other);

        static bool IsShelf(IDynamicTreeProxy proxy) => proxy is RigidBodyShape { RigidBody.MotionType: MotionType.Static };
    }
}
