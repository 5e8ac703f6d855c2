using System.Runtime.InteropServices;
using Microsoft.Win32;

namespace Figwick.Engine;

/// <summary>
/// Ctrl-C, or a system that shuts down. The first signal only asks, so that the game can save as it does when its window is closed;
/// a second one ends it at once.
/// </summary>
sealed class StopSignals : IDisposable
{
    readonly PosixSignalRegistration[] _registrations;
    readonly ManualResetEventSlim _isOver = new();
    volatile bool _hasCome;

    public StopSignals()
    {
        _registrations =
            [PosixSignalRegistration.Create(PosixSignal.SIGINT, Note), PosixSignalRegistration.Create(PosixSignal.SIGTERM, Note)];
        if (OperatingSystem.IsWindows()) SystemEvents.SessionEnded += FinishBeforeSessionEnds;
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
        signal.Cancel = !_hasCome;
        _hasCome = true;
    }

    /// <summary>Windows sends no signal to a program with a window, and ends it as soon as this returns.</summary>
    void FinishBeforeSessionEnds(object sender, SessionEndedEventArgs _)
    {
        _hasCome = true;
        _isOver.Wait();
    }
}
