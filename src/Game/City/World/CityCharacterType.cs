namespace Figwick.City;

/// <summary>The heroes that the player can walk the city as.</summary>
[Flags]
public enum CityCharacterType { Dovrel = 1, Pelmot = 2, Vessin = 4, Kolvira = 8, Tarnex = 16 }
