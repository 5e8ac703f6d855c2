namespace Figwick.Protocol;

/// <summary>Where the server listens, below its address. A player has one line to each.</summary>
public static class Paths
{
    /// <summary>The port on which the server listens unless it is told another one.</summary>
    public const int Port = 5077;
    public const string Rooms = "/rooms", Friends = "/friends";
}
