namespace Figwick.Services;

public static class CheckURLExists
{
    /// <summary>A check that fails counts as a no: it isn't worth losing the advertisement for.</summary>
    public static bool IsAppInstalled(string packageId)
    {
        try
        {
            return AdServer.Instance.Network.IsAppInstalled(packageId);
        }
        catch (Exception error)
        {
            Log.Info($"exception{error.Message}");
            return false;
        }
    }
}
