using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Modes;
using Figwick.Tutorial;

namespace Figwick.Game.Tests.Story;

/// <summary>Goes to the club of the challenges until every rule has held, and each thing has been tried that only a battle has.</summary>
sealed class Club(StoryPlayer hands) : Pastime
{
    const string Scene = "Challenge";
    /// <summary>Before the player looks for something else.</summary>
    const int MostFights = 10;

    static IEnumerable<ChallengeModeDefinition> Rules => GameManager.instance.challengeModeDatabase.items.Where(rule => rule.isAvailable);

    /// <summary>Lessons that only tests use are left out: they wait for a trigger that the game never sets.</summary>
    static IEnumerable<string> MissingLessons => TutorialManager.instance!.allTutorials
        .Where(lesson => !lesson.IsComplete() && !lesson.tutorialPrerequisites.Contains("SpareLessons"))
        .Select(lesson => lesson.tutorialName)
        .Concat(GameDriver.LessonsInScenes.Where(lesson => !Player.HasTriggered(lesson)));

    public override IEnumerable<string> Goals => Rules.Except(hands.RulesSeen).Select(rule => $"{rule.challengeModeType}")
        .Concat(MissingLessons).Concat(Missing("PV2_ACCESSORIZE", "PV2_VICTORIOUSVARIANTS"));

    public override IEnumerable<Errand> Errands =>
        from door in StoryPlayer.Halls(role => role.activatesScene == Scene)
        where Goals.Any()
        select new Errand("take up challenges", () => Visit(door), BringsGifts: true);

    /// <summary>As long as there is something to learn, those who know the tricks that it may be about; then the repainted ones.</summary>
    static IEnumerable<Character> Team => !MissingLessons.Any() ? Find(3, figure => figure.repaintColorID > 0)
        : Find(1, figure => figure.abilities.Exists(trick => trick.castTime > 0))
            .Concat(Find(1, figure => figure.abilities.Exists(trick => trick.channelingData.speed > 0)))
            .Concat(Find(1, figure => figure.abilities.Exists(trick => trick.numChargesRequired > 1)));

    static IEnumerable<Character> Find(int count, Func<Character, bool> fits) => Player.characters.Where(fits).Take(count);

    void Visit(CityEvent door)
    {
        hands.GatherParty([.. Team]);
        hands.GoAndTap(door);
        for (int fight = 0; fight < MostFights && Goals.Any(); fight++)
        {
            hands.Game.WaitForDoors();
            hands.Game.Tap("EasyDoor");
            hands.FightFrom(Scene);
        }
    }
}
