namespace Figwick.Spare;

/// <summary>
/// Lets people come and go by the names of objects: children named "Mission" are shown by day, or by night if the manager's own name
/// says "NIGHT". All others are groups, and stay hidden. The cities use the <see cref="NPCSpawnManager"/> instead.
/// </summary>
public sealed class SpawnGroupManager : Component
{
    Communicator? _communicator;

    /// <summary>The groups that the latest choice has hidden.</summary>
    public List<SceneObject> spawnGroups { get; } = [];
    public SpawnGroupMaster spawnGroupMaster;

    bool IsOwnTime => Communicator.IsDay != Object.Name.Contains("NIGHT", StringComparison.Ordinal);

    public void ChooseSpawnGroup()
    {
        spawnGroups.Clear();
        foreach (SceneObject child in Object.Children)
        {
            bool isForMission = child.Name.Contains("Mission", StringComparison.Ordinal);
            if (!isForMission) spawnGroups.Add(child);
            child.SetActive(isForMission && IsOwnTime);
        }
        spawnGroupMaster.Clear(this);
    }

    protected override void OnStart()
    {
        _communicator = Communicator.instance;
        _communicator?.StartDayTime += ChooseSpawnGroup;
        _communicator?.StartNightTime += ChooseSpawnGroup;
        Player.instance.MissionAdded += HandleMissionAdded;
        Player.instance.MissionCompleted += HandleMission;
        Player.instance.MissionCollected += HandleMission;
        ChooseSpawnGroup();
    }

    protected override void OnDestroyed()
    {
        _communicator?.StartDayTime -= ChooseSpawnGroup;
        _communicator?.StartNightTime -= ChooseSpawnGroup;
        Player.instance.MissionAdded -= HandleMissionAdded;
        Player.instance.MissionCompleted -= HandleMission;
        Player.instance.MissionCollected -= HandleMission;
    }

    void HandleMissionAdded(int missionUID, bool isFromTalk) => ChooseSpawnGroup();
    void HandleMission(int missionUID) => ChooseSpawnGroup();
}

/// <summary>The people whom the managers of a scene have made.</summary>
public sealed class SpawnGroupMaster : Component
{
    public List<CreatedNPC> npcsCreated { get; } = [];

    /// <summary>Sends all of that manager's people away, and lets the street behind them pass again.</summary>
    public void Clear(SpawnGroupManager manager)
    {
        foreach (CreatedNPC created in npcsCreated.FindAll(one => one.spawnGroup == manager))
        {
            created.nearestNode?.forceStop = false;
            created.npcObj.Destroy();
            npcsCreated.Remove(created);
        }
    }
}

/// <param name="nearestNode">Where the player stops to talk to them.</param>
/// <param name="spawnGroup">The manager that has made them.</param>
public sealed record CreatedNPC(SceneObject npcObj, NPCDefinition npcDef, PathNode? nearestNode, SpawnGroupManager spawnGroup);
