using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Figwick.Engine;

/// <summary>A window of the system with its OpenGL context. Only one can be open at a time.</summary>
sealed unsafe class NativeWindow : IDisposable
{
    // In points, which are pixels on a screen of ordinary density.
    const int LeastWidth = 270, LeastHeight = 480, TitleBarHeight = 48;
    const int IconPixels = 128;
    /// <summary>Of each pixel, which smooths the edges of solid bodies.</summary>
    const int Samples = 4;

    readonly SDL_Window* _window;
    readonly SDL_GLContextState* _context;

    /// <param name="isForPictures">Samples are taken even where no graphics card helps, and they double a frame's time.</param>
    /// <exception cref="StartFailure"/>
    internal NativeWindow(string title, int width, int height, bool hidden, bool isForPictures)
    {
        StartVideo(title);
        SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        if (!hidden)
        {
            flags |= SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
            (width, height) = FitToDisplay(width, height);
        }
        AskForOpenGL();
        _context = Open(title, width, height, flags, Samples, out _window);
        bool isTooSlow = _context != null && !isForPictures && !Gpu.IsGraphicsCard();
        if (_context == null || isTooSlow)
        {
            Close();
            _context = Open(title, width, height, flags, samples: 0, out _window);
        }
        if (_context == null)
        {
            Dispose();
            Require("libGL.so.1");
            throw new StartFailure("The game needs OpenGL 3.3, which this machine's graphics driver doesn't offer.");
        }
        // The game's loop keeps the pace. Waiting for the screen may never end while the window is out of sight.
        SDL_GL_SetSwapInterval(0);
        if (!hidden) Show();
    }

    internal (int Width, int Height) Pixels
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(_window, &width, &height);
            return (width, height);
        }
    }

    /// <summary>Pixels for each of the units in which the pointer moves.</summary>
    internal float PixelDensity => SDL_GetWindowPixelDensity(_window);

    // Some systems never tell a window that it is minimised, only that nothing of it can be seen.
    internal bool IsOutOfSight =>
        (SDL_GetWindowFlags(_window) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_OCCLUDED)) != 0;

    /// <summary>How much larger than usual the system wants things to be. 1 where it enlarges them by itself.</summary>
    static float DisplayScale => MathF.Max(1, SDL_GetDisplayContentScale(SDL_GetPrimaryDisplay()));

    /// <summary>
    /// Fails with a message that names the library if a bare Linux lacks it. Without this the game would fail later, with no reason or a
    /// wrong one.
    /// </summary>
    /// <exception cref="StartFailure"/>
    internal static void Require(string library)
    {
        if (OperatingSystem.IsLinux() && !NativeLibrary.TryLoad(library, out _))
            throw new StartFailure($"The game needs {library}, which this system lacks: the README names the packages to install.");
    }

    /// <summary>Finer than a thread's sleep, which on some systems takes a whole frame at least.</summary>
    internal static void Sleep(TimeSpan time) => SDL_DelayNS((ulong)time.TotalNanoseconds);

    /// <summary>The address is handed to the system as one argument; no shell reads it.</summary>
    internal static void OpenInBrowser(Uri address)
    {
        if (!SDL_OpenURL(address.AbsoluteUri)) Log.Warning($"The browser can't be opened: {SDL_GetError()}");
    }

    /// <summary>Until the player closes it. Needs no window of the game.</summary>
    internal static void ShowMessage(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);

    internal static void SetClipboard(string text)
    {
        if (!SDL_SetClipboardText(text)) Log.Warning($"The clipboard can't be written: {SDL_GetError()}");
    }

    internal void ShowFrame() => SDL_GL_SwapWindow(_window);

    internal void SetIcon(string svgFile)
    {
        using SKBitmap icon = ProgramIcon.Draw(svgFile, IconPixels);
        SDL_Surface* surface = SDL_CreateSurfaceFrom(IconPixels, IconPixels, SDL_PIXELFORMAT_RGBA32, icon.GetPixels(), icon.RowBytes);
        SDL_SetWindowIcon(_window, surface);
        SDL_DestroySurface(surface);
    }

    public void Dispose()
    {
        Close();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    void Close()
    {
        if (_context != null) SDL_GL_DestroyContext(_context);
        if (_window != null) SDL_DestroyWindow(_window);
    }

    static void StartVideo(string title)
    {
        SDL_SetHint(SDL_HINT_APP_NAME, title);
        // The click that brings the window to the front counts too.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        // With XInput2 a short click arrives twice wherever a window manager looks at clicks first: from the device, and passed on.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2", "0");
        // A battle may go on for minutes without a click.
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "0");
        SDL_SetHint(SDL_HINT_ENABLE_SCREEN_KEYBOARD, "0");
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
        // Without a display the library would fall back on drivers that show nothing, after noisy attempts at the others. X11 comes first:
        // some desktops leave title bars to Wayland's programs, and don't tell these that they are minimised.
        bool hasWayland = Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is { Length: > 0 };
        if (OperatingSystem.IsLinux()) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, hasWayland ? "x11,wayland" : "x11");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new StartFailure(
                "The game can't open its window: there is no display, or the system lacks a package that the README names.");
    }

    /// <summary>Null if the driver doesn't offer it; there may be a window all the same.</summary>
    static SDL_GLContextState* Open(string title, int width, int height, SDL_WindowFlags flags, int samples, out SDL_Window* window)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_MULTISAMPLEBUFFERS, samples > 0 ? 1 : 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_MULTISAMPLESAMPLES, samples);
        window = SDL_CreateWindow(title, width, height, flags);
        return window == null ? null : SDL_GL_CreateContext(window);
    }

    static void AskForOpenGL()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
    }

    /// <summary>As large to the eye as on an ordinary screen, but never higher than the screen has room for.</summary>
    static (int Width, int Height) FitToDisplay(int width, int height)
    {
        float scale = DisplayScale;
        SDL_Rect room;
        if (SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room))
            scale = MathF.Min(scale, (room.h - TitleBarHeight * scale) / height);
        return ((int)MathF.Round(width * scale), (int)MathF.Round(height * scale));
    }

    void Show()
    {
        SDL_SetWindowMinimumSize(_window, (int)(LeastWidth * DisplayScale), (int)(LeastHeight * DisplayScale));
        SDL_StartTextInput(_window);
        SDL_ShowWindow(_window);
    }
}
