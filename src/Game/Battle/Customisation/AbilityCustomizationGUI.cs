namespace Figwick.Battle;

public sealed class AbilityCustomizationGUI : Component;
