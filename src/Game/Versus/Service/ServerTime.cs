namespace Figwick.Versus;

/// <summary>
/// The server's clock as this machine estimates it, from pings: the answer is taken to be half as old as the ping. The quickest
/// answer is the best one, but it ages, since no two clocks run alike.
/// </summary>
sealed class ServerTime
{
    const double PingPause = 3;
    /// <summary>Seconds by which two clocks may part in a second.</summary>
    const double Drift = 0.001;

    double _lead, _error = double.MaxValue, _measuredAt, _pingedAt;
    double _last;

    /// <summary>In seconds since the server started; 0 until it has told. It stands still rather than step back.</summary>
    internal double Now
    {
        get
        {
            if (_error == double.MaxValue) return 0;
            _last = Math.Max(_last, Time.RealNow + _lead);
            return _last;
        }
    }

    /// <summary>True when it is time for a ping, which must be sent then.</summary>
    internal bool TryBeginPing()
    {
        if (Time.RealNow < _pingedAt + PingPause) return false;
        _pingedAt = Time.RealNow;
        return true;
    }

    internal void Hear(double sentAt, double serverTime)
    {
        double now = Time.RealNow;
        double error = (now - sentAt) / 2;
        if (error > _error + (now - _measuredAt) * Drift) return;
        _error = error;
        _measuredAt = now;
        _lead = serverTime + error - now;
    }

    /// <summary>Another connection may lead to another server, whose clock began at another time.</summary>
    internal void Reset()
    {
        _last = 0;
        _error = double.MaxValue;
    }
}
