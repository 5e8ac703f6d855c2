namespace Figwick.Story;

// What a mission, a mail, a news flash and the entities of a city name must be there.
public sealed partial class StoryCheck
{
    int dayLength => (int)(InCities<Communicator>().FirstOrDefault() ?? new()).fullCycleRealSeconds;

    void CheckMission(Mission mission)
    {
        Demand(mission.description != "", mission, "this mission has no \"line\" that says what to do");
        Demand(mission.battleConditions is not { Length: > 0 } || mission.battleConditionFailConvo is not null,
            mission, "a condition for the party needs a \"refusal\" talk");
        Demand(mission.sideType != MissionSideType.NPCScavengerHunt || mission.scavengerHuntConvoPaths is { Length: > 0 },
            mission, "those who are asked need \"answers\"");
        if (mission is { completionConvo: { } closing } && (mission.type == MissionType.Story || mission.playCompletionConvoEnteringCity))
            DemandMainFolder(closing, mission);
        if (mission.deliveryNPC is { Length: > 0 } receiver)
            Demand(IsPlaced(receiver, mission), mission, $"\"{receiver}\" stands nowhere in its city");
        if (MissingHint(mission) is { } missing) _content.Report(mission, $"its hint points at {missing}, and its city has none");
        if (!string.IsNullOrEmpty(mission.completionAnimation)) CheckAnimation(mission);
    }

    string? MissingHint(Mission mission)
    {
        CityName city = mission.missionLocationCity;
        return mission.missionHintType switch
        {
            MissionHintType.NPC when !IsPlaced(mission.missionHintNPC, mission) => $"a person \"{mission.missionHintNPC}\"",
            MissionHintType.Position when !mission.missionLocation.StartsWith('(')
                && !InCities<Component>(city).Any(one => one.Object.Name == mission.missionLocation) =>
                    $"an object \"{mission.missionLocation}\"",
            MissionHintType.Shop when !InCities<CityShop>(city).Any(shop => shop.shopUID == mission.missionLocationShop) =>
                $"a CityShop {mission.missionLocationShop}",
            MissionHintType.Tournament when !InCities<CityEvent>(city).Any(hall => hall.tournamentDef == mission.missionTournamentLocation) =>
                "a tournament's CityEvent",
            _ => null,
        };
    }

    bool IsPlaced(string? guid, Mission mission) => InCities<CityEntityNPC>(mission.missionLocationCity).Any(npc => npc.npcGuid == guid);

    void CheckAnimation(Mission mission)
    {
        string name = mission.completionAnimation!;
        Demand(InCities<CommunicatorEventListener>().Any(listener => listener.listenForEventName == name),
            mission, $"nobody listens for \"{name}\"");
        bool isHandedOver = mission.mailboxConfig is { deliveryType: MissionTypeConfigMailbox.DeliveryType.Send }
            || !string.IsNullOrEmpty(mission.deliveryNPC);
        if (mission.sideType == MissionSideType.Battle) _content.Report(mission, $"\"{name}\" would be raised in a battle, where nobody listens");
        else Demand(isHandedOver || StoryMap.TaskOf(mission) is null,
            mission, $"\"{name}\" is never raised by a mission that completes by count");
    }

    void CheckMail(MailMessage mail)
    {
        if (mail.triggerType == MailMessage.TriggerType.Mission) Demand(mail.missionUIDRequired >= 0, mail, "nothing makes this mail come");
        Demand(mail.timeOfDay >= 0 && mail.timeOfDay < dayLength, mail, $"its time is outside the day, which has {dayLength} seconds");
        bool counts = mail.triggerType is MailMessage.TriggerType.FigurePurchaseCount or MailMessage.TriggerType.FigureCollectionSize;
        Demand(!counts || mail.comparison1 != Comparison.Exactly, mail, "a count can leap over \"Exactly\", and the mail would never come");
    }

    void CheckNews(NewsFlash flash)
    {
        Demand(flash.missionUIDRequired >= 0, flash, "a news flash needs a mission: \"after\", \"with\" or \"upon\"");
        Demand(flash.cityName != CityName.Any, flash, "a news flash needs a city");
        // One that would end after midnight never ends.
        Demand(flash.timeOfDay >= 0 && flash.timeOfDay + flash.durationTime < dayLength,
            flash, $"its time is outside the day, which has {dayLength} seconds");
    }

    void CheckCity(CheckedCity city)
    {
        foreach (CityEntityNPC npc in city.All<CityEntityNPC>()) DemandPerson(npc.npcGuid, npc);
        foreach (CityEntityState state in city.All<CityEntity>().SelectMany(entity => entity.allStates))
        {
            foreach (CityEntityState.Condition_Mission wanted in state.missionConditions) DemandMission(wanted.missionUID, state);
            foreach (CityEntityState.Condition_NPCDefeated wanted in state.npcDefeatedConditions) DemandPerson(wanted.npcGuid, state);
            if (state is CityEntityStateNPC role) CheckRole(role);
            if (state is not CityEntityStateEvent spot) continue;
            foreach (CityEntityEventConfig action in spot.eventConfigs)
                if (action.type is CityEntityEventType.ActivateMission or CityEntityEventType.CompleteMission
                    or CityEntityEventType.CollectGUIDForMission)
                    DemandMission(action.missionUID, state);
        }
        foreach (CityGlint glint in city.All<CityGlint>())
        {
            DemandMission(glint.missionUID, glint);
            DemandMission(glint.invalidAfterCompletedMissionUID, glint);
        }
        foreach (CityQuestItem thing in city.All<CityQuestItem>())
            Demand(GameManager.instance.itemDatabase.GetItem(thing.itemUID) is not null, thing, $"there is no item {thing.itemUID}");
    }

    void CheckRole(CityEntityStateNPC role)
    {
        if (role.defeatedConversation is { } talk) DemandMainFolder(talk, role);
        if (role.battleRequirements is not { useRequirements: true } wants) return;
        Demand(wants.conversation is not null, role, "a requirement for the battle needs a conversation that refuses");
        Demand(wants.conditions.All(wanted => wanted.type != NPCBattleConditionType.CharacterType),
            role, "no party ever meets a CharacterType requirement");
    }

    void DemandMainFolder(Conversation talk, object written) =>
        Demand(IsInMainFolder(talk.Name), written, $"\"{talk.Name}\" is loaded again by its name, so it must be in \"{StoryBook.MainFolder}\"");

    void DemandMission(int uid, object written) => Demand(uid < 0 || database.HasMission(uid), written, $"there is no mission {uid}");

    void DemandPerson(string guid, object written) =>
        Demand(GameManager.instance.npcDatabase.GetNPCDef(guid) is not null, written, $"there is no person \"{guid}\"");
}
