namespace Figwick.City;

// On the map a tap sets the player's own marker, unless it was meant for something else.
public sealed partial class CityController
{
    const float WayPointRest = 0.4f;
    /// <summary>
    /// Frames after a hold has ended in which the player still can't set a mark: the tap that ended the hold isn't meant for the map.
    /// </summary>
    const int FramesOfTap = 2;
    /// <summary>Seconds after a hint in which the map takes no clicks: a second one on the hint's button would land there.</summary>
    const float MapTapRest = 2;
    const float GlideTime = 0.6f;
    const string MarkExplainedKey = "FLAG_EXPLAINED";
    const float MarkNoteTime = 5;
    const string WayPointIntro = "Landmarkicon_intro_waypoint";

    /// <summary>From a mark to the note above it. On the map, up is north.</summary>
    static readonly Vector3 _aboveMark = new(0, 0, 1.6f);

    public SceneObject? wayPoint;

    readonly Holders _manualWayPointHolders = new();
    int _manualWayPointReleaseFrame;
    double _wayPointRestsUntil, _mapTapsRestUntil;
    Routine? _mapTap, _forgettingButton, _explainingMark;
    LandmarkIcon? _chosenIcon;
    int _missionOfMarkTakenOff = NoMission;

    /// <summary>
    /// An icon on the map was chosen. Tells which one, whether a second click gives it up, and whether the player has just placed their own
    /// marker.
    /// </summary>
    public event Action<LandmarkIcon, bool, bool>? OnLandmarkWayPointClicked;

    public LandmarkIcon? wayPointIcon { get; private set; }
    public bool landmarkPressed { get; private set; }
    public bool touchStartedOnButton { get; private set; }

    /// <summary>A hint has just marked a place, which no click may change yet.</summary>
    public bool isMapResting => Time.Now < _mapTapsRestUntil;

    /// <summary>
    /// Whether clicks on the map set no mark. That is so while anybody holds it by <see cref="HoldManualWayPoint"/>, and for a moment
    /// after.
    /// </summary>
    public bool preventManualWayPoint => _manualWayPointHolders.Any || Time.Frame < _manualWayPointReleaseFrame + FramesOfTap;

    bool IsMapTapFree =>
        wayPoint && pinchZoomer.isZoomedOut && zoomType == ZoomType.Normal && !preventManualWayPoint && !touchStartedOnButton
        && !landmarkPressed && !CityView.IsTitleShown && !IsPaused && Communicator.instance is not { PopUpActive: true }
        && !isMapResting;

    public void MoveWayPointToPosition(Vector3 worldPos)
    {
        if (Time.Now < _wayPointRestsUntil || exitingCityScene || !wayPoint || !wayPointIcon) return;
        _wayPointRestsUntil = Time.Now + WayPointRest;
        wayPoint.Position = worldPos;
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
        // A double click on a hint's mark takes the mark off and puts it on again. It then still belongs to the hint's mission.
        bool isSameMark = icon == _chosenIcon && !manualWayPointClick;
        (HintedMissionUID, _missionOfMarkTakenOff) = isSameMark ? (_missionOfMarkTakenOff, HintedMissionUID) : (NoMission, NoMission);
        _chosenIcon = icon;
        OnLandmarkWayPointClicked?.Invoke(icon, unselectSelected, manualWayPointClick);
        // In the street the camera follows the hero, and doesn't go to the icon.
        if (!icon.landmark || !pinchZoomer.isZoomedOut) return;
        cameraHolder.MoveTo(icon.landmark.Position, GlideTime);
        _explainingMark?.Stop();
        _explainingMark = StartRoutine(ExplainMark(icon));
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

    /// <summary>Explains once that the hero doesn't set out for a mark on the map, as he does for a click in the street.</summary>
    IEnumerator<Wait> ExplainMark(LandmarkIcon mark)
    {
        if (SaveUtility.GetInt(MarkExplainedKey) == 1) yield break;
        // The camera is on its way there.
        yield return Wait.Seconds(GlideTime);
        if (!CityView.IsMapShown || CityView.IsCovered || IsInLesson || !mark || !mark.isSelectedLandmarkWayPoint) yield break;
        SaveUtility.SetInt(MarkExplainedKey, 1);
        SceneObject place = mark.landmark!;
        TutorialPopUp.SayInStreet(Texts.Get("MAP_MARK"), place, _aboveMark, MarkNoteTime, scale: 0.8f);
        yield return Wait.Until(static () => !CityView.IsMapShown);
        TutorialPopUp.HushInStreet(place);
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
