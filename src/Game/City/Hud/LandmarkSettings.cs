namespace Figwick.City;

public sealed class LandmarkSettings;
