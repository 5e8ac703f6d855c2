using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Figwick.Engine;

/// <summary>A picture of its own, to draw into instead of the window.</summary>
sealed unsafe class OffScreenFrame : IDisposable
{
    readonly int _width, _height;
    readonly uint _frame, _colors;
    uint _frameBefore;
    void* _pixels;

    internal OffScreenFrame(int width, int height)
    {
        _width = width;
        _height = height;
        uint inUse = Rlgl.GetActiveFramebuffer();
        (_frame, _colors) = Load(width, height, Rlgl.LoadTextureDepth(width, height, useRenderBuffer: true));
        Rlgl.EnableFramebuffer(inUse);
    }

    internal bool IsOfSize(int width, int height) => (width, height) == (_width, _height);

    /// <summary>Until <see cref="End"/> everything is drawn into it, see-through at first.</summary>
    internal void Begin()
    {
        _frameBefore = Rlgl.GetActiveFramebuffer();
        Rlgl.EnableFramebuffer(_frame);
        // Another camera's limits may still hold.
        Rlgl.DisableScissorTest();
        Gpu.Depth(tests: false, writes: true);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
    }

    internal void End() => Rlgl.EnableFramebuffer(_frameBefore);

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

    /// <summary>Before <see cref="End"/>. The first line is the lowest one. The next reading writes over it.</summary>
    internal SKBitmap Read()
    {
        var info = new SKImageInfo(_width, _height, SKColorType.Rgba8888, SKAlphaType.Premul);
        if (_pixels == null) _pixels = NativeMemory.Alloc((nuint)info.BytesSize);
        Gpu.ReadFrame(_width, _height, _pixels);
        var read = new SKBitmap();
        read.InstallPixels(info, (nint)_pixels);
        // Or whoever draws it would copy it first.
        read.SetImmutable();
        return read;
    }

    public void Dispose()
    {
        uint inUse = Rlgl.GetActiveFramebuffer();
        Unload(_frame, _colors);
        Rlgl.EnableFramebuffer(inUse);
        NativeMemory.Free(_pixels);
    }
}
