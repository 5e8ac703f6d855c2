namespace Figwick.Engine;

/// <summary>A solid body at its true size. Triangles run counter-clockwise seen from outside, with y up and z away.</summary>
sealed class Mesh
{
    internal Mesh(Vector3[] positions, Vector3[] normals, ushort[] indices)
    {
        Positions = positions;
        Normals = normals;
        Indices = indices;
        int[] places = Places(positions);
        Outward = SharedNormals(places, normals);
        Edges = FindEdges(places, indices);
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (Vector3 p in positions) (min, max) = (Vector3.Min(min, p), Vector3.Max(max, p));
        Bounds = new(min, max);
    }

    internal Vector3[] Positions { get; }
    internal Vector3[] Normals { get; }
    /// <summary>Normals that all vertices at one place share, so that an outline pushed along them has no gaps at edges.</summary>
    internal Vector3[] Outward { get; }
    internal ushort[] Indices { get; }
    internal MeshEdge[] Edges { get; }
    internal Bounds Bounds { get; }
    /// <summary>The number of the last release before somebody took it from the <see cref="MeshShelf"/>.</summary>
    internal int LastRelease { get; set; }
    /// <summary>One for each triangle: its product with a point is above 0 on the outside.</summary>
    internal Vector4[] Planes => field ??= FindPlanes();

    /// <summary>Whether a ray meets one of the triangles, within so many lengths of its direction.</summary>
    internal bool IsMetBy(in Ray ray, float longest)
    {
        if (!Bounds.IsEnteredBy(ray, out float distance, out _) || distance > longest) return false;
        for (int i = 0; i < Indices.Length; i += 3)
        {
            Vector3 corner = Positions[Indices[i]];
            Vector3 a = Positions[Indices[i + 1]] - corner, b = Positions[Indices[i + 2]] - corner;
            // The point corner + u * a + v * b lies in the triangle while u and v are at least 0, and 1 at most together.
            Vector3 across = Vector3.Cross(ray.Direction, b);
            float volume = Vector3.Dot(a, across);
            if (volume == 0) continue;
            Vector3 way = ray.Origin - corner, turned = Vector3.Cross(way, a);
            float u = Vector3.Dot(way, across) / volume, v = Vector3.Dot(ray.Direction, turned) / volume;
            float reached = Vector3.Dot(b, turned) / volume;
            if (u >= 0 && v >= 0 && u + v <= 1 && reached >= 0 && reached <= longest) return true;
        }
        return false;
    }

    Vector4[] FindPlanes()
    {
        var planes = new Vector4[Indices.Length / 3];
        for (int i = 0; i < planes.Length; i++)
        {
            Vector3 corner = Positions[Indices[3 * i]];
            Vector3 outward = Vector3.Cross(Positions[Indices[3 * i + 2]] - corner, Positions[Indices[3 * i + 1]] - corner);
            planes[i] = new(outward, -Vector3.Dot(outward, corner));
        }
        return planes;
    }

    /// <summary>For each vertex the first one that is at the same place.</summary>
    static int[] Places(Vector3[] positions)
    {
        const float Grid = 4096;
        var first = new Dictionary<(int, int, int), int>(positions.Length);
        var places = new int[positions.Length];
        for (int i = 0; i < positions.Length; i++)
        {
            Vector3 p = positions[i] * Grid;
            var cell = ((int)MathF.Round(p.X), (int)MathF.Round(p.Y), (int)MathF.Round(p.Z));
            if (!first.TryGetValue(cell, out places[i])) first[cell] = places[i] = i;
        }
        return places;
    }

    static Vector3[] SharedNormals(int[] places, Vector3[] normals)
    {
        var sums = new Vector3[normals.Length];
        for (int i = 0; i < places.Length; i++) sums[places[i]] += normals[i];
        return [.. places.Select((place, i) => sums[place].LengthSquared() > 1e-6f ? Vector3.Normalize(sums[place]) : normals[i])];
    }

    // Few edges meet at a vertex, so a chain for each is searched several times faster than a dictionary of them all.
    static MeshEdge[] FindEdges(int[] places, ushort[] indices)
    {
        var edges = new List<MeshEdge>(indices.Length / 2);
        var chains = new List<(int UpperEnd, int Earlier)>(edges.Capacity);
        var latestAt = new int[places.Length];
        Array.Fill(latestAt, -1);
        for (int i = 0; i < indices.Length; i++)
        {
            short triangle = checked((short)(i / 3));
            int from = places[indices[i]], to = places[indices[i % 3 == 2 ? i - 2 : i + 1]];
            if (from == to) continue;
            (int lower, int upper) = from < to ? (from, to) : (to, from);
            int known = latestAt[lower];
            while (known >= 0 && chains[known].UpperEnd != upper) known = chains[known].Earlier;
            if (known >= 0) edges[known] = edges[known] with { Second = triangle };
            else
            {
                chains.Add((upper, latestAt[lower]));
                latestAt[lower] = edges.Count;
                edges.Add(new((ushort)from, (ushort)to, triangle, -1));
            }
        }
        return [.. edges];
    }
}

/// <summary>Where two triangles meet; an open rim has no second one.</summary>
readonly record struct MeshEdge(ushort From, ushort To, short First, short Second)
{
    /// <summary>Whether only one of its triangles faces the eye.</summary>
    internal bool IsSeen(ReadOnlySpan<bool> isFront) => isFront[First] != (Second >= 0 && isFront[Second]);
}
