using System.Diagnostics.CodeAnalysis;
using System.Net.NetworkInformation;

namespace Figwick.Engine;

/// <summary>
/// How a run of the game reaches the network and the browser. The window brings the browser; a test sees all that goes out.
/// </summary>
sealed class WebAccess
{
    internal Func<bool> HasNetwork { get; set; } = NetworkInterface.GetIsNetworkAvailable;
    internal Action<Uri>? Browser { get; set; }
    internal Action<string, WebRequest>? Requested { get; set; }
}

/// <summary>The only way out of the player's machine. It knows http and https, and nothing else.</summary>
public static class Web
{
    static WebAccess Access => World.Current.Web;

    /// <summary>The machine is on some network. Whether a server can be reached through it, only a request tells.</summary>
    public static bool HasNetwork => Access.HasNetwork();

    /// <summary>Whether it is worth trying that address. An empty one counts as being offline.</summary>
    public static bool CanReach(string address) => address.Length > 0 && HasNetwork;

    public static WebRequest Get(string address)
    {
        var request = new WebRequest(address, HasNetwork);
        Access.Requested?.Invoke(address, request);
        return request;
    }

    /// <summary>Other kinds of address are refused: the system would start a program for them.</summary>
    public static void OpenInBrowser(string address)
    {
        if (TryParse(address, out Uri? uri)) Access.Browser?.Invoke(uri);
        else if (address.Length > 0) Log.Warning($"\"{address}\" is no web address, and isn't opened");
    }

    internal static bool TryParse(string address, [NotNullWhen(true)] out Uri? uri) =>
        Uri.TryCreate(address, UriKind.Absolute, out uri) && uri.Scheme is "http" or "https";
}
