namespace Figwick.Battle;

public sealed class AccessorySlot : Component;
