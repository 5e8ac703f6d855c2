using Raylib_cs;

namespace Figwick.Engine;

/// <summary>Collects flat triangles in the order in which they lie on each other, and draws as many at once as it can.</summary>
sealed class FlatBatch
{
    const int MostVertices = ushort.MaxValue + 1, MostIndices = MostVertices * 3 / 2;

    const string VertexCode = """
        #version 330
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec2 uv;
        layout(location = 2) in vec4 color;
        layout(location = 3) in vec4 flash;
        uniform mat4 viewProjection;
        out vec2 at;
        out vec4 tint;
        out vec4 cover;
        void main()
        {
            at = uv;
            tint = color;
            cover = flash;
            gl_Position = vec4(position, 1) * viewProjection;
        }
        """;

    const string FragmentCode = """
        #version 330
        in vec2 at;
        in vec4 tint;
        in vec4 cover;
        uniform sampler2D picture;
        out vec4 result;
        void main()
        {
            // Of two smaller copies the sharper one: thin lines would fade from afar.
            vec4 color = texture(picture, at, -0.5) * tint;
            result = vec4(mix(color.rgb, cover.rgb * color.a, cover.a), color.a);
        }
        """;

    readonly Vertex[] _vertices = new Vertex[MostVertices];
    readonly ushort[] _indices = new ushort[MostIndices];
    readonly ShaderProgram _shader = new(VertexCode, FragmentCode);
    readonly VertexBuffer _buffer;
    readonly List<(Texture Texture, int End)> _runs = [];
    int _vertexCount, _indexCount;
    Texture? _texture;

    internal FlatBatch() =>
        _buffer = Gpu.LoadVertices<Vertex>(
            _vertices, _indices, VertexPart.Vector3, VertexPart.Vector2, VertexPart.Color, VertexPart.Color);

    /// <summary>From what is collected to the graphics card's clip space, for row vectors.</summary>
    internal Matrix4x4 ViewProjection { get; set; }

    internal void AddQuad(Texture texture, in Matrix4x4 toWorld, Rect local, Rect uv, uint color, uint flash)
    {
        Reserve(texture, 4, 6);
        Vector3 corner = Vector3.Transform(new(local.X, local.Y, 0), toWorld);
        var right = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13) * local.Width;
        var up = new Vector3(toWorld.M21, toWorld.M22, toWorld.M23) * local.Height;
        float bottom = uv.Y + uv.Height, far = uv.X + uv.Width;
        Span<Vertex> vertices = _vertices.AsSpan(_vertexCount, 4);
        vertices[0] = new(corner, new(uv.X, bottom), color, flash);
        vertices[1] = new(corner + right, new(far, bottom), color, flash);
        vertices[2] = new(corner + right + up, new(far, uv.Y), color, flash);
        vertices[3] = new(corner + up, new(uv.X, uv.Y), color, flash);
        Span<ushort> indices = _indices.AsSpan(_indexCount, 6);
        var first = (ushort)_vertexCount;
        indices[0] = indices[3] = first;
        indices[1] = (ushort)(first + 1);
        indices[2] = indices[4] = (ushort)(first + 2);
        indices[5] = (ushort)(first + 3);
        _vertexCount += 4;
        _indexCount += 6;
    }

    internal void AddTriangles(Texture texture, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> indices)
    {
        Reserve(texture, vertices.Length, indices.Length);
        vertices.CopyTo(_vertices.AsSpan(_vertexCount));
        Span<ushort> ours = _indices.AsSpan(_indexCount, indices.Length);
        for (int i = 0; i < indices.Length; i++) ours[i] = (ushort)(indices[i] + _vertexCount);
        _vertexCount += vertices.Length;
        _indexCount += indices.Length;
    }

    /// <summary>Everything is sent at once, then drawn texture by texture: sending costs more than drawing.</summary>
    internal void Flush()
    {
        if (_indexCount == 0) return;
        EndRun();
        _shader.Use();
        _shader.Set("viewProjection", ViewProjection);
        Rlgl.ActiveTextureSlot(0);
        Gpu.Update<Vertex>(_buffer, _vertices.AsSpan(0, _vertexCount), _indices.AsSpan(0, _indexCount));
        int start = 0;
        foreach ((Texture texture, int end) in _runs)
        {
            Rlgl.EnableTexture(Gpu.Ready(texture));
            Gpu.DrawTriangles(_buffer, end - start, start);
            start = end;
        }
        _runs.Clear();
        _vertexCount = _indexCount = 0;
        _texture = null;
    }

    void Reserve(Texture texture, int vertices, int indices)
    {
        // Not only when it is sent: a texture may be a photograph, which this batch helps to draw.
        if (!texture.IsOnCard) _ = texture.DrawnPixels;
        if (_vertexCount + vertices > MostVertices || _indexCount + indices > MostIndices) Flush();
        if (ReferenceEquals(texture, _texture)) return;
        EndRun();
        _texture = texture;
    }

    void EndRun()
    {
        if (_texture is not null) _runs.Add((_texture, _indexCount));
    }
}
