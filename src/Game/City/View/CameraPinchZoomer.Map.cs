namespace Figwick.City;

// The map is dragged, flicked and tapped.
public sealed partial class CameraPinchZoomer
{
    /// <summary>A drag that has rested this many seconds, or whose last step was this short, is no flick.</summary>
    const float LongestRest = 0.1f, ShortestFlickStep = 0.01f;
    /// <summary>The glide is reckoned in frames of this length, so that it goes as far on every machine.</summary>
    const float GlideFrame = 1 / 60f;

    static readonly Plane _ground = new(Vector3.UnitY, 0);

    readonly Holders _panHolders = new();
    Vector3 _panDelta;
    double _lastPanTime;
    float? _glideTime;

    public PanGesture panGesture;
    /// <summary>Enabled on the map only.</summary>
    public TapGesture tapGesture;
    /// <summary>How far the rig may go on the map.</summary>
    public float panMinX = -13, panMaxX = 22.5f, panMinZ = -28, panMaxZ = 16;
    /// <summary>Seconds that the map glides after a flick.</summary>
    public float smoothDuration = 1;

    /// <summary>A tap on the map, at a pixel where neither a button nor an icon is.</summary>
    public event Action<Vector2>? SingleTap;

    /// <summary>Whether the player can drag the map. They can't while anybody holds it by <see cref="HoldPan"/>.</summary>
    public bool allowPan => !_panHolders.Any;
    public bool allowDoubleClickZoomIn => allowPinchZoom;

    bool MayPan => isZoomedOut && allowInteraction && allowPan && !CityView.IsCovered && !CityView.IsButton(Pointer.PressedOn);

    /// <summary>The map can't be dragged until the same holder lets go.</summary>
    public void HoldPan(object holder) => _panHolders.Add(holder);
    public void ReleasePan(object holder) => _panHolders.Remove(holder);

    public Vector3 GroundAt(Vector2 pixel)
    {
        Ray ray = thisCamera.ScreenRay(pixel);
        return ray.At(ray.DistanceTo(_ground)) with { Y = 0 };
    }

    void ListenToPanAndTaps(bool listens)
    {
        panGesture.Started -= HandlePanStarted;
        panGesture.Panned -= HandlePanned;
        panGesture.Completed -= HandlePanCompleted;
        tapGesture.Tapped -= HandleSingleTapped;
        tapGesture.DoubleTapped -= HandleDoubleTapped;
        if (!listens) return;
        panGesture.Started += HandlePanStarted;
        panGesture.Panned += HandlePanned;
        panGesture.Completed += HandlePanCompleted;
        tapGesture.Tapped += HandleSingleTapped;
        tapGesture.DoubleTapped += HandleDoubleTapped;
    }

    void HandlePanStarted()
    {
        StopGliding();
        // A drag clicks nothing, though a house may stay below the pointer all the way.
        CityView.LetGoOfStreet();
    }

    void HandlePanned(Vector2 from, Vector2 to)
    {
        if (!MayPan) return;
        Vector3 step = GroundAt(to) - GroundAt(from);
        Object.Position = WithinPanBounds(Object.Position - step);
        _panDelta = step * GlideFrame / Time.SmoothDelta;
        _lastPanTime = Time.Now;
    }

    void HandlePanCompleted()
    {
        bool isFlick = Math.Max(MathF.Abs(_panDelta.X), MathF.Abs(_panDelta.Z)) > ShortestFlickStep
            && Time.Now - _lastPanTime <= LongestRest;
        if (isFlick && MayPan) _glideTime = 0;
        else StopGliding();
    }

    void Glide()
    {
        if (_glideTime is not { } time) return;
        _glideTime = time += Time.SmoothDelta;
        float frames = Time.SmoothDelta / GlideFrame, part = Math.Min(1, time / smoothDuration);
        Object.Position = WithinPanBounds(Object.Position - _panDelta * frames);
        _panDelta *= MathF.Pow(1 - part * part * (3 - 2 * part), frames);
        if (part >= 1) StopGliding();
    }

    void StopGliding()
    {
        _glideTime = null;
        _panDelta = Vector3.Zero;
    }

    void HandleSingleTapped(Tap tap)
    {
        if (allowInteraction && CityView.IsPlace(tap.On) && !CityView.IsCovered) SingleTap?.Invoke(tap.Position);
    }

    void HandleDoubleTapped(Tap tap)
    {
        if (allowInteraction && allowDoubleClickZoomIn && !CityView.IsButton(tap.On) && !CityView.IsCovered) ZoomIn();
    }

    Vector3 WithinPanBounds(Vector3 place) => new(Math.Clamp(place.X, panMinX, panMaxX), place.Y, Math.Clamp(place.Z, panMinZ, panMaxZ));
}
