namespace Figwick.Engine;

/// <summary>
/// Darkens what its camera sees behind it. A dark sheet over the finished picture would look alike, but without a graphics card it
/// takes an eighth of a frame; and the soft edges of what is in front, already blended with brighter things, would shine through.
/// </summary>
public sealed class Shade : Component
{
    /// <summary>From 0 to 1, where nothing is left to see.</summary>
    public float Strength { get; set; }

    /// <summary>What is left of the light behind it, and a plane from which places there have a positive distance.</summary>
    internal static (float Light, Plane Before) Of(Camera camera)
    {
        if (camera.Shade is not { } shade || !shade.IsActiveAndEnabled) return (1, default);
        Vector3 view = camera.Object.Forward;
        return (1 - shade.Strength, new(view, -Vector3.Dot(view, shade.Object.Position)));
    }
}
