using System.Net.Sockets;
using System.Security.Cryptography;
using Figwick.Protocol;

namespace Figwick.Server;

/// <summary>What whoever starts the server can say, and what they are told when it makes no sense.</summary>
static class Options
{
    public static readonly string Help = $"""
        Where players of Figwick meet. It needs no options, and listens on port {Paths.Port}.

          --urls http://*:6000            another port
          --Data FOLDER                   remembers whose friend code is whose; {KnownPlayers.UsualFolder} unless given
          --ServerName play.example.org   as in the address that players have of it
          --Region NAME                   how games call it in their logs

        With a certificate it also needs these:

          --Kestrel:Endpoints:All:Url=https://*:{Paths.Port}
          --Kestrel:Certificates:Default:Path=fullchain.pem
          --Kestrel:Certificates:Default:KeyPath=privkey.pem

        All other settings of the web server that begin with --Kestrel: and --Logging: are understood, too.
        """;

    static readonly string[] _names = ["--urls", "--Data", "--ServerName", "--Region"], _beginnings = ["--Kestrel:", "--Logging:"];

    /// <summary>None when all are understood. The web server alone would pass over what is misspelt.</summary>
    public static string? FindMistake(string[] args)
    {
        for (int i = 0; i < args.Length; i++)
        {
            string name = args[i].Split('=')[0];
            if (!IsKnown(name)) return $"There is no option \"{name}\".";
            if (name == args[i] && ++i == args.Length) return $"The option \"{name}\" needs a value.";
        }
        return null;
    }

    /// <summary>In one sentence.</summary>
    public static string Explain(Exception failure) => failure.GetBaseException() switch
    {
        SocketException { SocketErrorCode: SocketError.AddressAlreadyInUse } => "Its port is taken, perhaps by a server that runs already.",
        SocketException { SocketErrorCode: SocketError.AccessDenied } => "Ports below 1024 are only for administrators.",
        SocketException { SocketErrorCode: SocketError.AddressNotAvailable } => "This machine doesn't have the address.",
        FormatException or ArgumentOutOfRangeException => $"An address to listen on looks like \"http://*:{Paths.Port}\".",
        CryptographicException or ArgumentException or NotSupportedException =>
            "The certificate or its key is missing or damaged, or they don't belong together.",
        // Its other lines are for developers.
        _ => failure.Message.Split('\n')[0],
    };

    static bool IsKnown(string name) =>
        _names.Contains(name, StringComparer.OrdinalIgnoreCase)
        || Array.Exists(_beginnings, beginning => name.StartsWith(beginning, StringComparison.OrdinalIgnoreCase));
}
