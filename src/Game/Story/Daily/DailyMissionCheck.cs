namespace Figwick.Story;

/// <summary>Sees that there is a daily mission whatever the dice say, and that it can be done.</summary>
public sealed class DailyMissionCheck : CrossFileCheck
{
    /// <summary>
    /// A mission may ask for a figure that costs up to this many times what the mission pays. The player keeps the figure, after all.
    /// </summary>
    const int MostTimesThePay = 3;

    public override void Check(CheckedContent content)
    {
        ILookup<CityName, NPCDefinition> opponents = CityController.CityScenes.Index()
            .SelectMany(city => FindOpponents(content.Scenes[city.Item]).Select(person => (City: (CityName)city.Index, person)))
            .ToLookup(pair => pair.City, pair => pair.person);
        foreach (DailyMissionConfig config in content.All<DailyMissionConfig>())
            foreach (string mistake in FindMistakes(config, opponents)) content.Report(config, mistake);
    }

    /// <param name="opponents">Those whom every hero can fight in each city, from the first day on.</param>
    public static IEnumerable<string> FindMistakes(DailyMissionConfig config, ILookup<CityName, NPCDefinition> opponents)
    {
        foreach (DailyMissionType type in Enum.GetValues<DailyMissionType>().Except([DailyMissionType.ScavengerHunt]))
            if (!config.dailyMissionTypeSetup.Exists(setup => setup.type == type))
                yield return $"daily missions of the kind {type} have no set-up";

        foreach (DailyMissionSetup setup in config.dailyMissionTypeSetup.Where(setup => setup.rewards.Length > 1))
            yield return $"a daily mission of the kind {setup.type} pays {setup.rewards.Length} rewards, and its card has room for one";

        foreach (string mistake in FindDearKinds(config)) yield return mistake;

        if (config.maravelNPCs.Count == 0 || config.validNPCTags.Count == 0)
            yield return "daily missions need people of the first city and a tag as targets";
        foreach (CityName city in Enum.GetValues<CityName>())
            foreach (string guid in config.GetValidNPCsForCity(city).Except(opponents[city].Select(person => person.guid)))
                yield return $"the daily target \"{guid}\" can't be fought by every hero in {city}, whatever the story has come to";

        int most = config.dailyMissionTypeSetup.Where(setup => setup.type == DailyMissionType.DefeatNPCType)
            .Select(setup => setup.rangedIntValue1.maxValue).DefaultIfEmpty().Max();
        IEnumerable<NPCDefinition> inFirstCity = opponents[CityName.Maravel];
        foreach (string tag in config.validNPCTags.Where(tag => inFirstCity.Count(person => person.tags.Contains(tag)) < most))
            yield return $"fewer than {most} people with the tag \"{tag}\" can be fought in the first city";

        IEnumerable<string> tags = config.validNPCTags.Concat(config.validFigTags);
        foreach (string tag in tags.Where(tag => !GameManager.instance.tagCollection.HasTag(tag)))
            yield return $"the tag \"{tag}\" isn't in the table of tags";
    }

    static IEnumerable<string> FindDearKinds(DailyMissionConfig config)
    {
        int pay = config.dailyMissionTypeSetup.Where(setup => setup.type == DailyMissionType.DefeatNPC)
            .SelectMany(setup => setup.rewards)
            .Where(reward => reward is { type: PlayerRewardType.Currency, currencyType: CurrencyType.Coins })
            .Select(reward => reward.amount).DefaultIfEmpty(int.MaxValue).Min();
        return GameManager.instance.characterDatabase.characters.Where(config.IsEligible)
            .Where(kind => kind.shopFigureCosts[0] / MostTimesThePay > pay)
            .Select(kind => $"a duel for {pay} coins may ask for \"{kind.characterName}\", who costs {kind.shopFigureCosts[0]}");
    }

    /// <summary>
    /// The people whom every hero can fight. Those in a district that the story opens are still switched off, and so not found.
    /// </summary>
    static IEnumerable<NPCDefinition> FindOpponents(IEnumerable<SceneObject> scene) =>
        scene.SelectMany(root => root.GetComponentsBelow<CityEntityNPC>())
            .Where(CanBeFought).Select(person => person.npcDefinition!).Distinct();

    /// <summary>
    /// Whether every hero can fight this person from the first day on, whatever state the person is in, if need be after a talk that starts
    /// by itself.
    /// </summary>
    static bool CanBeFought(CityEntityNPC person) =>
        person.npcDefinition is { } definition && definition.convoButtonConfigs.Any(button => button.type == ConvoButtonType.Battle)
        && person.states.Exists(state => state.isActive && HoldsForEverybody(state))
        && person.states.TrueForAll(state => state.hasFigures || !state.isActive || IsOfFirstHour(state) || IsOverAtFirstTap(state));

    /// <summary>The state belongs to the first hour, in which daily missions aren't offered yet.</summary>
    static bool IsOfFirstHour(CityEntityState state) => state.missionConditions.Any(condition => condition is
        { missionUID: CoreGameTutorial.FirstShoppingMission, isOrNot: IsOrNot.IsNot, state: CityEntityState.MissionState.Complete });

    static bool IsOverAtFirstTap(CityEntityStateNPC state) => state.mainConversation is { triggersImmediately: true };

    /// <summary>Whether the state comes in everybody's game. It may depend on the time of day, since that comes round by itself.</summary>
    static bool HoldsForEverybody(CityEntityState state) =>
        state is { playerCharacterType: 0, missionConditions: [], triggerName: "", conversationPlayed: null };
}
