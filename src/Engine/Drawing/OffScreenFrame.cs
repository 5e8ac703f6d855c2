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
        _colors = Gpu.LoadTexture(null, width, height, repeats: false);
        uint depth = Rlgl.LoadTextureDepth(width, height, true);
        _frame = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(_frame);
        Rlgl.FramebufferAttach(_frame, _colors, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(_frame, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        // Attaching ends with the window's frame in use.
        Rlgl.EnableFramebuffer(_frame);
        // Another camera's limits may still hold.
        Rlgl.DisableScissorTest();
        Gpu.Depth(tests: false, writes: true);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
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
        // Its depths go with it.
        Rlgl.UnloadFramebuffer(_frame);
        Rlgl.UnloadTexture(_colors);
        // Last, since unloading ends with the window's frame in use.
        Rlgl.EnableFramebuffer(_frameBefore);
    }
}
