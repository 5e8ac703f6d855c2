namespace Figwick.Modes;

/// <summary>A ladder of rounds, its looks and its prizes.</summary>
public sealed class TournamentDefinition : Resource
{
    const string CommonRefusal = StoryBook.MainFolder + "CONVO_TOURNYREQ_SIXFIGS";

    /// <summary>Where the tournament is held, with <see cref="district"/>. Its battles are told both.</summary>
    public CityName cityName { get; init; }
    public CityLocation district { get; init; }
    /// <summary>Under this name a victory is remembered, and missions ask for it.</summary>
    [Needed, Key] public string tournamentName { get; init; } = "";
    public string tournamentNameKey { get; init; } = "";

    public Sprite? backgroundSprite { get; init; }
    public Sprite? bannerSprite { get; init; }
    public Sprite? bannerTopperSprite { get; init; }
    /// <summary>The path of the style in which the title stands on the banner.</summary>
    public string bannerTextMaterial { get; init; } = "";
    public Sprite? trophySprite { get; init; }

    /// <summary>What a party that is too small hears. Mostly it is Mr. Tobbin who says so.</summary>
    public Conversation? refusalConversation { get => field ?? Resources.Load<Conversation>(CommonRefusal); init; }
    public Conversation? preConversation { get; init; }
    /// <summary>After the final is won, before the prizes.</summary>
    public Conversation? postConversation { get; init; }
    /// <summary>
    /// Takes the place of <see cref="postConversation"/> for a player who has finished the story. None if that talk still fits then.
    /// </summary>
    public Conversation? postStoryConversation { get; init; }
    /// <summary>Given at every win. Only kind and level count.</summary>
    public List<CharacterRewardData> figureRewards { get; init; } = [];
    /// <summary>From the top of the ladder down: the first is the final, and play begins with the last.</summary>
    public List<TournamentRound> rounds { get; init; } = [];
    /// <summary>Its place in the trophy room.</summary>
    [Key] public int tournamentOrder { get; init; } = -1;
    /// <summary>When its hall is open.</summary>
    public TimeOfDay timeOfDay { get; init; } = TimeOfDay.Both;
    public string achievementReward { get; init; } = "";

    /// <summary>The talk after the final that is true for this player.</summary>
    public Conversation? closingTalk =>
        Player.instance.HasMissionCompleted(Mission.LastOfStory) ? postStoryConversation ?? postConversation : postConversation;
    public int numRounds => rounds.Count;
    /// <summary>What the player reads.</summary>
    public string displayName => tournamentNameKey == "" ? tournamentName : Texts.Get(tournamentNameKey);

    public static IEnumerable<TournamentDefinition> LoadAllInOrder() =>
        Resources.LoadAll<TournamentDefinition>("Data/Tournaments").OrderBy(tournament => tournament.tournamentOrder);
}
