namespace Figwick.City;

public class CityEntityState;
