namespace Figwick.Collection;

public sealed class TheLibrary : Component;
