namespace Figwick.Core;

/// <summary>
/// Tells swipes from taps and slow drags. Only the last moments before the finger leaves the screen count, so a drag that
/// turns upwards at its end is a swipe upwards.
/// </summary>
public sealed class SwipeManager : Component
{
    const float LongestPress = 2;

    static readonly Living<SwipeManager> _instance = new();

    readonly Holders _holders = new();
    readonly DragTrail _trail = new();
    Vector3 _position, _start;
    double _pressedAt;
    bool _isDown;

    /// <summary>Seconds before the release that count.</summary>
    public float swipeTimeRange = 0.2f;
    /// <summary>The shortest swipe, in inches.</summary>
    public float swipeDistance = 0.3f;

    public event Action<SwipeResult>? SwipeOccurred;

    /// <summary>None in scenes without swipes.</summary>
    public static SwipeManager? Instance => _instance.Value;

    /// <summary>There are no swipes until the same holder lets go.</summary>
    public void Hold(object holder)
    {
        _holders.Add(holder);
        Enabled = false;
    }

    public void Release(object holder)
    {
        _holders.Remove(holder);
        Enabled = !_holders.Any;
    }

    protected override void OnCreated() => _instance.Value = this;

    protected override void OnStep()
    {
        Vector3 before = _position;
        _position = InputHelper.GetPosition(0);
        if (InputHelper.GetButtonDown(0)) Press();
        else if (InputHelper.GetButton(0) && _isDown) Follow(before);
        else if (InputHelper.GetButtonUp(0)) Release(before);
    }

    protected override void OnDestroyed() => SwipeOccurred = null;

    void Press()
    {
        _start = _position;
        _pressedAt = Time.Now;
        _isDown = true;
        _trail.Clear();
    }

    void Follow(Vector3 before) => _trail.Add((_position - before).AsVector2(), Time.RealNow);

    void Release(Vector3 before)
    {
        _isDown = false;
        Follow(before);
        SwipeResult swipe = Measure();
        if (swipe.length >= swipeDistance && Time.Now - _pressedAt < LongestPress) SwipeOccurred?.Invoke(swipe);
    }

    SwipeResult Measure()
    {
        const float Nothing = 0.00001f;
        var way = new Vector3(_trail.WaySince(Time.RealNow - swipeTimeRange), 0);
        Vector3 direction = way.Length() < Nothing ? Vector3.Zero : Vector3.Normalize(way);

        InputHelper input = InputHelper.instance!;
        var tilt = new Vector3(0, 0, input.mainCamera.Object.LocalEuler.Z);
        return new(
            _start, _position, direction,
            input.ScreenToWorldPoint(_start), input.ScreenToWorldPoint(_position), Vector3.Transform(direction, Maths.FromEuler(tilt)),
            way.Length(), way.Length() / Screen.Density);
    }
}
