namespace Figwick.City;

public sealed class CityMailbox : Component;
