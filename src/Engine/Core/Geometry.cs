namespace Figwick.Engine;

/// <summary>A flat rectangle: lower left corner and size.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public Vector2 Size => new(Width, Height);
    public float Right => X + Width;
    public float Top => Y + Height;

    public static Rect Around(Vector2 center, Vector2 size) => new(center.X - size.X / 2, center.Y - size.Y / 2, size.X, size.Y);
    public bool Contains(Vector2 p) => p.X >= X && p.X <= Right && p.Y >= Y && p.Y <= Top;
}

/// <summary>A box along the world's axes.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) / 2;
    public Vector3 Size => Max - Min;

    public static Bounds Around(Vector3 center, Vector3 size) => new(center - size / 2, center + size / 2);
    public Bounds With(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public bool Touches(Bounds other) => Vector3.LessThanOrEqualAll(Min, other.Max) && Vector3.LessThanOrEqualAll(other.Min, Max);

    /// <summary>A box around the ray's origin is not entered: nobody taps the room that the camera stands in.</summary>
    /// <param name="distance">In lengths of the ray's direction.</param>
    /// <param name="side">0 to 2, for the axis at right angles to the side that the ray enters.</param>
    public bool IsEnteredBy(in Ray ray, out float distance, out int side)
    {
        distance = 0;
        side = 0;
        // Between each pair of sides the ray spends a stretch of its way; where all three overlap it is in the box.
        float enters = float.NegativeInfinity, leaves = float.PositiveInfinity;
        for (int axis = 0; axis < 3; axis++)
        {
            float origin = ray.Origin[axis], direction = ray.Direction[axis];
            if (direction == 0)
            {
                if (origin < Min[axis] || origin > Max[axis]) return false;
                continue;
            }
            float a = (Min[axis] - origin) / direction, b = (Max[axis] - origin) / direction;
            if (Math.Min(a, b) > enters) (enters, side) = (Math.Min(a, b), axis);
            leaves = Math.Min(leaves, Math.Max(a, b));
        }
        if (enters < 0 || enters > leaves) return false;
        distance = enters;
        return true;
    }

    /// <summary>The box around this box after <paramref name="matrix"/> has moved and turned it.</summary>
    internal Bounds Transformed(in Matrix4x4 matrix)
    {
        Vector3 half = Size / 2;
        Vector3 x = Vector3.Abs(Vector3.TransformNormal(new(half.X, 0, 0), matrix));
        Vector3 y = Vector3.Abs(Vector3.TransformNormal(new(0, half.Y, 0), matrix));
        Vector3 z = Vector3.Abs(Vector3.TransformNormal(new(0, 0, half.Z), matrix));
        return Around(Vector3.Transform(Center, matrix), (x + y + z) * 2);
    }
}

public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Negative when the plane lies behind, 0 when the ray runs along it.</summary>
    public float DistanceTo(Plane plane)
    {
        float slope = Vector3.Dot(plane.Normal, Direction);
        return MathF.Abs(slope) < 1e-6f ? 0 : -Plane.DotCoordinate(plane, Origin) / slope;
    }
}
