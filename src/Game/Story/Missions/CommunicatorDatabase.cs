namespace Figwick.Story;

/// <summary>Everything that the communicator can show, and the mission of the day.</summary>
public sealed class CommunicatorDatabase : Resource
{
    readonly List<Mission> _dailyMissions = [];

    public List<Mission> missions { get; init; } = [];
    public List<NewsFlash> newsFlashes { get; init; } = [];

    public bool HasMission(int uid) => GetMission(uid) is not null;

    public Mission? GetMission(int uid) =>
        missions.Find(mission => mission.uid == uid) ?? _dailyMissions.Find(mission => mission.uid == uid);

    public NewsFlash? GetNewsFlash(int uid) => newsFlashes.Find(flash => flash.uid == uid);

    public List<Mission> GetAllSideMissions(bool includeDailyMissions) =>
        [.. missions.Concat(includeDailyMissions ? _dailyMissions : []).Where(mission => mission.type == MissionType.Side)];
}
