namespace Figwick.Collection;

public sealed class PageController : Component;
