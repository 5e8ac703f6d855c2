/*
 * Runs the pop-up from opening to pooling. Open takes the screen from the pool and Init fills it;
 * Confirm hands the mission to the player and the communicator, and ForceClose puts the screen
 * away without accepting. While enabled, the screen holds the hero's input, listens to the manager
 * and the communicator, and counts down. OnDisabled mirrors OnEnabled, and the two must stay in
 * step: a pooled screen that kept a subscription would answer twice after its next use.
 */
namespace Figwick.Story;

/// <summary>The pop-up in which today's mission is read and accepted.</summary>
public sealed partial class DailyMissionGUI : Component
{
    static readonly Living<DailyMissionGUI> _open = new();

    /// <summary>
    /// Both are taken in OnEnabled and kept, so that OnDisabled unsubscribes from the very objects
    /// it subscribed to.
    /// </summary>
    DailyMissionManager _manager;
    Communicator? _communicator;

    public InterfaceItem confirmButton, cancelButton, progressButton;
    public string openCloseSFX = "";
    /// <summary>Seen in a developer's run only.</summary>
    public SceneObject debugButtons;
    public Label debugDailyMissionsText;

    public static bool isOpen => _open.Value;
    public DailyMissionData? missionData { get; private set; }

    /// <summary>Stops the hero; opens only while the city is to be seen.</summary>
    public static void Open()
    {
        // Comes before the checks, so the hero halts even when the pop-up then stays shut.
        CityController.instance?.cityCharacter.StopMove();
        if (isOpen || CityView.IsTitleShown || CityReward.instance is { showingRewards: true }
            || DayNightCard.isShown) return;
        TakeScreen<DailyMissionGUI>("Prefabs/GUI/DailyMissionGUI", depth: -100).Init();
    }

    /// <summary>Takes a screen from the pool, and puts it before the camera that covers the city's buttons.</summary>
    internal static T TakeScreen<T>(string path, float depth) where T : Component
    {
        T screen = ObjectPool.GetObjectFromResource<T>(path)!;
        screen.Object.SetParent(GameUI.instance?.guiCamera2.Object);
        // Takes x and y from the camera and replaces only z. Without a GameUI there is no parent,
        // and the default position is used.
        screen.Object.Position = (screen.Object.Parent?.Position ?? default) with { Z = depth };
        return screen;
    }

    public void Init()
    {
        WXAudioManager.PlaySound(openCloseSFX);
        debugButtons.SetActive(World.Current.Settings.AllowsCheats);
        Refresh();
    }

    public void ForceClose()
    {
        WXAudioManager.PlaySound(openCloseSFX);
        ObjectPool.PoolObject(Object);
    }

    public void Confirm()
    {
        // Refresh leaves missionData null when no mission is drawn, and then there is nothing to
        // accept and the screen stays open.
        if (missionData is null) return;
        GameManager.instance.communicatorDatabase.AddDailyMission(missionData);
        // The player's record is made from the uid alone; the mission's data goes to the
        // communicator database in the step before.
        Player.instance.AddMission(missionData.uid, isDaily: true);
        _communicator?.ActivateMissions();
        _communicator?.OnClickMissions();
        ObjectPool.PoolObject(Object);
    }

    public void ShowProgress()
    {
        Log.Info("Progress button clicked");
        DailyMissionProgressMenu track = DailyMissionProgressMenu.Provide();
        track.Show(openAsSubmenu: true, revealLatest: false);
        // Removing first keeps a single subscription however often the track is opened; removing a
        // handler that is not there does nothing.
        track.Closed -= HandleTrackClosed;
        track.Closed += HandleTrackClosed;
        AllowButtons(false);
        debugButtons.SetActive(false);
    }

    /// <summary>
    /// Only flips the switch. DrawTodaysMission reads it at the next draw, so the mission on show
    /// stays.
    /// </summary>
    public void DebugToggleRandom()
    {
        DailyMissionManager.debugMissions = !DailyMissionManager.debugMissions;
        debugDailyMissionsText.Text = $"Debug Random Missions:{(DailyMissionManager.debugMissions ? "ON" : "OFF")}";
    }

    public void DebugGenerateMission() => _manager.ForceGenerateMission();
    public void DebugFastForwardHour() => FastForward(TimeSpan.FromHours(1));
    public void DebugFastForwardMin() => FastForward(TimeSpan.FromMinutes(1));
    public void DebugFastForwardSec() => FastForward(TimeSpan.FromSeconds(1));

    protected override void OnEnabled()
    {
        _open.Value = this;
        _manager = DailyMissionManager.instance;
        _communicator = Communicator.instance;
        CityController.instance?.cityCharacter.HoldInput(this);
        _communicator?.MissionScrollerWillAppear += ForceClose;
        _manager.DailyMissionGenerated += Refresh;
        StartRoutine(CountDown());
    }

    protected override void OnDisabled()
    {
        _open.Value = null;
        CityController.instance?.cityCharacter.ReleaseInput(this);
        _communicator?.MissionScrollerWillAppear -= ForceClose;
        _manager.DailyMissionGenerated -= Refresh;
    }

    /// <summary>
    /// Reads the time left afresh on each pass instead of subtracting, so a replaced mission or a
    /// moved clock shows within about a second.
    /// </summary>
    IEnumerator<Wait> CountDown()
    {
        while (true)
        {
            RefreshRemainingTime();
            yield return Wait.Seconds(1);
        }
    }

    void HandleTrackClosed()
    {
        DailyMissionProgressMenu.instance?.Closed -= HandleTrackClosed;
        AllowButtons(true);
    }

    /// <summary>
    /// Confirm and cancel stay visible but do not respond, while the progress button disappears.
    /// </summary>
    void AllowButtons(bool isAllowed)
    {
        confirmButton.Enabled = cancelButton.Enabled = isAllowed;
        progressButton.Object.SetActive(isAllowed);
    }

    void FastForward(TimeSpan time)
    {
        // The offset is static and adds up: an hour twice and a minute once make 2:01, and closing
        // the pop-up does not reset it.
        DailyMissionManager.debugTimeOffset += time;
        RefreshRemainingTime();
    }
}
