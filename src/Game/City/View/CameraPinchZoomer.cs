namespace Figwick.City;

public sealed class CameraPinchZoomer : Component;
