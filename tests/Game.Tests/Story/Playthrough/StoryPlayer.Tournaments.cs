using Figwick.City;
using Figwick.Figures;
using Figwick.Modes;
using Figwick.Story;

namespace Figwick.Game.Tests.Story;

// Finding the way into the tournament that a mission wants won.
sealed partial class StoryPlayer
{
    IEnumerable<Errand> TournamentEntries(Mission mission) =>
        mission.tournamentDef is not { } wanted || Player.characters.Count < Figwick.Save.Player.MostInParty ? []
        : WaysInto(wanted, mission.Name).Select(way => new Errand(way.What, () =>
        {
            GatherParty([]);
            way.Run();
        }, BringsGifts: true));

    public IEnumerable<Errand> WaysInto(TournamentDefinition tournament, string why)
    {
        foreach (CityEntityBuilding door in SceneObject.FindComponents<CityEntityBuilding>().Where(door => door.cityBuilding.isOpen))
            if (door.activeState is CityEntityStateBuilding state && state.interactConfig.tournament == tournament)
                yield return new($"{why}: enter {door.Object.Name}", () => GoAndTap(door));
        foreach (CityEvent hall in Halls(role => role.activatesTournament == tournament && tournament.timeOfDay.Includes(Communicator.IsDay)))
            yield return new($"{why}: enter {hall.Object.Name}", () => GoAndTap(hall));
        foreach ((CityEntityNPC host, CityEntityStateNPC role) in People)
            if (role.mainConversation is not { triggersImmediately: true }
                && host.npcDefinition!.convoButtonConfigs.Any(button => button.tournament == tournament))
                yield return new($"{why}: sign up with {host.npcGuid}", () => Choose(host, ConvoButtonType.Tournament));
        foreach (InteractiveObject cup in SceneObject.FindComponents<InteractiveObject>().Where(cup => cup.tournamentDef == tournament))
            yield return new($"{why}: enter {cup.Object.Name}", () => GoAndTap(cup));
        foreach (Errand errand in Seek(why, talk => talk.tournament == tournament, action => action.tournament == tournament))
            yield return errand;
    }
}
