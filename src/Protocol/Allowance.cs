namespace Figwick.Protocol;

/// <summary>Limits how much somebody may do: so much a second in the long run, and up to a larger amount in one burst.</summary>
public sealed class Allowance(double aSecond, double atOnce)
{
    double _used, _asOf;

    /// <summary>Takes the amount if that much is left. Otherwise it takes nothing and returns false.</summary>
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
