namespace Figwick.City;

// As long as a mission of the story is pinned and leads to somebody or something in this city, the pin of that place stays in sight,
// whatever was marked before.
public sealed partial class CityController
{
    Landmark? _storyGoal;
    /// <summary>The person whom the player is to ask next. The game keeps pointing to them until they have answered.</summary>
    CityEntityNPC? _nextToAsk;
    bool _isStoryGoalStale = true;

    /// <summary>The ferry. It leads to places that no street of this city reaches.</summary>
    public SceneObject? ferry;
    /// <summary>The pin of places that have none.</summary>
    public Landmark? storyMark;

    static Mission? PinnedStoryMission =>
        Player.instance.GetPinnedMission() is { completed: false } record
        && GameManager.instance.communicatorDatabase.GetMission(record.uid) is { type: MissionType.Story } mission ? mission : null;

    /// <summary>
    /// Called when missions, people or the time of day have changed. The goal is looked for in the city's next step, when all others have
    /// reacted to that.
    /// </summary>
    public void ReconsiderStoryGoal() => _isStoryGoalStale = true;

    /// <summary>Whether the story's star stands at this place. The player's flag would only lie on it.</summary>
    public bool IsStoryGoalAt(Vector3 place) => _storyGoal && Vector3.Distance(_storyGoal.Object.Position, place) < ArmsLength;

    void FindStoryGoal()
    {
        _isStoryGoalStale = false;
        Mission? mission = PinnedStoryMission;
        Landmark? before = _storyGoal;
        _storyGoal = mission is not null && !IsInLesson && CanShowPlaceOf(mission) ? GoalOf(mission) : null;
        if (before && before != _storyGoal) before.isStoryGoal = false;
        if (_storyGoal) _storyGoal.isStoryGoal = true;
        storyMark?.Object.SetActive(_storyGoal == storyMark);
        wayPoint?.GetComponent<Landmark>()?.UpdateZoomSettings();
        if (_storyGoal && _storyGoal != before && mission!.uid == HintedMissionUID) MarkPlaceOf(mission);
    }

    Landmark? GoalOf(Mission mission)
    {
        SceneObject? target = TargetOf(mission);
        if (target && ferry && ferry.GetComponentBelow<Landmark>() && IsCutOff(target)) target = ferry;
        if (target?.GetComponentBelow<Landmark>() is { IsActiveAndEnabled: true, icon: not { isWithheld: true } } own) return own;
        if (!storyMark || (target?.Position ?? PointOf(mission)) is not { } place) return null;
        storyMark.CreateLandmarkIcon();
        storyMark.Object.Position = place;
        return storyMark;
    }

    /// <summary>Whether no street leads there. Streets that are only barred for now count as open.</summary>
    bool IsCutOff(SceneObject place)
    {
        PathNode? node = GetNearestPathNodeToPosition(place.Position);
        return node != cityCharacter.CurrentNode && !cityCharacter.CanReachNode(node, allowInactiveNodes: true);
    }

    SceneObject? NearestToAsk(Mission mission)
    {
        if (Player.instance.GetMissionData(mission.uid) is not { } record) return null;
        if (_nextToAsk && activeNPCEntities.Contains(_nextToAsk) && CanBeAsked(_nextToAsk)) return _nextToAsk.Object;
        List<PathNode> nearestFirst = cityCharacter.GetReachableNodes();
        _nextToAsk = activeNPCEntities.Where(person => CanBeAsked(person) && nearestFirst.Contains(NodeOf(person)))
            .MinBy(person => nearestFirst.IndexOf(NodeOf(person)));
        return _nextToAsk?.Object;

        // The question takes the place of the second button in a person's menu, so only people with two buttons can be asked.
        bool CanBeAsked(CityEntityNPC person) =>
            person.npcDefinition?.convoButtonConfigs.Length > 1 && !record.collectedGUIDs.Contains(person.npcGuid)
            && person.activeState is CityEntityStateNPC { mainConversation: not { triggersImmediately: true, triggersBattle: false } };
    }

    PathNode NodeOf(CityEntityNPC person) =>
        person.nearestNode ? person.nearestNode : GetNearestPathNodeToPosition(person.Object.Position)!;
}
