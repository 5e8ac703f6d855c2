namespace Figwick.City;

public sealed class CityButtonEventHelper : Component;
