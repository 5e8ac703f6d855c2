namespace Figwick.City;

public sealed class CityLocationBounds;
