namespace Figwick.Battle;

public sealed class AccessorySelect : Component;
