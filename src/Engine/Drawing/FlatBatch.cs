using System.Runtime.InteropServices;
using Raylib_cs;

namespace Figwick.Engine;

/// <summary>
/// Collects flat triangles in the order in which they lie on each other, and draws as many at once as it can: a change of texture costs
/// more than a hundred triangles where no graphics card helps. So triangles join earlier ones of the same texture, unless they touch
/// something that was added in between.
/// </summary>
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
        uniform float light;
        out vec2 at;
        out vec4 tint;
        out vec4 cover;
        void main()
        {
            at = uv;
            tint = vec4(color.rgb * light, color.a);
            cover = vec4(flash.rgb * light, flash.a);
            gl_Position = vec4(position, 1.0) * viewProjection;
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
            // The bias chooses the sharper of two mipmaps: thin lines would fade from afar.
            vec4 color = texture(picture, at, -0.5) * tint;
            result = vec4(mix(color.rgb, cover.rgb * color.a, cover.a), color.a);
        }
        """;

    readonly Vertex[] _vertices = new Vertex[MostVertices];
    readonly ushort[] _indices = new ushort[MostIndices], _ordered = new ushort[MostIndices];
    readonly ShaderProgram _shader = new(VertexCode, FragmentCode);
    readonly VertexBuffer _buffer;
    /// <summary>Each run is drawn at once, with one texture. Its cells are the parts of the picture that it touches.</summary>
    readonly List<(Texture Texture, PictureCells Cells)> _runs = [];
    /// <summary>Which stretches of the indices belong to which run.</summary>
    readonly List<(int Run, int Start, int End)> _pieces = [];
    int _vertexCount, _indexCount;

    internal FlatBatch() =>
        _buffer = Gpu.MakeVertexBuffer<Vertex>(
            VertexAttribute.Vector3, VertexAttribute.Vector2, VertexAttribute.Color, VertexAttribute.Color);

    /// <summary>From what is collected to the graphics card's clip space, for row vectors.</summary>
    internal Matrix4x4 ViewProjection { get; set; }

    /// <summary>How bright everything is that is added from now on: 1 leaves the colours as they are.</summary>
    internal float Light
    {
        get;
        set
        {
            if (field == value) return;
            Flush();
            field = value;
        }
    } = 1;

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
        Take(texture, 4, 6);
    }

    internal void AddTriangles(Texture texture, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> indices)
    {
        Reserve(texture, vertices.Length, indices.Length);
        vertices.CopyTo(_vertices.AsSpan(_vertexCount));
        Span<ushort> ours = _indices.AsSpan(_indexCount, indices.Length);
        for (int i = 0; i < indices.Length; i++) ours[i] = (ushort)(indices[i] + _vertexCount);
        Take(texture, vertices.Length, indices.Length);
    }

    /// <summary>Everything is sent at once, then drawn texture by texture: sending costs more than drawing.</summary>
    internal void Flush()
    {
        if (_indexCount == 0) return;
        _shader.Use();
        _shader.Set("viewProjection", ViewProjection);
        _shader.Set("light", Light);
        Rlgl.ActiveTextureSlot(0);
        _pieces.Sort(static (a, b) => (a.Run, a.Start).CompareTo((b.Run, b.Start)));
        int count = 0;
        foreach ((_, int start, int end) in _pieces)
        {
            _indices.AsSpan(start..end).CopyTo(_ordered.AsSpan(count));
            count += end - start;
        }
        Gpu.Update<Vertex>(_buffer, _vertices.AsSpan(0, _vertexCount), _ordered.AsSpan(0, count));
        for (int run = 0, piece = 0, drawn = 0; run < _runs.Count; run++)
        {
            int length = 0;
            for (; piece < _pieces.Count && _pieces[piece].Run == run; piece++) length += _pieces[piece].End - _pieces[piece].Start;
            Rlgl.EnableTexture(Gpu.Ready(_runs[run].Texture));
            Gpu.DrawTriangles(_buffer, length, drawn);
            drawn += length;
        }
        _runs.Clear();
        _pieces.Clear();
        _vertexCount = _indexCount = 0;
    }

    void Reserve(Texture texture, int vertices, int indices)
    {
        // If this is a photograph that hasn't been taken yet, asking for its pixels takes it, which draws with this very batch. So that
        // happens before anything is added.
        if (!texture.IsOnCard) _ = texture.DrawnPixels;
        if (_vertexCount + vertices > MostVertices || _indexCount + indices > MostIndices) Flush();
    }

    /// <summary>Puts the vertices and indices that have just been written behind the others into a run.</summary>
    void Take(Texture texture, int vertices, int indices)
    {
        var cells = PictureCells.Of(_vertices.AsSpan(_vertexCount, vertices), ViewProjection);
        if (cells.AreNone)
        {
            // The texture is sent all the same, as it may soon come into view.
            Gpu.Ready(texture);
            return;
        }
        int run = FindRun(texture, cells);
        Span<(Texture Texture, PictureCells Cells)> runs = CollectionsMarshal.AsSpan(_runs);
        runs[run].Cells = runs[run].Cells.With(cells);
        int end = _indexCount + indices;
        if (_pieces.Count > 0 && _pieces[^1].Run == run) _pieces[^1] = _pieces[^1] with { End = end };
        else _pieces.Add((run, _indexCount, end));
        _vertexCount += vertices;
        _indexCount = end;
    }

    int FindRun(Texture texture, PictureCells cells)
    {
        for (int run = _runs.Count - 1; run >= 0; run--)
        {
            if (ReferenceEquals(_runs[run].Texture, texture)) return run;
            if (_runs[run].Cells.Touch(cells)) break;
        }
        _runs.Add((texture, default));
        return _runs.Count - 1;
    }
}
