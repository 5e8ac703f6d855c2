namespace Figwick.City;

// The waypoint shows where the pinned mission leads, as its "Show me" does, until the player marks another place.
public sealed partial class CityController
{
    /// <summary>Where the game has put the waypoint: an icon, and what that shows.</summary>
    (LandmarkIcon Icon, SceneObject? Target, Vector3 Place)? _way;
    bool _isWayStale = true;
    /// <summary>The person whom the player is to ask next. The game keeps pointing to them until they have answered.</summary>
    CityEntityNPC? _nextToAsk;

    /// <summary>The ferry. It leads to places that no street of this city reaches.</summary>
    public SceneObject? ferry;

    static Mission? PinnedMission =>
        Player.instance.GetPinnedMission() is { completed: false } record
            ? GameManager.instance.communicatorDatabase.GetMission(record.uid) : null;

    /// <summary>The map shows no place indoors or in another city. If a mission names no city, its person must be in this one.</summary>
    public bool CanShowPlaceOf(Mission mission) => !isInterior && mission.missionLocationCity switch
    {
        CityName.Any => mission.missionHintType != MissionHintType.NPC || TargetOf(mission) is not null,
        var place => place == cityName,
    };

    /// <summary>
    /// Called when missions, people or the time of day have changed. The way is looked for in the city's next step, when all others have
    /// reacted to that.
    /// </summary>
    public void ReconsiderWay() => _isWayStale = true;

    /// <summary>Marks nothing if the mission leads to nobody and nothing that is here now.</summary>
    public void MarkPlaceOf(Mission mission)
    {
        if (WayTo(mission) is not var (icon, target, place)) return;
        if (icon == wayPointIcon) MoveWayPointToPosition(place, target);
        else LandmarkWayPointClicked(icon, unselectSelected: false, manualWayPointClick: false);
        _way = (icon, target, place);
        // A finished mission leads nowhere by itself, so its place counts as the player's own mark.
        _missionOfOwnMark = mission == PinnedMission ? null : mission.uid;
    }

    void KeepWayMarked()
    {
        if (HasFoundOwnMark()) EndOwnMark();
        if (!_isWayStale) return;
        _isWayStale = false;
        Mission? mission = PinnedMission;
        if (_missionOfOwnMark is { } before && (mission is null || mission.uid == before)) return;
        var way = mission is not null && CanShowPlaceOf(mission) ? WayTo(mission) : null;
        if (way == _way) return;
        if (way is null && _chosenIcon) _chosenIcon.Unchoose();
        _way = way;
        if (way is not null) MarkPlaceOf(mission!);
    }

    void HandleDailyMissionExpiredEvent(DailyMissionExpiredEvent evt) => ReconsiderWay();

    /// <summary>A place without an icon gets the flag.</summary>
    (LandmarkIcon Icon, SceneObject? Target, Vector3 Place)? WayTo(Mission mission)
    {
        SceneObject? target = TargetOf(mission);
        if (target && ferry && IsCutOff(target)) target = ferry;
        if ((target?.Position ?? PointOf(mission)) is not { } place || !wayPointIcon) return null;
        bool hasIcon = target?.GetComponentBelow<Landmark>() is { IsActiveAndEnabled: true, icon.isWithheld: false };
        return (hasIcon && !IsUnmarkedPerson(target!) ? target!.GetComponentBelow<Landmark>()!.icon! : wayPointIcon, target, place);
    }

    /// <summary>
    /// People's icons vanish while they are in view. Unless a star stands over them, nothing would tell then who is meant.
    /// </summary>
    static bool IsUnmarkedPerson(SceneObject target) =>
        target.GetComponent<CityEntityNPC>() && !target.GetComponentBelow<MissionMark>();

    /// <summary>Whether no street leads there. Streets that are only barred for now count as open.</summary>
    bool IsCutOff(SceneObject place)
    {
        PathNode? node = GetNearestPathNodeToPosition(place.Position);
        return node != cityCharacter.CurrentNode && !cityCharacter.CanReachNode(node, allowInactiveNodes: true);
    }

    SceneObject? TargetOf(Mission mission) => mission.missionHintType switch
    {
        // What was bought for somebody is taken to them.
        _ when IsReadyToDeliver(mission) => GetActiveNPCEntity(mission.deliveryNPC!)?.Object,
        _ when mission.sideType == MissionSideType.NPCScavengerHunt => NearestToAsk(mission),
        MissionHintType.Position => NearestToGather(mission) ?? SceneObject.Find(mission.missionLocation),
        MissionHintType.NPC when PersonOf(mission) is { } guid => GetActiveNPCEntity(guid)?.Object,
        MissionHintType.Shop when cityShops.Find(shop => shop.shopUID == mission.missionLocationShop) is { } shop =>
            // The shop may be a part of its door, and then the door has the icon.
            shop.Object.GetComponentAbove<Landmark>()?.Object ?? shop.Object,
        MissionHintType.Tournament when mission.missionTournamentLocation is { } tournament =>
            tournamentBuildings.Find(hall => hall.GetComponent<CityEvent>()?.tournamentDef == tournament),
        _ => null,
    };

    static Vector3? PointOf(Mission mission) =>
        mission.missionHintType == MissionHintType.Position && mission.missionLocation.StartsWith('(')
            ? Vector3FromString(mission.missionLocation) : null;

    /// <summary>Of several opponents one who is still to be beaten.</summary>
    static string? PersonOf(Mission mission)
    {
        int[] victories = Player.instance.GetMissionData(mission.uid)?.configBattleCounts ?? [];
        List<string?> left = [], all = [];
        foreach ((int i, MissionTypeConfigBattle wanted) in (mission.battleConfigs ?? []).Index())
        {
            if (wanted.targetType != MissionTypeConfigBattle.TargetType.DefeatNPC) continue;
            all.Add(wanted.npcGuid);
            if (victories.ElementAtOrDefault(i) < wanted.count) left.Add(wanted.npcGuid);
        }
        bool isBeaten = all.Contains(mission.missionHintNPC) && !left.Contains(mission.missionHintNPC);
        return isBeaten && left.Count > 0 ? left[0] : mission.missionHintNPC;
    }

    /// <summary>Things to gather lie in several places, and whoever has been at one looks for the next.</summary>
    SceneObject? NearestToGather(Mission mission)
    {
        IEnumerable<Component> remaining =
        [
            .. SceneObject.FindComponents<CityQuestItem>().Where(thing => thing.canCollect && thing.itemUID == mission.itemToCollectUID),
            .. SceneObject.FindComponents<QuestItem>().Where(thing => thing.canCollect && $"{thing.type}" == mission.targetMsg),
        ];
        return remaining.MinBy(thing => Vector3.Distance(thing.Object.Position, cityCharacter.Object.Position))?.Object;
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
