namespace Figwick.Core;

/// <summary>Makes the game ready while its makers introduce themselves, and then opens the first place to play in.</summary>
public sealed class InitController : Component
{
    const float LongestVideo = 10;
    /// <summary>A video that hasn't begun to play after so many seconds can be skipped with a tap.</summary>
    const float LongestSilence = 3;
    const float AdsNoticeTime = 2;

    public bool multiTouchEnabled = true;
    // In seconds. A logo's time counts from the start of its fade-in.
    public float durationLogos = 2;
    public float durationLogoFadeIn = 0.3f;
    public float durationLogoFadeOut = 0.5f;
    public float durationBetweenLogos = 0.3f;
    public VideoPlayer videoPlayer;
    public TutorialManager? tutorialManager;
    public SplashImages splashImagesObj;
    public SceneObject adsText;
    public bool displayAdsWarning = true;
    public VYGAdBanner adBanner;
    public bool overridePlatformScale;
    public int platformScaleOverride = 1;

    double _timeStart;
    bool _isVideoDone, _didTimeOut;

    /// <summary>How fine the pictures should be for a screen of so many pixels, on a machine with so much memory.</summary>
    public static int GetScale(int pixels, long megabytes)
    {
        if (pixels < 593_920) return 1;
        if (pixels < 2_304_000) return 2;
        if (megabytes > 1024) return 4;
        Log.Info("Setting the Scale to 2x since this device has at most 1GB of memory available");
        return 2;
    }

    /// <summary>Until the player chooses a language, the game speaks the machine's.</summary>
    public static void ChooseFirstLanguage()
    {
        if (!Preferences.HasKey(Texts.LanguagePreference)) Texts.Language = Texts.SystemLanguage;
    }

    protected override void OnCreated()
    {
        videoPlayer.Ended += OnVideoEnd;
        adBanner.Object.SetActive(false);
        adsText.SetActive(false);
    }

    protected override void OnStart() => StartRoutine(Begin());
    protected override void OnDestroyed() => videoPlayer.Ended -= OnVideoEnd;

    void OnVideoEnd(VideoPlayer player) => _isVideoDone = true;

    IEnumerator<Wait> Begin()
    {
        SetUpDevice();
        GameManager.instance.Init();
        yield return Wait.EndOfFrame;
        Log.Info($"GameSaveData.saveVersion {SaveUtility.GameSaveData.saveVersion}");
        if (tutorialManager) tutorialManager.Object.SetActive(true);

        _timeStart = Time.Now;
        yield return StartRoutine(ShowVideo("Videos/loader_lumorachannel", LongestVideo));
        yield return Wait.Seconds(durationBetweenLogos);
        yield return StartRoutine(ShowLogo(splashImagesObj.qvLogo));
        yield return StartRoutine(ShowLogo(splashImagesObj.hgLogo));
        yield return StartRoutine(ShowVideo("Videos/loader_wexmoor", float.PositiveInfinity));
        yield return StartRoutine(ShowAds());
        LoadFirstScene();
    }

    void SetUpDevice()
    {
        ChooseFirstLanguage();
        Pointer.AllowsManyTouches = multiTouchEnabled;
        long megabytes = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20;
        int scale = overridePlatformScale ? platformScaleOverride : GetScale(Screen.Width * Screen.Height, megabytes);
        SpritePlatform.Current = $"{scale}x";
        Log.Info($"Platform Scale {SpritePlatform.Current}");
    }

    /// <summary>Once one video has failed, this and the next are played by the full-screen player, which can't hang.</summary>
    IEnumerator<Wait> ShowVideo(string path, float longest)
    {
        if (!_didTimeOut) TryPlay(path);
        if (!_didTimeOut)
        {
            yield return Wait.EndOfFrame;
            videoPlayer.Object.SetActive(true);
            bool isSkipped = false;
            yield return Wait.Until(IsOver);
            _didTimeOut = !_isVideoDone && !isSkipped;
            videoPlayer.Stop();

            bool IsOver()
            {
                isSkipped = IsSkipped;
                return _isVideoDone || isSkipped || Time.Now - _timeStart > longest;
            }
        }
        _isVideoDone = false;
        videoPlayer.Object.SetActive(false);
        if (_didTimeOut) yield return VideoPlayer.PlayFullScreen(path);
    }

    void TryPlay(string path)
    {
        videoPlayer.Source = path;
        try
        {
            videoPlayer.Play();
        }
        catch (FileNotFoundException error)
        {
            Log.Warning(error.Message, this);
            _didTimeOut = true;
        }
    }

    bool IsSkipped => Pointer.Pressed && (videoPlayer.HasBegun || Time.Now - _timeStart > LongestSilence);

    IEnumerator<Wait> ShowLogo(SpriteRenderer logo)
    {
        logo.Color = Color.White.WithAlpha(0);
        logo.Object.SetActive(true);
        logo.FadeTo(1, durationLogoFadeIn).Ease(Ease.OutSine);
        double startTime = Time.Now;
        yield return Wait.Until(() => Pointer.Pressed || Time.Now - startTime > durationLogos);
        logo.FadeTo(0, durationLogoFadeOut).Ease(Ease.OutSine);
        yield return Wait.Seconds(durationLogoFadeOut + durationBetweenLogos);
        logo.Object.SetActive(false);
    }

    IEnumerator<Wait> ShowAds()
    {
        if (displayAdsWarning)
        {
            adsText.SetActive(true);
            yield return Wait.Seconds(AdsNoticeTime);
            adsText.SetActive(false);
        }
        if (!AdServer.Instance.bannerLoaded) yield break;
        adBanner.Object.SetActive(true);
        yield return adBanner.StartRoutine(adBanner.Show());
        adBanner.Object.SetActive(false);
    }

    static void LoadFirstScene()
    {
        TitleScreenController.shouldShowTitleScreen = true;
        Player.instance.Init();
        if (SaveUtility.GetInt(ChallengeController.InProgressKey) == 1) SaveUtility.SetInt(ChallengeWin.StreakKey, 0);
        string? scene = SaveUtility.GetString("PlayerScene");
        // A save may name a scene that the game has no more.
        if (string.IsNullOrEmpty(scene) || !Scenes.Exists(scene)) scene = GameManager.instance.gameSettings.citySceneName;
        else Log.Info($"Load Initial Scene {scene}");
        LoadingScreenCover.LoadScene(scene, showLoadingScreen: true, previousScene: "Init", showDefaultSkin: true);
    }
}
