/*
 * Checks each daily mission config against the people who stand in the scenes, and reports what
 * could leave a player without a mission that can be done. Check first gathers everybody who can
 * be fought, leaving out scenes under "Test/". FindMistakes then compares the config's kinds,
 * targets and tags with that list and yields one message for each mistake.
 */
namespace Figwick.Story;

/// <summary>Whatever the dice say, there is a daily mission, and it can be done.</summary>
public sealed class DailyMissionRule : CrossFileRule
{
    public override void Check(CheckedContent content)
    {
        // Somebody who stands in several scenes counts once, or the count of people for a tag
        // below would come out too high.
        List<NPCDefinition> opponents =
        [
            .. content.Scenes.Where(scene => !scene.Key.StartsWith("Test/")).SelectMany(scene => scene.Value)
                .SelectMany(root => root.GetComponentsBelow<CityEntityNPC>(inactiveToo: true))
                .Where(CanBeFought).Select(person => person.npcDefinition!).Distinct(),
        ];
        foreach (DailyMissionConfig config in content.All<DailyMissionConfig>())
            foreach (string mistake in FindMistakes(config, opponents)) content.Report(config, mistake);
    }

    /// <param name="opponents">Those whom every hero can fight in some city, from the first day on.</param>
    public static IEnumerable<string> FindMistakes(DailyMissionConfig config, List<NPCDefinition> opponents)
    {
        // A scavenger hunt is the one kind that may go without a set-up.
        foreach (DailyMissionType type in Enum.GetValues<DailyMissionType>().Except([DailyMissionType.ScavengerHunt]))
            if (!config.dailyMissionTypeSetup.Exists(setup => setup.type == type)) yield return $"daily missions of the kind {type} have no set-up";

        if (config.GetAllValidNPCs().Count == 0 || config.validNPCTags.Count == 0) yield return "daily missions need people and a tag as targets";
        foreach (string guid in config.GetAllValidNPCs().Except(opponents.Select(person => person.guid)))
            yield return $"the daily target \"{guid}\" can't be fought by every hero, whatever the story has come to";

        // The largest number that a set-up for this kind allows: maxima of 3 and 5 give 5, and a
        // tag that four people have is then reported. DefaultIfEmpty gives 0 when there is no such
        // set-up, where Max would throw, and with 0 no tag is reported.
        int most = config.dailyMissionTypeSetup.Where(setup => setup.type == DailyMissionType.DefeatNPCType)
            .Select(setup => setup.rangedIntValue1.maxValue).DefaultIfEmpty().Max();
        foreach (string tag in config.validNPCTags.Where(tag => opponents.Count(person => person.tags.Contains(tag)) < most))
            yield return $"fewer than {most} people with the tag \"{tag}\" can be fought";

        // Needs a running GameManager with its table of tags, since the tags are looked up there
        // and not in the checked content.
        foreach (string tag in config.validNPCTags.Concat(config.validFigTags).Where(tag => !GameManager.instance.tagCollection.HasTag(tag)))
            yield return $"the tag \"{tag}\" isn't in the table of tags";
    }

    /// <summary>
    /// Three things must hold together: the person and all parents are active, the definition has a
    /// Battle button, and at least one active state with figures holds for everybody.
    /// </summary>
    static bool CanBeFought(CityEntityNPC person) =>
        IsOut(person.Object) && person.npcDefinition is { } definition && definition.convoButtonConfigs.Any(button => button.type == ConvoButtonType.Battle)
        && person.states.Exists(state => state is { isActive: true, hasFigures: true } && HoldsForEverybody(state));

    /// <summary>Whoever lives in a district that the story opens is switched off until then.</summary>
    static bool IsOut(SceneObject? thing) => thing is null || thing.IsActive && IsOut(thing.Parent);

    /// <summary>The time of day may matter, since it comes round by itself.</summary>
    static bool HoldsForEverybody(CityEntityState state) =>
        state is { playerCharacterType: 0, missionConditions: [], triggerName: "", conversationPlayed: null };
}
