namespace Figwick.Ui;

// The two films of the intro, once more. A tap offers to skip one, and only a tap on that offer does.
public sealed partial class TitleScreenController
{
    const float FirstPromptFade = 0.33f, SecondPromptFade = 0.5f, PromptTime = 2;
    /// <summary>Seconds after the films in which a late tap on them doesn't reach the menu.</summary>
    const float AfterFilms = 0.1f;

    bool _isSkipRequested;

    public VideoPlayer videoPlayer;
    public CaptionsManager captionsManager;
    /// <summary>Shows the films, and what lies over them.</summary>
    public SceneObject videoGUICamera;
    public InterfaceItem skipButton;
    public Label skipText;
    /// <summary>Of films in Videos.</summary>
    public string cinematicPart1Clip = "", cinematicPart2Clip = "";
    public VideoCaption? cinematicPart1CaptionAsset, cinematicPart2CaptionAsset;

    public void ReplayIntroPressed() => StartRoutine(ReplayIntro());
    public void RequestSkip() => _isSkipRequested = true;

    IEnumerator<Wait> ReplayIntro()
    {
        GiveScreenToFilms(true);
        mainMenuTouchBlocker.SetActive(true);
        yield return StartRoutine(PlayFilm(cinematicPart1Clip, cinematicPart1CaptionAsset, FirstPromptFade));
        yield return StartRoutine(PlayFilm(cinematicPart2Clip, cinematicPart2CaptionAsset, SecondPromptFade));
        GiveScreenToFilms(false);
        yield return Wait.Seconds(AfterFilms);
        mainMenuTouchBlocker.SetActive(false);
    }

    /// <summary>Nothing of this is stored, so a game that is closed in the middle of a film has its music at the next start.</summary>
    void GiveScreenToFilms(bool give)
    {
        City.SilenceMusic(give);
        videoGUICamera.SetActive(give);
        GUICamera.instance!.camera.Enabled = GameUI.instance!.guiCamera2.Enabled = City.pinchZoomer.thisCamera.Enabled = !give;
    }

    IEnumerator<Wait> PlayFilm(string clip, VideoCaption? captions, float promptFade)
    {
        _isSkipRequested = skipButton.Enabled = false;
        skipText.Color = Color.White.WithAlpha(0);
        videoPlayer.Source = $"Videos/{clip}";
        videoPlayer.Play();
        captionsManager.Object.SetActive(true);
        captionsManager.StartVideoCaption(captions);

        Routine? prompt = null;
        while (videoPlayer.IsPlaying && !_isSkipRequested)
        {
            yield return Wait.Frame;
            if (Pointer.Pressed && prompt is not { IsRunning: true }) prompt = StartRoutine(OfferSkip(promptFade));
        }
        prompt?.Stop();
        Tween.Kill(skipText);
        captionsManager.Object.SetActive(false);
    }

    IEnumerator<Wait> OfferSkip(float fadeTime)
    {
        yield return skipText.FadeTo(1, fadeTime);
        skipButton.Enabled = true;
        yield return Wait.Seconds(PromptTime);
        skipButton.Enabled = false;
        yield return skipText.FadeTo(0, fadeTime);
    }
}
