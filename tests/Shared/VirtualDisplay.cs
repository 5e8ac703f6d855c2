using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Figwick.Tests;

/// <summary>A screen that nobody sees, so that windows open on Linux machines without a display.</summary>
static class VirtualDisplay
{
    /// <summary>Does nothing where there is a display. The screen ends with this process.</summary>
    public static void StartIfNeeded()
    {
        if (!OperatingSystem.IsLinux() || !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"))) return;
        // It looks for a free number itself, and tells it when it is ready.
        var start = new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 1280x1024x24 -nolisten tcp") { RedirectStandardOutput = true, RedirectStandardError = true };
        Process server;
        try
        {
            server = Process.Start(start)!;
        }
        catch (Win32Exception)
        {
            throw new InvalidOperationException("There is no display here. Install Xvfb, and it will be used");
        }
        AppDomain.CurrentDomain.ProcessExit += (_, _) => server.Kill();
        server.BeginErrorReadLine();
        string display = ":" + server.StandardOutput.ReadLine();
        Environment.SetEnvironmentVariable("DISPLAY", display);
        // The window library asks the system, which doesn't hear of what .NET sets.
        setenv("DISPLAY", display, 1);
    }

    [DllImport("libc")]
    static extern int setenv(string name, string value, int overwrites);
}
