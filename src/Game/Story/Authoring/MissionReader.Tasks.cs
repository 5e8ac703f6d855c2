/*
 * Turns the lines that say what a mission wants into the task fields of the Mission. Read hands
 * every verb it doesn't know to ReadTask, which fills one field itself or passes the line to a
 * helper for battles, purchases, hunts, mail or party rules. Helpers that set a task go through
 * Ask, which allows one kind of task per mission and adds up the amount; party, refusal, against,
 * answers and for only add details and leave the task alone. HasPicture and LetOthersJoin look at
 * the collected result, so Finish calls them after the last line.
 */
using FigureConfig = Figwick.Story.MissionTypeConfigBuy.FigureConfig;
using TargetType = Figwick.Story.MissionTypeConfigBattle.TargetType;

namespace Figwick.Story;

// What a mission asks of the player.
sealed partial class MissionReader
{
    /// <summary>
    /// Condition refuses a larger count than this, and LetOthersJoin takes a condition that reaches
    /// it as one for the whole team.
    /// </summary>
    const int TeamSize = 3;

    /// <summary>Tasks that are a count and, perhaps, the message that advances it.</summary>
    static readonly Dictionary<string, MissionSideType> _counted = new()
    {
        ["tell"] = MissionSideType.TellCharacter,
        ["investigate"] = MissionSideType.Investigate,
        ["reach"] = MissionSideType.TravelTo,
        ["deliver"] = MissionSideType.Deliver,
        ["gather"] = MissionSideType.Find,
        ["unlock"] = MissionSideType.UnlockCity,
        ["read"] = MissionSideType.ViewFigureWiki,
        ["dailies"] = MissionSideType.DailyMissionCount,
    };

    /// <summary>
    /// Null until Ask has run once. Finish reports a mission where it is still null, and Ask uses
    /// it to notice a second, different task.
    /// </summary>
    MissionSideType? _task;

    /// <summary>
    /// Whether pictures can show the task. They can't tell levels, tags, rarities, chips and deliveries, and several of them leave no room
    /// for a text.
    /// </summary>
    bool HasPicture(string? text) => !_mission.EndsWithDelivery() && _task switch
    {
        MissionSideType.Battle => text is not null && _mission.Opponent() is not null,
        MissionSideType.Buy => text is null && _mission.buyConfigs is { Length: <= FigureGrids.Most } wanted
            && (wanted.All(one => IsOne(FigureConfig.Type.Name, one)) || wanted.All(one => IsOne(FigureConfig.Type.Class, one))),
        _ => _task == MissionSideType.Collect && text is null && _mission.collectUIDS.Count <= FigureGrids.Most,
    };

    /// <summary>
    /// The list pattern [_] matches exactly one uid, so "figure A or B", which stores two, fails
    /// here, and so does a missing list. Chips fail on toyType.
    /// </summary>
    static bool IsOne(FigureConfig.Type kind, MissionTypeConfigBuy purchase) =>
        purchase is { toyType: ToyType.Figure, figureConfig: { validUids: [_] } wanted } && wanted.type == kind;

    /// <summary>
    /// Count, Word, Has and Rest take their parts from the same line in turn, so the order of the
    /// calls in each case is the order in which the words are written.
    /// </summary>
    void ReadTask(StoryLine line)
    {
        switch (line.verb)
        {
            case "beat" or "win" or "use": AddBattle(line); break;
            // The array is null before the first such line, hence the empty fallback; each further
            // line adds one more condition instead of replacing the last.
            case "party": _mission.battleConditions = [.. _mission.battleConditions ?? [], Condition(line)]; break;
            case "refusal": _mission.battleConditionFailConvo = book.Talk(line.Word("a talk")); break;
            case "against": AddOpponentFigure(line); break;
            case "find":
                Ask(MissionSideType.Find, line.Count());
                _mission.itemToCollectUID = ContentNames.Item(line.Rest()).uid;
                break;
            case "ask": ReadHunt(line); break;
            // Unlike "refusal", this keeps the paths of the talks and not the talks. TalkPath
            // tries the main folder first and throws if neither folder has the name.
            case "answers": _mission.scavengerHuntConvoPaths = Array.ConvertAll(line.List("talks"), book.TalkPath); break;
            case "receive" or "send": ReadMailbox(line); break;
            // MissionUID can resolve missions from further down or from other files, because
            // StoryBook creates all records before it has any lines read.
            case "finish": AskForAll(MissionSideType.MissionChecklist, line.List("missions").Select(MissionUID)); break;
            case "collect": AskForAll(MissionSideType.Collect, line.List("figures").Select(FigureUID)); break;
            case "buy": AddPurchase(line); break;
            case "for": _mission.deliveryNPC = ContentNames.Person(line.Word("a person")).guid; break;
            case "tournament":
                Ask(MissionSideType.Tournament, 1);
                _mission.tournamentDef = Tournament(line);
                break;
            // Comes after the named cases and catches the plain counted verbs through the table.
            // What follows the count is kept whole as the message, not looked up.
            case var verb when _counted.TryGetValue(verb, out MissionSideType task):
                Ask(task, line.Count());
                _mission.targetMsg = line.Rest();
                break;
            default:
                // The suggestions include verbs that Read handles, such as "line" and "hint",
                // because a verb that reaches this point has already passed through both switches.
                throw line.Unknown("a mission",
                    [.. _counted.Keys, "line", "hint", "pays", "closing", "next", "beat",
                        "party", "refusal", "find", "answers", "receive", "finish"]);
        }
    }

    /// <summary>
    /// Claims the mission for one kind of task. Battles and purchases may be asked for repeatedly:
    /// two "beat" lines with counts 1 and 2 leave amountNeeded at 3. A second line of another kind,
    /// or a second "find", throws before anything changes.
    /// </summary>
    void Ask(MissionSideType task, int amount)
    {
        bool addsUp = _task == task && task is MissionSideType.Battle or MissionSideType.Buy;
        if (_task is not null && !addsUp) throw new FormatException("this mission asks for something else already");
        _task = _mission.sideType = task;
        _mission.amountNeeded += amount;
    }

    void AskForAll(MissionSideType task, IEnumerable<int> uids)
    {
        // The sequence is lazy, so the names are looked up here. A name that throws does so before
        // Ask claims the task, and the amount is then the number of uids listed.
        _mission.collectUIDS = [.. uids];
        Ask(task, _mission.collectUIDS.Count);
    }

    /// <summary>
    /// Adds one battle goal. The verb and the next word choose the target: "beat" takes a tag or a
    /// person, "win" any victory or one against players, "use" one of three things.
    /// </summary>
    void AddBattle(StoryLine line)
    {
        var config = new MissionTypeConfigBattle { count = line.Count() };
        Ask(MissionSideType.Battle, config.count);
        if (line.verb == "beat" && line.Has("tagged"))
        {
            config.targetType = TargetType.DefeatNPCTag;
            config.npcTag = Tag(line.Rest());
        }
        else if (line.verb == "beat") config.npcGuid = ContentNames.Person(line.Word("a person")).guid;
        else if (line.verb == "win") config.targetType = line.Has("versus") ? TargetType.WinPVPBattle : TargetType.BeVictorious;
        else if (line.Has("tofu")) config.targetType = TargetType.UseTofu;
        else if (line.Has("accessories")) config.targetType = TargetType.UseAccessory;
        else if (line.Has("batteries")) config.targetType = TargetType.CollectBatteries;
        else throw new FormatException("what can be used is tofu, accessories or batteries");
        _mission.battleConfigs = [.. _mission.battleConfigs ?? [], config];
    }

    static BattleCondition Condition(StoryLine line)
    {
        // Both comparisons are AtLeast: a count of 2 with level 5 stores intValue1 = 2 and
        // intValue2 = 5, so both numbers are lower bounds.
        var condition =
            new BattleCondition { intValue1 = line.Count(), comparison1 = Comparison.AtLeast, comparison2 = Comparison.AtLeast };
        if (condition.intValue1 > TeamSize) throw new FormatException($"no more than {TeamSize} figures go into a battle");
        condition.conditionType = line.Word("what the party must have") switch
        {
            "figure" => BattleCondition.ConditionType.FigureName,
            "tagged" => BattleCondition.ConditionType.FigureTags,
            "level" => BattleCondition.ConditionType.FigureLevel,
            "shiny" => BattleCondition.ConditionType.FigureShinyRank,
            "class" => BattleCondition.ConditionType.FigureClass,
            "repainted" => BattleCondition.ConditionType.FigureRepainted,
            "accessory" => BattleCondition.ConditionType.Accessory,
            "strong" => BattleCondition.ConditionType.TeamSize,
            var other =>
                throw new FormatException($"\"{other}\" is none of figure, tagged, level, shiny, class, repainted, accessory, strong"),
        };
        // Reads the operand that belongs to the kind. "repainted" and "strong" have no case
        // because the count already says everything about them.
        switch (condition.conditionType)
        {
            case BattleCondition.ConditionType.FigureName: condition.intValue2 = FigureUID(line.Rest()); break;
            case BattleCondition.ConditionType.FigureTags: condition.stringValue1 = Tag(line.Rest()); break;
            case BattleCondition.ConditionType.FigureLevel or BattleCondition.ConditionType.FigureShinyRank:
                condition.intValue2 = line.Number();
                break;
            case BattleCondition.ConditionType.FigureClass: condition.intValue2 = (int)line.Choice<CharacterClass>(); break;
            case BattleCondition.ConditionType.Accessory:
                condition.intValue1 = ContentNames.Item<AccessoryItemDefinition>("accessory", line.Rest()).uid;
                break;
        }
        return condition;
    }

    /// <summary>
    /// A figure may fight if it meets one of the conditions. Unless they ask for a whole team, this adds a condition that every figure
    /// meets, so that others can fight beside the one that is asked for.
    /// </summary>
    void LetOthersJoin()
    {
        // Needs the full list, so it runs from Finish: a condition read later could still ask for
        // the whole team. With no conditions it leaves null. A single condition with count 1
        // becomes two, while one with count 3 stays alone.
        if (_mission.battleConditions is not { } wanted || wanted.Any(condition => condition.intValue1 >= TeamSize)) return;
        var anybody = new BattleCondition
        {
            conditionType = BattleCondition.ConditionType.TeamSize, comparison1 = Comparison.AtLeast, intValue1 = 1,
        };
        _mission.battleConditions = [.. wanted, anybody];
    }

    void AddOpponentFigure(StoryLine line)
    {
        // The name may have several words and a level, so it is read up to "stats" and not as one
        // word.
        CharacterRewardData kind = Figure(line.Rest(until: "stats"));
        if (!line.Has("stats")) throw new FormatException("after the figure come \"stats\" and its hit points, attack, luck and dodge");
        // Initializers run from top to bottom, so the four numbers are taken from the line in this
        // order. Moving a property would swap the values without an error.
        var figure = new TournamentRoundFigureData
        {
            characterUID = kind.characterUID,
            level = kind.characterLvl,
            hitPoints = line.Number(),
            attack = line.Number(),
            luck = line.Number(),
            dodge = line.Number(),
        };
        _mission.useFigureOverrides = true;
        _mission.figureOverrides = [.. _mission.figureOverrides ?? [], figure];
    }

    void ReadHunt(StoryLine line)
    {
        Ask(MissionSideType.NPCScavengerHunt, line.Count());
        // The rest of the line is the label of the button. For a mission with uid 12 its key is
        // MISSION_12_BUTTON.
        _mission.scavengerHuntButtonLabel = book.AddText(line, "MENUS", Key("BUTTON"));
        _mission.scavengerHuntButtonSpriteName = "";
        _mission.scavengerHuntButtonLabelOutlineColor = TextStyle.Default.OutlineColor;
    }

    void ReadMailbox(StoryLine line)
    {
        Ask(MissionSideType.Mailbox, 1);
        // Receiving needs no more than a default config. Sending reads the parcel first, then
        // takes both texts from the same words: with "Hello | Thanks", part 0 is the header and
        // part 1 the body, and AddText throws unless there are exactly two halves.
        _mission.mailboxConfig = line.verb == "receive" ? new() : new()
        {
            deliveryType = MissionTypeConfigMailbox.DeliveryType.Send,
            deliveries = Parcel(line),
            sendHeader = book.AddText(line, "MENUS", Key("HEADER"), part: 0),
            sendBody = book.AddText(line, "MENUS", Key("BODY"), part: 1),
        };
    }

    static PlayerReward[] Parcel(StoryLine line)
    {
        // Uses the same notation as mission rewards, then refuses the kinds that can't be sent,
        // such as figures, eggs and repaints.
        PlayerReward[] things = Rewards(line);
        return things.All(thing => thing.type is PlayerRewardType.Currency or PlayerRewardType.Item) ? things
            : throw new FormatException("only money and items can be sent");
    }

    void AddPurchase(StoryLine line)
    {
        // figureConfig starts as an empty object so that it isn't null for chips; only a purchase
        // of figures replaces it.
        var config = new MissionTypeConfigBuy { count = line.Count(), mintInBox = !line.Has("unboxed"), figureConfig = new() };
        Ask(MissionSideType.Buy, config.count);
        // "chips" accepts any chip. "chip" names one, whose uid goes into intValue1 with
        // boolValue1 set.
        if (line.Has("chips")) config.toyType = ToyType.ModChip;
        else if (line.Has("chip"))
        {
            config.toyType = ToyType.ModChip;
            config.boolValue1 = true;
            config.intValue1 = ContentNames.Item<ModChipDefinition>("chip", line.Rest()).uid;
        }
        else config.figureConfig = WantedFigures(line);
        _mission.buyConfigs = [.. _mission.buyConfigs ?? [], config];
    }

    /// <summary>
    /// Names, classes and rarities all end up as numbers in validUids, so type is what tells how to
    /// read them. Only "figure" takes alternatives: "A or B" gives two uids, and either will do.
    /// </summary>
    static FigureConfig WantedFigures(StoryLine line) => line.Word("what to buy") switch
    {
        "figure" => new() { type = FigureConfig.Type.Name, validUids = [.. line.Rest().Split(" or ").Select(FigureUID)] },
        "class" => new() { type = FigureConfig.Type.Class, validUids = [(int)line.Choice<CharacterClass>()] },
        "rarity" => new() { type = FigureConfig.Type.Rarity, validUids = [(int)line.Choice<CharacterRarity>()] },
        "tagged" => new() { type = FigureConfig.Type.Tag, validTags = Array.ConvertAll(line.List("tags"), Tag) },
        "level" => new() { type = FigureConfig.Type.Level, intValue1 = line.Number(), comparison1 = Comparison.AtLeast },
        var other => throw new FormatException($"\"{other}\" is none of figure, class, rarity, tagged, level, chip, chips"),
    };
}
