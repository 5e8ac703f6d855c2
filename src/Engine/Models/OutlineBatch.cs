using System.Runtime.InteropServices;

namespace Figwick.Engine;

/// <summary>
/// Dark lines around solid shapes: a strip along every edge between a triangle that faces the camera and one that doesn't. All
/// are equally wide on the screen, near and far. In a window without samples their edges are soft, which costs next to nothing.
/// </summary>
sealed class OutlineBatch
{
    const int MostVertices = ushort.MaxValue + 1, MostIndices = MostVertices * 3;
    /// <summary>So many indices are worth drawing while the next ones are prepared.</summary>
    const int Portion = 30000;
    /// <summary>How wide lines are, as a part of the picture's height.</summary>
    const float Width = 0.0034f;

    static readonly Color _ink = new(0.137f, 0.086f, 0.227f);

    const string VertexCode = """
        #version 330
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec4 outward;
        layout(location = 2) in vec4 color;
        layout(location = 3) in vec4 body;
        uniform mat4 viewProjection;
        uniform vec2 halfPicture;
        uniform vec4 eye;
        uniform float width;
        uniform float depth;
        uniform float softness;
        uniform float light;
        uniform vec4 shade;
        out vec3 inside;
        flat out vec3 paint;
        flat out vec3 beside;
        void main()
        {
            // A little deeper than the body, so that parts which merely touch grow together without a line.
            vec3 behind = position - normalize(eye.xyz - position * eye.w) * depth * outward.w;
            gl_Position = vec4(behind, 1.0) * viewProjection;
            // With samples a line needs no soft edges. Without, its outer one is soft, and on the inner one the body's colour fades into
            // its own, which moves both by half a pixel. A line in front of its body can fade out over that instead.
            bool isInFront = depth < 0.0;
            float line = width * outward.w + (isInFront ? 0.5 : 1.0) * softness;
            vec2 direction = (vec4(outward.xyz * 2.0 - 1.0, 0.0) * viewProjection).xy * halfPicture;
            direction /= max(length(direction), 0.0001);
            float across = mix(isInFront ? -0.3 - 0.5 * softness : 0.0, line, color.a);
            gl_Position.xy += direction * across / halfPicture * gl_Position.w;
            inside = vec3(line - across, isInFront ? across + 0.8 : 1.0, isInFront ? 1.0 : across) + 1.0 - softness;
            float lit = dot(vec4(position, 1.0), shade) > 0.0 ? light : 1.0;
            paint = color.rgb * lit;
            beside = body.rgb * lit;
        }
        """;

    const string FragmentCode = """
        #version 330
        in vec3 inside;
        flat in vec3 paint;
        flat in vec3 beside;
        uniform float opacity;
        out vec4 result;
        void main()
        {
            result = vec4(mix(beside, paint, min(inside.z, 1.0)), 1.0) * min(min(inside.x, inside.y), 1.0) * opacity;
        }
        """;

    readonly OutlineVertex[] _vertices = new OutlineVertex[MostVertices];
    readonly ushort[] _indices = new ushort[MostIndices], _picked = new ushort[MostIndices];
    readonly List<OutlinedBody> _bodies = [];
    readonly ShaderProgram _shader = new(VertexCode, FragmentCode);
    readonly VertexBuffer _buffer;
    int _vertexCount, _indexCount, _uploadedVertices;
    /// <summary>Which vertices of the present mesh already have a place in the strip.</summary>
    int[] _known = [];

    internal OutlineBatch() =>
        _buffer = Gpu.MakeVertexBuffer<OutlineVertex>(
            VertexAttribute.Vector3, VertexAttribute.Color, VertexAttribute.Color, VertexAttribute.Color);

    internal bool HasRoomFor(Mesh mesh) =>
        _vertexCount + 2 * mesh.Positions.Length <= MostVertices && _indexCount + 6 * mesh.Edges.Length <= MostIndices;

    internal void Add(
        Mesh mesh, ReadOnlySpan<SolidVertex> body, in NormalMatrix normals, bool[] isFront, Color color, float ink, Color flash,
        float distance, Plane sight)
    {
        // Flat ground gets no lines: they would cover the flat scenery on it, which is already drawn.
        if (ink == 0 && mesh.Bounds.Size.Y == 0) return;
        int start = _indexCount;
        if (_known.Length < body.Length) _known = new int[body.Length];
        Array.Fill(_known, -1, 0, body.Length);
        // A white figure keeps its lines, or one wouldn't see what happens to it.
        uint inner = Color.Lerp(Color.Lerp(color, _ink, ink), flash, 0.3f * flash.A).WithAlpha(0).Plain;
        uint beside = Color.Lerp(color, flash, flash.A).Plain;
        uint width = WidthOf(ink);
        float depth = float.MinValue;
        foreach (MeshEdge edge in mesh.Edges)
        {
            if (!edge.IsSeen(isFront)) continue;
            int a = Place(edge.From, mesh, body, normals, inner, beside, width);
            int b = Place(edge.To, mesh, body, normals, inner, beside, width);
            depth = Math.Max(depth, Plane.DotCoordinate(sight, body[edge.From].Position));
            ReadOnlySpan<int> strip = [a, b, a + 1, b, b + 1, a + 1];
            foreach (int index in strip) _indices[_indexCount++] = (ushort)index;
        }
        if (_indexCount > start) Note(new(distance, depth, start, _indexCount - start));
    }

    internal bool HasRoomFor(BakedMesh baked) =>
        _vertexCount + 2 * baked.LineEnds.Length <= MostVertices && _indexCount + baked.LineIndices.Length <= MostIndices;

    internal void Add(BakedMesh baked, float distance, float depth)
    {
        Note(new(distance, depth, _indexCount, baked.LineIndices.Length));
        foreach (ushort index in baked.LineIndices) _indices[_indexCount++] = (ushort)(index + _vertexCount);
        foreach (OutlineVertex end in baked.LineEnds) AddEnd(end);
    }

    internal static uint LineColor(Color color, float ink) => Color.Lerp(color, _ink, ink).WithAlpha(0).Plain;

    internal static uint WidthOf(float ink) => (uint)(Math.Clamp(ink, 0, 1) * 255);

    /// <summary>Packs a direction and a width into an <see cref="OutlineVertex.Outward"/>.</summary>
    internal static uint Packed(Vector3 outward, uint width)
    {
        Vector3 bytes = Vector3.Normalize(outward) * 127 + new Vector3(127.5f);
        return (uint)bytes.X | (uint)bytes.Y << 8 | (uint)bytes.Z << 16 | width << 24;
    }

    internal bool IsEmpty => _indexCount == 0;
    /// <summary>There are many lines, and none of them has been sent yet.</summary>
    internal bool AreMany => _indexCount > Portion && _uploadedVertices == 0;

    /// <summary>How deep into the picture the lines reach that aren't sent yet.</summary>
    internal float Depth { get; private set; } = float.MinValue;

    /// <summary>Draws the lines of those bodies alone that reach deeper than <paramref name="depth"/>.</summary>
    internal void Send(Camera camera, Vector4 eye, Dimming dimming, float opacity, float depth)
    {
        int count = Pick(depth);
        // The vertices are sent once, even if the lines are drawn in several parts.
        int newVertices = _uploadedVertices < _vertexCount ? _vertexCount : 0;
        Gpu.Update<OutlineVertex>(_buffer, _vertices.AsSpan(0, newVertices), _picked.AsSpan(0, count));
        _uploadedVertices = _vertexCount;
        _shader.Use();
        _shader.Set("viewProjection", camera.ViewProjection);
        _shader.Set("halfPicture", camera.Pixels.Size / 2);
        _shader.Set("eye", eye);
        _shader.Set("width", Width * camera.OutlineHeight * camera.InkWidth);
        _shader.Set("depth", camera.InkDepth);
        _shader.Set("opacity", opacity);
        _shader.Set("light", dimming.Light);
        _shader.Set("shade", dimming.Before.AsVector4());
        _shader.Set("softness", Gpu.HasSamples && camera.PhotographSize is null ? 0 : 1);
        for (int start = 0; start < count; start += Portion)
        {
            Gpu.DrawTriangles(_buffer, Math.Min(Portion, count - start), start);
            if (count > Portion) Gpu.Flush();
        }
        if (_bodies.Count == 0) _vertexCount = _indexCount = _uploadedVertices = 0;
    }

    void Note(OutlinedBody body)
    {
        _bodies.Add(body);
        Depth = Math.Max(Depth, body.Depth);
    }

    // The farthest first: a line's soft edge leaves no room for another one behind it.
    int Pick(float depth)
    {
        if (_uploadedVertices < _vertexCount) _bodies.Sort(static (a, b) => b.Distance.CompareTo(a.Distance));
        Depth = float.MinValue;
        int picked = 0, left = 0;
        foreach (OutlinedBody body in CollectionsMarshal.AsSpan(_bodies))
        {
            if (body.Depth > depth)
            {
                _indices.AsSpan(body.Start, body.Count).CopyTo(_picked.AsSpan(picked));
                picked += body.Count;
            }
            else
            {
                _bodies[left++] = body;
                Depth = Math.Max(Depth, body.Depth);
            }
        }
        _bodies.RemoveRange(left, _bodies.Count - left);
        return picked;
    }

    /// <summary>Two vertices: one on the body's edge and one, with alpha, that the shader moves out.</summary>
    int Place(int vertex, Mesh mesh, ReadOnlySpan<SolidVertex> body, in NormalMatrix normals, uint color, uint beside, uint width)
    {
        if (_known[vertex] >= 0) return _known[vertex];
        uint outward = Packed(normals.Turn(mesh.Outward[vertex]), width);
        _known[vertex] = _vertexCount;
        AddEnd(new() { Position = body[vertex].Position, Outward = outward, Color = color, Body = beside });
        return _known[vertex];
    }

    void AddEnd(in OutlineVertex end)
    {
        _vertices[_vertexCount++] = end;
        _vertices[_vertexCount++] = end with { Color = end.Color | 0xFF000000 };
    }
}

/// <summary>The distance of a body's middle, how deep into the picture its lines reach, and where their indices are.</summary>
readonly record struct OutlinedBody(float Distance, float Depth, int Start, int Count);

[StructLayout(LayoutKind.Sequential)]
struct OutlineVertex
{
    internal Vector3 Position;
    /// <summary>The direction of its strip, and how wide that is.</summary>
    internal uint Outward;
    /// <summary>Its alpha is 0 on the body's edge and 1 outside.</summary>
    internal uint Color;
    /// <summary>The colour of what it surrounds.</summary>
    internal uint Body;
}
