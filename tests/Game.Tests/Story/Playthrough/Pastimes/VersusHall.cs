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
        from door in SceneObject.FindComponents<CityEntityBuilding>()
        where Goals.Any() && door.cityBuilding.isOpen
            && door.activeState is CityEntityStateBuilding { interactConfig.sceneName: MorvaskController.SceneName }
        select new Errand("fight the computer", () => Visit(door), BringsGifts: true);

    void Visit(CityEntityBuilding door)
    {
        hands.GoAndTap(door);
        hands.Game.RunUntil(() => MorvaskController.instance, 30);
        if (Player.pvpData.PlayerName == "") TakeName();
        for (int fight = 0; fight < MostFights && Goals.Any(); fight++)
        {
            (_, CharacterClass wanted) = _teams.FirstOrDefault(team => Missing(team.Achievement).Any());
            hands.GatherParty([.. Player.characters.Where(figure => figure.characterClass == wanted).Take(3)]);
            hands.Game.WaitForHub();
            hands.Game.Tap("Computer");
            hands.FightFrom(MorvaskController.SceneName);
        }
    }

    void TakeName()
    {
        hands.Game.WaitForHub(MorvaskController.PageName.NameSelector);
        hands.Press("Dice");
        hands.Press("SaveName");
    }
}
