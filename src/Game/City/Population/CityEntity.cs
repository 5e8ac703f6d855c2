namespace Figwick.City;

public class CityEntity : Component;
