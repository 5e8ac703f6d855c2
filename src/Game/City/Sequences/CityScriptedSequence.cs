namespace Figwick.City;

/// <summary>A film that content starts.</summary>
public abstract class CityScriptedSequence : Component
{
    /// <summary>
    /// A film that starts behind the loading screen or a reward has the street dark until it begins. If it hasn't begun this many seconds
    /// after those have gone, something else has come first, and the street is shown.
    /// </summary>
    const float LongestDarkness = 1.5f;

    Routine? _running;

    /// <summary>
    /// Whether the film begins somewhere else than in the hero's street. The street then stays dark until the film lifts the blackness
    /// itself.
    /// </summary>
    protected virtual bool beginsElsewhere => false;

    /// <summary>What is said in it, in this order.</summary>
    public abstract IReadOnlyList<Conversation> talks { get; }

    public void StartSequence()
    {
        if (_running is { IsRunning: true }) Log.Info("This sequence is already running. Ignoring this call to start.", this);
        else _running = StartRoutine(RunSequence());
    }

    static bool IsStreetHidden => LoadingScreenCover.isActive || MissionRewards.areShown;

    protected abstract IEnumerator<Wait> Play(CityFilm film);

    IEnumerator<Wait> RunSequence()
    {
        using var film = new CityFilm();
        if (beginsElsewhere && IsStreetHidden) StartRoutine(WaitInTheDark());
        yield return film.Begin();
        yield return StartRoutine(Play(film));
    }

    static IEnumerator<Wait> WaitInTheDark()
    {
        // The loading screen hides the street already. A reward's screen is only coming in, and the street must not turn black all at once.
        if (LoadingScreenCover.isActive) GameUI.instance?.ShowBlackness();
        else GameUI.instance?.FadeInBlackness();
        yield return Wait.Until(() => !IsStreetHidden);
        double latest = Time.Now + LongestDarkness;
        // In a pause the street stays dark, or it would be seen for a moment before the film begins.
        yield return Wait.Until(() => Time.Scale > 0 && (CityView.IsCovered || Time.Now > latest));
        // Something else, such as a reward, may come before the film and must be seen.
        if (!CityFilm.isShown) GameUI.instance?.FadeOutBlackness();
    }
}
