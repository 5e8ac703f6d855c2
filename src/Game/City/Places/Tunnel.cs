namespace Figwick.City;

/// <summary>
/// A manhole. The hero's first visit opens it for good, and once two are open he can go from each to every other: the map shows them.
/// </summary>
public sealed class Tunnel : Component
{
    const string OpenLook = "open idle", FirstOpening = "open", Opening = "slide open", Closing = "slide close";
    const string LidSound = "Audio/SFX/sfx_manhole_opennormal";
    /// <summary>A lid counts as open after this part of its animation.</summary>
    const float AlmostDone = 0.99f;
    /// <summary>In front of other icons, but behind every window.</summary>
    const float BeforeOtherIcons = -3;

    /// <summary>The hero went down here.</summary>
    bool _isOrigin;
    SceneObject _warpText;

    /// <summary>Saves remember by it that the tunnel is open.</summary>
    [Needed] public string guid = "";
    public Animator animator;
    public InterfaceItem uiItem;
    public Landmark landmark;
    /// <summary>Its pictures in the street and on the map.</summary>
    public string regularLandmarkIcon = "", zoomedOutLandmarkIcon = "";
    /// <summary>The nearest node, if not set.</summary>
    public PathNode? entranceNode;
    /// <summary>Open without a visit when the city is next entered after that mission has been collected.</summary>
    [NameOf(Named.Mission)] public int missionUIDToStartUnlocked = -1;

    public bool unlocked => Player.instance.HasUnlockedTunnel(guid);

    static CityController City => CityController.instance!;

    public void ForceUnlock()
    {
        if (unlocked) return;
        Player.instance.AddUnlockedTunnel(guid);
        Player.instance.Save();
        animator.Play(OpenLook);
    }

    public void HandleTunnelClicked()
    {
        if (!CityView.IsMapShown && City.CanPlayerInteract()) City.cityCharacter.MoveToInteractiveNode(entranceNode, InteractWithTunnel);
    }

    protected override void OnCreated() => uiItem.Clicked += _ => HandleTunnelClicked();

    protected override void OnStart()
    {
        if (!CityController.instance) return;
        if (Player.instance.HasMissionCompleted(missionUIDToStartUnlocked)) ForceUnlock();
        if (unlocked) animator.Play(OpenLook);
        entranceNode ??= City.GetNearestPathNodeToPosition(Object.Position);

        landmark.CreateLandmarkIcon();
        LandmarkIcon icon = landmark.icon!;
        icon.Object.LocalPosition = new(0, 0, BeforeOtherIcons);
        icon.uiItem.Clicked += _ => HandleTunnelLandmarkClicked();
        _warpText = ObjectPool.GetObjectFromResourceBelow("Prefabs/GUI/WarpText", icon.Object, new(0, -19, 0))!;
        _warpText.SetActive(false);
        City.pinchZoomer.ZoomedOut += OnZoomedOut;
        City.pinchZoomer.ZoomedOutMoveFinished += OnZoomOutFinished;
        City.pinchZoomer.ZoomedIn += OnZoomedIn;
    }

    void InteractWithTunnel()
    {
        City.cityCharacter.StopMove();
        StartRoutine(unlocked ? EnterTunnel() : UnlockAndEnterTunnel());
    }

    IEnumerator<Wait> UnlockAndEnterTunnel()
    {
        Player.instance.AddUnlockedTunnel(guid);
        Player.instance.Save();
        WXAudioManager.PlaySound("Audio/SFX/sfx_manhole_open");
        yield return Wait.ForState(animator, FirstOpening, AlmostDone);
        yield return StartRoutine(EnterTunnel());
    }

    IEnumerator<Wait> EnterTunnel()
    {
        // Open manholes of other cities don't count: they can't be reached from here.
        if (SceneObject.FindComponents<Tunnel>(inactiveToo: false).Count(static tunnel => tunnel.unlocked) < 2)
        {
            // A talk may have begun while the lid opened. The tip waits for its end, as the player is told nowhere else.
            yield return Wait.Until(static () => City.IsStreetFree() && !CityView.IsMapShown);
            ShowTip("UNLOCKANOTHERMANHOLE", seconds: 3, scale: 1);
            yield break;
        }
        WXAudioManager.PlaySound(LidSound);
        yield return Wait.ForState(animator, Opening, AlmostDone);
        yield return Wait.Until(static () => !DayNightCard.isShown);
        // Meanwhile the player may have opened the map, or a list.
        if (CityView.IsMapShown || !City.IsStreetFree())
        {
            animator.Play(Closing);
            yield break;
        }
        _isOrigin = true;
        City.cityCharacter.StopMove();
        City.zoomType = ZoomType.Tunnel;
        City.pinchZoomer.ZoomOut();
        GameUI.instance?.HideAllLandmarksBut(null);
        GameUI.instance?.EnableAllLandmarksTunnels();
    }

    void OnZoomOutFinished()
    {
        if (_isOrigin) ShowTip("ANYMANHOLE", seconds: 2, scale: 0.8f);
    }

    void ShowTip(string textKey, float seconds, float scale) =>
        TutorialPopUp.SayInStreet(Texts.Get(textKey), Object, seconds, scale);

    void OnZoomedOut()
    {
        bool isWayOut = unlocked && City.zoomType == ZoomType.Tunnel;
        if (isWayOut) landmark.Show(zoomedOutLandmarkIcon);
        else landmark.Hide();
        _warpText.SetActive(isWayOut);
        // Otherwise the lid would swallow taps that are meant for the map.
        uiItem.Enabled = false;
    }

    void OnZoomedIn()
    {
        if (City.exitingCityScene) return;
        if (_isOrigin)
        {
            animator.Play(Closing);
            GameUI.instance?.ShowAllLandmarks();
        }
        _isOrigin = false;
        if (City.zoomType == ZoomType.Tunnel) City.zoomType = ZoomType.Normal;
        _warpText.SetActive(false);
        landmark.Show(regularLandmarkIcon);
        uiItem.Enabled = true;
    }

    void HandleTunnelLandmarkClicked()
    {
        if (!CityView.IsMapShown || City.zoomType != ZoomType.Tunnel || !unlocked) return;
        if (!_isOrigin) MoveCharacterToTunnel();
        StartRoutine(DelayedZoomIn());
    }

    void MoveCharacterToTunnel()
    {
        City.MoveHeroTo(entranceNode!);
        City.cameraHolder.Position = entranceNode!.Object.Position;
        City.UpdateCityLocation();
        City.PlayCurrentLocationMusic(crossFade: true);
        animator.Play(Opening, from: 0.9f);
        City.pinchZoomer.ZoomedInMoveFinished += OnZoomInFinished;
    }

    void OnZoomInFinished()
    {
        City.pinchZoomer.ZoomedInMoveFinished -= OnZoomInFinished;
        animator.Play(Closing);
        WXAudioManager.PlaySound(LidSound);
    }

    /// <summary>The tap must not be taken for one on the street.</summary>
    static IEnumerator<Wait> DelayedZoomIn()
    {
        yield return Wait.EndOfFrame;
        City.pinchZoomer.ZoomIn();
    }
}
