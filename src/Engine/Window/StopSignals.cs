using System.Runtime.InteropServices;
using Microsoft.Win32;
using SDL;

namespace Figwick.Engine;

/// <summary>
/// Ctrl-C, a closed terminal, or a system that shuts down. They only ask, so that the game can save as it does when its window is closed.
/// A second Ctrl-C ends it at once; the others often come twice by themselves, from a shell and from the system.
/// </summary>
sealed unsafe class StopSignals : IDisposable
{
    readonly PosixSignalRegistration[] _registrations;
    readonly ManualResetEventSlim _isOver = new();
    volatile bool _hasCome;

    public StopSignals()
    {
        PosixSignal[] signals = [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];
        _registrations = [.. signals.Select(signal => PosixSignalRegistration.Create(signal, Note))];
        if (OperatingSystem.IsWindows()) SystemEvents.SessionEnded += FinishBeforeSessionEnds;
        if (SDL3.SDL_GetCurrentVideoDriver() == "x11") XSetIOErrorHandler(&FinishBeforeExit);
    }

    public bool HasCome => _hasCome;

    public void Dispose()
    {
        _isOver.Set();
        if (OperatingSystem.IsWindows()) SystemEvents.SessionEnded -= FinishBeforeSessionEnds;
        foreach (PosixSignalRegistration registration in _registrations) registration.Dispose();
    }

    void Note(PosixSignalContext signal)
    {
        bool insists = _hasCome && signal.Signal == PosixSignal.SIGINT;
        signal.Cancel = !insists;
        _hasCome = true;
    }

    /// <summary>Windows sends no signal to a program with a window, and ends it as soon as this returns.</summary>
    void FinishBeforeSessionEnds(object sender, SessionEndedEventArgs _)
    {
        _hasCome = true;
        _isOver.Wait();
    }

    /// <summary>A desktop may end before its programs. X11's library then ends the process as soon as this returns.</summary>
    [UnmanagedCallersOnly]
    static int FinishBeforeExit(nint display)
    {
        World.CurrentOrNone?.Quit();
        return 0;
    }

    [DllImport("libX11.so.6")]
    static extern nint XSetIOErrorHandler(delegate* unmanaged<nint, int> handler);
}
