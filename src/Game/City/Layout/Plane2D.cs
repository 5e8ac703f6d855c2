namespace Figwick.City;

/// <summary>Lines and outlines on a town's plan. Outlines run counter-clockwise, so their inside is on the left.</summary>
static class Plane2D
{
    const float ShortestSide = 0.2f;

    public static Vector2 Left(Vector2 direction) => new(-direction.Y, direction.X);
    public static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
    public static Vector2 Direction(Vector2 from, Vector2 to) => Vector2.Normalize(to - from);

    /// <summary>The turn about the upright, in degrees, that points an object's z this way.</summary>
    public static float Heading(Vector2 direction) => MathF.Atan2(direction.X, direction.Y) * Maths.ToDegrees;

    public static Vector3 AtHeight(Vector2 point, float height) => new(point.X, height, point.Y);

    public static Vector2 NearestBetween(Vector2 from, Vector2 to, Vector2 point) =>
        Vector2.Lerp(from, to, Math.Clamp(Vector2.Dot(point - from, to - from) / Vector2.DistanceSquared(from, to), 0, 1));

    /// <summary>
    /// Where two endless lines meet: how many times the first direction leads there from the first point. None for parallel lines.
    /// </summary>
    public static float? Meeting(Vector2 a, Vector2 aDirection, Vector2 b, Vector2 bDirection)
    {
        float cross = Cross(aDirection, bDirection);
        return MathF.Abs(cross) > 1e-3f ? Cross(b - a, bDirection) / cross : null;
    }

    public static IEnumerable<(Vector2 From, Vector2 To)> Sides(Vector2[] outline) =>
        outline.Select((corner, i) => (corner, outline[(i + 1) % outline.Length]));

    /// <summary>Below 0 for an outline that runs clockwise.</summary>
    public static float Area(Vector2[] outline) => Sides(outline).Sum(static side => Cross(side.From, side.To)) / 2;

    public static Rect BoxAround(IEnumerable<Vector2> points)
    {
        (Vector2 min, Vector2 max) = (points.Aggregate(Vector2.Min), points.Aggregate(Vector2.Max));
        return Rect.Around((min + max) / 2, max - min);
    }

    /// <summary>Whether the point is inside, and at least so far from every side.</summary>
    public static bool Holds(Vector2[] outline, Vector2 point, float margin = 0)
    {
        bool isInside = false;
        for (int i = 0; i < outline.Length; i++)
        {
            (Vector2 from, Vector2 to) = (outline[i], outline[(i + 1) % outline.Length]);
            if (margin > 0 && Vector2.Distance(NearestBetween(from, to, point), point) < margin) return false;
            // A line from the point to the east crosses an odd number of sides.
            bool spansIt = (from.Y > point.Y) != (to.Y > point.Y);
            if (spansIt && float.Lerp(from.X, to.X, (point.Y - from.Y) / (to.Y - from.Y)) > point.X) isInside = !isInside;
        }
        return isInside;
    }

    public static Vector2[] WithoutStraightCorners(Vector2[] outline) =>
    [
        .. outline.Where((corner, i) =>
            MathF.Abs(Cross(Direction(outline[i > 0 ? i - 1 : ^1], corner), Direction(corner, outline[(i + 1) % outline.Length]))) > 0.02f),
    ];

    public static Vector2[] Inset(Vector2[] outline, float depth) => Inset(outline, (_, _) => depth);

    /// <summary>
    /// Moves each side of an outline inwards by a depth of its own. Sides that shrink to nothing are left out. The result is empty if
    /// nothing is left.
    /// </summary>
    public static Vector2[] Inset(Vector2[] outline, Func<Vector2, Vector2, float> depthOfSide)
    {
        var lines = new List<(Vector2 Point, Vector2 Direction)>();
        foreach ((Vector2 from, Vector2 to) in Sides(outline))
            lines.Add((from + Left(Direction(from, to)) * depthOfSide(from, to), Direction(from, to)));
        while (lines.Count >= 3)
        {
            Vector2[] corners = [.. lines.Select((line, i) => Corner(lines[i > 0 ? i - 1 : ^1], line))];
            float[] lengths = [.. Sides(corners).Select((side, i) => Vector2.Dot(side.To - side.From, lines[i].Direction))];
            if (lengths.Min() > ShortestSide) return corners;
            lines.RemoveAt(Array.IndexOf(lengths, lengths.Min()));
        }
        return [];

        static Vector2 Corner((Vector2 Point, Vector2 Direction) before, (Vector2 Point, Vector2 Direction) line) =>
            line.Point + line.Direction * (Meeting(line.Point, line.Direction, before.Point, before.Direction) ?? 0);
    }
}
