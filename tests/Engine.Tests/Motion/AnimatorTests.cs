/*
 * Checks the animator by playing one XML state machine on a small figure and comparing poses,
 * times and the events heard. The constructor builds the figure and its content anew for each
 * test, and Run then moves the world in fixed steps. Play asks for a state that becomes current in
 * the next step, while Apply makes it current and sets the pose at once without firing events.
 * Events go by the call name in the XML to Listener.Hear, which records them and may run a test's
 * own handler. Dispose also fails a test that left an error in the log.
 */
namespace Figwick.Engine.Tests;

public sealed class AnimatorTests : IDisposable
{
    /// <summary>
    /// The times in this text carry the expected numbers of the tests, so a change here shifts many
    /// of them. Tail is named in a curve but missing from the figure on purpose: a curve without a
    /// target must be skipped without an error.
    /// </summary>
    const string Figure = """
        <StateMachine call="Listener.Hear">
          <Values>isReady | pace 2</Values>
          <State name="idle" length="1" loop="true">
            <curves>
              Body    at.y    linear 0:0 1:1
              ArmLeft,-ArmRight  turn.z  0:30 0.5:-30 1:30
            </curves>
            <AnimationEvent at="1" text="end" />
            <AnimationEvent at="0" text="start" />
          </State>
          <State name="hit" length="0.5">
            <curves>Body at.x linear 0:0 0.5:1</curves>
            <AnimationEvent at="0.1" text="wind up" />
            <AnimationEvent at="0.2" text="strike" number="1.5" whole="7" />
            <AnimationEvent at="0.2" text="sound" />
            <AnimationEvent at="0.5" text="complete" />
          </State>
          <State name="intro" length="0.25" next="idle"><AnimationEvent at="0.25" text="ready" /></State>
          <State name="charge" length="0.2" next="hit" when="isFull" />
          <State name="slow hit" like="hit" length="1"><AnimationEvent at="0.3" text="own" /></State>
          <State name="paced" length="1" speedBy="pace" />
          <State name="look" length="1">
            <curves>
              .  Lamp.label  0:on 0.5:off
              .  glow        linear 0:0.2 1:0.4
              .  color       linear 0:#000000 1:#FFFFFF
              Body  +at.x    0:1
              Body  scale    0:2,3
              Hat   active   0:true 0.5:false
              Tail  turn.x   0:90
            </curves>
          </State>
          <StateLayer name="Dizzy"><curves>Body at.y 0:10</curves></StateLayer>
          <StateLayer name="Lean" weight="1"><curves>Hat at.x linear 0:0 1:4</curves></StateLayer>
        </StateMachine>
        """;

    readonly ContentFolder _content = new(("Animations/Figure.xml", Figure),
        ("Animations/Other.xml", """<StateMachine><State name="wave" length="1"><curves>Body at.z 0:5</curves></State></StateMachine>"""));
    readonly SceneObject _figure = new("Figure");
    readonly SceneObject _body, _hat;
    readonly Lamp _lamp;
    readonly Listener _listener;
    readonly Animator _animator;

    public AnimatorTests()
    {
        // The 7 differs from every x value in the curves, so a test can tell a body that went back
        // to its own place from one that a curve has moved.
        _body = new("Body", _figure) { LocalPosition = new(7, 0, 0) };
        _ = new SceneObject("ArmLeft", _body);
        _ = new SceneObject("ArmRight", _body);
        _hat = new("Hat", _body);
        _lamp = _figure.AddComponent<Lamp>();
        _listener = _figure.AddComponent<Listener>();
        _animator = _figure.AddComponent<Animator>();
        _animator.States = Resources.Load<StateMachine>("Animations/Figure");
    }

    public void Dispose()
    {
        Assert.Empty(_content.Errors);
        _content.Dispose();
    }

    void Run(double seconds, double step = 0.05)
    {
        // Counting whole steps instead of adding up times keeps rounding errors from adding or
        // dropping a step.
        for (int i = (int)Math.Round(seconds / step); i > 0; i--) _content.World.Step(step);
    }

    void PlayNow(string state, float from = 0)
    {
        _animator.Play(state, from);
        _animator.Apply();
    }

    [Theory]
    [InlineData(0.01)]
    [InlineData(0.1)]
    public void Events_fire_once_each_time_they_are_passed_and_in_order(double step)
    {
        Run(2.5, step);
        // At each full second the loop passes the end before the new start, so "end" is heard
        // first although both fall on the same moment.
        Assert.Equal("start end start end start", _listener.Heard);
        // The time of a looping state goes on counting, so 2.5 means halfway through the third
        // round.
        Assert.Equal(2.5f, _animator.NormalizedTime, 1e-3f);
        _animator.Play("hit", 0);
        Run(1, step);
        Assert.Equal("start end start end start wind up strike sound complete", _listener.Heard);
        // Five events of idle and the "wind up" come first, which puts "strike" at index 6.
        Assert.Equal(("strike", 1.5f, 7, "Listener.Hear"), _listener.Calls[6] is var e ? (e.Text, e.Number, e.Whole, e.Call) : default);
    }

    [Fact]
    public void A_state_like_another_is_stretched_with_its_events_and_leaves_that_as_it_was()
    {
        PlayNow("slow hit");
        Run(0.5);
        // Doubling the length from 0.5 to 1 moves "wind up" to 0.2 and "strike" to 0.4. The
        // state's own event stays at 0.3 and falls between them.
        Assert.Equal("wind up own strike sound", _listener.Heard);
        Assert.Equal(0.5f, _body.LocalPosition.X, 1e-3f);
        PlayNow("hit");
        Run(0.25);
        // Here 0.25 is half of the length 0.5. Had stretching changed the shared curve, x would be
        // 0.25.
        Assert.Equal(0.5f, _body.LocalPosition.X, 1e-3f);
    }

    /// <summary>
    /// The start is a share of the length: 0.4 of 0.5 seconds is 0.2, and events exactly there
    /// still fire. A start at 1 counts as already ended, so even "complete" is silent.
    /// </summary>
    [Theory]
    [InlineData(0.4f, "strike sound complete")]
    [InlineData(0.5f, "complete")]
    [InlineData(1, "")]
    public void Playing_from_a_time_fires_none_before_it(float from, string heard)
    {
        _animator.Play("hit", from);
        Run(1);
        Assert.Equal(heard, _listener.Heard);
        Assert.Equal("hit", _animator.CurrentState);
    }

    [Fact]
    public void A_step_that_reaches_the_end_spends_its_rest_in_the_follow_up()
    {
        PlayNow("intro");
        Run(0.3, 0.1);
        Assert.Equal("ready start", _listener.Heard);
        Assert.Equal("idle", _animator.CurrentState);
        // The third step would reach 0.3 but intro ends at 0.25, so idle gets the remaining 0.05
        // and fires its own start event in the same step.
        Assert.Equal(0.05f, _animator.NormalizedTime, 1e-3f);
        Assert.Equal(0.05f, _body.LocalPosition.Y, 1e-3f);
    }

    [Fact]
    public void A_follow_up_may_wait_for_a_switch()
    {
        PlayNow("charge");
        Run(0.5);
        // The state has ended at 0.2 but isFull is not set yet, so it waits at its end instead of
        // moving on.
        Assert.Equal(("charge", 1f), (_animator.CurrentState, _animator.NormalizedTime));
        _animator.SetBool("isFull", true);
        Run(0.05);
        Assert.Equal("hit", _animator.CurrentState);
    }

    [Fact]
    public void A_handler_that_plays_another_state_drops_the_events_that_were_left()
    {
        _listener.Do = e =>
        {
            if (e.Text != "strike") return;
            // The step covers 0.3 seconds of the state, yet the pose seen by the handler is that
            // of the event's own time, 0.2 of 0.5.
            Assert.Equal(0.4f, _body.LocalPosition.X, 1e-3f);
            _animator.Play("intro");
            // Play within a handler is still a request; the change comes with the next step, and
            // "sound" at the same moment is dropped.
            Assert.Equal("hit", _animator.CurrentState);
        };
        PlayNow("hit");
        _animator.Speed = 3;
        Run(0.1, 0.1);
        Assert.Equal("wind up strike", _listener.Heard);
        // At speed 3 this step takes intro to 0.15, still short of its "ready" at 0.25, so nothing
        // new is heard.
        Run(0.05);
        Assert.Equal("intro", _animator.CurrentState);
        Assert.Equal("wind up strike", _listener.Heard);
    }

    [Fact]
    public void A_handler_may_exchange_the_states_and_apply_them_at_once()
    {
        _listener.Do = e =>
        {
            if (e.Text != "strike") return;
            _animator.States = Resources.Load<StateMachine>("Animations/Other");
            _animator.Apply();
        };
        PlayNow("hit");
        Run(0.3, 0.1);
        Assert.Equal("wind up strike", _listener.Heard);
        Assert.Equal("wave", _animator.CurrentState);
        // The new machine moves z alone, so x has to go back from the curve of "hit" to the
        // figure's own 7.
        Assert.Equal(new(7, 0, 5), _body.LocalPosition);
    }

    [Fact]
    public void Switched_off_it_keeps_everything_and_goes_on_from_there()
    {
        // Each event sets Enabled anew, so "wind up" leaves it on and "strike" turns it off in the
        // middle of the step.
        _listener.Do = e => _animator.Enabled = e.Text != "strike";
        PlayNow("hit");
        Run(0.5);
        Assert.Equal("wind up strike", _listener.Heard);
        Assert.Equal(0.4f, _animator.NormalizedTime, 1e-3f);
        _body.LocalPosition = Vector3.One;
        Run(0.1);
        // While it is off the animator writes no pose, so a place set by other code stays.
        Assert.Equal(Vector3.One, _body.LocalPosition);
        _animator.Enabled = true;
        Run(0.1);
        Assert.Equal(0.6f, _body.LocalPosition.X, 1e-3f);
        Run(0.5);
        // "sound" shares its moment with "strike" and was cut off there; it is not made up for
        // after switching on again.
        Assert.Equal("wind up strike complete", _listener.Heard);
    }

    [Fact]
    public void What_is_asked_for_becomes_current_in_the_next_step_or_by_Apply_which_fires_nothing()
    {
        Run(0.1);
        _animator.Play("hit", 0.4f);
        Assert.Equal("idle", _animator.CurrentState);
        _animator.Apply();
        Assert.Equal(("hit", 0.4f), (_animator.CurrentState, _animator.NormalizedTime));
        Assert.Equal(0.4f, _body.LocalPosition.X, 1e-3f);
        // The start lies exactly on "strike" and "sound", but Apply leaves them for the next step
        // to fire.
        Assert.Equal("start", _listener.Heard);
        Run(0.05);
        Assert.Equal("start strike sound", _listener.Heard);
        // Without a start time, asking for the state that is already playing lets it run on: 0.25
        // becomes 0.3 of 0.5 seconds, which is 0.6.
        _animator.Play("hit");
        Run(0.05);
        Assert.Equal(0.6f, _animator.NormalizedTime, 1e-3f);
    }

    [Fact]
    public void An_ended_state_holds_its_pose_also_while_time_stands_still()
    {
        PlayNow("hit");
        Run(1);
        Assert.Equal(("hit", 1f), (_animator.CurrentState, _animator.NormalizedTime));
        Time.Hold("test");
        _animator.Speed = 0;
        _body.LocalPosition = Vector3.Zero;
        Run(0.05);
        // The pose is written in every step even when no time passes, so the zero set above is
        // overwritten.
        Assert.Equal(1, _body.LocalPosition.X);
    }

    [Fact]
    public void What_only_the_last_state_moved_goes_back_to_the_prefabs_value_and_is_then_left_alone()
    {
        PlayNow("hit");
        Run(0.25);
        PlayNow("idle", 0.5f);
        // "hit" moved x and idle moves y, so x returns to 7 in the same change that brings y to
        // 0.5.
        Assert.Equal(new(7, 0.5f, 0), _body.LocalPosition);
        PlayNow("charge");
        Assert.Equal(new(7, 0, 0), _body.LocalPosition);
        // Since "charge" has no curves and the way back is done, the animator must not write this
        // value again.
        _body.LocalPosition = new(1, 2, 3);
        Run(0.1);
        Assert.Equal(new(1, 2, 3), _body.LocalPosition);
    }

    [Fact]
    public void Curves_reach_every_kind_of_property_and_skip_what_a_figure_lacks()
    {
        PlayNow("look");
        // The plus sign adds the curve to the figure's own value, 7 + 1. A scale with two numbers
        // leaves the third axis at 1.
        Assert.Equal((8f, new Vector3(2, 3, 1)), (_body.LocalPosition.X, _body.LocalScale));
        Assert.Equal(("on", true), (_lamp.label, _hat.IsActive));
        PlayNow("look", 0.5f);
        Assert.Equal(("off", false), (_lamp.label, _hat.IsActive));
        Assert.Equal(0.3f, _lamp.glow, 1e-3f);
        Assert.Equal(0.5f, _lamp.color.G, 1e-3f);
        PlayNow("idle");
        // Idle touches none of these, so each must return to the value it had before "look".
        Assert.Equal(("", 1f, Color.White, true), (_lamp.label, _lamp.glow, _lamp.color, _hat.IsActive));
        Assert.Equal(30, _body.FindChild("ArmLeft")!.LocalEuler.Z, 0.01f);
        // The minus before ArmRight turns the sign of the curve, and -30 degrees read back as 330.
        Assert.Equal(330, _body.FindChild("ArmRight")!.LocalEuler.Z, 0.01f);
    }

    [Fact]
    public void Activating_starts_anew_and_an_inactive_object_plays_nothing()
    {
        Run(0.2);
        // These three changes are there to be undone: activation must bring back the values and
        // layer weights of the XML.
        _animator.SetFloat("pace", 5);
        _animator.SetLayerWeight(2, 0);
        _animator.Play("hit", 0);
        Run(0.2);
        _figure.SetActive(false);
        // A request to an inactive figure must not be kept, or "intro" would play after activation
        // instead of idle.
        _animator.Play("intro", 0);
        Assert.Equal("", _animator.CurrentState);
        Assert.False(_animator.IsName("hit"));
        Assert.True(_animator.HasState("Base Layer.hit"));
        Assert.False(_animator.HasState("Base Layer.dance"));
        _figure.SetActive(true);
        Assert.Equal(("idle", 0f), (_animator.CurrentState, _animator.NormalizedTime));
        Assert.Equal((2f, true), (_animator.GetFloat("pace"), _animator.GetBool("isReady")));
        Assert.Equal(new(7, 0, 0), _body.LocalPosition);
        Run(0.25);
        // Lean runs from 0 to 4 in a second, so 1 after 0.25 shows that its weight is 1 again and
        // its time began anew.
        Assert.Equal(1, _hat.LocalPosition.X, 1e-3f);
    }

    [Fact]
    public void Speed_hangs_on_a_number_of_the_animator()
    {
        PlayNow("paced");
        Run(0.2);
        Assert.Equal(0.4f, _animator.NormalizedTime, 1e-3f);
        _animator.SetFloat("pace", 0.5f);
        Run(0.2);
        // The new pace counts from now on alone: 0.2 seconds at 2 gave 0.4, and 0.2 at 0.5 add
        // 0.1.
        Assert.Equal(0.5f, _animator.NormalizedTime, 1e-3f);
    }

    [Fact]
    public void Layers_play_on_top_by_their_weight()
    {
        Run(0.5);
        Assert.Equal((0.5f, 2f), (_body.LocalPosition.Y, _hat.LocalPosition.X));
        _animator.SetLayerWeight(_animator.LayerNumber("Dizzy"), 0.5f);
        Run(0.05);
        // A weight of one half mixes the layer's 10 evenly with what lies below, and idle has
        // moved on to 0.55 by then.
        Assert.Equal((0.55f + 10) / 2, _body.LocalPosition.Y, 1e-3f);
        _animator.SetLayerWeight(_animator.LayerNumber("Dizzy"), 1);
        Run(0.05);
        Assert.Equal(10, _body.LocalPosition.Y);
    }

    [Fact]
    public void A_cross_fade_moves_over_from_the_present_pose()
    {
        Run(0.5);
        _animator.CrossFade("hit", 0.2f, from: 1);
        Run(0.1);
        Assert.Equal("hit", _animator.CurrentState);
        // Halfway through the fade x is the middle of 7 and 1, and y the middle of 0.5 and 0. The
        // old pose stands still meanwhile; had idle played on, y would be 0.3.
        Assert.Equal((4f, 0.25f), (_body.LocalPosition.X, _body.LocalPosition.Y));
        Run(0.1);
        Assert.Equal(new(1, 0, 0), _body.LocalPosition);
    }

    [Fact]
    public void Nothing_is_allocated_while_things_move()
    {
        _animator.SetLayerWeight(1, 0.5f);
        _animator.Play("look");
        _hat.MoveLocalXTo(5, 1).Loops(thereAndBack: true);
        new Sequence().Append(_hat.ScaleTo(2, 0.1f)).AppendPause(0.1f).Loops();
        // This first run lets one-time allocations happen before the count begins, so that the
        // second run measures steady movement.
        Run(2);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Run(2);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}

public sealed class Listener : Component
{
    public readonly List<AnimationEvent> Calls = [];
    [NotContent] public Action<AnimationEvent>? Do;

    public string Heard => string.Join(' ', Calls.Select(call => call.Text));

    public void Hear(AnimationEvent heard)
    {
        // The event is recorded before the handler runs, so a handler that stops or changes the
        // animator still leaves its own event in Heard.
        Calls.Add(heard);
        Do?.Invoke(heard);
    }
}
