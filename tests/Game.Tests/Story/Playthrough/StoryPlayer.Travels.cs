using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Save;
using Figwick.Story;
using Figwick.Versus;

namespace Figwick.Game.Tests.Story;

// Where there is nothing left to do, the player looks elsewhere: behind doors, and in the cities that the taxi goes to.
sealed partial class StoryPlayer
{
    /// <summary>The scenes to which each led when the player was last there.</summary>
    readonly Dictionary<string, string[]> _map = [];
    /// <summary>Scenes that have had nothing to do since the last errand.</summary>
    readonly HashSet<string> _searched = [];

    static int Fare => GameManager.instance.gameSettings.velocaroTravelCost;

    sealed record Exit(string Scene, Errand Errand);

    /// <summary>The first step towards the nearest scene that hasn't been searched; none when all have been.</summary>
    Errand? SearchElsewhere()
    {
        // The club of the challenges has no missions, and no end.
        Exit[] exits = [.. Exits().Where(exit => Scenes.Exists(exit.Scene) && exit.Scene != "Challenge")];
        _map[Scenes.ActiveName] = [.. exits.Select(exit => exit.Scene)];
        _searched.Add(Scenes.ActiveName);
        HashSet<string> seen = [Scenes.ActiveName];
        var ahead = new Queue<Exit>(exits);
        while (ahead.TryDequeue(out Exit? way))
        {
            if (!_searched.Contains(way.Scene)) return way.Errand;
            if (!seen.Add(way.Scene)) continue;
            foreach (string further in _map[way.Scene]) ahead.Enqueue(way with { Scene = further });
        }
        return null;
    }

    IEnumerable<Exit> Exits()
    {
        foreach (PathNode node in City.allNodes.Where(node => node && node is { isActive: true, loadScene: true }))
            yield return new(node.loadSceneName, new($"go through {node.Object.Name}", () => WalkOut(node)));
        foreach (CityEntityBuilding door in SceneObject.FindComponents<CityEntityBuilding>().Where(door => door.cityBuilding.isOpen))
            // The versus hall leads back to where one came from.
            if (door.activeState is CityEntityStateBuilding { interactConfig: { type: CityEntityInteractType.LoadScene } config }
                && config.sceneName != MorvaskController.SceneName)
                yield return new(config.sceneName, new($"enter {door.Object.Name}", () => GoAndTap(door)));
        foreach (string scene in ScenesOfTalksAndEvents())
            foreach (Errand errand in Seek($"leave for {scene}", talk => ScenesOf(talk).Contains(scene),
                action => action.type == CityEntityEventType.LoadScene && action.sceneName == scene))
                yield return new(scene, errand);
        foreach (Exit ride in TaxiRides()) yield return ride;
    }

    static IEnumerable<string> ScenesOfTalksAndEvents()
    {
        CityEntityEventConfig[] actions = [.. SceneObject.FindComponents<CityEntityEvent>()
            .SelectMany(spot => (spot.activeState as CityEntityStateEvent)?.eventConfigs ?? [])];
        return People.Select(one => one.Role.mainConversation).Concat(actions.Select(action => action.conversation))
            .OfType<Conversation>().SelectMany(ScenesOf)
            .Concat(actions.Where(action => action.type == CityEntityEventType.LoadScene).Select(action => action.sceneName)).Distinct();
    }

    static IEnumerable<string> ScenesOf(Conversation talk) =>
        EventsOf(talk, ConversationEventType.LoadScene).Select(one => one.sceneName).Concat(talk.triggersLoadScene ? [talk.sceneName!] : []);

    IEnumerable<Exit> TaxiRides() =>
        from one in People
        where HasButton(one.Person, ConvoButtonType.Travel)
        from city in Enum.GetValues<CityName>()
        where city != City.cityName && Player.HasTriggered($"visited_{city}")
        select new Exit(city.SceneName(), new($"take the taxi to {city}", () => RideTo(city, one.Person), BringsGifts: true));

    void WalkOut(PathNode door)
    {
        CityController city = City;
        for (int walks = 0; walks < MostWalks && !city.exitingCityScene; walks++)
        {
            Settle();
            if (!city.cityCharacter.CanReachNode(door)) WalkTo(door);
            // Whoever stands on the doorstep has nowhere to walk, and taps the door itself.
            if (SceneObject.FindComponents<Doorway>().Find(way => way.node == door) is { } way) way.WalkThere();
            else Assert.True(city.cityCharacter.MoveToInteractiveNode(door, onReachedDestination: null), $"No way leads to {door.Object.Path}");
            _game.RunUntil(() => city.exitingCityScene || !city.cityCharacter.IsMoving, LongestWalk);
        }
    }

    void RideTo(CityName city, CityEntityNPC driver)
    {
        // Somebody who knew the way wouldn't ride so often, so the search mustn't eat up what the story pays.
        if (!EarnsAll) Player.AddCurrency(Fare);
        if (!CanPay(Fare)) return;
        Choose(driver, ConvoButtonType.Travel);
        _game.Run(1);
        DialogueTree menu = DialogueTree.instance!;
        Tap((menu.leftButton.cityName == city ? menu.leftButton : menu.rightButton).Object);
    }
}
