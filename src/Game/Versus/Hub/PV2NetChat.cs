namespace Figwick.Versus;

/// <summary>Tells friends what the player is doing.</summary>
public static class PV2NetChat
{
    /// <param name="userStatus">2 for online.</param>
    public static void UpdateUserStatus(int userStatus) { }
    public static void Connect(string playerID) { }
    public static void Disconnect() { }
}
