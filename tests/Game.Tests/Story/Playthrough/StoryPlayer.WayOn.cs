using Figwick.City;
using Figwick.Economy;
using Figwick.Story;
using Figwick.Tutorial;

namespace Figwick.Game.Tests.Story;

// Nobody may lose the way: as long as a mission is pinned, something in the street points to where it goes on.
sealed partial class StoryPlayer
{
    /// <summary>For a pin to fade in.</summary>
    const float TimeToPoint = 0.5f;
    /// <summary>From a door to the pin above it.</summary>
    const float Nearby = 1;

    /// <summary>In so many looks at the street the way was shown.</summary>
    public int LooksAtTheWay { get; private set; }

    void LookForTheWay()
    {
        if (CityController.instance is not { initialized: true, isInterior: false } || !City.IsStreetFree()
            || Player.GetPinnedMission() is not { completed: false } pinned || Communications.GetMission(pinned.uid) is not { } next) return;
        // What somebody has asked for may hang in any shop.
        if (next.deliveryNPC is { Length: > 0 } && !next.HasMetBuyConfigs(pinned)) return;
        List<Vector3> places = [.. PlacesOf(next).Select(static place => place.Position)];
        if (places.Count == 0) return;
        _game.Run(TimeToPoint);
        if (SceneObject.Find("WhaleFerry") is { } ferry) places.Add(ferry.Position);
        IEnumerable<SceneObject> pins = City.landmarkIcons
            .Where(static icon => icon && icon is { isHidden: false, IsActiveAndEnabled: true }).Select(static icon => icon.landmark!);
        IEnumerable<SceneObject> starred = People.Select(static one => one.Person.Object)
            .Where(static person => person.GetComponentBelow<MissionMark>() && IsInView(person));
        Assert.True(pins.Concat(starred).Any(shown => places.Exists(place => Vector3.Distance(place, shown.Position) < Nearby)),
            $"Nothing in {Scenes.ActiveName} points to the place of \"{next.Name}\"");
        LooksAtTheWay++;
    }

    static bool IsInView(SceneObject thing) =>
        new Rect(0, 0, 1, 1).Contains(City.pinchZoomer.thisCamera.WorldToViewport(thing.Position).AsVector2());

    /// <summary>Any of them will do.</summary>
    static IEnumerable<SceneObject> PlacesOf(Mission mission)
    {
        if (mission.missionLocationCity != CityName.Any && mission.missionLocationCity != City.cityName) return [];
        MissionData record = Player.GetMissionData(mission.uid)!;
        return mission.sideType switch
        {
            MissionSideType.NPCScavengerHunt => People.Select(static one => one.Person)
                .Where(person => person.npcDefinition!.convoButtonConfigs.Length > 1 && !record.collectedGUIDs.Contains(person.npcGuid))
                .Select(static person => person.Object),
            MissionSideType.Battle when mission.battleConfigs!.Any(static target => target.npcGuid is not null) =>
                People.Select(static one => one.Person).Where(person => IsWantedOpponent(person, mission)).Select(static person => person.Object),
            _ when Things(mission, mission.targetMsg ?? "no message").ToList() is { Count: > 0 } things =>
                things.Select(static thing => thing.Object),
            // What they have asked for is bought by now.
            _ when mission.deliveryNPC is { Length: > 0 } guid =>
                People.Select(static one => one.Person).Where(person => person.npcGuid == guid).Select(static person => person.Object),
            _ when mission.missionHintNPC is { } guid =>
                People.Select(static one => one.Person).Where(person => person.npcGuid == guid).Select(static person => person.Object),
            _ when mission.missionLocationShop >= 0 =>
                City.cityShops.Where(shop => shop.shopUID == mission.missionLocationShop).Select(static shop => shop.Object),
            _ => new[] { SceneObject.Find(mission.missionLocation) }.OfType<SceneObject>(),
        };
    }
}
