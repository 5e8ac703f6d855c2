namespace Figwick.City;

/// <summary>
/// Draws the group of people who are in the streets, each day and each night, and never the same group twice running. The save remembers
/// groups by their index, under keys that all scenes share: every city must order its groups alike.
/// </summary>
public sealed class NPCSpawnManager : Component
{
    const int NoGroup = -1;

    Communicator? _communicator;

    /// <summary>Whoever has no point in the active group stays at home.</summary>
    public CityEntityNPC[] npcEntities = [];
    public NPCSpawnGroup[] spawnGroups = [];
    /// <summary>Writes the group's name on the screen.</summary>
    public bool showDebug;

    public NPCSpawnGroup? activeSpawnGroup { get; private set; }

    static bool isDayTime => Communicator.IsDay;
    Label? DebugLabel => field ??= GUICamera.instance is { } screen
        ? Resources.Load<SceneObject>("Prefabs/GUI/SpawnGroupLabel")!.Copy(screen.anchorUpperLeft).GetComponent<Label>() : null;

    static string CurrentKey(bool isDay) => isDay ? "curDaySpawnGroupIndex" : "curNightSpawnGroupIndex";
    static string PreviousKey(bool isDay) => isDay ? "prevDaySpawnGroupIndex" : "prevNightSpawnGroupIndex";

    protected override void OnStart()
    {
        _communicator = Communicator.instance;
        _communicator?.StartDayTime += HandleTimeOfDayChange;
        _communicator?.StartNightTime += HandleTimeOfDayChange;
        foreach (CityEntityNPC person in npcEntities) person.StateChanged += HandleNPCEntityStateChanged;
        HandleTimeOfDayChange();
    }

    protected override void OnDestroyed()
    {
        _communicator?.StartDayTime -= HandleTimeOfDayChange;
        _communicator?.StartNightTime -= HandleTimeOfDayChange;
        foreach (CityEntityNPC person in npcEntities) person.StateChanged -= HandleNPCEntityStateChanged;
    }

    void HandleTimeOfDayChange() => StartRoutine(DelayNewSpawnGroup());

    // The new time of day also changes the states of these people, which must happen first.
    IEnumerator<Wait> DelayNewSpawnGroup()
    {
        yield return Wait.EndOfFrame;
        SetActiveSpawnGroup(ChooseNewSpawnGroup());
    }

    NPCSpawnGroup? ChooseNewSpawnGroup()
    {
        if (spawnGroups.ElementAtOrDefault(SaveUtility.GetInt(CurrentKey(isDayTime), NoGroup)) is { } current) return current;
        int previous = SaveUtility.GetInt(PreviousKey(isDayTime), NoGroup);
        return spawnGroups.Where((group, index) => index != previous && group.timeOfDay.Includes(isDayTime)).ToList().GetRandomItem();
    }

    void SetActiveSpawnGroup(NPCSpawnGroup? group)
    {
        activeSpawnGroup = group;
        int index = Array.IndexOf(spawnGroups, group);
        SaveUtility.SetInt(PreviousKey(isDayTime), index);
        SaveUtility.SetInt(CurrentKey(isDayTime), index);
        SaveUtility.SetInt(CurrentKey(!isDayTime), NoGroup);
        foreach (CityEntityNPC person in npcEntities) Place(person);
        if (showDebug) DebugLabel?.Text = $"Active Spawn Group: {group?.name ?? "None"} ({group?.timeOfDay.ToString() ?? "N/A"})";
    }

    void HandleNPCEntityStateChanged(CityEntity entity)
    {
        if (entity is CityEntityNPC person && FixedPointOf(person) is not null) Place(person);
    }

    void Place(CityEntityNPC person)
    {
        NPCSpawnPoint? point = FixedPointOf(person) ?? activeSpawnGroup?.GetSpawnPointForNPCEntity(person);
        person.isHidden = point is not { isActive: true };
        if (point is not null)
        {
            person.Object.Position = point.position;
            person.nearestNode = point.nearestPathNode;
        }
    }

    /// <summary>
    /// The place that a person's state keeps for them, whichever group is out. None if the state keeps none, or names a group that has no
    /// place for them: they then come and go with the groups.
    /// </summary>
    NPCSpawnPoint? FixedPointOf(CityEntityNPC person) =>
        person.activeState is CityEntityStateNPC { npcSpawnGroupConfig: { overrideSpawnManager: true } config }
            ? spawnGroups.ElementAtOrDefault(config.spawnGroupOverrideIndex)?.GetSpawnPointForNPCEntity(person) : null;
}
