/*
 * Pins down the order in which the hooks of components run, from creation to destruction. Probes
 * write each hook to the Journal, and the driver's steps move the frame on. Journal.Read also
 * empties the journal, so an assertion sees only what came since the last read. Destruction is in
 * two stages: an object turns inactive at once, but its hooks and its equality with null wait for
 * the end of the frame.
 */
namespace Figwick.Engine.Tests;

public sealed class LifecycleTests : IDisposable
{
    readonly GameDriver _game = new();

    public void Dispose() => _game.Dispose();

    static Probe Add(string name, SceneObject? parent = null) => new SceneObject(name, parent).AddComponent<Probe>();

    /// <summary>An inactive "a" with "b" below it, both still asleep.</summary>
    static (Probe A, Probe B) AddSleeping()
    {
        var root = new SceneObject("a");
        // Must come before the probes are added: a component on an active object is created and
        // enabled on the spot.
        root.SetActive(false);
        Probe a = root.AddComponent<Probe>();
        return (a, Add("b", root));
    }

    [Fact]
    public void A_tree_is_created_then_enabled_then_started_then_stepped()
    {
        (Probe a, _) = AddSleeping();
        _game.Step();
        Assert.Equal("", Journal.Read());

        a.Object.SetActive(true);
        Assert.Equal("a created, b created, a enabled, b enabled", Journal.Read());
        _game.Step();
        Assert.Equal("a started, b started, a stepped, b stepped, a late, b late", Journal.Read());

        // Going off and on again repeats only the enabling; creation and start happen once in a
        // life.
        a.Object.SetActive(false);
        a.Object.SetActive(true);
        Assert.Equal("a disabled, b disabled, a enabled, b enabled", Journal.Read());
        _game.Step();
        Assert.Equal("a stepped, b stepped, a late, b late", Journal.Read());
    }

    [Fact]
    public void What_a_hook_switches_off_is_enabled_and_started_only_once_it_is_active_again()
    {
        (Probe a, Probe b) = AddSleeping();
        // Runs in the middle of waking the tree. Creation still reaches b, but enabling comes as a
        // second pass and skips it.
        a.WhenCreated = () => b.Object.SetActive(false);
        a.Object.SetActive(true);
        _game.Step();
        Assert.Equal("a created, b created, a enabled, a started, a stepped, a late", Journal.Read());

        b.Object.SetActive(true);
        // Enabling follows at once, while the start waits for the next step.
        Assert.Equal("b enabled", Journal.Read());
    }

    [Fact]
    public void What_a_step_makes_is_started_before_the_late_steps_and_what_those_make_before_drawing()
    {
        Probe a = Add("a");
        a.WhenStepped = () =>
        {
            a.WhenStepped = null;
            Probe b = Add("b");
            // Each newcomer joins at the next phase: b misses the steps but gets its late step,
            // and c misses both and is only started before drawing.
            b.WhenLateStepped = () => { b.WhenLateStepped = null; Add("c"); };
        };
        _game.World.Draw = () => Journal.Write("drawn");
        _game.Step();
        Assert.Equal("a created, a enabled, a started, a stepped, b created, b enabled, b started, a late, b late, "
            + "c created, c enabled, c started, drawn", Journal.Read());
    }

    [Fact]
    public void A_disabled_component_is_created_but_started_only_when_it_is_enabled()
    {
        Probe a = Add("a");
        // The probe was enabled when added, so this disables it before its first frame and holds
        // back its start.
        a.Enabled = false;
        _game.Step();
        Assert.Equal("a created, a enabled, a disabled", Journal.Read());
        a.Enabled = true;
        _game.Step();
        Assert.Equal("a enabled, a started, a stepped, a late", Journal.Read());
    }

    [Fact]
    public void A_destroyed_object_works_unseen_until_the_frame_ends_and_then_equals_null()
    {
        Probe a = Add("a"), b = Add("b", a.Object);
        var sleeper = new SceneObject("c", a.Object);
        // Switched off before it gets its probe, so that probe is never created and must not
        // report its destruction either.
        sleeper.SetActive(false);
        sleeper.AddComponent<Probe>();
        _game.Step();
        Journal.Read();

        a.WhenStepped = () =>
        {
            a.Object.Destroy();
            // References stay valid for the rest of the frame, although the whole tree already
            // counts as inactive. That is why b still steps below.
            Assert.True(a && a.Object && b);
            Assert.False(b.IsActiveAndEnabled);
        };
        _game.Step();
        Assert.Equal("a stepped, b stepped, a late, b late, a disabled, b disabled, a destroyed, b destroyed", Journal.Read());
        Assert.All(new Destroyable[] { a, a.Object, b, b.Object, sleeper }, gone => Assert.True(gone == null));
        Assert.Null(SceneObject.Find("a"));

        // Calls on what is already gone must neither throw nor run a hook.
        a.Object.SetActive(true);
        a.Enabled = false;
        a.Destroy();
        b.Object.SetParent(null);
        _game.Step();
        Assert.Equal("", Journal.Read());
    }

    [Fact]
    public void What_leaves_a_destroyed_parent_in_the_same_frame_lives_on()
    {
        Probe screen = Add("screen"), row = Add("row", screen.Object);
        screen.Object.Destroy();
        // The children of a destroyed object are settled at the end of the frame, so leaving it
        // before then saves the row.
        row.Object.SetParent(null);
        _game.Step(2);
        Assert.True(row.IsActiveAndEnabled);
        Assert.EndsWith("row stepped, row late", Journal.Read());

        SceneObject list = new("list");
        list.Destroy();
        // The parent is already marked here; the newcomer still gets a full life because it leaves
        // within the frame.
        Probe late = Add("late", list);
        late.Object.SetParent(null);
        _game.Step();
        Assert.EndsWith("late created, late enabled, late started, row stepped, late stepped, row late, late late", Journal.Read());

        SceneObject doomed = new("doomed");
        doomed.Destroy();
        // The other way round: moving below a marked parent takes its fate, inactive at once and
        // gone after the step.
        row.Object.SetParent(doomed);
        Assert.False(row.IsActiveAndEnabled);
        _game.Step();
        Assert.False(row);
    }

    [Fact]
    public void Destroying_more_while_being_destroyed_ends_that_too()
    {
        Probe a = Add("a"), b = Add("b"), c = Add("c");
        Probe? below = null;
        // Runs while the frame's destruction is under way. A component, another object and a new
        // child of the dying one must all be gone in the same step, not a frame later.
        a.WhenDestroyed = () => { b.Destroy(); c.Object.Destroy(); below = Add("below", a.Object); };
        a.Object.Destroy();
        _game.Step();
        Assert.All(new Destroyable[] { a.Object, b, c.Object, below! }, gone => Assert.True(gone == null));
        // Only the component b was destroyed; its object lives on without it.
        Assert.Empty(b.Object.Components);
    }

    [Fact]
    public void The_one_of_its_class_is_an_active_one_if_there_is_any()
    {
        Probe old = Add("old"), asleep = Add("asleep"), awake = Add("awake");
        asleep.Object.SetActive(false);
        Assert.Same(old, SceneObject.FindComponent<Probe>());
        old.Object.Destroy();
        // The destroyed one no longer counts as active though its frame has not ended, and
        // "asleep" is passed over although it is older than "awake".
        Assert.Same(awake, SceneObject.FindComponent<Probe>());
        awake.Object.Destroy();
        _game.Step();
        Assert.Same(asleep, SceneObject.FindComponent<Probe>());
    }

    [Fact]
    public void A_delayed_end_counts_game_seconds()
    {
        var chunk = new SceneObject("chunk");
        chunk.Destroy(0.5f);
        Time.Hold("pause");
        // This held second does not count. Afterwards 0.4 s is short of the 0.5 s delay, and 0.6 s
        // is past it.
        _game.Run(1);
        Time.Release("pause");
        _game.Run(0.4f);
        Assert.True(chunk);
        _game.Run(0.2f);
        Assert.False(chunk);
    }

    [Fact]
    public void An_exception_ends_its_hook_and_nothing_else()
    {
        Probe a = Add("a"), b = Add("b", a.Object);
        b.WhenStarted = () => throw new InvalidOperationException("oops");
        // The driver throws only after the frame has run to its end, which is why the journal
        // below holds the later hooks of b too.
        GameFailure failure = Assert.Throws<GameFailure>(() => _game.Step());
        Assert.Contains("oops", failure.Message);
        Assert.Contains("a/b:Probe", failure.Message);
        Assert.EndsWith("a started, b started, a stepped, b stepped, a late, b late", Journal.Read());
    }

    [Fact]
    public void An_event_of_the_world_reaches_all_who_wait_for_it_even_if_one_of_them_fails()
    {
        // Otherwise the driver would turn the logged error into an exception.
        _game.FailsOnErrors = false;
        // A plain call of the event would stop at this first handler, so the world has to call
        // each handler by itself.
        _game.World.Quitting += () => throw new InvalidOperationException("oops");
        _game.World.Quitting += () => Journal.Write("saved");
        _game.World.Quit();
        Assert.Equal("saved", Journal.Read());
    }

    [Fact]
    public void Quitting_is_told_before_anything_is_torn_down()
    {
        // A game of its own, since its disposal is what is tested. The newest game is the running
        // one, so the probe lands in it.
        var game = new GameDriver();
        Probe a = Add("a");
        game.World.Quitting += () => Journal.Write("quitting");
        a.WhenDestroyed = () => Journal.Write($"is quitting: {game.World.IsQuitting}");
        // The journal belongs to the world being torn down, so it is read from within the last
        // hook.
        a.WhenDestroyed += () => Assert.Equal(
            "a created, a enabled, quitting, a disabled, a destroyed, is quitting: True", Journal.Read());
        game.Dispose();
    }
}
