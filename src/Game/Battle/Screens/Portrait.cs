namespace Figwick.Battle;

public sealed class Portrait : Component;
