namespace Figwick.City;

public enum TapSurfaceType { None, Beach, Water, City }

/// <summary>Says what the ground is made of, for the look and the sound of a tap. Its collider lies on the layer "TapSurface".</summary>
public sealed class TapSurface : Component
{
    public TapSurfaceType surfaceType;
}
