namespace Figwick.Tutorial;

/// <summary>
/// A cinema for the films of the story, with captions, since nobody in them speaks a real language. A press offers to skip the film, and
/// only a click on that offer does. It stands far above all scenes, where only its own camera looks, and covers them.
/// </summary>
public sealed class FilmScreen : Component
{
    const float PromptFade = 0.33f;

    bool _isSkipped;

    public VideoPlayer videoPlayer;
    public CaptionsManager captionManager;
    public InterfaceItem skipButton;
    public Label skipText;
    /// <summary>Lies behind the film. While none is shown, it can cover the scene below.</summary>
    public SpriteRenderer blackBG;
    /// <summary>Seconds that the offer can be read and clicked.</summary>
    public float skipVisibleDuration = 2;

    /// <param name="film">The name of a film in Videos, and of its captions if it has any.</param>
    public IEnumerator<Wait> Play(string film)
    {
        blackBG.Color = Color.Black;
        skipButton.Object.SetActive(true);
        _isSkipped = false;
        videoPlayer.Source = $"Videos/{film}";
        videoPlayer.Play();
        yield return Wait.Until(() => videoPlayer.HasBegun);
        captionManager.Object.SetActive(true);
        captionManager.StartVideoCaption(film);

        Routine? prompt = null;
        while (videoPlayer.IsPlaying && !_isSkipped)
        {
            yield return Wait.Frame;
            if (Pointer.Pressed && prompt is not { IsRunning: true }) prompt = StartRoutine(OfferSkip());
        }
        prompt?.Stop();
        HideOffer();
        captionManager.Object.SetActive(false);
        videoPlayer.Stop();
    }

    /// <summary>The film stands still with the game's time, but its sound wouldn't.</summary>
    public void SetPaused(bool isPaused)
    {
        foreach (AudioSource sound in videoPlayer.Object.GetComponentsBelow<AudioSource>())
        {
            if (isPaused) sound.Pause();
            else sound.Resume();
        }
    }

    public void RequestSkip()
    {
        Log.Info("Skip Button Clicked...");
        _isSkipped = true;
    }

    /// <summary>Covers the scene below, or shows it again.</summary>
    public Tween FadeBlack(float alpha, float seconds) => blackBG.FadeTo(alpha, seconds).Ease(Ease.Linear);

    protected override void OnCreated() => HideOffer();

    void HideOffer()
    {
        Tween.Kill(skipText);
        skipText.Color = Color.White.WithAlpha(0);
        skipButton.Enabled = false;
        // Even disabled it would take the taps that are meant for the scene below.
        skipButton.Object.SetActive(false);
    }

    IEnumerator<Wait> OfferSkip()
    {
        yield return skipText.FadeTo(1, PromptFade);
        skipButton.Enabled = true;
        Log.Info("Skip Button Enabled...");
        yield return Wait.Seconds(skipVisibleDuration);
        skipButton.Enabled = false;
        Log.Info("Skip Button Disabled...");
        yield return skipText.FadeTo(0, PromptFade);
    }
}
