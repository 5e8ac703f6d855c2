using System.Runtime.InteropServices;
using Figwick.Core;
using Figwick.Tests;
using Raylib_cs;
using SkiaSharp;

namespace Figwick.Game.Tests;

/// <summary>
/// Plays in the real window: what it presses goes through the window system, like a hand's movements. Frames follow
/// each other as fast as they can be drawn; for the game it is always as if the machine drew 30 a second.
/// </summary>
/// <remarks>
/// Only on Linux: nowhere else can a test have a display of its own, and on the developer's it would fight for the mouse.
/// </remarks>
sealed class WindowDriver : GameDriver
{
    const uint LeftButton = 1;

    readonly GameWindow _window;
    readonly nint _hand;

    public WindowDriver() : base(typeof(GameManager).Assembly)
    {
        VirtualDisplay.Start();
        _hand = XOpenDisplay(null);
        _window = new GameWindow(World);
    }

    protected override double FrameTime => 1 / 30.0;

    public SKBitmap Screenshot() => _window.Screenshot();

    public override void Dispose()
    {
        _window.Dispose();
        // The next window must not find the button held, if this test failed in the middle of a press.
        XTestFakeButtonEvent(_hand, LeftButton, false, 0);
        XCloseDisplay(_hand);
        base.Dispose();
    }

    protected override void PlayFrame() => _window.Step(FrameTime);

    protected override void MovePointer(Vector2 pixel)
    {
        Vector2 corner = Raylib.GetWindowPosition();
        XTestFakeMotionEvent(_hand, -1, (int)(corner.X + pixel.X), (int)(corner.Y + Raylib.GetScreenHeight() - pixel.Y), 0);
        XSync(_hand, false);
    }

    protected override void PressPointer() => SetButton(true);
    protected override void ReleasePointer() => SetButton(false);

    // The window hears of it at the end of a frame, and tells the game in the next one.
    void SetButton(bool isDown)
    {
        XTestFakeButtonEvent(_hand, LeftButton, isDown, 0);
        XSync(_hand, false);
        RunUntil(() => Raylib.IsMouseButtonDown(MouseButton.Left) == isDown, atMost: 1);
    }

    [DllImport("libX11.so.6")]
    static extern nint XOpenDisplay(string? name);

    [DllImport("libX11.so.6")]
    static extern int XCloseDisplay(nint display);

    [DllImport("libX11.so.6")]
    static extern int XSync(nint display, bool discardsEvents);

    [DllImport("libXtst.so.6")]
    static extern int XTestFakeMotionEvent(nint display, int screen, int x, int y, nuint delay);

    [DllImport("libXtst.so.6")]
    static extern int XTestFakeButtonEvent(nint display, uint button, bool isDown, nuint delay);
}
