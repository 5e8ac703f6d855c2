using System.Runtime.InteropServices;
using Raylib_cs;

namespace Figwick.Engine;

/// <summary>What all shapes of a model have in common, packed as the graphics card reads it; the colour changes from shape to shape.</summary>
struct SolidLook(Material material)
{
    internal uint Color;
    internal readonly uint Flash = material.Flash.Plain;
    internal readonly uint Rim = material.RimColor.WithAlpha(material.Shader == Material.ToonWithRim ? material.Rim : 0).Plain;
    internal readonly bool IsGlassy = material.Color.A < 1;
}

/// <summary>
/// Collects the shapes of all models that a camera sees, already moved to their places, and draws them in two calls: once for
/// the outlines, once for the bodies. One call for each shape would take most of a frame's time.
/// </summary>
sealed class SolidBatch
{
    const int MostVertices = ushort.MaxValue + 1, MostIndices = MostVertices * 6;
    /// <summary>Of the picture's height.</summary>
    const float OutlineWidth = 0.0028f;

    readonly SolidVertex[] _vertices = new SolidVertex[MostVertices];
    readonly ushort[] _indices = new ushort[MostIndices];
    readonly ToonShader _shader = new();
    readonly VertexBuffer _buffer;
    int _vertexCount, _indexCount;

    internal SolidBatch() =>
        _buffer = Gpu.LoadVertices<SolidVertex>(_vertices, _indices, changes: true,
            VertexPart.Vector3, VertexPart.Vector3, VertexPart.Color, VertexPart.Color, VertexPart.Color, VertexPart.Color);

    internal Camera Camera { private get; set; } = null!;

    internal void Add(Mesh mesh, in Matrix4x4 toWorld, in SolidLook look, float ink)
    {
        if (_vertexCount + mesh.Positions.Length > MostVertices || _indexCount + mesh.Indices.Length > MostIndices) Flush();
        var normals = new NormalMatrix(toWorld);
        Span<SolidVertex> vertices = _vertices.AsSpan(_vertexCount, mesh.Positions.Length);
        uint width = (uint)(Math.Clamp(ink, 0, 1) * 255) << 24;
        for (int i = 0; i < vertices.Length; i++)
        {
            ref SolidVertex vertex = ref vertices[i];
            vertex.Position = Vector3.Transform(mesh.Positions[i], toWorld);
            vertex.Normal = Vector3.Normalize(normals.Turn(mesh.Normals[i]));
            vertex.Outward = Pack(Vector3.Normalize(normals.Turn(mesh.Outward[i]))) | width;
            vertex.Color = look.Color;
            vertex.Flash = look.Flash;
            vertex.Rim = look.Rim;
        }
        AddIndices(mesh.Indices, normals.IsMirrored);
        _vertexCount += vertices.Length;
    }

    internal void Flush()
    {
        if (_indexCount == 0) return;
        Gpu.Update<SolidVertex>(_buffer, _vertices.AsSpan(0, _vertexCount), _indices.AsSpan(0, _indexCount));
        _shader.Use(Camera);
        Gpu.Depth(tests: true, writes: true);
        Gpu.Cull(Faces.Back);
        _shader.SetOutline(0);
        Gpu.DrawTriangles(_buffer, _indexCount);
        Gpu.Cull(Faces.Front);
        float width = OutlineWidth * Screen.Height;
        _shader.SetOutline(width - 0.3f);
        Gpu.DrawTriangles(_buffer, _indexCount);
        // Half a pixel of half a line softens the steps at its edge, at a tenth of what multisampling costs without a graphics card.
        Gpu.Depth(tests: true, writes: false);
        _shader.SetOutline(width + 0.3f, 0.45f);
        Gpu.DrawTriangles(_buffer, _indexCount);
        Gpu.Cull(Faces.None);
        _vertexCount = _indexCount = 0;
    }

    void AddIndices(ushort[] indices, bool isMirrored)
    {
        Span<ushort> ours = _indices.AsSpan(_indexCount, indices.Length);
        // A mirrored body shows its triangles from behind, unless they run the other way round.
        int second = isMirrored ? 2 : 1;
        for (int i = 0; i < ours.Length; i += 3)
        {
            ours[i] = (ushort)(indices[i] + _vertexCount);
            ours[i + second] = (ushort)(indices[i + 1] + _vertexCount);
            ours[i + 3 - second] = (ushort)(indices[i + 2] + _vertexCount);
        }
        _indexCount += indices.Length;
    }

    static uint Pack(Vector3 direction)
    {
        Vector3 bytes = direction * 127 + new Vector3(127.5f);
        return (uint)bytes.X | (uint)bytes.Y << 8 | (uint)bytes.Z << 16;
    }
}

[StructLayout(LayoutKind.Sequential)]
struct SolidVertex
{
    internal Vector3 Position, Normal;
    /// <summary>Where an outline goes from here, and how wide it is.</summary>
    internal uint Outward;
    internal uint Color, Flash, Rim;
}
