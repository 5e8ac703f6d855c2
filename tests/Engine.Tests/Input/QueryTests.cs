namespace Figwick.Engine.Tests;

public sealed class QueryTests : IDisposable
{
    readonly GameDriver _game = new();

    public void Dispose() => _game.Dispose();

    static T Add<T>(string name, Vector3 at) where T : Collider, new() => new SceneObject(name) { LocalPosition = at }.AddComponent<T>();

    [Fact]
    public void Rays_meet_solid_boxes_the_nearest_first()
    {
        Add<SolidCollider>("far", new(0, 0, 20)).Size = Vector3.One;
        SolidCollider near = Add<SolidCollider>("near", new(0, 0, 10));
        near.Size = new(1, 1, 4);
        near.Object.LocalEuler = new(0, 90, 0);
        near.Object.LocalScale = new(1, 1, -2);
        near.Object.Layer = Layer.Character;
        Add<SolidCollider>("around the eye", default).Size = Vector3.One;
        Add<FlatCollider>("flat", new(0, 0, 5)).Size = Vector2.One;
        var ray = new Ray(default, new(0, 0, 5));

        RayHit first = Query.FirstHit(ray)!.Value;
        Assert.Equal(("near", 9.5f), (first.Object.Name, first.Distance));
        Assert.True(Vector3.Distance(new(0, 0, -1), first.Normal) < 1e-5f, first.Normal.ToString());
        Assert.Equal(["near", "far"], Query.AllHits(ray).Select(hit => hit.Object.Name));
        Assert.NotNull(Query.FirstHit(ray with { Origin = new(3.9f, 0, 0) }));
        Assert.Null(Query.FirstHit(ray with { Origin = new(4.1f, 0, 0) }));
        Assert.Null(Query.FirstHit(ray, longest: 9));
        Assert.Equal("far", Query.FirstHit(ray, layers: LayerMask.Everything.Without(Layer.Character))?.Object.Name);

        near.Object.Position = new(0, 10, 0);
        Assert.Equal("far", Query.FirstHit(ray)?.Object.Name);
    }

    [Fact]
    public void A_buffer_takes_the_nearest_hits_and_what_reaches_into_a_box_without_allocating()
    {
        foreach (int z in (int[])[30, 10, 40, 20]) Add<SolidCollider>($"{z}", new(0, 0, z)).Size = new(2);
        var ray = new Ray(default, Vector3.UnitZ);
        var hits = new RayHit[3];
        var found = new Collider[3];
        Assert.Equal(1, Query.Overlaps(new(new(-1, -1, 21.1f), new(1, 1, 29.1f)), found, LayerMask.Everything));
        Assert.Equal("30", found[0].Object.Name);
        Assert.Equal(2, Query.Hits(ray, hits, longest: 25, LayerMask.Everything));

        long before = GC.GetAllocatedBytesForCurrentThread();
        Query.Hits(ray, hits, longest: 100, LayerMask.Everything);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.Equal(["10", "20", "30"], hits.Select(hit => hit.Object.Name));
    }

    [Fact]
    public void Flat_boxes_at_a_point_come_front_first()
    {
        Add<FlatCollider>("back", new(0, 0, 50)).Size = new(10, 10);
        FlatCollider front = Add<FlatCollider>("front", new(0, 0, -50));
        (front.Size, front.Offset) = (new(10, 2), new(5, 0));
        front.Object.LocalEuler = new(0, 0, 90);
        front.Object.LocalScale = new(0.5f, 1, 0);

        Assert.Equal(["front", "back"], Names(new(0, 4)));
        Assert.Equal(["back"], Names(new(0, -1)));
        Assert.Equal(["back"], Names(new(2, 0)));
        front.Object.LocalScale = Vector3.Zero;
        Assert.Equal(["back"], Names(Vector2.Zero));
        Assert.Empty(Names(new(5.1f, 0)));

        static IEnumerable<string> Names(Vector2 point) => Query.FlatAt(point).Select(found => found.Object.Name);
    }

    [Theory]
    [InlineData(0, -1, 0, 10)]
    [InlineData(0, 1, 0, -10)]
    [InlineData(1, 0, 0, 0)]
    public void A_ray_tells_how_far_a_plane_is_also_behind_it(float x, float y, float z, float distance) =>
        Assert.Equal(distance, new Ray(new(0, 10, 0), new(x, y, z)).DistanceTo(new Plane(0, 1, 0, 0)));

    [Fact]
    public void A_thrown_body_falls_in_an_arc()
    {
        var chunk = new SceneObject("chunk").AddComponent<ThrownBody>();
        chunk.Velocity = new(0, 200);
        _game.Run(0.5f);
        Assert.Equal(200 * 0.5f - 785 * 0.125f, chunk.Object.Position.Y, 0.01f);
    }

    [Fact]
    public void An_anchor_keeps_its_point_of_the_view_when_the_window_changes()
    {
        var camera = new SceneObject("camera") { LocalPosition = new(1000, 0, -10) }.AddComponent<Camera>();
        camera.FitsInterface = true;
        SceneObject corner = new("corner", camera.Object) { LocalPosition = new(0, 0, 7) };
        Anchor anchor = corner.AddComponent<Anchor>();
        (anchor.Point, anchor.Offset) = (AnchorPoint.UpperRight, new(-10, -20));
        _game.Step();
        Assert.Equal(new(1150, 264.44f, -3), Round(corner.Position));

        _game.World.Screen.Resize(640, 960);
        _game.Step();
        Assert.Equal(new(1150, 220, -3), Round(corner.Position));

        static Vector3 Round(Vector3 v) => new(MathF.Round(v.X, 2), MathF.Round(v.Y, 2), MathF.Round(v.Z, 2));
    }
}
