namespace Figwick.City;

/// <summary>
/// The city's camera has two levels: the street, where its rig follows the hero, and the map, which the player pans. The rig stands at
/// what is looked at and turns; the camera slides along the rig's axis. This file has the levels, the others the gestures.
/// </summary>
public sealed partial class CameraPinchZoomer : Component
{
    const float LevelChangeTime = 0.4f;
    /// <summary>This near to its goal the camera has arrived.</summary>
    const float Tolerance = 0.02f;
    /// <summary>
    /// From this near the camera jumps to its goal, which it would never quite reach otherwise. While it rests, the map isn't drawn anew.
    /// </summary>
    const float LastStep = 0.004f;
    /// <summary>Outlines as wide as in the street would drown the map.</summary>
    const float InkWidthInStreet = 0.66f, InkWidthOnMap = 0.34f;
    /// <summary>How fine models are on the map and on the way there, where half a district is seen from ever new angles.</summary>
    const float MapDetail = 0.65f;
    /// <summary>Up to this distance, from which the title shows the town, treetops must still look round.</summary>
    const float DistanceOfTitle = 21, DetailOfTitle = 0.8f;

    Vector3 _homePosition, _homeRotation;
    float _homeNear, _homeFar;
    bool _isUnderWay;

    public Camera thisCamera;
    public SceneObject cameraTransform;
    /// <summary>The camera's speed in a second, as a multiple of the way that remains to its goal.</summary>
    public float approachFactor = 9;
    public float defaultZoomedOutDistance = 50;
    public Vector3 zoomedOutRotation = new(75, 0, 0);

    /// <summary>The level has changed; the camera has only begun to move.</summary>
    public event Action? ZoomedOut, ZoomedIn;
    public event Action? ZoomedOutMoveFinished, ZoomedInMoveFinished;
    public event Action? CamReachedTargetPos;

    public CameraFollow cameraFollow => field ??= GetComponent<CameraFollow>()!;
    /// <summary>The map is shown.</summary>
    public bool isZoomedOut { get; private set; }
    /// <summary>The game time at which it last came down from the map.</summary>
    public double lastZoomInTime { get; private set; } = double.NegativeInfinity;
    /// <summary>Off, no gesture moves the camera.</summary>
    public bool allowInteraction { get; set; } = true;
    /// <summary>Where on the rig the camera is going.</summary>
    [NotContent] public Vector3 targetPosition { get; set; }
    [NotContent] public Vector3 targetOffset { get; set; }

    /// <summary>How the rig is turned in the street.</summary>
    [NotContent]
    public Vector3 HomeRotation
    {
        get => _homeRotation;
        set
        {
            _homeRotation = value;
            if (!isZoomedOut) TurnTo(value);
        }
    }

    public void ToggleZoom()
    {
        Log.Info("CameraPinchZoomer.ToggleZoom");
        if (isZoomedOut) ZoomIn();
        else ZoomOut();
    }

    public void ZoomIn(bool playSFX = true) => ZoomIn(-_homePosition.Z, playSFX);
    public void ZoomOut(bool playSFX = true) => ZoomOut(defaultZoomedOutDistance, playSFX);

    public void ZoomIn(float zoomInDistance, bool playSFX)
    {
        if (!isZoomedOut) return;
        if (playSFX) WXAudioManager.PlaySound("Audio/SFX/sfx_map_zoom-in");
        ChangeLevel(toMap: false, zoomInDistance);
        lastZoomInTime = Time.Now;
        TurnTo(_homeRotation).OnDone(() => ZoomedInMoveFinished?.Invoke());
        ZoomedIn?.Invoke();
    }

    public void ZoomOut(float zoomOutDistance, bool playSFX)
    {
        if (isZoomedOut) return;
        if (playSFX) WXAudioManager.PlaySound("Audio/SFX/sfx_map_zoom-out");
        ChangeLevel(toMap: true, zoomOutDistance);
        Object.MoveTo(WithinPanBounds(Object.Position), LevelChangeTime).Ease(Ease.OutSine);
        TurnTo(zoomedOutRotation).OnDone(() => ZoomedOutMoveFinished?.Invoke());
        ZoomedOut?.Invoke();
    }

    protected override void OnCreated()
    {
        targetPosition = _homePosition = cameraTransform.LocalPosition;
        _homeRotation = Object.LocalEuler;
        _homeNear = thisCamera.Near;
        _homeFar = thisCamera.Far;
        defaultZoomedOutDistance = MathF.Abs(defaultZoomedOutDistance);
    }

    protected override void OnEnabled()
    {
        ListenToPinch(true);
        ListenToPanAndTaps(true);
    }

    protected override void OnDisabled()
    {
        ListenToPinch(false);
        ListenToPanAndTaps(false);
    }

    protected override void OnLateStep()
    {
        ApproachTarget();
        Glide();
    }

    void ChangeLevel(bool toMap, float distance)
    {
        Tween.Kill(Object);
        StopGliding();
        isZoomedOut = toMap;
        thisCamera.KeepsWhatRests = toMap;
        targetPosition = targetPosition with { Z = -distance };
        zoomFactor *= toMap ? 2 : 0.5f;
        cameraFollow.Enabled = !toMap;
        tapGesture.Enabled = toMap;
    }

    Tween TurnTo(Vector3 rotation) => Object.RotateLocalTo(rotation, LevelChangeTime).Ease(Ease.OutSine);

    void ApproachTarget()
    {
        Vector3 goal = targetPosition + targetOffset;
        _isUnderWay |= Vector3.Distance(cameraTransform.LocalPosition, goal) > Tolerance;
        Vector3 place = Vector3.Lerp(cameraTransform.LocalPosition, goal, Math.Min(1, Time.Delta * approachFactor));
        if (Vector3.Distance(place, goal) < LastStep) place = goal;
        cameraTransform.LocalPosition = place;

        float towardsMap = (place.Z - zoomedInMaxDistance) / (zoomedOutMaxDistance - zoomedInMaxDistance);
        thisCamera.InkWidth = float.Lerp(InkWidthInStreet, InkWidthOnMap, Math.Clamp(towardsMap, 0, 1));
        thisCamera.Detail = DetailFrom(-place.Z);
        FitLens(-place.Z);

        if (!_isUnderWay || Vector3.Distance(place, goal) > Tolerance) return;
        _isUnderWay = false;
        CamReachedTargetPos?.Invoke();
    }

    float DetailFrom(float distance)
    {
        if (distance <= 1 - zoomedInMaxDistance) return 1;
        return distance <= DistanceOfTitle ? DetailOfTitle : MapDetail;
    }

    /// <summary>
    /// The camera may go farther away than the map's usual range. A narrower field of view then keeps the town as large as it was, and the
    /// near and the far plane move along.
    /// </summary>
    void FitLens(float distance)
    {
        float beyond = Math.Max(0, distance + zoomedOutMaxDistance);
        thisCamera.Near = _homeNear + beyond;
        thisCamera.Far = _homeFar + beyond;
        if (beyond > 0) thisCamera.FieldOfView = cameraFollow.targetFOV * (distance - beyond) / distance;
    }
}
