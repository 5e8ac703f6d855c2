namespace Figwick.City;

public sealed class LandmarkIcon : Component;
