namespace Figwick.City;

/// <summary>Saves store the numbers.</summary>
public enum CityName { Maravel, Duskeron, Solandria, Any }
