namespace Figwick.Save;

// Missions go from given (active) to completed to collected, which is when their reward is paid.
public sealed partial class Player
{
    /// <summary>Completed or not.</summary>
    public bool HasActiveMission(int missionUID) => throw new NotSupportedException("comes with the missions");
    /// <summary>Only those not completed yet.</summary>
    public bool HasActiveMissionOfSideType(MissionSideType sideType) => throw new NotSupportedException("comes with the missions");
    /// <summary>Collected, that is.</summary>
    public bool HasMissionCompleted(int missionUID) => throw new NotSupportedException("comes with the missions");
    public MissionCompletedData? GetMissionCompletedData(int missionUID) => throw new NotSupportedException("comes with the missions");
    public MissionData? GetMissionData(int missionUID) => throw new NotSupportedException("comes with the missions");
    public MissionData? GetMissionDataByType(MissionSideType sideType) => throw new NotSupportedException("comes with the missions");
    public List<MissionData> GetMissionDatasByType(MissionSideType sideType) => throw new NotSupportedException("comes with the missions");
    public MissionData? GetPinnedMission() => throw new NotSupportedException("comes with the missions");

    public void AddMission(int missionUID, bool isDaily = false) => throw new NotSupportedException("comes with the missions");
    public void AddDialogueMission(int missionUID) => throw new NotSupportedException("comes with the missions");
    public void CompleteMission(int missionUID, bool autoCollect) => throw new NotSupportedException("comes with the missions");
    public void CollectMission(int missionUID, bool notify) => throw new NotSupportedException("comes with the missions");
    /// <summary>Completes and collects it without any reward screen, given before or not.</summary>
    public void SilentlyCompleteMission(int missionUID, bool save) => throw new NotSupportedException("comes with the missions");
    public void RemoveMission(int missionUID) => throw new NotSupportedException("comes with the missions");
    public void DeleteCompletedMission(int missionUID) => throw new NotSupportedException("comes with the missions");
    public void UpdateMission(int missionUID) => throw new NotSupportedException("comes with the missions");
    public void ViewMission(int missionUID) => throw new NotSupportedException("comes with the missions");
    /// <summary>Unpins it when it is pinned.</summary>
    public void PinMission(int missionUID) => throw new NotSupportedException("comes with the missions");
    public void PinFirstMissionIfAvailable(int unpinnedMissionUID) => throw new NotSupportedException("comes with the missions");
    public void CheckIfAllSideMissionsComplete() => throw new NotSupportedException("comes with the missions");

    public void AddMail(int mailUID) => throw new NotSupportedException("comes with the missions");
    public void ViewMail(int mailUID) => throw new NotSupportedException("comes with the missions");
    public MailData? GetMailData(int mailUID) => throw new NotSupportedException("comes with the missions");
    public int GetMailIndex(int mailUID) => throw new NotSupportedException("comes with the missions");

    public void AddNewsFlash(int newsFlashUID) => throw new NotSupportedException("comes with the missions");
    public void CompleteNewsFlash(int newsFlashUID) => throw new NotSupportedException("comes with the missions");
    public NewsFlashData? GetNewsFlashData(int newsFlashUID) => throw new NotSupportedException("comes with the missions");
    public bool HasCompletedNewsFlash(int newsFlashUID) => throw new NotSupportedException("comes with the missions");

    public void SetCurrentDailyMission(DailyMissionData? newCurrentDailyMission) =>
        throw new NotSupportedException("comes with the missions");
    public void CompleteDailyMission(DailyMissionData? dailyMissionData, bool debugCompleted) =>
        throw new NotSupportedException("comes with the missions");
}
