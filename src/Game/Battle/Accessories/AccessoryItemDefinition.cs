namespace Figwick.Battle;

public class AccessoryItemDefinition : ItemDefinition;
