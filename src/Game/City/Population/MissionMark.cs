namespace Figwick.City;

/// <summary>The star over somebody. It has the red of the story only while the story leads there, and not just a side mission.</summary>
public sealed class MissionMark : Component
{
    public SpriteRenderer star;

    public bool isOfStory { get; private set; }

    protected override void OnCreated() => GetComponent<CityEntityEvent>()!.StateChanged += Paint;

    void Paint(CityEntity mark)
    {
        isOfStory = mark.allStates.Any(state => mark.IsStateValid(state) && !state.missionConditions.Any(IsOfSideMission));
        star.SpriteName = isOfStory ? "mission_mark" : "mission_mark_side";
    }

    static bool IsOfSideMission(CityEntityState.Condition_Mission condition) =>
        GameManager.instance.communicatorDatabase.GetMission(condition.missionUID) is { type: MissionType.Side };
}
