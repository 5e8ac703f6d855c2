namespace Figwick.City;

public class QuestItemDefinition : ItemDefinition;
