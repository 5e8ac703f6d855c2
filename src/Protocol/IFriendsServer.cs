namespace Figwick.Protocol;

/// <summary>The line to friends: who is there, and private messages.</summary>
public interface IFriendsServer : IServer
{
    Task SetStatus(int status);
    Task Watch(string[] userIds);
    Task Unwatch(string[] userIds);
    /// <summary>The text gets lost when the other player isn't there, or gets too many already.</summary>
    Task SendText(string userId, string text);
    Task SendRecord(string userId, byte[] record);
}

public interface IFriendsListener : IListener
{
    /// <summary>Another game has connected with this player's code, so the server closes this line.</summary>
    Task Replaced();
    /// <summary>The status is 0 for a player who isn't there.</summary>
    Task StatusChanged(string userId, int status);
    Task TextReceived(string sender, string text);
    Task RecordReceived(string sender, byte[] record);
}
