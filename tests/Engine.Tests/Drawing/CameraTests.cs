/*
 * Checks that a camera's conversions between world, viewport and screen agree with each other and
 * with the matrix used for drawing. Further tests cover what a camera sees, which part of the
 * picture it leaves to others, the order of cameras, and photographs. Make builds a camera by the
 * name of its kind, tilted and off centre so that mixed-up axes show. The pixel numbers belong to
 * a screen of 540 by 960.
 */
namespace Figwick.Engine.Tests;

public sealed class CameraTests : IDisposable
{
    readonly GameDriver _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Make compares these names as text; one that it does not know gives a plain perspective
    /// camera without an error.
    /// </summary>
    public static TheoryData<string> Kinds => ["perspective", "orthographic", "interface", "part of the picture"];

    [Theory, MemberData(nameof(Kinds))]
    public void Points_come_back_from_the_screen(string kind)
    {
        Camera camera = Make(kind);
        foreach (Vector3 point in new Vector3[] { new(1, 2, 3), new(-3, 0.5f, 8), new(0, 0, 0) })
        {
            // The way back is possible because z carries the distance from the camera along with
            // the pixel.
            AssertClose(point, camera.ScreenToWorld(camera.WorldToScreen(point)));
            AssertClose(point, camera.ViewportToWorld(camera.WorldToViewport(point)));

            Vector3 pixel = camera.WorldToScreen(point);
            Ray ray = camera.ScreenRay(new(pixel.X, pixel.Y));
            // The distance along the ray to the spot nearest the point. It leads back to the point
            // only if the ray passes through it and its direction has length one.
            AssertClose(point, ray.At(Vector3.Dot(point - ray.Origin, ray.Direction)));
        }
    }

    /// <summary>Taps are placed by the camera's conversions, and pictures by its matrices: both must lead to the same point.</summary>
    [Theory, MemberData(nameof(Kinds))]
    public void What_is_drawn_is_where_the_conversions_say(string kind)
    {
        Camera camera = Make(kind);
        var point = new Vector3(1, 2, 3);
        Vector4 clip = Vector4.Transform(point, camera.ViewProjection);
        Vector3 seen = camera.WorldToViewport(point);
        // The viewport runs from 0 to 1 and clip space from -1 to 1, so 0.5 becomes 0. Depth is
        // left out here and checked below.
        AssertClose(new(seen.X * 2 - 1, seen.Y * 2 - 1, 0), new(clip.X / clip.W, clip.Y / clip.W, 0));

        Vector3 nearest = camera.ViewportToWorld(new(0.5f, 0.5f, camera.Near)), farthest = camera.ViewportToWorld(new(0.5f, 0.5f, camera.Far));
        Assert.Equal(-1, Depth(nearest), 1e-3f);
        Assert.Equal(1, Depth(farthest), 1e-3f);

        float Depth(Vector3 at) => Vector4.Transform(at, camera.ViewProjection) is var clip ? clip.Z / clip.W : 0;
    }

    [Fact]
    public void The_interface_is_320_units_wide_from_the_lower_left_up()
    {
        Camera camera = Make("interface");
        camera.Object.LocalRotation = Quaternion.Identity;
        camera.Object.LocalPosition = new(0, 0, -10);
        // 320 units fill 540 pixels, so x = -160 is pixel 0. The depth is 10, from the camera at z
        // = -10 to the point at 0.
        AssertClose(new(0, 0, 10), camera.WorldToScreen(new(-160, -Screen.InterfaceHeight / 2, 0)));
        // The right edge at half the height; from z = -10 to -3 the depth is 7.
        AssertClose(new(540, 480, 7), camera.WorldToScreen(new(160, 0, -3)));
    }

    [Theory]
    [InlineData(0, 0, 5, true)]
    [InlineData(0, 0, -5, false)]
    [InlineData(0, 0, 1005, false)]
    [InlineData(5, 0, 5, false)]
    [InlineData(0, 2.5f, 5, true)]
    [InlineData(0, -4, 5, false)]
    public void A_box_is_seen_when_any_of_it_lies_in_the_view(float x, float y, float z, bool isSeen)
    {
        // Stands at the origin and looks along z. A box reaches one unit each way from its centre,
        // so at z = -5 it spans -6 to -4, wholly behind the camera.
        Camera camera = new SceneObject("Camera").AddComponent<Camera>();
        Assert.Equal(isSeen, camera.Sees(Bounds.Around(new(x, y, z), new(2))));
    }

    [Fact]
    public void A_cut_leaves_what_lies_above_its_line_to_others()
    {
        Camera shown = Make("perspective"), line = Make("interface");
        line.Object.LocalRotation = Quaternion.Identity;
        SceneObject cut = SceneObject.Template("Cut");
        // The cut gets both cameras while it is still a template, so they are set before any of
        // its hooks run.
        cut.Attach(new PictureCut { Camera = shown, LineSeenBy = line });
        cut = Enter(cut);
        (Vector2 above, Vector2 below, Vector2 left) = (new(270, 700), new(270, 300), new(100, 480));

        Assert.Equal((false, true), (shown.DrawsAt(above), shown.DrawsAt(below)));
        // A quarter turn about z carries the upper side to the left, so now the left is left out.
        cut.LocalEuler = new(0, 0, 90);
        Assert.Equal((false, true), (shown.DrawsAt(left), shown.DrawsAt(new(440, 480))));
        cut.LocalEuler = new(0, 0, 180);
        Assert.Equal((true, false), (shown.DrawsAt(above), shown.DrawsAt(below)));
        // A cut that is off cuts nothing, so the lower half, left out a moment ago, is drawn
        // again.
        cut.SetActive(false);
        Assert.True(shown.DrawsAt(below));
    }

    [Fact]
    public void Cameras_are_listed_in_drawing_order_while_on()
    {
        Camera last = Make("perspective"), first = Make("interface"), off = Make("orthographic");
        (last.Depth, first.Depth, off.Enabled) = (5, 1, false);
        // Lower depths draw first, and a disabled camera is not listed.
        Assert.Equal([first, last], Camera.All.ToArray());
        (first.Depth, off.Enabled, off.IsMain) = (9, true, true);
        Assert.Equal([off, last, first], Camera.All.ToArray());
        Assert.Same(off, Camera.Main);
        last.Object.Destroy();
        // A destroyed camera leaves the list at once, before any step.
        Assert.Equal([off, first], Camera.All.ToArray());
    }

    [Fact]
    public void Without_a_window_photographs_have_their_size_and_disturb_nothing()
    {
        Sprite picture = Photograph.Take(SceneObject.Template("Toy"), new(60, 40), "Head");
        // The texture has two pixels for each unit of the size: 120 for a width of 60.
        Assert.Equal((new Vector2(60, 40), "Toy", 120), (picture.Size, picture.Name, picture.Texture.Width));
        Assert.Null(SceneObject.Find("Toy"));
    }

    static SceneObject Enter(SceneObject template)
    {
        // The template must belong to a scene before it is activated, because activation brings
        // its components to life there.
        template.Enter(World.Current.Scenes.Active);
        Lifecycle.Activate(template);
        return template;
    }

    static Camera Make(string kind)
    {
        Camera camera = new SceneObject(kind) { LocalPosition = new(0.5f, 1, -20), LocalEuler = new(5, -10, 15) }.AddComponent<Camera>();
        camera.Orthographic = kind == "orthographic";
        camera.FitsInterface = kind == "interface";
        // The interface keeps a zoom of 1, on which the width of 320 units in the test above
        // depends.
        camera.Zoom = kind == "interface" ? 1 : 1.5f;
        if (kind == "part of the picture") camera.Viewport = new(0.25f, -0.2f, 0.5f, 0.7f);
        return camera;
    }

    static void AssertClose(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 2e-3f, $"expected {expected}, got {actual}");
}
