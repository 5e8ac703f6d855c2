namespace Figwick.Story;

/// <summary>
/// Reads a talk, which is written like a play. Who stands on which side, the keys of the texts and the end aren't written down: they follow
/// from the lines.
/// </summary>
/// <param name="key">The beginning of its texts' keys, as another folder may have a talk of the same name.</param>
sealed class TalkReader(StoryBook book, Conversation talk, string key) : RecordReader(book)
{
    /// <summary>The speaker who is whichever hero the player chose, and the one who is whoever the player is talking to.</summary>
    const string Hero = "Hero", Them = "Them";

    readonly List<(ConversationItem Item, StoryLine Line)> _items = [];

    string NextKey => $"{key}_{_items.Count + 1}";

    public override void Read(StoryLine line)
    {
        ConversationItem? item = ItemOf(line);
        if (item is not null) _items.Add((item, line));
        else if (line.heroes != 0) throw new FormatException($"\"{line.verb}\" holds for the whole talk, whoever the hero is");
        else ReadSetting(line);
    }

    /// <summary>None for a line that is no step of the talk.</summary>
    ConversationItem? ItemOf(StoryLine line)
    {
        if (char.IsUpper(line.verb[0])) return Speech(line);
        if (line.verb == "reward") return new(ConversationItemType.Reward) { rewards = Rewards(line) };
        if (line.verb == "bribe") return Bribe(line);
        if (line.verb == "unbox") return new(ConversationItemType.Unboxing) { boxedFigure = Figure(line.Rest()) };
        return Event(line) is { } config ? new(ConversationItemType.Event) { eventConfig = config } : null;
    }

    public override void Finish()
    {
        talk.useCharacterItems = _items.Exists(one => one.Line.verb == Hero || one.Line.heroes != 0);
        if (!talk.useCharacterItems)
        {
            talk.items = ItemsFor(CityCharacterType.Dovrel);
            return;
        }
        foreach (CityCharacterType hero in Enum.GetValues<CityCharacterType>())
            if (ItemsFor(hero) is { Count: > 0 } items) talk.charItems.Add(new(hero) { items = items });
    }

    List<ConversationItem> ItemsFor(CityCharacterType hero)
    {
        List<ConversationItem> items = [];
        foreach ((ConversationItem shared, StoryLine line) in _items)
        {
            if (line.heroes != 0 && !line.heroes.HasFlag(hero)) continue;
            ConversationItem item = shared.Copy();
            if (line.verb == Hero) item.character = Enum.Parse<CharacterName>(hero.ToString());
            items.Add(item);
            book.written.Add((item, line.place));
        }
        if (items.Count > 0) items[^1].isEnd = true;
        return items;
    }

    ConversationItem Speech(StoryLine line)
    {
        LocalizedString words = book.AddText(line, "DIALOGUE", NextKey);
        bool isLeft = line.Has("left") || line.verb == Hero;
        return new(ConversationItemType.Dialogue)
        {
            isWildcard = line.verb == Them,
            character = line.verb is Hero or Them ? CharacterName.None : ContentNames.Person(line.verb).characterType,
            position = isLeft ? AvatarPosition.Left : AvatarPosition.Right,
            isPrismCreature = line.Has("huge"),
            faceSpriteName = line.isRead ? "neutral" : line.Word("a face"),
            otherFaceSpriteName = line.Has("to") ? line.Word("the listener's face") : null,
            message = words.text,
            key = words.key,
            formatArgs = words.text.Contains("{0}") ? ["[PVP_PLAYER_NAME]"] : null,
        };
    }

    ConversationItem Bribe(StoryLine line)
    {
        if (Rewards(line, until: "completes") is not [{ type: PlayerRewardType.Currency } price])
            throw new FormatException("a bribe is paid in coins or in tokens");
        return new(ConversationItemType.Bribe)
        {
            bribeCurrencyType = price.currencyType,
            bribeAmount = price.amount,
            bribeCompletesMissionUid = line.Has("completes") ? MissionUID(line) : -1,
            bribeHeader = book.AddText(line, "MISSIONS", NextKey + "_HEADER", part: 0),
            bribeMessageBody = book.AddText(line, "MISSIONS", NextKey + "_BODY", part: 1),
        };
    }

    ConversationEventConfig? Event(StoryLine line) => line.verb switch
    {
        "trigger" => new() { type = ConversationEventType.SetTrigger, triggerName = line.Word("a name") },
        "report" => new() { type = ConversationEventType.UpdateMission, targetMessage = line.Word("a message") },
        "start" => new() { type = ConversationEventType.ActivateMission, missionUID = MissionUID(line) },
        "shop" => new() { type = ConversationEventType.EnterShop, shopUID = ShopUID(line) },
        "leave" => new() { type = ConversationEventType.LoadScene, sceneName = line.Word("a scene"), pathNodeName = line.Rest() },
        "save" => new() { type = ConversationEventType.Save },
        "sound" => new() { type = ConversationEventType.PlaySound, soundPath = line.Word("a path"), soundGroup = WXAudioManager.SFX_GROUP },
        _ => null,
    };

    void ReadSetting(StoryLine line)
    {
        switch (line.verb)
        {
            case "gives": talk.missionUID = MissionUID(line); break;
            case "completes": talk.completesMissionUID = MissionUID(line); break;
            case "achievement": talk.achievementId = line.Word("an id"); break;
            case "immediate": talk.triggersImmediately = true; break;
            case "untinted": talk.tintScreen = false; break;
            case "hide" when line.Has("left"): talk.hideLeftCharacter = true; break;
            case "hide" when line.Has("right"): talk.hideRightCharacter = true; break;
            case "then" when line.Has("battle"): talk.triggersBattle = true; break;
            case "then" when line.Has("tournament"):
                talk.triggersTournament = true;
                talk.tournament = Tournament(line);
                break;
            case "then" when line.Has("scene"):
                talk.triggersLoadScene = true;
                talk.sceneName = line.Word("a scene");
                talk.pathNodeName = line.Rest();
                break;
            default:
                throw line.Unknown("a talk", "reward", "unbox", "bribe", "trigger", "report", "start", "gives", "completes",
                    "achievement", "immediate", "hide left", "hide right", "then battle", "then tournament", "then scene");
        }
    }
}
