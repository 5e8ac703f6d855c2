/*
 * Tries small interface parts one at a time in an almost empty scene: anchors, buttons, notch
 * offsets, pictures that fit the screen, fades and moving sprites. Each test builds its object or
 * copies a prefab, sets its fields, lets a step or some seconds pass and measures the result.
 * Where a component has to find its fields filled in when it wakes, the object is kept inactive
 * until they are set.
 */
using Figwick.Core;
using Figwick.Spare;
using Figwick.Ui;

namespace Figwick.Game.Tests.Ui;

public sealed class WidgetTests : IDisposable
{
    readonly GameDriver _game = new(typeof(GUICamera).Assembly);

    public WidgetTests() => _game.Load("Test/Empty");

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The object hangs on the middle anchor, so its local position is measured from the centre of
    /// the screen.
    /// </summary>
    static SceneObject Add(string name, Vector3 at = default) =>
        new(name, GUICamera.instance!.anchorMiddleCenter) { LocalPosition = at, Layer = Layer.UI };

    [Fact]
    public void Anchors_are_made_once_and_stand_at_their_place_at_once()
    {
        GUICamera view = GUICamera.instance!;
        SceneObject[] anchors =
        [
            view.anchorLowerLeft, view.anchorLowerCenter, view.anchorLowerRight, view.anchorMiddleLeft, view.anchorMiddleCenter,
            view.anchorMiddleRight, view.anchorUpperLeft, view.anchorUpperCenter, view.anchorUpperRight,
        ];
        Assert.Equal(anchors, Enum.GetValues<AnchorPoint>().Select(view.GetAnchor));
        // The anchors run row by row from the lower left: the remainder gives the column and the
        // whole quotient the row. Number 5 has column 2 and row 1, which is x = 160 and y = 0.
        for (int i = 0; i < anchors.Length; i++)
            Assert.True(Vector3.Distance(new((i % 3 - 1) * 160, (i / 3 - 1) * Screen.InterfaceHeight / 2, 0), anchors[i].Position) < 0.01f);

        AnchoredMenuItem item = Add("Item").AddComponent<AnchoredMenuItem>();
        (item.cameraAnchor, item.localPositionToAnchor) = (view.anchorUpperRight.GetComponent<Anchor>()!, new(-20, -10, 0));
        _game.Step();
        // The upper right anchor is at x = 160, so an offset of -20 leads to 140.
        Assert.True(Vector3.Distance(new(140, Screen.InterfaceHeight / 2 - 10, 0), item.Object.Position) < 0.01f);
    }

    [Theory]
    [InlineData("Map", 1), InlineData("", 0)]
    public void A_click_on_the_word_below_a_round_button_presses_it(string word, int clicks)
    {
        SceneObject button = Resources.Load<SceneObject>("Prefabs/GUI/IconButton")!.Copy();
        button.GetComponentBelow<Label>()!.Text = word;
        int count = 0;
        button.GetComponent<InterfaceItem>()!.Clicked += _ => count++;
        _game.Step();
        // The tap lands below the round picture, where the word stands. With an empty word the
        // same spot must not press anything.
        _game.Tap(new Vector2(0, -27));
        Assert.Equal(clicks, count);
    }

    /// <summary>
    /// The three sizes separate the components: the first window affects none, the second all, and
    /// the third all but the transform override.
    /// </summary>
    [Theory]
    [InlineData(540, 960, false, false, false)]
    [InlineData(1125, 2436, true, true, true)]
    [InlineData(828, 1792, false, true, true)]
    public void Things_make_room_for_the_notches_that_they_know(int width, int height, bool isMoved, bool isOffset, bool isTinted)
    {
        _game.Resize(width, height);
        TransformDeviceOverride moved = Add("Moved").AddComponent<TransformDeviceOverride>();
        (moved.ignoreRotation, moved.notchTransform) = (true, new() { localPosition = new(0, -30, 0), localScale = new(0.5f) });
        Anchor anchor = Add("Hung").AddComponent<Anchor>();
        anchor.Object.AddComponent<ToolkitCameraAnchorOffsetDeviceOverride>().offset = new(0, -40);
        NotchOverlayEffect tint = Add("Tint").AddComponent<NotchOverlayEffect>();
        tint.overlay = tint.Object.AddComponent<SpriteRenderer>();
        _game.Step();
        Assert.Equal(isMoved ? (-30, 0.5f) : (0, 1), (moved.Object.LocalPosition.Y, moved.Object.LocalScale.X));
        Assert.Equal((isOffset ? -40 : 0, isTinted), (anchor.Offset.Y, tint.overlay.Visible));
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(720, 960)]
    public void A_picture_fills_the_view_of_a_camera_with_perspective(int width, int height)
    {
        _game.Resize(width, height);
        Camera camera = new SceneObject("Eye").AddComponent<Camera>();
        var wall = new SceneObject("Wall") { Position = new(0, 0, 7) };
        ResizeToScreen fit = wall.AddComponent<ResizeToScreen>();
        (fit.targetCamera, fit.widthFactor, fit.heightFactor) = (camera, 1, 1);
        fit.SetXDirection(-1);
        _game.Step();
        Vector3 corner = camera.WorldToViewport(Vector3.Transform(new(0.5f, 0.5f, 0), wall.ToWorld));
        // The right upper corner of the wall shows up at the left upper corner of the view,
        // because the x direction is mirrored. That it hits the corner exactly proves both width
        // and height.
        Assert.True(Vector2.Distance(new(0, 1), corner.AsVector2()) < 0.001f);
    }

    [Theory]
    [InlineData("1x", false)]
    [InlineData("4x", true)]
    public void A_large_picture_gets_as_many_pixels_as_the_window_needs(string scale, bool isChanged)
    {
        SpritePlatform.Current = scale;
        SceneObject wall = Add("Wall");
        wall.SetActive(false);
        Poster poster = wall.AddComponent<Poster>();
        poster.Material.MainTexture = Resources.Load<Texture>("Textures/BlindBox_Texture-1x");
        wall.AddComponent<ResolutionAdjust>();
        wall.SetActive(true);
        _game.Step();
        Assert.Equal($"BlindBox_Texture-{scale}", poster.Material.MainTexture!.Name);
        // The component stays on the object when it has swapped the texture, and is gone when the
        // small one was enough.
        Assert.Equal(isChanged, wall.GetComponent<ResolutionAdjust>() != null);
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
        // Kept inactive until the keeper knows its holder, box and padding.
        bubble.SetActive(false);
        var holder = new SceneObject("Holder", bubble) { Layer = Layer.UI, LocalPosition = new(x, 0, 0) };
        SlicedSprite box = holder.AddComponent<SlicedSprite>();
        (box.Sprite, box.Size) = (Sprite.Find("gui/tip"), new(width, 40));
        KeepOnScreenSprite keeper = bubble.AddComponent<KeepOnScreenSprite>();
        (keeper.holder, keeper.boundsSprite, keeper.padding, keeper.useWorldCoordinates) = (holder, box, new(10, 10), true);
        bubble.SetActive(true);
        _game.Step();
        // A 10 or -10 only names the side. A box of 40 at 150 would reach 170; with a padding of
        // 10 it may reach 150, so its centre moves to 130. The box of 400 fits on neither side: at
        // -50 its right edge keeps the padding at 150 and its left one stands out.
        float moved = expected is 10 or -10 ? Math.Sign(x) * 130 : expected;
        Assert.Equal(moved, holder.Position.X, 0.01f);
    }

    [Fact]
    public void A_button_that_is_switched_off_is_pale_and_deaf()
    {
        _game.Load("Test/Buttons");
        SceneObject button = SceneObject.Find("SwitchedOff")!;
        Assert.False(button.GetComponent<InterfaceItem>()!.IsInReach);
        Assert.Equal(0.5f, button.GetComponent<SpriteRenderer>()!.Color.A);
    }

    [Fact]
    public void A_fade_that_is_over_puts_its_sprite_to_sleep_and_tells_the_last_who_asked()
    {
        var told = new List<string>();
        var fader = Resources.Load<SceneObject>("Prefabs/GUI/BlackFade")!.Copy().GetComponent<SimpleSpriteFader>()!;
        fader.FadeTo(1, 0.5f, () => told.Add("dark"));
        _game.Run(0.3f);
        // The second fade begins before the first has ended and takes its place, so "dark" is
        // never told. It also has to finish while time is held.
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
        // Switching it off and on makes the jumper begin again with the values just set.
        jumper.SetActive(false);
        jumper.SetActive(true);
        _game.Step();
        // In 0.1 seconds two jumps of 0.04 are due, up and down again, so it is back at 0. A
        // further 0.04 brings the third and puts it at 8.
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
        // The bounds are read afresh at each call, since the bar moves between the checks.
        Bounds Seen() => top.GetComponent<SpriteRenderer>()!.Bounds;
        float edge = Screen.InterfaceHeight / 2;
        // Before their first step already.
        top.ShowCinemaBars(0);
        // Shown and hidden with no duration before the first step, the bar must still end up above
        // the upper edge.
        top.HideCinemaBars(0, 0);
        _game.Step();
        Assert.True(Seen().Min.Y > edge);

        Time.Hold("film");
        top.ShowCinemaBars(0.3f);
        _game.Run(0.4f);
        // When fully shown, the lower edge of the bar reaches 60 units into the view.
        Assert.Equal(edge - 60, Seen().Min.Y, 0.01f);
        top.HideCinemaBars(0.3f, 0);
        _game.Run(0.4f);
        // Once hidden, the bar is both outside the view and no longer drawn.
        Assert.True(Seen().Min.Y > edge && !top.GetComponent<SpriteRenderer>()!.Visible);
    }
}
