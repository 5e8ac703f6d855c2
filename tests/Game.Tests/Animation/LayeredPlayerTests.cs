/*
 * Plays layered clips in a running game and checks the controller, which chooses clips, and the
 * animator, which moves through frames and poses a sprite for each layer. The constructor gives
 * them three clips: "loop" with one layer, "once" with three, and "quick" with two at double
 * speed. Tests then let time pass through the driver and compare frames, events and sprites. A
 * hundred pixels of a document make one unit of the scene.
 */
using Figwick.Spare;
using System.Numerics;
using Figwick.Animation;
using Figwick.Core;
using static Figwick.Game.Tests.Animation.Documents;

namespace Figwick.Game.Tests.Animation;

public sealed class LayeredPlayerTests : IDisposable
{
    readonly GameDriver _game = new(typeof(GameManager).Assembly);
    readonly LayeredAnimatorKit _animator;
    readonly LayeredControllerKit _controller;

    public LayeredPlayerTests()
    {
        _game.Load("Test/Empty");
        var holder = new SceneObject("Player");
        // The object sleeps until collection, animator and clips are in place, so that its
        // components wake up with everything set.
        holder.SetActive(false);
        (_controller, _animator) = (holder.AddComponent<LayeredControllerKit>(), holder.AddComponent<LayeredAnimatorKit>());
        (_controller.animator, _animator.spriteCollection) = (_animator, Resources.Load<SpriteCollection>("Sprites/pinwheel"));
        _controller.AddClip(new() { name = "loop", animation = OneSecond(), looping = true });
        _controller.AddClip(new() { name = "once", animation = OneSecond(layers: 3) });
        // At double speed the second of frames takes only half a second.
        _controller.AddClip(new() { name = "quick", animation = OneSecond(layers: 2), timeScale = 2 });
        holder.SetActive(true);
        _game.Step();
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Played backwards, a clip begins on frame 29 and ends on 0.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 29)]
    [InlineData(-1, 29, 0)]
    public void A_one_shot_clip_ends_once_on_its_last_frame(float speed, int first, int last)
    {
        int ends = 0;
        _animator.AnimationComplete += _ => ends++;
        _controller.timeScale = speed;
        _controller.PlayFromFrame("once", first);
        // The clip lasts one second: at .9 s it has not ended, at 1.02 s it has.
        _game.Run(0.9f);
        Assert.Equal(0, ends);
        _game.Run(0.12f);
        Assert.Equal((1, last, false), (ends, _animator.currentFrame, _animator.isPlaying));
        // A layer stands one pixel to the right for each frame, so frame 29 puts it at .29.
        Assert.Equal(last / 100f, _animator.sprites[2].Object.LocalPosition.X, 4);
        _game.Run(1);
        Assert.Equal(1, ends);
    }

    /// <summary>
    /// The numbers fit a step of half a frame at speed 1. From 3, a speed of 9 leads to 3 + 4.5 =
    /// 7.5 and reports 4 to 7. From 1, a speed of -5 leads to -1.5, which falls to -2 and wraps
    /// round to 28. A step that stays within its frame reports nothing.
    /// </summary>
    [Theory]
    [InlineData(3, 9, new[] { 4, 5, 6, 7 })]
    [InlineData(28, 7, new[] { 29, 0, 1 })]
    [InlineData(1, -5, new[] { 0, 29, 28 })]
    [InlineData(3, 1, new int[0])]
    public void A_long_step_reports_every_frame_that_it_passes(int from, float speed, int[] reported)
    {
        List<int> entered = [];
        _animator.EnterFrame += entered.Add;
        _animator.timeScale = speed;
        _animator.GoToAndPlay(from);
        _game.Step();
        Assert.Equal(reported, entered);
    }

    [Fact]
    public void Turning_round_beyond_the_end_stays_within_the_frames()
    {
        List<int> entered = [];
        _controller.timeScale = 50;
        _controller.Play("once");
        // Two steps at this speed lead far beyond frame 29, where the clip ends.
        _game.Step(2);
        _animator.EnterFrame += entered.Add;
        _animator.timeScale = -1;
        _animator.Play();
        _game.RunUntil(() => !_animator.isPlaying);
        // Had the place been left beyond the end, the way back would begin late or report 29
        // again. Frame 28 must come first.
        Assert.Equal(Enumerable.Range(0, 29).Reverse(), entered);
    }

    [Fact]
    public void Layers_hang_on_their_parents_and_keep_their_order_when_mirrored()
    {
        // The child leaves after one second, which is frame 1 in this document.
        string child = Layer(1, [Key(100, opacity: 25), Key(100)], parent: "3", times: "inPoint='0' outPoint='1'");
        string parent = Layer(3, [Key(200, 300, pivotX: 50, pivotY: 40)]);
        _animator.color = new(1, 0.5f, 0.5f);
        _animator.SetAnimation(new LayeredDocument { document = Text(3, 1, child, parent) }, 0.5f, 1);
        var top = (LayeredSpriteKit)_animator.GetSpriteByLayerIndex(1)!;
        SceneObject bottom = _animator.GetSpriteByLayerIndex(3)!.spriteTransform;

        // The parent's corner is at 200 - 50 = 150 and 300 - 40 = 260. The pivot (.5, 1) of the
        // 200 by 300 composition takes 100 off x and turns y into 300 - 260 = 40. The child's 100
        // then adds 1 to x.
        Assert.True(LayeredFrame.V3Equal(new(0.5f, 0.4f, 0), bottom.Position));
        Assert.True(LayeredFrame.V3Equal(new(1.5f, 0.4f, 0), top.spriteTransform.Position));
        // The layer's opacity becomes the alpha, and the animator's colour gives the rest.
        Assert.Equal(new Color(1, 0.5f, 0.5f, 0.25f), top.sprite.Color);
        _controller.isFlipped = true;
        Assert.Equal(-1.5f, top.spriteTransform.Position.X, 4);
        // Mirroring changes the sign of x but not the depth: layers 1 and 3 are two indices apart,
        // .001 each, and the lower index stays in front.
        Assert.Equal(0.002f, bottom.Position.Z - top.spriteTransform.Position.Z, 5);
        Assert.True(top.sprite.Visible);
        _animator.GoToAndStop(1);
        Assert.False(top.sprite.Visible);
    }

    [Fact]
    public void What_differs_from_the_frame_before_is_enough_to_show_the_next_one()
    {
        // Consecutive keys change different things: turn, place, visibility, then several at once,
        // then nothing.
        string[] keys = [Key(100), Key(100, turn: 30), Key(200, 50, turn: 30), Key(200, 50, opacity: 0), Key(pivotX: 40), Key(pivotX: 40)];
        _animator.animationAsset = new LayeredDocument { document = Text(keys.Length, 1, Layer(1, keys)) };
        var layer = (LayeredSpriteKit)_animator.sprites[0];
        string[] whole = LooksOf(layer.GoToFrameForced);
        // Puts the layer back to its first pose, so that the second round does not start from what
        // the last frame left behind.
        layer.GoToFrameForced(0);
        Assert.Equal(whole, LooksOf(layer.GoToFrame));
        // Guards the comparison: six frames must give five looks, since the last two keys are
        // equal. A layer that never moved would otherwise pass.
        Assert.Equal(5, whole.Distinct().Count());

        string[] LooksOf(Action<int> show) => [.. Enumerable.Range(0, keys.Length).Select(frame =>
        {
            show(frame);
            SceneObject joint = layer.Object;
            return $"{joint.LocalPosition} {joint.LocalEuler} {layer.spriteTransform.LocalPosition} {layer.sprite.Color.A} {layer.sprite.Visible}";
        })];
    }

    [Fact]
    public void A_look_holds_for_layers_that_come_later_but_no_tint_covers_those_with_a_paint_of_their_own()
    {
        Color tint = new(1, 0, 0, 0.5f);
        _controller.Play("loop");
        (_animator.tintColor, _animator.sortingOrder) = (tint, 3);
        LayeredAnimation three = OneSecond(layers: 3);
        // Such a layer keeps its own paint, so its flash stays clear, though it still takes the
        // sorting order.
        three.composition.GetLayer(1)!.hasStaticMaterial = true;
        _animator.animationAsset = three;
        Assert.Equal([Color.Clear, tint, tint], _animator.sprites.Select(sprite => ((LayeredSpriteKit)sprite).sprite.Flash));
        Assert.Equal([3, 3, 3], _animator.sprites.Select(sprite => sprite.spriteRenderer.SortingOrder));
    }

    [Fact]
    public void Cached_sprites_are_shared_among_clips_and_the_rest_is_hidden()
    {
        _animator.useCachedSprites = true;
        foreach (string clip in (string[])["once", "quick", "once", "loop"]) _controller.Play(clip);
        // The three sprites made for "once" remain, and "loop" uses only the first.
        Assert.Equal([true, false, false], _animator.sprites.Select(sprite => sprite.spriteRenderer.Visible));
    }

    [Fact]
    public void Queued_clips_follow_one_shot_clips_and_an_unknown_name_changes_nothing()
    {
        List<string> started = [];
        _controller.AnimationChanged += controller => started.Add(controller.currentClip!.name);
        // The unknown name must leave no gap in the queue between "quick" and "loop".
        foreach (string clip in (string[])["quick", "nothing", "loop", "once"]) _controller.AddToQueue(clip);
        _controller.Play("once");
        _game.Run(0.5f);
        // Playing the present clip again neither starts it over nor tells of a change. A new start
        // would end it at 1.5 s and hold back "loop" beyond the 1.6 s that pass in all.
        _controller.Play("once");
        // Without this the error logged by the next call would fail the test.
        _game.FailsOnErrors = false;
        _controller.Play("nothing");
        Assert.Contains(Log.Lines, line => line.Text.StartsWith("No clip by the name of nothing"));
        _game.Run(1.1f);
        Assert.Equal(["once", "quick", "loop"], started);
        // A loop does not end by itself, so the "once" behind it keeps waiting.
        _game.Run(3);
        Assert.Equal("loop", _controller.currentClip!.name);
    }

    [Fact]
    public void A_clip_may_have_a_pivot_of_its_own_and_spare_layers_may_wait_for_the_next()
    {
        _animator.useSpritePooling = true;
        _controller.Play("once");
        _controller.AddClip(new() { name = "tall", animation = OneSecond(), useUniquePivot = true, pivotX = 0, pivotY = 1 });
        _controller.Play("tall");
        // The pivot's y of 1 times the height of 300 pixels makes 3 units.
        Assert.Equal(new(0, 3, 0), _animator.spritesHolder!.LocalPosition);
        Assert.Equal([true, false, false], _animator.sprites.Select(sprite => sprite.spriteRenderer.Visible));
        // Switching the pooling off removes the spare layers that it had kept hidden.
        _animator.useSpritePooling = false;
        Assert.Single(_animator.sprites);
    }

    [Fact]
    public void An_object_can_begin_with_a_clip_that_leads_on_by_itself()
    {
        // The component only names the clip that follows; "once" must first run its full second.
        _controller.Object.AddComponent<LayeredQueueAnimation>().queueAnimation = "loop";
        _controller.Play("once");
        _game.Run(1.1f);
        Assert.Equal("loop", _controller.currentClip!.name);
    }

    [Fact]
    public void A_rare_clip_comes_after_its_loops_and_returns_unless_another_was_played()
    {
        var rare = _controller.Object.AddComponent<LayeredRareAnimation>();
        (rare.clipToWatch, rare.clipsToPlay, rare.minLoops, rare.probability) = ("loop", ["once"], 2, 1);
        // The component's chances must not draw from the shared dice, whose state is compared at
        // the end.
        ulong dice = Random.State;
        _controller.Play();
        // With two loops at least, the rare clip begins as the third round ends, at 3 s, so the
        // looks at 2.9 and 3.1 s lie on either side. It is over at 4 s, and the next one begins at
        // 7 s, shortly before the last look at 7.2 s.
        foreach ((float wait, string clip) in new[] { (2.9f, "loop"), (0.2f, "once"), (1.1f, "loop"), (3, "once") })
        {
            _game.Run(wait);
            Assert.Equal(clip, _controller.currentClip!.name);
        }
        // This cuts the rare clip short, so the watched loop must not come back.
        _controller.Play("quick");
        _game.Run(2);
        Assert.Equal("quick", _controller.currentClip!.name);
        Assert.Equal(dice, Random.State);
    }

    [Fact]
    public void What_is_out_of_view_rests_until_it_is_seen_again()
    {
        var camera = new SceneObject("Camera") { LocalPosition = new(0, 0, -9) }.AddComponent<Camera>();
        camera.IsMain = true;
        var pinwheel = Resources.Load<SceneObject>("Prefabs/City/PaperPinwheel")!.Copy().GetComponentBelow<LayeredAnimator>()!;
        foreach ((float x, bool plays) in new[] { (0f, true), (20, false), (0, true) })
        {
            camera.Object.LocalPosition = new Vector3(x, 0, -9);
            // Only the camera moves. Several steps pass before each look, so the change need not
            // show within a single step.
            _game.Step(11);
            Assert.Equal(plays, pinwheel.isPlaying);
        }
    }
}
