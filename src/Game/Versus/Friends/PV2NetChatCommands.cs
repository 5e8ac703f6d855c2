namespace Figwick.Versus;

/// <summary>What friends' machines tell each other in a word.</summary>
static class PV2NetChatCommands
{
    internal const string
        FriendRequestAccepted = "FriendRequestAccepted",
        FriendRequestDeclined = "FriendRequestDeclined",
        FriendRequestResponseAcknowledged = "FriendRequestResponseAcknowledged",
        FriendRemoved = "FriendRemoved",
        FriendRemovedAcknowledged = "FriendRemovedAcknowledged",
        BattleRequestAccepted = "BattleRequestAccepted",
        BattleRequestDeclined = "BattleRequestDeclined",
        BattleRequestCanceled = "BattleRequestCanceled";
}
