namespace Figwick.Server;

/// <summary>So much a second in the long run, and more for a moment.</summary>
sealed class Allowance(ServerClock clock, double aSecond, double atOnce)
{
    double _used, _asOf = clock.Now;

    /// <summary>False when there is none left.</summary>
    public bool Take()
    {
        double now = clock.Now;
        _used = Math.Max(0, _used - (now - _asOf) * aSecond);
        _asOf = now;
        if (_used + 1 > atOnce) return false;
        _used++;
        return true;
    }
}
