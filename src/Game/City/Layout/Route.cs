namespace Figwick.City;

/// <summary>A point of the plan that one or more streets run through: a crossing, a bend, an end, a place to stop.</summary>
sealed class Corner(Vector2 point)
{
    public Vector2 Point { get; } = point;
    /// <summary>How many roads lead away from it; footpaths don't count.</summary>
    public int Roads { get; set; }
    public PathNode? Node { get; set; }
}

/// <summary>A road from one crossing or bend to the next.</summary>
sealed record Road(District District, Corner From, Corner To);

/// <summary>A street as it has been laid: its ends moved onto the streets that they meet, and its corners in order.</summary>
sealed class Route(Street street, District district)
{
    public Street Street { get; } = street;
    public District District { get; } = district;
    public Vector2[] Points { get; } = [.. street.line.Points];
    public List<(float Distance, Corner Corner)> Corners { get; } = [];

    public bool IsRoad => Street.footpath is null;
    public float Length => Pieces.Sum(static piece => Vector2.Distance(piece.From, piece.To));
    /// <summary>Its straight pieces as they were written.</summary>
    public IEnumerable<(Vector2 From, Vector2 To)> Pieces => Points.Zip(Points.Skip(1));
    /// <summary>From each corner to the next.</summary>
    public IEnumerable<(Corner From, Corner To)> Stretches => Corners.Zip(Corners.Skip(1), static (a, b) => (a.Corner, b.Corner));

    public Vector2 PointAt(float distance) => Follow(distance).Point;
    public Vector2 DirectionAt(float distance) => Follow(distance).Direction;

    public Corner? CornerNear(float distance, float within) => Corners.Find(one => MathF.Abs(one.Distance - distance) < within).Corner;

    public void Insert(float distance, Corner corner) =>
        Corners.Insert(Corners.FindLastIndex(one => one.Distance <= distance) + 1, (distance, corner));

    (Vector2 Point, Vector2 Direction) Follow(float distance)
    {
        int piece = 0;
        for (; piece < Points.Length - 2; piece++)
        {
            float length = Vector2.Distance(Points[piece], Points[piece + 1]);
            if (distance <= length) break;
            distance -= length;
        }
        Vector2 direction = Plane2D.Direction(Points[piece], Points[piece + 1]);
        return (Points[piece] + direction * distance, direction);
    }
}
