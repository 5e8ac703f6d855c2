namespace Figwick.City;

public sealed class CityEntityStateNPC : CityEntityState;
