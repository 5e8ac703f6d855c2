namespace Figwick.City;

public sealed class DayNightCard : Component;
