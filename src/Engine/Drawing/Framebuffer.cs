using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Figwick.Engine;

/// <summary>To draw into instead of the window.</summary>
sealed unsafe class Framebuffer : IDisposable
{
    readonly int _width, _height;
    readonly uint _handle, _colors;
    uint _boundBefore;
    void* _pixels;

    internal Framebuffer(int width, int height)
    {
        _width = width;
        _height = height;
        uint bound = Rlgl.GetActiveFramebuffer();
        (_handle, _colors) = Load(width, height, Rlgl.LoadTextureDepth(width, height, useRenderBuffer: true));
        Rlgl.EnableFramebuffer(bound);
    }

    internal bool IsOfSize(int width, int height) => (width, height) == (_width, _height);

    /// <summary>Until <see cref="End"/> everything is drawn into it, see-through at first.</summary>
    internal void Begin()
    {
        _boundBefore = Rlgl.GetActiveFramebuffer();
        Rlgl.EnableFramebuffer(_handle);
        // The scissor rectangle of the camera before may still be set.
        Rlgl.DisableScissorTest();
        Gpu.Depth(tests: false, writes: true);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
    }

    internal void End() => Rlgl.EnableFramebuffer(_boundBefore);

    /// <summary>It owns the depths from now on. Leaves the window's framebuffer bound.</summary>
    internal static (uint Handle, uint Colors) Load(int width, int height, uint depths)
    {
        uint colors = Gpu.LoadTexture(null, width, height, repeats: false);
        uint handle = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(handle);
        Rlgl.FramebufferAttach(handle, colors, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(handle, depths, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        return (handle, colors);
    }

    /// <summary>With its depths. Leaves the window's framebuffer bound.</summary>
    internal static void Unload(uint handle, uint colors)
    {
        Rlgl.UnloadFramebuffer(handle);
        Rlgl.UnloadTexture(colors);
    }

    /// <summary>
    /// Copies what was drawn into before <see cref="Begin"/>, which must be as large. A pixel of several samples becomes their mean: some
    /// drivers would else read only the first of them.
    /// </summary>
    internal void CopyBoundBefore() => Gpu.BlitFramebuffer(_boundBefore, _handle, _width, _height);

    /// <summary>
    /// What has been drawn, the lowest line first. Call it before <see cref="End"/>, and use the picture before the next call, which writes
    /// over it.
    /// </summary>
    internal SKBitmap Read()
    {
        var info = new SKImageInfo(_width, _height, SKColorType.Rgba8888, SKAlphaType.Premul);
        if (_pixels == null) _pixels = NativeMemory.Alloc((nuint)info.BytesSize);
        Gpu.ReadPixels(_width, _height, _pixels);
        var read = new SKBitmap();
        read.InstallPixels(info, (nint)_pixels);
        // Skia copies a mutable picture before it draws it.
        read.SetImmutable();
        return read;
    }

    public void Dispose()
    {
        uint bound = Rlgl.GetActiveFramebuffer();
        Unload(_handle, _colors);
        Rlgl.EnableFramebuffer(bound);
        NativeMemory.Free(_pixels);
    }
}
