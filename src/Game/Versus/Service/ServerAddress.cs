using Figwick.Protocol;

namespace Figwick.Versus;

/// <summary>Where the server is, as this machine remembers it. Without an address there is no internet for the game.</summary>
public static class ServerAddress
{
    const string Key = "Server";

    /// <summary>Such as "http://192.168.1.20:5077", for which "192.168.1.20" is enough; empty at first.</summary>
    public static string Value { get => Preferences.GetString(Key); set => Preferences.SetString(Key, Complete(value.TrimEnd('/'))); }

    static string Complete(string address)
    {
        if (address.Length == 0 || address.Contains("://")) return address;
        return address.Contains(':') ? $"http://{address}" : $"http://{address}:{Paths.Port}";
    }
}
