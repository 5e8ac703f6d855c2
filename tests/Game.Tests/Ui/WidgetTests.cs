using Figwick.Core;
using Figwick.Ui;

namespace Figwick.Game.Tests.Ui;

public sealed class WidgetTests : IDisposable
{
    readonly GameDriver _game = new(typeof(GUICamera).Assembly);

    public WidgetTests() => _game.Load("Test/Empty");

    public void Dispose() => _game.Dispose();

    static SceneObject Add(string name, Vector3 at = default) =>
        new(name, GUICamera.instance!.anchorMiddleCenter) { LocalPosition = at, Layer = Layer.UI };

    [Fact]
    public void Anchors_are_made_once_and_stand_at_their_place_at_once()
    {
        SceneObject corner = GUICamera.instance!.anchorUpperRight;
        Assert.Same(corner, GUICamera.instance.anchorUpperRight);
        Assert.True(Vector3.Distance(new(160, Screen.InterfaceHeight / 2, 0), corner.Position) < 0.01f);
    }

    // Half of the view is 160 units wide.
    [Theory]
    [InlineData(150, 40, 10)]
    [InlineData(-150, 40, -10)]
    [InlineData(0, 40, 0)]
    [InlineData(0, 400, -50)]
    public void A_box_that_would_stand_out_is_pushed_back(float x, float width, float expected)
    {
        SceneObject bubble = Add("Bubble");
        bubble.SetActive(false);
        var holder = new SceneObject("Holder", bubble) { Layer = Layer.UI, LocalPosition = new(x, 0, 0) };
        SlicedSprite box = holder.AddComponent<SlicedSprite>();
        (box.Sprite, box.Size) = (Sprite.Find("gui/tip"), new(width, 40));
        KeepOnScreenSprite keeper = bubble.AddComponent<KeepOnScreenSprite>();
        (keeper.holder, keeper.boundsSprite, keeper.padding, keeper.useWorldCoordinates) = (holder, box, new(10, 10), true);
        bubble.SetActive(true);
        _game.Step();
        float moved = expected is 10 or -10 ? Math.Sign(x) * 130 : expected;
        Assert.Equal(moved, holder.Position.X, 0.01f);
    }

    [Fact]
    public void A_fade_that_is_over_puts_its_sprite_to_sleep_and_tells_the_last_who_asked()
    {
        var told = new List<string>();
        var fader = Resources.Load<SceneObject>("Prefabs/GUI/BlackFade")!.Copy().GetComponent<SimpleSpriteFader>()!;
        fader.FadeTo(1, 0.5f, () => told.Add("dark"));
        _game.Run(0.3f);
        fader.FadeTo(0, 0.5f, () => told.Add("clear"));
        Time.Hold("pause");
        _game.Run(0.6f);
        Assert.Equal(["clear"], told);
        Assert.False(fader.Object.IsActive);
    }

    [Fact]
    public void A_jumper_catches_up_after_a_long_frame()
    {
        SceneObject jumper = Add("Jumper");
        RetroBob bob = jumper.AddComponent<RetroBob>();
        (bob.startY, bob.endY, bob.interval) = (0, 8, 0.04f);
        jumper.SetActive(false);
        jumper.SetActive(true);
        _game.Step();
        _game.World.Step(0.1);
        Assert.Equal(0, jumper.LocalPosition.Y);
        _game.Run(0.04f);
        Assert.Equal(8, jumper.LocalPosition.Y);
    }

    [Fact]
    public void Cinema_bars_come_and_go_while_time_stands_still()
    {
        SceneObject bars = Resources.Load<SceneObject>("Prefabs/GUI/CinemaBars")!.Copy(GUICamera.instance!.Object);
        CinemaBars top = bars.FindDescendant("Top")!.GetComponent<CinemaBars>()!;
        Bounds Seen() => top.GetComponent<SpriteRenderer>()!.Bounds;
        float edge = Screen.InterfaceHeight / 2;
        // Before their first step already.
        top.ShowCinemaBars(0);
        top.HideCinemaBars(0, 0);
        _game.Step();
        Assert.True(Seen().Min.Y > edge);

        Time.Hold("film");
        top.ShowCinemaBars(0.3f);
        _game.Run(0.4f);
        Assert.Equal(edge - 60, Seen().Min.Y, 0.01f);
        top.HideCinemaBars(0.3f, 0);
        _game.Run(0.4f);
        Assert.True(Seen().Min.Y > edge && !top.GetComponent<SpriteRenderer>()!.Visible);
    }
}
