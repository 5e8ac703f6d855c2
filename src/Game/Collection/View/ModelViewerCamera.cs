namespace Figwick.Collection;

public sealed class ModelViewerCamera : Component;
