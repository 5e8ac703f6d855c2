/*
 * Requests, shows, hides and destroys one banner and one interstitial at a time through Network.
 * Until Initialize receives a configuration a request is only noted, and Initialize then sends it.
 * A new request destroys its predecessor, stores the new Ad and hands it to the network, which
 * answers through the Ad's callbacks: a banner is hidden until ShowBanner, an interstitial is
 * shown at once. GetKeyValues loads the figures that AdServerManager saves when the run ends.
 */
namespace Figwick.Services;

/// <summary>The game's one way to advertisements. What is asked for before the configuration has come waits for it.</summary>
public sealed partial class AdServer
{
    const string NotInitialized = "AdServerGameConfiguration not initialized!";

    static readonly Vector2 _phoneBanner = new(300, 250), _tabletBanner = new(600, 400);
    static readonly WorldValue<AdServer> _instance = new(() => new());

    /// <summary>"prod", or "test" in a developer's run.</summary>
    public string debugString = "prod";
    public bool isPhone;

    Ad? bannerView, interstitial;
    bool queuedBannerAd;
    AdServerKeyValues? queuedInterstitialAd;

    public static AdServer Instance => _instance.Value;

    public IAdNetwork Network { get; set; } = new NoAdNetwork();
    public AdServerGameConfiguration? AdServerGameConfig { get; private set; }
    public bool Initialized => AdServerGameConfig is not null;
    /// <summary>A banner has loaded, and is hidden until <see cref="ShowBanner"/>.</summary>
    public bool bannerLoaded => bannerView is { IsLoaded: true };
    /// <summary>The statistics that this run adds itself to; none until the configuration has come.</summary>
    public AdServerKeyValues? keyValues { get; private set; }

    public void Initialize(AdServerGameConfiguration? gameConfig)
    {
        AdServerGameConfig = gameConfig;
        // Without a configuration the queue stays as it is, so a later call that brings one can
        // still send it.
        if (gameConfig is null) Log.Info("game config is null");
        else SendQueuedAds();
    }

    public void GetKeyValues()
    {
        // A fresh object, apart from AdServerKeyValues.Instance. LoadValues reads the thresholds
        // from the configuration, so Initialize has to come first.
        keyValues = new();
        keyValues.LoadValues(AdServerGameConfig);
    }

    public void RequestBanner()
    {
        if (AdServerGameConfig is not { } game)
        {
            Log.Info(NotInitialized);
            queuedBannerAd = true;
            return;
        }
        Log.Info($"RequestBanner call. {game.AdUnitId} {game.Promo}");
        // An empty list stops a banner, whereas RequestInterstitial turns away only a null one.
        if (game.KeyValuePairs is null or [])
        {
            Log.Error("key values are empty!");
            return;
        }
        DestroyBanner();
        bannerView = new Ad(AdKind.Banner, game.AdUnitId)
        {
            Size = isPhone ? _phoneBanner : _tabletBanner,
            Extras = Targeting(game, whenNoneIsInstalled: "none"),
            Loaded = HandleOnBannerLoaded,
            Failed = HandleOnAdFailedToLoad,
        };
        Network.Load(bannerView);
    }

    public void RequestInterstitial(AdServerKeyValues? keyValues)
    {
        if (AdServerGameConfig is not { } game)
        {
            Log.Info(NotInitialized);
            // The first statistics to arrive keep the place. However many requests come early, one
            // interstitial is sent.
            queuedInterstitialAd ??= keyValues;
        }
        else if (keyValues is null) Log.Error("AdServerKeyValues are NULL! Not sending ad request.");
        else if (game.KeyValuePairs is null) Log.Error("key values are empty or null!");
        else LoadInterstitial(game, keyValues);
    }

    /// <summary>False when there is none to show.</summary>
    public bool ShowBanner()
    {
        if (bannerLoaded) Network.Show(bannerView!);
        return bannerLoaded;
    }

    public void HideBanner()
    {
        if (bannerView is not null) Network.Hide(bannerView);
    }

    public void ShowInterstitial()
    {
        if (interstitial is { IsLoaded: true }) Network.Show(interstitial);
    }

    public void DestroyBanner() => Destroy(ref bannerView);
    public void DestroyInterstitial() => Destroy(ref interstitial);

    /// <summary>
    /// Takes the field by reference so that it is cleared as well; bannerLoaded is false from then
    /// on, and a second call does nothing.
    /// </summary>
    void Destroy(ref Ad? ad)
    {
        if (ad is not null) Network.Destroy(ad);
        ad = null;
    }

    void SendQueuedAds()
    {
        // The configuration is set by now, so these requests go through instead of queueing again.
        // The queue is emptied after both.
        if (queuedBannerAd) RequestBanner();
        if (queuedInterstitialAd is { } statistics)
        {
            // The thresholds weren't known yet when the advertisement was asked for.
            statistics.LoadValues(AdServerGameConfig);
            RequestInterstitial(statistics);
        }
        queuedBannerAd = false;
        queuedInterstitialAd = null;
    }

    void LoadInterstitial(AdServerGameConfiguration game, AdServerKeyValues played)
    {
        // The bucket is part of the key, and the value is just "true". With time thresholds 0, 10
        // and 30, 12 minutes played gives "timespent_1".
        string[] buckets =
            [$"timespent_{played.getTimeSpent()}", $"timesplayed_{played.getTimesPlayed()}", $"moneyspent_{played.getMoneySpent()}"];
        DestroyInterstitial();
        // The field must be set before Load: a network may answer at once, and the loaded callback
        // shows whatever this field holds.
        interstitial = new Ad(AdKind.Interstitial, game.AdUnitId)
        {
            Extras = [.. Targeting(game, whenNoneIsInstalled: ""), .. buckets.Select(bucket => new AdServerKeyValue(bucket, "true"))],
            Loaded = HandleOnInterstitialLoaded,
        };
        Network.Load(interstitial);
        Log.Info($"RequestInterstitial call. {game.AdUnitId} {game.Promo} {string.Join(' ', buckets)}");
    }

    void HandleOnBannerLoaded(Ad banner)
    {
        // Keeps a banner that has just loaded off the screen until someone calls ShowBanner.
        Network.Hide(banner);
        Log.Info("HandleOnBannerLoaded event received.");
    }

    static void HandleOnAdFailedToLoad(Ad ad, string message) => Log.Info($"HandleOnAdFailedToLoad: {ad.Kind} {message}");

    void HandleOnInterstitialLoaded(Ad ad)
    {
        ShowInterstitial();
        Log.Info("HandleInterstitialOnLoaded even received");
    }
}
