namespace Figwick.Battle;

public sealed class AccessoriesView : Component;
