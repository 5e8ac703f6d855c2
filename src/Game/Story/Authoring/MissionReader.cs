/*
 * Fills one Mission from its heading and the lines below it. The constructor takes the type, city
 * and title from the heading; Read then handles one line at a time and leaves verbs about the task
 * to ReadTask. Finish settles what depends on several lines: picture or words, who may join a
 * battle, when the closing talk plays, and the icon. StoryBook constructs the readers for all
 * headings first, then calls Read for each line and Finish once.
 */
using System.Globalization;

namespace Figwick.Story;

/// <summary>Reads a mission: its words, where its hint points, what it pays and what follows it.</summary>
sealed partial class MissionReader : RecordReader
{
    const string Sheet = "MISSIONS", Icons = "gui_communicator_missions_icon_";

    readonly Mission _mission;
    readonly ContentPlace _place;
    /// <summary>
    /// Kept until Finish, because whether pictures will do depends on the task and opponent, which
    /// may stand on later lines.
    /// </summary>
    StoryLine? _pictured;

    /// <summary>
    /// Runs while other records may not exist yet, so it must not look up missions or talks by
    /// name. Such lookups belong in Read.
    /// </summary>
    public MissionReader(StoryBook book, Mission mission, StoryLine heading) : base(book)
    {
        // Must be set before the title is added, since Key takes the uid from it.
        _mission = mission;
        _place = heading.place;
        mission.type = heading.verb == "story" ? MissionType.Story : MissionType.Side;
        // The story goes on by itself. A side mission's reward waits in the list.
        mission.autoCollect = mission.type == MissionType.Story;
        mission.missionLocationCity = CityOf(heading);
        // Words are the default; Finish turns this off if a "pictured" line is present and
        // pictures can show the task.
        mission.descriptionOverrides = true;
        LocalizedString title = book.AddText(heading, Sheet, Key("TITLE"));
        mission.title = title.text;
        mission.titleKey = title.key;
    }

    /// <summary>
    /// Texts are stored by sheet and key, so each text of a mission needs its own suffix; a
    /// repeated one would replace the earlier text.
    /// </summary>
    string Key(string what) => $"MISSION_{_mission.uid}_{what}";

    public override void Read(StoryLine line)
    {
        switch (line.verb)
        {
            case "line":
                LocalizedString words = book.AddText(line, Sheet, Key("LINE"));
                _mission.description = words.text;
                _mission.descriptionKey = words.key;
                break;
            case "pictured":
                _pictured = line;
                if (line.text is not null) _mission.shortTypeNameKey = book.AddText(line, "MENUS", Key("SHORT")).key;
                break;
            case "city": _mission.missionLocationCity = line.Choice<CityName>(); break;
            case "hint": ReadHint(line); break;
            // Rewards converts the whole list before the first Pay, so a misspelled thing throws
            // before anything is paid.
            case "pays": Array.ForEach(Rewards(line), Pay); break;
            case "auto": _mission.autoCollect = true; break;
            case "quiet": _mission.skipMissionBanner = true; break;
            case "closing": _mission.completionConvo = book.Talk(line.Word("a talk")); break;
            case "animation": _mission.completionAnimation = line.Word("the name of an event"); break;
            case "next": _mission.activatesMission = MissionUID(line); break;
            case "last": book.endings.Add(_mission); break;
            default: ReadTask(line); break;
        }
    }

    /// <summary>
    /// Relies on all lines having been read: "auto" may follow "closing", and a task may follow
    /// "pictured".
    /// </summary>
    public override void Finish()
    {
        if (_task is null) _place.Report("this mission asks for nothing");
        if (_pictured is not null)
        {
            _mission.descriptionOverrides = !HasPicture(_pictured.text);
            if (_mission.descriptionOverrides)
                _pictured.place.Report(
                    "pictures show one named opponent, with a text, or up to five figures or classes; never a delivery");
        }
        LetOthersJoin();
        // True only if both hold: a story mission with a closing talk qualifies, a side mission
        // does so only with an "auto" line.
        _mission.playCompletionConvoEnteringCity = _mission is { autoCollect: true, completionConvo: not null };
        // The type goes before the task: a story mission that asks for a battle still gets
        // "mainmission". Side missions without an icon of their own share "find".
        _mission.iconSpriteName = Icons + (_mission.type == MissionType.Story ? "mainmission" : _task switch
        {
            MissionSideType.Battle => "battle",
            MissionSideType.Buy => "shop",
            _ => "find",
        });
    }

    // The type is set last, so that a line with a mistake makes no hint.
    void ReadHint(StoryLine line)
    {
        // The four keywords are tried first; anything else is read as the name of a person.
        if (line.Has("at"))
        {
            _mission.missionLocation = Place(line.Rest());
            _mission.missionHintType = MissionHintType.Position;
        }
        else if (line.Has("talk"))
        {
            _mission.missionHintConvo = book.Talk(line.Word("a talk"));
            _mission.missionHintType = MissionHintType.Conversation;
        }
        else if (line.Has("shop"))
        {
            _mission.missionLocationShop = ShopUID(line);
            _mission.missionHintType = MissionHintType.Shop;
        }
        else if (line.Has("tournament"))
        {
            _mission.missionTournamentLocation = Tournament(line);
            _mission.missionHintType = MissionHintType.Tournament;
        }
        else
        {
            _mission.missionHintNPC = ContentNames.Person(line.Word("a person")).guid;
            _mission.missionHintType = MissionHintType.NPC;
        }
    }

    /// <summary>
    /// Text without an opening bracket passes through as a name. "(1,2.5,-3)" is checked and
    /// returned unchanged; "(1,2)" throws. The invariant culture keeps the decimal point valid
    /// whatever the machine's language.
    /// </summary>
    static string Place(string written)
    {
        if (!written.StartsWith('(')) return written;
        bool isPoint = written.EndsWith(')') && written[1..^1].Split(',') is { Length: 3 } numbers
            && numbers.All(number => float.TryParse(number, CultureInfo.InvariantCulture, out _));
        return isPoint ? written : throw new FormatException("a point is written as (x,y,z)");
    }

    void Pay(PlayerReward reward)
    {
        switch (reward.type)
        {
            // Has to come before the other currency cases. Amounts are at least one, so a sum
            // above zero means that money was already paid: 50 coins followed by 2 tokens throws.
            case PlayerRewardType.Currency when _mission.coinReward + _mission.rainbowCoinReward > 0:
                throw new FormatException("a mission pays coins or tokens, once");
            case PlayerRewardType.Currency when reward.currencyType == CurrencyType.Coins: _mission.coinReward = reward.amount; break;
            case PlayerRewardType.Currency: _mission.rainbowCoinReward = reward.amount; break;
            case PlayerRewardType.Figure: _mission.characterRewards.Add(reward.figure!); break;
            case PlayerRewardType.RiddleEgg when _mission.riddleEggReward is null: _mission.riddleEggReward = reward; break;
            case PlayerRewardType.Repaint when _mission.repaintReward is null: _mission.repaintReward = reward; break;
            // TryPayItem stores the uid while the guard is evaluated. If it returns false, the
            // reward falls through to the error below.
            case PlayerRewardType.Item when reward.amount == 1 && TryPayItem(reward.itemUID): break;
            default: throw new FormatException("a mission pays at most one chip, accessory, quest item, repaint and colour of egg");
        }
    }

    bool TryPayItem(int uid)
    {
        // A negative field means that nothing is paid yet, so a second chip fails its guard and
        // ends in false, as does any item of another type.
        switch (GameManager.instance.itemDatabase.GetItem(uid))
        {
            case ModChipDefinition when _mission.modChipReward < 0: _mission.modChipReward = uid; return true;
            case AccessoryItemDefinition when _mission.accessoryReward < 0: _mission.accessoryReward = uid; return true;
            case QuestItemDefinition when _mission.questItemReward < 0: _mission.questItemReward = uid; return true;
            default: return false;
        }
    }
}
