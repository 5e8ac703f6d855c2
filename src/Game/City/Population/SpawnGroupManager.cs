namespace Figwick.City;

/// <summary>
/// Shows those of its children whose names contain "Mission", and no others: by night if its own name contains "NIGHT", else by day.
/// </summary>
public sealed class SpawnGroupManager : Component
{
    Communicator? _communicator;

    public bool isNightGroup => Object.Name.Contains("NIGHT");

    bool isDayTime => _communicator is { isDayTime: true };

    public void ChooseSpawnGroup()
    {
        foreach (SceneObject child in Object.Children) child.SetActive(isNightGroup != isDayTime && child.Name.Contains("Mission"));
        CityController.instance?.spawnGroupMaster?.ClearSpawnsOf(this);
    }

    protected override void OnStart() => StartRoutine(Begin());

    protected override void OnDestroyed()
    {
        _communicator?.StartDayTime -= ChangeTimeOfDay;
        _communicator?.StartNightTime -= ChangeTimeOfDay;
        Player.instance.MissionAdded -= HandleMissionAdded;
        Player.instance.MissionCompleted -= HandleMission;
        Player.instance.MissionCollected -= HandleMission;
    }

    IEnumerator<Wait> Begin()
    {
        yield return Wait.EndOfFrame;
        _communicator = Communicator.instance;
        _communicator?.StartDayTime += ChangeTimeOfDay;
        _communicator?.StartNightTime += ChangeTimeOfDay;
        Player.instance.MissionAdded += HandleMissionAdded;
        Player.instance.MissionCompleted += HandleMission;
        Player.instance.MissionCollected += HandleMission;
        ChooseSpawnGroup();
    }

    void HandleMissionAdded(int missionUID, bool isFromTalk) => ChooseSpawnGroup();
    void HandleMission(int missionUID) => ChooseSpawnGroup();

    void ChangeTimeOfDay()
    {
        if (isDayTime)
        {
            SaveUtility.SetString($"{Object.Name}_previous", SaveUtility.GetString(Object.Name, ""));
            SaveUtility.SetString(Object.Name, "");
        }
        ChooseSpawnGroup();
    }
}
