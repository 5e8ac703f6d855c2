namespace Figwick.Engine;

/// <summary>A running sequence of steps and waits; the handle to stop it, to ask for it, or to wait for it.</summary>
public sealed class Routine
{
    internal readonly Component Host;
    internal readonly IEnumerator<Wait> Steps;
    internal readonly string? Name;
    internal Wait Waiting;
    internal int Since;
    internal double Due;
    internal List<Routine>? Waiters;
    internal bool IsInStep;

    internal Routine(Component host, IEnumerator<Wait> steps, string? name)
    {
        Host = host;
        Steps = steps;
        Name = name;
    }

    public bool IsRunning { get; internal set; } = true;

    /// <summary>Other routines that its steps have started go on.</summary>
    public void Stop() => World.Current.Routines.Stop(this);
}
