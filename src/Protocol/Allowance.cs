namespace Figwick.Protocol;

/// <summary>Allows so much a second in the long run, and more for a moment.</summary>
public sealed class Allowance(double aSecond, double atOnce)
{
    double _used, _asOf;

    /// <summary>False, and nothing is taken, when not so much is left.</summary>
    /// <param name="now">In seconds, always by the same clock.</param>
    public bool Take(double now, double amount = 1)
    {
        _used = Math.Max(0, _used - (now - _asOf) * aSecond);
        _asOf = now;
        if (_used + amount > atOnce) return false;
        _used += amount;
        return true;
    }
}
