using Figwick.Protocol;

namespace Figwick.Versus;

/// <summary>Where the server is, as this machine remembers it. Without an address there is no internet for the game.</summary>
public static class ServerAddress
{
    const string Key = "Server";

    /// <summary>Such as "http://192.168.1.20:5077"; empty at first.</summary>
    public static string Value { get => Preferences.GetString(Key); set => Preferences.SetString(Key, value); }

    internal static string Of(string path) => Value.TrimEnd('/') + path;
}
