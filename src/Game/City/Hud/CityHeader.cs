namespace Figwick.City;

public sealed class CityHeader : Component;
