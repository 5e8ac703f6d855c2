/*
 * Decides who stands left and right when a talk opens, and changes or reveals them for later
 * lines. AssignInitialSprites chooses between the default pair, the first speakers found in the
 * lines, and the faces authored in the script. Each slot's character field is the shared state:
 * the opening sets it, and IsNewSpeaker compares the next line with it to tell whether
 * SwitchCharacters is called for.
 */
namespace Figwick.Story;

// Who stands on which side.
public sealed partial class DialogueTree
{
    public DialogueCharacter leftCharacter, rightCharacter;

    static CharacterName Hero => CityCharacter.DovrelType;

    /// <summary>
    /// None when the talk belongs to no NPC, as after BringInCharacters, which clears the entity.
    /// </summary>
    CharacterName NpcCharacter => npcDefinition?.characterType ?? CharacterName.None;

    void AssignInitialSprites(Conversation? talk)
    {
        if (talk is null)
        {
            leftCharacter.Show(Hero);
            rightCharacter.Show(NpcCharacter);
            // Without a definition, or with one that has no look, the right side is switched off
            // after Show.
            rightCharacter.Object.SetActive(npcDefinition?.look is not null);
        }
        else if (!talk.assignInitialFaces) ShowFirstSpeakers(talk);
        else if (!talk.useCharacterItems) ShowAsAuthored(talk);
        else if (talk.GetCharacterConversation(CityCharacter.characterType) is { } ofHero) ShowAsAuthored(ofHero);
    }

    void ShowAsAuthored(ConversationScript start)
    {
        Assign(leftCharacter, start.initialLeftCharacter, start.initialLeftFaceSpriteName);
        Assign(rightCharacter, start.initialRightCharacter, start.initialRightFaceSpriteName);

        static void Assign(DialogueCharacter slot, CharacterName character, string? face)
        {
            // None is only noted; the slot's picture and visibility stay as they were.
            if (character == CharacterName.None) slot.character = character;
            else slot.Show(character, face);
        }
    }

    void ShowFirstSpeakers(Conversation talk)
    {
        List<ConversationItem> lines =
            talk.ItemsFor(CityCharacter.characterType).FindAll(item => item.type == ConversationItemType.Dialogue);
        ConversationItem? left = lines.Find(line => line.position == AvatarPosition.Left);
        ConversationItem? right = lines.Find(line => line.position == AvatarPosition.Right);
        CharacterName leftSpeaker = left?.character ?? CharacterName.None;
        // A wildcard on the right stands for whichever NPC the screen was opened with.
        CharacterName rightSpeaker = right is { isWildcard: true } ? NpcCharacter : right?.character ?? CharacterName.None;
        Assign(leftCharacter, leftSpeaker, left, talk.hideLeftCharacter, rightSpeaker);
        Assign(rightCharacter, rightSpeaker, right, talk.hideRightCharacter, leftSpeaker);

        // On a side that says nothing the hero listens, unless the hero is the one who speaks.
        static void Assign(DialogueCharacter slot, CharacterName speaker, ConversationItem? line, bool isHidden, CharacterName opposite)
        {
            // Set before the branches, so that a hidden side also has a speaker for IsNewSpeaker
            // to compare.
            slot.character = speaker;
            // If only the hero speaks, the silent side is hidden; if only an NPC speaks, the hero
            // appears opposite.
            if (isHidden || line is null && opposite == Hero) slot.Object.SetActive(false);
            else if (line is null) slot.Show(Hero);
            else slot.Show(speaker, line.isWildcard ? null : line.faceSpriteName);
        }
    }

    /// <summary>Whether the person on that side has to make room for another one before the line.</summary>
    bool IsNewSpeaker(DialogueCharacter slot, ConversationItem line) =>
        !line.isWildcard && line.character != slot.character && !(slot == rightCharacter && slot.character == default);

    IEnumerator<Wait> SwitchCharacters(DialogueCharacter slot, ConversationItem line)
    {
        yield return slot.SlideOut(Ease.OutSine);
        // Between the two slides, so that the picture changes while the slot is out.
        slot.Show(line.character, line.faceSpriteName);
        yield return slot.SlideIn();
    }

    void ShowSpeaker(DialogueCharacter slot, ConversationItem line)
    {
        // Read before the slot is activated below: a side that this very line brings in is not
        // made huge.
        bool wasShown = slot.Object.IsActive;
        if (!line.isWildcard)
        {
            slot.Dress(line.character, line.faceSpriteName);
            slot.isHuge = wasShown && line.isPrismCreature;
        }
        // Needs a current conversation. Its hide flag only prevents showing; it does not switch
        // off a visible side.
        bool staysHidden = slot == leftCharacter ? conversation!.hideLeftCharacter : conversation!.hideRightCharacter;
        if (!staysHidden) slot.Object.SetActive(true);
    }
}
