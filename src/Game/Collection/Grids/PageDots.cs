namespace Figwick.Collection;

public sealed class PageDots : Component;
