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
    /// <summary>The last word on this line: another game has come with the player's code.</summary>
    Task Replaced();
    /// <summary>0 for whoever isn't there.</summary>
    Task StatusChanged(string userId, int status);
    Task TextReceived(string sender, string text);
    Task RecordReceived(string sender, byte[] record);
}
