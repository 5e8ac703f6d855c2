namespace Figwick.Engine;

/// <summary>A press that moves.</summary>
public sealed class PanGesture : Gesture
{
    Vector2? _last;
    bool _isPanning;

    public event Action? Started;
    /// <summary>From a pixel to a pixel. The first step begins where the press did, so nothing of the way is lost.</summary>
    public event Action<Vector2, Vector2>? Panned;
    public event Action? Completed;

    protected internal override void OnDisabled() => End();

    protected internal override void OnStep()
    {
        if (Pointer.Pressed) _last = Pointer.Position;
        if (_last is not { } last) return;
        if (!_isPanning && AreApart(last, Pointer.Position))
        {
            _isPanning = true;
            Started?.Invoke();
        }
        if (_isPanning && last != Pointer.Position)
        {
            _last = Pointer.Position;
            Panned?.Invoke(last, Pointer.Position);
        }
        if (Pointer.Released) End();
    }

    void End()
    {
        _last = null;
        if (!_isPanning) return;
        _isPanning = false;
        Completed?.Invoke();
    }
}
