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

    /// <summary>The smallest rectangle around what is left of another one.</summary>
    internal Rect Trim(Rect rect)
    {
        (Vector2 point, Vector2 kept) = Line;
        ReadOnlySpan<Vector2> corners = [new(rect.X, rect.Y), new(rect.Right, rect.Y), new(rect.Right, rect.Top), new(rect.X, rect.Top)];
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        for (int i = 0; i < corners.Length; i++)
        {
            Vector2 from = corners[i], to = corners[(i + 1) % corners.Length];
            float inside = Vector2.Dot(from - point, kept), next = Vector2.Dot(to - point, kept);
            if (inside >= 0) (min, max) = (Vector2.Min(min, from), Vector2.Max(max, from));
            if (inside < 0 == next < 0) continue;
            Vector2 crossing = Vector2.Lerp(from, to, inside / (inside - next));
            (min, max) = (Vector2.Min(min, crossing), Vector2.Max(max, crossing));
        }
        return min.X > max.X ? rect with { Width = 0, Height = 0 } : new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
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
