/*
 * Asks for native advertisements and puts the picture of one that loads on a poster in the scene.
 * LoadCustomNativeTemplateAd remembers the target and passes the request to Network; the loaded
 * callback hands the result to ApplyAdTexture, which publishes picture and headline and dresses
 * the target's Poster. A failure is only logged.
 */
namespace Figwick.Services;

// Advertisements that are only a picture, which a poster of the game's own shows.
public sealed partial class AdServer
{
    SceneObject? adObject;

    public Texture? mainImageTexture { get; private set; }
    public string? headline { get; private set; }

    /// <summary>A request before the configuration has come is dropped, and not kept like that for a banner.</summary>
    public void LoadCustomNativeTemplateAd(SceneObject target, string adUnitId, IReadOnlyList<string>? templateIds)
    {
        if (!Initialized)
        {
            Log.Error(NotInitialized);
            return;
        }
        Log.Info($"Native ad call. {adUnitId} {target.Name}");
        // There is one slot for the target: a later call replaces it, and a picture that arrives
        // after that goes to the newer object.
        adObject = target;
        if (templateIds is null or [])
        {
            Log.Error("LoadCustomNativeTemplateAd no template ids provided!");
            return;
        }
        foreach (string id in templateIds) Log.Info($"Adding custom template: {id}");
        Network.Load(new Ad(AdKind.Native, adUnitId)
        {
            TemplateIds = templateIds,
            Loaded = HandleCustomNativeAdLoaded,
            Failed = HandleCustomNativeAdFailedToLoad,
        });
    }

    void HandleCustomNativeAdLoaded(Ad ad)
    {
        Log.Info("HandleCustomNativeAdLoaded.");
        if (ad.Native is null) Log.Info("nativeAd is NULL!");
        else ApplyAdTexture(ad.Native);
    }

    static void HandleCustomNativeAdFailedToLoad(Ad ad, string message) => Log.Info($"HandleCustomNativeAdFailedToLoad: {message}");

    void ApplyAdTexture(NativeAd nativeAd)
    {
        mainImageTexture = nativeAd.MainImage;
        headline = nativeAd.Headline;
        // The target may be gone or have no Poster by now. The picture and headline stay readable
        // through the properties all the same.
        if (adObject && adObject.GetComponent<Poster>() is { } poster)
        {
            Log.Info("Applying texture");
            poster.Material.MainTexture = mainImageTexture;
        }
        Log.Info($"Playing ad {nativeAd.TemplateId}");
    }
}
