/*
 * Tests how bodies move with hinges, shelves, tweens and parents. A test builds boxes under _rack
 * with MakeBox or MakeHangingBox, lets time pass with Run and compares places and directions
 * within a tolerance, as the simulation is not exact. xUnit makes a new instance for each test, so
 * none sees the world of another.
 */
namespace Figwick.Engine.Tests;

public sealed class BodyTests : IDisposable
{
    static readonly Vector3 _hook = new(1, 5, 2);

    readonly ContentFolder _content = new();
    readonly SceneObject _rack = new("Rack");

    public void Dispose()
    {
        // Fails a test whose own checks passed if errors were noted on the way.
        Assert.Empty(_content.Errors);
        _content.Dispose();
    }

    void Run(double seconds)
    {
        // Rounded, since a product such as 0.05 * 60 may fall just short of 3 and a plain cast
        // would drop a step.
        for (int i = (int)Math.Round(seconds * 60); i > 0; i--) _content.World.Step(1 / 60.0);
    }

    /// <summary>A box that hangs down from its origin.</summary>
    Body MakeBox(Vector3 at)
    {
        var box = new SceneObject("Box", _rack) { Position = at };
        // The box is 2 high and its middle 1 below the origin, so it reaches from 0 down to -2. On
        // a shelf at -2 its origin is at 0.
        box.AddComponent(new SolidCollider { Size = new(1.4f, 2, 0.7f), Offset = new(0, -1, 0) });
        return box.AddComponent<Body>();
    }

    Body MakeHangingBox()
    {
        Body box = MakeBox(_hook);
        // The box's origin is at the hook already, so the hinge has nothing to pull at the start.
        box.Object.AddComponent(new Hinge { ConnectedAnchor = _hook });
        return box;
    }

    static void MakeShelf(float top)
    {
        // Half of the thickness of 0.1 is taken off, so that the upper face is at top.
        var shelf = new SceneObject("Shelf") { Position = new(0, top - 0.05f, 0) };
        shelf.AddComponent(new SolidCollider { Size = new(1.5f, 0.1f, 1.5f) });
        shelf.AddComponent<Shelf>();
    }

    static void AssertNear(Vector3 expected, Vector3 actual, float tolerance) =>
        Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"{actual} is not {expected}");

    [Fact]
    public void A_box_set_down_on_an_edge_comes_to_stand_and_another_falls_through_it_onto_the_shelf()
    {
        MakeShelf(top: -2);
        // The second box starts with its bottom at 0.5, above the first. Both are expected at the
        // origin in the end, which they can reach only by passing through each other.
        Body tilted = MakeBox(Vector3.Zero), above = MakeBox(new(0, 2.5f, 0));
        // Less than the angle at which it would tip over, about 19 degrees for half a depth of
        // 0.35 and a height of 1 to the middle, so it falls back upright.
        tilted.Object.Euler = new(14, 0, 0);
        Run(3);
        AssertNear(Vector3.UnitY, tilted.Object.Up, 0.02f);
        Assert.Equal(0, tilted.Object.Position.Y, 0.03f);
        AssertNear(Vector3.Zero, above.Object.Position, 0.05f);
    }

    [Fact]
    public void A_soft_hinge_leads_a_box_round_its_hook_and_when_both_open_it_falls()
    {
        Body box = MakeHangingBox();
        Run(2);
        // Holds the box 1.4 below its hook. Being soft, it pulls the box along instead of forcing
        // it to the new place at once.
        Hinge finger = box.Object.AddComponent(new Hinge { Anchor = new(0, -1.4f, 0), Softness = 0.03f });
        foreach (Vector3 direction in new[] { Vector3.UnitX, Vector3.UnitY, -Vector3.UnitX })
        {
            finger.ConnectedAnchor = _hook + 1.4f * direction;
            for (int frame = 0; frame < 40; frame++)
            {
                Run(1 / 60.0);
                AssertNear(_hook, box.Object.Position, 0.25f);
            }
            // The box hangs down from the hook, so its lower end, the opposite of Up, must point
            // to where the finger is.
            AssertNear(direction, -box.Object.Up, 0.08f);
        }

        finger.Enabled = false;
        Run(10);
        AssertNear(Vector3.UnitY, box.Object.Up, 0.01f);
        // The box has two hinges; this must find the one of the hook, which was added first.
        box.GetComponent<Hinge>()!.Enabled = false;
        Run(1);
        Assert.True(box.Object.Position.Y < 0);
    }

    [Fact]
    public void A_hinge_breaks_under_more_than_its_force()
    {
        Body box = MakeHangingBox();
        Hinge hinge = box.GetComponent<Hinge>()!;
        hinge.BreakForce = 100;
        Run(0.5);
        // The weight of the box alone must not break it; the added push of 200 below must.
        Assert.True(hinge.Enabled);
        box.AddForce(new(0, -200, 0));
        Run(0.1);
        Assert.False(hinge.Enabled);
    }

    [Fact]
    public void It_goes_on_from_where_a_tween_or_its_parent_has_taken_it()
    {
        Body box = MakeHangingBox();
        Run(2);
        // Kinematic and unhinged, so that the tween alone moves it. The tolerance of 0 afterwards
        // shows that nothing else does.
        box.IsKinematic = true;
        box.GetComponent<Hinge>()!.Enabled = false;
        box.Object.MoveTo(new(0, 0, 3), 0.3f);
        Run(1);
        AssertNear(new(0, 0, 3), box.Object.Position, 0);

        box.IsKinematic = false;
        // Lets it fall for three steps, so that the parent's move below meets a body in motion.
        Run(0.05);
        MakeShelf(top: -3);
        // Takes the box from z = 3 to z = 0, over the shelf, which it would miss otherwise. On a
        // top of -3 its origin comes to -1.
        _rack.Position -= new Vector3(0, 0, 3);
        Run(2);
        AssertNear(new(0, -1, 0), box.Object.Position, 0.05f);
    }

    [Fact]
    public void It_moves_in_every_frame_though_steps_are_rarer()
    {
        Body box = MakeBox(Vector3.Zero);
        box.Velocity = new(10, 0, 0);
        Run(0.1);
        for (int frame = 0; frame < 20; frame++)
        {
            float before = box.Object.Position.X;
            // Shorter than a step of the simulation, so some frames have none. The box must still
            // move by its speed in each: 10 / 144, about 0.07.
            _content.World.Step(1 / 144.0);
            Assert.Equal(box.Velocity.X / 144, box.Object.Position.X - before, 0.005f);
        }
    }
}
