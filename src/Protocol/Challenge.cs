using System.Security.Cryptography;
using System.Text;

namespace Figwick.Protocol;

/// <summary>
/// Bytes that nobody could foresee, and behind them the server's name, if it has one. A game signs nothing that bears another name than
/// the one it has called. Otherwise whoever runs a server could hand its guests the challenge of another one, and go there in their name.
/// </summary>
public static class Challenge
{
    const int UnforeseenBytes = 32;

    public static byte[] Make(string serverName) =>
        [.. RandomNumberGenerator.GetBytes(UnforeseenBytes), .. Encoding.UTF8.GetBytes(serverName)];

    /// <param name="host">Whom the game has called.</param>
    public static bool IsFrom(string host, byte[] challenge) =>
        challenge.Length <= UnforeseenBytes
        || Encoding.UTF8.GetString(challenge.AsSpan(UnforeseenBytes)).Equals(host, StringComparison.OrdinalIgnoreCase);
}
