/*
 * Lifts a black cover, holds for bannerWaitTime if a banner can be shown, and lowers the cover
 * again. Show is a routine for the caller to run.
 */
namespace Figwick.Services;

/// <summary>The step of the start-up in which the publisher's banner stands for a moment.</summary>
public sealed class VYGAdBanner : Component
{
    public SpriteRenderer blackCover;
    public float fadeTime = 0.25f;
    public float bannerWaitTime = 3;

    public IEnumerator<Wait> Show()
    {
        yield return blackCover.FadeTo(0, fadeTime);
        if (!Web.HasNetwork) Log.Info("Skipping banner due to no internet");
        else if (!AdServer.Instance.ShowBanner()) Log.Info("Skipping banner");
        else
        {
            Log.Info($"Showing banner for {bannerWaitTime} secs");
            yield return Wait.Seconds(bannerWaitTime);
            Log.Info("Banner Done");
        }
        yield return blackCover.FadeTo(1, fadeTime);
        // Comes after the cover is back, so the banner isn't taken away in plain view.
        AdServer.Instance.HideBanner();
    }
}
