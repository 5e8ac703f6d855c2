using SkiaSharp;

namespace Figwick.Engine;

/// <summary>
/// Pixels for the painter, colours multiplied by alpha. They reach the graphics card when first drawn; headless they may
/// be missing, and only the size is known.
/// </summary>
public sealed class Texture(int width, int height) : Resource
{
    const int MostMipmaps = 4;

    /// <summary>For plain colours.</summary>
    internal static readonly Texture White = MakeWhite();

    /// <summary>In the format Rgba8888.</summary>
    internal SKBitmap? Pixels;
    /// <summary>Makes the pixels when they are first needed.</summary>
    internal Func<SKBitmap>? Draw { get; init; }
    internal SKBitmap? DrawnPixels => Pixels ??= Draw?.Invoke();
    /// <summary>The graphics card's name for it, in the window of that <see cref="Gpu.Session"/>.</summary>
    internal uint Handle;
    internal int Session;
    /// <summary>Set when the pixels have changed since the last upload.</summary>
    internal bool IsStale = true;

    /// <summary>Starts again beyond its edges, for patterns and moving surfaces; else the edge's colour goes on.</summary>
    internal bool Repeats { get; init; }

    /// <summary>For where it is seen from afar; each is half as wide and high as the one before.</summary>
    internal SKBitmap[] Mipmaps { get; set; } = [];
    /// <summary>Has its mipmaps made when it reaches the graphics card, as it has no pixels before.</summary>
    internal bool MakesMipmaps { get; init; }

    /// <summary>Whoever made it makes a new one for another window, so that it needs no pixels once the graphics card has them.</summary>
    internal bool IsForOneWindow { get; init; }
    internal bool IsOnCard => Session == Gpu.Session && !IsStale;

    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>Frees the graphics card's copy, and pixels that can be made again. All that comes back when it is next drawn.</summary>
    public void Release()
    {
        if (Draw is not null) Pixels = null;
        if (Handle != 0) Gpu.Discard(Handle, Session);
        Handle = 0;
        IsStale = true;
    }

    /// <summary>For when the driver has them: without a graphics card they would be in memory twice.</summary>
    internal void ForgetPixels()
    {
        if (!IsForOneWindow && Draw is null) return;
        // The garbage collector would see only small objects, and let them lie for minutes.
        Pixels?.Dispose();
        foreach (SKBitmap copy in Mipmaps) copy.Dispose();
        (Pixels, Mipmaps) = (null, []);
    }

    /// <summary>Makes <see cref="Mipmaps"/>.</summary>
    internal static SKBitmap[] MakeMipmaps(SKBitmap pixels)
    {
        var copies = new List<SKBitmap>();
        for (SKBitmap last = pixels; copies.Count < MostMipmaps && Math.Min(last.Width, last.Height) > 1; last = copies[^1])
            copies.Add(last.Resize(last.Info.WithSize(last.Width / 2, last.Height / 2), new SKSamplingOptions(SKFilterMode.Linear)));
        return [.. copies];
    }

    static Texture MakeWhite()
    {
        var pixels = new SKBitmap(new SKImageInfo(1, 1, SKColorType.Rgba8888, SKAlphaType.Premul));
        pixels.Erase(SKColors.White);
        return new Texture(1, 1) { Pixels = pixels };
    }

    ~Texture() => Release();
}
