namespace Figwick.Tutorial;

/// <summary>
/// What a lesson has taken from the game: its time, its buttons, a hand to point with. All of it goes back, last first, when the loan
/// ends. A routine that says <c>using Loan loan = new("…")</c> gives back however it ends: by itself, stopped, or with its scene.
/// What an operation returns gives that one thing back earlier.
/// </summary>
/// <param name="lesson">The name of the lesson that takes it.</param>
public sealed partial class Loan(string lesson) : IDisposable
{
    readonly List<Taken> _taken = [];

    /// <summary>For whatever has no operation of its own here.</summary>
    public IDisposable OnEnd(Action giveBack)
    {
        var taken = new Taken(this, giveBack);
        _taken.Add(taken);
        return taken;
    }

    /// <summary>For what belongs to a component that may be gone, together with its scene, when the loan ends.</summary>
    public IDisposable OnEnd(Component owner, Action giveBack) => OnEnd(() =>
    {
        if (owner) giveBack();
    });

    /// <summary>Game time stands still. What is to move meanwhile needs real time.</summary>
    public IDisposable StopTime()
    {
        string hold = $"lesson {lesson}";
        Time.Hold(hold);
        return OnEnd(() => Time.Release(hold));
    }

    public IDisposable StopPausing()
    {
        var hold = new object();
        PauseManager.instance?.Hold(hold);
        return OnEnd(() => PauseManager.instance?.Release(hold));
    }

    /// <summary>What happens meanwhile is saved with the end of the loan, or not at all.</summary>
    public IDisposable StopSaving()
    {
        var hold = new object();
        Player.instance.HoldSaving(hold);
        return OnEnd(() => Player.instance.ReleaseSaving(hold));
    }

    /// <summary>Sound effects that are playing wait meanwhile.</summary>
    public IDisposable StopSounds()
    {
        var hold = new object();
        WXAudioManager.instance?.HoldGroup(WXAudioManager.SFX_GROUP, hold);
        return OnEnd(() => WXAudioManager.instance?.ReleaseGroup(WXAudioManager.SFX_GROUP, hold));
    }

    /// <summary>Switches off buttons, colliders and the like. Each goes back to what it was.</summary>
    public IDisposable Disable(params IEnumerable<Component?> components)
    {
        Component[] wereOn = [.. components.OfType<Component>().Where(static component => component.Enabled)];
        foreach (Component component in wereOn) component.Enabled = false;
        return OnEnd(() =>
        {
            foreach (Component component in wereOn) component.Enabled = true;
        });
    }

    /// <inheritdoc cref="Disable"/>
    public IDisposable Hide(params IEnumerable<SceneObject?> objects)
    {
        SceneObject[] wereOn = [.. objects.OfType<SceneObject>().Where(static one => one.IsActive)];
        foreach (SceneObject one in wereOn) one.SetActive(false);
        return OnEnd(() =>
        {
            foreach (SceneObject one in wereOn) one.SetActive(true);
        });
    }

    /// <summary>Sets a value, which goes back to what it was: a chance, a figure's luck.</summary>
    public IDisposable Set<T>(Func<T> get, Action<T> set, T value)
    {
        T before = get();
        set(value);
        return OnEnd(() => set(before));
    }

    /// <summary>A routine that ends with the lesson.</summary>
    public Routine Run(Component host, IEnumerator<Wait> steps)
    {
        Routine routine = host.StartRoutine(steps);
        OnEnd(routine.Stop);
        return routine;
    }

    public void Dispose()
    {
        while (_taken.Count > 0) _taken[^1].Dispose();
    }

    sealed class Taken(Loan loan, Action giveBack) : IDisposable
    {
        public void Dispose()
        {
            if (!loan._taken.Remove(this)) return;
            try
            {
                giveBack();
            }
            catch (Exception error)
            {
                // The rest has to go back all the same.
                Log.Exception(error);
            }
        }
    }
}
