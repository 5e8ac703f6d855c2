using Figwick.Protocol;

namespace Figwick.Versus;

/// <summary>Where the server is. Without an address there is no internet for the game.</summary>
public static class ServerAddress
{
    const string Key = "Server";

    /// <summary>Such as "http://192.168.1.20:5077": the player's own server, or else the publisher's.</summary>
    public static string Value => Complete(Remembered is { Length: > 0 } own ? own : PublisherSettings.Instance.serverAddress);

    /// <summary>What the player has named on this machine, for which "192.168.1.20" is enough; empty at first.</summary>
    public static string Remembered { get => Preferences.GetString(Key); set => Preferences.SetString(Key, value); }

    static string Complete(string address)
    {
        address = address.TrimEnd('/');
        if (address.Length == 0 || address.Contains("://")) return address;
        return address.Contains(':') ? $"http://{address}" : $"http://{address}:{Paths.Port}";
    }
}
