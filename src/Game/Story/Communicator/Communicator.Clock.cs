namespace Figwick.Story;

// The city's clock counts whole seconds through a day whose second half is night. It stands during talks, questions, sales and pauses.
public sealed partial class Communicator
{
    /// <summary>Seconds until the city hears of day or night. By then a card covers it, so that nobody is seen to vanish.</summary>
    const float NotifyDelay = 0.5f;
    const int DebugShift = 25;

    public float fullCycleRealSeconds = 480;
    public bool allowTimePassage = true;
    /// <summary>The dial: it turns clockwise, once a day.</summary>
    public SceneObject dayNightCycle;

    readonly Holders _clockHolders = new();
    Dictionary<CityName, int> _daysPassedInCity = [];
    int _previousDay;
    float _elapsedTime;

    public event Action? StartDayTime;
    public event Action? StartNightTime;

    /// <summary>Where there is no clock, it is always day.</summary>
    public static bool IsDay => instance is not { isDayTime: false };
    /// <summary>The clock's day, which may be ahead of the saved one. Without a clock it is the saved one.</summary>
    public static int Today => instance?.currentDay ?? Player.instance.currentDay;

    public bool isDayTime { get; private set; } = true;
    public int currentDay { get; private set; }
    public int currentTime { get; private set; }
    /// <summary>True while anybody holds the clock.</summary>
    public bool pauseTime => _clockHolders.Any;

    int Nightfall => (int)(fullCycleRealSeconds * 0.5f);

    bool IsClockHeld =>
        pauseTime || PopUpActive || CityView.IsTalkShown || CityDialogBox.IsDialogBoxActive || FlashSaleController.IsOnOrNear
            || FlashSaleController.instance is { FailureObjActive: true }
            || GameUI.instance is { pauseScreen.Object.ActiveInHierarchy: true };

    /// <summary>No time passes until the same holder lets go.</summary>
    public void HoldClock(object holder) => _clockHolders.Add(holder);
    public void ReleaseClock(object holder) => _clockHolders.Remove(holder);

    /// <summary>Night or a new day follows at the clock's next second.</summary>
    public void SetCurrentTime(int newTime)
    {
        currentTime = newTime;
        dayNightCycle.LocalEuler = new(0, 0, -DialAngleOf(newTime));
    }

    /// <summary>Skips to the next morning or nightfall, with all that it brings.</summary>
    public void SkipTo(bool morning)
    {
        SetCurrentTime((int)(morning ? fullCycleRealSeconds : fullCycleRealSeconds / 2) + 1);
    }

    /// <summary>Skips the rest of the day: the next morning begins at once.</summary>
    public void BeginNextDay()
    {
        CountDay();
        SetCurrentTime(0);
        CheckTimeInitiatedEvents();
    }

    public void SaveDayAndTime(bool save)
    {
        Player.SetCurrentDay(currentDay);
        Player.SetCurrentTime(currentTime);
        Player.SetDaysPassedInCity(_daysPassedInCity);
        if (save) Player.Save();
    }

    public void DebugIncreaseTimeOfDay()
    {
        int time = currentTime + DebugShift;
        if (time >= fullCycleRealSeconds)
        {
            CountDay();
            time -= (int)fullCycleRealSeconds;
        }
        SetCurrentTime(time);
        CheckForMailEvents();
    }

    public void DebugDecreaseTimeOfDay() => SetCurrentTime(currentTime - DebugShift);

    float DialAngleOf(float seconds) => 360 * seconds / fullCycleRealSeconds;
    int DaysPassedIn(CityName city) => _daysPassedInCity.GetValueOrDefault(city);

    void ReadClock()
    {
        _previousDay = currentDay = Player.currentDay;
        _daysPassedInCity = Player.GetDaysPassedInCities();
        SetCurrentTime(Player.currentTime);
        isDayTime = currentTime < Nightfall;
    }

    void StartClock()
    {
        Log.Info("Start, Days Passed in Cities: \n"
            + string.Concat(_daysPassedInCity.Select(days => $" --- {days.Key}, days passed: {days.Value}")));
        (isDayTime ? StartDayTime : StartNightTime)?.Invoke();
        DayNightCard.instance?.UpdateForTimeOfDay(isDayTime);
    }

    void StepClock()
    {
        if (allowTimePassage) dayNightCycle.LocalEuler = new(0, 0, dayNightCycle.LocalEuler.Z - DialAngleOf(Time.Delta));
        CheckTimeInitiatedEvents();
    }

    /// <summary>Moves the clock on, with all that happens at its time: mail, news, nightfall and a new day.</summary>
    void CheckTimeInitiatedEvents()
    {
        int previousTime = currentTime;
        _elapsedTime += Time.Delta;
        if (_elapsedTime > 1) Tick();
        if (currentTime != previousTime)
        {
            CheckForMailEvents();
            BeginAndEndNews();
            if (isDayTime && currentTime >= Nightfall) BeginNight();
        }
        if (currentDay != _previousDay) BeginDay();
        _previousDay = currentDay;
    }

    // However long a frame took, the clock moves on by a single second, so that it never skips one at which something is due.
    void Tick()
    {
        _elapsedTime = 0;
        if (allowTimePassage) currentTime++;
        if (currentTime < fullCycleRealSeconds) return;
        CountDay();
        // The dial runs a little ahead of the clock, which must not add up from day to day.
        SetCurrentTime(0);
    }

    void CountDay()
    {
        currentDay++;
        _daysPassedInCity[CurrentCity] = DaysPassedIn(CurrentCity) + 1;
    }

    void BeginNight()
    {
        isDayTime = false;
        DayNightCard.instance?.ShowNightCard();
        StartBeyondTitle(DelayNotifyStartNight());
    }

    void BeginDay()
    {
        isDayTime = true;
        _shownToday.Clear();
        DayNightCard.instance?.ShowDayCard();
        StartBeyondTitle(DelayNotifyStartDay());
        Player.ClearDefeatedNPCs();
        Player.ClearShopPurchaseData();
        UpdateMail(updateDaily: true);
        SaveDayAndTime(save: true);
    }

    IEnumerator<Wait> DelayNotifyStartDay()
    {
        yield return Wait.Seconds(NotifyDelay);
        UpdateNews(updateDaily: true);
        StartDayTime?.Invoke();
    }

    IEnumerator<Wait> DelayNotifyStartNight()
    {
        yield return Wait.Seconds(NotifyDelay);
        ClearDayNewsFlashSprites();
        StartNightTime?.Invoke();
    }
}
