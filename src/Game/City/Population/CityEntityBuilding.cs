namespace Figwick.City;

public sealed class CityEntityBuilding : CityEntity;
