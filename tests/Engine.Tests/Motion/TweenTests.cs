/*
 * Checks tweens and sequences by stepping a world by hand and reading the values they set. Each
 * test gets a fresh world and a box, and X is a short way to read or overwrite the box's position.
 * Run moves in steps of 0.05 seconds unless told otherwise, so the expected values follow from the
 * number of steps. Dispose fails a test that left an error in the log, which also catches
 * exceptions that the world swallowed from callbacks.
 */
namespace Figwick.Engine.Tests;

public sealed class TweenTests : IDisposable
{
    readonly ContentFolder _content = new();
    readonly SceneObject _box = new("Box");

    public void Dispose()
    {
        Assert.Empty(_content.Errors);
        _content.Dispose();
    }

    float X { get => _box.LocalPosition.X; set => _box.LocalPosition = new(value, 0, 0); }

    void Run(double seconds, double step = 0.05)
    {
        for (int i = (int)Math.Round(seconds / step); i > 0; i--) _content.World.Step(step);
    }

    [Fact]
    public void Starts_from_the_value_that_it_finds_after_the_delay_and_sets_the_end_exactly()
    {
        bool isDone = false;
        _box.MoveLocalXTo(10, 0.3f).Delay(0.2f).OnDone(() => isDone = true);
        Run(0.1);
        X = 4;
        Run(0.25);
        // After 0.35 seconds the delay has used 0.2, so the tween is halfway. The default ease is
        // at 0.75 there, and the way is from 4 to 10.
        Assert.Equal(4 + 6 * 0.75f, X, 1e-3f);
        Run(0.1);
        Assert.False(isDone);
        Run(0.05);
        Assert.Equal(10, X);
        Assert.True(isDone);
    }

    [Fact]
    public void Without_length_it_ends_in_the_next_step_and_never_inside_the_call()
    {
        // Game time is held to show that a tween without length needs a step but no time.
        Time.Hold("test");
        bool isDone = false;
        _box.MoveLocalXTo(10, 0).OnDone(() => isDone = true);
        Assert.False(isDone);
        Assert.Equal(0, X);
        Run(0.05);
        Assert.True(isDone);
        Assert.Equal(10, X);
    }

    [Fact]
    public void Stands_still_while_game_time_does_unless_it_runs_in_real_time()
    {
        SceneObject other = new("Other");
        _box.MoveLocalXTo(1, 0.2f);
        other.MoveLocalXTo(1, 0.2f).RealTime();
        Run(0.1);
        float held = X;
        Time.Hold("test");
        X = 0.1f;
        Run(0.1);
        Assert.Equal((0.1f, 1f), (X, other.LocalPosition.X));
        Time.Release("test");
        Run(0.05);
        // The tween works out its value from its start and its own time, so the 0.1 written in
        // between does not set it back.
        Assert.True(X > held);
    }

    [Theory]
    [InlineData(1, false, 8)]
    [InlineData(3, false, 8)]
    [InlineData(3, true, 8)]
    [InlineData(4, true, 2)]
    public void Each_pass_counts_as_a_loop(int count, bool thereAndBack, float end)
    {
        X = 2;
        Tween tween = _box.MoveLocalXTo(8, 0.1f).Loops(count, thereAndBack);
        // This stops one step before the last pass ends. There and back, an even count ends at the
        // start value 2 and an odd one at 8.
        Run(0.1 * count - 0.05);
        Assert.True(tween.IsRunning);
        Run(0.05);
        Assert.False(tween.IsRunning);
        Assert.Equal(end, X);
    }

    [Fact]
    public void From_sets_at_once_and_relative_and_speed_measure_from_the_start()
    {
        X = 5;
        _box.MoveLocalXTo(5, 0.1f).From(-3);
        Assert.Equal(-3, X);
        Run(0.1);
        Assert.Equal(5, X);
        // Relative makes the goal 5 - 4 = 1, and PerSecond turns the 10 into a speed, so the way
        // of 4 takes 0.4 seconds.
        _box.MoveLocalXTo(-4, 10).Relative().PerSecond();
        Run(0.35);
        Assert.NotEqual(1, X);
        Run(0.05);
        Assert.Equal(1, X);
    }

    [Fact]
    public void Killing_leaves_the_value_and_completing_sets_the_end_and_tells_so()
    {
        var told = new List<string>();
        _box.MoveLocalXTo(10, 1).OnDone(() => told.Add("x"));
        _box.ScaleTo(3, 1).Named("grow").OnDone(() => told.Add("scale"));
        new SceneObject("Other").ScaleTo(3, 1).Named("grow").Loops(thereAndBack: true);
        Run(0.5);
        float reached = X;
        // The name reaches both objects, also the one that loops without end. The scaling of the
        // box is then finished, which leaves its move as the one tween for Kill to count.
        Assert.Equal(2, Tween.Complete("grow"));
        Assert.Equal(3, _box.LocalScale.X);
        Assert.Equal(1, Tween.Kill(_box));
        Assert.False(Tween.Runs(_box));
        Run(1);
        Assert.Equal(reached, X);
        Assert.Equal(["scale"], told);
    }

    [Fact]
    public void Callbacks_may_kill_and_start_on_the_same_target_and_the_later_made_wins()
    {
        _box.MoveLocalXTo(10, 0.1f).OnDone(() =>
        {
            // This also kills the scaling of 5 seconds, which is why nothing runs on the box at
            // the end.
            Tween.Kill(_box);
            _box.MoveLocalXTo(-1, 0.1f);
            _box.MoveLocalXTo(-2, 0.1f);
        });
        _box.ScaleTo(9, 5);
        Run(0.1);
        // Tweens started in a callback do not move within the same step, so the end value 10 is
        // still there.
        Assert.Equal(10, X);
        Run(0.1);
        Assert.Equal(-2, X);
        Assert.False(Tween.Runs(_box));
    }

    [Theory]
    [InlineData(0.05)]
    [InlineData(0.1)]
    public void A_sequence_plays_its_parts_at_their_times_and_again_in_each_loop(double step)
    {
        var told = new List<string>();
        var sequence = new Sequence();
        // One round lasts 0.6 seconds: the move until 0.2, a pause until 0.4, the call, then the
        // relative move. Join starts with the part before it, and Insert sets its part at 0.3
        // without making the round longer.
        sequence.Append(_box.MoveLocalXTo(10, 0.2f).OnDone(() => told.Add("there")))
            .Join(_box.ScaleTo(2, 0.1f).OnDone(() => told.Add("grown")))
            .AppendPause(0.2f)
            .AppendCall(() => told.Add("call"))
            .Append(_box.MoveLocalXTo(1, 0.2f).Relative())
            .Insert(0.3f, _box.ScaleTo(3, 0).OnDone(() => told.Add("in between")))
            .Loops(2).OnDone(() => told.Add("end"));
        Run(0.3, step);
        // The relative move takes its start when its turn comes at 0.4, so it finds this 20 and is
        // at 20.75 halfway.
        X = 20;
        Run(0.2, step);
        Assert.Equal(20.75f, X);
        string[] round = ["grown", "there", "in between", "call"];
        Assert.Equal(round, told);
        Run(0.3, step);
        Assert.Equal(10, X);
        Run(0.4, step);
        Assert.Equal([.. round, .. round, "end"], told);
        // The second round uses the start kept from the first, 20 + 1. Measuring anew from 10
        // would give 11.
        Assert.Equal(21, X);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_part_whose_target_is_gone_or_killed_ends_alone(bool isDestroyed)
    {
        SceneObject doomed = new("Doomed");
        var told = new List<string>();
        new Sequence()
            .Append(doomed.MoveLocalXTo(5, 0.2f).OnDone(() => told.Add("never")))
            .Join(_box.MoveLocalXTo(5, 0.3f))
            .OnDone(() => told.Add("end"));
        doomed.ScaleTo(2, 0.2f).OnDone(() => told.Add("never"));
        Run(0.1);
        if (isDestroyed) doomed.Destroy();
        else Assert.Equal(2, Tween.Kill(doomed));
        Run(0.15);
        Assert.Empty(told);
        // The sequence keeps its full 0.3 seconds, and neither "never" is told, since an ended
        // target does not count as done.
        Run(0.05);
        Assert.Equal(["end"], told);
        Assert.Equal(5, X);
    }

    [Fact]
    public void Completing_a_sequence_does_all_that_was_left_in_order()
    {
        var told = new List<string>();
        // The call writes down X as it finds it, so "3" proves that the first move was brought to
        // its end before the call and the second move came after. Completing again must not repeat
        // the call.
        var sequence = new Sequence().Append(_box.MoveLocalXTo(3, 0.2f)).AppendCall(() => told.Add($"{X}")).Append(_box.MoveLocalXTo(7, 1));
        Run(0.1);
        sequence.Complete();
        sequence.Complete();
        Assert.Equal(7, X);
        Assert.Equal(["3"], told);
    }

    [Fact]
    public void Punches_and_shakes_end_where_they_began()
    {
        // The state is compared at the end, since a shake must not disturb the random numbers that
        // the rest of the game draws.
        ulong dice = Random.State;
        X = 3;
        Tween[] wobbles = [_box.PunchScale(new(1), 0.4f), _box.ShakePosition(0.4f, new(2, 2, 0), vibrato: 35)];
        float farthest = 0;
        foreach (Tween tween in wobbles) tween.OnStep(_ => farthest = Math.Max(farthest, Math.Abs(X - 3)));
        Run(0.2);
        Assert.InRange(farthest, 0.1f, 2);
        Assert.NotEqual(1, _box.LocalScale.X);
        // Completing at half time must set the scale back to 1, not leave it where the punch has
        // it.
        wobbles[0].Complete();
        Run(0.2);
        Assert.Equal((3f, 1f), (X, _box.LocalScale.X));
        Assert.Equal(dice, Random.State);
    }

    [Fact]
    public void A_late_one_sees_how_far_the_others_have_come()
    {
        SceneObject goal = new("Goal");
        // It is made before the goal's move yet must be worked out after it in each step.
        // Otherwise it would read 45 in the last step instead of 50.
        Tween.To(() => 0, part => X = part * goal.Position.X, 1, 0.5f).Ease(Ease.Linear).Late();
        goal.MoveLocalXTo(100, 1).Ease(Ease.Linear);
        Run(0.5);
        Assert.Equal(50, X, 1e-3f);
    }

    [Fact]
    public void Rotation_takes_the_short_way_or_every_turn()
    {
        _box.LocalEuler = new(0, 350, 0);
        _box.RotateLocalTo(new(0, 20, 0), 0.2f).Ease(Ease.Linear);
        Run(0.1);
        // From 350 to 20 the short way is 30 degrees through zero, and half of it ends at 5.
        Assert.Equal(5, _box.LocalEuler.Y, 0.01f);
        Run(0.1);
        _box.SpinLocalTo(new(0, 740, 0), 0.2f).Ease(Ease.Linear);
        Run(0.05);
        // Spinning keeps all 720 degrees between 20 and 740; a quarter of the time adds 180.
        Assert.Equal(200, _box.LocalEuler.Y, 0.01f);
    }

    [Fact]
    public void A_routine_goes_on_in_the_next_frame_after_the_end()
    {
        var frames = new List<int>();
        _box.AddComponent<Idler>().StartRoutine(Steps());
        Run(0.3);
        // The tween ends in the second frame, and the routine that waits for it goes on in the
        // third, not in the same one.
        Assert.Equal([2, 3], frames);

        IEnumerator<Wait> Steps()
        {
            yield return _box.MoveLocalXTo(1, 0.1f).OnDone(() => frames.Add(Time.Frame));
            frames.Add(Time.Frame);
        }
    }

    [Fact]
    public void Looks_change_by_what_they_belong_to()
    {
        var label = _box.AddComponent<Label>();
        var skin = new Material();
        label.FadeTo(0.5f, 0.1f);
        skin.FadeTo("_TintColor", 0, 0.4f).From(1);
        Run(0.1);
        Assert.Equal(0.5f, label.Color.A);
        // The label's tween has just ended, so none is left to kill, while the material's runs for
        // 0.4 seconds and is counted.
        Assert.Equal((0, 1), (Tween.Kill(label), Tween.Kill(skin)));
        Assert.InRange(skin.Flash.A, 0.1f, 0.9f);
    }

    [Fact]
    public void An_exception_from_a_callback_ends_only_that_tween()
    {
        _box.MoveLocalXTo(10, 0.1f).OnStep(_ => throw new InvalidOperationException("planted"));
        _box.ScaleTo(2, 0.1f);
        Run(0.1);
        Assert.Equal(2, _box.LocalScale.X);
        Assert.Contains("planted", Assert.Single(_content.Errors));
        // The error was expected, so the log is emptied here; otherwise the check in Dispose would
        // fail.
        _content.World.LogLines.Clear();
    }

    /// <summary>
    /// The values follow from the formulas at one half, such as 1 - 0.5 * 0.5 for OutQuad and 1 -
    /// 2^-5 for OutExpo. InBack goes below 0 and OutElastic above 1, so callers must not count on a
    /// range of 0 to 1.
    /// </summary>
    [Theory]
    [InlineData(Ease.OutQuad, 0.75f)]
    [InlineData(Ease.InSine, 0.2929f)]
    [InlineData(Ease.InOutCubic, 0.5f)]
    [InlineData(Ease.OutExpo, 0.9688f)]
    [InlineData(Ease.InBack, -0.0877f)]
    [InlineData(Ease.OutBounce, 0.7656f)]
    [InlineData(Ease.OutElastic, 1.0156f)]
    public void Eases_have_their_known_shapes(Ease ease, float half) => Assert.Equal(half, Easing.At(ease, 0.5f), 1e-3f);
}

/// <summary>
/// Gives the test a component to start a routine on; it needs no behaviour of its own.
/// </summary>
public sealed class Idler : Component;
