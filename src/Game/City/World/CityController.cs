using System.Globalization;

namespace Figwick.City;

/// <summary>
/// Runs a city's scene. Whatever stands in the city asks it to fetch the hero, to open a talk or to leave; its files are named after
/// those concerns. This one has what all of them know.
/// </summary>
public sealed partial class CityController : SceneController
{
    public const string PositionKey = "PlayerPosition";
    public const string SceneKey = "PlayerScene";

    static readonly Living<CityController> _instance = new();
    static readonly WorldValue<string> _previousCityScene = new(() => GameManager.instance.gameSettings.citySceneName);
    static readonly WorldValue<string> _startFromNodeNamed = new(() => "");
    static readonly WorldValue<bool> _startFacingRight = new();
    static readonly WorldValue<bool> _fromChallengeScene = new();

    public CityName cityName;
    /// <summary>A room: it has no map.</summary>
    public bool isInterior;
    /// <summary>The music of the fights that begin here.</summary>
    public string battleThemePath = BattleDefinition.DefaultTheme;
    public PathNode cityStartPathNode;
    public bool cityStartFacingRight;
    public List<CityLocationBounds> allCityLocationBounds = [];

    public CityCharacter cityCharacter;
    public SwipeManager swipeManager;
    public SceneObject cameraHolder;
    public CameraPinchZoomer pinchZoomer;
    public ViewDeobstructor? viewDeobstructer;
    public List<Vector3> cameraAngles = [];
    public int initialAngleIndex;
    public bool showDebugButtonsAtStart;

    public event Action<CityLocation>? OnCityLocationChanged;

    /// <summary>None outside the cities' scenes.</summary>
    public static CityController? instance => _instance.Value;
    /// <summary>The city that the player was in last. All other scenes lead back there.</summary>
    public static string previousCityScene { get => _previousCityScene.Value; set => _previousCityScene.Value = value; }
    /// <summary>The object at which the hero appears in the next city; empty for where the save has him.</summary>
    public static string startFromNodeNamed { get => _startFromNodeNamed.Value; set => _startFromNodeNamed.Value = value; }
    public static bool startFacingRight { get => _startFacingRight.Value; set => _startFacingRight.Value = value; }
    public static bool fromChallengeScene { get => _fromChallengeScene.Value; set => _fromChallengeScene.Value = value; }

    // Whatever stands in the city enters itself in these lists.
    public List<CityShop> cityShops { get; } = [];
    public List<CityNPC> activeNpcs { get; } = [];
    public List<CityEntityNPC> activeNPCEntities { get; } = [];
    public List<SceneObject> tournamentBuildings { get; } = [];
    public List<LandmarkIcon> landmarkIcons { get; } = [];

    /// <summary>The hero stands, the music plays and the title has gone.</summary>
    public bool initialized { get; private set; }
    /// <summary>The district that the hero was last seen in.</summary>
    public CityLocation currentLocation { get; private set; }
    [NotContent] public ZoomType zoomType { get; set; }
    public int curCameraAngleIndex { get; private set; }

    /// <summary>All path nodes of the city, with the temporary ones that the hero makes.</summary>
    public List<PathNode> allNodes => field ??= SceneObject.FindComponents<PathNode>();

    /// <summary>The first one while the hero is in no district.</summary>
    public CityLocationBounds? CurrentCityLocationBounds =>
        allCityLocationBounds.Find(district => district.cityLocaton == currentLocation) ?? allCityLocationBounds.GetFirstItem();

    static bool IsInLesson => CoreGameTutorial.instance is { isActive: true };
    static bool IsPaused => PauseManager.instance is { isPaused: true };

    /// <summary>Reads a place as the save has it: "(1.5, 0.0, -2.3)".</summary>
    public static Vector3 Vector3FromString(string text)
    {
        float[] parts = Array.ConvertAll(text[1..^1].Split(','), part => float.Parse(part, CultureInfo.InvariantCulture));
        return new(parts[0], parts[1], parts[2]);
    }

    public static string Vector3ToString(Vector3 place) =>
        string.Create(CultureInfo.InvariantCulture, $"({place.X:0.0}, {place.Y:0.0}, {place.Z:0.0})");

    /// <summary>Never a temporary one.</summary>
    public PathNode? GetNearestPathNodeToPosition(Vector3 position, bool ignoreDisabledNodes = false) => allNodes
        .Where(node => node && !node.isTemporary && (node.Object.ActiveInHierarchy || !ignoreDisabledNodes))
        .MinBy(node => Vector3.DistanceSquared(node.Object.Position, position));

    public void AddActiveNPCEntity(CityEntityNPC npcEntity)
    {
        if (!activeNPCEntities.Contains(npcEntity)) activeNPCEntities.Add(npcEntity);
    }

    public void RemoveActiveNPCEntity(CityEntityNPC npcEntity) => activeNPCEntities.Remove(npcEntity);

    public CityEntityNPC? GetActiveNPCEntity(string guid) => activeNPCEntities.Find(entity => entity.npcGuid == guid);

    public bool IsPointInsideAnyDistrictBounds(Vector3 point) => allCityLocationBounds.Exists(district => district.Contains(point));

    /// <summary>Whether a tap on somebody or something is answered.</summary>
    /// <param name="with">
    /// Who or what was tapped. During a flash sale only the door of its shop answers: a rival or another door would lead out of the city,
    /// and the tickets would be lost.
    /// </param>
    public bool CanPlayerInteract(CityEntity? with = null) =>
        !IsInLesson && !CityView.IsTitleShown && !MissionRewards.areShown && !isTalking && !isLeaving && cityCharacter.AllowInput
        && (FlashSaleController.instance is not { FlashSaleActive: true } sale || with && with == sale.shopDoor);

    /// <summary>No screen is open or about to open. Screens that come unasked wait for this, and so take turns. Films go first.</summary>
    /// <param name="film">The one that asks, if it is a film.</param>
    public bool IsStreetFree(CityFilm? film = null) =>
        CityFilm.first == film && _hasPaidWhatWasDue && !LoadingScreenCover.isActive && !DayNightCard.isShown
        && CanPlayerInteract() && !CityView.IsCovered;

    public void UpdateCityLocation()
    {
        foreach (CityLocationBounds district in allCityLocationBounds)
        {
            if (district.cityLocaton == CityLocation.None || district.cityLocaton == currentLocation) continue;
            if (!district.Contains(cityCharacter.Object.Position)) continue;
            currentLocation = district.cityLocaton;
            OnCityLocationChanged?.Invoke(currentLocation);
        }
    }

    public void UpdateCameraAngle(bool instant)
    {
        if (cameraAngles.Count == 0) return;
        pinchZoomer.HomeRotation = cameraAngles[curCameraAngleIndex];
        if (instant) Tween.Complete(pinchZoomer.Object);
    }

    /// <summary>Shows the street from the next side; on the map, that is seen once it closes.</summary>
    public void CycleCameraAngle()
    {
        curCameraAngleIndex = curCameraAngleIndex + 1 < cameraAngles.Count ? curCameraAngleIndex + 1 : 0;
        UpdateCameraAngle(instant: false);
    }

    public void SetMagnifyingGlassActive(bool isActive) => GameUI.instance?.magnifyingGlass.SetActive(isActive && !isInterior);
    public void SetVorlanTowerBtnActive(bool isActive) => GameUI.instance?.vorlanTowerButton.SetActive(isActive);

    /// <summary>Notes where the hero is, or is being taken, for the next save. A place means nothing without its scene.</summary>
    public void RecordPosition()
    {
        SceneObject place = _destination?.Object ?? cityCharacter.Object;
        SaveUtility.SetString(PositionKey, Vector3ToString(place.Position));
        SaveUtility.SetString(SceneKey, Scenes.ActiveName);
    }

    protected override void OnCreated()
    {
        _instance.Value = this;
        _cameFromOtherCity = startFromNodeNamed != "" && CityScenes.Contains(previousCityScene);
        previousCityScene = Scenes.ActiveName;
        // The end of a battle switches pausing off.
        PauseManager.instance?.isEnabled = true;
        PauseManager.instance?.Resume();
        cityTheme2.Object.SetActive(false);
        PlaceHero();
        curCameraAngleIndex = Math.Clamp(initialAngleIndex, 0, Math.Max(0, cameraAngles.Count - 1));
        TournamentController.initDefinition = null;
    }

    protected override void OnEnabled()
    {
        PauseManager.instance?.Paused += HandlePaused;
        World.Current.Quitting += HandleQuitting;
        pinchZoomer.ZoomedIn += HandleZoomedIn;
        pinchZoomer.SingleTap += HandleSingleTap;
        ListenToBus(true);
    }

    protected override void OnStart()
    {
        UpdateCameraAngle(instant: true);
        SetUpHud();
        StartRoutine(Open());
    }

    protected override void OnStep()
    {
        WatchDistrict();
        if (initialized) KeepWayMarked();
    }

    protected override void OnDisabled()
    {
        PauseManager.instance?.Paused -= HandlePaused;
        World.Current.Quitting -= HandleQuitting;
        pinchZoomer.ZoomedIn -= HandleZoomedIn;
        pinchZoomer.SingleTap -= HandleSingleTap;
        ListenToBus(false);
        WXAudioManager.instance?.isDucked = false;
        zoomType = ZoomType.Normal;
    }

    /// <summary>
    /// Saves the next city without a place in it: if the game ends before the hero has arrived, it goes on where that city begins.
    /// </summary>
    static void RecordTripTo(string scene)
    {
        SaveUtility.SetString(PositionKey, "");
        SaveUtility.SetString(SceneKey, scene);
    }
}
