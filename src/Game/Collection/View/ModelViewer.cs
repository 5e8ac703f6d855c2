namespace Figwick.Collection;

public sealed class ModelViewer : Component;
