namespace Figwick.Collection;

public sealed class CombineScreen : Component;
