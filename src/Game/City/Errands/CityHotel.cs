namespace Figwick.City;

public sealed class CityHotel : Component;
