using System.Runtime.InteropServices;
using Raylib_cs;

namespace Figwick.Engine;

/// <summary>
/// Collects the shapes of all models that a camera sees, already moved to their places, and draws them in a few calls. Without
/// a graphics card a triangle costs far more to draw than to look at, so only those that face the camera are sent.
/// </summary>
sealed class SolidBatch
{
    const int MostVertices = ushort.MaxValue + 1, MostIndices = MostVertices * 6;
    /// <summary>So many vertices are worth drawing while we prepare the next ones.</summary>
    const int Portion = 8000;
    /// <summary>In pixels a unit. Below each, a simpler mesh strays from the true curve by less than a pixel.</summary>
    const float SmallBelow = 125, TinyBelow = 42, CoarseBelow = 27;
    /// <summary>The height of a usual window in pixels. In a smaller one, models are shown with as much detail as in this one.</summary>
    const float UsualHeight = 960;

    readonly SolidVertex[] _vertices = new SolidVertex[MostVertices];
    readonly ushort[] _indices = new ushort[MostIndices];
    readonly ToonShader _shader = new();
    readonly OutlineBatch _outlines = new();
    readonly VertexBuffer _buffer;
    readonly Action _drawBackdrop;
    Camera _camera = null!;
    Dimming _dimming;
    DepthBuffer _depths = null!;
    /// <summary>A place, or for parallel views a direction with 0 as its last part.</summary>
    Vector4 _eye;
    /// <summary>Faces the view: a place's distance from it is its depth in the picture.</summary>
    Plane _sight;
    /// <summary>How long a unit is at a distance of 1.</summary>
    float _pixelsAtOne;
    /// <summary>The less detail a camera asks for, the earlier it takes simpler meshes.</summary>
    float _smallBelow, _tinyBelow, _coarseBelow;
    Vector4[] _frustumPlanes = new Vector4[Camera.FrustumPlanes + 1];
    /// <summary>The planes of each occluder in view, one occluder after the other.</summary>
    Vector4[] _occluderPlanes = [];
    int _frustumPlaneCount, _occluderPlaneCount, _vertexCount, _indexCount;
    bool[] _isFront = [];

    Span<Vector4> Frustum => _frustumPlanes.AsSpan(0, _frustumPlaneCount);

    /// <param name="drawBackdrop">Draws the sky, unless that has been done.</param>
    internal SolidBatch(Action drawBackdrop)
    {
        _drawBackdrop = drawBackdrop;
        _buffer = Gpu.MakeVertexBuffer<SolidVertex>(VertexAttribute.Vector3, VertexAttribute.Direction, VertexAttribute.Color);
    }

    internal bool IsEmpty => _vertexCount == 0 && _outlines.IsEmpty;

    /// <summary>What the next shapes have in common.</summary>
    internal SolidLook Look
    {
        get;
        set
        {
            if (field == value) return;
            SendBodies();
            field = value;
        }
    }

    internal void Begin(Camera camera, Dimming dimming, DepthBuffer depths)
    {
        _camera = camera;
        _dimming = dimming;
        _depths = depths;
        bool isParallel = camera.Orthographic || camera.FitsInterface;
        _eye = isParallel ? new(-camera.Object.Forward, 0) : new(camera.Object.Position, 1);
        _sight = new(camera.Object.Forward, -Vector3.Dot(camera.Object.Forward, camera.Object.Position));
        _pixelsAtOne = camera.Pixels.Height / 2 / camera.HalfSizeAt(1).Y;
        float leeway = Math.Min(1, camera.Pixels.Height / UsualHeight) / camera.Detail;
        _smallBelow = SmallBelow / camera.Detail;
        _tinyBelow = TinyBelow * leeway;
        _coarseBelow = CoarseBelow * leeway;
        _frustumPlaneCount = Camera.FrustumPlanes + camera.Cuts.Count;
        if (_frustumPlanes.Length < _frustumPlaneCount) _frustumPlanes = new Vector4[_frustumPlaneCount];
        camera.FindFrustum(Frustum);
        FindOccluders();
    }

    void FindOccluders()
    {
        _occluderPlaneCount = 0;
        int most = _camera.Occluders.Count * Occluder.Planes;
        if (_occluderPlanes.Length < most) _occluderPlanes = new Vector4[most];
        foreach (Occluder occluder in _camera.Occluders)
        {
            if (!occluder.IsActiveAndEnabled || !Camera.MayHold(Frustum, occluder.Bounds)) continue;
            occluder.FindPlanes(_eye, _occluderPlanes.AsSpan(_occluderPlaneCount, Occluder.Planes));
            _occluderPlaneCount += Occluder.Planes;
        }
    }

    internal bool HasOccluders => _occluderPlaneCount > 0;

    /// <summary>Whether it lies wholly behind one of the camera's occluders.</summary>
    internal bool IsOccluded(in Bounds bounds)
    {
        for (int i = 0; i < _occluderPlaneCount; i += Occluder.Planes)
            if (Camera.Holds(_occluderPlanes.AsSpan(i, Occluder.Planes), bounds)) return true;
        return false;
    }

    /// <summary>Chooses the detail by how long a unit at this place is on the screen.</summary>
    internal LevelOfDetail DetailAt(in Matrix4x4 toWorld)
    {
        float pixels = PixelsOfUnit(toWorld, toWorld.Translation);
        if (pixels < _tinyBelow) return LevelOfDetail.Tiny;
        return pixels < _smallBelow ? LevelOfDetail.Small : LevelOfDetail.Large;
    }

    /// <summary>Whether a unit at this place is so short on the screen that scenery may be coarse.</summary>
    internal bool ShowsCoarse(in Matrix4x4 toWorld, Vector3 place) => PixelsOfUnit(toWorld, place) < _coarseBelow;

    internal void Add(BakedMesh baked, in Matrix4x4 toWorld, ReadOnlySpan<Color> colors)
    {
        baked.Face(_eye, toWorld, colors);
        MakeRoom(_vertexCount + baked.Front.Length <= MostVertices && _outlines.HasRoomFor(baked));
        baked.Front.CopyTo(_vertices.AsSpan(_vertexCount));
        foreach (ushort index in baked.FrontIndices) _indices[_indexCount++] = (ushort)(index + _vertexCount);
        _vertexCount += baked.Front.Length;
        _outlines.Add(baked, Distance(Vector3.Transform(baked.Bounds.Center, toWorld)), DepthsOf(baked.Bounds, toWorld).Farthest);
    }

    internal void Add(Mesh mesh, in Matrix4x4 toWorld, Color color, float ink)
    {
        var normals = new NormalMatrix(toWorld);
        Bounds bounds = mesh.Bounds.Transformed(toWorld);
        if (normals.IsFlat || !Camera.MayHold(Frustum, bounds) || IsOccluded(bounds)) return;
        MakeRoom(HasRoomFor(mesh));
        Span<SolidVertex> vertices = _vertices.AsSpan(_vertexCount, mesh.Positions.Length);
        uint packed = color.Plain;
        for (int i = 0; i < vertices.Length; i++)
        {
            Vector3 position = Vector3.Transform(mesh.Positions[i], toWorld), normal = Vector3.Normalize(normals.Turn(mesh.Normals[i]));
            vertices[i] = new(position, normal, packed, facing: Vector3.Dot(normal, Vector3.Normalize(ToEye(position))));
        }
        AddFront(mesh.Indices, vertices, normals.IsMirrored);
        _outlines.Add(mesh, vertices, normals, _isFront, color, ink, Look.Flash, Distance(bounds.Center), _sight);
        _vertexCount += vertices.Length;
    }

    /// <summary>Draws all bodies collected so far, and their lines.</summary>
    internal void Send()
    {
        SendBodies();
        SendLines(float.MinValue);
    }

    /// <summary>How deep into the picture the lines reach that aren't drawn yet.</summary>
    internal float LineDepth => _outlines.Depth;

    /// <summary>Draws the lines of those bodies alone that reach deeper than this. The bodies themselves have been drawn.</summary>
    internal void SendLines(float depth)
    {
        if (_outlines.IsEmpty) return;
        _drawBackdrop();
        // The ground comes last and has most of the pixels: they are filled while the lines are prepared.
        if (_outlines.AreMany) Gpu.Flush();
        _depths.Write();
        _outlines.Send(_camera, _eye, _dimming, Look.Opacity, depth);
        _depths.StopWriting();
    }

    void MakeRoom(bool hasEnough)
    {
        if (!hasEnough) Send();
        else if (_vertexCount >= Portion && Look.Opacity == 1)
        {
            SendBodies();
            Gpu.Flush();
        }
    }

    /// <summary>Draws the bodies collected so far, without their lines.</summary>
    internal void SendBodies()
    {
        if (_vertexCount == 0) return;
        Gpu.Update<SolidVertex>(_buffer, _vertices.AsSpan(0, _vertexCount), _indices.AsSpan(0, _indexCount));
        _shader.Use(_camera, Look);
        _depths.Write();
        if (Look.Opacity < 1) DrawGlass();
        else DrawOpaque();
        _vertexCount = _indexCount = 0;
        _depths.StopWriting();
    }

    bool HasRoomFor(Mesh mesh) =>
        _vertexCount + mesh.Positions.Length <= MostVertices && _indexCount + mesh.Indices.Length <= MostIndices
        && _outlines.HasRoomFor(mesh);

    // Without blending, which would read each pixel that is covered.
    void DrawOpaque()
    {
        Rlgl.DisableColorBlend();
        Gpu.DrawTriangles(_buffer, _indexCount);
        Rlgl.EnableColorBlend();
    }

    // The depth goes first, or one would see all the shapes inside a figure of glass.
    void DrawGlass()
    {
        Rlgl.ColorMask(false, false, false, false);
        Gpu.DrawTriangles(_buffer, _indexCount);
        Rlgl.ColorMask(true, true, true, true);
        Gpu.DrawTriangles(_buffer, _indexCount);
    }

    void AddFront(ushort[] indices, ReadOnlySpan<SolidVertex> vertices, bool isMirrored)
    {
        if (_isFront.Length < indices.Length / 3) _isFront = new bool[indices.Length / 3];
        for (int i = 0; i < indices.Length; i += 3)
        {
            int a = indices[i], b = indices[i + 1], c = indices[i + 2];
            Vector3 corner = vertices[a].Position;
            Vector3 inward = Vector3.Cross(vertices[b].Position - corner, vertices[c].Position - corner);
            bool isFront = Vector3.Dot(inward, ToEye(corner)) < 0 != isMirrored;
            _isFront[i / 3] = isFront;
            if (!isFront) continue;
            _indices[_indexCount++] = (ushort)(a + _vertexCount);
            _indices[_indexCount++] = (ushort)(b + _vertexCount);
            _indices[_indexCount++] = (ushort)(c + _vertexCount);
        }
    }

    float PixelsOfUnit(in Matrix4x4 toWorld, Vector3 place) =>
        new Vector3(toWorld.M11, toWorld.M12, toWorld.M13).Length() * _pixelsAtOne / (_eye.W > 0 ? Distance(place) : 1);

    /// <summary>How deep in the picture a box begins and ends.</summary>
    internal (float Nearest, float Farthest) DepthsOf(Bounds box, in Matrix4x4 toWorld)
    {
        Vector3 view = _sight.Normal, half = box.Size / 2;
        float center = Plane.DotCoordinate(_sight, Vector3.Transform(box.Center, toWorld));
        float reach = MathF.Abs(Vector3.Dot(Vector3.TransformNormal(half with { Y = 0, Z = 0 }, toWorld), view))
            + MathF.Abs(Vector3.Dot(Vector3.TransformNormal(half with { X = 0, Z = 0 }, toWorld), view))
            + MathF.Abs(Vector3.Dot(Vector3.TransformNormal(half with { X = 0, Y = 0 }, toWorld), view));
        return (center - reach, center + reach);
    }

    float Distance(Vector3 position)
    {
        Vector3 way = ToEye(position);
        return _eye.W > 0 ? way.Length() : Vector3.Dot(-way, position);
    }

    Vector3 ToEye(Vector3 position) => _eye.AsVector3() - position * _eye.W;
}

enum LevelOfDetail { Tiny, Small, Large }

/// <summary>How a material changes the look of all its shapes.</summary>
readonly record struct SolidLook(Color Flash, Color Rim, float Opacity, float Light);

/// <summary>Small, as a street keeps hundreds of thousands.</summary>
/// <param name="facing">How much the surface faces the eye, from -1 to 1.</param>
[StructLayout(LayoutKind.Sequential)]
readonly struct SolidVertex(Vector3 position, Vector3 normal, uint color, float facing)
{
    internal readonly Vector3 Position = position;
    /// <summary>Ten bits for each part, from -1 to 1.</summary>
    readonly uint _normal = Pack(normal * 511.5f + new Vector3(512));
    /// <summary>In the place of its alpha is how much the surface faces the eye.</summary>
    readonly uint _color = color & 0xFFFFFF | (uint)(facing * 127.5f + 128) << 24;

    static uint Pack(Vector3 parts) => (uint)parts.X | (uint)parts.Y << 10 | (uint)parts.Z << 20;
}
