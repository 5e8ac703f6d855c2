using System.Runtime.InteropServices;

namespace Figwick.Engine;

/// <summary>
/// Collects the shapes of all models that a camera sees, already moved to their places and lit, and draws them in a few calls.
/// Without a graphics card a triangle costs far more to draw than to look at, so each one is sent once: those that face the
/// camera as bodies, the others, pushed out a little, as the outlines behind them.
/// </summary>
sealed class SolidBatch
{
    const int MostVertices = ushort.MaxValue + 1, MostIndices = MostVertices * 6;
    /// <summary>Of the picture's height.</summary>
    const float OutlineWidth = 0.0034f;

    readonly SolidVertex[] _vertices = new SolidVertex[MostVertices];
    readonly ushort[] _front = new ushort[MostIndices], _back = new ushort[MostIndices];
    readonly ToonShader _shader = new();
    readonly VertexBuffer _buffer;
    Camera _camera = null!;
    Vector4 _eye;
    int _vertexCount, _frontCount, _backCount;

    internal SolidBatch() =>
        _buffer = Gpu.LoadVertices<SolidVertex>(_vertices, _front, changes: true, VertexPart.Vector3, VertexPart.Vector4, VertexPart.Color, VertexPart.Color);

    /// <summary>What the next shapes have in common.</summary>
    internal SolidLook Look
    {
        get;
        set
        {
            if (field == value) return;
            Send();
            field = value;
        }
    }

    internal void Begin(Camera camera)
    {
        _camera = camera;
        Vector3 view = camera.Object.Forward;
        _eye = camera.Orthographic || camera.FitsInterface ? new(-view, 0) : new(camera.Object.Position, 1);
    }

    internal void Add(Mesh mesh, in Matrix4x4 toWorld, Color color, float ink)
    {
        if (_vertexCount + mesh.Positions.Length > MostVertices || _frontCount + _backCount + mesh.Indices.Length > MostIndices) Send();
        var normals = new NormalMatrix(toWorld);
        if (normals.IsFlat) return;
        Span<SolidVertex> vertices = _vertices.AsSpan(_vertexCount, mesh.Positions.Length);
        uint packed = color.Plain, width = (uint)(Math.Clamp(ink, 0, 1) * 255) << 24;
        for (int i = 0; i < vertices.Length; i++)
        {
            ref SolidVertex vertex = ref vertices[i];
            Vector3 position = Vector3.Transform(mesh.Positions[i], toWorld);
            Vector3 normal = Vector3.Normalize(normals.Turn(mesh.Normals[i]));
            vertex.Position = position;
            vertex.Normal = new(normal, Vector3.Dot(normal, Vector3.Normalize(ToEye(position))));
            vertex.Outward = Pack(Vector3.Normalize(normals.Turn(mesh.Outward[i]))) | width;
            vertex.Color = packed;
        }
        AddTriangles(mesh.Indices, vertices, normals.IsMirrored);
        _vertexCount += vertices.Length;
    }

    internal void Send()
    {
        if (_vertexCount == 0) return;
        _back.AsSpan(0, _backCount).CopyTo(_front.AsSpan(_frontCount));
        Gpu.Update<SolidVertex>(_buffer, _vertices.AsSpan(0, _vertexCount), _front.AsSpan(0, _frontCount + _backCount));
        _shader.Use(_camera, _eye, Look);
        Gpu.Depth(tests: true, writes: true);
        Gpu.Cull(Faces.Back);
        _shader.DrawBodies();
        Gpu.DrawTriangles(_buffer, _frontCount);
        Gpu.Cull(Faces.Front);
        // Half a pixel more of half a line smooths its edge. Multisampling would treble the time of the whole picture.
        float width = OutlineWidth * Screen.Height;
        _shader.DrawOutlines(width, soft: -0.25f, alpha: 1);
        Gpu.DrawTriangles(_buffer, _backCount, _frontCount);
        Gpu.Depth(tests: true, writes: false);
        _shader.DrawOutlines(width, soft: 0.4f, alpha: 0.5f);
        Gpu.DrawTriangles(_buffer, _backCount, _frontCount);
        Gpu.Cull(Faces.None);
        _vertexCount = _frontCount = _backCount = 0;
    }

    void AddTriangles(ushort[] indices, ReadOnlySpan<SolidVertex> vertices, bool isMirrored)
    {
        // A mirrored body shows its triangles from behind, unless they run the other way round.
        int second = isMirrored ? 2 : 1, third = 3 - second;
        for (int i = 0; i < indices.Length; i += 3)
        {
            int a = indices[i], b = indices[i + second], c = indices[i + third];
            Vector3 corner = vertices[a].Position;
            Vector3 inward = Vector3.Cross(vertices[b].Position - corner, vertices[c].Position - corner);
            bool isFront = Vector3.Dot(inward, ToEye(corner)) < 0;
            ushort[] side = isFront ? _front : _back;
            ref int count = ref isFront ? ref _frontCount : ref _backCount;
            side[count] = (ushort)(a + _vertexCount);
            side[count + 1] = (ushort)(b + _vertexCount);
            side[count + 2] = (ushort)(c + _vertexCount);
            count += 3;
        }
    }

    Vector3 ToEye(Vector3 position) => _eye.AsVector3() - position * _eye.W;

    static uint Pack(Vector3 direction)
    {
        Vector3 bytes = direction * 127 + new Vector3(127.5f);
        return (uint)bytes.X | (uint)bytes.Y << 8 | (uint)bytes.Z << 16;
    }
}

/// <summary>How a material changes the look of all its shapes.</summary>
readonly record struct SolidLook(Color Flash, Color Rim);

[StructLayout(LayoutKind.Sequential)]
struct SolidVertex
{
    internal Vector3 Position;
    /// <summary>Its last part tells how much the surface faces the eye.</summary>
    internal Vector4 Normal;
    /// <summary>Where an outline goes from here, and how wide it is.</summary>
    internal uint Outward;
    internal uint Color;
}
