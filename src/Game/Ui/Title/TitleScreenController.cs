namespace Figwick.Ui;

/// <summary>
/// The title is no scene: it lies over whichever city the player is in, and the city lives on below it. This file takes the city
/// over and hands it back; the others have the camera's drift, the menus and the replay of the intro.
/// </summary>
public sealed partial class TitleScreenController : Component
{
    const float CameraDistance = 20, SlowApproach = 1;
    /// <summary>Seconds from the music to the voice, and from the outro to the city's interface.</summary>
    const float VoiceDelay = 0.15f, FlightTime = 1;

    static readonly Living<TitleScreenController> _instance = new();
    static readonly WorldValue<bool> _shouldShowTitleScreen = new();
    static readonly WorldValue<bool> _didShowInterstitial = new();

    float _originalApproachFactor;
    bool _hidingTitleScreen;

    /// <summary>Keeps all taps from the streets.</summary>
    public SceneObject cityTouchBlocker;
    public AudioClip titleMusic, titleIntroSfx, titleGOSfx;
    public List<AudioClip> titleVOClips = [];

    /// <summary>The camera is back with the hero.</summary>
    public event Action? TitleScreenClosed;

    /// <summary>None in scenes without a title.</summary>
    public static TitleScreenController? instance => _instance.Value;
    /// <summary>The next city opens on the title. Until it has, no scene change saves.</summary>
    public static bool shouldShowTitleScreen { get => _shouldShowTitleScreen.Value; set => _shouldShowTitleScreen.Value = value; }
    public static bool didShowInterstitial { get => _didShowInterstitial.Value; private set => _didShowInterstitial.Value = value; }

    /// <summary>From the moment the title is asked for until the player has the city back.</summary>
    public bool titleScreenActive { get; private set; }
    /// <summary>The title's music plays, until the player leaves the title.</summary>
    public bool hasMusic => titleScreenActive && !_hidingTitleScreen;

    static CityController City => CityController.instance!;
    static bool HasPlayedIntro => Player.instance.HasTriggered(NewGameIntroController.PlayedTrigger);
    TitleScreen Title => field ??= titleScreenMenu.GetComponent<TitleScreen>()!;

    public void ShowTitleScreen(bool setRandomCameraPos)
    {
        titleScreenActive = true;
        cityTouchBlocker.SetActive(true);
        StartRoutine(Show(setRandomCameraPos));
    }

    public void HideTitleScreen()
    {
        if (!_hidingTitleScreen) StartRoutine(Hide());
    }

    /// <summary>Switches the anchors, and not the pieces on them, so that each piece comes back as shown or hidden as it was.</summary>
    public void SetGameUIActive(bool active)
    {
        Log.Info($"SetGameUIActive:{active}");
        GUICamera camera = GUICamera.instance!;
        // Questions hang on the anchor in the middle, which stays on.
        foreach (SceneObject child in camera.Object.Children.Concat(GameUI.instance!.guiCamera2.Object.Children))
            if (child.GetComponent<Anchor>() is { Point: not AnchorPoint.MiddleCenter }) child.SetActive(active);
        Communicator.instance?.Object.SetActive(active);
    }

    protected override void OnCreated()
    {
        _instance.Value = this;
        // Components that start before this one ask already whether the title is shown.
        titleScreenActive = shouldShowTitleScreen;
        cityTouchBlocker.SetActive(titleScreenActive);
        SetUpMenus();
    }

    protected override void OnStart()
    {
        if (titleScreenActive) ShowTitleScreen(setRandomCameraPos: !City.isInterior);
    }

    protected override void OnStep()
    {
        if (_cameraMoving) Drift();
    }

    protected override void OnLateStep() => OfferExitByBackKey();

    protected override void OnDestroyed() => TitleScreenClosed = null;

    IEnumerator<Wait> Show(bool setRandomCameraPos)
    {
        yield return Wait.EndOfFrame;
        shouldShowTitleScreen = false;
        PauseManager.instance?.Resume();
        TakeCamera();
        // An open squad bar that is switched off would come back closed, and never tell the communicator, which has made room for it.
        GameUI.instance!.mySquad.HideNow();
        SetGameUIActive(false);
        yield return Wait.Until(() => LoadingScreenCover.allowInit);

        Title.introButton.Object.SetActive(HasPlayedIntro);
        ShowTitleMenu();
        Title.PlayIntro();
        // The menu stops all sounds as it starts, and must not stop these.
        yield return Wait.Frame;
        yield return Wait.EndOfFrame;

        City.cityCharacter.StopMove();
        City.PlayMusic(titleMusic, crossFade: true);
        WXAudioManager.PlaySound(titleIntroSfx);
        if (!City.isInterior) StartDrift(setRandomCameraPos);
        yield return Wait.Seconds(VoiceDelay);

        WXAudioManager.instance?.PlayClip(titleVOClips.GetRandomItem(), group: WXAudioManager.VOICEOVER_GROUP);
        if (didShowInterstitial) yield break;
        didShowInterstitial = true;
        Object.AddComponent<InterstitialOnPlay>();
    }

    IEnumerator<Wait> Hide()
    {
        _hidingTitleScreen = true;
        mainMenuTouchBlocker.SetActive(true);
        Title.PlayOutro();
        WXAudioManager.PlaySound(titleGOSfx);
        yield return Wait.EndOfFrame;
        yield return Wait.Until(Title.IsOutroFinished);

        if (!HasPlayedIntro)
        {
            LoadingScreenCover.LoadScene(NewGameIntroController.SceneName, showDefaultSkin: true);
            yield break;
        }
        NewGameIntroController.completeAllTutorialsMode = false;
        DisableAllMenuObjects();
        GiveCameraBack();
        City.PlayCurrentLocationMusic(crossFade: true);
        yield return Wait.Seconds(FlightTime);

        titleScreenActive = _hidingTitleScreen = false;
        SetGameUIActive(true);
        cityTouchBlocker.SetActive(false);
        mainMenuTouchBlocker.SetActive(false);
        City.swipeManager.Release(this);
        PV2NetChat.Reconnect();
        yield return StartRoutine(ReleaseUnusedSoon());
    }

    void TakeCamera()
    {
        CameraPinchZoomer zoomer = City.pinchZoomer;
        City.swipeManager.Hold(this);
        City.zoomType = ZoomType.TitleScreen;
        _originalApproachFactor = zoomer.approachFactor;
        zoomer.approachFactor = SlowApproach;
        // The camera takes a new distance only on its way down from the map.
        zoomer.ZoomOut();
        zoomer.ZoomIn(CameraDistance, playSFX: true);
        zoomer.HoldZoom(this);
        zoomer.cameraFollow.Enabled = false;
        City.viewDeobstructer?.paused = true;
        City.viewDeobstructer?.ResetAllObstructionsNow();
    }

    void GiveCameraBack()
    {
        CameraPinchZoomer zoomer = City.pinchZoomer;
        _cameraMoving = false;
        City.zoomType = ZoomType.Normal;
        zoomer.approachFactor = _originalApproachFactor;
        zoomer.ZoomOut();
        zoomer.ZoomIn();
        zoomer.ReleaseZoom(this);
        zoomer.cameraFollow.Enabled = true;
        City.viewDeobstructer?.paused = false;
        zoomer.CamReachedTargetPos += CameraReachedPlayerStartTutorial;
    }

    void CameraReachedPlayerStartTutorial()
    {
        City.pinchZoomer.CamReachedTargetPos -= CameraReachedPlayerStartTutorial;
        TitleScreenClosed?.Invoke();
    }

    static IEnumerator<Wait> ReleaseUnusedSoon()
    {
        yield return Wait.Seconds(1);
        yield return Resources.ReleaseUnused();
    }
}
