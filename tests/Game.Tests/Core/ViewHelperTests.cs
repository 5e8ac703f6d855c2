using Figwick.Core;

namespace Figwick.Game.Tests.Core;

public sealed class ViewHelperTests : IDisposable
{
    readonly GameDriver _game = new(typeof(GameManager).Assembly);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_tap_that_led_to_a_wait_does_not_end_it()
    {
        var host = new SceneObject("Host").AddComponent<Rotate>();
        _game.Press(Vector2.Zero);
        Routine wait = host.StartRoutine(ForTap());
        _game.Step(3);
        _game.Release();
        Assert.True(wait.IsRunning);
        _game.Press(Vector2.Zero);
        Assert.False(wait.IsRunning);

        static IEnumerator<Wait> ForTap()
        {
            yield return Wait.ForTap();
        }
    }

    [Fact]
    public void What_removes_itself_counts_afresh_when_it_is_back()
    {
        var spark = new SceneObject("Spark");
        var end = spark.AddComponent<SelfDestruct>();
        (end.time, end.destructType) = (0.5f, SelfDestructType.Disable);
        for (int round = 0; round < 2; round++)
        {
            _game.Run(0.4f);
            Assert.True(spark.IsActive);
            _game.Run(0.2f);
            Assert.False(spark.IsActive);
            spark.SetActive(true);
        }
    }

    [Fact]
    public void Finds_who_shows_an_object_and_where_others_show_that_point()
    {
        Camera street = AddCamera(Layer.Character), screen = AddCamera(Layer.UI);
        screen.FitsInterface = true;
        var figure = new SceneObject("Figure") { Layer = Layer.Character, LocalPosition = new(1, 2, 5) };
        Assert.Same(street, CameraUtility.GetCameraRenderingObject(figure));

        Vector3 label = CameraUtility.GetWorldPositionInCamera(figure.Position, street, screen);
        Assert.True(Vector3.Distance(street.WorldToScreen(figure.Position), screen.WorldToScreen(label)) < 0.01f);

        static Camera AddCamera(Layer layer)
        {
            Camera camera = new SceneObject("Camera") { LocalPosition = new(0, 0, -10) }.AddComponent<Camera>();
            camera.Mask = LayerMask.Of(layer);
            return camera;
        }
    }
}
