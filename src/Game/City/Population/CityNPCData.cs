namespace Figwick.City;

/// <summary>When a character is in the city, and what it does there.</summary>
public sealed class CityNPCData;
