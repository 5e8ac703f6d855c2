namespace Figwick.City;

public sealed class PathConnection;
