/*
 * Turns missions, talks, mail and news into ways, and adds what the game's code brings about
 * without any record. Each public Add takes one record and links it by facts: a mission leads from
 * given, through its task, to done, and from there to its rewards, the next mission and the
 * closing talk. AddCompletion, AddTournament, AddShop and AddItems serve the cities as well.
 * Nothing is judged here; the ways are only collected, for Reach and Supply to work on.
 */
using TargetType = Figwick.Story.MissionTypeConfigBattle.TargetType;

namespace Figwick.Story;

// What missions, talks, mail and news lead to, and what the code does by itself.
sealed partial class StoryMap
{
    public const string OneTimeTalk = "a talk that comes only once", OneOffFlash = "a news flash that runs only once",
        OwnedFigure = "a figure that can be given away";

    /// <summary>
    /// AddCode adds these without needs or a single, so they can be had from the start and in any
    /// number.
    /// </summary>
    static readonly string[] _messagesOfTheCode = ["TofuUsed", "ScrapFig", "FeedWubbet", "EnhanceFig", "VISITED_KVMX"];

    /// <summary>
    /// A trigger that only the code sets must be listed here, or Reach never gets to the states
    /// that wait for it. Names taken from constants follow a change in their class; the literal
    /// ones must be kept equal by hand.
    /// </summary>
    static readonly string[] _triggersOfTheCode =
    [
        "FirstBattleTutorial", "PLAYER_PLAYED_INTRO_SEQUENCE", "SecondBattleTutorial", "Has2PlusCharacters", "AbilityCast",
        "AbilityChannel",
        "TofuSpawned", "EnhancementUnlocked", "Level10FigAcquired", "ModChipRecieved", "firstModChipEquipped", "ActivateAccessoryTutorial",
        "runTutorialSquadFull", "runTutorialEnhancementUnlocked", "runTutorialEnhancement", "runTutorialFirstModChip",
        "tutorialFirstModChipFound", CityController.SpareLessons,
        "EnteredMorvask", MVKBuildingRevealSequence.Trigger, JadrionTrampolineSequence.Trigger, TrampolineFlightSequence.Trigger,
        VeltraneLawOfficeRevealSequence.Trigger, VeltranePostTourneySequence.Trigger, FinalTournament.Trigger, LastEvening.Trigger,
    ];

    public void AddCode()
    {
        foreach (string message in _messagesOfTheCode) Add(Fact.Message(message), this, []);
        foreach (string trigger in _triggersOfTheCode) Add(Fact.Of(FactKind.Trigger, trigger), this, []);
        // The game starts each of these talks again until the player has heard it to its end.
        foreach (string talk in CoreGameTutorial.Talks) Add(Fact.Of(FactKind.Talk, talk), this, []);
        // Unlike the tutorial talks, this one waits for a mission to be done.
        Add(Fact.Of(FactKind.Talk, FinalTournament.Confession), this, [Fact.Done(FinalTournament.UnmaskingMission)]);
    }

    /// <summary>
    /// Chains a mission's facts. The way to done always needs given, and the rewards and the next
    /// mission need done.
    /// </summary>
    public void Add(Mission mission)
    {
        Fact given = Fact.Given(mission.uid), done = Fact.Done(mission.uid);
        // With null the mission never completes by itself, and done must come from elsewhere, such
        // as a talk or an event. An empty task is different: the mission can be done as soon as it
        // is given.
        if (TaskOf(mission) is { } task)
        {
            bool needsFigure = mission.battleConditions?.Any(one => one.conditionType == BattleCondition.ConditionType.FigureName) == true;
            Add(done, mission, [given, .. task], needsFigure ? OwnedFigure : null);
        }
        // A negative UID stands for none, here and for the rewards; 0 is a valid UID.
        if (mission.activatesMission >= 0) Add(Fact.Given(mission.activatesMission), mission, [done]);
        // The mission is the single, so its reward counts once. A need for two of the item isn't
        // met by one mission, even if both reward fields name that item.
        foreach (int item in (int[])[mission.accessoryReward, mission.questItemReward])
            if (item >= 0) Add(Fact.Of(FactKind.Item, item), mission, [done], single: mission);
        // The story's closing talks are played at each visit until they have been heard.
        if (mission.completionConvo is { } closing)
            Add(Fact.Talk(closing), mission, [done], mission.type == MissionType.Story ? null : OneTimeTalk);
        if (mission.missionHintConvo is { } hint) Add(Fact.Talk(hint), mission, [given]);
        if (mission.battleConditionFailConvo is { } refusal) Add(Fact.Talk(refusal), mission, [given], OneTimeTalk);
        // Facts know a talk by its name, so the folders are cut off: "Hunt/TALK_1" becomes
        // "TALK_1".
        foreach (string path in mission.scavengerHuntConvoPaths ?? [])
            Add(Fact.Of(FactKind.Talk, Path.GetFileName(path)), mission, [given], OneTimeTalk);
    }

    /// <summary>What it takes for the mission to complete by its own counting; none when it counts nothing.</summary>
    public static Fact[]? TaskOf(Mission mission)
    {
        (int count, CityName city) = (Math.Max(1, mission.amountNeeded), mission.missionLocationCity);
        // The facts in the result must all hold. An amount of 0 is raised to 1, so a counted need
        // always asks for something. A Find mission without an item or a Tournament mission
        // without a definition falls through to the last case, which goes by the target message
        // and gives null if that is empty.
        return mission.sideType switch
        {
            MissionSideType.Battle => [.. (mission.battleConfigs ?? []).SelectMany(config => OpponentOf(config, city))],
            MissionSideType.Find when mission.itemToCollectUID >= 0 => [new(FactKind.Thing, $"{mission.itemToCollectUID}", count)],
            MissionSideType.NPCScavengerHunt => [new(FactKind.Askable, "", count, city)],
            MissionSideType.Mailbox => [new(FactKind.Mailbox, ""), .. ItemsToSend(mission.mailboxConfig)],
            MissionSideType.MissionChecklist => [.. mission.collectUIDS.Select(Fact.Done)],
            MissionSideType.Tournament when mission.tournamentDef is { } cup => [Fact.Message(cup.tournamentName)],
            MissionSideType.Buy => [.. (mission.buyConfigs ?? []).Select((_, order) => Fact.Wares(mission, order))],
            MissionSideType.ViewFigureWiki or MissionSideType.DailyMissionCount => [],
            _ => string.IsNullOrEmpty(mission.targetMsg) ? null : [Fact.Message(mission.targetMsg, count)],
        };
    }

    /// <summary>
    /// Other target types name no particular opponent, so they add no need.
    /// </summary>
    static Fact[] OpponentOf(MissionTypeConfigBattle config, CityName city) => config.targetType switch
    {
        TargetType.DefeatNPC => [new(FactKind.Opponent, config.npcGuid ?? "", City: city)],
        TargetType.DefeatNPCTag => [new(FactKind.Tagged, config.npcTag ?? "", City: city)],
        _ => [],
    };

    // Only quest items are hard to get: chips and accessories can be bought.
    static IEnumerable<Fact> ItemsToSend(MissionTypeConfigMailbox? mailbox) => (mailbox?.deliveries ?? [])
        .Where(thing => thing.type == PlayerRewardType.Item && IsQuestItem(thing.itemUID))
        .Select(thing => new Fact(FactKind.Item, $"{thing.itemUID}", thing.amount));

    /// <summary>
    /// An item that the database doesn't know gives false, as null fails the type test.
    /// </summary>
    static bool IsQuestItem(int uid) => GameManager.instance.itemDatabase.GetItem(uid) is QuestItemDefinition;

    /// <summary>
    /// Whatever the talk brings about needs the talk itself to be heard. The place of an item
    /// within the talk plays no part.
    /// </summary>
    public void Add(Conversation talk)
    {
        Fact[] heard = [Fact.Talk(talk)];
        if (talk.missionUID >= 0) Add(Fact.Given(talk.missionUID), talk, heard);
        AddCompletion(talk.completesMissionUID, talk, heard);
        if (talk.triggersTournament) AddTournament(talk.tournament, talk, heard);
        foreach (ConversationItem item in ItemsOf(talk))
        {
            AddItems(item.rewards, talk, heard);
            if (item.type == ConversationItemType.Bribe) AddCompletion(item.bribeCompletesMissionUid, talk, heard);
            // Handled apart from the switch below, since one shop can lead to many facts and the
            // switch gives at most one.
            if (item.eventConfig is { type: ConversationEventType.EnterShop } visit) AddShop(visit.shopUID, stock: null, talk, heard);
            Fact? result = item.eventConfig switch
            {
                { type: ConversationEventType.ActivateMission } config => Fact.Given(config.missionUID),
                { type: ConversationEventType.UpdateMission } config => Fact.Message(config.targetMessage),
                { type: ConversationEventType.SetTrigger } config => Fact.Of(FactKind.Trigger, config.triggerName),
                _ => null,
            };
            // Other event types give null and add no way.
            if (result is not null) Add(result.Value, talk, heard);
        }
    }

    public static IEnumerable<ConversationItem> ItemsOf(Conversation talk) => ListsOf(talk).SelectMany(items => items);

    /// <summary>
    /// A talk has either one list per character or a single common list; useCharacterItems decides,
    /// and the list not in use is ignored.
    /// </summary>
    public static IEnumerable<List<ConversationItem>> ListsOf(Conversation talk) =>
        talk.useCharacterItems ? talk.charItems.Select(entry => entry.items) : [talk.items];

    public void Add(MailMessage mail)
    {
        Fact read = Fact.Of(FactKind.Mail, mail.uid);
        bool followsMissions = mail.triggerType == MailMessage.TriggerType.Mission;
        // The required mission and the additional ones must all be done: 5 with [7, 9] gives three
        // needs. Mail with another trigger, such as a count of figures, gets no needs and so
        // counts as reachable from the start.
        Add(read, mail, followsMissions ? [.. mail.additionalMissionUIDsRequired.Prepend(mail.missionUIDRequired).Select(Fact.Done)] : []);
        if (mail.missionUID >= 0) Add(Fact.Given(mail.missionUID), mail, [read]);
    }

    public void Add(NewsFlash flash)
    {
        // The flag decides whether the flash waits for its mission to be given or to be done.
        Fact mission = flash.activateWithMission ? Fact.Given(flash.missionUIDRequired) : Fact.Done(flash.missionUIDRequired);
        // A negative UID means that no earlier flash is needed.
        Fact[] needs = flash.newsFlashUIDRequired < 0 ? [mission] : [mission, Fact.Of(FactKind.News, flash.newsFlashUIDRequired)];
        Add(Fact.Of(FactKind.News, flash.uid), flash, needs, flash.repeatable ? null : OneOffFlash);
    }

    /// <summary>
    /// Completing a mission needs it to be given first, so that fact is added to the caller's
    /// needs. A negative UID adds nothing.
    /// </summary>
    void AddCompletion(int mission, object author, Fact[] needs, string? missable = null)
    {
        if (mission >= 0) Add(Fact.Done(mission), author, [Fact.Given(mission), .. needs], missable);
    }

    /// <summary>
    /// Adds the message with the tournament's name, which tournament missions and states wait for,
    /// and the talks before, between and after the rounds. All share the needs of whatever opens
    /// the tournament.
    /// </summary>
    void AddTournament(TournamentDefinition? tournament, object author, Fact[] needs, string? missable = null)
    {
        if (tournament is null) return;
        Add(Fact.Message(tournament.tournamentName), author, needs, missable);
        IEnumerable<Conversation?> between = tournament.rounds.Select(round => round.preBattleConversation);
        foreach (Conversation? talk in (Conversation?[])[tournament.preConversation, .. between, tournament.postConversation])
            if (talk is not null) Add(Fact.Talk(talk), author, needs, missable);
    }

    /// <summary>
    /// Shops restock each day, so one item that suits is enough for any number. Stock that the news brings isn't counted on.
    /// </summary>
    void AddShop(int shopUID, ShopInventory? stock, object author, Fact[] needs, string? missable = null)
    {
        // A stock handed in goes before the shop's default inventory. If neither is found, the
        // shop leads to nothing.
        if ((stock ?? GameManager.instance.shopDatabase.GetShopDef(shopUID)?.defaultInventory) is not { } wares) return;
        foreach (ShopFigure item in wares.Items.Where(item => item.toyType == ToyType.Accessory))
            Add(Fact.Of(FactKind.Item, item.accessoryUID), author, needs, missable);
        // Holds this stock against the orders of all missions. Index counts from 0 like the Select
        // in TaskOf, so both sides build the same id: the first order of mission 12 is "1 of
        // mission 12" in each. If the two counted differently, no purchase would find its shop.
        foreach (Mission mission in GameManager.instance.communicatorDatabase.missions)
            foreach ((int order, MissionTypeConfigBuy wanted) in (mission.buyConfigs ?? []).Index())
                if (wares.Items.Any(wanted.IsFilledBy)) Add(Fact.Wares(mission, order), author, needs, missable);
    }

    /// <summary>
    /// Only item rewards matter to the map. The amount isn't looked at, and with no single set, one
    /// way supplies any number.
    /// </summary>
    void AddItems(PlayerReward[]? rewards, object author, Fact[] needs, string? missable = null)
    {
        foreach (PlayerReward reward in rewards ?? [])
            if (reward.type == PlayerRewardType.Item) Add(Fact.Of(FactKind.Item, reward.itemUID), author, needs, missable);
    }
}
