namespace Figwick.City;

public sealed class Landmark : Component;
