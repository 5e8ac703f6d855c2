using System.Text;

namespace Figwick.Protocol;

/// <summary>What a game asks of the server, on either line.</summary>
public interface IServer
{
    /// <summary>Answers the challenge. Until then the server ignores every other call, except <see cref="Ping"/>.</summary>
    Task Identify(Identity player);
    Task Ping(double sentAt);
}

/// <summary>What the server tells a game, on either line. All of it arrives in the order in which it happened.</summary>
public interface IListener
{
    /// <summary>The first message on a line. The game answers with the signed challenge.</summary>
    /// <param name="challenge"><inheritdoc cref="Protocol.Challenge"/></param>
    Task Challenge(byte[] challenge);
    Task Welcome(string region);
    /// <summary>The player can't come in. Nothing more comes over this line.</summary>
    Task TurnedAway(Refusal reason);
    /// <param name="sentAt">The time that the game sent with its ping.</param>
    /// <param name="serverTime">In seconds since the server started.</param>
    /// <param name="roomCount">Rooms in use.</param>
    Task Pong(double sentAt, double serverTime, int roomCount);
}

public enum Refusal
{
    /// <summary>The player's friend code already belongs to somebody with another key.</summary>
    CodeOfAnother,
    /// <summary>Too many new players come from the same place.</summary>
    TooManyNewcomers,
    /// <summary>The server can't write down new players at the moment.</summary>
    NothingKept,
}

/// <param name="UserId">
/// The friend code. It belongs to whoever came with it first, and is known by their key from then on, until it hasn't been used for months.
/// </param>
/// <param name="Version">Of the game. Different ones never meet in a room: they would fight different battles.</param>
/// <param name="Key">The public point of a key on the curve P-256, x and y.</param>
/// <param name="Signature">Of <see cref="SignedText"/>, with SHA-256.</param>
public sealed record Identity(string UserId, string Nickname, string Version, byte[] Key, byte[] Signature)
{
    public static byte[] SignedText(byte[] challenge, string userId) => [.. challenge, .. Encoding.UTF8.GetBytes(userId)];
}
