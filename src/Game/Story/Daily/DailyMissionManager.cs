/*
 * Keeps the player's current daily mission and tells others when a new one is made. Init must come
 * first: it loads the config, listens to the player, and either puts the saved mission back into
 * the communicator's database or has GenerateMission draw one. The mission itself is held by
 * Player, while the database gets an entry for it, so a new mission is written to both.
 * DailyMissionGenerated then reaches listeners such as the progress menu.
 */
namespace Figwick.Story;

/// <summary>Makes a new mission each day.</summary>
public sealed partial class DailyMissionManager : Component
{
    static readonly Living<DailyMissionManager> _instance = new();
    static readonly WorldValue<bool> _debugMissions = new(() => false);
    static readonly WorldValue<TimeSpan> _debugTimeOffset = new(() => TimeSpan.Zero);

    public event Action? DailyMissionGenerated;
    public event Action<DailyMissionData>? DailyMissionExpired;

    /// <summary>No new one is made while the game quits.</summary>
    public static DailyMissionManager instance => _instance.GetOrMake()!;

    /// <summary>For developers: another mission at each drawing.</summary>
    public static bool debugMissions { get => _debugMissions.Value; set => _debugMissions.Value = value; }
    /// <summary>For developers: brings midnight nearer.</summary>
    public static TimeSpan debugTimeOffset { get => _debugTimeOffset.Value; set => _debugTimeOffset.Value = value; }
    /// <summary>
    /// With an offset of two hours, 22:30 becomes 00:30 of the next day.
    /// </summary>
    public static DateTime shiftedNow => Time.LocalNow + debugTimeOffset;

    public bool isInitialized { get; private set; }
    public DailyMissionConfig config { get; private set; }
    public DailyMissionData? currentDailyMission => Player.currentDailyMission;

    static Player Player => Player.instance;
    static CommunicatorDatabase Communications => GameManager.instance.communicatorDatabase;

    /// <summary>To be called when the player has been loaded.</summary>
    public void Init()
    {
        // A second call would subscribe the handlers again, and one step of weekly progress would
        // then open a box twice.
        if (isInitialized) return;
        config = Resources.Load<DailyMissionConfig>("DailyMissionConfig")!;
        // Must be set before GenerateMission is called below, which returns at once while this is
        // false.
        isInitialized = true;
        Player.DailyMissionWeeklyProgress += _ => OpenBox(CountFilledBoxes(isRevealing: true));
        Player.DataReset += unseenPrizes.Clear;
        Player.DataReset += unseenReturns.Clear;
        // A saved mission is just entered in the database again; DailyMissionGenerated isn't
        // raised for it.
        if (currentDailyMission is { } saved) Communications.AddDailyMission(saved);
        else GenerateMission();
    }

    /// <summary>Today's mission waits to be accepted.</summary>
    public bool IsDailyMissionAvailable() =>
        currentDailyMission is { } daily && !Player.HasActiveMission(daily.uid) && !Player.HasMissionCompleted(daily.uid);

    /// <summary>Today's mission has been collected.</summary>
    public bool IsDailyMissionComplete() => currentDailyMission is { } daily && Player.HasMissionCompleted(daily.uid);

    public void GenerateMission()
    {
        if (!isInitialized) return;
        Log.Info("[DailyMissionManager] - Generating Daily Mission...");
        // When nothing is drawn, the player's mission stays as it was and no event is raised.
        // After ForceGenerateMission that means no mission, since it clears the old one first.
        if (DrawTodaysMission() is not { } daily) return;
        Log.Info($"[DailyMissionManager] - New Daily Mission Generated: {daily.type}\n{daily.description}");
        Communications.AddDailyMission(daily);
        Player.SetCurrentDailyMission(daily);
        SaveUtility.DeleteKey(HandedOverKey);
        // Comes last, so that listeners already find the new mission on the player and in the
        // database.
        OnDailyMissionGenerated();
    }

    public void ForceGenerateMission()
    {
        Log.Info("[DailyMissionManager] - Force Generating Daily Mission...");
        Player.SetCurrentDailyMission(null);
        GenerateMission();
    }

    public void OnDailyMissionGenerated() => DailyMissionGenerated?.Invoke();
    public void OnDailyMissionExpired(DailyMissionData expired) => DailyMissionExpired?.Invoke(expired);

    /// <summary>
    /// The event belongs to Texts and would hold on to this component after its end, so OnDestroyed
    /// takes the handler off again.
    /// </summary>
    protected override void OnCreated() => Texts.LanguageChanged += HandleLanguageChanged;
    protected override void OnEnabled() => StartRoutine(WatchForMidnight());
    protected override void OnDestroyed() => Texts.LanguageChanged -= HandleLanguageChanged;

    void HandleLanguageChanged()
    {
        // The database's entry has a description of its own, which is overwritten with the
        // mission's. Without an entry nothing happens.
        if (isInitialized && currentDailyMission is { } daily) Communications.GetMission(daily.uid)?.description = daily.description;
    }
}
