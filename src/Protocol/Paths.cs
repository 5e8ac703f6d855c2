namespace Figwick.Protocol;

/// <summary>Where the server listens, below its address. A player has one line to each.</summary>
public static class Paths
{
    /// <summary>Unless somebody says another.</summary>
    public const int Port = 5077;
    public const string Rooms = "/rooms", Friends = "/friends";
}
