using Figwick.Core;

namespace Figwick.Game.Tests.Core;

public sealed class SwipeManagerTests : IDisposable
{
    readonly GameDriver _game = new();
    readonly List<SwipeResult> _swipes = [];

    public SwipeManagerTests()
    {
        var eye = new SceneObject("Camera") { LocalPosition = new(0, 10, -10), LocalEuler = new(45, 0, 0) };
        eye.AddComponent<Camera>().IsMain = true;
        var detector = new SceneObject("Swipes");
        detector.AddComponent<InputHelper>();
        detector.AddComponent<SwipeManager>().SwipeOccurred += _swipes.Add;
        _game.Step();
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_last_moments_of_a_drag_decide_where_it_goes()
    {
        _game.Press(new Vector2(100, 0));
        _game.MoveTo(new Vector2(-50, 0), 1);
        _game.MoveTo(new Vector2(-50, 60), 0.2f);
        Vector3 below = InputHelper.instance!.worldPoint;
        _game.Release();

        SwipeResult swipe = Assert.Single(_swipes);
        Assert.True(Vector3.Distance(Vector3.UnitY, swipe.direction) < 0.01f);
        // The middle of the picture shows the ground's middle, and further up is further away.
        Assert.True(Math.Abs(swipe.worldStart.Y) < 0.001f && swipe.worldStart.X > 0);
        Assert.True(swipe.worldEnd.Z > 0 && swipe.worldEnd.X < 0);
        Assert.Equal(below, swipe.worldEnd);
    }

    // 129 units are an inch.
    [Theory]
    [InlineData(45, 0.1f, 0, 1)]
    [InlineData(30, 0.1f, 0, 0)]
    [InlineData(100, 0.1f, 0.3f, 0)]
    [InlineData(150, 2.1f, 0, 0)]
    public void Slow_short_and_hesitant_drags_are_none(float way, float seconds, float rest, int swipes)
    {
        _game.Press(Vector2.Zero);
        _game.MoveTo(new Vector2(way, 0), seconds);
        _game.Run(rest);
        _game.Release();
        Assert.Equal(swipes, _swipes.Count);
    }
}
