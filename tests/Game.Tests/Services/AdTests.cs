/*
 * Tests the ad server, its start-up banner, the sample scene and the analytics life cycle against
 * a loopback web server and a recording ad network. The constructor serves a sound configuration,
 * which a test may replace before it calls Start. Start connects the network and the
 * configuration's address and then loads a scene, from where the game acts by itself as time is
 * run. RecordingService answers within the call and keeps what was loaded, shown and heard, and
 * the tests read those lists.
 */
using Figwick.Services;
using Figwick.Ui;

namespace Figwick.Game.Tests.Services;

public sealed class AdTests : ServiceTest
{
    const string Config = "/ads/config";

    readonly RecordingService _service = new();

    public AdTests() => ServeConfig();

    [Theory]
    [InlineData(500, "", 3)]
    [InlineData(200, "", 1)]
    [InlineData(200, "[1,", 1)]
    [InlineData(200, """{"data":{"gameConfigs":null}}""", 1)]
    [InlineData(200, """{"data":{"gameConfigs":[null,{"gameName":"figwick"}]}}""", 1)]
    public void Without_a_sound_configuration_ads_stay_off(int status, string body, int tries)
    {
        // The failures below are logged as errors, which would otherwise fail the test by
        // themselves.
        Game.FailsOnErrors = false;
        Server.Serve(Config, body, status);
        Start();
        for (int asked = 1; asked <= 4; asked++)
        {
            Game.Run(0.4f);
            // Looks once per round of 0.53 seconds. Status 500 gives 1, 2, 3 and again 3 requests,
            // so it is tried three times in all; a bad body under status 200 stays at 1, since
            // asking again would bring the same text.
            Assert.Equal(Math.Min(asked, tries), Game.Requests.Count);
            Game.Run(0.13f);
        }
        Assert.Equal(tries, Log.Lines.Count(line => line.Level == LogLevel.Error));
        Assert.DoesNotContain(Log.Lines, line => line.Level == LogLevel.Exception);
        Assert.Empty(_service.Ads);
    }

    [Theory]
    [InlineData(0, -1, 0, "one,two")]
    [InlineData(59, 1, 0, "one")]
    [InlineData(60, 0, 1, "")]
    [InlineData(299, 5, 1, "one,two")]
    [InlineData(300, 2, 2, "one,two")]
    public void Early_requests_go_out_once_the_configuration_is_there(int minutes, int mostApps, int bucket, string installed)
    {
        ServeConfig(mostApps);
        Preferences.SetInt("timespent", minutes);
        Preferences.SetInt("timesplayed", 37);
        // Nothing is connected yet, so these requests have to wait. Asking twice must not load two
        // ads of a kind.
        for (int i = 0; i < 2; i++)
        {
            AdServer.Instance.RequestBanner();
            AdServer.Instance.RequestInterstitial(AdServerKeyValues.Instance);
        }
        Start();
        Game.Run(1);

        // The last one is the start-up's own, and takes the place of the first.
        Assert.Equal([AdKind.Banner, AdKind.Interstitial, AdKind.Banner], _service.Ads.Select(ad => ad.Kind));
        const string Always = "age=7 app=true plat=phone appmode=prod game=fig installed=";
        // The bucket is the place of the highest threshold reached among 10, 60 and 300, and is 0
        // below the first as well: 59 minutes give 0, 60 and 299 give 1, 300 gives 2. Of the apps,
        // "broken" is left out because asking for it throws, and the rest are cut to mostApps,
        // where -1 sets no limit.
        Assert.Equal($"{Always}{installed} timespent_{bucket}=true timesplayed_37=true moneyspent_0=true", Extras(_service.Ads[1]));
        // The banner was asked for without key values, so it has no counters, and with no app to
        // name it says "none" where the interstitial leaves the value empty.
        Assert.Equal(Always + (mostApps == 0 ? "none" : installed), Extras(_service.Ads[2]));
        // The service shows banners by itself on loading, so the game must have hidden both again;
        // the interstitial alone stays.
        Assert.Equal([_service.Ads[1]], _service.Shown);

        static string Extras(Ad ad) => string.Join(' ', ad.Extras.Select(extra => $"{extra.key}={extra.value}"));
    }

    [Fact]
    public void A_loaded_banner_stands_for_three_seconds_of_the_start_up()
    {
        Start("Init");
        Game.RunUntil(() => _service.Shown.Count > 0, 30);
        double shownAt = Time.Now;
        Assert.Equal((new Vector2(300, 250), true), (_service.Shown[0].Size, _service.Shown[0].IsChildDirected));
        Game.RunUntil(() => _service.Shown.Count == 0);
        const double Fade = 0.25;
        Assert.Equal(3 + Fade, Time.Now - shownAt, tolerance: 0.06);
    }

    [Fact]
    public void Offline_a_loaded_banner_is_passed_by()
    {
        Start("Init");
        Game.RunUntil(() => AdServer.Instance.bannerLoaded);
        Game.HasNetwork = false;
        // Waits for whichever comes first. A banner that is shown after all ends the wait early
        // and fails the next assertion.
        Game.RunUntil(() => _service.Shown.Count > 0 || TitleScreenController.shouldShowTitleScreen, 30);
        Assert.Empty(_service.Shown);
    }

    [Fact]
    public void A_run_is_counted_once_when_it_ends()
    {
        Preferences.SetInt("timespent", 5);
        Start();
        Game.Step();
        // Loading the scene a second time within the run must not count as another play.
        Game.Load("Test/Ads");
        Game.SetDate(Time.LocalNow.AddMinutes(90));
        Restart();
        // 5 minutes from before and 90 from this run make 95. The clock is moved rather than run,
        // and the total is written when Restart ends the run.
        Assert.Equal((95, 1), (Preferences.GetInt("timespent"), Preferences.GetInt("timesplayed")));
    }

    [Fact]
    public void The_samples_show_a_native_picture_the_installed_games_and_a_banner()
    {
        Start();
        Game.Tap("Native");
        Assert.Same(_service.Picture, SceneObject.FindComponent<Poster>()!.Material.MainTexture);
        _service.Ads[^1].ReportFailed("sold out");
        Assert.Equal(1, TimesLogged("HandleCustomNativeAdFailedToLoad: sold out"));
        SchemeStart games = SceneObject.FindComponent<SchemeStart>()!;
        games.openApp("https://games.example.test/");
        games.getPackage("has.one");
        Assert.Equal(("https://games.example.test/", 1), (Game.BrowserPages.Single(), TimesLogged("Has package has.one")));
        Game.Tap("Installed");
        // The service throws for "broken", and the sample must report that as not installed
        // instead of failing.
        Assert.Equal((1, 1), (TimesLogged("has.one got it"), TimesLogged("broken dont got it")));
        Game.Tap("Banner");
        // The banner is still up after six seconds, and must be gone as soon as the sample scene
        // is active again, within one more second.
        Game.Run(6);
        Assert.Single(_service.Shown);
        Game.RunUntil(() => Scenes.ActiveName == "Test/Ads", 1);
        Assert.Empty(_service.Shown);
    }

    [Fact]
    public void Analytics_begin_behind_the_gate_and_hear_of_minimising_after_two_seconds()
    {
        AnalyticsLifecycleController.Service = _service;
        Start(ConsentGate.SceneName);
        Game.Run(3);
        Assert.Equal((0, 0), (_service.Heard.Count, Game.Requests.Count));
        Game.Tap("Accept");
        Game.Minimize(1.5f);
        // 1.5 and 0.6 seconds make 2.1, so a count that ran on after the return would report a
        // pause here. The one pause expected belongs to the second minimising.
        Game.Run(0.6f);
        Game.Minimize();
        Game.Step();
        string context = $"Figwick 1.0.0:{BuildNumberText.Version}";
        Assert.Equal([$"start {context}", "pause", $"resume {context}"], _service.Heard);
    }

    /// <summary>
    /// Network and address must be set before the scene loads, because the game asks for its
    /// configuration once it runs.
    /// </summary>
    void Start(string scene = "Test/Ads")
    {
        AdServer.Instance.Network = _service;
        PublisherSettings.Instance.adConfigAddress = Server.AddressOf(Config);
        Game.Load(scene);
    }

    /// <summary>
    /// Two entries bear this game's name. The first supplies the age and "fig" that the ads carry,
    /// while the second still counts as the installed app "two". Serving again replaces the earlier
    /// page.
    /// </summary>
    void ServeConfig(int mostApps = -1) => Server.Serve(Config, $$"""
        { "data": { "version": 1, "MAXINSTALLEDAPPS": {{mostApps}}, "gameConfigs": [
            { "schemeName": "one", "packageName": "has.one" },
            { "schemeName": "broken", "packageName": "broken" },
            { "gameName": "Figwick", "adUnitId": "unit", "promo": "fig", "packageName": "self",
              "timeSpentThresholds": [10, 60, 300], "keyValuePairs": [{ "key": "age", "value": "7" }] },
            { "gameName": "Figwick", "schemeName": "two", "packageName": "has.two" } ] } }
        """);

    /// <summary>Delivers everything at once, and like real ones shows a banner as soon as it has loaded.</summary>
    sealed class RecordingService : IAdNetwork, IAnalytics
    {
        public List<Ad> Ads { get; } = [];
        public List<Ad> Shown { get; } = [];
        public List<string> Heard { get; } = [];
        public Texture Picture { get; } = new(4, 4);

        public void Load(Ad ad)
        {
            Ads.Add(ad);
            // The banner is shown before the report, because the report runs the game's handler at
            // once and that may hide it. In the other order a banner hidden by the handler would
            // come back.
            if (ad.Kind == AdKind.Banner) Show(ad);
            ad.ReportLoaded(ad.Kind == AdKind.Native ? new(ad.TemplateIds[0], Picture, "Toys!") : null);
        }

        public void Show(Ad ad)
        {
            // Showing an ad twice keeps one entry, so a single Hide is enough to remove it.
            if (!Shown.Contains(ad)) Shown.Add(ad);
        }

        public void Hide(Ad ad) => Shown.Remove(ad);
        public void Destroy(Ad ad) => Hide(ad);
        public bool IsAppInstalled(string packageId) => packageId == "broken" ? throw new IOException() : packageId.StartsWith("has.");

        public void Start(IReadOnlyDictionary<string, string> context) => Heard.Add($"start {context["appname"]} {context["sdkversion"]}");
        public void Resume(IReadOnlyDictionary<string, string> context) =>
            Heard.Add($"resume {context["appname"]} {context["sdkversion"]}");
        public void Pause() => Heard.Add("pause");
    }
}
