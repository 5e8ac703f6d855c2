namespace Figwick.Engine;

/// <summary>
/// Cut out of a thick sheet: stars, bolts, wings, fins, crowns. <c>line="-.5 0, .5 0, 0 .8"</c> gives its corners, either way
/// round; the size stretches them, and its depth is the sheet's thickness.
/// </summary>
public sealed class Plate : Shape
{
    public ShapeLine Line { get; init; } = ShapeLine.None;
    /// <summary>How far corners and edges are rounded.</summary>
    public float Round { get; init; } = 0.03f;

    internal override object MeshKey => (GetType(), Size, Taper, Round, Line);

    internal override void Build(MeshBuilder mesh)
    {
        Vector2[] corners = [.. Line.Points.Select(p => new Vector2(p.X * Size.X, p.Y * Size.Y))];
        Profile outline = Profile.Loop(mesh, CounterClockwise(corners), Round);
        (List<Vector2> rim, List<Vector2> outward) = (outline.Points, outline.Normals);
        float half = Size.Z / 2, bevel = Math.Min(mesh.Rounding(0.7f * Round), half);
        Span<(float Inset, float Z, float Tilt)> rows = [(bevel, half, 1), (0, half - bevel, 0), (0, bevel - half, 0), (bevel, -half, -1)];
        foreach ((float inset, float z, float tilt) in rows)
            for (int i = 0; i < rim.Count; i++)
                mesh.Add(new(rim[i] - outward[i] * inset, z), tilt == 0 ? new(outward[i], 0) : new(0, 0, tilt));
        for (int row = 1; row < rows.Length; row++) mesh.Join((row - 1) * rim.Count, row * rim.Count, rim.Count);
        int front = 3 * rim.Count;
        foreach ((int a, int b, int c) in Triangles([.. rim.Select((point, i) => point - outward[i] * bevel)]))
        {
            mesh.Triangle(front + a, front + b, front + c);
            mesh.Triangle(a, c, b);
        }
    }

    static Vector2[] CounterClockwise(Vector2[] corners)
    {
        float area = 0;
        for (int i = 0; i < corners.Length; i++) area += Cross(corners[i], corners[(i + 1) % corners.Length]);
        if (area < 0) Array.Reverse(corners);
        return corners;
    }

    /// <summary>Cuts off one corner after the other that no other point lies in.</summary>
    static IEnumerable<(int A, int B, int C)> Triangles(List<Vector2> rim)
    {
        List<int> left = [.. Enumerable.Range(0, rim.Count)];
        while (left.Count > 2)
        {
            int ear = Enumerable.Range(0, left.Count).FirstOrDefault(IsEar);
            (int a, int b, int c) = Corner(ear);
            yield return (a, b, c);
            left.RemoveAt(ear);
        }

        (int A, int B, int C) Corner(int i) => (left[(i + left.Count - 1) % left.Count], left[i], left[(i + 1) % left.Count]);

        bool IsEar(int i)
        {
            (int a, int b, int c) = Corner(i);
            return Cross(rim[b] - rim[a], rim[c] - rim[b]) > 0
                && !left.Exists(p => p != a && p != b && p != c && IsInside(rim[p], rim[a], rim[b], rim[c]));
        }
    }

    static bool IsInside(Vector2 p, Vector2 a, Vector2 b, Vector2 c) =>
        Cross(b - a, p - a) >= 0 && Cross(c - b, p - b) >= 0 && Cross(a - c, p - c) >= 0;

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
