namespace Figwick.City;

public sealed class CityNPC : Component;
