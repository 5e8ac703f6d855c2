namespace Figwick.City;

public enum TapSurfaceType { None, Beach, Water, City }

/// <summary>What kind of ground its collider is, for the effect and the sound of a tap.</summary>
public sealed class TapSurface : Component
{
    public TapSurfaceType surfaceType;
}
