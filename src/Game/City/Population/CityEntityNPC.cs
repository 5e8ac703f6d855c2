namespace Figwick.City;

public sealed class CityEntityNPC : CityEntity;
