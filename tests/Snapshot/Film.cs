using SkiaSharp;

namespace Figwick.Snapshot;

/// <summary>Plays on and takes a picture at each wanted moment.</summary>
static class Film
{
    const float FrameTime = 1 / 60f;

    public static SKBitmap Shoot(GameWindow window, Request request)
    {
        var sheet = new SKBitmap(new SKImageInfo(request.Width * request.Times.Length, request.Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        using var canvas = new SKCanvas(sheet);
        // A scene is there from the second frame on.
        window.Step(FrameTime);
        double start = Time.Now;
        for (int i = 0; i < request.Times.Length; i++)
        {
            do window.Step(FrameTime);
            while (Time.Now - start < request.Times[i]);
            using SKBitmap picture = window.Screenshot();
            canvas.DrawBitmap(picture, i * request.Width, 0, SKSamplingOptions.Default);
        }
        return sheet;
    }
}
