namespace Figwick.City;

// On the map a tap sets the player's own marker, unless it was meant for something else.
public sealed partial class CityController
{
    const float WayPointRest = 0.4f;
    /// <summary>
    /// Frames after a hold has ended in which the player still can't set a mark: the tap that ended the hold isn't meant for the map.
    /// </summary>
    const int FramesOfTap = 2;
    const float GlideTime = 0.6f;
    /// <summary>The hero is this near to a place that he has found.</summary>
    const float FoundDistance = 0.8f;
    const string WayPointIntro = "Landmarkicon_intro_waypoint";

    public SceneObject? wayPoint;

    readonly Holders _manualWayPointHolders = new();
    int _manualWayPointReleaseFrame;
    double _wayPointRestsUntil;
    Routine? _mapTap, _forgettingButton;
    LandmarkIcon? _chosenIcon;
    /// <summary>
    /// The mission that was pinned when the player marked a place of their own, or -1. None while the waypoint is the game's.
    /// </summary>
    int? _missionOfOwnMark;

    /// <summary>
    /// An icon was chosen, by the player or by the game. Tells which one, whether a second click gives it up, and whether it is the flag,
    /// which has just been put somewhere.
    /// </summary>
    public event Action<LandmarkIcon, bool, bool>? OnLandmarkWayPointClicked;

    public LandmarkIcon? wayPointIcon { get; private set; }
    public bool landmarkPressed { get; private set; }
    public bool touchStartedOnButton { get; private set; }

    /// <summary>
    /// Whether clicks on the map set no mark. That is so while anybody holds it by <see cref="HoldManualWayPoint"/>, and for a moment
    /// after.
    /// </summary>
    public bool preventManualWayPoint => _manualWayPointHolders.Any || Time.Frame < _manualWayPointReleaseFrame + FramesOfTap;

    bool IsMapTapFree =>
        wayPoint && pinchZoomer.isZoomedOut && zoomType == ZoomType.Normal && !preventManualWayPoint && !touchStartedOnButton
        && !landmarkPressed && !CityView.IsTitleShown && !IsPaused && Communicator.instance is not { PopUpActive: true }
        && Time.Now >= _wayPointRestsUntil;

    /// <param name="marked">Who or what the flag stands at. A click on the flag is one on them.</param>
    public void MoveWayPointToPosition(Vector3 worldPos, SceneObject? marked = null)
    {
        if (exitingCityScene || !wayPoint || !wayPointIcon) return;
        _wayPointRestsUntil = Time.Now + WayPointRest;
        wayPoint.Position = worldPos;
        wayPoint.GetComponent<Landmark>()!.item = marked?.GetComponentBelow<InterfaceItem>();
        GameUI.instance?.PutAmongLandmarks(wayPointIcon);
        wayPointIcon.Object.SetActive(true);
        wayPointIcon.waypointArrow.Object.SetActive(true);
        wayPointIcon.animator.Play(WayPointIntro, 0);
        LandmarkWayPointClicked(wayPointIcon, unselectSelected: true, manualWayPointClick: true);
    }

    public void LandmarkWayPointDown(LandmarkIcon? icon)
    {
        if (icon is not { IsManualWayPoint: true }) landmarkPressed = true;
    }

    public void LandmarkWayPointReleased(LandmarkIcon? icon) => landmarkPressed = false;

    public void LandmarkWayPointClicked(LandmarkIcon? icon, bool unselectSelected, bool manualWayPointClick)
    {
        if (!icon) return;
        _chosenIcon = icon;
        OnLandmarkWayPointClicked?.Invoke(icon, unselectSelected, manualWayPointClick);
        if (icon.isSelectedLandmarkWayPoint) (_missionOfOwnMark, _way) = (Player.instance.GetPinnedMission()?.uid ?? -1, null);
        else EndOwnMark();
        // In the street the camera follows the hero, and doesn't go to the icon.
        if (icon.landmark && pinchZoomer.isZoomedOut) cameraHolder.MoveTo(icon.landmark.Position, GlideTime);
    }

    /// <summary>Whether the hero has come to the player's own mark, or as near as the streets lead.</summary>
    bool HasFoundOwnMark()
    {
        if (_missionOfOwnMark is null || CityView.IsMapShown) return false;
        // What was marked may have gone, as people do at night.
        if (!_chosenIcon || _chosenIcon.landmark is not { ActiveInHierarchy: true } place) return true;
        float toStreet = Vector3.Distance(GetNearestPathNodeToPosition(place.Position)!.Object.Position, place.Position);
        return IsHeroWithin(Math.Max(FoundDistance, toStreet), place);
    }

    /// <summary>The pinned mission's place is marked again.</summary>
    void EndOwnMark()
    {
        if (_chosenIcon) _chosenIcon.Unchoose();
        _missionOfOwnMark = null;
        _way = null;
        ReconsiderWay();
    }

    /// <summary>The player can't put a mark on the map until the same holder lets go.</summary>
    public void HoldManualWayPoint(object holder) => _manualWayPointHolders.Add(holder);

    public void ReleaseManualWayPoint(object holder)
    {
        if (_manualWayPointHolders.Remove(holder)) _manualWayPointReleaseFrame = Time.Frame;
    }

    void TakeWayPointIcon()
    {
        wayPointIcon = wayPoint?.GetComponent<Landmark>()?.icon;
        wayPointIcon?.IsManualWayPoint = true;
        wayPointIcon?.Object.SetActive(false);
    }

    /// <summary>Waits a frame, in which every button can tell that the tap was meant for it.</summary>
    void HandleSingleTap(Vector2 screenPosition)
    {
        if (exitingCityScene) return;
        _mapTap?.Stop();
        _mapTap = StartRoutine(AfterFrames(1, () => SetWayPointBelow(screenPosition)));
    }

    void SetWayPointBelow(Vector2 screenPosition)
    {
        if (!IsMapTapFree) return;
        // Whoever clicks beside a figure's card wants to be rid of it, not to mark what it hid.
        if (GameUI.instance?.mySquad is { isOpen: true } party)
        {
            party.HideNow();
            return;
        }
        Vector3 ground = pinchZoomer.GroundAt(screenPosition);
        if (IsPointInsideAnyDistrictBounds(ground)) MoveWayPointToPosition(ground);
        else if (GetNearestPathNodeToPosition(ground) is { } nearest) MoveWayPointToPosition(nearest.Object.Position);
    }

    void HandleZoomedIn()
    {
        if (!wayPointIcon || !wayPointIcon.Object.ActiveInHierarchy) return;
        Animator icon = wayPointIcon.animator;
        if (icon.IsName(WayPointIntro) || icon.IsName("Landmarkicon_select_loop")) icon.Play("Landmarkicon_select_outro");
    }

    void HandleKitUIItemOnDown(InterfaceItem item)
    {
        _forgettingButton?.Stop();
        touchStartedOnButton = true;
    }

    void HandleKitUIItemOnRelease(InterfaceItem item)
    {
        _forgettingButton?.Stop();
        _forgettingButton = StartRoutine(AfterFrames(3, () => touchStartedOnButton = false));
    }

    static IEnumerator<Wait> AfterFrames(int frames, Action then)
    {
        for (int i = 0; i < frames; i++) yield return Wait.EndOfFrame;
        then();
    }
}
