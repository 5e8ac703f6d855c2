using System.Runtime.InteropServices;
using Figwick.Tests;
using SDL;
using SkiaSharp;

namespace Figwick.Game.Tests;

/// <summary>
/// The real window of a game under test. What is pressed there goes through the window system, like a hand's movements. Frames follow
/// each other as fast as they can be played, and only some are drawn.
/// </summary>
/// <remarks>
/// Only on Linux: nowhere else can a test have a display of its own, and on the developer's it would fight for the mouse.
/// </remarks>
sealed unsafe class TestWindow : IDisposable
{
    /// <summary>What opens windows belongs to this collection of tests, because only one can be open at a time.</summary>
    public const string Tests = "Window";
    public const uint LeftButton = 1, WheelUp = 4;
    const int DrawnFrames = 5;

    /// <summary>
    /// Where the pictures of the README go, if they are wanted: <c>FIGWICK_PICTURES=$PWD/docs dotnet test --filter WindowTests</c>. With
    /// <c>FIGWICK_LANGUAGE=JA</c> a translator sees the same screens; the tests that look for English words fail then.
    /// </summary>
    static readonly string? _pictures = Environment.GetEnvironmentVariable("FIGWICK_PICTURES");
    static readonly string? _language = Environment.GetEnvironmentVariable("FIGWICK_LANGUAGE");

    readonly GameDriver _game;
    readonly nint _hand;
    readonly GameWindow _window;
    bool _isPictureDue, _isPointerInside;

    public TestWindow(GameDriver game)
    {
        VirtualDisplay.Start();
        _game = game;
        if (Enum.TryParse(_language, out Language language)) Texts.Language = language;
        _hand = XOpenDisplay(null);
        _window = new GameWindow(game.World, isForPictures: _pictures is not null);
    }

    static SDL_Window* Window => SDL3.SDL_GL_GetCurrentWindow();

    static nuint WindowNumber =>
        (nuint)SDL3.SDL_GetNumberProperty(SDL3.SDL_GetWindowProperties(Window), SDL3.SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);

    /// <summary>The game's next frame.</summary>
    public void Step(double seconds) => _window.Step(seconds, isDrawn: _isPictureDue || _game.World.Clock.Frame % DrawnFrames == 0);

    public SKBitmap Screenshot()
    {
        _isPictureDue = true;
        _game.Step();
        _isPictureDue = false;
        return _window.Screenshot();
    }

    /// <summary>Takes a picture for the README.</summary>
    public void Photograph(string name)
    {
        if (_pictures is null) return;
        using SKBitmap picture = Screenshot();
        using FileStream file = File.Create(Path.Combine(_pictures, $"{name}.png"));
        picture.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>Down and up again with no frame between, as a touchpad taps. The wheel's notches are buttons too.</summary>
    public void Click(uint button = LeftButton)
    {
        XTestFakeButtonEvent(_hand, button, isDown: true, 0);
        XTestFakeButtonEvent(_hand, button, isDown: false, 0);
        XSync(_hand, discardsEvents: false);
    }

    /// <summary>As many window managers have it: they hold each click up, raise the window, and only then pass the click on.</summary>
    public void ClickPastWindowManager()
    {
        const uint AnyModifier = 1 << 15, Presses = 1 << 2;
        const int HeldUp = 0, Flowing = 1, PassOn = 2;
        XGrabButton(_hand, LeftButton, AnyModifier, WindowNumber, ownerEvents: false, Presses, HeldUp, Flowing, 0, 0);
        Click();
        XAllowEvents(_hand, PassOn, 0);
        XUngrabButton(_hand, LeftButton, AnyModifier, WindowNumber);
        XSync(_hand, discardsEvents: false);
    }

    /// <summary>Down and up again with no frame between.</summary>
    public void Strike(string key)
    {
        byte code = XKeysymToKeycode(_hand, XStringToKeysym(key));
        XTestFakeKeyEvent(_hand, code, isDown: true, 0);
        XTestFakeKeyEvent(_hand, code, isDown: false, 0);
        XSync(_hand, discardsEvents: false);
    }

    /// <summary>Takes the window off the screen or puts it back, as a window manager does.</summary>
    public void SetMinimized(bool isMinimized)
    {
        if (isMinimized) XUnmapWindow(_hand, WindowNumber);
        else XMapWindow(_hand, WindowNumber);
        XSync(_hand, discardsEvents: false);
        _game.RunUntil(() => _game.World.IsMinimized == isMinimized, atMost: 60);
    }

    /// <summary>Asks the window to close, as a window manager does.</summary>
    public void Close()
    {
        const int ClientMessage = 33, Bits = 32;
        var message = new nuint[24];
        (message[0], message[4], message[6]) = (ClientMessage, WindowNumber, Bits);
        (message[5], message[7]) = (XInternAtom(_hand, "WM_PROTOCOLS", mustExist: false), XInternAtom(_hand, "WM_DELETE_WINDOW", mustExist: false));
        XSendEvent(_hand, WindowNumber, propagates: false, 0, message);
        XSync(_hand, discardsEvents: false);
    }

    public void Dispose()
    {
        _window.Dispose();
        // The next window must not find the button held, if this test failed in the middle of a press.
        XTestFakeButtonEvent(_hand, LeftButton, isDown: false, 0);
        XCloseDisplay(_hand);
    }

    /// <param name="pixel">Of the picture, from its bottom left.</param>
    public void MovePointer(Vector2 pixel)
    {
        _isPointerInside = pixel.X >= 0 && pixel.Y >= 0 && pixel.X < Screen.Width && pixel.Y < Screen.Height;
        int left, top;
        SDL3.SDL_GetWindowPosition(Window, &left, &top);
        XTestFakeMotionEvent(_hand, -1, (int)(left + pixel.X), (int)(top + Screen.Height - pixel.Y), 0);
        XSync(_hand, discardsEvents: false);
    }

    public void SetButton(bool isDown)
    {
        XTestFakeButtonEvent(_hand, LeftButton, isDown, 0);
        XSync(_hand, discardsEvents: false);
        // Of a press beside its window the game hears nothing.
        if (isDown && !_isPointerInside) return;
        // It is to see any other in its next frame, however long the display takes to pass it on.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            SDL3.SDL_PumpEvents();
            return SDL3.SDL_GetMouseState(null, null).HasFlag(SDL_MouseButtonFlags.SDL_BUTTON_LMASK) == isDown;
        }, TimeSpan.FromMinutes(1)), "The display doesn't pass the button on");
    }

    [DllImport("libX11.so.6")]
    static extern nint XOpenDisplay(string? name);

    [DllImport("libX11.so.6")]
    static extern int XCloseDisplay(nint display);

    [DllImport("libX11.so.6")]
    static extern int XSync(nint display, bool discardsEvents);

    [DllImport("libX11.so.6")]
    static extern int XMapWindow(nint display, nuint window);

    [DllImport("libX11.so.6")]
    static extern int XUnmapWindow(nint display, nuint window);

    [DllImport("libX11.so.6")]
    static extern nuint XStringToKeysym(string name);

    [DllImport("libX11.so.6")]
    static extern byte XKeysymToKeycode(nint display, nuint symbol);

    [DllImport("libX11.so.6")]
    static extern nuint XInternAtom(nint display, string name, bool mustExist);

    [DllImport("libX11.so.6")]
    static extern int XSendEvent(nint display, nuint window, bool propagates, nint mask, nuint[] message);

    [DllImport("libX11.so.6")]
    static extern int XGrabButton(
        nint display, uint button, uint modifiers, nuint window, bool ownerEvents, uint events, int pointerMode, int keyboardMode,
        nuint confinedTo, nuint cursor);

    [DllImport("libX11.so.6")]
    static extern int XUngrabButton(nint display, uint button, uint modifiers, nuint window);

    [DllImport("libX11.so.6")]
    static extern int XAllowEvents(nint display, int mode, nuint time);

    [DllImport("libXtst.so.6")]
    static extern int XTestFakeKeyEvent(nint display, uint code, bool isDown, nuint delay);

    [DllImport("libXtst.so.6")]
    static extern int XTestFakeMotionEvent(nint display, int screen, int x, int y, nuint delay);

    [DllImport("libXtst.so.6")]
    static extern int XTestFakeButtonEvent(nint display, uint button, bool isDown, nuint delay);
}
