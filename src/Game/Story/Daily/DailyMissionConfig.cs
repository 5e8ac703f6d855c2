namespace Figwick.Story;

/// <summary>What the mission of a day is drawn from.</summary>
public sealed class DailyMissionConfig : Resource
{
    /// <summary>Draws another mission each time, instead of one for each date.</summary>
    public bool totallyRandom { get; init; }
    /// <summary>Draws the mission of a later day.</summary>
    public int debugDaysOffset { get; init; }

    public List<string> maravelNPCs { get; init; } = [];
    public List<string> duskeronNPCs { get; init; } = [];
    public List<string> solandriaNPCs { get; init; } = [];
    [TagName] public List<string> validFigTags { get; init; } = [];
    [TagName] public List<string> validNPCTags { get; init; } = [];
    /// <summary>Kinds of figures that are neither asked for nor fought against.</summary>
    [NameOf(Named.Figure)] public List<int> excludeCharacterUids { get; init; } = [];
    public List<DailyMissionSetup> dailyMissionTypeSetup { get; init; } = [];

    public DailyMissionSetup? GetRandomSetupByType(DailyMissionType type) =>
        dailyMissionTypeSetup.FindAll(setup => setup.type == type).GetRandomItem();

    public DailyMissionSetup? GetDailySetupForDifficulty(DailyMissionType type, int difficulty)
    {
        if (type == DailyMissionType.Shopping) difficulty = Math.Min(difficulty, 2);
        Log.Info($"Get Daily Setup for Difficulty: {type}, diff: {difficulty}");
        return dailyMissionTypeSetup.Find(setup => setup.type == type && setup.difficultyLevel == difficulty);
    }

    /// <summary>Those who live in cities that the player has visited: a day is too short to find the way to another one.</summary>
    public List<string> GetAllValidNPCs() => [.. Enum.GetValues<CityName>().Where(CityNames.IsVisited).SelectMany(GetValidNPCsForCity)];

    public List<string> GetValidNPCsForCity(CityName city) => city switch
    {
        CityName.Maravel => maravelNPCs,
        CityName.Duskeron => duskeronNPCs,
        CityName.Solandria => solandriaNPCs,
        _ => [],
    };

    /// <summary>Where somebody lives whom the missions ask for.</summary>
    public CityName CityOf(string guid) =>
        Enum.GetValues<CityName>().First(city => city == CityName.Any || GetValidNPCsForCity(city).Contains(guid));

    public bool IsEligible(CharacterDefinition kind) =>
        kind is { isActive: true, canUseInBattle: true } && !excludeCharacterUids.Contains(kind.uid);
}

/// <summary>One way of making a kind of daily mission.</summary>
public sealed class DailyMissionSetup
{
    public DailyMissionType type { get; init; }
    /// <summary>Shown as one to three stars.</summary>
    public int difficultyLevel { get; init; }
    /// <summary>How many people to beat, or figures to buy.</summary>
    public RangedInt rangedIntValue1 { get; init; }
    /// <summary>Currency, one chip and figures; a mission can hold nothing else.</summary>
    public PlayerReward[] rewards { get; init; } = [];
    /// <summary>For the opponent's figures in a duel.</summary>
    public CharacterRollOptions characterRollOptions { get; init; } = new();

    public sealed class CharacterRollOptions
    {
        public RangedInt level { get; init; }
        public RangedInt shinyRank { get; init; }
    }
}
