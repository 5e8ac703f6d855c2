/*
 * Shows a loaded banner on a scene of its own, then moves on to NextScene. OnCreated skips ahead
 * at once without a network or banner; otherwise FadeIn lightens the background and WaitAndLeave
 * holds the banner, darkens again and loads the next scene.
 */
namespace Figwick.Services;

/// <summary>A scene of its own for the banner, which is passed by when there is none.</summary>
public sealed class BannerOnLoad : Component
{
    const float DarkTime = 0.5f, FadeTime = 0.5f, BannerTime = 5;

    public string NextScene = "";
    public SpriteRenderer backgroundImage;

    public void StartWaiting()
    {
        Log.Info("Waiting for 5 secs banner");
        StartRoutine(WaitAndLeave());
    }

    protected override void OnCreated()
    {
        if (!Web.HasNetwork || !AdServer.Instance.ShowBanner()) Skip();
    }

    protected override void OnStart() => StartRoutine(FadeIn());
    /// <summary>
    /// Covers every way out of the scene, so the banner doesn't stay on top of the next one.
    /// </summary>
    protected override void OnDisabled() => AdServer.Instance.HideBanner();

    void Skip()
    {
        Log.Info("Skipping banner");
        Scenes.Load(NextScene);
    }

    IEnumerator<Wait> FadeIn()
    {
        backgroundImage.Color = Color.Black;
        yield return Wait.Seconds(DarkTime);
        yield return backgroundImage.ColorTo(Color.White, FadeTime).Ease(Ease.Linear);
        // Asked again after the fade, because a new request in the meantime replaces the banner
        // with one that may not have loaded.
        if (AdServer.Instance.ShowBanner())
        {
            Log.Info("Showing banner for 5 secs");
            StartWaiting();
        }
        else Skip();
    }

    IEnumerator<Wait> WaitAndLeave()
    {
        yield return Wait.Seconds(BannerTime);
        yield return backgroundImage.ColorTo(Color.Black, FadeTime).Ease(Ease.Linear);
        Scenes.Load(NextScene);
        Log.Info("Banner done");
    }
}
