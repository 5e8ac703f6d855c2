using Raylib_cs;
using SkiaSharp;

namespace Figwick.Engine;

/// <summary>While it lives, everything is drawn into a picture of its own instead of the window, see-through at first.</summary>
sealed unsafe class OffScreenFrame : IDisposable
{
    readonly int _width, _height;
    readonly uint _frame, _colors, _frameBefore = Rlgl.GetActiveFramebuffer();

    internal OffScreenFrame(int width, int height)
    {
        _width = width;
        _height = height;
        (_frame, _colors) = Load(width, height, Rlgl.LoadTextureDepth(width, height, useRenderBuffer: true));
        Rlgl.EnableFramebuffer(_frame);
        // Another camera's limits may still hold.
        Rlgl.DisableScissorTest();
        Gpu.Depth(tests: false, writes: true);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>It takes over the depths. The window's frame is in use then.</summary>
    internal static (uint Frame, uint Colors) Load(int width, int height, uint depths)
    {
        uint colors = Gpu.LoadTexture(null, width, height, repeats: false);
        uint frame = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(frame);
        Rlgl.FramebufferAttach(frame, colors, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(frame, depths, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        return (frame, colors);
    }

    /// <summary>With its depths. The window's frame is in use then.</summary>
    internal static void Unload(uint frame, uint colors)
    {
        Rlgl.UnloadFramebuffer(frame);
        Rlgl.UnloadTexture(colors);
    }

    /// <summary>
    /// Copies what was in use before, which must be as large. A pixel of several samples becomes their mean: some drivers read only the
    /// first of them.
    /// </summary>
    internal void CopyFrameBefore() => Gpu.CopyFrame(_frameBefore, _frame, _width, _height);

    /// <summary>The first line is the lowest one.</summary>
    internal SKBitmap Read()
    {
        void* pixels = Rlgl.ReadTexturePixels(_colors, _width, _height, PixelFormat.UncompressedR8G8B8A8);
        var read = new SKBitmap();
        var info = new SKImageInfo(_width, _height, SKColorType.Rgba8888, SKAlphaType.Premul);
        read.InstallPixels(info, (nint)pixels, info.RowBytes, static (address, _) => Raylib.MemFree((void*)address));
        // Or whoever draws it would copy it first.
        read.SetImmutable();
        return read;
    }

    public void Dispose()
    {
        Unload(_frame, _colors);
        // Last, since unloading ends with the window's frame in use.
        Rlgl.EnableFramebuffer(_frameBefore);
    }
}
