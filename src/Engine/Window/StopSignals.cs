using System.Runtime.InteropServices;

namespace Figwick.Engine;

/// <summary>
/// Ctrl-C, or a system that shuts down. The first signal only asks, so that the game can save as it does when its window is closed;
/// a second one ends it at once.
/// </summary>
sealed class StopSignals : IDisposable
{
    readonly PosixSignalRegistration[] _registrations;
    volatile bool _hasCome;

    public StopSignals() => _registrations =
        [PosixSignalRegistration.Create(PosixSignal.SIGINT, Note), PosixSignalRegistration.Create(PosixSignal.SIGTERM, Note)];

    public bool HasCome => _hasCome;

    public void Dispose()
    {
        foreach (PosixSignalRegistration registration in _registrations) registration.Dispose();
    }

    void Note(PosixSignalContext signal)
    {
        signal.Cancel = !_hasCome;
        _hasCome = true;
    }
}
