namespace Figwick.Story;

// News flashes run one at a time; the others wait in a queue. The dial shows those that are still to come today.
public sealed partial class Communicator
{
    const string NewsIntro = "Communicator_NewsTicker_Intro";
    const string NewsBreaking = "Communicator_NewsTicker_Breakingnews";
    const string NewsOutro = "Communicator_NewsTicker_Outro";

    public SceneObject newsTicker;
    public Animator newsTickerAnimator;
    public Label newsTickerHeader, newsTickerDescription;
    public Marquee newsTickerMarquee;

    readonly List<SceneObject> _dialMarks = [];
    readonly List<NewsFlash> _todaysNews = [], _shownToday = [], _queuedNews = [];
    NewsFlash? _lastNews;

    public event Action<NewsFlash>? NewsFlashStarted;
    public event Action<NewsFlash>? NewsFlashEnded;

    public NewsFlash? activeNewsFlash { get; private set; }
    /// <summary>A flash is about to turn the device to the view that shows news.</summary>
    public bool waitingForNewsFlash { get; private set; }

    bool IsNewsTickerUp => newsTickerAnimator.IsName(NewsIntro) || newsTickerAnimator.IsName(NewsBreaking);

    public bool IsActiveNewsFlash(int newsFlashUID) => activeNewsFlash?.uid == newsFlashUID;

    /// <summary>Finds out anew which flashes can still run today.</summary>
    public void UpdateNews(bool updateDaily)
    {
        if (!updateDaily) return;
        _todaysNews.Clear();
        _todaysNews.AddRange(Communications.newsFlashes.Where(CanRunToday).Distinct());
        CreateDayNightNewFlashSprites();
    }

    /// <summary>Starts it, or lets it wait for those before it. None runs twice on one day.</summary>
    public void ActivateBreakingNews(NewsFlash newsFlash, bool delayBanner)
    {
        if (_shownToday.Contains(newsFlash)) return;
        if (activeNewsFlash is null && _queuedNews.Count == 0) SetActiveNewsFlash(newsFlash, delayBanner);
        else if (!_queuedNews.Contains(newsFlash)) _queuedNews.Add(newsFlash);
    }

    /// <summary>A one-off flash that was running when the game stopped goes on, and ends when it would have.</summary>
    public void SetActiveNewsFlash(NewsFlash newsFlash, bool delayBanner)
    {
        NewsFlashData? record = Player.GetNewsFlashData(newsFlash.uid);
        if (record is null)
        {
            SaveDayAndTime(save: false);
            Player.AddNewsFlash(newsFlash.uid);
        }
        else if (newsFlash.repeatable)
        {
            record.dayActive = DaysPassedIn(newsFlash.cityName);
            record.timeActive = currentTime;
        }
        else if (record.completed)
        {
            Log.Error($"Attempted to Set News Flash, {newsFlash.title}, active but aborted. "
                + "This news flash has already been set as the active news flash before and is NOT repeatable.");
            return;
        }
        activeNewsFlash = newsFlash;
        StartRoutine(DelayBannerForNewsFlash(newsFlash, delayBanner));
        NewsFlashStarted?.Invoke(newsFlash);
    }

    public void EndBreakingNews()
    {
        if (activeNewsFlash is not { } flash) return;
        NewsFlashEnded?.Invoke(flash);
        _todaysNews.Remove(flash);
        Sound("newsflash_closeorend");
        HideNewsTicker();
        if (dayNight.IsActive) antenna.Hide();
        Player.CompleteNewsFlash(flash.uid);
        _lastNews = flash;
        activeNewsFlash = null;
        waitingForNewsFlash = false;
        RefreshIndicators();
    }

    /// <summary>No flash outlasts the player's stay in the streets.</summary>
    public void ResolveActiveNewsFlash() => EndBreakingNews();

    /// <summary>Starts the flashes that waited for a mission to be collected.</summary>
    public void CheckCollectedMissionNewsFlashes()
    {
        if (!Object.ActiveInHierarchy) return;
        foreach (NewsFlash flash in Communications.newsFlashes)
        {
            if (!flash.activateOnMissionComplete || Player.HasCompletedNewsFlash(flash.uid)
                || !Player.HasMissionCompleted(flash.missionUIDRequired) || flash == activeNewsFlash) continue;
            // Its time may have run out in another city, or while the game was closed.
            if (IsOver(flash)) Player.CompleteNewsFlash(flash.uid);
            else ActivateBreakingNews(flash, delayBanner: false);
        }
    }

    /// <summary>Opens the news ticker, or closes it.</summary>
    public void OnClickClock()
    {
        StopHero();
        newsTicker.SetActive(true);
        if (activeNewsFlash is null && !waitingForNewsFlash)
        {
            newsTickerHeader.Text = "";
            newsTickerDescription.Key = "NEWS_NOTHING";
        }
        if (newsTickerAnimator.NormalizedTime <= 0.7f) return;
        if (!IsNewsTickerUp) newsTickerMarquee.ResetPosition();
        newsTickerAnimator.Play(IsNewsTickerUp ? NewsOutro : NewsIntro);
        Sound("newsflash_closeorend");
    }

    /// <summary>Breaks the news that waited for this mission.</summary>
    void CheckNewsFlashActivatedByMission(int missionUID)
    {
        foreach (NewsFlash flash in Communications.newsFlashes)
            if (flash.activateWithMission && flash.missionUIDRequired == missionUID) ActivateBreakingNews(flash, delayBanner: true);
    }

    bool CanRunToday(NewsFlash flash)
    {
        if (flash.cityName != CurrentCity || Player.GetMissionCompletedData(flash.missionUIDRequired) is not { } mission) return false;
        int day = DaysPassedIn(flash.cityName);
        bool isDue = Player.GetNewsFlashData(flash.uid) switch
        {
            null => true,
            { completed: true } ran => flash.repeatable && day >= ran.dayCompleted + flash.dayRepeatInterval,
            var running => flash.repeatable || day <= running.dayActive + flash.durationDays,
        };
        return isDue && day >= mission.GetDayCompleted(flash.cityName) + flash.daysAfter
            && currentTime <= flash.timeOfDay + flash.durationTime
            && (flash.newsFlashUIDRequired < 0 || Player.GetNewsFlashData(flash.newsFlashUIDRequired) is not null);
    }

    /// <summary>Called at each second of the clock.</summary>
    void BeginAndEndNews()
    {
        // By index: those who hear of a flash may complete a mission, which makes the list anew.
        for (int i = 0; i < _todaysNews.Count; i++)
        {
            NewsFlash flash = _todaysNews[i];
            if (flash != activeNewsFlash && currentTime >= flash.timeOfDay && currentTime <= flash.timeOfDay + flash.durationTime)
                ActivateBreakingNews(flash, delayBanner: true);
        }
        if (activeNewsFlash is { } active && IsOver(active)) EndBreakingNews();
        if (activeNewsFlash is not null || _queuedNews is not [var next, ..] || !HasQueueWaited()) return;
        _queuedNews.RemoveAt(0);
        SetActiveNewsFlash(next, delayBanner: true);
    }

    bool IsOver(NewsFlash flash) =>
        Player.GetNewsFlashData(flash.uid) is { } record
        && DaysPassedIn(flash.cityName) >= record.dayActive + flash.durationDays && currentTime > record.timeActive + flash.durationTime;

    bool HasQueueWaited() =>
        _lastNews is null || Player.GetNewsFlashData(_lastNews.uid) is not { } record
        || (Time.LocalNow - record.timeCompleted).TotalSeconds >= GameManager.instance.gameSettings.minNewsFlashQueueDelay;

    IEnumerator<Wait> DelayBannerForNewsFlash(NewsFlash newsFlash, bool useDelay)
    {
        _shownToday.Add(newsFlash);
        Sound("ringtone_newsflash");
        Ring(AntennaColor.Blue);
        waitingForNewsFlash = true;
        if (useDelay) yield return Wait.Seconds(1);
        do
        {
            yield return Wait.Until(CanTurnToNews);
            if (activeNewsFlash != newsFlash) yield break;

            Sound("newsflash_appear");
            if (!dayNight.IsActive) ActivateDayNightView();
            antenna.Shine(AntennaColor.Blue);
            yield return Wait.EndOfFrame;
            LowerMissionTicker();
            HideNewsTicker();
            yield return Wait.EndOfFrame;
            // Meanwhile a film may have put the device away, or a talk may have turned it to a new mission.
            yield return Wait.Until(() => isShown && (!newsTickerAnimator.IsName(NewsOutro) || newsTickerAnimator.NormalizedTime >= 0.9f));
            if (activeNewsFlash != newsFlash) yield break;
        }
        while (!dayNight.IsActive);

        newsTickerHeader.Text = LocalizedString.Translate(newsFlash.titleKey, newsFlash.title);
        newsTickerDescription.Text = MessageOf(newsFlash);
        waitingForNewsFlash = false;
        newsTicker.SetActive(true);
        newsTickerAnimator.Play(NewsBreaking);
        newsTickerMarquee.ResetPosition();
    }

    /// <summary>
    /// News doesn't interrupt a lesson that waits for a click on another view: it has locked the arrows that lead back there.
    /// </summary>
    bool CanTurnToNews() =>
        isShown && !PopUpActive && !inFlashSaleMode && CoreGameTutorial.instance is not { isActive: true };

    void ShowActiveNews()
    {
        if (activeNewsFlash is null) return;
        newsTicker.SetActive(true);
        if (!waitingForNewsFlash && !IsNewsTickerUp) newsTickerAnimator.Play(NewsIntro);
    }

    static string MessageOf(NewsFlash flash)
    {
        string message = LocalizedString.Translate(flash.messageKey, flash.message);
        if (flash.newsFlashType == NewsFlashType.Generic) return message;
        if (GameManager.instance.shopDatabase.GetShopDef(flash.targetShopUID) is { } shop)
            return message.Replace("{0}", Texts.Get(shop.nameKey));
        Log.Error($"News Flash {flash.title}, uid: {flash.uid}, has a NULL reference to a shop. "
            + "Update Shop reference in Communicator Database.");
        return message.Replace("{0}", "");
    }

    void HideNewsTicker()
    {
        // The ticker may have been told to come up in this very frame, which its state shows only after this.
        newsTickerAnimator.Apply();
        if (IsNewsTickerUp) newsTickerAnimator.Play(NewsOutro);
    }

    void CreateDayNightNewFlashSprites() => MarkOnDial(_todaysNews);
    void ClearDayNewsFlashSprites() => MarkOnDial(_todaysNews.Where(flash => flash.timeOfDay > fullCycleRealSeconds / 2));

    void MarkOnDial(IEnumerable<NewsFlash> flashes)
    {
        foreach (SceneObject mark in _dialMarks) mark.Destroy();
        _dialMarks.Clear();
        foreach (NewsFlash flash in flashes)
        {
            SceneObject mark = Resources.Load<SceneObject>("Prefabs/GUI/Communicator/DayNightEvent")!.Copy(dayNightCycle);
            mark.LocalPosition = Vector3.Zero;
            mark.LocalEuler = new(0, 0, DialAngleOf(flash.timeOfDay));
            _dialMarks.Add(mark);
        }
    }
}
