/*
 * Checks each package in the publisher's configuration through CheckURLExists and logs the answer.
 * A check that throws counts as not installed.
 */
namespace Figwick.Services;

/// <summary>Tells the log which of the publisher's games are installed.</summary>
public sealed class SchemeStart : SchemeTest
{
    public static bool IsAppInstalled(string id)
    {
        Log.Info(" ********LaunchOtherApp ");
        bool isInstalled = CheckURLExists.IsAppInstalled(id);
        Log.Info(isInstalled ? $"{id} got it" : $"{id} dont got it");
        return isInstalled;
    }

    public void BeginTest()
    {
        // Without a manager or a loaded configuration the list is empty and nothing is logged.
        foreach (string id in AdServerManager.Instance?.Config?.GetPackages() ?? [])
        {
            if (string.IsNullOrWhiteSpace(id)) continue;
            IsAppInstalled(id);
            Log.Info($"{id} bundle-tested");
        }
    }

    public void getPackage(string text) => Log.Info($"Has package {text}");
}
