namespace Figwick.Engine;

/// <summary>
/// A rounded line and which way its outside is. Mostly one half of a body's cross-section, from the lower end of its axis to the
/// upper one: distances from the axis and heights.
/// </summary>
sealed class Profile(MeshBuilder mesh)
{
    internal List<Vector2> Points { get; } = [];
    internal List<Vector2> Normals { get; } = [];
    internal float LargestRadius => Points.Max(p => p.X);

    /// <summary>Straight lines between corners, each corner rounded as far as its neighbours leave room.</summary>
    internal static Profile Rounded(MeshBuilder mesh, ReadOnlySpan<Vector2> corners, float radius)
    {
        var profile = new Profile(mesh);
        for (int i = 0; i < corners.Length; i++)
        {
            Vector2 here = corners[i];
            Vector2 before = i > 0 ? corners[i - 1] : Beyond(here, corners[1]);
            Vector2 after = i < corners.Length - 1 ? corners[i + 1] : Beyond(here, corners[^2]);
            float room = Math.Min(Room(corners, i, i - 1), Room(corners, i, i + 1));
            profile.AddCorner(before, here, after, mesh.Rounding(radius), room, isStart: i == 0, isEnd: i == corners.Length - 1);
        }
        return profile;
    }

    /// <summary>A closed flat outline, whose corners run counter-clockwise, with each of them rounded.</summary>
    internal static Profile Loop(MeshBuilder mesh, ReadOnlySpan<Vector2> corners, float radius)
    {
        var profile = new Profile(mesh);
        for (int i = 0; i < corners.Length; i++)
        {
            Vector2 here = corners[i], before = corners[i > 0 ? i - 1 : ^1], after = corners[(i + 1) % corners.Length];
            float room = Math.Min(Vector2.Distance(here, before), Vector2.Distance(here, after)) / 2;
            profile.AddCorner(before, here, after, radius, room, isStart: false, isEnd: false);
        }
        return profile;
    }

    /// <summary>Part of a circle, between two angles; -90 is its lowest point.</summary>
    internal static Profile Arc(MeshBuilder mesh, Vector2 center, float radius, float from, float to)
    {
        var profile = new Profile(mesh);
        profile.AddArc(center, radius, from * Maths.ToRadians, to * Maths.ToRadians, outward: 1);
        return profile;
    }

    /// <summary>A tip on the axis is a corner between the line and its mirror image; an open rim just ends.</summary>
    static Vector2 Beyond(Vector2 end, Vector2 neighbour) => end.X == 0 ? neighbour with { X = -neighbour.X } : 2 * end - neighbour;

    /// <summary>A flat underside, a narrow round rim, and a quarter of an ellipse up to the axis.</summary>
    internal static Profile Dome(MeshBuilder mesh, float radius, float height, float rim)
    {
        var profile = new Profile(mesh);
        profile.AddPoint(Vector2.Zero, -MathF.PI / 2);
        profile.AddArc(new(radius - rim, rim), rim, -MathF.PI / 2, 0, outward: 1);
        int steps = mesh.Steps(Math.Max(radius, height), 90);
        for (int i = 1; i <= steps; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.PI / 2 / steps);
            profile.AddPoint(new(radius * cos, rim + (height - rim) * sin), MathF.Atan2(sin * radius, cos * (height - rim)));
        }
        return profile;
    }

    static float Room(ReadOnlySpan<Vector2> corners, int from, int to)
    {
        if (to < 0 || to >= corners.Length) return float.MaxValue;
        float length = Vector2.Distance(corners[from], corners[to]);
        // Flat ends on the axis need no rounding of their own and leave all of the line to the other corner.
        bool isFlatEnd = (to == 0 || to == corners.Length - 1) && corners[to].X == 0 && corners[to].Y == corners[from].Y;
        return isFlatEnd ? length : length / 2;
    }

    void AddCorner(Vector2 before, Vector2 here, Vector2 after, float radius, float room, bool isStart, bool isEnd)
    {
        Vector2 into = Vector2.Normalize(here - before), outOf = Vector2.Normalize(after - here);
        float turn = MathF.Atan2(into.X * outOf.Y - into.Y * outOf.X, Vector2.Dot(into, outOf));
        float startAngle = MathF.Atan2(-into.X, into.Y);
        if (MathF.Abs(turn) < 0.01f)
        {
            AddPoint(here, startAngle);
            return;
        }
        float tangent = MathF.Tan(MathF.Abs(turn) / 2);
        float rounding = Math.Min(radius, room / tangent);
        float outward = MathF.Sign(turn);
        Vector2 center = here - into * rounding * tangent - outward * rounding * Direction(startAngle);
        float from = isStart ? startAngle + turn / 2 : startAngle;
        float to = isEnd ? startAngle + turn / 2 : startAngle + turn;
        AddArc(center, rounding, from, to, outward);
    }

    void AddArc(Vector2 center, float radius, float from, float to, float outward)
    {
        int steps = radius < 1e-4f ? 1 : mesh.Steps(radius, MathF.Abs(to - from) * Maths.ToDegrees);
        for (int i = 0; i <= steps; i++)
        {
            float angle = from + (to - from) * i / steps;
            AddPoint(center + outward * radius * Direction(angle), angle);
        }
    }

    void AddPoint(Vector2 point, float angle)
    {
        Points.Add(point);
        Normals.Add(Direction(angle));
    }

    static Vector2 Direction(float angle) => new(MathF.Cos(angle), MathF.Sin(angle));
}
