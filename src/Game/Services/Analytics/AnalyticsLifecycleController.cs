/*
 * Starts the analytics service once for the whole run, then compares the minimised state at each
 * step and reports changes as Pause or Resume. Nothing is reported until Settle has let two real
 * seconds pass.
 */
namespace Figwick.Services;

/// <summary>Tells the analytics service when the game starts, is minimised and comes back.</summary>
public sealed class AnalyticsLifecycleController : Component
{
    const float SettlingSeconds = 2;

    static readonly Living<AnalyticsLifecycleController> _instance = new();
    static readonly WorldValue<IAnalytics> _service = new(() => new NoAnalytics());

    public string appName = "";

    bool setContextComplete, _wasMinimized;

    /// <summary>
    /// To reach a real service, set this before the component is created: Start is called there, on
    /// whichever service is in place.
    /// </summary>
    public static IAnalytics Service { get => _service.Value; set => _service.Value = value; }

    Dictionary<string, string> Context => new()
    {
        ["appname"] = appName,
        ["sdkversion"] = $"{IAnalytics.Version}:{BuildNumberText.Version}",
    };

    protected override void OnCreated()
    {
        // A second one would tell everything twice.
        if (!_instance.Claim(this)) return;
        Object.KeepAcrossScenes();
        Service.Start(Context);
        StartRoutine(Settle());
    }

    protected override void OnStep()
    {
        if (World.Current.IsMinimized == _wasMinimized) return;
        // Recorded even while settling, so a change in that time is dropped and not reported late.
        _wasMinimized = World.Current.IsMinimized;
        if (!setContextComplete) return;
        if (_wasMinimized) Service.Pause();
        else Service.Resume(Context);
    }

    IEnumerator<Wait> Settle()
    {
        yield return Wait.RealSeconds(SettlingSeconds);
        setContextComplete = true;
    }
}
