namespace Figwick.City;

public sealed class QuestItem : Component;
