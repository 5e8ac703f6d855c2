namespace Figwick.Protocol;

/// <summary>What a game asks of the server, on either line.</summary>
public interface IServer
{
    /// <summary>The first thing on a line. Nothing else is answered before it but <see cref="Ping"/>.</summary>
    Task Identify(string userId, string nickname);
    Task Ping(double sentAt);
}

/// <summary>What the server tells a game, on either line. All of it arrives in the order in which it happened.</summary>
public interface IListener
{
    Task Welcome(string region);
    /// <param name="sentAt">As the ping had it.</param>
    /// <param name="serverTime">In seconds since the server started.</param>
    /// <param name="roomCount">Rooms in use.</param>
    Task Pong(double sentAt, double serverTime, int roomCount);
}
