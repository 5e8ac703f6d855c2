namespace Figwick.Engine;

/// <summary>Moves one value from where it is, when the delay is over, to its end.</summary>
public sealed class Tween<T> : Tween
{
    readonly Blend<T> _blend;
    readonly Func<T> _get;
    readonly Action<T> _set;
    T _start = default!, _end;
    bool _hasStart, _isRelative, _lengthIsSpeed;

    internal Tween(Blend<T> blend, Func<T> get, Action<T> set, T end, float seconds)
    {
        _blend = blend;
        _get = get;
        _set = set;
        _end = end;
        Length = seconds;
    }

    /// <summary>Starts from here instead, and puts the value there at once.</summary>
    public Tween<T> From(T start)
    {
        _start = start;
        _hasStart = true;
        _set(start);
        return this;
    }

    /// <summary>The end that was given is a way to go from the start.</summary>
    public Tween<T> Relative()
    {
        _isRelative = true;
        return this;
    }

    /// <summary>The length that was given is a speed: units or degrees a second.</summary>
    public Tween<T> PerSecond()
    {
        _lengthIsSpeed = true;
        return this;
    }

    internal override void Measure()
    {
        if (!_lengthIsSpeed) return;
        _lengthIsSpeed = false;
        T start = _hasStart ? _start : _get();
        Length = _blend.Distance(start, _isRelative ? _blend.Add(start, _end) : _end) / Length;
    }

    private protected override void Begin()
    {
        if (!_hasStart) _start = _get();
        if (_isRelative) _end = _blend.Add(_start, _end);
    }

    private protected override void Show(float part) => _set(part switch
    {
        <= 0 => _start,
        >= 1 => _end,
        _ => _blend.Mix(_start, _end, Easing.At(Curve, part, Overshoot)),
    });
}
