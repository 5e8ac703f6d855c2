namespace Figwick.City;

// On the map an icon can be chosen as the waypoint; it then stays in sight in the street.
public sealed partial class LandmarkIcon
{
    const string SelectState = "Landmarkicon_select", SelectLoopState = "Landmarkicon_select_loop";
    const string DeselectState = "Landmarkicon_select_outro", IntroState = "Landmarkicon_intro_waypoint";
    const float DeselectTime = 0.3f;

    Routine? _leaving;

    public Animator animator;
    public InterfaceItem uiItem;
    public FlatCollider boxCollider;
    public float colliderSelectedSize = 60, colliderUnSelectedSize = 35;
    /// <summary>Only the flag shows it.</summary>
    public SpriteRenderer waypointArrow;

    /// <summary>It is the flag, which the player can put anywhere on the map, and the game where a mission leads.</summary>
    [NotContent] public bool IsManualWayPoint { get; set; }
    [NotContent] public bool isSelectedLandmarkWayPoint { get; set; }

    /// <summary>Whether a click on the map chooses it, or travels there. Lessons forbid that until the map is opened anew.</summary>
    [NotContent]
    public bool takesTaps
    {
        get;
        set
        {
            field = value;
            SuitTaps();
        }
    }

    /// <summary>The icon's place can be seen in the street, so a click on the icon is one on whom or what it marks.</summary>
    public bool isWithLandmark => _sight == Sight.IconWithLandmark && !CityView.IsMapShown;

    /// <summary>The person, door or thing that takes a click on the icon.</summary>
    public InterfaceItem? markedItem =>
        isWithLandmark && landmark?.GetComponent<Landmark>()?.item is { IsActiveAndEnabled: true } item ? item : null;

    static CityController? City => CityController.instance;

    public void EnterMap(LandmarkSettings settings)
    {
        Take(settings);
        waypointArrow.Scale = new(0.7f, 0.7f, 1);
        if (isSelectedLandmarkWayPoint) animator.Play(SelectState);
    }

    public void EnterStreet(LandmarkSettings settings)
    {
        Take(settings);
        waypointArrow.Scale = Vector3.One;
        if (animator.CurrentState is IntroState or SelectState or SelectLoopState) animator.Play(DeselectState);
        if (!isSelectedLandmarkWayPoint) return;
        minScale *= 2;
        hideAtMinScale = false;
        animator.Play("Landmarkicon_selected_loop");
    }

    /// <summary>Called for every icon when one is chosen, so that the others are given up.</summary>
    /// <param name="unselectSelected">Whether choosing the icon that is chosen already gives it up.</param>
    /// <param name="manualWayPointClick">Whether the flag has just been put somewhere.</param>
    public void SelectLandmarkWayPoint(LandmarkIcon icon, bool unselectSelected, bool manualWayPointClick)
    {
        if (icon != this)
        {
            isSelectedLandmarkWayPoint = false;
            animator.Play("Landmarkicon_hold");
            if (IsManualWayPoint && !manualWayPointClick) Object.SetActive(false);
            return;
        }
        bool wasMoved = IsManualWayPoint && (manualWayPointClick || !Object.IsActive);
        if (isSelectedLandmarkWayPoint && unselectSelected && !wasMoved) Deselect();
        else Select(isDropping: IsManualWayPoint && manualWayPointClick);
        if (CityView.IsMapShown) WXAudioManager.PlaySound("Audio/SFX/sfx_gui_markerplace");
    }

    /// <summary>Gives the icon up as the waypoint, without a click on the map: the player may be in the street.</summary>
    public void Unchoose()
    {
        if (!isSelectedLandmarkWayPoint) return;
        Deselect();
        SuitView();
    }

    /// <param name="isDropping">
    /// Whether the icon's animator already plays the drop onto the map. That goes on to the loop of a chosen icon by itself.
    /// </param>
    void Select(bool isDropping)
    {
        isSelectedLandmarkWayPoint = true;
        if (IsManualWayPoint)
        {
            _leaving?.Stop();
            Object.SetActive(true);
        }
        if (!isDropping && animator.CurrentState is not (SelectState or SelectLoopState)) animator.Play(SelectState);
        if (!CityView.IsMapShown) SuitView();
    }

    /// <summary>
    /// Takes the landmark's settings again: icons look different on the map and in the street, and different again when chosen.
    /// </summary>
    void SuitView() => landmark?.GetComponent<Landmark>()?.UpdateZoomSettings();

    void Deselect()
    {
        isSelectedLandmarkWayPoint = false;
        animator.Play(DeselectState);
        if (!IsManualWayPoint) return;
        _leaving?.Stop();
        // The city runs this, and not the icon: a film may hide the icon meanwhile, which would stop the icon's own routines.
        _leaving = City?.StartRoutine(DelayDisableObject());
    }

    IEnumerator<Wait> DelayDisableObject()
    {
        yield return Wait.Seconds(DeselectTime);
        Object.SetActive(false);
    }

    void SuitTaps()
    {
        // What can't be seen must not swallow a tap.
        uiItem.Enabled = !isHidden;
        bool isOnMap = City is { pinchZoomer.isZoomedOut: true };
        // In the street a click on the icon sends the hero there. So the whole picture takes it, and not a house that the icon happens to
        // cover.
        float chosenSize = isSelectedLandmarkWayPoint ? colliderSelectedSize : colliderUnSelectedSize;
        float reach = isOnMap ? chosenSize : sprite.FrameSize.X * sprite.Object.LocalScale.X;
        boxCollider.Enabled = isOnMap ? takesTaps : _sight == Sight.IconAlone || markedItem;
        boxCollider.Size = new(isHidden ? float.Epsilon : reach);
    }

    void HandleOnDown(InterfaceItem item)
    {
        if (City?.zoomType == ZoomType.Normal) City.LandmarkWayPointDown(this);
        City?.HoldManualWayPoint(this);
    }

    void HandleOnClick(InterfaceItem item)
    {
        markedItem?.SimulateClick();
        // Icons are shown in films too, but take no clicks there.
        if (City is not { pinchZoomer.isZoomedOut: true } city || CityFilm.isShown) return;
        if (city.zoomType == ZoomType.Normal) city.LandmarkWayPointClicked(this, unselectSelected: true, manualWayPointClick: false);
        // A second click mustn't travel there again.
        if (city.zoomType == ZoomType.Tunnel) takesTaps = false;
    }

    void HandleOnRelease(InterfaceItem item)
    {
        // The city hears of each release, as the camera's use may have changed since the press.
        City?.LandmarkWayPointReleased(this);
        City?.ReleaseManualWayPoint(this);
    }
}
