namespace Figwick.City;

/// <summary>Has an icon in the interface point at its object: a shop, somebody with a mission, the player's waypoint.</summary>
public sealed class Landmark : Component
{
    public const string NewsFlashSpriteName = "gui_citynotifiers_newsflash";

    CityController? _city;

    /// <summary>A sprite of the collection "landmarks", unless another one is set below.</summary>
    public string spriteName = "";
    public string tailSpriteNameOverride = "";
    public SpriteCollection? spriteCollectionData;
    public bool disableIconCollider;
    /// <summary>From the object to what the icon points at.</summary>
    public Vector3 landmarkOffset;
    /// <summary>The special uses of the camera in which the icon may show too.</summary>
    public List<ZoomType> supportedViewTypes = [];
    public LandmarkSettings zoomedInSettings = new();
    public LandmarkSettings zoomedOutSettings = new();

    /// <summary>What takes clicks there. The flag is no part of the thing that it stands at, so whoever puts it there sets this.</summary>
    [NotContent] public InterfaceItem? item { get => field ? field : Object.GetComponentAbove<InterfaceItem>(); set; }

    public LandmarkIcon? icon { get; private set; }
    public bool IsIconSetup { get; private set; }

    /// <summary>What the icon points at.</summary>
    public Vector3 PointedAt => Object.Position + landmarkOffset;

    public string TailSpriteName => tailSpriteNameOverride != "" ? tailSpriteNameOverride : $"{icon?.sprite.SpriteName}_tail";

    bool SuitsCameraUse => _city?.zoomType is null or ZoomType.Normal or ZoomType.Tunnel || supportedViewTypes.Contains(_city.zoomType);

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
        icon?.sprite.SpriteName = spriteIconName;
        icon?.SetTail(TailSpriteName);
    }

    public void ResetSpriteIcon() => UpdateSpriteIcon(spriteName);

    public void UpdateZoomSettings()
    {
        if (_city is { pinchZoomer.isZoomedOut: true }) HandleZoomedOut();
        else HandleZoomedIn();
    }

    protected override void OnEnabled()
    {
        UpdateZoomSettings();
        CityController.instance?.ReconsiderWay();
    }

    protected override void OnStart() => CreateLandmarkIcon();

    protected override void OnDisabled()
    {
        icon?.visible = false;
        CityController.instance?.ReconsiderWay();
    }

    protected override void OnDestroyed() => RemoveIcon();

    void HandleZoomedIn()
    {
        if (!icon || !IsActiveAndEnabled) return;
        if (!SuitsCameraUse) icon.visible = false;
        else icon.EnterStreet(zoomedInSettings);
    }

    void HandleMapOpened()
    {
        icon?.takesTaps = !disableIconCollider;
        HandleZoomedOut();
    }

    void HandleZoomedOut()
    {
        if (!icon || !IsActiveAndEnabled) return;
        // News is as urgent on the map as in the street.
        LandmarkSettings settings = icon.sprite.SpriteName == NewsFlashSpriteName ? zoomedInSettings : zoomedOutSettings;
        if (SuitsCameraUse) icon.EnterMap(settings);
        else icon.visible = false;
    }
}
