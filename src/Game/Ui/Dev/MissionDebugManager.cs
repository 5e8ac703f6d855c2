/*
 * Holds a made-up mission state in the public fields of one living instance, and answers static
 * queries and changes from it. Adding or completing looks up the mission's type first, since a
 * story mission fills a single slot while side missions share a list. The read methods wrap bare
 * uids in freshly made records, so changing such a record doesn't touch the state kept here.
 */
namespace Figwick.Ui;

/// <summary>
/// Made-up progress with missions, for test scenes. In a scene without one, nothing is active or completed, and nothing changes.
/// </summary>
public sealed class MissionDebugManager : Component
{
    const int None = -1;

    static readonly Living<MissionDebugManager> _instance = new();

    public int activeStoryMission = None;
    public List<int> activeSideMissions = [];
    public List<int> completedMissions = [];
    public List<TournamentDefinition> completedTournaments = [];
    public bool debugOn;

    public static MissionDebugManager? instance => _instance.Value;
    /// <summary>
    /// Nothing below consults this: the lists answer and change even while it is false.
    /// </summary>
    public static bool DebugOn => instance is { debugOn: true };

    public static bool HasMissionCompleted(int missionUID) => instance?.completedMissions.Contains(missionUID) == true;

    public static MissionCompletedData? GetMissionCompletedData(int missionUID) =>
        HasMissionCompleted(missionUID) ? new() { uid = missionUID } : null;

    public static void AddMission(int missionUID)
    {
        if (instance is not { } state) return;
        MissionType? type = TypeOf(missionUID);
        // A new story mission takes the slot without completing the one before; a side mission is
        // listed once, however often it is added.
        if (type == MissionType.Story) state.activeStoryMission = missionUID;
        else if (type == MissionType.Side && !state.activeSideMissions.Contains(missionUID)) state.activeSideMissions.Add(missionUID);
    }

    public static void CompleteMission(int missionUID)
    {
        if (instance is not { } state || TypeOf(missionUID) is not (MissionType.Story or MissionType.Side)) return;
        // Clears the slot only for the mission in it, so completing another story mission leaves
        // the present one active.
        if (state.activeStoryMission == missionUID) state.activeStoryMission = None;
        state.activeSideMissions.Remove(missionUID);
        if (!HasMissionCompleted(missionUID)) state.completedMissions.Add(missionUID);
    }

    /// <summary>The story's comes first.</summary>
    public static List<MissionData> ActiveMissions() => instance is { } state
        ? [.. state.activeSideMissions.Prepend(state.activeStoryMission).Where(uid => uid >= 0)
            .Select(uid => new MissionData { uid = uid, active = true })]
        : [];

    public static List<MissionCompletedData> CompletedMissions() =>
        instance?.completedMissions.ConvertAll(uid => new MissionCompletedData { uid = uid }) ?? [];

    /// <summary>
    /// Matched by tournamentName, not by reference, so another definition with the same name counts
    /// as won too.
    /// </summary>
    public static TournamentCompletedData? GetTournamentCompletedData(TournamentDefinition tournamentDef) =>
        instance?.completedTournaments.Exists(won => won.tournamentName == tournamentDef.tournamentName) == true
            ? new() { tournamentName = tournamentDef.tournamentName }
            : null;

    protected override void OnCreated() => _instance.Value = this;

    static MissionType? TypeOf(int missionUID) => GameManager.instance.communicatorDatabase.GetMission(missionUID)?.type;
}
