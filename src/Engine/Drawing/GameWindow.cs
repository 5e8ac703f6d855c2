using System.Diagnostics;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Figwick.Engine;

/// <summary>The game's window: it gives the world its time and input, and shows its picture.</summary>
public sealed class GameWindow : IDisposable
{
    const int MostFramesPerSecond = 60;
    /// <summary>Width over height of the widest picture; wider windows get bars at their sides.</summary>
    const float Widest = 3 / 4f;

    static readonly Raylib_cs.Color _bars = new(0x23, 0x16, 0x3A);
    static readonly Key[] _keys = Enum.GetValues<Key>();

    readonly World _world;
    readonly Painter _painter;
    bool _isMinimized;

    /// <summary>A hidden window draws as well, for pictures of the game.</summary>
    public GameWindow(World world, string title = "Figwick", bool hidden = false)
    {
        _world = world;
        SpriteSheet.WarmUp();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        // No multisampling: it would treble a frame's time where no graphics card helps, and solid shapes soften their own edges.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | (hidden ? ConfigFlags.HiddenWindow : 0));
        OpenWindow(title);
        Raylib.SetExitKey(KeyboardKey.Null);
        Gpu.BeginSession();
        Painter.Running = _painter = new Painter();
        _world.Draw = Draw;
    }

    /// <summary>Plays until the window is closed or the game quits.</summary>
    public static void Run(World world, string title = "Figwick")
    {
        using var window = new GameWindow(world, title);
        world.Mixer.Open();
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
        // A minimised window has no size.
        if (picture.Width > 0) _world.Screen.Resize((int)picture.Width, (int)picture.Height);
        FeedPointer(picture);
        FeedKeys();
        if (Raylib.IsWindowMinimized() && !_isMinimized) _world.RaiseMinimized();
        _isMinimized = Raylib.IsWindowMinimized();
        Raylib.BeginDrawing();
        _world.Step(realSeconds);
        Raylib.EndDrawing();
    }

    public void Dispose()
    {
        _world.Activate();
        _world.Draw = null;
        Painter.Running = null;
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

    void FeedPointer(Rect picture)
    {
        InputState input = _world.Input;
        Vector2 mouse = Raylib.GetMousePosition();
        input.MovePointer(new(mouse.X - picture.X, picture.Height - mouse.Y));
        if (Raylib.IsMouseButtonPressed(MouseButton.Left)) input.PressPointer();
        if (Raylib.IsMouseButtonReleased(MouseButton.Left))
        {
            if (Raylib.IsWindowFocused()) input.ReleasePointer();
            else input.CancelPointer();
        }
        input.TurnWheel(Raylib.GetMouseWheelMove());
    }

    void FeedKeys()
    {
        InputState input = _world.Input;
        while (Raylib.GetKeyPressed() is not 0 and var key) input.PressKey((Key)key);
        // The library says nothing of a release that came in the same frame as its press.
        foreach (Key key in _keys)
            if (input.IsHeld(key) && !Raylib.IsKeyDown((KeyboardKey)key)) input.ReleaseKey(key);
        while (Raylib.GetCharPressed() is not 0 and var letter) input.Type(char.ConvertFromUtf32(letter));
    }

    void Draw()
    {
        Raylib.ClearBackground(_bars);
        _painter.DrawWorld(_world, Picture);
    }

    // The library that opens windows takes the whole process down when it finds no display. Ours is closed only after it has
    // opened its own: a display that nobody is left at may start anew, and refuses callers meanwhile.
    static void OpenWindow(string title)
    {
        nint display = OperatingSystem.IsLinux() ? XOpenDisplay(null) : 0;
        if (OperatingSystem.IsLinux() && display == 0)
            throw new InvalidOperationException("No window can be opened here: there is no display");
        Raylib.InitWindow(Screen.Width, Screen.Height, title);
        if (display != 0) XCloseDisplay(display);
    }

    [DllImport("libX11.so.6")]
    static extern nint XOpenDisplay(string? name);

    [DllImport("libX11.so.6")]
    static extern int XCloseDisplay(nint display);
}
