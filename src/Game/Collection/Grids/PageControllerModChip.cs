namespace Figwick.Collection;

public sealed class PageControllerModChip : Component;
