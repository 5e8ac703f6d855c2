/*
 * Finds missions, mail and news by uid, and turns the data of a daily mission into an ordinary
 * Mission. Those are kept in a list of their own beside the authored ones, and the mission
 * look-ups go through both. AddDailyMission builds the mission, has SetTask fill in what must be
 * done, and only then lists it.
 */
namespace Figwick.Story;

/// <summary>Everything that the communicator can show, and the mission of the day.</summary>
public sealed class CommunicatorDatabase : Resource
{
    /// <summary>
    /// Kept apart, so that a daily mission can be removed or left out without touching the authored
    /// list.
    /// </summary>
    readonly List<Mission> _dailyMissions = [];

    public List<Mission> missions { get; init; } = [];
    public List<MailMessage> mail { get; init; } = [];
    public List<NewsFlash> newsFlashes { get; init; } = [];

    public bool HasMission(int uid) => GetMission(uid) is not null;

    // The look-ups are loops, not searches with a lambda: the communicator asks in every frame.
    public Mission? GetMission(int uid)
    {
        // Authored missions come first, so one of them hides a daily mission with the same uid.
        foreach (Mission mission in missions)
            if (mission.uid == uid) return mission;
        foreach (Mission mission in _dailyMissions)
            if (mission.uid == uid) return mission;
        return null;
    }

    /// <summary>
    /// The first message with the uid wins; null if there is none.
    /// </summary>
    public MailMessage? GetMailMessage(int uid)
    {
        foreach (MailMessage message in mail)
            if (message.uid == uid) return message;
        return null;
    }

    public NewsFlash? GetNewsFlash(int uid)
    {
        foreach (NewsFlash flash in newsFlashes)
            if (flash.uid == uid) return flash;
        return null;
    }

    /// <summary>
    /// Builds a new list on each call, authored missions before daily ones.
    /// </summary>
    public List<Mission> GetAllMissions(MissionType type) => [.. missions.Concat(_dailyMissions).Where(mission => mission.type == type)];

    public List<Mission> GetAllSideMissions(bool includeDailyMissions) =>
        includeDailyMissions ? GetAllMissions(MissionType.Side) : missions.FindAll(mission => mission.type == MissionType.Side);

    /// <summary>From now on the mission of the day is found like any other. It replaces an older one of its uid.</summary>
    public void AddDailyMission(DailyMissionData? missionData)
    {
        if (missionData is null) return;
        Log.Info("Adding Daily Mission to Communicator Database...");
        // Removed before the new one is added, so adding uid 7 twice leaves one mission 7, the
        // later.
        RemoveDailyMission(missionData.uid);
        var mission = new Mission
        {
            uid = missionData.uid,
            type = MissionType.Side,
            isDaily = true,
            title = "Daily Mission",
            description = missionData.description,
            descriptionOverrides = true,
            targetMsg = "",
            coinReward = missionData.coinReward,
            rainbowCoinReward = missionData.rainbowCoinReward,
            modChipReward = missionData.modChipReward,
            characterRewards = [.. missionData.characterRewards ?? []],
        };
        SetTask(mission, missionData);
        _dailyMissions.Add(mission);
    }

    /// <summary>
    /// Does nothing if no daily mission has the uid.
    /// </summary>
    public void RemoveDailyMission(int uid) => _dailyMissions.RemoveAll(mission => mission.uid == uid);

    /// <summary>
    /// Fills in the task by type. A type that is not handled here leaves these fields as the new
    /// mission had them.
    /// </summary>
    static void SetTask(Mission mission, DailyMissionData daily)
    {
        if (daily.type is DailyMissionType.DefeatNPC or DailyMissionType.DefeatNPCType)
        {
            mission.sideType = MissionSideType.Battle;
            // A battle type needs a battleConfig. As the only target, it uses the first counter of
            // the mission's record.
            mission.battleConfigs = [daily.battleConfig!];
            // No condition becomes an empty list, which PlayerHasMetBattleConditions accepts as
            // met.
            mission.battleConditions = daily.battleCondition is { } condition ? [condition] : [];
            mission.buyConfigs = [];
        }
        // Runs in addition to the block above: a fight against one particular NPC also brings its
        // own figures and a hint to that NPC.
        if (daily.type == DailyMissionType.DefeatNPC)
        {
            mission.useFigureOverrides = true;
            mission.figureOverrides = daily.figureOverrides;
            (mission.missionHintType, mission.missionHintNPC) = (MissionHintType.NPC, daily.battleConfig?.npcGuid);
        }
        // The counterpart of the battle block: one purchase, no battles, and the same NPC for
        // delivery and hint.
        if (daily.type == DailyMissionType.Shopping)
        {
            mission.sideType = MissionSideType.Buy;
            mission.buyConfigs = [daily.buyConfig!];
            mission.battleConfigs = [];
            mission.battleConditions = [];
            mission.deliveryNPC = daily.missionLocationNPC;
            (mission.missionHintType, mission.missionHintNPC) = (MissionHintType.NPC, daily.missionLocationNPC);
        }
    }
}
