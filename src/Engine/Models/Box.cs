namespace Figwick.Engine;

/// <summary>A brick with round edges and corners. A large rounding makes pillows and heads.</summary>
public sealed class Box : Shape
{
    public float Round { get; init; } = 0.06f;

    internal override object MeshKey => (GetType(), Size, Taper, Round);

    // A ball cut into eight, the pieces moved apart; the gaps are filled by the same strips that join the ball's rings.
    internal override void Build(MeshBuilder mesh)
    {
        Vector3 half = Size / 2, round = Vector3.Min(new(mesh.Rounding(Round)), half), inner = half - round;
        int steps = mesh.Steps(Math.Max(round.X, Math.Max(round.Y, round.Z)), 90);
        int ring = 4 * (steps + 1);
        for (int row = 0; row < 2 * (steps + 1); row++)
        {
            bool isUpper = row > steps;
            float height = (isUpper ? row - 1 : row) * MathF.PI / 2 / steps - MathF.PI / 2;
            (float up, float outward) = MathF.SinCos(height);
            for (int i = 0; i < ring; i++)
            {
                int quarter = i / (steps + 1);
                float angle = (quarter + i % (steps + 1) / (float)steps) * MathF.PI / 2;
                Vector3 normal = new(outward * MathF.Cos(angle), up, outward * MathF.Sin(angle));
                Vector3 corner = inner * new Vector3(quarter is 0 or 3 ? 1 : -1, isUpper ? 1 : -1, quarter < 2 ? 1 : -1);
                mesh.Add(corner + round * normal, Vector3.Normalize(normal / Vector3.Max(round, new(1e-4f))));
            }
            if (row > 0) mesh.Join((row - 1) * ring, row * ring, ring);
        }
        Close(mesh, 0, steps + 1, isTop: false);
        Close(mesh, mesh.Count - ring, steps + 1, isTop: true);
    }

    // The first and the last ring lie in the flat underside and top: four corners, each of several vertices in one place.
    static void Close(MeshBuilder mesh, int first, int quarter, bool isTop)
    {
        (int a, int b, int c, int d) = (first, first + quarter, first + 2 * quarter, first + 3 * quarter);
        if (isTop)
        {
            mesh.Triangle(a, b, c);
            mesh.Triangle(a, c, d);
        }
        else
        {
            mesh.Triangle(a, c, b);
            mesh.Triangle(a, d, c);
        }
    }
}
