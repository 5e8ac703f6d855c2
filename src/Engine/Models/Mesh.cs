namespace Figwick.Engine;

/// <summary>A solid body at its true size. Triangles run counter-clockwise seen from outside, with y up and z away.</summary>
sealed class Mesh
{
    internal Mesh(Vector3[] positions, Vector3[] normals, ushort[] indices)
    {
        (Positions, Normals, Indices) = (positions, normals, indices);
        Outward = Welded(positions, normals);
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (Vector3 p in positions) (min, max) = (Vector3.Min(min, p), Vector3.Max(max, p));
        Bounds = new(min, max);
    }

    internal Vector3[] Positions { get; }
    internal Vector3[] Normals { get; }
    /// <summary>Normals that all vertices at one place share, so that an outline pushed along them has no gaps at edges.</summary>
    internal Vector3[] Outward { get; }
    internal ushort[] Indices { get; }
    internal Bounds Bounds { get; }

    static Vector3[] Welded(Vector3[] positions, Vector3[] normals)
    {
        const float Grid = 4096;
        var sums = new Dictionary<(int, int, int), Vector3>();
        for (int i = 0; i < positions.Length; i++)
        {
            sums.TryGetValue(Cell(positions[i]), out Vector3 sum);
            sums[Cell(positions[i])] = sum + normals[i];
        }
        var outward = new Vector3[positions.Length];
        for (int i = 0; i < positions.Length; i++)
        {
            Vector3 sum = sums[Cell(positions[i])];
            outward[i] = sum.LengthSquared() > 1e-6f ? Vector3.Normalize(sum) : normals[i];
        }
        return outward;

        static (int, int, int) Cell(Vector3 p) =>
            ((int)MathF.Round(p.X * Grid), (int)MathF.Round(p.Y * Grid), (int)MathF.Round(p.Z * Grid));
    }
}
