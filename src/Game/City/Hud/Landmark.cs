namespace Figwick.City;

/// <summary>Has an icon in the interface point at its object: a shop, somebody with a mission, the player's waypoint.</summary>
public sealed class Landmark : Component
{
    public const string NewsFlashSpriteName = "gui_citynotifiers_newsflash";

    CityController? _city;
    bool _insists;
    /// <summary>What its icon shows, unless that is the star of the pinned mission.</summary>
    string _picture = "";

    /// <summary>A sprite of the collection "landmarks", unless another one is set below.</summary>
    public string spriteName = "";
    public string tailSpriteNameOverride = "";
    public SpriteCollection? spriteCollectionData;
    public bool disableIconCollider;
    /// <summary>From the object to what the icon points at.</summary>
    public Vector3 landmarkOffset;
    /// <summary>
    /// The same offset while the street is shown, turned with the object. The map uses the one above: people can't be seen there, and the
    /// icon points to their feet.
    /// </summary>
    public Vector3? streetOffset;
    /// <summary>The special uses of the camera in which the icon may show too.</summary>
    public List<ZoomType> supportedViewTypes = [];
    public LandmarkSettings zoomedInSettings = new();
    public LandmarkSettings zoomedOutSettings = new();

    /// <summary>What takes clicks there. A pin that is put over a thing is no part of it, so whoever puts it there sets this.</summary>
    [NotContent] public InterfaceItem? item { get => field ? field : Object.GetComponentAbove<InterfaceItem>(); set; }

    public LandmarkIcon? icon { get; private set; }
    public bool IsIconSetup { get; private set; }

    /// <summary>What the icon points at. People turn with the camera, and what is over their heads with them.</summary>
    public Vector3 PointedAt => Object.Position
        + (streetOffset is { } offset && !CityView.IsMapShown ? Vector3.Transform(offset, Object.Rotation) : landmarkOffset);

    public string TailSpriteName => tailSpriteNameOverride != "" ? tailSpriteNameOverride : $"{icon?.sprite.SpriteName}_tail";

    /// <summary>
    /// The kind of the pinned mission, if that leads here. The icon then stays in sight, and shows a star in the street, like the one over
    /// people's heads.
    /// </summary>
    [NotContent]
    public MissionType? goalOf
    {
        get;
        set
        {
            field = value;
            UpdateZoomSettings();
        }
    }

    /// <summary>Somebody whose own star says enough. A side mission's doesn't say that the story leads to them, too.</summary>
    bool HasStarOverhead =>
        GetComponent<CityNPCNew>() && Object.Parent?.GetComponentBelow<MissionMark>()?.kind is { } kind
        && (kind == MissionType.Story || kind == goalOf);

    bool SuitsCameraUse => _city?.zoomType is null or ZoomType.Normal or ZoomType.Tunnel || supportedViewTypes.Contains(_city.zoomType);

    /// <summary>This is the player's own flag, and it stands where the pinned mission's star is. The star is shown alone.</summary>
    bool IsBelowStar => icon is { IsManualWayPoint: true } && _city?.IsGoalAt(Object.Position) == true;

    public static string StarOf(MissionType kind) =>
        kind == MissionType.Story ? "gui_citynotifiers_star" : "gui_citynotifiers_star_side";

    /// <summary>Only the first call does anything.</summary>
    public void CreateLandmarkIcon()
    {
        if (IsIconSetup) return;
        IsIconSetup = true;
        SceneObject holder = ObjectPool.GetObjectFromResource("Prefabs/GUI/LandmarkIcon")!;
        icon = holder.GetComponentBelow<LandmarkIcon>()!;
        icon.landmark = Object;
        holder.SetParent(GUICamera.instance?.anchorMiddleCenter);
        if (spriteCollectionData is not null) icon.sprite.Collection = spriteCollectionData;
        ResetSpriteIcon();

        _city = CityController.instance;
        _city?.landmarkIcons.Add(icon);
        _city?.OnExitCityScene += RemoveIcon;
        // The icon listens even while the landmark is disabled: a talk, a reward or a lesson may hide it just when another icon is chosen.
        _city?.OnLandmarkWayPointClicked += icon.SelectLandmarkWayPoint;
        _city?.pinchZoomer.ZoomedIn += HandleZoomedIn;
        _city?.pinchZoomer.ZoomedOut += HandleMapOpened;
        icon.takesTaps = !disableIconCollider;
        icon.visible = false;
        UpdateZoomSettings();
        GameUI.instance?.PutAmongLandmarks(icon);
    }

    public void ResetLandmarkIcon()
    {
        RemoveIcon();
        IsIconSetup = false;
        CreateLandmarkIcon();
    }

    /// <summary>It stays away until <see cref="ResetLandmarkIcon"/>.</summary>
    public void RemoveIcon()
    {
        // A destroyed icon equals null, but still stands in these lists.
        if (ReferenceEquals(icon, null)) return;
        _city?.landmarkIcons.Remove(icon);
        _city?.OnExitCityScene -= RemoveIcon;
        _city?.OnLandmarkWayPointClicked -= icon.SelectLandmarkWayPoint;
        _city?.pinchZoomer.ZoomedIn -= HandleZoomedIn;
        _city?.pinchZoomer.ZoomedOut -= HandleMapOpened;
        if (icon) icon.holder.Destroy();
        icon = null;
    }

    public void Show()
    {
        CreateLandmarkIcon();
        icon?.isWithheld = false;
    }

    public void Show(string spriteIconName)
    {
        UpdateSpriteIcon(spriteIconName);
        Show();
    }

    /// <summary>The icon stays hidden until <see cref="Show()"/>, whatever the camera does meanwhile.</summary>
    public void Hide()
    {
        CreateLandmarkIcon();
        icon?.isWithheld = true;
    }

    public void UpdateSpriteIcon(string spriteIconName)
    {
        CreateLandmarkIcon();
        _picture = spriteIconName;
        ShowPicture(isInStreet: !CityView.IsMapShown);
    }

    public void ResetSpriteIcon() => UpdateSpriteIcon(spriteName);

    /// <summary>Keeps the icon large and in sight however far away it is.</summary>
    public void Insist(bool insists)
    {
        _insists = insists;
        UpdateZoomSettings();
    }

    public void UpdateZoomSettings()
    {
        if (_city is { pinchZoomer.isZoomedOut: true }) HandleZoomedOut();
        else HandleZoomedIn();
    }

    protected override void OnEnabled()
    {
        UpdateZoomSettings();
        CityController.instance?.ReconsiderGoal();
    }

    protected override void OnStart() => CreateLandmarkIcon();

    protected override void OnDisabled()
    {
        icon?.visible = false;
        CityController.instance?.ReconsiderGoal();
    }

    protected override void OnDestroyed() => RemoveIcon();

    void HandleZoomedIn()
    {
        if (!icon || !IsActiveAndEnabled) return;
        ShowPicture(isInStreet: true);
        // While the person is in view, the icon is hidden, as it would cover them.
        bool isOfPerson = GetComponent<CityNPCNew>() is not null;
        if (!SuitsCameraUse || IsBelowStar) icon.visible = false;
        else if (goalOf is not null) icon.EnterStreet(Insistent(hideWhenInView: HasStarOverhead));
        else icon.EnterStreet(_insists ? Insistent(hideWhenInView: isOfPerson) : zoomedInSettings);
    }

    void HandleMapOpened()
    {
        icon?.takesTaps = !disableIconCollider;
        HandleZoomedOut();
    }

    void HandleZoomedOut()
    {
        if (!icon || !IsActiveAndEnabled) return;
        ShowPicture(isInStreet: false);
        // News is as urgent on the map as in the street.
        bool isNews = _picture == NewsFlashSpriteName;
        LandmarkSettings settings = isNews ? zoomedInSettings : zoomedOutSettings;
        if (SuitsCameraUse) icon.EnterMap(_insists || goalOf is not null ? Insistent(hideWhenInView: false) : settings);
        else icon.visible = false;
        // In the street a shopkeeper's icon is hidden while they are in view. On the map players look for the icon, so it stays.
        if (isNews) icon.hideWhenInView = false;
    }

    /// <summary>News about a shop is worth more than the star.</summary>
    void ShowPicture(bool isInStreet)
    {
        icon?.sprite.SpriteName = goalOf is { } kind && isInStreet && _picture != NewsFlashSpriteName ? StarOf(kind) : _picture;
        icon?.SetTail(TailSpriteName);
    }

    static LandmarkSettings Insistent(bool hideWhenInView) =>
        new() { showTail = true, hideAtMinScale = false, minScale = 1, hideWhenInView = hideWhenInView };
}
