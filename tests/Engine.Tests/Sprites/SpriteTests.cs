/*
 * Checks sprites from their SVG sheets to the screen: choosing, measuring, slicing, animating,
 * drawing at a scale and letting go of pictures. Content lays out two sheets, to which a test may
 * add files, and Show puts a renderer with a given sprite into the scene. The content folder must
 * exist before Show or Resources is used, and its World is stepped by hand where time matters.
 */
namespace Figwick.Engine.Tests;

public class SpriteTests
{
    /// <summary>
    /// The ball is red on its left and blue on its right, so that a pixel tells which side it came
    /// from. The panel has four different borders and a pivot in its upper left corner, so that
    /// mixed-up sides would show. Of the clips, only spin loops; the rate stands on the first
    /// picture of each.
    /// </summary>
    const string Toys = """
        <svg xmlns="http://www.w3.org/2000/svg">
          <symbol id="ball" viewBox="0 0 20 10"><rect width="10" height="10" fill="#f00" /><rect x="10" width="10" height="10" fill="#0000ff" /></symbol>
          <symbol id="panel" viewBox="0 0 40 30" data-slice="10 5 6 8" data-pivot="0 1" />
          <symbol id="puff.1" viewBox="0 0 4 4" data-rate="10" /><symbol id="puff.2" viewBox="0 0 4 4" /><symbol id="puff.3" viewBox="0 0 4 4" />
          <symbol id="spin.1" viewBox="0 0 4 4" data-rate="10" data-loop="true" /><symbol id="spin.2" viewBox="0 0 4 4" />
        </svg>
        """;
    /// <summary>
    /// Has a ball too, of another size, so that the width tells which collection a sprite came
    /// from.
    /// </summary>
    const string Others = """<svg xmlns="http://www.w3.org/2000/svg"><symbol id="star" viewBox="0 0 8 8" /><symbol id="ball" viewBox="0 0 6 6" /></svg>""";

    static ContentFolder Content(params (string, string)[] more) =>
        new([("Sprites/toys.svg", Toys), ("Sprites/City/others.svg", Others), .. more]);

    static T Show<T>(string sprite) where T : SpriteRenderer, new()
    {
        T renderer = new SceneObject(sprite).AddComponent<T>();
        renderer.SpriteName = sprite;
        return renderer;
    }

    [Fact]
    public void A_sprite_is_chosen_by_name_or_number_of_this_collection_or_another()
    {
        using var content = Content();
        var shown = Show<SpriteRenderer>("toys/ball");
        SpriteCollection others = Resources.Load<SpriteCollection>("Sprites/City/others")!;

        // Numbers count from 0 in the order of the sheet, so 1 is the panel.
        shown.SpriteNumber = 1;
        Assert.Equal(("panel", new Vector2(40, 30)), (shown.SpriteName, shown.FrameSize));
        shown.SpriteName = "no such thing";
        Assert.Equal(("", -1, Vector2.Zero), (shown.SpriteName, shown.SpriteNumber, shown.FrameSize));
        // The failed name has cleared the sprite but not the collection: a bare name still finds
        // the ball of the toys, 20 wide.
        shown.SpriteName = "ball";
        Assert.Equal(20, shown.FrameSize.X);
        // A change of collection looks up the present name in the new one.
        shown.Collection = others;
        Assert.Equal(("ball", 6f), (shown.SpriteName, shown.FrameSize.X));
        shown.SetSprite(others, "star");
        Assert.Equal("star", shown.SpriteName);
        // A name with a slash changes the collection as well.
        shown.SpriteName = "toys/panel";
        Assert.Equal("toys/panel", shown.Sprite!.ToString());
    }

    [Fact]
    public void Bounds_follow_size_pivot_and_both_scales()
    {
        using var content = Content();
        var panel = Show<SlicedSprite>("toys/panel");
        panel.Object.LocalPosition = new(5, 5, 0);
        // The pivot (0, 1) puts the upper left corner at (5, 5), so the panel of 40 by 30 reaches
        // to 45 on the right and down to -25.
        Assert.Equal(new Bounds(new(5, -25, 0), new(45, 5, 0)), panel.Bounds);

        panel.Width = 100;
        panel.Pivot = new(0.5f, 0.5f);
        panel.Scale = new(-2, 1, 1);
        panel.Object.LocalScale = new(1, 2, 1);
        // Both scales multiply: 100 · 2 · 1 = 200 wide and 30 · 1 · 2 = 60 high, around (5, 5).
        // The negative scale mirrors the panel, yet the smaller corner still comes first.
        Assert.Equal(new Bounds(new(-95, -25, 0), new(105, 35, 0)), panel.Bounds);
    }

    /// <summary>
    /// The slice "10 5 6 8" reads left, top, right, bottom. At a width of 100 the middle runs from
    /// 10 to 94. At 8 the borders of 10 and 6 no longer fit and shrink in proportion, 8 · 10 / 16 =
    /// 5, which leaves no middle.
    /// </summary>
    [Theory]
    [InlineData(100, 50, new float[] { 0, 10, 94, 100 }, new float[] { -50, -42, -5, 0 })]
    [InlineData(8, 50, new float[] { 0, 5, 8 }, new float[] { -50, -42, -5, 0 })]
    public void A_sliced_sprite_stretches_only_its_middle(float width, float height, float[] columns, float[] rows)
    {
        using var content = Content();
        var panel = Show<SeenSlices>("toys/panel");
        panel.Size = new(width, height);

        // No painter is needed, because SeenSlices notes the parts down in place of painting them.
        panel.Draw(null!);

        float[] x = [.. panel.Parts.SelectMany(part => new[] { MathF.Round(part.X), MathF.Round(part.Right) }).Distinct().Order()];
        float[] y = [.. panel.Parts.SelectMany(part => new[] { MathF.Round(part.Y), MathF.Round(part.Top) }).Distinct().Order()];
        Assert.Equal(columns, x);
        Assert.Equal(rows, y);
        // Parts without width are left out: 3 · 3 = 9 in the first case, 2 · 3 = 6 in the second.
        Assert.Equal((columns.Length - 1) * 3, panel.Parts.Count);
    }

    /// <summary>
    /// Records the rectangles that the slicing arrives at, in the sprite's own coordinates.
    /// </summary>
    class SeenSlices : SlicedSprite
    {
        public readonly List<Rect> Parts = [];
        private protected override void Part(Painter painter, Texture texture, Rect local, Rect uv) => Parts.Add(local);
    }

    [Fact]
    public void Clips_repeat_or_tell_their_end()
    {
        using var content = Content();
        var shown = Show<SpriteRenderer>("toys/ball");
        var animator = shown.Object.AddComponent<SpriteAnimator>();
        int ends = 0;
        animator.Ended += _ => ends++;

        animator.Play("puff");
        // Each look comes before its step of .1 s, the time of one picture at a rate of 10. The
        // end is told once the third picture has had its full time, and only once, while that
        // picture stays.
        foreach ((string sprite, int ended) in new[] { ("puff.1", 0), ("puff.2", 0), ("puff.3", 0), ("puff.3", 1), ("puff.3", 1) })
        {
            Assert.Equal((sprite, ended), (shown.SpriteName, ends));
            content.World.Step(0.1);
        }

        animator.Play("spin");
        foreach (string sprite in new[] { "spin.1", "spin.2", "spin.1", "spin.2" })
        {
            // The count stays at the 1 from the clip before, as a loop tells no end.
            Assert.Equal((sprite, 1), (shown.SpriteName, ends));
            content.World.Step(0.1);
        }
    }

    [Fact]
    public void Textures_are_drawn_at_the_scale_their_name_asks_for()
    {
        using var content = Content(("Textures/brick.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 10 5"><rect width="10" height="5" fill="#0f0" /></svg>"""));

        // The ending "-4x" is no part of the file's name: brick.svg is 10 by 5 and is drawn at 40
        // by 20. Sprites of a collection take such an ending too.
        Texture brick = Resources.Load<Texture>("Textures/brick-4x")!, ball = Resources.Load<Texture>("Sprites/toys/ball-2x")!;

        Assert.Equal(("brick-4x", 40, 20), (brick.Name, brick.Width, brick.Height));
        // The last pixel shows that the drawing fills the larger size and not just a corner of it.
        Assert.Equal(0xFF00FF00, (uint)brick.Draw!().GetPixel(39, 19));
        Assert.Equal((40, 20), (ball.Width, ball.Height));
        Assert.Equal(0xFF0000FF, (uint)ball.Draw!().GetPixel(39, 10));
        // The place is given in fractions of the sprite; .1 from the left lies in the red half.
        Assert.Equal(new Color(1, 0, 0), Sprite.Find("toys/ball")!.ColorAt(new(0.1f, 0.5f)));
    }

    [Fact]
    public void A_photograph_is_given_back_only_when_it_has_not_been_shown_for_a_while()
    {
        using var content = Content(
            ("Sprites/album.svg", """<svg xmlns="http://www.w3.org/2000/svg"><symbol id="me" viewBox="0 0 8 8" data-photo="Prefabs/Me" /></svg>"""),
            ("Prefabs/Me.xml", "<Object />"));
        Sprite me = Sprite.Find("album/me")!;
        // Asking for DrawnPixels makes the picture; Pixels gives only what is there, and null once
        // it has been let go.
        Assert.NotNull(me.Texture.DrawnPixels);

        for (int i = 0; i < 6; i++)
        {
            // This look counts as showing the picture. Six rounds with it keep the picture, and
            // the six below without it lose it.
            Assert.NotNull(me.Texture.Pixels);
            Release();
        }
        for (int i = 0; i < 6; i++) Release();
        Assert.Null(me.Texture.Pixels);

        void Release()
        {
            Resources.ReleaseUnused();
            content.World.Step(0.1);
        }
    }

    [Fact]
    public void What_a_scene_has_shown_is_still_there_when_the_player_comes_back_from_another()
    {
        using var content = Content(
            ("Sprites/album.svg", """<svg xmlns="http://www.w3.org/2000/svg"><symbol id="me" viewBox="0 0 8 8" data-photo="Prefabs/Me" /></svg>"""),
            ("Prefabs/Me.xml", "<Object />"), ("Scenes/Street.xml", "<Scene />"), ("Scenes/Shop.xml", "<Scene />"));
        Sprite me = Sprite.Find("album/me")!;
        GoTo("Street");
        Texture picture = me.Texture;
        Assert.NotNull(picture.DrawnPixels);

        GoTo("Shop");
        GoTo("Street");
        // Four releases have passed since the picture was drawn, two for each change of scene, and
        // no look at it came between them.
        Assert.NotNull(picture.Pixels);

        // Lets go of unused pictures before and after the change, as the loading screen does.
        void GoTo(string scene)
        {
            Release();
            Scenes.Load(scene);
            content.World.Step(0.1);
            Release();
        }

        void Release()
        {
            Resources.ReleaseUnused();
            content.World.Step(0.1);
        }
    }

    [Fact]
    public void Authors_hear_what_is_wrong_with_their_sprites()
    {
        using var content = Content(
            ("Sprites/twins.svg", "<svg xmlns=\"http://www.w3.org/2000/svg\">\n<symbol id=\"a\" viewBox=\"0 0 1 1\" />\n<symbol id=\"a\" viewBox=\"0 0 1 1\" /></svg>"),
            ("Prefabs/Wrong.xml", """<Object><SpriteRenderer sprite="toys/bal" /></Object>"""));

        Resources.Load<SpriteCollection>("Sprites/twins");
        Resources.Load<SceneObject>("Prefabs/Wrong");

        Assert.Collection(content.Errors,
            error => Assert.StartsWith("Sprites/twins.svg(3): ", error),
            error => Assert.Contains("did you mean \"ball\"", error));
    }
}
