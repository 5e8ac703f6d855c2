namespace Figwick.Economy;

/// <summary>
/// A hunt for tickets in the streets, against the clock. Who reaches the shop in time may spend them there; who doesn't loses them.
/// This file has the hunt and its end; the others have the offer, the introduction, the pick-ups and the last seconds.
/// </summary>
public sealed partial class FlashSaleController : Component
{
    /// <summary>The message by which missions that ask for tickets count them.</summary>
    public const string TicketMessage = "FlashSaleTicketPickup";

    const float ShopDelay = 5, SecondsBetweenShouts = 5;
    /// <summary>The failure's tune is heard out before the city's own comes back.</summary>
    const float SilenceAfterFailure = 3.192f;
    const float SlowApproachFactor = 3, SlowApproachAfterFailure = 2;

    static readonly Living<FlashSaleController> _instance = new();

    static readonly string[] _flashSaleVONames =
    [
        "sfx_vo_dovrel_flashsale1_cbb1", "sfx_vo_dovrel_flashsale1_cbb2", "sfx_vo_dovrel_flashsale2_cbb1", "sfx_vo_dovrel_flashsale2_cbb2",
        "sfx_vo_dovrel_flashsale3_cbb", "sfx_vo_dovrel_flashsale4_cbb", "sfx_vo_dovrel_flashsale4_cbb2",
    ];

    float _originalMoveSpeed, _sfxTimer;
    /// <summary>The camera's usual factor while it is slowed down; none otherwise.</summary>
    float? _originalApproachFactor;
    double _timeFlashSaleStarted;

    /// <summary>Banners, each with an animator that is played once.</summary>
    public SceneObject? flashSaleTitle, flashSaleFailedTitle;
    public AudioClip? flashSaleMusic;
    /// <summary>Open only while tickets can be spent. Nothing else in the city answers a tap meanwhile.</summary>
    public CityEntityBuilding? shopDoor;

    public event Action? FlashSaleStarted, FlashSaleEnded;

    /// <summary>None in a scene without a flash sale.</summary>
    public static FlashSaleController? instance => _instance.Value;
    public static bool IsOn => instance is { FlashSaleActive: true };
    /// <summary>A flash sale is on, or its introduction is running.</summary>
    public static bool IsOnOrNear => IsOn || instance is { IntroSequenceActive: true };

    public bool FlashSaleActive { get; private set; }
    public bool IntroSequenceActive { get; private set; }
    public bool FailureObjActive { get; private set; }
    /// <summary>The seconds that are left.</summary>
    public float flashSaleTimer { get; private set; }

    /// <summary>The hunt begins near the shop, and a stray tap must not end it with nothing.</summary>
    public bool EnterShopDelayed => FlashSaleActive && Time.Now - _timeFlashSaleStarted < ShopDelay;
    public bool IsShopOpen => FlashSaleActive && !EnterShopDelayed;

    static FlashSaleSettings Settings => GameManager.instance.flashSaleSettings;
    static CityController City => CityController.instance!;
    static CityCharacter Hero => City.cityCharacter;
    static CameraPinchZoomer Zoomer => City.pinchZoomer;
    static GameUI Hud => GameUI.instance!;

    public void AddTime()
    {
        flashSaleTimer += Settings.timeAddedOnTicketPickup;
        Communicator.instance?.AddFlashSaleTime(Settings.timeAddedOnTicketPickup);
    }

    /// <param name="enteredStore">If not, the time has run out.</param>
    public void EndFlashSale(bool enteredStore)
    {
        if (!FlashSaleActive) return;
        FlashSaleActive = false;
        GiveCityBack();
        if (enteredStore)
        {
            PlaySound("end");
            ReturnCameraToStreet(playSFX: true);
            Communicator.instance?.EndFlashSale();
            Hud.pauseScreen.SetTitleButtonAllowed(true);
        }
        else
        {
            ForgetFee();
            Hud.walletGUI.AddToWalletTickets(-Player.instance.currencyTickets, show: false);
            PlaySound("lose");
            StartRoutine(PlayFlashSaleFailedAnim());
            StartRoutine(ResumeCityMusicAfterDelay(SilenceAfterFailure));
        }
        RemoveStartCountdown();
        RemoveEndCountdown();
        RemovePickups();
        FlashSaleEnded?.Invoke();
    }

    protected override void OnCreated() => _instance.Value = this;

    protected override void OnEnabled()
    {
        Player.instance.RemoveCurrencyTickets(Player.instance.currencyTickets);
        RefundUnfinishedSale();
        World.Current.Quitting += RefundUnfinishedSale;
    }

    protected override void OnDisabled()
    {
        World.Current.Quitting -= RefundUnfinishedSale;
        CityController.instance?.pinchZoomer.CamReachedTargetPos -= HandleCameraZoomIn_StartGame;
    }

    protected override void OnStep()
    {
        if (!FlashSaleActive) return;
        flashSaleTimer -= Time.Delta;
        Communicator.instance?.flashSaleTimer = flashSaleTimer;
        ShowShopDoor();
        StepEndCountdown();
        ShoutNowAndThen();
        if (flashSaleTimer <= 0) EndFlashSale(enteredStore: false);
    }

    static void PlaySound(string name) => WXAudioManager.PlaySound($"Audio/SFX/sfx_flashsale_{name}");

    void HandleCameraZoomIn_StartGame()
    {
        Zoomer.CamReachedTargetPos -= HandleCameraZoomIn_StartGame;
        _battleCountdown!.ShowGo();
        PlaySound("go");
        _originalMoveSpeed = Hero.moveSpeed;
        Hero.SetMoveSpeed(Settings.moveSpeedBase);
        Hero.ReleaseInput(this);
        IntroSequenceActive = false;
        FlashSaleActive = true;
        flashSaleTimer = Settings.duration;
        _timeFlashSaleStarted = Time.Now;
        Log.Info("Set Start Time!");
        FlashSaleStarted?.Invoke();
    }

    void ShowShopDoor()
    {
        CityBuilding? door = shopDoor?.cityBuilding;
        if (!door || door.isOpen == IsShopOpen) return;
        door.SetOpen(IsShopOpen);
        door.sign?.SetState(IsShopOpen ? CityShopSign.State.None : CityShopSign.State.Closed);
    }

    void ShoutNowAndThen()
    {
        _sfxTimer -= Time.Delta;
        if (_sfxTimer > 0) return;
        _sfxTimer = SecondsBetweenShouts;
        string line = _flashSaleVONames[Random.Range(0, _flashSaleVONames.Length)];
        City.RegisterCityVO(WXAudioManager.instance?.PlayClipFromResources($"Audio/VO/{line}", WXAudioManager.VOICEOVER_GROUP));
    }

    void GiveCityBack()
    {
        City.zoomType = ZoomType.Normal;
        ShowCityButtons(true);
        Hero.FlashSaleEnded(_originalMoveSpeed);
        Zoomer.ReleaseZoom(this);
        Hud.mySquadGO.SetActive(true);
        City.StopMusic();
        City.StopAllCityVO();
        ShowShopDoor();
    }

    static void ShowCityButtons(bool show)
    {
        City.SetMagnifyingGlassActive(show);
        City.SetVorlanTowerBtnActive(show);
    }

    /// <summary>
    /// Out to the map and in again, since only a change between the two brings back the camera's distance and the landmarks' icons.
    /// </summary>
    static void ReturnCameraToStreet(bool playSFX)
    {
        Zoomer.ZoomOut(playSFX);
        Zoomer.ZoomIn(playSFX);
    }

    IEnumerator<Wait> PlayFlashSaleFailedAnim()
    {
        FailureObjActive = true;
        yield return StartRoutine(ShowBanner(flashSaleFailedTitle));
        SlowCameraDown();
        ReturnCameraToStreet(playSFX: false);
        // Who opens the map meanwhile shouldn't have to wait for a slow camera.
        Zoomer.ZoomedOut += RestoreCameraPace;
        Communicator.instance?.EndFlashSale();
        Hud.walletGUI.UpdateCurrencySprite();
        Hud.pauseScreen.SetTitleButtonAllowed(true);
        FailureObjActive = false;
        yield return Wait.Seconds(SlowApproachAfterFailure);
        RestoreCameraPace();
    }

    static IEnumerator<Wait> ResumeCityMusicAfterDelay(float delay)
    {
        yield return Wait.Seconds(delay);
        City.PlayCurrentLocationMusic(crossFade: false);
    }

    static IEnumerator<Wait> ShowBanner(SceneObject? banner)
    {
        if (!banner) yield break;
        banner.SetActive(true);
        yield return Wait.EndOfFrame;
        Animator animator = banner.GetComponentBelow<Animator>()!;
        yield return Wait.Until(() => animator.NormalizedTime >= 0.99f);
        banner.SetActive(false);
    }

    void SlowCameraDown()
    {
        _originalApproachFactor ??= Zoomer.approachFactor;
        Zoomer.approachFactor = SlowApproachFactor;
    }

    void RestoreCameraPace()
    {
        Zoomer.ZoomedOut -= RestoreCameraPace;
        Zoomer.approachFactor = _originalApproachFactor ?? Zoomer.approachFactor;
        _originalApproachFactor = null;
    }
}
