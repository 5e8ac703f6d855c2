using System.Net;
using Figwick.Protocol;

namespace Figwick.Server;

/// <summary>
/// Tells whoever runs the server whom it has thrown out, and why. It knows them by their address: names and codes are the players' own.
/// </summary>
sealed class ExitLog(ServerClock clock, ILogger<ExitLog> log)
{
    /// <summary>Nobody shall fill the disk by coming back again and again.</summary>
    const int LinesASecond = 1, LinesAtOnce = 100;

    readonly Lock _lock = new();
    readonly Allowance _lines = new(LinesASecond, LinesAtOnce);
    int _untold;

    public void Tell(IPAddress address, string reason)
    {
        lock (_lock)
        {
            if (!_lines.Take(clock.Now))
            {
                _untold++;
                return;
            }
            if (_untold > 0) log.LogWarning("Threw out {Count} more, too many to tell of each", _untold);
            _untold = 0;
            log.LogWarning("Threw out {Address}, who {Reason}", address, reason);
        }
    }
}
