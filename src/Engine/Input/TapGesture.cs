namespace Figwick.Engine;

/// <param name="Position">In pixels.</param>
/// <param name="On">The topmost collider where the press began, if there was one.</param>
public readonly record struct Tap(Vector2 Position, Collider? On);

/// <summary>Clicks, and double clicks for those who want them told apart.</summary>
public sealed class TapGesture : Gesture
{
    /// <summary>Real seconds from a click to the press that makes it a double one.</summary>
    const float DoubleTapTime = 0.3f;

    Vector2? _pressedAt;
    Tap? _first;
    double _firstTime;

    /// <summary>A click is told only when no second one has followed it.</summary>
    public bool AwaitsSecondTap { get; set; }

    public event Action<Tap>? Tapped;
    public event Action<Tap>? DoubleTapped;

    protected internal override void OnDisabled()
    {
        _pressedAt = null;
        _first = null;
    }

    protected internal override void OnStep()
    {
        if (Pointer.Pressed)
        {
            _pressedAt = Pointer.Position;
            if (_first is { } first && AreApart(first.Position, Pointer.Position)) TellFirst();
            // The second half of a double click is no tap of its own. It only counts when the first half waits for it here.
            if (_first is null && Pointer.WasRefused) _pressedAt = null;
        }
        if (_pressedAt is { } start && (Pointer.Cancelled || AreApart(start, Pointer.Position))) _pressedAt = null;
        if (_pressedAt is null && Time.RealNow - _firstTime >= DoubleTapTime) TellFirst();
        if (_pressedAt is not null && Pointer.Released) Release(new(Pointer.Position, Pointer.PressedOn));
    }

    void Release(Tap tap)
    {
        _pressedAt = null;
        if (_first is not null)
        {
            _first = null;
            DoubleTapped?.Invoke(tap);
        }
        else if (AwaitsSecondTap)
        {
            _first = tap;
            _firstTime = Time.RealNow;
        }
        else Tapped?.Invoke(tap);
    }

    void TellFirst()
    {
        if (_first is not { } first) return;
        _first = null;
        Tapped?.Invoke(first);
    }
}
