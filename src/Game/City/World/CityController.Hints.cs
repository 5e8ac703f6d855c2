namespace Figwick.City;

// The place that a mission leads to is marked on the map until the mission is done or the player marks another place. The mark comes back
// when the player has been away from the city.
public sealed partial class CityController
{
    const string HintedMissionKey = "HINTED_MISSION";
    const int NoMission = -1;

    /// <summary>The mission whose hint has set the present mark on the map.</summary>
    static int HintedMissionUID
    {
        get => SaveUtility.GetInt(HintedMissionKey, NoMission);
        set => SaveUtility.SetInt(HintedMissionKey, value);
    }

    /// <summary>The map shows no place indoors or in another city. If a mission names no city, its person must be in this one.</summary>
    public bool CanShowPlaceOf(Mission mission) => !isInterior && mission.missionLocationCity switch
    {
        CityName.Any => mission.missionHintType != MissionHintType.NPC || TargetOf(mission) is not null,
        var place => place == cityName,
    };

    /// <summary>Marks nothing if the mission leads to nobody and nothing that is here now.</summary>
    public void MarkPlaceOf(Mission mission)
    {
        // The mission may have been pinned just now.
        if (_isGoalStale) FindGoal();
        SceneObject? target = TargetOf(mission);
        bool leadsToPin = mission == PinnedMission && _goal && _goal != goalMark;
        LandmarkIcon? icon = (leadsToPin ? _goal : target?.GetComponentBelow<Landmark>())?.icon;
        if (icon) LandmarkWayPointClicked(icon, unselectSelected: false, manualWayPointClick: false);
        else if ((target?.Position ?? PointOf(mission)) is { } place)
        {
            MoveWayPointToPosition(place);
            // If the flag was put there a moment ago, it isn't put there again, and the map wouldn't move to it.
            if (pinchZoomer.isZoomedOut) cameraHolder.MoveTo(place, GlideTime);
        }
        else return;
        TieWayPointToMission(mission.uid);
        _mapTapsRestUntil = Time.Now + MapTapRest;
    }

    /// <summary>Notes that the waypoint which was just chosen is this mission's hint.</summary>
    public void TieWayPointToMission(int missionUID) => (HintedMissionUID, _missionOfMarkTakenOff) = (missionUID, NoMission);

    /// <summary>The hint's flag goes on to the next thing to gather, and away when the mission is done.</summary>
    public void UpdateWayPointOfMission(int missionUID)
    {
        ReconsiderGoal();
        if (_missionOfMarkTakenOff == missionUID) _missionOfMarkTakenOff = NoMission;
        if (HintedMissionUID != missionUID) return;
        if (Player.instance.GetMissionData(missionUID) is { completed: false })
        {
            Mission mission = GameManager.instance.communicatorDatabase.GetMission(missionUID)!;
            if (NearestToGather(mission) is { } next) wayPoint?.Position = next.Position;
            return;
        }
        TakeHintAway();
    }

    /// <summary>
    /// When another mission takes the pin, the hint's flag goes along: else the ticker would name one place and the flag another.
    /// </summary>
    public void KeepWayPointWithPin()
    {
        ReconsiderGoal();
        if (HintedMissionUID == NoMission || Player.instance.GetPinnedMission() is not { } pinned || pinned.uid == HintedMissionUID) return;
        if (_chosenIcon) _chosenIcon.Unchoose();
        HintedMissionUID = pinned.uid;
        MarkHintedPlaceAgain();
    }

    /// <summary>Midnight ends the day's mission, done or not.</summary>
    void HandleDailyMissionExpiredEvent(DailyMissionExpiredEvent evt)
    {
        if (HintedMissionUID == evt.dailyMissionData.uid) TakeHintAway();
    }

    void TakeHintAway()
    {
        HintedMissionUID = NoMission;
        if (_chosenIcon) _chosenIcon.Unchoose();
    }

    /// <summary>Does nothing if the hint's mission has been done elsewhere, or leads to another city.</summary>
    void MarkHintedPlaceAgain()
    {
        if (Player.instance.GetMissionData(HintedMissionUID) is not { completed: false } record) return;
        Mission? mission = GameManager.instance.communicatorDatabase.GetMission(record.uid);
        if (mission is not null && CanShowPlaceOf(mission)) MarkPlaceOf(mission);
    }

    /// <summary>A hall that shuts at this time of day takes its icon away, which may be the chosen one.</summary>
    void KeepHintedPlaceMarked() => StartRoutine(AfterFrames(2, () =>
    {
        ReconsiderGoal();
        if (!_chosenIcon || _chosenIcon.landmark is not { ActiveInHierarchy: true }) MarkHintedPlaceAgain();
    }));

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
}
