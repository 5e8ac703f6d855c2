/*
 * Listens to the player and the event bus, and credits what happened to the open missions. Most
 * news goes through CreditEach, which offers each open record to a small test that counts if it
 * applies. Count adds the amount and calls Complete once the goal is reached, and Complete ticks
 * the checklists that contain the mission, which may complete further ones. Calls for one
 * particular mission skip CreditEach and do their own saving.
 */
namespace Figwick.Story;

/// <summary>Turns what happens in the game into progress of missions. The progress itself is kept by the <see cref="Player"/>.</summary>
public sealed partial class CommunicatorManager : Component
{
    static readonly Living<CommunicatorManager> _instance = new();

    /// <summary>The story tells the city by name that something is to happen.</summary>
    public event Action<string>? AnimationEvent;

    /// <summary>
    /// The first use creates the manager, so there is no need to place one in a scene.
    /// </summary>
    public static CommunicatorManager instance =>
        _instance.Value ??= new SceneObject("CommunicatorManager").AddComponent<CommunicatorManager>();

    static Player Player => Player.instance;

    public void FireAnimationEvent(string eventName) => AnimationEvent?.Invoke(eventName);

    /// <summary>Fires the event as soon as no talk is on the screen.</summary>
    public IEnumerator<Wait> StartAnimationEvent(string eventName)
    {
        yield return Wait.Until(() => !CityView.IsTalkShown);
        FireAnimationEvent(eventName);
    }

    /// <summary>Advances every mission that counts this message.</summary>
    public void UpdateMissionWithTargetMessage(string message, int currentAmtIncrement)
    {
        // A separate pass only to report unknown missions, since CreditEach skips them silently.
        foreach (MissionData record in Player.activeMissions)
            if (Find(record.uid) is null)
                Log.Error(
                    $"Mission with UID {record.uid} was not found. It's possible you have an active mission in your save data that is "
                    + "no longer in the mission database. Non-fatal error.");
        // Count stands last because it changes the record; an empty message counts for nothing.
        CreditEach((record, mission) => message != "" && TargetOf(mission) == message && Count(record, mission, currentAmtIncrement));
    }

    public void UpdateMission(MissionData missionData, int currentAmtIncrement)
    {
        // A record that is inactive, completed, collected or unknown to the database is left
        // alone, and nothing is saved.
        if (!IsOpen(missionData) || Find(missionData.uid) is not { } mission) return;
        Count(missionData, mission, currentAmtIncrement);
        Player.Save();
    }

    /// <summary>
    /// A uid without a record gives null, which the overload ignores.
    /// </summary>
    public void CompleteMission(int missionUid, bool allowSave) => CompleteMission(Player.GetMissionData(missionUid), allowSave);

    /// <summary>Completes the mission whatever its count says.</summary>
    public void CompleteMission(MissionData? missionData, bool allowSave)
    {
        if (missionData is null || !IsOpen(missionData) || Find(missionData.uid) is not { } mission) return;
        Complete(missionData, mission);
        if (allowSave) Player.Save();
    }

    protected override void OnCreated()
    {
        // Set here too, so that a manager created in another way than through the property is
        // still the one it returns.
        _instance.Value = this;
        Object.KeepAcrossScenes();
        Player.MissionCompleted += MissionCompleted;
        Player.MissionCollected += TickChecklists;
        Player.DailyMissionCompleted += HandleDailyMissionCompleted;
        EventMessenger bus = EventMessenger.Instance;
        bus.AddListener<AccessoryActivatedEvent>(HandleAccessoryActivatedEvent);
        bus.AddListener<TofuUsedEvent>(HandleTofuUsedEvent);
        bus.AddListener<BattlePickupCollectedEvent>(HandleBattlePickupCollectedEvent);
        bus.AddListener<BattleEndedEvent>(HandleBattleEndedEvent);
        bus.AddListener<ViewedCharacterInLibraryEvent>(HandleViewedCharacterInLibraryEvent);
    }

    static Mission? Find(int missionUID) => GameManager.instance.communicatorDatabase.GetMission(missionUID);

    static bool IsOpen(MissionData record) => record is { active: true, completed: false, collected: false };

    /// <summary>
    /// A tournament mission waits for the name of its tournament; without a definition it falls
    /// back to the message.
    /// </summary>
    static string? TargetOf(Mission mission) =>
        mission is { sideType: MissionSideType.Tournament, tournamentDef: { } tournament } ? tournament.tournamentName : mission.targetMsg;

    /// <summary>Offers each open mission once, and saves if any was credited.</summary>
    /// <param name="credit">Tells whether it has changed the record.</param>
    static void CreditEach(Func<MissionData, Mission, bool> credit)
    {
        // Crediting may collect a mission, which takes it from the list and puts its successor at the end.
        HashSet<MissionData> offered = [];
        bool isAnyCredited = false;
        // Searches from the start each time instead of enumerating, so the list may change
        // meanwhile. Every pass adds a record to the set, which keeps any from being offered
        // twice.
        while (Player.activeMissions.Find(record => !offered.Contains(record)) is { } record)
        {
            offered.Add(record);
            /// <summary>
            /// Tested at its turn, because crediting an earlier record may have completed this one.
            /// The operator still calls credit after a first success.
            /// </summary>
            if (IsOpen(record) && Find(record.uid) is { } mission) isAnyCredited |= credit(record, mission);
        }
        if (isAnyCredited) Player.Save();
    }

    /// <summary>
    /// The amount may overshoot: 4 plus 3 of 5 gives 7 and completes. UpdateMission comes last, so
    /// that it reports the record with its completion.
    /// </summary>
    bool Count(MissionData record, Mission mission, int amount)
    {
        record.currentAmount += amount;
        if (record.currentAmount >= mission.amountNeeded) Complete(record, mission);
        Player.UpdateMission(record.uid);
        return true;
    }

    bool CountOnce(MissionData record, Mission mission, int uid)
    {
        if (record.collectedUIDs.Contains(uid)) return false;
        // Noted before counting, since Count may complete the mission and tick checklists before
        // it returns.
        record.collectedUIDs.Add(uid);
        return Count(record, mission, 1);
    }

    void Complete(MissionData record, Mission mission)
    {
        // Set first, so that IsOpen already rejects this record when TickChecklists goes through
        // the missions. Checklists that contain each other therefore come to an end.
        record.completed = true;
        if (mission.autoCollect) AutoCollect(mission.uid);
        TickChecklists(mission.uid);
    }

    void MissionCompleted(int missionUID)
    {
        // Only a mission with a non-empty animation name starts the routine, which waits until no
        // talk is shown.
        if (Find(missionUID) is { completionAnimation: { Length: > 0 } eventName }) StartRoutine(StartAnimationEvent(eventName));
        TickChecklists(missionUID);
    }

    /// <summary>
    /// Runs on completion and again on collection; CountOnce keeps the same mission from counting
    /// twice.
    /// </summary>
    void TickChecklists(int missionUID) => CreditEach((record, mission) =>
        mission.sideType == MissionSideType.MissionChecklist && mission.collectUIDS.Contains(missionUID)
        && CountOnce(record, mission, missionUID));

    /// <summary>
    /// The uid plays no part: any completed daily mission adds one.
    /// </summary>
    void HandleDailyMissionCompleted(int missionUid) =>
        CreditEach((record, mission) => mission.sideType == MissionSideType.DailyMissionCount && Count(record, mission, 1));

    /// <summary>
    /// Looking at a figure counts once for each figure, and only if the player has acquired it.
    /// </summary>
    void HandleViewedCharacterInLibraryEvent(ViewedCharacterInLibraryEvent evt) => CreditEach((record, mission) =>
        mission.sideType == MissionSideType.ViewFigureWiki && Player.HasAcquiredCharacter(evt.uid) && CountOnce(record, mission, evt.uid));
}
