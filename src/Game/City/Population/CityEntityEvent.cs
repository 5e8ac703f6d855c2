namespace Figwick.City;

/// <summary>A thing in the city that answers a tap.</summary>
public sealed class CityEntityEvent : CityEntity;
