/*
 * Works out what the player could do next from the state of the street, its missions and its mail,
 * and gives it as errands in order of urgency. Errands() chains the sources; StepsOf turns one
 * open mission into possible actions, and Seek scans the street for a talk or action that meets
 * the caller's two conditions. An errand only holds a delegate, so listing it changes nothing in
 * the game until Run is called. The state is read anew with each listing, except for _tried, which
 * keeps hints and glints from being followed twice.
 */
using Figwick.Core;
using Figwick.City;
using Figwick.Economy;
using Figwick.Story;

namespace Figwick.Game.Tests.Story;

/// <param name="BringsGifts">Other than a mission's pay.</param>
sealed record Errand(string What, Action Run, bool BringsGifts = false);

// What there is to do, the most pressing first.
sealed partial class StoryPlayer
{
    /// <summary>Glints and hints that have been tried, in case something waits for them.</summary>
    readonly HashSet<string> _tried = [];

    /// <summary>
    /// Relies on the state of each active person being a CityEntityStateNPC, as the cast throws for
    /// any other type.
    /// </summary>
    public static IEnumerable<(CityEntityNPC Person, CityEntityStateNPC Role)> People =>
        City.activeNPCEntities.Select(person => (person, (CityEntityStateNPC)person.activeState!));

    /// <summary>
    /// Halls without an active event drop out before the condition is asked, so isWanted never
    /// receives null.
    /// </summary>
    public static IEnumerable<CityEvent> Halls(Func<CityEventData, bool> isWanted) =>
        SceneObject.FindComponents<CityEvent>().Where(hall => hall.activeEventData is { } role && isWanted(role));

    static IEnumerable<CityGlint> Glints => SceneObject.FindComponents<CityGlint>().Where(glint => glint.isShown);

    bool NeedsDailyMissions => Unfinished.Any(mission => IsGiven(mission) && mission.sideType == MissionSideType.DailyMissionCount);

    IEnumerable<Errand> Errands()
    {
        // Copied at once, so that the story and side branches below divide the same set of
        // missions, even though their steps are only worked out when somebody enumerates them.
        List<Mission> open = [.. Unfinished.Where(IsGiven)];
        // Offers stay in the list even when side missions are left alone; only the steps of side
        // missions already accepted disappear.
        IEnumerable<Errand> story = open.Where(mission => mission.type == MissionType.Story).SelectMany(StepsOf),
            others = Offers().Concat(LeavesSideMissions ? [] : open.Where(mission => mission.type == MissionType.Side).SelectMany(StepsOf));
        // The order of this chain is the priority. PutsTheStoryOff only swaps the two middle
        // groups: preparations still come first, and explorations last. The filter by _fruitless
        // applies to pastimes alone.
        return Preparations().Concat(PutsTheStoryOff ? others.Concat(story) : story.Concat(others))
            .Concat(NeedsDailyMissions ? DailySteps() : [])
            .Concat(_pastimes.SelectMany(pastime => pastime.Errands).Where(errand => !_fruitless.Contains(errand.What)))
            .Concat(Explorations());
    }

    /// <summary>What the story has to wait for. Whoever was too weak for it, and finds nothing of it here, looks elsewhere.</summary>
    IEnumerable<Errand> Preparations() => Follies().Concat(Earnings()).Concat(Feedings()).Concat(Outfits())
        .Concat(_practice == 0 ? [] : Practice(one => one.battleConfig.xpReward)).Concat(Reinforcements());

    IEnumerable<Errand> Offers()
    {
        if (Player.totalUnreadMail > 0) yield return new("read the mail", ReadMail);
        // The same test for a new mission serves talks and actions. An offer vanishes by itself
        // once the mission is active or completed.
        foreach (Errand errand in Seek("ask for work", talk => GivenBy(talk).Any(IsNew),
            action => action.type == CityEntityEventType.ActivateMission && IsNew(action.missionUID))) yield return errand;

        static bool IsNew(int uid) => uid >= 0 && !Player.HasActiveMission(uid) && !Player.HasMissionCompleted(uid);

        // A talk can give missions through its items or through its own missionUID. The latter is
        // appended unchecked, because IsNew drops negative numbers.
        static IEnumerable<int> GivenBy(Conversation talk) =>
            EventsOf(talk, ConversationEventType.ActivateMission).Select(one => one.missionUID).Append(talk.missionUID);
    }

    IEnumerable<Errand> StepsOf(Mission mission)
    {
        // Needs a mission that the player has data for. Errands passes only given missions, and
        // DailySteps checks that the daily one is active.
        MissionData record = Player.GetMissionData(mission.uid)!;
        // Once the record is completed nothing else is searched for; collecting is the only step
        // left.
        if (record.completed) return [new($"{mission.Name}: collect", () => Collect(mission))];
        // A mission without a message gets a substitute text, so that an event that lacks a
        // message too isn't mistaken for its update.
        string message = string.IsNullOrEmpty(mission.targetMsg) ? "no message" : mission.targetMsg;
        // Direct ways to complete or update the mission come first, and the hint last, since it
        // only points to a place or person.
        return Seek(mission.Name,
                talk => talk.completesMissionUID == mission.uid || ItemsOf(talk).Any(item => item.bribeCompletesMissionUid == mission.uid)
                    || EventsOf(talk, ConversationEventType.UpdateMission).Any(one => one.targetMessage == message),
                action => action.type == CityEntityEventType.CompleteMission && action.missionUID == mission.uid
                    || action.type == CityEntityEventType.UpdateMission && action.targetMessage == message)
            .Concat(Films(mission)).Concat(Things(mission, message).Select(thing => new Errand($"{mission.Name}: tap {thing.Object.Name}", () => GoAndTap(thing))))
            .Concat(Tasks(mission, record)).Concat(Purchases(mission, record)).Concat(TicketHunts(mission)).Concat(TowerErrands(mission, record))
            .Concat(TournamentEntries(mission)).Concat(VersusBattles(mission)).Concat(Hints(mission));
    }

    /// <summary>
    /// Goes where the map's hint points, or at least towards it. Each hint is followed once: what it sets off may take its time.
    /// </summary>
    IEnumerable<Errand> Hints(Mission mission)
    {
        // A story mission set in another city gives only the exits that lead straight there, and
        // nothing if there are none. Its hint is looked at after arrival. Side missions don't take
        // this branch, so the player isn't sent travelling for them here.
        if (mission.missionLocationCity != CityName.Any && mission.missionLocationCity != City.cityName && mission.type == MissionType.Story)
            return Exits().Where(exit => exit.Scene == mission.missionLocationCity.SceneName()).Select(exit => exit.Errand);
        // A position hint whose place isn't found in the scene falls through to the last case and
        // gives no errand. The casts give both kinds of target one common tuple type.
        IEnumerable<(Component Target, Action Run)> hinted = mission.missionHintType switch
        {
            MissionHintType.Position when SceneObject.Find(mission.missionLocation) is { } place =>
                SceneObject.FindComponents<CityEntityEvent>()
                    .Where(spot => Vector3.Distance(spot.Object.Position, place.Position) < WithinReach && SetsTrigger(spot))
                    .Select(spot => ((Component)spot, (Action)(() => GoAndTap(spot)))),
            MissionHintType.NPC => People.Where(one => one.Person.npcGuid == mission.missionHintNPC && one.Role.mainConversation is not null)
                .Select(one => ((Component)one.Person, (Action)(() => Choose(one.Person, ConvoButtonType.Chat)))),
            _ => [],
        };
        // The title doubles as the key in _tried. As it contains the mission's name, two missions
        // may each send the player to the same object once.
        return from one in hinted
               let hint = $"{mission.Name}: follow the hint to {one.Target.Object.Name}"
               where !_tried.Contains(hint)
               select new Errand(hint, () =>
               {
                   _tried.Add(hint);
                   one.Run();
               });

        static bool SetsTrigger(CityEntityEvent spot) => spot.activeState is CityEntityStateEvent state && state.eventConfigs.Any(action =>
            action is { trigger: CityEntityEventTriggerType.Interact, type: CityEntityEventType.SetTrigger });
    }

    /// <summary>
    /// Sets off the films of a mission: things in the street that can be tapped as long as the mission is open. Whoever was cut off in the
    /// middle of one may find only its last talk there.
    /// </summary>
    IEnumerable<Errand> Films(Mission mission) =>
        from spot in SceneObject.FindComponents<CityEntityEvent>()
        where spot.activeState is CityEntityStateEvent state
            && state.missionConditions.Any(one => one.missionUID == mission.uid && one.state == CityEntityState.MissionState.Active)
            && state.eventConfigs.Any(one => one.trigger == CityEntityEventTriggerType.Interact
                && (one.type == CityEntityEventType.EngineEvent || one.conversation is { } talk && !Player.IsConversationPlayed(talk)))
        select new Errand($"{mission.Name}: set off {spot.Object.Name}", () => GoAndTap(spot));

    /// <summary>
    /// Each kind of thing is tied to the mission by a different property: item number, type name
    /// equal to the message, or mission number. A mailbox has no such tie, so any will do once the
    /// mission is of that kind and the delivery can be paid.
    /// </summary>
    static IEnumerable<Component> Things(Mission mission, string message) =>
    [
        .. SceneObject.FindComponents<CityQuestItem>().Where(thing => thing.canCollect && thing.itemUID == mission.itemToCollectUID),
        .. SceneObject.FindComponents<QuestItem>().Where(thing => thing.canCollect && $"{thing.type}" == message),
        .. Glints.Where(glint => glint.missionUID == mission.uid),
        .. Halls(role => role.completesMissionUID == mission.uid),
        .. SceneObject.FindComponents<CityMailbox>().Where(_ => mission.sideType == MissionSideType.Mailbox && CanSend(mission)),
    ];

    /// <summary>
    /// Call it only for mailbox missions, as others may have no mailboxConfig; the caller's check
    /// of sideType comes first for that reason.
    /// </summary>
    static bool CanSend(Mission mission) => mission.mailboxConfig!.deliveries.All(thing => thing.type == PlayerRewardType.Item
        ? Player.GetItemCount(thing.itemUID) >= thing.amount : Player.HasCurrency(thing.currencyType, thing.amount));

    IEnumerable<Errand> Tasks(Mission mission, MissionData record)
    {
        if (mission.missionLocationCity != CityName.Any && mission.missionLocationCity != City.cityName) yield break;
        foreach ((CityEntityNPC person, CityEntityStateNPC role) in People.OrderBy(one => Distance(one.Person)))
        {
            // Nobody whose main talk triggers immediately is asked or challenged, unless that talk
            // triggers a battle.
            if (role.mainConversation is { triggersImmediately: true, triggersBattle: false }) continue;
            // Somebody with a single button is passed over. With two or more they are asked until
            // their GUID is among those collected.
            if (mission.sideType == MissionSideType.NPCScavengerHunt && person.npcDefinition!.convoButtonConfigs.Length > 1
                && !record.collectedGUIDs.Contains(person.npcGuid))
                yield return new($"{mission.Name}: ask {person.npcGuid}", () => Choose(person, ConvoButtonType.Custom));
            // The team is sought while listing, and the errand keeps it; without a suitable team
            // there is no errand.
            if (IsWantedOpponent(person, mission) && FindTeam(mission, person) is { } team)
                yield return new($"{mission.Name}: fight {person.npcGuid}", () => Challenge(person, mission, team));
        }
    }

    public static bool HasButton(CityEntityNPC person, ConvoButtonType type) =>
        person.npcDefinition!.convoButtonConfigs.Any(one => one.type == type);

    /// <summary>
    /// The collection expression is filled as soon as the method is called, so this scan runs
    /// whenever Errands() is called, even if only its first errand is used.
    /// </summary>
    IEnumerable<Errand> Explorations() =>
    [
        .. Glints.Where(glint => MayLeadOn(glint) && !_tried.Contains(glint.guid))
            .Select(glint => new Errand($"try {glint.Object.Name}", () => Try(glint), BringsGifts: true)),
        .. Seek("look around",
            talk => EventsOf(talk, ConversationEventType.SetTrigger).Any(one => !Player.HasTriggered(one.triggerName)),
            action => action.type == CityEntityEventType.SetTrigger && !Player.HasTriggered(action.triggerName)),
    ];

    static bool MayLeadOn(CityGlint glint) => glint.activatedByMission
        && glint.type is not (GlintType.Coin or GlintType.ModChip or GlintType.Accessory or GlintType.Repaint);

    void Try(CityGlint glint)
    {
        GoAndTap(glint);
        _tried.Add(glint.guid);
    }

    /// <summary>Everybody and everything in the street that would now play such a talk, or do such a thing.</summary>
    IEnumerable<Errand> Seek(string why, Func<Conversation, bool> isWantedTalk, Func<CityEntityEventConfig, bool> isWantedAction)
    {
        // The main talk is tried before the greeting, and a person gives at most one errand, whose
        // gifts are judged by the talk found.
        foreach ((CityEntityNPC person, CityEntityStateNPC role) in People)
            if (Array.Find([role.mainConversation, role.greetingConversation], IsWanted) is { } talk)
                yield return new($"{why}: talk to {person.npcGuid}", () => Choose(person, ConvoButtonType.Chat), HasGifts(talk));
        foreach (CityEntityEvent spot in SceneObject.FindComponents<CityEntityEvent>())
        {
            if (spot.activeState is not CityEntityStateEvent state) continue;
            CityEntityEventConfig[] actions = [.. state.eventConfigs.Where(one => one.trigger == CityEntityEventTriggerType.Interact)];
            // A spot counts if any of its Interact actions is wanted, by itself, through its talk
            // or through the talks of a film it starts. Gifts are judged over all of these
            // actions, not just the wanted one.
            if (actions.Any(action => isWantedAction(action) || IsWanted(action.conversation) || FilmTalksOf(action).Any(IsWanted)))
                yield return new($"{why}: tap {spot.Object.Name}", () => GoAndTap(spot),
                    actions.Any(one => one.rewards.Length > 0 || HasGifts(one.conversation)));
        }
        // Halls that open a tournament or a scene are left out; only those that merely talk
        // remain. IsWanted has ruled out a null talk by the time HasGifts reads it.
        foreach (CityEvent hall in Halls(role => role is { activatesTournament: null, activatesScene: "" } && IsWanted(role.initialConversation)))
            yield return new($"{why}: knock at {hall.Object.Name}", () => GoAndTap(hall), HasGifts(hall.activeEventData!.initialConversation));
        foreach (CityGlint glint in Glints.Where(glint => IsWanted(glint.conversation)))
            yield return new($"{why}: tap {glint.Object.Name}", () => GoAndTap(glint), HasGifts(glint.conversation));
        foreach (PathNode node in City.allNodes.Where(node => node && IsWanted(node.triggersConvo)))
            yield return new($"{why}: walk to {node.Object.Name}", () => WalkTo(node), HasGifts(node.triggersConvo));

        // Rejects null here, so the callers' conditions may assume a talk.
        bool IsWanted(Conversation? talk) => talk is not null && isWantedTalk(talk);
    }

    /// <summary>
    /// An engine event names its method as text. A film below the target belongs to the call if
    /// that text begins with the film's type name: for a type Parade, "Parade.Play" would match and
    /// "Door.Open" wouldn't. A call without a target gives no films.
    /// </summary>
    static IEnumerable<Conversation> FilmTalksOf(CityEntityEventConfig action) => action.engineEvent
        .SelectMany(call => call.Target?.GetComponentsBelow<CityScriptedSequence>() ?? [], (call, film) => (call, film))
        .Where(one => one.call.To.StartsWith(one.film.GetType().Name, StringComparison.Ordinal)).SelectMany(one => one.film.talks);

    static List<ConversationItem> ItemsOf(Conversation talk) => talk.ItemsFor(CityCharacter.characterType);

    static bool HasGifts(Conversation? talk) => talk is not null && ItemsOf(talk).Exists(item => item.type == ConversationItemType.Reward);

    /// <summary>
    /// OfType also drops the items that have no event config.
    /// </summary>
    static IEnumerable<ConversationEventConfig> EventsOf(Conversation talk, ConversationEventType type) =>
        ItemsOf(talk).Select(item => item.eventConfig).OfType<ConversationEventConfig>().Where(config => config.type == type);

    /// <summary>
    /// A straight line, not the length of the walk.
    /// </summary>
    static float Distance(Component thing) => Vector3.Distance(thing.Object.Position, City.cityCharacter.Object.Position);

    /// <summary>
    /// Goes through the stages of a daily mission: none today gives nothing, a completed one means
    /// sleeping, one not yet active is accepted, and an active one gives its steps. Completion is
    /// checked before activity, so that a finished mission that is no longer active isn't accepted
    /// again.
    /// </summary>
    public IEnumerable<Errand> DailySteps()
    {
        if (Player.currentDailyMission is not { } today) return [];
        if (Player.HasMissionCompleted(today.uid)) return [new("sleep until tomorrow", () => PassDate(1))];
        if (!Player.HasActiveMission(today.uid)) return [new($"accept the daily {today.type}", AcceptDailyMission)];
        return StepsOf(Communications.GetMission(today.uid)!).Select(step => step with { BringsGifts = true });
    }
}
