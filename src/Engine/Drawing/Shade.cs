namespace Figwick.Engine;

/// <summary>
/// Darkens what its camera sees behind it. A dark sheet over the finished picture would look alike, but without a graphics card it
/// takes an eighth of a frame; and the soft edges of what is in front, already blended with brighter things, would shine through.
/// </summary>
public sealed class Shade : Component
{
    /// <summary>From 0 to 1, where nothing is left to see.</summary>
    public float Strength { get; set; }

    internal static Dimming Of(Camera camera)
    {
        if (camera.Shade is not { } shade || !shade.IsActiveAndEnabled) return new(1, default);
        Vector3 view = camera.Object.Forward;
        return new(1 - shade.Strength, new(view, -Vector3.Dot(view, shade.Object.Position)));
    }
}

/// <summary>What is left of the light behind a shade, and a plane from which places there have a positive distance.</summary>
readonly record struct Dimming(float Light, Plane Before)
{
    internal float LightAt(Vector3 place) => Light < 1 && Plane.DotCoordinate(Before, place) > 0 ? Light : 1;
}
