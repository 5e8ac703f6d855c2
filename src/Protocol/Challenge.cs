using System.Security.Cryptography;
using System.Text;

namespace Figwick.Protocol;

/// <summary>
/// Random bytes that a game signs to prove who its player is, and behind them the server's name, if it has one. A game doesn't sign a
/// challenge that names another server than the one it has called. Otherwise whoever runs a server could hand its guests the challenge of
/// another server, and log in there in their name.
/// </summary>
public static class Challenge
{
    const int UnforeseenBytes = 32;

    public static byte[] Make(string serverName) =>
        [.. RandomNumberGenerator.GetBytes(UnforeseenBytes), .. Encoding.UTF8.GetBytes(serverName)];

    /// <param name="host">The name of the server that the game has called.</param>
    public static bool IsFrom(string host, byte[] challenge) =>
        challenge.Length <= UnforeseenBytes
        || Encoding.UTF8.GetString(challenge.AsSpan(UnforeseenBytes)).Equals(host, StringComparison.OrdinalIgnoreCase);
}
