using Figwick.City;

namespace Figwick.Game.Tests.City;

/// <summary>The hero on streets that each test lays for itself, far from those of the scene.</summary>
public abstract class HeroTest : CityTest
{
    static readonly Vector3 _origin = new(100, 0, 100);

    protected HeroTest()
    {
        Enter();
        Game.Step(10);
        (Zoomer.panMinX, Zoomer.panMaxX, Zoomer.panMinZ, Zoomer.panMaxZ) = (80, 120, 80, 120);
        Home = Node(0, 0);
        Hero.SetPosition(Home);
        Game.Step();
    }

    /// <summary>Where he stands at first: 0 0.</summary>
    protected PathNode Home { get; }

    protected static CameraPinchZoomer Zoomer => City.pinchZoomer;
    protected static int TemporaryNodes => City.allNodes.Count(node => node.isTemporary);

    protected static Vector3 At(float x, float z) => _origin + new Vector3(x, 0, z);

    protected static PathNode Node(float x, float z, params PathNode[] neighbours)
    {
        PathNode node = new SceneObject($"Node {x} {z}") { Position = At(x, z) }.AddComponent<PathNode>();
        City.allNodes.Add(node);
        foreach (PathNode neighbour in neighbours)
        {
            node.AddConnectedNode(neighbour);
            neighbour.AddConnectedNode(node);
        }
        return node;
    }

    protected static void AssertNear(Vector3 expected, Vector3 actual, float within = 0.01f) =>
        Assert.True(Vector3.Distance(expected, actual) <= within, $"Expected {expected}, but it is {actual}");

    protected void TapGround(float x, float z) => Game.Tap(Game.PointOf(At(x, z)));

    /// <summary>Degrees on the screen: 0 is to the right, 90 up.</summary>
    protected void Swipe(float angle) =>
        Game.Drag(Vector2.Zero, new Vector2(MathF.Cos(angle * Maths.ToRadians), MathF.Sin(angle * Maths.ToRadians)) * 60);

    protected void AssertComesToRestAt(float x, float z)
    {
        Game.RunUntil(() => !Hero.IsMoving, atMost: 30);
        AssertNear(At(x, z), Hero.Object.Position);
        Assert.Equal("idle", Hero.animator!.currentClip!.name);
    }
}
