namespace Figwick.City;

// As long as a mission is pinned and leads to somebody or something in this city, the pin of that place stays in sight, whatever was
// marked before.
public sealed partial class CityController
{
    Landmark? _goal;
    /// <summary>The person whom the player is to ask next. The game keeps pointing to them until they have answered.</summary>
    CityEntityNPC? _nextToAsk;
    bool _isGoalStale = true;

    /// <summary>The ferry. It leads to places that no street of this city reaches.</summary>
    public SceneObject? ferry;
    /// <summary>The pin of places that have none.</summary>
    public Landmark? goalMark;

    static Mission? PinnedMission =>
        Player.instance.GetPinnedMission() is { completed: false } record
        && GameManager.instance.communicatorDatabase.GetMission(record.uid) is { } mission ? mission : null;

    /// <summary>
    /// Called when missions, people or the time of day have changed. The goal is looked for in the city's next step, when all others have
    /// reacted to that.
    /// </summary>
    public void ReconsiderGoal() => _isGoalStale = true;

    /// <summary>Whether the pinned mission's star stands at this place. The player's flag would only lie on it.</summary>
    public bool IsGoalAt(Vector3 place) => _goal && Vector3.Distance(_goal.Object.Position, place) < ArmsLength;

    void FindGoal()
    {
        _isGoalStale = false;
        Mission? mission = PinnedMission;
        Landmark? before = _goal;
        _goal = mission is not null && !IsInLesson && !LeadsToReceiverTooEarly(mission) && CanShowPlaceOf(mission) ? GoalOf(mission) : null;
        if (before && before != _goal) before.goalOf = null;
        if (_goal) _goal.goalOf = mission!.type;
        goalMark?.Object.SetActive(_goal == goalMark);
        wayPoint?.GetComponent<Landmark>()?.UpdateZoomSettings();
        if (_goal && _goal != before && mission!.uid == HintedMissionUID) MarkPlaceOf(mission);
    }

    /// <summary>
    /// The day's errand knows only who wants the goods. Any shop may have them, and whoever goes to the receiver first has nothing to hand
    /// over.
    /// </summary>
    static bool LeadsToReceiverTooEarly(Mission mission) =>
        mission is { isDaily: true, deliveryNPC.Length: > 0 } && !IsReadyToDeliver(mission);

    Landmark? GoalOf(Mission mission)
    {
        SceneObject? target = TargetOf(mission);
        if (target && ferry && ferry.GetComponentBelow<Landmark>() && IsCutOff(target)) target = ferry;
        if (target?.GetComponentBelow<Landmark>() is { IsActiveAndEnabled: true, icon: not { isWithheld: true } } own) return own;
        if (!goalMark || (target?.Position ?? PointOf(mission)) is not { } place) return null;
        // It has no other picture that the map could show.
        goalMark.UpdateSpriteIcon(Landmark.StarOf(mission.type));
        goalMark.Object.Position = place;
        goalMark.item = target?.GetComponentBelow<InterfaceItem>();
        return goalMark;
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
