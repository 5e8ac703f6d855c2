using SkiaSharp;

namespace Figwick.Engine;

/// <summary>
/// The painted letters of a label, in two halves of one texture. The upper half has all that lies behind the letters' faces,
/// with the faces in black; the lower half has their colours, to be added as light. So a label is coloured, faded and flashed
/// without being painted again, and no outline shows through the letters while it fades.
/// </summary>
sealed class TextPicture : IDisposable
{
    const int Step = 16, LargestSide = 4096;
    const float BoldThickening = 0.025f, ItalicSkew = -0.22f;

    readonly record struct Painted(PlacedRun Run, SKTextBlob Blob);

    static readonly SKColorFilter _black = SKColorFilter.CreateBlendMode(SKColors.Black, SKBlendMode.SrcIn);

    SKSurface? _surface;
    int _halfHeight;
    /// <summary>Pixels a unit.</summary>
    float _scale;

    internal Texture? Texture { get; private set; }
    /// <summary>What is painted, in units around the layout: y downwards.</summary>
    internal Rect Place { get; private set; }
    /// <summary>Where the halves are in the texture.</summary>
    internal Rect Behind { get; private set; }
    internal Rect Faces { get; private set; }

    /// <summary>Only so many characters of the layout are painted.</summary>
    internal void Paint(TextLayout layout, TextStyle style, LetterStyles letters, Color color, int characters, float scale)
    {
        int margin = MakeRoom(layout, style, letters, scale);
        var runs = new List<Painted>();
        foreach (PlacedRun run in layout.Runs)
            if (Letters(run, letters, characters) is { } blob) runs.Add(new(run, blob));
        float thickening = style.Thickening + ((letters & LetterStyles.Bold) != 0 ? BoldThickening : 0);
        float outline = thickening + style.OutlineWidth;

        SKCanvas canvas = _surface!.Canvas;
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        Begin(canvas, margin, 0);
        canvas.Clear();
        if (style.ShadowColor.A > 0) DrawShades(canvas, runs, paint, outline, style.ShadowColor, style.ShadowOffset);
        if (style.OutlineWidth > 0) DrawShades(canvas, runs, paint, outline, style.OutlineColor, default);
        paint.ColorFilter = _black;
        DrawFaces(canvas, runs, paint, thickening, style, color);
        paint.ColorFilter = null;
        Begin(canvas, margin, _halfHeight);
        DrawFaces(canvas, runs, paint, thickening, style, color);

        foreach (Painted run in runs) run.Blob.Dispose();
        Texture!.IsStale = true;
    }

    public void Dispose()
    {
        _surface?.Dispose();
        Texture?.Release();
        Texture?.Pixels?.Dispose();
        _surface = null;
        Texture = null;
    }

    /// <summary>Makes room for both halves, and tells how many pixels are free around the layout.</summary>
    int MakeRoom(TextLayout layout, TextStyle style, LetterStyles letters, float scale)
    {
        float around = Margin(layout, style, letters);
        _scale = Math.Min(scale, LargestSide / 2 / (Math.Max(layout.Size.X, layout.Size.Y) + around * 2));
        // Whole pixels, and one of them free, so that nothing bleeds from one half into the other.
        int margin = (int)MathF.Ceiling(around * _scale) + 1;
        int width = (int)MathF.Ceiling(layout.Size.X * _scale) + margin * 2;
        int height = (int)MathF.Ceiling(layout.Size.Y * _scale) + margin * 2;
        Reserve(width, height);
        Place = new(-margin / _scale, -margin / _scale, width / _scale, height / _scale);
        Behind = new(0, 0, width / (float)Texture!.Width, height / (float)Texture.Height);
        Faces = Behind with { Y = 0.5f };
        return margin;
    }

    static float Margin(TextLayout layout, TextStyle style, LetterStyles letters)
    {
        float shadow = style.ShadowColor.A > 0 ? Math.Max(Math.Abs(style.ShadowOffset.X), Math.Abs(style.ShadowOffset.Y)) : 0;
        float slant = (letters & LetterStyles.Italic) != 0 ? -ItalicSkew : 0;
        float largest = layout.FontSize;
        foreach (PlacedRun run in layout.Runs) largest = Math.Max(largest, run.Style.FontSize);
        return (layout.Overhang + slant + style.Thickening + style.OutlineWidth + shadow) * largest;
    }

    // Counters change their width all the time, so the texture is a little larger than they need, and stays.
    void Reserve(int width, int halfHeight)
    {
        bool fits = Texture is not null && width <= Texture.Width && halfHeight <= _halfHeight;
        if (fits && width * halfHeight * 4 >= Texture!.Width * _halfHeight) return;
        Dispose();
        _halfHeight = RoundUp(halfHeight);
        Texture = new Texture(RoundUp(width), _halfHeight * 2) { Name = "Text" };
        Texture.Pixels = new SKBitmap(new SKImageInfo(Texture.Width, Texture.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        _surface = SKSurface.Create(Swapped(Texture.Pixels.Info), Texture.Pixels.GetPixels(), Texture.Pixels.RowBytes);

        static int RoundUp(int pixels) => (pixels + Step) / Step * Step;
    }

    void Begin(SKCanvas canvas, int margin, int top)
    {
        canvas.ResetMatrix();
        canvas.Translate(margin, margin + top);
        canvas.Scale(_scale);
    }

    static SKTextBlob? Letters(in PlacedRun run, LetterStyles letters, int characters)
    {
        int count = run.Run.Glyphs.Length;
        while (count > 0 && run.Run.Clusters[count - 1] >= characters) count--;
        if (count == 0) return null;
        using var font = new SKFont(run.Style.Face, run.Style.FontSize, 1, (letters & LetterStyles.Italic) != 0 ? ItalicSkew : 0)
        {
            Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None,
        };
        using var builder = new SKTextBlobBuilder();
        Span<SKPoint> places = count <= 128 ? stackalloc SKPoint[count] : new SKPoint[count];
        for (int i = 0; i < count; i++) places[i] = run.Run.GlyphPositions[i] + run.Offset;
        builder.AddPositionedRun(run.Run.Glyphs.AsSpan()[..count], font, places);
        return builder.Build();
    }

    static void DrawShades(SKCanvas canvas, List<Painted> runs, SKPaint paint, float growth, Color color, Vector2 offset)
    {
        paint.Color = ToSkia(color);
        foreach ((PlacedRun run, SKTextBlob blob) in runs)
        {
            Grow(paint, growth * run.Style.FontSize);
            canvas.DrawText(blob, offset.X * run.Style.FontSize, -offset.Y * run.Style.FontSize, paint);
        }
    }

    static void DrawFaces(SKCanvas canvas, List<Painted> runs, SKPaint paint, float growth, TextStyle style, Color color)
    {
        foreach ((PlacedRun run, SKTextBlob blob) in runs)
        {
            Color? marked = run.Style.Part.Color;
            Grow(paint, growth * run.Style.FontSize);
            paint.Color = ToSkia(marked ?? style.FaceColor * color);
            using SKShader? shader = marked is null ? Shader(run, style, color) : null;
            paint.Shader = shader;
            canvas.DrawText(blob, 0, 0, paint);
            paint.Shader = null;
        }
    }

    static SKShader? Shader(in PlacedRun run, TextStyle style, Color color)
    {
        if (style.FaceColorBelow is not { } below) return null;
        float top = run.Baseline - run.Style.FontSize * 0.75f;
        SKColor[] colors = [ToSkia(style.FaceColor * color), ToSkia(below * color)];
        return SKShader.CreateLinearGradient(new(0, top), new(0, run.Baseline), colors, SKShaderTileMode.Clamp);
    }

    static void Grow(SKPaint paint, float growth)
    {
        paint.Style = growth > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        paint.StrokeWidth = growth * 2;
    }

    // Letters are painted ten times as fast when blue comes first, while textures begin with red: so we paint on their pixels
    // as if they began with blue, and swap the two colours.
    static SKImageInfo Swapped(SKImageInfo info) => info.WithColorType(SKColorType.Bgra8888);
    static SKColor ToSkia(Color color) => new(Byte(color.B), Byte(color.G), Byte(color.R), Byte(color.A));
    static byte Byte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
}
