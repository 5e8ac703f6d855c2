namespace Figwick.Battle;

public sealed class AccessoryEquipBar : Component;
