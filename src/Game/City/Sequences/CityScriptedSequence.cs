namespace Figwick.City;

/// <summary>A film that content starts.</summary>
public abstract class CityScriptedSequence : Component
{
    /// <summary>
    /// Real seconds after which a film that starts behind the loading screen or a reward has begun, unless something else came first.
    /// </summary>
    const float LongestDarkness = 1.5f;

    Routine? _running;

    /// <summary>Its first picture isn't the hero's street, which nobody shall see before. It lifts the blackness itself.</summary>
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
        // A reward's screen only begins to cover the street, which would go out like a light before that.
        if (LoadingScreenCover.isActive) GameUI.instance?.ShowBlackness();
        else GameUI.instance?.FadeInBlackness();
        // A pause ends the darkness, since its screen would lie behind that.
        yield return Wait.Until(() => !IsStreetHidden || Time.Scale == 0);
        double latest = Time.RealNow + LongestDarkness;
        yield return Wait.Until(() => CityView.IsCovered || Time.RealNow > latest);
        // Something else, such as a reward, may come before the film and must be seen.
        if (!CityFilm.isShown) GameUI.instance?.FadeOutBlackness();
    }
}
