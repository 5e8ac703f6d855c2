/*
 * Checks when routines go on, and what ends them. A probe called the host runs them, and its hooks
 * and the world's drawing note in _after which part of the frame came last. A routine that wakes
 * up reads that note and the frame number, which together tell where its wait ended. Small
 * iterators at the end of the class serve as routine bodies for the tests.
 */
namespace Figwick.Engine.Tests;

public sealed class RoutineTests : IDisposable
{
    readonly GameDriver _game = new();
    /// <summary>
    /// Has to stay below _game: fields are set in the order they are written, and a scene object
    /// needs a running world.
    /// </summary>
    readonly Probe _host = new SceneObject("host").AddComponent<Probe>();
    /// <summary>The last thing that the frame did before the routine went on: steps (then routines), late, drawn.</summary>
    string _after = "";

    public RoutineTests()
    {
        _host.WhenStepped = () => _after = "steps";
        _host.WhenLateStepped = () => _after = "late";
        _game.World.Draw = () => _after = "drawn";
        // Gets the host's start out of the way, so that tests begin with a host that is already
        // stepping.
        _game.Step();
    }

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("steps", "frame", "1 steps")]
    [InlineData("late", "frame", "1 steps")]
    [InlineData("drawn", "frame", "1 steps")]
    [InlineData("steps", "end of frame", "0 drawn")]
    [InlineData("late", "end of frame", "0 drawn")]
    [InlineData("drawn", "end of frame", "1 drawn")]
    [InlineData("steps", "no seconds", "1 steps")]
    [InlineData("steps", "two frames' seconds", "2 steps")]
    [InlineData("late", "two frames' seconds", "2 steps")]
    [InlineData("steps", "two frames' real seconds", "2 steps")]
    [InlineData("late", "met condition", "0 late")]
    [InlineData("late", "condition met next frame", "1 steps")]
    [InlineData("late", "routine without a wait", "0 late")]
    [InlineData("steps", "routine until the end of frame", "0 drawn")]
    public void Each_wait_ends_at_its_place_so_many_frames_later(string beginAfter, string wait, string expected)
    {
        int first = 0;
        string? end = null;
        void Begin()
        {
            first = Time.Frame;
            _host.StartRoutine(Steps());
        }
        IEnumerator<Wait> Steps()
        {
            yield return Named(wait);
            // Frames waited, then the last phase before waking. A wait for the end of frame begun
            // after drawing gives "1 drawn", since this frame's end is already being handled.
            end = $"{Time.Frame - first} {_after}";
        }

        // Added behind the constructor's handler, so _after is already set when the routine
        // begins. Once is needed because five frames are stepped, and a second start would
        // overwrite the result.
        if (beginAfter == "steps") _host.WhenStepped += Once(Begin);
        if (beginAfter == "late") _host.WhenLateStepped += Once(Begin);
        // No hook of the host comes after drawing, so a routine at the end of the frame does the
        // starting.
        if (beginAfter == "drawn") _host.StartRoutine(AtEndOfFrame(Begin));
        _game.Step(5);
        Assert.Equal(expected, end);
    }

    Wait Named(string wait)
    {
        // Taken when the wait begins; the condition below compares later frames with it.
        int now = Time.Frame;
        return wait switch
        {
            "frame" => Wait.Frame,
            "end of frame" => Wait.EndOfFrame,
            "no seconds" => Wait.Seconds(0),
            "two frames' seconds" => Wait.Seconds(2 / 60f),
            "two frames' real seconds" => Wait.RealSeconds(2 / 60f),
            "met condition" => Wait.Until(() => true),
            "condition met next frame" => Wait.Until(() => Time.Frame > now),
            "routine without a wait" => _host.StartRoutine(Nothing()),
            "routine until the end of frame" => _host.StartRoutine(AtEndOfFrame(() => { })),
            _ => throw new ArgumentException(wait),
        };
    }

    [Fact]
    public void Game_seconds_stand_still_while_time_is_held_and_the_rest_goes_on()
    {
        Time.Hold("pause");
        Routine game = _host.StartRoutine(After(Wait.Seconds(0.1f)));
        Routine real = _host.StartRoutine(After(Wait.RealSeconds(0.1f)));
        // Zero seconds are over in the next frame even while time is held.
        Routine frame = _host.StartRoutine(After(Wait.Seconds(0)));
        _game.Step();
        Assert.False(frame.IsRunning);
        // Seven frames in all, more than the six that make 0.1 s. Only the real seconds have
        // passed.
        _game.Step(6);
        Assert.True(game.IsRunning);
        Assert.False(real.IsRunning);
        Time.Release("pause");
        // The game seconds begin to count only now, and six frames make up the 0.1 s.
        _game.Step(6);
        Assert.False(game.IsRunning);
    }

    [Fact]
    public void Stopping_leaves_alone_what_was_started_separately_and_closes_the_steps()
    {
        Routine? inner = null;
        bool isClosed = false;
        IEnumerator<Wait> Outer()
        {
            try
            {
                // StartRoutine runs the body up to its first wait at once, so inner is set before
                // the stop below.
                yield return inner = _host.StartRoutine(After(Wait.Seconds(1)));
            }
            finally
            {
                isClosed = true;
            }
        }
        Routine outer = _host.StartRoutine(Outer());
        outer.Stop();
        _game.Step();
        Assert.True(isClosed);
        Assert.False(outer.IsRunning);
        // Waiting for a routine does not make it a part of the one that waits.
        Assert.True(inner!.IsRunning);
    }

    [Fact]
    public void Stopping_by_name_ends_all_of_that_name_even_from_within()
    {
        IEnumerator<Wait> Ender()
        {
            yield return Wait.Frame;
            // This ends the running routine too, but its code goes on to the next yield and is not
            // resumed after that.
            _host.StopRoutine("spawn");
            Journal.Write("still here");
            yield return Wait.Frame;
            Journal.Write("never here");
        }
        Routine first = _host.StartRoutine(After(Wait.Seconds(1)), "spawn");
        Routine ender = _host.StartRoutine(Ender(), "spawn");
        Routine other = _host.StartRoutine(After(Wait.Seconds(1)), "blink");
        _game.Step();
        Assert.EndsWith("still here, host late", Journal.Read());
        _game.Step(3);
        Assert.DoesNotContain("never here", Journal.Read());
        Assert.True(!first.IsRunning && !ender.IsRunning && other.IsRunning);
    }

    [Fact]
    public void Routines_end_with_their_objects_activity_not_with_their_components()
    {
        Routine routine = _host.StartRoutine(After(Wait.Seconds(1)));
        _host.Enabled = false;
        _game.Step();
        Assert.True(routine.IsRunning);
        // Ends the routine at once, without a step. Disabling the component above did not.
        _host.Object.SetActive(false);
        Assert.False(routine.IsRunning);

        _game.FailsOnErrors = false;
        // Starting on an inactive object logs an error and returns a routine that has already
        // ended.
        Assert.False(_host.StartRoutine(After(Wait.Frame)).IsRunning);
        Assert.Contains("host", Log.Lines[^1].Text);
    }

    [Fact]
    public void An_exception_ends_the_routine_and_who_waits_for_it_goes_on()
    {
        _game.FailsOnErrors = false;
        IEnumerator<Wait> Failing()
        {
            yield return Wait.Frame;
            throw new InvalidOperationException("oops");
        }
        Routine outer = _host.StartRoutine(After(_host.StartRoutine(Failing())));
        _game.Step();
        // One step is enough: the inner routine fails in it, and the outer one goes on in the same
        // frame.
        Assert.False(outer.IsRunning);
        Assert.Contains("oops", Assert.Single(Log.Lines).Text);
    }

    static IEnumerator<Wait> Nothing() { yield break; }

    static IEnumerator<Wait> After(Wait wait) { yield return wait; }

    static IEnumerator<Wait> AtEndOfFrame(Action act)
    {
        yield return Wait.EndOfFrame;
        act();
    }

    /// <summary>
    /// Each call has a flag of its own, set before the act so that even a call from within it is
    /// ignored.
    /// </summary>
    static Action Once(Action act)
    {
        bool isDone = false;
        return () =>
        {
            if (isDone) return;
            isDone = true;
            act();
        };
    }
}
