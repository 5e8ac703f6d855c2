namespace Figwick.Engine.Tests;

/// <summary>What happened in the running world, in order.</summary>
static class Journal
{
    static readonly WorldValue<List<string>> _lines = new(() => []);

    internal static void Write(string line) => _lines.Value.Add(line);

    /// <summary>All since the last call.</summary>
    internal static string Read()
    {
        string all = string.Join(", ", _lines.Value);
        _lines.Value.Clear();
        return all;
    }
}

/// <summary>Writes down each hook that it gets, and does what a test wants in some of them.</summary>
sealed class Probe : Component
{
    public Action? WhenCreated, WhenStarted, WhenStepped, WhenLateStepped, WhenDestroyed;

    protected internal override void OnCreated() => Note("created", WhenCreated);
    protected internal override void OnEnabled() => Note("enabled", null);
    protected internal override void OnStart() => Note("started", WhenStarted);
    protected internal override void OnDisabled() => Note("disabled", null);
    protected internal override void OnDestroyed() => Note("destroyed", WhenDestroyed);

    protected internal override void OnStep()
    {
        Journal.Write($"{Object.Name} stepped");
        WhenStepped?.Invoke();
    }

    protected internal override void OnLateStep()
    {
        Journal.Write($"{Object.Name} late");
        WhenLateStepped?.Invoke();
    }

    void Note(string hook, Action? more)
    {
        Journal.Write($"{Object.Name} {hook}");
        more?.Invoke();
    }
}
