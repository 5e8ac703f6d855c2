using Figwick.City;
using Figwick.Figures;
using Figwick.Versus;

namespace Figwick.Game.Tests.Story;

/// <summary>Beats the versus hall's computer with a team of each class that there is something to earn for.</summary>
sealed class VersusHall(StoryPlayer hands) : Pastime
{
    /// <summary>Five for each team, and some for whatever else is missing.</summary>
    const int MostFights = 20;

    static readonly (string Achievement, CharacterClass Class)[] _teams =
    [
        ("PV2_JUSTSUPER", CharacterClass.Super), ("PV2_BEASTMODE", CharacterClass.Beast), ("PV2_LIGHTENUP", CharacterClass.DarkArts),
    ];

    public override IEnumerable<string> Goals => Missing([.. _teams.Select(team => team.Achievement), "PV2_JUSTGETTINGSTARTED"]);

    public override IEnumerable<Errand> Errands =>
        from door in StoryPlayer.VersusHalls
        where Goals.Any()
        select new Errand("fight the computer", () => Visit(door), BringsGifts: true);

    void Visit(CityEntityBuilding door)
    {
        hands.EnterVersusHall(door);
        for (int fight = 0; fight < MostFights && Goals.Any(); fight++)
        {
            (_, CharacterClass wanted) = _teams.FirstOrDefault(team => Missing(team.Achievement).Any());
            hands.FightComputer([.. Player.characters.Where(figure => figure.characterClass == wanted).Take(3)]);
        }
    }
}
