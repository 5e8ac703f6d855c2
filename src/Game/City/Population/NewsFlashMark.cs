namespace Figwick.City;

/// <summary>Makes a shop's icon stand out while the news is about it, and counts down below it if the flash asks for that.</summary>
public sealed class NewsFlashMark : Component
{
    const float MarkedMinScale = 0.85f;

    static readonly Vector3 _timerPlace = new(0, -14.8f, -0.01f);

    /// <summary>None while the icon is as usual.</summary>
    NewsFlash? _newsFlash;
    float _usualMinScale;
    Label? _timer;
    int _shownSeconds;

    public static bool IsOn(Landmark landmark) => landmark.GetComponent<NewsFlashMark>()?._newsFlash is not null;

    public static void Put(Landmark? landmark, NewsFlash newsFlash)
    {
        if (!landmark) return;
        Remove(landmark);
        (landmark.GetComponent<NewsFlashMark>() ?? landmark.Object.AddComponent<NewsFlashMark>()).Begin(landmark, newsFlash);
    }

    public static void Remove(Landmark? landmark)
    {
        if (landmark && IsOn(landmark)) landmark.GetComponent<NewsFlashMark>()!.End(landmark);
    }

    protected override void OnStep()
    {
        if (!_timer || Communicator.instance is not { } clock || Player.instance.GetNewsFlashData(_newsFlash!.uid) is not { } record)
            return;
        _timer.Color = GetComponent<Landmark>()!.icon?.sprite.Color ?? default;
        int seconds = Math.Max(0, _newsFlash.durationTime - (clock.currentTime - record.timeActive));
        if (seconds == _shownSeconds) return;
        _shownSeconds = seconds;
        _timer.Text = TimeLeft.InMinutes(seconds);
    }

    void Begin(Landmark landmark, NewsFlash newsFlash)
    {
        LandmarkSettings street = landmark.zoomedInSettings;
        _newsFlash = newsFlash;
        _usualMinScale = street.minScale;
        _shownSeconds = -1;
        landmark.UpdateSpriteIcon(Landmark.NewsFlashSpriteName);
        street.hideAtMinScale = false;
        street.minScale = MarkedMinScale;
        landmark.UpdateZoomSettings();
        if (!newsFlash.showTimer || !landmark.icon) return;
        SceneObject timer = Resources.Load<SceneObject>("Prefabs/GUI/LandmarkIconCountdownText")!.Copy(landmark.icon.sprite.Object);
        timer.LocalPosition = _timerPlace;
        _timer = timer.GetComponent<Label>();
    }

    void End(Landmark landmark)
    {
        _timer?.Object.Destroy();
        _newsFlash = null;
        _timer = null;
        landmark.ResetSpriteIcon();
        landmark.zoomedInSettings.hideAtMinScale = true;
        landmark.zoomedInSettings.minScale = _usualMinScale;
        landmark.UpdateZoomSettings();
    }
}
