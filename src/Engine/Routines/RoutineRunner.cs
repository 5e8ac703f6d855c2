/*
 * Drives enumerators that yield waits. Start runs a routine at once up to the first wait that
 * holds it; from then on RunDue and RunEndOfFrame look through the list and hand those whose wait
 * is over to Advance. Advance takes steps until MustWait says that the latest wait isn't met yet.
 * Ending has two halves: End marks the routine and takes it off its host, and Close disposes the
 * enumerator of one that was stopped.
 */
namespace Figwick.Engine;

/// <summary>Moves all routines on, in the order in which they were started.</summary>
sealed class RoutineRunner(World world)
{
    // Sums of frame times fall a hair short of round numbers of seconds.
    const double Tolerance = 1e-5;

    readonly List<Routine> _running = [];
    /// <summary>
    /// The last frame in which RunEndOfFrame has had its turn.
    /// </summary>
    int _drawnFrame = -1;

    internal Routine Start(Component host, IEnumerator<Wait> steps, string? name)
    {
        var routine = new Routine(host, steps, name);
        if (!host || !host.Object.ActiveInHierarchy)
        {
            Log.Error($"A routine can't start on the inactive object \"{host?.Object?.Name}\"", host);
            // The caller gets a routine that has already ended, so waiting for it costs no frame.
            routine.IsRunning = false;
            return routine;
        }
        (host.Routines ??= []).Add(routine);
        // Listed before its first step, so that routines which this step starts come after it.
        _running.Add(routine);
        Advance(routine);
        return routine;
    }

    internal void Stop(Routine routine)
    {
        if (!routine.IsRunning) return;
        End(routine);
        // A routine that stops itself is still in the middle of a step, and is closed when that returns.
        if (!routine.IsInStep) Close(routine);
    }

    internal void Stop(Component host, string name)
    {
        if (host.Routines is null) return;
        // Stopping removes the routine from the host's list, so the loop needs a copy.
        foreach (Routine routine in host.Routines.ToArray())
            if (routine.Name == name) Stop(routine);
    }

    internal void StopAll(Component host)
    {
        if (host.Routines is not { Count: > 0 }) return;
        foreach (Routine routine in host.Routines.ToArray()) Stop(routine);
    }

    internal void RunDue()
    {
        int frame = world.Clock.Frame;
        // Routines started during the loop are appended and have taken their first step already,
        // so they are left out of this turn.
        int count = _running.Count;
        for (int i = 0; i < count; i++)
        {
            Routine routine = _running[i];
            if (routine.IsRunning && routine.Since < frame && IsDue(routine)) Advance(routine);
        }
        _running.RemoveAll(static routine => !routine.IsRunning);
    }

    internal void RunEndOfFrame()
    {
        // Set before the loop: a step that asks for the end of the frame again then waits for the
        // next one.
        int frame = _drawnFrame = world.Clock.Frame;
        int count = _running.Count;
        for (int i = 0; i < count; i++)
        {
            Routine routine = _running[i];
            if (routine.IsRunning && routine.Waiting.For == Wait.Kind.EndOfFrame && routine.Since < frame) Advance(routine);
        }
    }

    /// <summary>
    /// Waits for the end of the frame fall to the last case, as RunEndOfFrame sees to them.
    /// </summary>
    bool IsDue(Routine routine) => routine.Waiting.For switch
    {
        Wait.Kind.Frame => true,
        Wait.Kind.Game => world.Clock.Now >= routine.Due,
        Wait.Kind.Real => world.Clock.RealNow >= routine.Due,
        Wait.Kind.Condition => IsMet(routine),
        Wait.Kind.Routine => !((Routine)routine.Waiting.Subject!).IsRunning,
        _ => false,
    };

    void Advance(Routine routine)
    {
        do
        {
            // Stays false if the step throws, so the routine ends as if it had finished and its
            // waiters go on.
            bool goesOn = false;
            routine.IsInStep = true;
            try
            {
                goesOn = routine.Steps.MoveNext();
            }
            catch (Exception error)
            {
                Log.Exception(error, routine.Host);
            }
            routine.IsInStep = false;
            if (!routine.IsRunning)
            {
                Close(routine);
                return;
            }
            if (!goesOn)
            {
                // Marked as ended before the waiters run: one that yields this routine again goes
                // straight on, and doesn't add to the list being walked.
                End(routine);
                WakeWaiters(routine);
                return;
            }
        }
        while (!MustWait(routine, routine.Steps.Current));
    }

    bool MustWait(Routine routine, Wait wait)
    {
        Clock clock = world.Clock;
        routine.Waiting = wait;
        routine.Since = clock.Frame;
        switch (wait.For)
        {
            case Wait.Kind.Game:
                // At 10 s, a wait of 0.5 s is due at 10.49999. With a length of 0 it is due at
                // once, but Since still holds it until the next frame.
                routine.Due = clock.Now + wait.Length - Tolerance;
                break;
            case Wait.Kind.Real:
                routine.Due = clock.RealNow + wait.Length - Tolerance;
                break;
            case Wait.Kind.EndOfFrame:
                // The frame hasn't been drawn yet, so the wait ends in this very frame.
                if (_drawnFrame != clock.Frame) routine.Since--;
                break;
            case Wait.Kind.Condition:
                return !IsMet(routine);
            case Wait.Kind.Routine:
                var other = (Routine)wait.Subject!;
                if (!other.IsRunning) return false;
                (other.Waiters ??= []).Add(routine);
                break;
        }
        return true;
    }

    /// <summary>
    /// A condition that throws stops its routine. The false returned then makes MustWait report a
    /// wait, which takes Advance out of its loop.
    /// </summary>
    static bool IsMet(Routine routine)
    {
        try
        {
            return ((Func<bool>)routine.Waiting.Subject!)();
        }
        catch (Exception error)
        {
            Log.Exception(error, routine.Host);
            routine.Stop();
            return false;
        }
    }

    /// <summary>Who waits for a routine goes on in the moment it ends; if it was stopped, at the routines' next turn.</summary>
    void WakeWaiters(Routine ended)
    {
        if (ended.Waiters is null) return;
        foreach (Routine waiter in ended.Waiters)
            if (waiter.IsRunning && ReferenceEquals(waiter.Waiting.Subject, ended)) Advance(waiter);
    }

    /// <summary>
    /// The routine stays in _running until RunDue sweeps it out, so the indexes of a loop under way
    /// remain valid.
    /// </summary>
    static void End(Routine routine)
    {
        routine.IsRunning = false;
        routine.Host.Routines?.Remove(routine);
    }

    /// <summary>
    /// Disposing runs the finally blocks of an iterator method; what they throw is logged, so that
    /// the other routines still get their turn.
    /// </summary>
    static void Close(Routine routine)
    {
        try
        {
            routine.Steps.Dispose();
        }
        catch (Exception error)
        {
            Log.Exception(error, routine.Host);
        }
    }
}
