#pragma warning disable CS0067
namespace Figwick.Story;

public sealed partial class Communicator
{
    public float fullCycleRealSeconds = 480;
    public bool allowTimePassage = true;
    public SceneObject missionsPopUp, mailPopUp, sideMissionDailyBanner;
    public Animator missionsPopUpAnimator;
    public event Action? StartDayTime;
    public event Action? StartNightTime;
    public event Action<NewsFlash>? NewsFlashStarted;
    public event Action<NewsFlash>? NewsFlashEnded;
    public event Action? MissionScrollerWillAppear;
    public bool isDayTime { get; private set; } = true;
    public int currentDay { get; private set; }
    public int currentTime { get; private set; }
    public NewsFlash? activeNewsFlash { get; private set; }
    [NotContent] public bool pauseTime { get; set; }
    public bool PopUpActive => false;
    public IReadOnlyList<CommunicatorMission> SideMissions => [];
    public int GetCurrentDay() => currentDay;
    public int GetCurrentTime() => currentTime;
    public void SetCurrentTime(int newTime) => currentTime = newTime;
    public void SaveDayAndTime(bool save) { }
    public void DebugIncreaseTimeOfDay() { }
    public void UpdateNews(bool updateDaily) { }
    public void UpdateMail(bool updateDaily) { }
    public void ResolveActiveNewsFlash() { }
    public bool IsActiveNewsFlash(int newsFlashUID) => false;
    public void SetCommunicatorShown(bool show, bool animate) { }
    public void HidePopUps() { }
    public bool MissionScrollerActive() => false;
    public bool MailScrollerActive() => false;
    public bool MVKCityMenuActive() => false;
    public void ActivateDayNightView() { }
    public void ActivateMail() { }
    public void ActivateMissions() { }
    public void ForceShowMorvask() { }
    public void ShowCurrentTicker() { }
    public void HideMissionTicker() { }
    public void CheckForUnreadMail() { }
    public void CheckForCompletedMissions() { }
    public void CheckForPinnedMission() { }
    public void CheckForNewMissions() { }
    public void UpdateMissions(CityName cityNameFilter = CityName.Any) { }
    public void OnClickMissions() { }
    public void OnClickCloseMissions() { }
    public void ShowMissionsPopup(CityName cityName, int centerOnMissionUid) { }
}
