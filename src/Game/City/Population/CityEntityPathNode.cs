namespace Figwick.City;

public sealed class CityEntityPathNode : CityEntity;
