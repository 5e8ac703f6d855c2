using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Figwick.Tests;

/// <summary>A screen that nobody sees, so that windows open on Linux machines without a display.</summary>
static class VirtualDisplay
{
    static bool _isRunning;

    /// <summary>Does nothing where there is a display.</summary>
    public static void StartIfNeeded()
    {
        if (OperatingSystem.IsLinux() && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"))) Start();
    }

    /// <summary>From then on all windows of this process open there, for as long as it runs.</summary>
    public static void Start()
    {
        if (_isRunning) return;
        // It looks for a free number itself, and tells it when it is ready.
        var start = new ProcessStartInfo("Xvfb", "-displayfd 1 -terminate -screen 0 1280x1024x24 -nolisten tcp") { RedirectStandardOutput = true, RedirectStandardError = true };
        Process server;
        try
        {
            server = Process.Start(start)!;
        }
        catch (Win32Exception)
        {
            throw new InvalidOperationException("A window needs a display here. Install Xvfb, and it will be used");
        }
        server.BeginErrorReadLine();
        string display = ":" + server.StandardOutput.ReadLine();
        Environment.SetEnvironmentVariable("DISPLAY", display);
        Environment.SetEnvironmentVariable("WAYLAND_DISPLAY", null);
        // The window library asks the system, which doesn't hear of what .NET sets.
        setenv("DISPLAY", display, 1);
        // The screen ends when its last caller has left, and this call lasts until the process is gone, however that ends.
        _isRunning = XOpenDisplay(display) != 0;
    }

    [DllImport("libc")]
    static extern int setenv(string name, string value, int overwrites);

    [DllImport("libX11.so.6")]
    static extern nint XOpenDisplay(string name);
}
