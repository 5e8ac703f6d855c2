namespace Figwick.City;

public sealed class CityQuestItem : Component;
