namespace Figwick.Collection;

public sealed class ClassFilter : Component;
