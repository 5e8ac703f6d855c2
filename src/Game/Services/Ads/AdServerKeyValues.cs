namespace Figwick.Services;

/// <summary>How much the game was played before this run. Advertisers learn only which bucket each figure falls into.</summary>
public sealed class AdServerKeyValues
{
    const string timespent = "timespent", timesplayed = "timesplayed", moneyspent = "moneyspent";

    static readonly WorldValue<AdServerKeyValues> _instance = new(() => new());

    AdServerGameConfiguration? _thresholds;
    int timespentOld, timesplayedOld, moneyspentOld;
    DateTime startTime;

    public static AdServerKeyValues Instance => _instance.Value;

    public void LoadValues(AdServerGameConfiguration? gameConfig)
    {
        if (gameConfig is null)
        {
            Log.Warning("AdServerGameConfiguration is null!");
            return;
        }
        _thresholds = gameConfig;
        startTime = Time.LocalNow;
        timespentOld = Load(timespent, "minutes timespent");
        timesplayedOld = Load(timesplayed, "timesplayed");
        moneyspentOld = Load(moneyspent, "money spent");
    }

    public string getTimeSpent() => Bucket(timespentOld, _thresholds?.TimeSpentThresholds);
    public string getTimesPlayed() => Bucket(timesplayedOld, _thresholds?.TimesPlayedThresholds);
    public string getMoneySpent() => Bucket(moneyspentOld, _thresholds?.MoneySpentThresholds);

    public void saveTimeSpent() =>
        Save(timespent, timespentOld + (int)Math.Round((Time.LocalNow - startTime).TotalMinutes), "minutes timespent");
    public void saveTimesPlayed() => Save(timesplayed, timesplayedOld + 1, "timesplayed");
    /// <summary>No run adds to it: the game takes no money.</summary>
    public void saveMoneySpent() => Save(moneyspent, moneyspentOld, "money spent");

    /// <summary>The place of the last threshold that the value has reached, 0 if none. Without thresholds, the value itself.</summary>
    static string Bucket(int value, IReadOnlyList<int>? thresholds)
    {
        if (thresholds is null or []) return $"{value}";
        return value <= thresholds[0] ? "0" : $"{thresholds.Skip(1).TakeWhile(threshold => threshold <= value).Count()}";
    }

    static int Load(string key, string what)
    {
        int value = Preferences.GetInt(key);
        if (Preferences.HasKey(key)) Log.Info($"loaded {value} {what}");
        return value;
    }

    static void Save(string key, int total, string what)
    {
        Preferences.SetInt(key, total);
        Log.Info($"saved {total} {what}");
    }
}
