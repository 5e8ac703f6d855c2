/*
 * Builds the key-value pairs that go out with banner and interstitial requests. Targeting joins
 * the configuration's own pairs with facts about this run and the installed games, which
 * GetInstalledGames looks up and trims to the configured limit.
 */
namespace Figwick.Services;

// What banners and interstitials tell about the game and the machine.
public sealed partial class AdServer
{
    /// <summary>The publisher's games on this machine, by their scheme names.</summary>
    public List<string> GetInstalledGames()
    {
        if (AdServerManager.Instance?.Config is not { } config) return [];
        List<string> games = config.GetSchemeNamesFromPackages(config.GetPackages().Where(CheckURLExists.IsAppInstalled));
        return TrimForMaxAppInstalls(games, config.MaxInstalledApps);
    }

    static List<string> TrimForMaxAppInstalls(List<string> games, int max)
    {
        // With five games, a max of -1 or 5 keeps them all, 2 keeps the first two, and 0 leaves an
        // empty list, which Targeting then reports as whenNoneIsInstalled.
        if (max <= AdServerConfiguration.UNLIMITED_APPS || max >= games.Count) return games;
        Log.Info(max == 0
            ? "Max installed apps 0.  Clear installed apps."
            : $"Trimming installed app list...  count: {games.Count} max: {max}");
        return games[..max];
    }

    List<AdServerKeyValue> Targeting(AdServerGameConfiguration game, string whenNoneIsInstalled)
    {
        string installed = GetInstalledGames() is [_, ..] games ? string.Join(',', games) : whenNoneIsInstalled;
        Log.Info($"Installed apps: {installed}");
        // Both callers turn away a null KeyValuePairs before they get here; a new caller must do
        // the same.
        List<AdServerKeyValue> pairs = [.. game.KeyValuePairs!.Where(pair => pair is not null)];
        foreach (AdServerKeyValue pair in pairs) Log.Info($"key : {pair.key}, value : {pair.value}");
        return
        [
            .. pairs, new("app", "true"), new("plat", isPhone ? "phone" : "tab"), new("appmode", debugString),
            new("game", game.Promo), new("installed", installed),
        ];
    }
}
