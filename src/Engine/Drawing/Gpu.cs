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
    // OpenGL's own names, for what Rlgl has no constant or function of.
    const int Renderer = 0x1F01, SyncGpuCommandsComplete = 0x9117;
    const int ReadFramebuffer = 0x8CA8, Renderbuffer = 0x8D41, DepthComponent32 = 0x81A7, ColorBufferBit = 0x4000, DepthBufferBit = 0x100;
    const int ArrayBuffer = 0x8892, ElementArrayBuffer = 0x8893, StreamDraw = 0x88E0;
    const int Texture2D = 0x0DE1, TextureMaxLevel = 0x813D, Rgba = 0x1908, Rgba8 = 0x8058, UnsignedInt2101010Rev = 0x8368;

    /// <summary>In nanoseconds, for a driver that never answers.</summary>
    const ulong LongestWait = 1_000_000_000;

    /// <summary>What drivers that let the processor draw call themselves.</summary>
    static readonly string[] _softwareRenderers =
        ["llvmpipe", "softpipe", "swrast", "Software", "SwiftShader", "Microsoft Basic Render", "GDI Generic"];

    static readonly ConcurrentQueue<(uint Handle, int Session)> _unusedTextures = new();
    static bool _isCard;
    /// <summary>Comes behind the commands of the last <see cref="Flush"/>.</summary>
    static nint _lastFence;
    static delegate* unmanaged<void> _glFlush;
    static delegate* unmanaged<int, int, nint> _glFenceSync;
    static delegate* unmanaged<nint, int, ulong, int> _glClientWaitSync;
    static delegate* unmanaged<nint, void> _glDeleteSync;
    static delegate* unmanaged<int> _glGetError;
    static delegate* unmanaged<int, uint, void> _glBindRenderbuffer;
    static delegate* unmanaged<int, int, int, int, void> _glRenderbufferStorage;
    static delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void> _glBlitFramebuffer;
    static delegate* unmanaged<int, int, int, int, int, int, void*, void> _glReadPixels;
    static delegate* unmanaged<int, nint, void*, int, void> _glBufferData;
    static delegate* unmanaged<int, int, int, void> _glTexParameteri;
    static delegate* unmanaged<int, int, int, int, int, int, int, int, nint, void> _glTexImage2D;

    /// <summary>The number of the open window; a handle of another session means nothing.</summary>
    internal static int Session { get; private set; }

    /// <summary>False when the processor does its work. Ask once a window has its OpenGL context.</summary>
    internal static bool IsGraphicsCard()
    {
        var glGetString = (delegate* unmanaged<int, nint>)SDL3.SDL_GL_GetProcAddress("glGetString");
        string name = Marshal.PtrToStringUTF8(glGetString(Renderer)) ?? "";
        return !Array.Exists(_softwareRenderers, known => name.Contains(known, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>Whether the window has several samples of each pixel.</summary>
    internal static bool HasSamples { get; private set; }

    /// <summary>Once the window has its OpenGL context.</summary>
    internal static void BeginSession(int width, int height)
    {
        Session++;
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Rlgl.LoadExtensions((delegate* unmanaged<byte*, nint>)&FindFunction);
        Rlgl.GlInit(width, height);
        int samples;
        SDL3.SDL_GL_GetAttribute(SDL_GLAttr.SDL_GL_MULTISAMPLESAMPLES, &samples);
        HasSamples = samples > 1;
        _isCard = IsGraphicsCard();
        _lastFence = 0;
        _glFlush = (delegate* unmanaged<void>)SDL3.SDL_GL_GetProcAddress("glFlush");
        _glFenceSync = (delegate* unmanaged<int, int, nint>)SDL3.SDL_GL_GetProcAddress("glFenceSync");
        _glClientWaitSync = (delegate* unmanaged<nint, int, ulong, int>)SDL3.SDL_GL_GetProcAddress("glClientWaitSync");
        _glDeleteSync = (delegate* unmanaged<nint, void>)SDL3.SDL_GL_GetProcAddress("glDeleteSync");
        _glGetError = (delegate* unmanaged<int>)SDL3.SDL_GL_GetProcAddress("glGetError");
        _glBindRenderbuffer = (delegate* unmanaged<int, uint, void>)SDL3.SDL_GL_GetProcAddress("glBindRenderbuffer");
        _glRenderbufferStorage = (delegate* unmanaged<int, int, int, int, void>)SDL3.SDL_GL_GetProcAddress("glRenderbufferStorage");
        _glBlitFramebuffer =
            (delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void>)SDL3.SDL_GL_GetProcAddress("glBlitFramebuffer");
        _glReadPixels = (delegate* unmanaged<int, int, int, int, int, int, void*, void>)SDL3.SDL_GL_GetProcAddress("glReadPixels");
        _glBufferData = (delegate* unmanaged<int, nint, void*, int, void>)SDL3.SDL_GL_GetProcAddress("glBufferData");
        _glTexParameteri = (delegate* unmanaged<int, int, int, void>)SDL3.SDL_GL_GetProcAddress("glTexParameteri");
        _glTexImage2D =
            (delegate* unmanaged<int, int, int, int, int, int, int, int, nint, void>)SDL3.SDL_GL_GetProcAddress("glTexImage2D");
    }

    /// <summary>For when all shaders are compiled: some drivers keep ten megabytes ready for more of them.</summary>
    internal static void ReleaseShaderCompiler()
    {
        var glReleaseShaderCompiler = (delegate* unmanaged<void>)SDL3.SDL_GL_GetProcAddress("glReleaseShaderCompiler");
        if (glReleaseShaderCompiler != null) glReleaseShaderCompiler();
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

    /// <summary>Frees the texture before the next frame. Any thread may call this, as finalizers do from their own.</summary>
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
        if (texture.MakesMipmaps) texture.Mipmaps = Texture.MakeMipmaps(texture.Pixels!);
        texture.Handle = texture.Mipmaps.Length > 0 ? LoadMipmaps([texture.Pixels!, .. texture.Mipmaps])
            : LoadTexture(pixels, texture.Width, texture.Height, texture.Repeats);
        texture.ForgetPixels();
    }

    static uint LoadMipmaps(SKBitmap[] levels)
    {
        uint handle = MakeTexture(repeats: false, Rlgl.TEXTURE_FILTER_LINEAR_MIP_NEAREST);
        // Told how many levels will come, the driver makes room for all at once, and needn't move the first when the others arrive.
        _glTexParameteri(Texture2D, TextureMaxLevel, levels.Length - 1);
        foreach ((int level, SKBitmap pixels) in levels.Index()) LoadLevel(level, (void*)pixels.GetPixels(), pixels.Width, pixels.Height);
        return handle;
    }

    internal static uint LoadTexture(void* pixels, int width, int height, bool repeats)
    {
        uint handle = MakeTexture(repeats, Rlgl.TEXTURE_FILTER_LINEAR);
        LoadLevel(0, pixels, width, height);
        return handle;
    }

    /// <summary>
    /// Binds a texture of a single pixel. The driver must know the filters before the size: else it makes room for mipmaps, which take a
    /// third more memory.
    /// </summary>
    static uint MakeTexture(bool repeats, int minFilter)
    {
        uint handle = Rlgl.LoadTexture(null, 1, 1, PixelFormat.UncompressedR8G8B8A8, 1);
        int wrap = repeats ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(handle, Rlgl.TEXTURE_MIN_FILTER, minFilter);
        Rlgl.TextureParameters(handle, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(handle, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(handle, Rlgl.TEXTURE_WRAP_T, wrap);
        Rlgl.EnableTexture(handle);
        return handle;
    }

    /// <summary>Into the bound texture.</summary>
    static void LoadLevel(int level, void* pixels, int width, int height) =>
        _glTexImage2D(Texture2D, level, Rgba8, width, height, 0, Rgba, Rlgl.UNSIGNED_BYTE, (nint)pixels);

    /// <summary>Without vertices yet. The attributes come in the order of their locations in the vertex shader.</summary>
    internal static VertexBuffer MakeVertexBuffer<T>(params ReadOnlySpan<VertexAttribute> attributes) where T : unmanaged
    {
        uint array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        uint buffer = Rlgl.LoadVertexBuffer(null, 0, dynamic: true);
        int offset = 0;
        for (int i = 0; i < attributes.Length; i++)
        {
            (int count, int type, int size) = attributes[i] switch
            {
                VertexAttribute.Color => (4, Rlgl.UNSIGNED_BYTE, sizeof(uint)),
                VertexAttribute.Direction => (4, UnsignedInt2101010Rev, sizeof(uint)),
                var floats => ((int)floats, Rlgl.FLOAT, (int)floats * sizeof(float)),
            };
            Rlgl.SetVertexAttribute((uint)i, count, type, normalized: type != Rlgl.FLOAT, sizeof(T), offset);
            Rlgl.EnableVertexAttribute((uint)i);
            offset += size;
        }
        Rlgl.LoadVertexBufferElement(null, 0, dynamic: true);
        Rlgl.DisableVertexArray();
        return new(array, buffer);
    }

    /// <summary>Replaces all vertices and all indices of a buffer, or keeps those for which nothing is given.</summary>
    internal static void Update<T>(in VertexBuffer buffer, ReadOnlySpan<T> vertices, ReadOnlySpan<ushort> indices) where T : unmanaged
    {
        // The indices belong to the vertex array's state, so their buffer is bound with it.
        Rlgl.EnableVertexArray(buffer.Array);
        Refill(ElementArrayBuffer, indices);
        Rlgl.EnableVertexBuffer(buffer.Vertices);
        Refill(ArrayBuffer, vertices);
    }

    /// <summary>With new memory: before they write into the old, some drivers wait until all that was drawn from it is done.</summary>
    static void Refill<T>(int bound, ReadOnlySpan<T> content) where T : unmanaged
    {
        if (content.IsEmpty) return;
        fixed (T* data = content) _glBufferData(bound, content.Length * sizeof(T), data, StreamDraw);
    }

    /// <summary>With the shader that is in use.</summary>
    internal static void DrawTriangles(in VertexBuffer buffer, int indexCount, int firstIndex = 0)
    {
        Rlgl.EnableVertexArray(buffer.Array);
        Rlgl.DrawVertexArrayElements(firstIndex, indexCount, null);
    }

    /// <summary>
    /// A depth buffer with the format that a software renderer's window has: from there depths can only be copied into an equal one.
    /// </summary>
    internal static uint LoadDepthRenderbuffer(int width, int height)
    {
        uint depths = Rlgl.LoadTextureDepth(width, height, useRenderBuffer: true);
        _glBindRenderbuffer(Renderbuffer, depths);
        _glRenderbufferStorage(Renderbuffer, DepthComponent32, width, height);
        return depths;
    }

    /// <summary>Copies a framebuffer into an equally large one, which stays bound, without a scissor test.</summary>
    /// <returns>False if the driver refuses: their depths may have different formats.</returns>
    internal static bool BlitFramebuffer(uint from, uint to, int width, int height, bool withDepths = false)
    {
        Rlgl.DisableScissorTest();
        Rlgl.EnableFramebuffer(to);
        Rlgl.BindFramebuffer(ReadFramebuffer, from);
        // Forgets an earlier error, which would be taken for one of this copy.
        _glGetError();
        int buffers = withDepths ? ColorBufferBit | DepthBufferBit : ColorBufferBit;
        _glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, buffers, Rlgl.TEXTURE_FILTER_NEAREST);
        bool isCopied = _glGetError() == 0;
        Rlgl.EnableFramebuffer(to);
        return isCopied;
    }

    /// <summary>Reads the bound framebuffer, from its lowest line on: four bytes a pixel.</summary>
    internal static void ReadPixels(int width, int height, void* pixels) =>
        _glReadPixels(0, 0, width, height, Rgba, Rlgl.UNSIGNED_BYTE, pixels);

    /// <summary>
    /// Has the driver begin with the commands so far, while we think of more: a software renderer would wait for the end of the frame.
    /// Each such part fills megabytes until it is drawn, so no more than one waits for its turn. A card begins by itself, and some lose
    /// time with each part.
    /// </summary>
    internal static void Flush()
    {
        if (_isCard) return;
        _glFlush();
        nint fence = _glFenceSync(SyncGpuCommandsComplete, 0);
        if (_lastFence != 0)
        {
            _glClientWaitSync(_lastFence, 0, LongestWait);
            _glDeleteSync(_lastFence);
        }
        _lastFence = fence;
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
enum VertexAttribute { Vector2 = 2, Vector3, Color, Direction }

readonly record struct VertexBuffer(uint Array, uint Vertices);
