namespace Figwick.City;

/// <summary>One step of a route: straight to this node.</summary>
/// <param name="end">None when no way was found.</param>
public sealed class PathConnection(PathNode? end)
{
    public PathNode? end { get; } = end;
}
