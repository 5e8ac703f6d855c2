namespace Figwick.City;

public sealed class CameraFollow : Component;
