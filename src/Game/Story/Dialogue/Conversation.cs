namespace Figwick.Story;

/// <summary>
/// A talk. Its resource's name is its identity: under it the save remembers that it was played. Talks are written in
/// content/Story; this is what they become.
/// </summary>
public sealed class Conversation : ConversationScript
{
    /// <summary>The hero's entry of <see cref="charItems"/> is played instead of the talk's own items.</summary>
    public bool useCharacterItems { get; set; }
    public bool tintScreen { get; set; } = true;
    /// <summary>As somebody's main talk it starts at the tap, in place of the action menu.</summary>
    public bool triggersImmediately { get; set; }

    // What follows its end.
    public bool triggersBattle { get; set; }
    public bool triggersTournament { get; set; }
    public TournamentDefinition? tournament { get; set; }
    public bool triggersLoadScene { get; set; }
    public string? sceneName { get; set; }
    public string? pathNodeName { get; set; }

    /// <summary>Who stands there at the start is said by the script's own fields, not by the first lines.</summary>
    public bool assignInitialFaces { get; set; }

    /// <summary>The mission that it gives; below 0 for none.</summary>
    public int missionUID { get; set; } = -1;
    /// <summary>The mission that its end completes; below 0 for none.</summary>
    public int completesMissionUID { get; set; } = -1;
    public string achievementId { get; set; } = "";
    public bool hideLeftCharacter { get; set; }
    public bool hideRightCharacter { get; set; }

    public List<CharacterConversation> charItems { get; set; } = [];

    public CharacterConversation? GetCharacterConversation(CityCharacterType characterType) =>
        charItems.Find(entry => entry.characterType == characterType);

    /// <summary>What is played for that hero; nothing when no line of the talk is meant for the hero.</summary>
    public List<ConversationItem> ItemsFor(CityCharacterType hero) =>
        useCharacterItems ? GetCharacterConversation(hero)?.items ?? [] : items;

    /// <summary>The talk as one of the heroes has it.</summary>
    public sealed class CharacterConversation : ConversationScript
    {
        public CharacterConversation() { }

        public CharacterConversation(CityCharacterType characterType) => this.characterType = characterType;

        public CityCharacterType characterType { get; set; }
    }
}
