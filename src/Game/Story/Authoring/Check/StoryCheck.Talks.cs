/*
 * Checks what a talk refers to, the order of its items, and each item by itself. CheckTalk looks
 * at the talk as a whole, then hands each of its lists to CheckOrder and each item to CheckItem,
 * which passes spoken lines on to CheckSpeaker. CheckVoices stands apart: it goes through the
 * people in the database instead of a talk.
 */
namespace Figwick.Story;

// What a talk may hold.
public sealed partial class StoryCheck
{
    void CheckTalk(Conversation talk)
    {
        // With items for each hero, none of the heroes may be left without a version of the talk.
        if (talk.useCharacterItems)
            foreach (CityCharacterType hero in Enum.GetValues<CityCharacterType>())
                Demand(talk.GetCharacterConversation(hero) is not null, talk, $"this talk has nothing for the hero {hero}");
        DemandMission(talk.missionUID, talk);
        DemandMission(talk.completesMissionUID, talk);
        Demand(talk.achievementId == "" || GameManager.instance.achievementsDatabase.AchievementDataForId(talk.achievementId) is not null,
            talk, $"there is no achievement \"{talk.achievementId}\"");
        Demand(StoryMap.ItemsOf(talk).Any(), talk, "this talk is empty");
        if (talk.triggersLoadScene) DemandScene(talk.sceneName, talk.pathNodeName, talk);
        // Each list is checked for itself, so where the talk leads to something, every one of its
        // lists needs its own end.
        foreach (List<ConversationItem> items in StoryMap.ListsOf(talk))
        {
            CheckOrder(talk, items);
            items.ForEach(CheckItem);
        }
    }

    void CheckOrder(Conversation talk, List<ConversationItem> items)
    {
        // The ways in which a finished talk has an effect. A new one must be added here, or a talk
        // without an end would pass in spite of it.
        bool endLeadsOn = talk.missionUID >= 0 || talk.completesMissionUID >= 0
            || talk.triggersBattle || talk.triggersTournament || talk.triggersLoadScene;
        int end = items.FindIndex(item => item.isEnd), bribe = items.FindIndex(item => item.type == ConversationItemType.Bribe);
        Demand(end >= 0 || !endLeadsOn, talk, "what this talk leads to needs an item that is its end");
        // Only the first item past the end is reported: with five items and the end at index 2,
        // that is the one at index 3.
        if (end >= 0 && end < items.Count - 1) _content.Report(items[end + 1], "this comes after the talk's end, and is never played");
        // Must come before the lines below, which use the bribe's index: -1 would throw.
        if (bribe < 0) return;
        const string Why = "a refused bribe goes on like a paid one";
        Demand(!endLeadsOn && talk.achievementId == "", items[bribe], $"this talk's end leads to something, but {Why}");
        // Items before the bribe may give something, since they are played before it can be
        // refused.
        foreach (ConversationItem item in items[(bribe + 1)..]) Demand(!IsGain(item), item, $"this is gained after a bribe, but {Why}");
    }

    /// <summary>
    /// Any event type not named here counts as a gain, so a new harmless one must be added to the
    /// list. An item without an eventConfig is a gain only if it is a reward.
    /// </summary>
    static bool IsGain(ConversationItem item) => item.type == ConversationItemType.Reward
        || item.eventConfig is { type: not (ConversationEventType.None or ConversationEventType.Save or ConversationEventType.PlaySound) };

    void CheckItem(ConversationItem item)
    {
        Demand(item.type != ConversationItemType.ChoiceList, item, "choices are never shown");
        // Compared with true because the result is null for an item without rewards, which must
        // pass.
        Demand(item.rewards?.Any(reward => reward.type is PlayerRewardType.RiddleEgg or PlayerRewardType.Repaint) != true,
            item, "an egg or a repaint gives nothing in a talk: let a mission pay it");
        DemandMission(item.bribeCompletesMissionUid, item);
        if (item.eventConfig is { type: ConversationEventType.ActivateMission } start) DemandMission(start.missionUID, item);
        if (item.eventConfig is { type: ConversationEventType.PlaySound } sound)
            Demand(Resources.Load<AudioClip>(sound.soundPath) is not null, item, $"there is no sound \"{sound.soundPath}\"");
        if (item.eventConfig is { type: ConversationEventType.LoadScene } exit) DemandScene(exit.sceneName, exit.pathNodeName, item);
        if (item.eventConfig is { type: ConversationEventType.EnterShop } visit) DemandShop(visit.shopUID, item);
        // A line that is no wildcard and names no character has no speaker to look up.
        if (item is { type: ConversationItemType.Dialogue } and ({ isWildcard: true } or { character: not CharacterName.None }))
            CheckSpeaker(item);
    }

    void CheckVoices()
    {
        // A person without a voice fails as well as one with a single syllable; two are enough.
        foreach (NPCDefinition person in GameManager.instance.npcDatabase.npcs)
            Demand(person.voice is { syllables.Count: > 1 }, person,
                $"{person.name} needs a voice for talks, one of Data/Voices, with more than one syllable");
    }

    void CheckSpeaker(ConversationItem line)
    {
        // Everybody has faces of the same names. So the listener's face is looked up among the speaker's, and Dovrel's faces stand in for
        // those of whoever the player is talking to.
        if (GameManager.instance.npcDatabase.GetNPCDefByType(line.isWildcard ? CharacterName.Dovrel : line.character) is not { } speaker)
        {
            _content.Report(line, $"there is no person {line.character}");
            return;
        }
        // Returns like the case above, so that a line whose speaker can't be shown gets one
        // report, and not further ones about faces.
        if (speaker.look is null)
        {
            _content.Report(line, $"{speaker.name} has no puppet to be shown in a talk: its prefabPath leads to none");
            return;
        }
        // An empty name asks for no particular face and passes.
        foreach (string? face in (string?[])[line.faceSpriteName, line.otherFaceSpriteName])
            Demand(string.IsNullOrEmpty(face) || speaker.HasFace(face), line,
                $"there is no face \"{face}\", only {string.Join(", ", Puppet.Faces)}");
    }
}
