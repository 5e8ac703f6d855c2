/*
 * Prepares the AdServer for the run and saves the play statistics at its end. OnStart sets the
 * device kind and run mode, then starts GetConfig, which downloads the publisher's document with a
 * few retries. Initialize parses it, picks the entry that matches GameName, and hands it to the
 * AdServer before asking for a banner and loading the statistics. Quitting triggers
 * SaveStatistics.
 */
using System.Text.Json;

namespace Figwick.Services;

/// <summary>Fetches the publisher's configuration for the <see cref="AdServer"/>, and keeps the statistics when the run ends.</summary>
public sealed class AdServerManager : Component
{
    const int Attempts = 3;
    const float RetrySeconds = 0.5f, LargestPhoneInches = 6.5f;

    static readonly Living<AdServerManager> _instance = new();
    static readonly JsonSerializerOptions _anyCase = new() { PropertyNameCaseInsensitive = true };

    /// <summary>Which of the configuration's entries is this game's.</summary>
    public string GameName = "";

    public static AdServerManager? Instance => _instance.Value;

    public AdServerConfiguration? Config { get; private set; }

    static string ConfigURL => PublisherSettings.Instance.adConfigAddress;

    protected override void OnCreated() => Object.KeepAcrossScenes();

    protected override void OnStart()
    {
        // A second one would count the run twice.
        if (!_instance.Claim(this)) return;
        World.Current.Quitting += SaveStatistics;
        // Device kind and debugString go into every banner request, so they are set before the
        // download that leads to one can start.
        SetPhoneOrTablet();
        AdServer.Instance.debugString = World.Current.Settings.AllowsCheats ? "test" : "prod";
        if (!AdServer.Instance.Initialized && ConfigURL.Length > 0) StartRoutine(GetConfig());
    }

    static float DeviceDiagonalSizeInInches()
    {
        // The diagonal in pixels over the pixels per inch: 1080 by 1920 at a density of 400 gives
        // about 2203 / 400 = 5.5 inches, which counts as a phone.
        float inches = new Vector2(Screen.Width, Screen.Height).Length() / Screen.Density;
        Log.Info($"Getting device inches: {inches}");
        return inches;
    }

    static void SetPhoneOrTablet()
    {
        AdServer.Instance.isPhone = DeviceDiagonalSizeInInches() <= LargestPhoneInches;
        Log.Info(AdServer.Instance.isPhone ? "Phone" : "Tablet");
    }

    static void SaveStatistics()
    {
        // Without a configuration no statistics were loaded, so nothing is written and the stored
        // totals stay as they were.
        if (AdServer.Instance.keyValues is not { } statistics) return;
        statistics.saveTimeSpent();
        statistics.saveTimesPlayed();
        statistics.saveMoneySpent();
    }

    IEnumerator<Wait> GetConfig()
    {
        // Three attempts with two pauses between them: the third failure leaves the loop before
        // the wait.
        for (int attempt = 1; ; attempt++)
        {
            WebRequest request = Web.Get(ConfigURL);
            yield return request;
            if (request.Error is null)
            {
                Log.Info(request.Text);
                Initialize(request.Text);
                yield break;
            }
            Log.Error(request.Error);
            if (attempt == Attempts) break;
            Log.Info("Retrying... ");
            yield return Wait.RealSeconds(RetrySeconds);
        }
        Log.Info("Maximum retries hit.  Cannot retrieve config file.");
    }

    void Initialize(string json)
    {
        if (!TryRead(json)) return;
        // Config can still be null after a successful read, when the document's "data" is a JSON
        // null. That case ends here too.
        if (Config?.GetGameConfigByName(GameName) is not { } entry)
        {
            Log.Error($"The game name \"{GameName}\" of the AdServerManager is missing or matches no entry: ads can't be initialised");
            return;
        }
        AdServer.Instance.Initialize(entry);
        Log.Info("AdServer initialized!");
        AdServer.Instance.RequestBanner();
        // Has to follow AdServer.Initialize: without the entry set there, LoadValues would only
        // warn and load nothing.
        AdServer.Instance.GetKeyValues();
    }

    bool TryRead(string json)
    {
        if (json.Length == 0)
        {
            Log.Error("Web config for AdServer is empty!");
            return false;
        }
        try
        {
            using JsonDocument document = JsonDocument.Parse(json);
            // A missing "data" raises KeyNotFoundException, and a root that isn't an object
            // InvalidOperationException. A null GameConfigs makes its initialiser throw an
            // ArgumentNullException. All are caught below, and Config keeps its earlier value.
            Config = document.RootElement.GetProperty("data").Deserialize<AdServerConfiguration>(_anyCase);
            return true;
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or InvalidOperationException or ArgumentException)
        {
            Log.Error($"Deserialization of AdServerConfiguration failed!: {error.Message}");
            return false;
        }
    }
}
