using System.Runtime.InteropServices;

namespace Figwick.Engine;

/// <summary>One shape of a still model, and its place in it. Its colour goes by its number among the model's shapes.</summary>
readonly record struct BakedPart(Mesh Mesh, Matrix4x4 Place, int Shape, float Ink);

/// <summary>
/// The shapes of a model that stands still, ready to be sent: the triangles that face the eye, in world space, and their lines.
/// They are kept until the eye has moved round the model by a degree or two, or the model itself has changed.
/// </summary>
sealed class BakedMesh
{
    const float SameView = 0.9997f;

    readonly BakedPart[] _parts;
    readonly List<SolidVertex> _front = [];
    readonly List<OutlineVertex> _lineEnds = [];
    readonly List<ushort> _frontIndices = [], _lineIndices = [];
    /// <summary>From the model to the eye, when it was last faced.</summary>
    Vector3 _view;

    /// <param name="smallest">Parts below this size aren't drawn. They count for its bounds all the same.</param>
    internal BakedMesh(List<BakedPart> parts, float smallest)
    {
        _parts = [.. parts.Where(part => Vector3.GreaterThanOrEqualAny(part.Mesh.Bounds.Size, new(smallest)))];
        for (int i = 0; i < parts.Count; i++)
        {
            Bounds bounds = parts[i].Mesh.Bounds.Transformed(parts[i].Place);
            Bounds = i == 0 ? bounds : Bounds.With(bounds);
        }
    }

    /// <summary>In the model's own space.</summary>
    internal Bounds Bounds { get; }
    internal ReadOnlySpan<SolidVertex> Front => CollectionsMarshal.AsSpan(_front);
    internal ReadOnlySpan<ushort> FrontIndices => CollectionsMarshal.AsSpan(_frontIndices);
    /// <summary>The ends of lines on the body's edge. Each stands for two vertices: itself, and one outside that follows it.</summary>
    internal ReadOnlySpan<OutlineVertex> LineEnds => CollectionsMarshal.AsSpan(_lineEnds);
    internal ReadOnlySpan<ushort> LineIndices => CollectionsMarshal.AsSpan(_lineIndices);

    /// <summary>To be called when colours have changed, or the model has been moved.</summary>
    internal void Forget() => _view = Vector3.Zero;

    /// <param name="eye">A place, or for parallel views a direction with 0 as its last part.</param>
    internal void Face(Vector4 eye, in Matrix4x4 toWorld, ReadOnlySpan<Color> colors)
    {
        Vector3 view = Vector3.Normalize(eye.AsVector3() - Vector3.Transform(Bounds.Center, toWorld) * eye.W);
        if (Vector3.Dot(view, _view) > SameView) return;
        _view = view;
        _front.Clear();
        _frontIndices.Clear();
        _lineEnds.Clear();
        _lineIndices.Clear();
        foreach (BakedPart part in _parts) Add(part with { Place = part.Place * toWorld }, eye, colors[part.Shape]);
    }

    // The eye is taken into the shape's own space, so that what faces away is never moved at all.
    void Add(in BakedPart part, Vector4 eye, Color color)
    {
        if (!Matrix4x4.Invert(part.Place, out Matrix4x4 toLocal)) return;
        Vector4 localEye = Vector4.Transform(eye, toLocal);
        Vector4[] planes = part.Mesh.Planes;
        Span<bool> isFront = stackalloc bool[planes.Length];
        for (int i = 0; i < planes.Length; i++) isFront[i] = Vector4.Dot(planes[i], localEye) > 0;
        var normals = new NormalMatrix(part.Place);
        Span<int> places = stackalloc int[part.Mesh.Positions.Length];
        places.Fill(-1);
        AddFront(part, normals, isFront, places, color.Plain);
        places.Fill(-1);
        AddLines(part, normals, isFront, places, OutlineBatch.LineColor(color, part.Ink), color.Plain);
    }

    /// <param name="places">Where each vertex of the mesh has been put, or -1.</param>
    void AddFront(in BakedPart part, in NormalMatrix normals, ReadOnlySpan<bool> isFront, Span<int> places, uint color)
    {
        Mesh mesh = part.Mesh;
        for (int triangle = 0; triangle < isFront.Length; triangle++)
        {
            if (!isFront[triangle]) continue;
            foreach (ushort vertex in mesh.Indices.AsSpan(3 * triangle, 3))
            {
                if (places[vertex] < 0)
                {
                    places[vertex] = _front.Count;
                    Vector3 position = Vector3.Transform(mesh.Positions[vertex], part.Place);
                    // The surface is marked as fully facing the eye. Otherwise the rim of light that the shader adds would flood whole
                    // walls.
                    _front.Add(new(position, Vector3.Normalize(normals.Turn(mesh.Normals[vertex])), color, facing: 1));
                }
                _frontIndices.Add((ushort)places[vertex]);
            }
        }
    }

    void AddLines(in BakedPart part, in NormalMatrix normals, ReadOnlySpan<bool> isFront, Span<int> places, uint color, uint body)
    {
        foreach (MeshEdge edge in part.Mesh.Edges)
        {
            if (!edge.IsSeen(isFront)) continue;
            if (places[edge.From] < 0) places[edge.From] = AddLineEnd(part, normals, edge.From, color, body);
            if (places[edge.To] < 0) places[edge.To] = AddLineEnd(part, normals, edge.To, color, body);
            (int a, int b) = (places[edge.From], places[edge.To]);
            foreach (int index in (ReadOnlySpan<int>)[a, b, a + 1, b, b + 1, a + 1]) _lineIndices.Add((ushort)index);
        }
    }

    int AddLineEnd(in BakedPart part, in NormalMatrix normals, int vertex, uint color, uint body)
    {
        Vector3 position = Vector3.Transform(part.Mesh.Positions[vertex], part.Place);
        uint outward = OutlineBatch.Packed(normals.Turn(part.Mesh.Outward[vertex]), OutlineBatch.WidthOf(part.Ink));
        _lineEnds.Add(new() { Position = position, Outward = outward, Color = color, Body = body });
        return 2 * (_lineEnds.Count - 1);
    }
}
