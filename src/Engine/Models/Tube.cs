namespace Figwick.Engine;

/// <summary>
/// A round limb along a curve: tails, horns, tentacles, locks of hair, smiles. <c>line="0 0 0 .1, 0 .5 .1 .05"</c> gives
/// x, y, z and radius of each point that it runs through.
/// </summary>
public sealed class Tube : Shape
{
    /// <summary>Rounded ends; each of them reaches beyond the line by its radius.</summary>
    const int CapSteps = 3;

    public ShapeLine Line { get; init; } = ShapeLine.None;

    internal override object MeshKey => (GetType(), Size, Taper, Line);

    internal override void Build(MeshBuilder mesh)
    {
        Vector4[] points = Line.Points;
        float widest = points.Max(p => p.W);
        int sides = mesh.Steps(widest);
        int stepsOfBend = widest > 0.1f ? 6 : 3, perPart = points.Length == 2 ? 1 : mesh.Fewer(stepsOfBend);
        int last = (points.Length - 1) * perPart;
        Vector3 along = Vector3.Normalize(Direction(points, 0));
        Vector3 side = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        for (int i = 0; i <= last; i++)
        {
            float t = i / (float)perPart;
            Vector4 here = On(points, t), slope = Slope(points, t);
            along = Vector3.Normalize(new(slope.X, slope.Y, slope.Z));
            side = Vector3.Normalize(side - along * Vector3.Dot(side, along));
            float narrowing = slope.W / new Vector3(slope.X, slope.Y, slope.Z).Length();
            if (i == 0) AddCap(mesh, here, along, side, sides, -1);
            AddRing(mesh, here.AsVector3(), along, side, sides, here.W, -narrowing);
            if (i == last) AddCap(mesh, here, along, side, sides, 1);
        }
        for (int ring = 1; ring * sides < mesh.Count; ring++) mesh.Join((ring - 1) * sides, ring * sides, sides);
        mesh.Stretch(Size);
    }

    static void AddCap(MeshBuilder mesh, Vector4 end, Vector3 along, Vector3 side, int sides, int direction)
    {
        int steps = mesh.Fewer(CapSteps);
        for (int step = 1; step <= steps; step++)
        {
            float angle = (direction < 0 ? steps + 1 - step : step) * MathF.PI / 2 / steps;
            (float sin, float cos) = MathF.SinCos(angle);
            Vector3 center = end.AsVector3() + along * (direction * sin * end.W);
            AddRing(mesh, center, along, side, sides, cos * end.W, direction * sin / MathF.Max(cos, 1e-3f));
        }
    }

    static void AddRing(MeshBuilder mesh, Vector3 center, Vector3 along, Vector3 side, int sides, float radius, float lean)
    {
        Vector3 other = Vector3.Cross(side, along);
        for (int i = 0; i < sides; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / sides);
            Vector3 outward = side * cos + other * sin;
            mesh.Add(center + outward * radius, Vector3.Normalize(outward + along * lean));
        }
    }

    static Vector3 Direction(Vector4[] points, float t) => Slope(points, t).AsVector3();

    static Vector4 Slope(Vector4[] points, float t)
    {
        const float Small = 0.01f;
        float from = Math.Max(0, t - Small), to = Math.Min(points.Length - 1, t + Small);
        return (On(points, to) - On(points, from)) / (to - from);
    }

    /// <summary>A smooth curve through all points.</summary>
    static Vector4 On(Vector4[] points, float t)
    {
        int i = Math.Clamp((int)t, 0, points.Length - 2);
        float f = t - i;
        Vector4 b = points[i], c = points[i + 1];
        Vector4 a = i > 0 ? points[i - 1] : 2 * b - c, d = i + 2 < points.Length ? points[i + 2] : 2 * c - b;
        return 0.5f * (2 * b + (c - a) * f + (2 * a - 5 * b + 4 * c - d) * (f * f) + (3 * b - a - 3 * c + d) * (f * f * f));
    }
}
