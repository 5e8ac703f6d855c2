namespace Figwick.Story;

/// <summary>
/// The device that the player carries through the city. This file has its life in a scene; the others are its clock, news, views,
/// mail, list of missions and ticker. Whether a window of it is open is read from the window's animator, where a state that was
/// asked for shows only in the next step: closing twice in one frame therefore closes, and doesn't open again.
/// </summary>
public sealed partial class Communicator : Component
{
    static readonly Living<Communicator> _instance = new();
    static readonly WorldValue<string> _afterBattleConvoName = new(() => "");

    bool _wasBehindTitle;

    /// <summary>None outside the cities' scenes.</summary>
    public static Communicator? instance => _instance.Value;

    /// <summary>The talk to be played when the player comes back from a battle; empty for none.</summary>
    public static string afterBattleConvoName { get => _afterBattleConvoName.Value; set => _afterBattleConvoName.Value = value; }

    static CityController? cityController => CityController.instance;
    static CityName CurrentCity => cityController?.cityName ?? CityName.Any;
    static CommunicatorDatabase Communications => GameManager.instance.communicatorDatabase;
    static Player Player => Player.instance;

    protected override void OnCreated()
    {
        _instance.Value = this;
        _missionsScrollerController = missionsScroller.GetComponent<MissionsScrollerController>()!;
        // Components that start before this one ask for the time, too.
        ReadClock();
    }

    protected override void OnEnabled()
    {
        DailyMissionManager.instance.DailyMissionGenerated += HandleDailyMissionGenerated;
        Player.MissionAdded += HandleMissionAdded;
        Player.MissionCompleted += HandleMissionCompleted;
        Player.MissionUpdated += HandleMissionUpdated;
        Player.MissionPinned += HandleMissionPinned;
        Player.MailAdded += HandleMailAdded;
        Player.MailViewed += HandleMailViewed;
        Player.CharacterAdded += HandleCharacterAdded;
        Player.TriggerSet += HandleTriggerSet;
        PauseManager.instance?.Paused += HandlePaused;
        ListenToRequests();
        missionTicker.SetActive(false);
        newsTicker.SetActive(false);
        StartRoutine(CatchUp());
    }

    protected override void OnStart()
    {
        MySquad? squad = GameUI.instance?.mySquad;
        if (squad)
        {
            squad.OnHide += HandleMySquadOnHide;
            squad.OnShow += HandleMySquadOnShow;
        }
        if (CommunicatorManager.instance) Log.Info("Communicator Manager Initialized");
        Texts.LanguageChanged += HandleLanguageChanged;
        StartClock();
        mvkCityMenu.EnterMVKClicked += HandleEnterMVKBtnClicked;
        mvkCityMenu.ExitClicked += HandleExitMVKPopupBtnClicked;
    }

    protected override void OnStep()
    {
        if (!IsClockHeld) StepClock();
    }

    protected override void OnDisabled()
    {
        DailyMissionManager.instance?.DailyMissionGenerated -= HandleDailyMissionGenerated;
        Player.MissionAdded -= HandleMissionAdded;
        Player.MissionCompleted -= HandleMissionCompleted;
        Player.MissionUpdated -= HandleMissionUpdated;
        Player.MissionPinned -= HandleMissionPinned;
        Player.MailAdded -= HandleMailAdded;
        Player.MailViewed -= HandleMailViewed;
        Player.CharacterAdded -= HandleCharacterAdded;
        Player.TriggerSet -= HandleTriggerSet;
        PauseManager.instance?.Paused -= HandlePaused;
        StopListeningToRequests();
        // A clock at 0 may mean that the player has just begun anew, and must not get the old game's time. A clock that is ahead of this
        // one has been moved on for a journey, and stays so.
        bool isTravelling = Player.currentDay == currentDay && Player.currentTime > currentTime;
        if (Player.currentDay != 0 && Player.currentTime != 0 && !isTravelling) SaveDayAndTime(save: false);
        waitingForNewsFlash = false;
        _wasBehindTitle = true;
    }

    protected override void OnDestroyed()
    {
        StartDayTime = null;
        StartNightTime = null;
        NewsFlashStarted = null;
        NewsFlashEnded = null;
        Texts.LanguageChanged -= HandleLanguageChanged;
    }

    /// <summary>
    /// Lets the title screen run the routine, if there is one: the title switches the device off, which would end a routine of the device's
    /// own.
    /// </summary>
    void StartBeyondTitle(IEnumerator<Wait> steps) => (TitleScreenController.instance ?? (Component)this).StartRoutine(steps);

    /// <summary>Takes in what has happened while the player was in another scene, or on the title.</summary>
    IEnumerator<Wait> CatchUp()
    {
        yield return Wait.EndOfFrame;
        // The title is about to switch the device off. This routine begins anew when the device is back.
        if (CityView.IsTitleShown) yield break;
        // The device's animator has begun anew by sliding it in, even if a lesson had put it away.
        if (!isShown) SlideTo(HiddenState, animate: false);
        UpdateMail(updateDaily: true);
        UpdateMissions(_wasBehindTitle ? CityName.Any : CurrentCity);
        UpdateNews(updateDaily: true);
        if (_wasBehindTitle && activeNewsFlash is { } flash) StartRoutine(DelayBannerForNewsFlash(flash, useDelay: true));
        StartRoutine(CheckForUnCollectedMission());
    }

    void HandleMySquadOnHide() => SetCommunicatorShown(show: true, animate: true);
    void HandleMySquadOnShow() => SetCommunicatorShown(show: false, animate: true);

    void HandleLanguageChanged()
    {
        UpdateMail(updateDaily: true);
        CheckForCompletedMissions();
    }

    void HandlePaused(bool pauseStatus)
    {
        if (!pauseStatus)
        {
            CheckForPinnedMission();
            return;
        }
        bool wasReading = PopUpActive;
        HidePopUps();
        // The closed window no longer holds the antenna, which tells again what waits.
        if (wasReading) RefreshIndicators();
    }

    static void StopHero() => cityController?.cityCharacter.StopMove();
    static void Sound(string name) => WXAudioManager.PlaySound($"Audio/SFX/sfx_communicator_{name}");
}
