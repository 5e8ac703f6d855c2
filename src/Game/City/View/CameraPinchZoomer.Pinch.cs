namespace Figwick.City;

// A slow pinch moves the camera within its level; one that ends quickly changes the level.
public sealed partial class CameraPinchZoomer
{
    readonly Holders _zoomHolders = new();
    readonly List<(float Inches, double Time)> _pinchSteps = [];
    bool _isPinching;

    public PinchGesture scaleGesture;
    /// <summary>Units that the camera moves for an inch; twice as many on the map.</summary>
    public float zoomFactor = 1;
    /// <summary>Nearer than this the camera moves only by a part of each step. The dampening says by which.</summary>
    public float maxZDistance = -12;
    public float dampening = 0.15f;
    /// <summary>So many inches in the pinch's last seconds change the level.</summary>
    public float swipeDistance = 0.3f, swipeTimeRange = 0.2f;
    public float zoomedInMinDistance = -10, zoomedInMaxDistance = -14;
    public float zoomedOutMinDistance = -30, zoomedOutMaxDistance = -70;
    /// <summary>A pinch that doesn't change the level is undone.</summary>
    public bool snapBackToDefaultZoomLevel;

    public event Action? ZoomStarted, ZoomFinished;

    /// <summary>
    /// Whether gestures may move the camera nearer or farther, or open and close the map. They may not while anybody holds the zoom.
    /// </summary>
    public bool allowPinchZoom => !_zoomHolders.Any;

    /// <summary>A pinch, or the wheel, would be answered now.</summary>
    public bool MayPinch => allowInteraction && allowPinchZoom && !CityView.IsCovered;

    /// <summary>Pinches and double clicks do nothing until the same holder lets go.</summary>
    public void HoldZoom(object holder) => _zoomHolders.Add(holder);
    public void ReleaseZoom(object holder) => _zoomHolders.Remove(holder);

    void ListenToPinch(bool listens)
    {
        scaleGesture.Started -= HandleScaleStarted;
        scaleGesture.Scaled -= HandleScaled;
        scaleGesture.Completed -= HandleScaleCompleted;
        if (!listens)
        {
            FinishPinch();
            return;
        }
        scaleGesture.Started += HandleScaleStarted;
        scaleGesture.Scaled += HandleScaled;
        scaleGesture.Completed += HandleScaleCompleted;
    }

    void HandleScaleStarted()
    {
        if (!MayPinch) return;
        _isPinching = true;
        _pinchSteps.Clear();
        SwipeManager.Instance?.Hold(this);
        ZoomStarted?.Invoke();
    }

    void HandleScaled(float inches)
    {
        if (!_isPinching || !MayPinch) return;
        _pinchSteps.Add((inches, Time.RealNow));
        if (inches > 0 && targetPosition.Z > maxZDistance) inches *= dampening;
        (float farthest, float nearest) =
            isZoomedOut ? (zoomedOutMaxDistance, zoomedOutMinDistance) : (zoomedInMaxDistance, zoomedInMinDistance);
        targetPosition = targetPosition with { Z = Math.Clamp(targetPosition.Z + inches * zoomFactor, farthest, nearest) };
    }

    void HandleScaleCompleted()
    {
        if (_isPinching && MayPinch) ChooseLevel();
        FinishPinch();
    }

    /// <summary>A pinch that was forbidden midway must be finished too, or swipes would stay switched off.</summary>
    void FinishPinch()
    {
        if (!_isPinching) return;
        _isPinching = false;
        SwipeManager.Instance?.Release(this);
        ZoomFinished?.Invoke();
    }

    void ChooseLevel()
    {
        float spread = FinalSpread();
        if (isZoomedOut && spread > swipeDistance) ZoomIn();
        else if (!isZoomedOut && spread < -swipeDistance) ZoomOut();
        else if (snapBackToDefaultZoomLevel)
            targetPosition = isZoomedOut ? _homePosition with { Z = -defaultZoomedOutDistance } : _homePosition;
    }

    /// <summary>How far the fingers moved at the end of the pinch: all of the last steps that are recent and go the same way.</summary>
    float FinalSpread()
    {
        float sum = 0;
        for (int i = _pinchSteps.Count - 1; i >= 0; i--)
        {
            (float inches, double time) = _pinchSteps[i];
            if (time < Time.RealNow - swipeTimeRange || (inches < 0) != (_pinchSteps[^1].Inches < 0)) break;
            sum += inches;
        }
        return sum;
    }
}
