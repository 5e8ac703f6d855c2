namespace Figwick.Engine.Tests;

public sealed class OccluderTests : IDisposable
{
    readonly GameDriver _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>The occluder is 2 wide and high. From the eye, 10 before it, its shadow is 3 wide at a depth of 5.</summary>
    [Theory]
    [InlineData(0, 5, 0, true)]
    [InlineData(1.2f, 5, 0, true)]
    [InlineData(1.4f, 5, 0, false)]
    [InlineData(0, -2, 0, false)]
    [InlineData(0, 0.1f, 0, false)]
    [InlineData(1.2f, 5, 60, false)]
    [InlineData(0, 5, 90, false)]
    [InlineData(1.2f, 5, 180, true)]
    public void An_occluder_hides_only_what_lies_wholly_behind_it(float x, float z, float turn, bool isHidden)
    {
        Occluder occluder = new SceneObject("Box") { Euler = new(0, turn, 0) }.AddComponent(new Occluder { Size = new(2) });
        Span<Vector4> planes = stackalloc Vector4[Occluder.Planes];
        occluder.FindPlanes(new(0, 0, -10, 1), planes);
        Assert.Equal(isHidden, Camera.Holds(planes, Bounds.Around(new(x, 0, z), new(0.5f))));
    }
}
