namespace Figwick.Collection;

public sealed class MySquad : Component;
