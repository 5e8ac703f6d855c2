using System.Diagnostics;
using Raylib_cs;
using SkiaSharp;

namespace Figwick.Engine;

/// <summary>The game's window: it gives the world its time and input, and shows its picture.</summary>
public sealed class GameWindow : IDisposable
{
    const int MostFramesPerSecond = 60;
    /// <summary>Width over height of the widest picture; wider windows get bars at their sides.</summary>
    const float Widest = 3 / 4f;

    readonly World _world;
    readonly Painter _painter;

    /// <summary>A hidden window draws as well, for pictures of the game.</summary>
    public GameWindow(World world, string title = "Figwick", bool hidden = false)
    {
        _world = world;
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.Msaa4xHint | (hidden ? ConfigFlags.HiddenWindow : 0));
        Raylib.InitWindow(Screen.Width, Screen.Height, title);
        if (!Raylib.IsWindowReady()) throw new InvalidOperationException("No window can be opened here: is there a display?");
        Raylib.SetExitKey(KeyboardKey.Null);
        Gpu.BeginSession();
        _painter = new Painter();
        _world.Draw = Draw;
    }

    /// <summary>Plays until the window is closed or the game quits.</summary>
    public static void Run(World world, string title = "Figwick")
    {
        using var window = new GameWindow(world, title);
        Raylib.SetTargetFPS(MostFramesPerSecond);
        long last = Stopwatch.GetTimestamp();
        while (!world.IsQuitting)
        {
            long now = Stopwatch.GetTimestamp();
            window.Step(Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            last = now;
            if (Raylib.WindowShouldClose()) world.Quit();
        }
    }

    /// <summary>One frame, shown at once.</summary>
    public void Step(double realSeconds)
    {
        Rect picture = Picture;
        _world.Screen.Resize((int)picture.Width, (int)picture.Height);
        Raylib.BeginDrawing();
        _world.Step(realSeconds);
        Raylib.EndDrawing();
    }

    public void Dispose()
    {
        _world.Draw = null;
        Raylib.CloseWindow();
    }

    /// <summary>What the last step has drawn, without the bars.</summary>
    public unsafe SKBitmap Screenshot()
    {
        Rect picture = Picture;
        int width = Raylib.GetRenderWidth(), height = Raylib.GetRenderHeight();
        byte* pixels = Rlgl.ReadScreenPixels(width, height);
        try
        {
            using var whole = new SKBitmap();
            whole.InstallPixels(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque), (nint)pixels);
            var part = new SKBitmap();
            whole.ExtractSubset(part, SKRectI.Create((int)picture.X, 0, (int)picture.Width, (int)picture.Height));
            return part.Copy();
        }
        finally
        {
            Raylib.MemFree(pixels);
        }
    }

    /// <summary>The window without its bars, in pixels from the bottom left.</summary>
    static Rect Picture
    {
        get
        {
            int width = Raylib.GetRenderWidth(), height = Raylib.GetRenderHeight();
            int shown = Math.Min(width, (int)(height * Widest));
            return new((width - shown) / 2, 0, shown, height);
        }
    }

    void Draw()
    {
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        _painter.DrawWorld(_world, Picture);
    }
}
