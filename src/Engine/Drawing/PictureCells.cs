using System.Runtime.Intrinsics;

namespace Figwick.Engine;

/// <summary>Which parts of the picture something may touch, on a grid of 16 columns and 32 rows.</summary>
readonly struct PictureCells(Vector512<ushort> rows)
{
    const int Columns = 16, Rows = 32;

    /// <summary>For each row a bit for each column.</summary>
    readonly Vector512<ushort> _rows = rows;

    /// <param name="viewProjection">For row vectors.</param>
    internal static PictureCells Of(ReadOnlySpan<Vertex> vertices, in Matrix4x4 viewProjection)
    {
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (ref readonly Vertex vertex in vertices)
        {
            var place = Vector4.Transform(vertex.Position, viewProjection);
            // Behind the eye: its triangles may reach anywhere.
            if (place.W <= 0) return new(Vector512<ushort>.AllBitsSet);
            Vector2 point = place.AsVector2() / place.W;
            (low, high) = (Vector2.Min(low, point), Vector2.Max(high, point));
        }
        if (high.X < -1 || low.X > 1 || high.Y < -1 || low.Y > 1) return default;
        int columns = (2 << Cell(high.X, Columns)) - (1 << Cell(low.X, Columns));
        Vector512<ushort> row = Vector512<ushort>.Indices;
        return new(Vector512.Create((ushort)columns)
            & Vector512.GreaterThanOrEqual(row, Vector512.Create((ushort)Cell(low.Y, Rows)))
            & Vector512.LessThanOrEqual(row, Vector512.Create((ushort)Cell(high.Y, Rows))));
    }

    internal bool Touch(PictureCells others) => (_rows & others._rows) != Vector512<ushort>.Zero;

    internal bool AreNone => _rows == Vector512<ushort>.Zero;

    internal PictureCells With(PictureCells others) => new(_rows | others._rows);

    /// <param name="place">-1 to 1 within the picture. What lies beyond counts for its edge.</param>
    static int Cell(float place, int count) => (int)Math.Clamp((place + 1) / 2 * count, 0, count - 1);
}
