using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using Raylib_cs;
using SDL;
using SkiaSharp;

namespace Figwick.Engine;

/// <summary>
/// The graphics card, as far as we use it: textures, buffers and drawing states. Works while a window is open, on the
/// thread that opened it. What it makes dies with that window, so each owner of a handle notes the <see cref="Session"/>.
/// </summary>
static unsafe class Gpu
{
    const int RendererName = 0x1F01, SourceFrame = 0x8CA8, Nearest = 0x2600, Colors = 0x4000, Depths = 0x100;
    const int DepthBuffer = 0x8D41, Depth32 = 0x81A7;
    const int Float = 0x1406, UnsignedByte = 0x1401, TenBitsEach = 0x8368, Flat = 0x0DE1, Rgba = 0x1908, Rgba8 = 0x8058;
    const int MagFilter = 0x2800, MinFilter = 0x2801, WrapS = 0x2802, WrapT = 0x2803, LastLevel = 0x813D;
    const int CommandsDone = 0x9117;
    const ulong LongestWait = 1_000_000_000;
    const int Linear = 0x2601, NearestLevel = 0x2701, ClampToEdge = 0x812F, Repeat = 0x2901;

    /// <summary>What drivers that let the processor draw call themselves.</summary>
    static readonly string[] _softwareRenderers =
        ["llvmpipe", "softpipe", "swrast", "Software", "SwiftShader", "Microsoft Basic Render", "GDI Generic"];

    static readonly ConcurrentQueue<(uint Handle, int Session)> _unusedTextures = new();
    static delegate* unmanaged<void> _flush;
    static delegate* unmanaged<int, int, nint> _markPlace;
    static delegate* unmanaged<nint, int, ulong, int> _awaitPlace;
    static delegate* unmanaged<nint, void> _dropPlace;
    /// <summary>In the commands: where the part ends that was started last.</summary>
    static nint _startedUntil;
    static bool _isCard;
    static delegate* unmanaged<int> _takeError;
    static delegate* unmanaged<int, uint, void> _useBuffer;
    static delegate* unmanaged<int, int, int, int, void> _makeRoom;
    static delegate* unmanaged<int, uint, void> _useFrame;
    static delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void> _copyFrame;
    static delegate* unmanaged<int, int, int, int, int, int, void*, void> _readFrame;
    static delegate* unmanaged<int, int, int, void> _setOption;
    static delegate* unmanaged<int, int, int, int, int, int, int, int, nint, void> _loadLevel;

    /// <summary>The number of the open window; a handle of another session means nothing.</summary>
    internal static int Session { get; private set; }

    /// <summary>False when the processor does its work. Ask once a window has its OpenGL context.</summary>
    internal static bool IsGraphicsCard()
    {
        var getText = (delegate* unmanaged<int, nint>)SDL3.SDL_GL_GetProcAddress("glGetString");
        string name = Marshal.PtrToStringUTF8(getText(RendererName)) ?? "";
        return !Array.Exists(_softwareRenderers, known => name.Contains(known, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>Whether the window has several samples of each pixel.</summary>
    internal static bool HasSamples { get; private set; }

    /// <summary>Once the window has its OpenGL context.</summary>
    internal static void BeginSession(int width, int height)
    {
        Session++;
        NativeHeap.KeepPages();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Rlgl.LoadExtensions((delegate* unmanaged<byte*, nint>)&FindFunction);
        Rlgl.GlInit(width, height);
        int samples;
        SDL3.SDL_GL_GetAttribute(SDL_GLAttr.SDL_GL_MULTISAMPLESAMPLES, &samples);
        HasSamples = samples > 1;
        _isCard = IsGraphicsCard();
        _startedUntil = 0;
        _flush = (delegate* unmanaged<void>)SDL3.SDL_GL_GetProcAddress("glFlush");
        _markPlace = (delegate* unmanaged<int, int, nint>)SDL3.SDL_GL_GetProcAddress("glFenceSync");
        _awaitPlace = (delegate* unmanaged<nint, int, ulong, int>)SDL3.SDL_GL_GetProcAddress("glClientWaitSync");
        _dropPlace = (delegate* unmanaged<nint, void>)SDL3.SDL_GL_GetProcAddress("glDeleteSync");
        _takeError = (delegate* unmanaged<int>)SDL3.SDL_GL_GetProcAddress("glGetError");
        _useBuffer = (delegate* unmanaged<int, uint, void>)SDL3.SDL_GL_GetProcAddress("glBindRenderbuffer");
        _makeRoom = (delegate* unmanaged<int, int, int, int, void>)SDL3.SDL_GL_GetProcAddress("glRenderbufferStorage");
        _useFrame = (delegate* unmanaged<int, uint, void>)SDL3.SDL_GL_GetProcAddress("glBindFramebuffer");
        _copyFrame =
            (delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void>)SDL3.SDL_GL_GetProcAddress("glBlitFramebuffer");
        _readFrame = (delegate* unmanaged<int, int, int, int, int, int, void*, void>)SDL3.SDL_GL_GetProcAddress("glReadPixels");
        _setOption = (delegate* unmanaged<int, int, int, void>)SDL3.SDL_GL_GetProcAddress("glTexParameteri");
        _loadLevel = (delegate* unmanaged<int, int, int, int, int, int, int, int, nint, void>)SDL3.SDL_GL_GetProcAddress("glTexImage2D");
    }

    /// <summary>For when all shaders are compiled: some drivers keep ten megabytes ready for more of them.</summary>
    internal static void DropCompiler()
    {
        var drop = (delegate* unmanaged<void>)SDL3.SDL_GL_GetProcAddress("glReleaseShaderCompiler");
        if (drop != null) drop();
    }

    internal static void EndSession() => Rlgl.GlClose();

    [UnmanagedCallersOnly]
    static nint FindFunction(byte* name) => SDL3.SDL_GL_GetProcAddress(name);

    /// <summary>The texture's handle; its pixels are sent first if they are new.</summary>
    internal static uint Ready(Texture texture)
    {
        if (texture.IsOnCard) return texture.Handle;
        Upload(texture);
        return texture.Handle;
    }

    /// <summary>For finalizers too, which run on a thread of their own: it is done before the next frame.</summary>
    internal static void Discard(uint texture, int session) => _unusedTextures.Enqueue((texture, session));

    internal static void DropUnused()
    {
        while (_unusedTextures.TryDequeue(out (uint Handle, int Session) one))
            if (one.Session == Session) Rlgl.UnloadTexture(one.Handle);
    }

    static void Upload(Texture texture)
    {
        texture.IsStale = false;
        if (texture.Session != Session)
        {
            texture.Handle = 0;
            texture.Session = Session;
        }
        void* pixels = texture.DrawnPixels is { } bitmap ? (void*)bitmap.GetPixels() : null;
        if (pixels != null && texture.Pixels!.ColorType != SKColorType.Rgba8888)
            throw new ArgumentException($"Texture {texture.Name} must be Rgba8888");
        if (texture.Handle != 0)
        {
            Rlgl.UpdateTexture(texture.Handle, 0, 0, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, pixels);
            return;
        }
        if (texture.ShrinksWhenDrawn) texture.SmallerCopies = Texture.Halve(texture.Pixels!);
        texture.Handle = texture.SmallerCopies.Length > 0 ? LoadLevels([texture.Pixels!, .. texture.SmallerCopies])
            : LoadTexture(pixels, texture.Width, texture.Height, texture.Repeats);
        texture.ForgetPixels();
    }

    // The levels are announced first, or the driver would make room for one, and move it when the others come.
    static uint LoadLevels(SKBitmap[] levels)
    {
        uint handle = MakeTexture(repeats: false);
        _setOption(Flat, MinFilter, NearestLevel);
        _setOption(Flat, LastLevel, levels.Length - 1);
        foreach ((int level, SKBitmap pixels) in levels.Index()) LoadLevel(level, (void*)pixels.GetPixels(), pixels.Width, pixels.Height);
        return handle;
    }

    internal static uint LoadTexture(void* pixels, int width, int height, bool repeats)
    {
        uint handle = MakeTexture(repeats);
        LoadLevel(0, pixels, width, height);
        return handle;
    }

    /// <summary>
    /// Of a single pixel, for the driver must know the filters before the size: else it makes room for smaller copies, which take a
    /// third more memory. The texture is in use then.
    /// </summary>
    static uint MakeTexture(bool repeats)
    {
        uint handle = Rlgl.LoadTexture(null, 1, 1, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(handle, MinFilter, Linear);
        Rlgl.TextureParameters(handle, MagFilter, Linear);
        Rlgl.TextureParameters(handle, WrapS, repeats ? Repeat : ClampToEdge);
        Rlgl.TextureParameters(handle, WrapT, repeats ? Repeat : ClampToEdge);
        Rlgl.EnableTexture(handle);
        return handle;
    }

    static void LoadLevel(int level, void* pixels, int width, int height) =>
        _loadLevel(Flat, level, Rgba8, width, height, 0, Rgba, UnsignedByte, (nint)pixels);

    /// <summary>
    /// Makes room for so many vertices and indices, which takes no memory until they come, and returns what
    /// <see cref="DrawTriangles"/> takes. Each of <paramref name="parts"/> is one input of the vertex shader, in the order of its
    /// locations.
    /// </summary>
    internal static VertexBuffer MakeVertices<T>(int vertices, int indices, params ReadOnlySpan<VertexPart> parts) where T : unmanaged
    {
        uint array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        uint buffer = Rlgl.LoadVertexBuffer(null, vertices * sizeof(T), dynamic: true);
        int offset = 0;
        for (int i = 0; i < parts.Length; i++)
        {
            (int count, int type, int size) = parts[i] switch
            {
                VertexPart.Color => (4, UnsignedByte, sizeof(uint)),
                VertexPart.Direction => (4, TenBitsEach, sizeof(uint)),
                var floats => ((int)floats, Float, (int)floats * sizeof(float)),
            };
            Rlgl.SetVertexAttribute((uint)i, count, type, normalized: type != Float, sizeof(T), offset);
            Rlgl.EnableVertexAttribute((uint)i);
            offset += size;
        }
        uint elements = Rlgl.LoadVertexBufferElement(null, indices * sizeof(ushort), dynamic: true);
        Rlgl.DisableVertexArray();
        return new(array, buffer, elements);
    }

    /// <summary>Replaces the first vertices and indices of a buffer.</summary>
    internal static void Update<T>(in VertexBuffer buffer, ReadOnlySpan<T> vertices, ReadOnlySpan<ushort> indices) where T : unmanaged
    {
        // The element buffer belongs to the vertex array's state, so the array must be bound while it changes.
        Rlgl.EnableVertexArray(buffer.Array);
        fixed (T* data = vertices) Rlgl.UpdateVertexBuffer(buffer.Vertices, data, vertices.Length * sizeof(T), 0);
        fixed (ushort* data = indices) Rlgl.UpdateVertexBufferElements(buffer.Indices, data, indices.Length * sizeof(ushort), 0);
    }

    /// <summary>With the shader that is in use.</summary>
    internal static void DrawTriangles(in VertexBuffer buffer, int indexCount, int firstIndex = 0)
    {
        Rlgl.EnableVertexArray(buffer.Array);
        Rlgl.DrawVertexArrayElements(firstIndex, indexCount, null);
    }

    /// <summary>As a software renderer's window has them: others couldn't be copied from there.</summary>
    internal static uint LoadFineDepths(int width, int height)
    {
        uint depths = Rlgl.LoadTextureDepth(width, height, useRenderBuffer: true);
        _useBuffer(DepthBuffer, depths);
        _makeRoom(DepthBuffer, Depth32, width, height);
        return depths;
    }

    /// <summary>Both must be equally large. The second one is in use then, and all of it may be drawn into.</summary>
    /// <returns>False if the driver refuses: their depths may be of different kinds.</returns>
    internal static bool CopyFrame(uint from, uint to, int width, int height, bool withDepths = false)
    {
        Rlgl.DisableScissorTest();
        Rlgl.EnableFramebuffer(to);
        _useFrame(SourceFrame, from);
        // What went wrong before isn't asked.
        _takeError();
        _copyFrame(0, 0, width, height, 0, 0, width, height, withDepths ? Colors | Depths : Colors, Nearest);
        bool isCopied = _takeError() == 0;
        Rlgl.EnableFramebuffer(to);
        return isCopied;
    }

    /// <summary>Of the frame in use, from its lowest line on: four bytes a pixel.</summary>
    internal static void ReadFrame(int width, int height, void* pixels) => _readFrame(0, 0, width, height, Rgba, UnsignedByte, pixels);

    /// <summary>
    /// Lets it begin with what it has been told so far, while we think of more. Where no graphics card helps, it would wait for the
    /// end of the frame; and each part fills megabytes until it is drawn, so no more than one waits for its turn.
    /// </summary>
    internal static void Start()
    {
        _flush();
        if (_isCard) return;
        nint started = _markPlace(CommandsDone, 0);
        if (_startedUntil != 0)
        {
            _awaitPlace(_startedUntil, 0, LongestWait);
            _dropPlace(_startedUntil);
        }
        _startedUntil = started;
    }

    /// <summary>
    /// Which faces are left out. Triangles run counter-clockwise seen from outside; mirrored objects swap back and front.
    /// </summary>
    internal static void Cull(Faces faces)
    {
        if (faces == Faces.None)
        {
            Rlgl.DisableBackfaceCulling();
            return;
        }
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(faces == Faces.Front ? 0 : 1);
    }

    internal static void Depth(bool tests, bool writes)
    {
        if (tests) Rlgl.EnableDepthTest(); else Rlgl.DisableDepthTest();
        if (writes) Rlgl.EnableDepthMask(); else Rlgl.DisableDepthMask();
    }
}

enum Faces { None, Back, Front }

/// <summary>
/// An input of a vertex shader: so many floats, or four parts from 0 to 1 in four bytes. A colour has a byte for each; a direction has ten
/// bits for each of the first three.
/// </summary>
enum VertexPart { Vector2 = 2, Vector3, Color, Direction }

readonly record struct VertexBuffer(uint Array, uint Vertices, uint Indices);
