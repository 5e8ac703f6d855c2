namespace Figwick.Economy;

public sealed class CityGlint : Component;
