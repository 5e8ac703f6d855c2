namespace Figwick.Engine;

/// <summary>Two fingers that spread or close. The wheel stands in for them: upwards they spread.</summary>
public sealed class PinchGesture : Gesture
{
    const float InchesPerNotch = 0.16f;
    /// <summary>Real seconds without a notch after which the fingers are lifted.</summary>
    internal const float RestTime = 0.1f;

    double? _lastNotch;
    /// <summary>Between two real fingers, in inches.</summary>
    float? _distance;
    bool _isPinching;

    public event Action? Started;
    /// <summary>By how many inches the fingers have spread.</summary>
    public event Action<float>? Scaled;
    public event Action? Completed;

    protected internal override void OnDisabled() => End();

    protected internal override void OnStep()
    {
        float? before = _distance;
        _distance = Pointer.TwoFingers is { } fingers ? Vector2.Distance(fingers.First, fingers.Second) / Screen.Density : null;
        if (Pointer.Wheel != 0)
        {
            _lastNotch = Time.RealNow;
            Scale(Pointer.Wheel * InchesPerNotch);
        }
        else if (_distance is { } now && before is { } then && now != then) Scale(now - then);
        else if (_distance is null && (_lastNotch is null || Time.RealNow - _lastNotch >= RestTime)) End();
    }

    void Scale(float inches)
    {
        if (!_isPinching) Started?.Invoke();
        _isPinching = true;
        Scaled?.Invoke(inches);
    }

    void End()
    {
        _lastNotch = null;
        if (!_isPinching) return;
        _isPinching = false;
        Completed?.Invoke();
    }
}
