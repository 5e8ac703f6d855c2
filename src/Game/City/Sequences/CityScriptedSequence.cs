namespace Figwick.City;

/// <summary>A film that content starts.</summary>
public abstract class CityScriptedSequence : Component
{
    Routine? _running;

    /// <summary>What is said in it, in this order.</summary>
    public abstract IReadOnlyList<Conversation> talks { get; }

    public void StartSequence()
    {
        if (_running is { IsRunning: true }) Log.Info("This sequence is already running. Ignoring this call to start.", this);
        else _running = StartRoutine(RunSequence());
    }

    protected abstract IEnumerator<Wait> Play(CityFilm film);

    IEnumerator<Wait> RunSequence()
    {
        using var film = new CityFilm();
        yield return film.Begin();
        yield return StartRoutine(Play(film));
    }
}
