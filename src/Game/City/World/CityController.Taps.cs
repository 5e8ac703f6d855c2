namespace Figwick.City;

// A tap on somebody or something: the hero walks up first.
public sealed partial class CityController
{
    const float ArmsLength = 0.5f;
    const float OnTheNode = 0.1f;

    Routine? _changeWarning;

    public void DisplayNotEnoughLooseChange(float displayDelay, float duration)
    {
        _changeWarning?.Stop();
        _changeWarning = StartRoutine(WarnOfLooseChange(displayDelay, duration));
    }

    /// <summary>Whether a click on something that lies in the street is answered: the hero needn't walk there.</summary>
    public bool MayPickUp(SceneObject find) =>
        !pinchZoomer.isZoomedOut
        && (CoreGameTutorial.instance is { isActive: true } lesson ? find == lesson.wantedFind : cityCharacter.AllowInput);

    void HandleNPCEntityInteractEvent(NPCEntityInteractEvent evt) =>
        Approach(evt.npcEntity, evt.npcEntity.nearestNode, () => Address(evt.npcEntity));

    void HandleBuildingEntityInteractEvent(BuildingEntityInteractEvent evt) =>
        Approach(evt.buildingEntity, evt.buildingEntity.entranceNode, evt.buildingEntity.Interact);

    void HandleEventEntityInteractEvent(EventEntityInteractEvent evt)
    {
        if (evt.eventEntity.interactNode) Approach(evt.eventEntity, evt.eventEntity.interactNode, evt.eventEntity.Interact);
        else if (CanPlayerInteract()) evt.eventEntity.Interact();
    }

    void Approach(CityEntity entity, PathNode? ownNode, Action interact)
    {
        if (!CanPlayerInteract(entity)) return;
        PathNode? node = ownNode ? ownNode : GetNearestPathNodeToPosition(entity.Object.Position);
        if (!node || IsHeroWithin(ArmsLength, entity.Object) || IsHeroWithin(OnTheNode, node.Object))
        {
            Arrive();
            return;
        }
        pinchZoomer.ZoomIn();
        cityCharacter.MoveToInteractiveNode(node, Arrive);

        void Arrive()
        {
            // Night may have fallen on the way, and taken the one he came for.
            if (!CanPlayerInteract(entity) || !entity || entity is { activeState: null } or CityEntityNPC { isHidden: true }) return;
            cityCharacter.StopMove();
            interact();
        }
    }

    bool IsHeroWithin(float distance, SceneObject of) => Vector3.Distance(cityCharacter.Object.Position, of.Position) <= distance;

    void Address(CityEntityNPC person)
    {
        person.FaceTarget(cityCharacter.Object);
        cityCharacter.FaceTarget(person.Object);
        MissionData? delivery = Player.instance.GetMissionDatasByType(MissionSideType.Buy).Find(record => IsDeliveryFor(person, record));
        StartRoutine(delivery is null ? ShowNPCDialogueSystem(person) : DeliverGoodsForMission(delivery, person));
    }

    static bool IsDeliveryFor(CityEntityNPC person, MissionData record) =>
        GameManager.instance.communicatorDatabase.GetMission(record.uid) is { } mission
        && mission.deliveryNPC == person.npcGuid && IsReadyToDeliver(mission);

    /// <summary>All has been bought, and somebody waits for it.</summary>
    static bool IsReadyToDeliver(Mission mission) =>
        mission.deliveryNPC is { Length: > 0 } && Player.instance.GetMissionData(mission.uid) is { completed: false } record
        && mission.HasMetBuyConfigs(record);

    static IEnumerator<Wait> WarnOfLooseChange(float delay, float duration)
    {
        yield return Wait.Seconds(delay);
        GameUI.instance?.looseChangeWarning.SetActive(true);
        yield return Wait.Seconds(duration);
        GameUI.instance?.looseChangeWarning.SetActive(false);
    }
}
