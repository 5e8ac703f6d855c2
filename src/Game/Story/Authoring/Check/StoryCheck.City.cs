/*
 * Holds the components of one city against the databases, missions and scenes, and reports
 * references that lead nowhere. CheckCity goes through the components type by type and hands
 * states, event roles and glints to a method each; CheckState passes a person's state on to
 * CheckRole. The Demand methods do the lookup and report against the object given to them, so that
 * must be the one that holds the value. A negative mission uid stands for no mission and passes.
 */
namespace Figwick.Story;

// Whatever the people, doors and glints of a city refer to must be there.
public sealed partial class StoryCheck
{
    void CheckCity(CheckedCity city)
    {
        foreach (CityEntityNPC npc in city.All<CityEntityNPC>()) DemandPerson(npc.npcGuid, npc);
        foreach (CityEntityState state in city.All<CityEntity>().SelectMany(entity => entity.allStates)) CheckState(state);
        foreach (CityEventData role in city.All<CityEvent>().SelectMany(building => building.eventData)) CheckEvent(role);
        foreach (CityGlint glint in city.All<CityGlint>()) CheckGlint(glint);
        foreach (CityQuestItem thing in city.All<CityQuestItem>()) DemandItem<ItemDefinition>("item", thing.itemUID, thing);
        // An empty name means that the thing leads to no scene. Without this filter it would be
        // looked up as a scene and reported.
        foreach (InteractiveObject thing in city.All<InteractiveObject>().Where(thing => thing.loadSceneName != ""))
            DemandScene(thing.loadSceneName, thing.startAtNodeNamed, thing);
        foreach (Tunnel manhole in city.All<Tunnel>()) DemandMission(manhole.missionUIDToStartUnlocked, manhole);
        // CityCheck looks for the node that the door leads to.
        foreach (PathNode door in city.All<PathNode>().Where(node => node.loadScene)) DemandScene(door.loadSceneName, node: null, door);
    }

    /// <summary>
    /// The conditions come first, since a state of any kind can carry them; then comes what its own
    /// class adds.
    /// </summary>
    void CheckState(CityEntityState state)
    {
        foreach (CityEntityState.Condition_Mission wanted in state.missionConditions) DemandMission(wanted.missionUID, state);
        foreach (CityEntityState.Condition_NPCDefeated wanted in state.npcDefeatedConditions) DemandPerson(wanted.npcGuid, state);
        if (state.itemCondition is { } item) DemandItem<ItemDefinition>("item", item.itemUID, state);
        if (state is CityEntityStateNPC role) CheckRole(role);
        if (state is CityEntityStateBuilding { interactConfig: { type: CityEntityInteractType.LoadScene } door })
            DemandScene(door.sceneName, door.pathNodeName, state);
        if (state is CityEntityStateBuilding { interactConfig: { type: CityEntityInteractType.OpenShop } shop })
            DemandShop(shop.shopUID, state);
        // Only event states get past this line, so a check for another kind of state must stand
        // above it.
        if (state is not CityEntityStateEvent spot) return;
        foreach (CityEntityEventConfig action in spot.eventConfigs)
        {
            // The missionUID matters only to these types of action; on the others it is not looked
            // up.
            if (action.type is CityEntityEventType.ActivateMission or CityEntityEventType.CompleteMission
                or CityEntityEventType.CollectGUIDForMission)
                DemandMission(action.missionUID, state);
            if (action.type == CityEntityEventType.LoadScene) DemandScene(action.sceneName, action.pathNodeName, state);
        }
    }

    void CheckRole(CityEntityStateNPC role)
    {
        if (role.defeatedConversation is { } talk) DemandMainFolder(talk, role);
        foreach (TournamentRoundFigureData figure in role.battleConfig.figures) DemandFigure(figure.characterUID, role);
        // Requirements that are absent or switched off are not looked at, so conditions left in
        // them cause no report.
        if (role.battleRequirements is not { useRequirements: true } wants) return;
        Demand(wants.conversation is not null, role, "a requirement for the battle needs a conversation that refuses");
        Demand(wants.conditions.All(wanted => wanted.type != NPCBattleConditionType.CharacterType),
            role, "no party ever meets a CharacterType requirement");
    }

    void CheckEvent(CityEventData role)
    {
        DemandMission(role.hidesOnCompletedMissionUID, role);
        DemandMission(role.completesMissionUID, role);
        if (role.activatesScene != "") DemandScene(role.activatesScene, node: null, role);
    }

    /// <summary>
    /// The type of a glint decides which of its item and figure uids is looked up, and the flags
    /// must agree with the values they announce.
    /// </summary>
    void CheckGlint(CityGlint glint)
    {
        DemandMission(glint.missionUID, glint);
        DemandMission(glint.invalidAfterCompletedMissionUID, glint);
        if (glint.type == GlintType.ModChip) DemandItem<ModChipDefinition>("chip", glint.modchipUID, glint);
        if (glint.type == GlintType.Accessory) DemandItem<AccessoryItemDefinition>("accessory", glint.accessoryUID, glint);
        if (glint.type == GlintType.RequiresCharacter) DemandFigure(glint.activatedByCharacterUID, glint);
        // A figure from a blind box is skipped, so its characterUID need not name a figure.
        foreach (CharacterRewardData figure in glint.figureReward.Where(figure => !figure.blindBox))
            DemandFigure(figure.characterUID, glint);
        int[] missions = [glint.activatedByMissionUID, glint.activeAfterCompletedMissionUID, glint.invalidAfterCompletedMissionUID];
        // With the uids -1, 7 and -1 one mission is set, so the flag must be true; with -1 three
        // times it must be false.
        DemandBoth(glint.activatedByMission, missions.Any(static uid => uid >= 0), "activatedByMission and one of its three missions");
        DemandBoth(glint.activatedByMail, glint.activatedByMailUID >= 0, "activatedByMail and activatedByMailUID");
        DemandBoth(glint.eventNameRequiredToEnable, glint.eventNameToEnable != "", "eventNameRequiredToEnable and eventNameToEnable");
        if (glint.eventNameToEnable != "")
            Demand(IsKnownEvent(glint.eventNameToEnable), glint, $"there is no event \"{glint.eventNameToEnable}\"");

        // Passes when both are set or neither is. A flag without its value is reported, and so is
        // a value without its flag.
        void DemandBoth(bool first, bool second, string names) => Demand(first == second, glint, $"{names} need each other");
    }

    /// <summary>
    /// A name is known if a listener waits for it or a glint has it as its eventName. All cities
    /// are searched together, so the two ends may lie in different ones.
    /// </summary>
    bool IsKnownEvent(string name) => InCities<CommunicatorEventListener>().Any(listener => listener.listenForEventName == name)
        || InCities<CityGlint>().Any(glint => glint.eventName == name);
}
