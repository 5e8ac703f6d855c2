namespace Figwick.Protocol;

/// <summary>Where the server listens, below its address. A player has one line to each.</summary>
public static class Paths
{
    public const string Rooms = "/rooms", Friends = "/friends";
}
