namespace Figwick.Engine.Tests;

public sealed class CoverTests : IDisposable
{
    readonly GameDriver _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>The cover is 2 wide and high. From the eye, 10 before it, its shadow is 3 wide at a depth of 5.</summary>
    [Theory]
    [InlineData(0, 5, 0, true)]
    [InlineData(1.2f, 5, 0, true)]
    [InlineData(1.4f, 5, 0, false)]
    [InlineData(0, -2, 0, false)]
    [InlineData(0, 0.1f, 0, false)]
    [InlineData(1.2f, 5, 60, false)]
    [InlineData(0, 5, 90, false)]
    [InlineData(1.2f, 5, 180, true)]
    public void A_cover_hides_only_what_lies_wholly_behind_it(float x, float z, float turn, bool isHidden)
    {
        Cover cover = new SceneObject("Box") { Euler = new(0, turn, 0) }.AddComponent(new Cover { Size = new(2) });
        Span<Vector4> sides = stackalloc Vector4[Cover.Sides];
        cover.FindSides(new(0, 0, -10, 1), sides);
        Assert.Equal(isHidden, Camera.Holds(sides, Bounds.Around(new(x, 0, z), new(0.5f))));
    }
}
