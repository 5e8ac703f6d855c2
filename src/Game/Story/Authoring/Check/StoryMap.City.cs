/*
 * Turns what stands in a city into ways of the story map, each leading from the facts it needs to
 * the fact it brings about. Add(CheckedCity) is the way in and hands the components to the
 * helpers. States pass through AddState, which packs needs, missable reason and endings into a
 * Setting for AddRole, AddActions, AddFilm and AddTalk. The results end up in the map's shared
 * list of ways, and needs that go through WaitFor are noted in its waits too.
 */
namespace Figwick.Story;

// What the people and things of a city lead to.
sealed partial class StoryMap
{
    public void Add(CheckedCity city)
    {
        // Only active states lead anywhere. The index is passed on, not the state alone, because
        // AddState must look at the states that come after it.
        foreach (CityEntity entity in city.All<CityEntity>())
            for (int i = 0; i < entity.allStates.Count; i++)
                if (entity.allStates[i].isActive) AddState(city.name, entity, i);
        foreach (PathNode node in city.All<PathNode>())
        {
            // Empty needs mean that Reach can go this way in its first round.
            if (node.setTrigger) Add(Fact.Of(FactKind.Trigger, node.triggerName), node, []);
            AddTalk(node.triggersConvo, node, []);
        }
        // The guid makes each thing count once. Three things with the same itemUID but different
        // guids supply 3, so a mission that wants 4 of them stays out of reach.
        foreach (CityQuestItem thing in city.All<CityQuestItem>())
            Add(Fact.Of(FactKind.Thing, thing.itemUID), thing, [], single: thing.guid);
        foreach (QuestItem thing in city.All<QuestItem>()) AddQuestItem(thing);
        foreach (CityGlint glint in city.All<CityGlint>()) AddGlint(glint);
        foreach (SetCommunicatorEventTrigger listener in city.All<SetCommunicatorEventTrigger>())
            Add(Fact.Of(FactKind.Trigger, listener.listenForEventName), listener, []);
        foreach (CityMailbox mailbox in city.All<CityMailbox>()) Add(new(FactKind.Mailbox, ""), mailbox, []);
        foreach (CityEvent building in city.All<CityEvent>()) building.eventData.ForEach(AddEvent);
        foreach (InteractiveObject thing in city.All<InteractiveObject>()) AddTournament(thing.tournamentDef, thing, []);
    }

    /// <summary>
    /// Works out once what all offers of this state have in common, then adds ways by the kind of
    /// state. WaitFor also notes the needs as waits, even if the state turns out to offer nothing.
    /// </summary>
    void AddState(CityName city, CityEntity entity, int index)
    {
        CityEntityState state = entity.allStates[index];
        Fact[] needs = WaitFor(state, NeedsOf(state));
        // One condition that asks for a certain figure is enough to mark what the state offers as
        // missable.
        string? missable = state.figureConditions.Any(NeedsACertainFigure) ? OwnedFigure : null;
        // A talk or an action may set the trigger that a later state waits for. That ends this state, and a talk that was left half-way
        // then doesn't come back.
        HashSet<string> endings = [.. entity.allStates.Skip(index + 1).Select(later => later.triggerName)];
        var setting = new Setting(state, needs, missable, endings);
        // The cast relies on NPC states belonging to NPC entities; on any other entity it throws.
        if (state is CityEntityStateNPC role) AddRole(city, (CityEntityNPC)entity, role, setting);
        if (state is CityEntityStateEvent spot) AddActions(spot.eventConfigs, setting);
        if (state is CityEntityStateBuilding { interactConfig: var door })
        {
            if (door.type == CityEntityInteractType.StartConversation) AddTalk(door.conversation, setting);
            if (door.type == CityEntityInteractType.OpenShop) AddShop(door.shopUID, door.shopInventoryOverride, state, needs, missable);
            if (door.type == CityEntityInteractType.StartTournament) AddTournament(door.tournament, state, needs, missable);
        }
        if (state is CityEntityStatePathNode { overrideSettings: var node })
        {
            // These overrides hold only while the state does, so they carry its needs, unlike the
            // node's own trigger and talk, which are added with none.
            if (node.setTriggerOverride == true) Add(Fact.Of(FactKind.Trigger, node.triggerNameOverride), state, needs, missable);
            if (node.overrideTriggersConvo) AddTalk(node.triggersConvoOverride, setting);
        }
    }

    /// <summary>
    /// A negative UID means that no mission opens the event, so it is open from the start; 0 is a
    /// valid mission. The tournament, the talk and the completion all hang on the same needs.
    /// </summary>
    void AddEvent(CityEventData role)
    {
        int opener = role.activeOnCompletedMissionUID;
        Fact[] needs = WaitFor(role, opener >= 0 ? [Fact.Done(opener)] : []);
        AddTournament(role.activatesTournament, role, needs);
        AddTalk(role.initialConversation, role, needs);
        AddCompletion(role.completesMissionUID, role, needs);
    }

    /// <summary>
    /// Asks whether owning none of the figure would already do. "At least 1" fails with 0, so the
    /// figure is needed; a condition that 0 meets asks for nothing.
    /// </summary>
    static bool NeedsACertainFigure(CityEntityState.Condition_Figure wanted) =>
        wanted.type == CityEntityState.FigureConditionType.Character
        && !ComparisonUtil.IsComparisonValid(0, wanted.comparison, wanted.count);

    /// <summary>
    /// Lists only what must have happened. A condition that something has not happened yields
    /// nothing, since the map can't express it.
    /// </summary>
    static IEnumerable<Fact> NeedsOf(CityEntityState state)
    {
        if (state.triggerName != "") yield return Fact.Of(FactKind.Trigger, state.triggerName);
        foreach (CityEntityState.Condition_Mission wanted in state.missionConditions)
        {
            if (wanted is { isOrNot: IsOrNot.Is, state: CityEntityState.MissionState.Complete }) yield return Fact.Done(wanted.missionUID);
            // Active and "not unassigned" both come down to the mission having been given: either
            // one for mission 12 yields Given(12). "Not complete" and "not active" yield nothing.
            if (wanted is { isOrNot: IsOrNot.Is, state: CityEntityState.MissionState.Active }
                or { isOrNot: IsOrNot.IsNot, state: CityEntityState.MissionState.Unassigned }) yield return Fact.Given(wanted.missionUID);
        }
        foreach (CityEntityState.Condition_GUIDCollected wanted in state.guidCollectedConditions)
            yield return Fact.Given(wanted.missionUID);
        if (state.conversationPlayed is { } talk) yield return Fact.Talk(talk);
        // Counts only quest items, and only if having 0 of them fails the comparison. The fact
        // keeps its count of 1, whatever amount the state asks for.
        if (state.itemCondition is { } item && IsQuestItem(item.itemUID)
            && !ComparisonUtil.IsComparisonValid(0, item.comparison, item.amount)) yield return Fact.Of(FactKind.Item, item.itemUID);
        // True only when the news must have come. "Is active" gives true != false, and "is not
        // unassigned" gives false != true, so both are needs; "is unassigned" and "is not active"
        // compare equal and are left out.
        if (state.newsFlash is { uid: >= 0 } news
            && (news.isOrNot == IsOrNot.Is) != (news.state == CityEntityState.MissionState.Unassigned))
                yield return Fact.Of(FactKind.News, news.uid);
        // The cup's name is the same message that AddTournament adds, which is how this need finds
        // its ways.
        if (state.tournamentCondition is { hasOrNot: HasOrNot.Has, tournamentName: { Length: > 0 } cup }) yield return Fact.Message(cup);
    }

    /// <summary>
    /// Adds what a person offers in this state: talks, buttons, being asked, and battle. Without a
    /// definition for the npcGuid it adds nothing.
    /// </summary>
    void AddRole(CityName city, CityEntityNPC entity, CityEntityStateNPC role, Setting setting)
    {
        if (GameManager.instance.npcDatabase.GetNPCDef(entity.npcGuid) is not { } person) return;
        // Only a main conversation that triggers immediately takes the menu away; a missing one
        // leaves it, because null doesn't match the pattern.
        bool hasMenu = role.mainConversation is not { triggersImmediately: true };
        // Only the first two buttons count, so a chat, shop or battle button in third place opens
        // no way.
        ConvoButtonConfig[] buttons = hasMenu ? [.. person.convoButtonConfigs.Take(2)] : [];
        AddTalk(role.immediateConversation, setting);
        if (hasMenu) AddTalk(role.greetingConversation, setting);
        // Without a menu the main conversation starts by itself; with one, the player needs a Chat
        // button to get to it.
        if (!hasMenu || buttons.Any(button => button.type == ConvoButtonType.Chat)) AddTalk(role.mainConversation, setting);
        // The person's guid is the single, so somebody who can be asked in several states still
        // counts as one toward a hunt that wants a number of people.
        if (buttons.Length == 2) Add(new(FactKind.Askable, "", City: city), role, setting.Needs, setting.Missable, single: person.guid);
        foreach (ConvoButtonConfig button in buttons) AddButton(button, setting);
        bool offersBattle = buttons.Any(button => button.type == ConvoButtonType.Battle)
            || role.mainConversation is { triggersBattle: true };
        // A battle on offer isn't enough: the role must have figures as well.
        if (offersBattle && role.hasFigures) AddOpponent(city, person, role, setting);
    }

    void AddButton(ConvoButtonConfig button, Setting setting)
    {
        (CityEntityState role, Fact[] needs, string? missable, _) = setting;
        // The tournament is added whatever the button's type; AddTournament passes over null.
        AddTournament(button.tournament, role, needs, missable);
        if (button.type == ConvoButtonType.Shop) AddShop(button.shopUID, stock: null, role, needs, missable);
        if (button.type == ConvoButtonType.FlashSale) Add(Fact.Message(FlashSaleController.TicketMessage), role, needs, missable);
    }

    /// <summary>
    /// One person can serve several kinds of mission: by guid, by tag, or by the message that
    /// carries the name. The first two keep the city, so that WaysTo can turn down an opponent in
    /// the wrong one.
    /// </summary>
    void AddOpponent(CityName city, NPCDefinition person, CityEntityStateNPC role, Setting setting)
    {
        bool needsFigure = role.battleRequirements.conditions.Any(wanted => wanted.type == NPCBattleConditionType.Character);
        Add(new(FactKind.Opponent, person.guid, City: city), role, setting.Needs, setting.Missable);
        foreach (string tag in person.tags) Add(new(FactKind.Tagged, tag, City: city), role, setting.Needs, setting.Missable);
        // For this message the player must also meet the opponent's own requirements, such as a certain figure. Only a battle mission
        // passes over them.
        Add(Fact.Message(person.name), role, setting.Needs, needsFigure ? OwnedFigure : setting.Missable);
        AddTalk(role.preBattleConversation, setting);
        // Marked as coming only once, whatever the state's own missable reason is.
        AddTalk(role.defeatedConversation, role, setting.Needs, OneTimeTalk);
    }

    void AddActions(CityEntityEventConfig[] actions, Setting setting)
    {
        (CityEntityState state, Fact[] needs, string? missable, _) = setting;
        // Looks through all the actions first, because a trigger set by a later action ends the
        // state for a talk started by an earlier one too.
        bool endsItself = actions.Any(
            action => action.type == CityEntityEventType.SetTrigger && setting.Endings.Contains(action.triggerName));
        foreach (CityEntityEventConfig action in actions)
        {
            switch (action.type)
            {
                case CityEntityEventType.StartConversation:
                    // The copy changes the reason for this talk alone; the other actions keep the
                    // state's own.
                    AddTalk(action.conversation, endsItself ? setting with { Missable = OneTimeTalk } : setting);
                    break;
                case CityEntityEventType.EngineEvent: Array.ForEach(action.engineEvent, call => AddFilm(call, setting)); break;
                case CityEntityEventType.ActivateMission: Add(Fact.Given(action.missionUID), state, needs, missable); break;
                case CityEntityEventType.SetTrigger: Add(Fact.Of(FactKind.Trigger, action.triggerName), state, needs, missable); break;
                case CityEntityEventType.RewardPlayer: AddItems(action.rewards, state, needs, missable); break;
                case CityEntityEventType.EnterShop: AddShop(action.shopUID, stock: null, state, needs, missable); break;
                case CityEntityEventType.StartTournament: AddTournament(action.tournament, state, needs, missable); break;
                case CityEntityEventType.CompleteMission: AddCompletion(action.missionUID, state, needs, missable); break;
                case CityEntityEventType.UpdateMission:
                    // If the state ends itself or hangs on collected things, its message counts
                    // once per state: a mission that wants the message 3 times then needs 3 such
                    // states. Otherwise single is null and Supply takes the message as unlimited.
                    bool countsOnce = endsItself || state.guidCollectedConditions.Length > 0;
                    Add(Fact.Message(action.targetMessage), state, needs, missable, countsOnce ? state : null);
                    break;
            }
        }
    }

    /// <summary>
    /// Recognises a call by its "Type.Method" text. The names are built with nameof and the runtime
    /// type, so renaming a class or method here has to go along with the text stored in the calls.
    /// </summary>
    void AddFilm(Call call, Setting setting)
    {
        if (call.To == $"{nameof(CloudsHelper)}.{nameof(CloudsHelper.StartCloudAnimationOutro)}"
            && call.Target?.GetComponent<CloudsHelper>() is { } clouds)
            Add(Fact.Of(FactKind.Trigger, clouds.trigger), setting.State, setting.Needs);
        // Inactive films are searched too, and a missing target gives an empty list. Films of the
        // same type below one target all match.
        foreach (CityScriptedSequence film in call.Target?.GetComponentsBelow<CityScriptedSequence>(inactiveToo: true) ?? [])
            if (call.To == $"{film.GetType().Name}.{nameof(film.StartSequence)}")
                foreach (Conversation talk in film.talks) AddTalk(talk, setting);
    }

    /// <summary>
    /// Any one of these missions switches the thing on, so each gets a way of its own; needs within
    /// one way would all have to hold. The ways share the guid, so a thing with two switches still
    /// supplies 1. Without a switch no way is added.
    /// </summary>
    void AddQuestItem(QuestItem thing)
    {
        List<Fact> switches = [];
        if (thing.activatedByMissionUID >= 0) switches.Add(Fact.Given(thing.activatedByMissionUID));
        if (thing.activatedByMultipleMissions) switches.Add(Fact.Given(thing.activatedBySecondMissionUID));
        if (thing.activatedByCompletedMissionUID >= 0) switches.Add(Fact.Done(thing.activatedByCompletedMissionUID));
        foreach (Fact any in WaitFor(thing, switches)) Add(Fact.Message($"{thing.type}"), thing, [any], single: thing.guid);
    }

    /// <summary>
    /// Unlike the switches of a quest item, these gates must all be open, so they go together into
    /// the needs of one way.
    /// </summary>
    void AddGlint(CityGlint glint)
    {
        List<Fact> gates = [];
        if (glint is { activatedByMission: true, activatedByMissionUID: >= 0 }) gates.Add(Fact.Given(glint.activatedByMissionUID));
        if (glint is { activatedByMission: true, activeAfterCompletedMissionUID: >= 0 })
            gates.Add(Fact.Done(glint.activeAfterCompletedMissionUID));
        if (glint.activatedByMail) gates.Add(Fact.Of(FactKind.Mail, glint.activatedByMailUID));
        Fact[] needs = WaitFor(glint, gates);
        if (glint.type == GlintType.Conversation) AddTalk(glint.conversation, glint, needs, glint.onlyOnce ? OneTimeTalk : null);
        if (glint.type is GlintType.MissionComplete or GlintType.MailBoxScam) AddCompletion(glint.missionUID, glint, needs);
        // The same completion as above, but marked missable, because it depends on a figure that
        // the player may have given away.
        if (glint.type == GlintType.RequiresCharacter) AddCompletion(glint.missionUID, glint, needs, OwnedFigure);
    }

    /// <summary>
    /// A talk that sets one of the state's ending triggers before its end item can close the state
    /// while still unfinished, so it becomes a one-time talk. A trigger on an end item does no such
    /// harm, since the talk is over by then.
    /// </summary>
    void AddTalk(Conversation? talk, Setting setting)
    {
        bool endsItself = talk is not null && ItemsOf(talk).Any(item =>
            item is { isEnd: false, eventConfig: { type: ConversationEventType.SetTrigger } config }
                && setting.Endings.Contains(config.triggerName));
        AddTalk(talk, setting.State, setting.Needs, endsItself ? OneTimeTalk : setting.Missable);
    }

    /// <summary>
    /// Passes over null, so that callers can hand in optional conversations unchecked.
    /// </summary>
    void AddTalk(Conversation? talk, object author, Fact[] needs, string? missable = null)
    {
        if (talk is not null) Add(Fact.Talk(talk), author, needs, missable);
    }

    /// <summary>What all that a state offers has in common.</summary>
    /// <param name="Endings">The triggers that bring a later state.</param>
    readonly record struct Setting(CityEntityState State, Fact[] Needs, string? Missable, HashSet<string> Endings);
}
