/*
 * Checks how angles, turns and parents combine into places. The first two tests use Maths alone,
 * to and from quaternions; the last one moves a child between parents and compares world and local
 * values. Comparisons allow small float errors.
 */
namespace Figwick.Engine.Tests;

public sealed class PlaceTests : IDisposable
{
    readonly GameDriver _game = new();

    public void Dispose() => _game.Dispose();

    // Left-handed: x right, y up, z away from the viewer.
    [Theory]
    [InlineData(0, 90, 0, 0, 0, 1, 1, 0, 0)]
    [InlineData(90, 0, 0, 0, 0, 1, 0, -1, 0)]
    [InlineData(0, 0, 90, 1, 0, 0, 0, 1, 0)]
    [InlineData(90, 0, 90, 1, 0, 0, 0, 0, 1)]
    [InlineData(90, 90, 0, 0, 1, 0, 1, 0, 0)]
    public void Angles_turn_about_z_then_x_then_y(float x, float y, float z, float fromX, float fromY, float fromZ, float toX, float toY, float toZ)
    {
        // Traced for (90, 0, 90): z turns x to y, then x turns that to z. The other order would
        // end at y.
        Vector3 turned = Vector3.Transform(new(fromX, fromY, fromZ), Maths.FromEuler(new(x, y, z)));
        Assert.True(Vector3.Distance(new(toX, toY, toZ), turned) < 1e-5f, turned.ToString());
    }

    [Fact]
    public void Angles_read_back_the_same_turn_from_0_to_360()
    {
        for (int i = 0; i < 1000; i++)
        {
            // Multiples of 15 from -360 to 360, so that x often hits 90, where different angles
            // mean the same turn. Hence turns are compared, not angles.
            var angles = new Vector3(Random.Range(-24, 25), Random.Range(-24, 25), Random.Range(-24, 25)) * 15;
            Quaternion turn = Maths.FromEuler(angles);
            Vector3 read = Maths.ToEuler(turn);
            // A quaternion and its negative are the same turn, hence the absolute value.
            Assert.True(MathF.Abs(Quaternion.Dot(turn, Maths.FromEuler(read))) > 0.99999f, $"{angles} was read as {read}");
            for (int axis = 0; axis < 3; axis++) Assert.InRange(read[axis], 0, 359.9999f);
        }
    }

    [Fact]
    public void A_new_parent_keeps_the_world_place_or_the_local_one()
    {
        var parent = new SceneObject("parent") { LocalPosition = new(10, 20, 30), LocalEuler = new(0, 90, 0), LocalScale = new(2, 2, 2) };
        var child = new SceneObject("child") { LocalPosition = new(1, 2, 3), LocalEuler = new(0, 0, 45), LocalScale = new(1, -1, 1) };
        child.SetParent(parent);
        AssertNear(new(1, 2, 3), child.Position);
        AssertNear(new(0, 0, 45), child.Euler);
        AssertNear(new(1, -1, 1), child.Scale);

        child.SetParent(null);
        child.LocalPosition = new(1, 0, 0);
        child.SetParent(parent, keepWorldPlace: false);
        AssertNear(new(1, 0, 0), child.LocalPosition);
        // (1, 0, 0) doubled is (2, 0, 0), turned by 90 about y (0, 0, -2), and moved by the parent
        // (10, 20, 28).
        AssertNear(new(10, 20, 28), child.Position);

        parent.LocalPosition = Vector3.Zero;
        AssertNear(new(0, 0, -2), child.Position);
    }

    static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-3f, $"{actual} instead of {expected}");
}
