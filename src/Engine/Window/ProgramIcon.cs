using SkiaSharp;
using Svg.Skia;

namespace Figwick.Engine;

/// <summary>The picture of the program on the desktop, from one square drawing.</summary>
public static class ProgramIcon
{
    /// <summary>As desktops want it: with colours that aren't multiplied by their alpha.</summary>
    public static SKBitmap Draw(string svgFile, int pixels)
    {
        using var svg = new SKSvg();
        SKPicture drawing = svg.Load(svgFile)!;
        var icon = new SKBitmap(pixels, pixels, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var canvas = new SKCanvas(icon);
        canvas.Clear();
        canvas.Scale(pixels / drawing.CullRect.Width);
        canvas.DrawPicture(drawing);
        return icon;
    }
}
