namespace Figwick.City;

public sealed class PathNode : Component;
