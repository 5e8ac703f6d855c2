using SkiaSharp;

namespace Figwick.Engine;

/// <summary>
/// Pixels for the painter, colours multiplied by alpha. They reach the graphics card when first drawn; headless they may
/// be missing, and only the size is known.
/// </summary>
public sealed class Texture(int width, int height) : Resource
{
    internal SKBitmap? Pixels;
    /// <summary>The graphics card's name for it; 0 until it is first drawn, and after a release.</summary>
    internal uint Handle;
    /// <summary>Set when the pixels have changed since the last upload.</summary>
    internal bool IsStale = true;

    public int Width { get; } = width;
    public int Height { get; } = height;
}
