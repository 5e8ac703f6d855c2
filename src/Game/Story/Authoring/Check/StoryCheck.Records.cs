/*
 * Checks missions, mail and news one record at a time: that required texts are there, that people,
 * places and talks they name exist, and that fields which depend on each other agree. CheckMission
 * is the widest and leaves hints to MissingHint and the completion event to CheckAnimation. Things
 * a mission points at are looked for in its own city, while listeners for its event may be in any.
 * Mail and news share DayLength as the limit for their times.
 */
namespace Figwick.Story;

// Whatever missions, mail and news refer to must be there.
public sealed partial class StoryCheck
{
    /// <summary>
    /// Taken from the first Communicator in the cities, or from the defaults of a new one if there
    /// is none. The cast cuts off a fraction of a second.
    /// </summary>
    int DayLength => (int)(InCities<Communicator>().FirstOrDefault() ?? new()).fullCycleRealSeconds;

    void CheckMission(Mission mission)
    {
        bool isPictured = !mission.descriptionOverrides;
        // Only a mission that sets descriptionOverrides must bring a description.
        Demand(isPictured || mission.description != "", mission, "this mission has no \"line\" that says what to do");
        Demand(InCities<CityController>(mission.missionLocationCity).Any(), mission, $"there is no scene of {mission.missionLocationCity}");
        // The "refusal" is said by an opponent who won't fight the party as it is. Only opponents whom the mission names do so.
        bool isRefused = mission.battleConditions is { Length: > 0 } && (mission.battleConfigs ?? []).Any(target => target.namesOpponent);
        // Works both ways: a condition needs its refusal if an opponent is named, and a refusal
        // without both of these is reported as never said.
        Demand(isRefused == mission.battleConditionFailConvo is not null, mission, isRefused
            ? "a condition for the party needs a \"refusal\" talk"
            : "nobody ever says its \"refusal\": it names no opponent, or has no condition");
        Demand(mission.sideType != MissionSideType.NPCScavengerHunt || mission.scavengerHuntConvoPaths is { Length: > 0 },
            mission, "those who are asked need \"answers\"");
        // Other missions may keep their closing talk in any folder.
        if (mission is { completionConvo: { } closing } && (mission.type == MissionType.Story || mission.playCompletionConvoEnteringCity))
            DemandMainFolder(closing, mission);
        if (mission.deliveryNPC is { Length: > 0 } receiver)
            Demand(IsPlaced(receiver, mission), mission, $"\"{receiver}\" stands nowhere in its city");
        if (MissingHint(mission) is { } missing) _content.Report(mission, $"its hint points at {missing}, and its city has none");
        if (!string.IsNullOrEmpty(mission.completionAnimation)) CheckAnimation(mission);
    }

    /// <summary>
    /// Returns what the hint lacks, or null if it is fine. Each case matches only when its target
    /// is missing, so a hint whose target is found falls through to the last case, like a hint type
    /// that isn't listed.
    /// </summary>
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
            MissionHintType.Tournament when !InCities<CityEvent>(city)
                .Any(hall => hall.eventData.Exists(role => role.activatesTournament == mission.missionTournamentLocation)) =>
                "a tournament's CityEvent",
            _ => null,
        };
    }

    bool IsPlaced(string? guid, Mission mission) => InCities<CityEntityNPC>(mission.missionLocationCity).Any(npc => npc.npcGuid == guid);

    /// <summary>
    /// Called only with a completionAnimation that isn't empty. Two things are asked: whether
    /// anything listens for the name, and whether this kind of mission ever raises it.
    /// </summary>
    void CheckAnimation(Mission mission)
    {
        string name = mission.completionAnimation!;
        Demand(InCities<CommunicatorEventListener>().Any(listener => listener.listenForEventName == name)
            || InCities<SetPiece>().Any(piece => piece.eventName == name),
            mission, $"nobody listens for \"{name}\"");
        // A mission with a task counts as completing by count, unless it ends by handing something
        // over to a person or a mailbox.
        bool isHandedOver = mission.mailboxConfig is { deliveryType: MissionTypeConfigMailbox.DeliveryType.Send }
            || !string.IsNullOrEmpty(mission.deliveryNPC);
        if (mission.sideType == MissionSideType.Battle)
            _content.Report(mission, $"\"{name}\" would be raised in a battle, where nobody listens");
        else Demand(isHandedOver || StoryMap.TaskOf(mission) is null,
            mission, $"\"{name}\" is never raised by a mission that completes by count");
    }

    void CheckMail(MailMessage mail)
    {
        Demand(mail.message != "", mail, "this mail has no \"text\"");
        // Mail with another trigger type can come without a mission, so its uid may stay negative.
        if (mail.triggerType == MailMessage.TriggerType.Mission) Demand(mail.missionUIDRequired >= 0, mail, "nothing makes this mail come");
        Demand(mail.timeOfDay >= 0 && mail.timeOfDay < DayLength, mail, $"its time is outside the day, which has {DayLength} seconds");
        // If a count goes from 4 to 6 at once, it is never 5, so a mail that waits for exactly 5
        // would be left out.
        bool counts = mail.triggerType is MailMessage.TriggerType.FigurePurchaseCount or MailMessage.TriggerType.FigureCollectionSize;
        Demand(!counts || mail.comparison1 != Comparison.Exactly, mail, "a count can leap over \"Exactly\", and the mail would never come");
    }

    void CheckNews(NewsFlash flash)
    {
        Demand(flash.message != "", flash, "this news flash has no \"text\"");
        // A negative uid means that the flash points at no shop, and DemandShop would report it.
        if (flash.targetShopUID >= 0) DemandShop(flash.targetShopUID, flash);
        Demand(flash.missionUIDRequired >= 0, flash, "a news flash needs a mission: \"after\", \"with\" or \"upon\"");
        Demand(flash.cityName != CityName.Any, flash, "a news flash needs a city");
        // A flash that would end after midnight never ends.
        Demand(flash.timeOfDay >= 0 && flash.timeOfDay + flash.durationTime < DayLength,
            flash, $"its time is outside the day, which has {DayLength} seconds");
    }
}
