using System.Diagnostics;
using Raylib_cs;
using SDL;
using SkiaSharp;

namespace Figwick.Engine;

/// <summary>The game's window: it gives the world its time and input, and shows its picture.</summary>
public sealed class GameWindow : IDisposable
{
    /// <summary>Width over height of the widest picture; wider windows get bars at their sides.</summary>
    const float Widest = 3 / 4f;

    static readonly TimeSpan _shortestFrame = TimeSpan.FromSeconds(1 / 60.0), _unseenFrame = TimeSpan.FromSeconds(1 / 20.0);

    readonly World _world;
    readonly NativeWindow _window;
    readonly WindowEvents _events;
    readonly Painter _painter;
    bool _isDrawn;

    /// <summary>A hidden window draws as well, for pictures of the game, and has exactly the size that the world asks for.</summary>
    /// <param name="isForPictures">It has smooth edges even where they are too slow to play with.</param>
    /// <exception cref="StartFailure"/>
    public GameWindow(World world, string title = "Figwick", bool hidden = false, bool isForPictures = false)
    {
        _world = world;
        NativeWindow.Require("libfontconfig.so.1");
        SpriteSheet.WarmUp();
        _window = new NativeWindow(title, world.Screen.Width, world.Screen.Height, hidden, isForPictures);
        if (!hidden) _window.SetIcon(Path.Combine(world.Settings.ContentFolder, "Icon.svg"));
        _events = new WindowEvents(world, _window);
        Gpu.BeginSession(world.Screen.Width, world.Screen.Height);
        Painter.Running = _painter = new Painter();
        _world.Draw = Draw;
    }

    /// <summary>Plays until the window is closed, the game quits, or the system asks it to.</summary>
    /// <exception cref="StartFailure"/>
    public static void Run(World world, string title = "Figwick")
    {
        using var window = new GameWindow(world, title);
        world.Mixer.Open();
        world.Web.Browser = NativeWindow.OpenInBrowser;
        world.ClipboardOwner = NativeWindow.SetClipboard;
        world.ClipboardSource = SDL3.SDL_GetClipboardText;
        using var stop = new StopSignals();
        var watch = Stopwatch.StartNew();
        TimeSpan last = default, due = default;
        while (!world.IsQuitting && !stop.HasCome)
        {
            TimeSpan now = watch.Elapsed, step = now - last;
            // The step adds its time to the date. Whether that has the hours in which the machine slept depends on the system.
            world.Clock.SetDate(DateTime.Now - step);
            window.Step(step.TotalSeconds);
            last = now;
            // Counted from when the frame was due, so that oversleeping doesn't add up. A hitch isn't made up for.
            due += world.IsMinimized ? _unseenFrame : _shortestFrame;
            TimeSpan spare = due - watch.Elapsed;
            if (spare > TimeSpan.Zero) NativeWindow.Sleep(spare);
            else due -= spare;
        }
        // While the signals are still listened to: a system that shuts down waits no longer, and what isn't saved by then is lost.
        world.Quit();
    }

    /// <summary>One frame, shown at once.</summary>
    /// <param name="isDrawn">False when nobody would see it; the picture before it stays.</param>
    public void Step(double realSeconds, bool isDrawn = true)
    {
        _isDrawn = isDrawn;
        _world.Activate();
        _events.Deliver(Picture);
        if (_world.IsQuitting) return;
        _world.IsMinimized = _window.IsOutOfSight;

        Rect picture = Picture;
        // On some systems a minimised window has no size.
        if (picture.Width > 0) _world.Screen.Resize((int)picture.Width, (int)picture.Height);
        (int width, int height) = _window.Pixels;
        _world.Screen.IsLandscape = width > height;
        _world.Step(realSeconds);
        if (_isDrawn && !_world.IsMinimized) _window.ShowFrame();
        // Only after the first frame: on a machine with few cores its picture would have to wait.
        if (_world.Clock.Frame == 1) EarlyCompiler.Start(_world.Settings.Game);
    }

    public void Dispose()
    {
        _world.Activate();
        _world.Draw = null;
        Painter.Running = null;
        Gpu.EndSession();
        _window.Dispose();
    }

    /// <summary>What the last step has drawn, without the bars.</summary>
    public unsafe SKBitmap Screenshot()
    {
        Rect picture = Picture;
        (int width, int height) = _window.Pixels;
        using var copy = new Framebuffer(width, height);
        copy.Begin();
        copy.CopyBoundBefore();
        byte* pixels = Rlgl.ReadScreenPixels(width, height);
        copy.End();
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
    Rect Picture
    {
        get
        {
            (int width, int height) = _window.Pixels;
            int shown = Math.Min(width, (int)(height * Widest));
            return new((width - shown) / 2, 0, shown, height);
        }
    }

    void Draw()
    {
        if (!_isDrawn || _world.IsMinimized) return;
        // The bars have the colour of all outlines.
        Rlgl.ClearColor(0x23, 0x16, 0x3A, 0xFF);
        Rlgl.ClearScreenBuffers();
        _painter.DrawWorld(_world, Picture);
    }
}
