namespace Figwick.Modes;

/// <summary>A ladder of rounds, its looks and its prizes.</summary>
public sealed class TournamentDefinition : Resource
{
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

    public Conversation? preConversation { get; init; }
    /// <summary>After the final is won, before the prizes.</summary>
    public Conversation? postConversation { get; init; }
    /// <summary>Given at every win. Only kind and level count.</summary>
    public List<CharacterRewardData> figureRewards { get; init; } = [];
    /// <summary>From the top of the ladder down: the first is the final, and play begins with the last.</summary>
    public List<TournamentRound> rounds { get; init; } = [];
    /// <summary>Its place in the trophy room.</summary>
    [Key] public int tournamentOrder { get; init; } = -1;
    /// <summary>When its hall is open.</summary>
    public TimeOfDay timeOfDay { get; init; } = TimeOfDay.Both;
    public string achievementReward { get; init; } = "";

    public int numRounds => rounds.Count;
    /// <summary>What the player reads.</summary>
    public string displayName => tournamentNameKey == "" ? tournamentName : Texts.Get(tournamentNameKey);

    /// <summary>What a party that is too small reads.</summary>
    public static Conversation? Refusal => Resources.Load<Conversation>(StoryBook.MainFolder + "CONVO_TOURNYREQ_SIXFIGS");

    public static IEnumerable<TournamentDefinition> LoadAllInOrder() =>
        Resources.LoadAll<TournamentDefinition>("Data/Tournaments").OrderBy(tournament => tournament.tournamentOrder);
}
