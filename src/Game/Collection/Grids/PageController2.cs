namespace Figwick.Collection;

public sealed class PageController2 : Component;
