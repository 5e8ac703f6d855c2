using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text.RegularExpressions;
using Figwick.Protocol;

namespace Figwick.Server;

/// <summary>What can be chosen when the server is started, and the messages about choices that make no sense.</summary>
static partial class Options
{
    public static readonly string Help = $"""
        Where players of Figwick meet. It needs no options, and listens on port {Paths.Port}.

          --urls "http://*:6000"          another port
          --Data FOLDER                   remembers whose friend code is whose; {KnownPlayers.UsualFolder} unless given
          --ServerName play.example.org   as in the address that players have of it
          --Region NAME                   how games call it in their logs

        With a certificate it also needs these:

          "--Kestrel:Endpoints:All:Url=https://*:{Paths.Port}"
          --Kestrel:Certificates:Default:Path=fullchain.pem
          --Kestrel:Certificates:Default:KeyPath=privkey.pem

        All other settings of the web server that begin with --Kestrel: and --Logging: are understood, too.
        """;

    static readonly string[] _names = ["--urls", "--Data", "--ServerName", "--Region"], _beginnings = ["--Kestrel:", "--Logging:"];

    /// <summary>
    /// What is wrong with the command line; none when all of it is understood. The web server alone would pass over what is misspelt.
    /// </summary>
    public static string? FindMistake(string[] args)
    {
        for (int i = 0; i < args.Length; i++)
        {
            string name = args[i].Split('=')[0];
            if (!IsKnown(name)) return $"There is no option \"{name}\".";
            string value = args[i][name.Length..].TrimStart('=');
            if (name == args[i])
            {
                if (++i == args.Length) return $"The option \"{name}\" needs a value.";
                value = args[i];
            }
            // If the port has letters in it, the web server silently takes the usual one.
            if (IsAddress(name.TrimStart('-')) && !value.Split(';').All(AddressForm().IsMatch))
                return $"An address to listen on looks like \"http://*:{Paths.Port}\".";
        }
        return null;
    }

    /// <summary>
    /// There is an https address, but no certificate. The web server would take a developer's one, which no player's machine trusts.
    /// </summary>
    public static bool LacksCertificate(IConfiguration settings)
    {
        List<KeyValuePair<string, string?>> all = [.. settings.AsEnumerable()];
        return all.Exists(static one => IsAddress(one.Key) && one.Value?.Contains("https://") == true)
            && !all.Exists(static one => IsOneOf(one.Key, "Kestrel:", ":Path") || IsOneOf(one.Key, "Kestrel:", ":Subject"));
    }

    /// <summary>Why the server can't start, in one sentence.</summary>
    public static string Explain(Exception failure) => failure.GetBaseException() switch
    {
        SocketException { SocketErrorCode: SocketError.AddressAlreadyInUse } => "Its port is taken, perhaps by a server that runs already.",
        SocketException { SocketErrorCode: SocketError.AccessDenied } => "Ports below 1024 are only for administrators.",
        SocketException { SocketErrorCode: SocketError.AddressNotAvailable } => "This machine doesn't have the address.",
        FormatException or ArgumentOutOfRangeException => $"An address to listen on looks like \"http://*:{Paths.Port}\".",
        CryptographicException or ArgumentException or NotSupportedException =>
            "The certificate or its key is missing or damaged, or they don't belong together.",
        // The other lines of the message are for developers.
        _ => failure.Message.Split('\n')[0],
    };

    [GeneratedRegex(@"^https?://(\[.+\]|[^:/]+)(:\d+)?/?$")]
    private static partial Regex AddressForm();

    static bool IsAddress(string setting) =>
        setting.Equals("urls", StringComparison.OrdinalIgnoreCase) || IsOneOf(setting, "Kestrel:Endpoints:", ":Url");

    static bool IsOneOf(string setting, string beginning, string end) =>
        setting.StartsWith(beginning, StringComparison.OrdinalIgnoreCase) && setting.EndsWith(end, StringComparison.OrdinalIgnoreCase);

    static bool IsKnown(string name) =>
        _names.Contains(name, StringComparer.OrdinalIgnoreCase)
        || Array.Exists(_beginnings, beginning => name.StartsWith(beginning, StringComparison.OrdinalIgnoreCase));
}
