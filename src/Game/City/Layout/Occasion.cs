using static Figwick.City.CityEntityState;

namespace Figwick.City;

/// <summary>
/// The circumstances under which something is in the street, as far as content tells. It decides whether two things can ever be there
/// together.
/// </summary>
sealed record Occasion(TimeOfDay Time = TimeOfDay.Both)
{
    public static readonly Occasion Always = new();

    /// <summary>None means all.</summary>
    public CityCharacterType Heroes { get; init; }
    public Condition_Mission[] Missions { get; init; } = [];
    /// <summary>
    /// The index of the spawn group with which it is there. Every spawn manager has the same group out, so indices can be compared.
    /// </summary>
    public int? SpawnGroup { get; init; }

    public static Occasion Of(CityEntityState state) =>
        new(state.timeOfDay) { Heroes = state.playerCharacterType, Missions = state.missionConditions };

    /// <summary>All the occasions on which something is in the street.</summary>
    public static Occasion[] AllOf(SceneObject thing)
    {
        if (thing.GetComponentAbove<CityEntityEvent>() is { } spot && spot.visualObjects.Contains(thing))
        {
            int index = Array.IndexOf(spot.visualObjects, thing);
            return [.. spot.states.Where(state => state.isActive && state.Shows(index)).Select(Of)];
        }
        if (thing.GetComponent<CityEntity>() is { } entity) return [.. entity.allStates.Where(static state => state.isActive).Select(Of)];
        if (thing.GetComponent<CityNPC>() is { } bystander) return [new(bystander.timeOfDay)];
        if (thing.GetComponent<CityGlint>() is { } glint) return [Of(glint)];
        if (thing.GetComponent<QuestItem>() is { alwaysDisplay: false } item) return [.. AllOf(item)];
        return [Always];
    }

    public bool CanMeet(Occasion other) =>
        (Time == TimeOfDay.Both || other.Time.Includes(Time == TimeOfDay.Day))
        && (Heroes == 0 || other.Heroes == 0 || (Heroes & other.Heroes) != 0)
        && (SpawnGroup is null || other.SpawnGroup is null || SpawnGroup == other.SpawnGroup)
        && Missions.Concat(other.Missions).GroupBy(static wanted => wanted.missionUID).All(CanAllHold);

    static bool CanAllHold(IEnumerable<Condition_Mission> ofOneMission) =>
        Enum.GetValues<MissionState>().Any(state => ofOneMission.All(wanted => (wanted.state == state) == (wanted.isOrNot == IsOrNot.Is)));

    static Occasion Of(CityGlint glint)
    {
        Condition_Mission[] gates =
        [
            new() { missionUID = glint.activatedByMissionUID, state = MissionState.Active },
            new() { missionUID = glint.activeAfterCompletedMissionUID, state = MissionState.Complete },
            new() { missionUID = glint.invalidAfterCompletedMissionUID, state = MissionState.Complete, isOrNot = IsOrNot.IsNot },
        ];
        return new(glint.spawnDayNight) { Missions = Array.FindAll(gates, gate => glint.activatedByMission && gate.missionUID >= 0) };
    }

    static IEnumerable<Occasion> AllOf(QuestItem item)
    {
        Condition_Mission[] switches =
        [
            new() { missionUID = item.activatedByMissionUID, state = MissionState.Active },
            new() { missionUID = item.activatedByMultipleMissions ? item.activatedBySecondMissionUID : -1, state = MissionState.Active },
            new() { missionUID = item.activatedByCompletedMissionUID, state = MissionState.Complete },
        ];
        return switches.Where(static one => one.missionUID >= 0).Select(static one => new Occasion { Missions = [one] });
    }
}
