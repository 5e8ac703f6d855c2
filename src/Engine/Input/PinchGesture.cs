namespace Figwick.Engine;

/// <summary>The wheel stands in for two fingers: upwards they spread.</summary>
public sealed class PinchGesture : Gesture
{
    const float InchesPerNotch = 0.16f;
    /// <summary>Real seconds without a notch after which the fingers are lifted.</summary>
    internal const float RestTime = 0.1f;

    double? _lastNotch;

    public event Action? Started;
    /// <summary>By how many inches the fingers have spread.</summary>
    public event Action<float>? Scaled;
    public event Action? Completed;

    protected internal override void OnDisabled() => End();

    protected internal override void OnStep()
    {
        if (Pointer.Wheel != 0)
        {
            if (_lastNotch is null) Started?.Invoke();
            _lastNotch = Time.RealNow;
            Scaled?.Invoke(Pointer.Wheel * InchesPerNotch);
        }
        else if (Time.RealNow - _lastNotch >= RestTime) End();
    }

    void End()
    {
        if (_lastNotch is null) return;
        _lastNotch = null;
        Completed?.Invoke();
    }
}
