namespace Figwick.Engine;

/// <summary>
/// Cuts a camera's picture along a straight line: its object's local x axis, as another camera shows it. What lies above that
/// line is left to the cameras drawn before. Two cameras with opposite cuts share the screen.
/// </summary>
public sealed class PictureCut : Component
{
    /// <summary>Whose picture is cut.</summary>
    public Camera? Camera { get; init; }
    /// <summary>Sees this object, and whatever marks the line on the screen.</summary>
    public Camera? LineSeenBy { get; init; }

    /// <summary>A point of the line and the direction away from what is left out, in pixels.</summary>
    internal (Vector2 Point, Vector2 Kept) Line
    {
        get
        {
            Vector2 point = Pixel(Object.Position), along = Pixel(Object.Position + Object.Right) - point;
            var kept = new Vector2(along.Y, -along.X);
            Vector2 up = Pixel(Object.Position + Object.Up) - point;
            return (point, Vector2.Normalize(Vector2.Dot(kept, up) > 0 ? -kept : kept));
        }
    }

    protected internal override void OnEnabled()
    {
        if (LineSeenBy) Camera?.Cuts.Add(this);
    }

    protected internal override void OnDisabled() => Camera?.Cuts.Remove(this);

    Vector2 Pixel(Vector3 point)
    {
        Vector3 pixel = LineSeenBy!.WorldToScreen(point);
        return new(pixel.X, pixel.Y);
    }
}
