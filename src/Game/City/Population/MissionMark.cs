namespace Figwick.City;

/// <summary>The star over somebody. It has the red of the story only while the story leads there, and not just a side mission.</summary>
public sealed class MissionMark : Component
{
    public SpriteRenderer star;

    /// <summary>None while no mission leads to this person.</summary>
    public MissionType? kind { get; private set; }

    protected override void OnCreated() => GetComponent<CityEntityEvent>()!.StateChanged += Paint;

    void Paint(CityEntity mark)
    {
        CityEntityState[] valid = [.. mark.allStates.Where(mark.IsStateValid)];
        if (valid.Length == 0) kind = null;
        else kind = valid.All(static state => state.missionConditions.Any(IsOfSideMission)) ? MissionType.Side : MissionType.Story;
        star.SpriteName = kind == MissionType.Side ? "mission_mark_side" : "mission_mark";
    }

    static bool IsOfSideMission(CityEntityState.Condition_Mission condition) =>
        GameManager.instance.communicatorDatabase.GetMission(condition.missionUID) is { type: MissionType.Side };
}
