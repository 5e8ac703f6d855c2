namespace Figwick.City;

public sealed class TransformLink : Component;
