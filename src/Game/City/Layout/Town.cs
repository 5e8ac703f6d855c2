namespace Figwick.City;

/// <summary>
/// Builds a city out of the <see cref="District"/>s below it while the scene loads. Ground, houses and path nodes all come from the same
/// streets, so they can't disagree. Plans are in units of the kit, x east and y north; Prefabs/City/README.md tells how they are written.
/// </summary>
public sealed class Town : Component, ISceneBuilder
{
    /// <summary>A unit of the kit in the world.</summary>
    public const float Unit = 0.15f;
    /// <summary>People walk at height 0, and lawns and paths must not cover what lies at their feet.</summary>
    const float GroundLevel = -0.09f * Unit;

    /// <summary>The paints of the ground.</summary>
    public Material material;

    public static Vector3 ToWorld(Vector2 point, float height = 0) => new(point.X * Unit, height, point.Y * Unit);
    public static Vector2 ToPlan(Vector3 position) => new Vector2(position.X, position.Z) / Unit;

    public void Build(IReadOnlyList<SceneObject> scene, bool withScenery)
    {
        Object.SetLocalPlace(new(0, GroundLevel, 0), Quaternion.Identity, new(Unit));
        List<District> districts = Object.GetComponentsBelow<District>();
        var plan = new StreetPlan(districts);
        var lots = new Lots(plan);
        PlaceSpots(scene, plan, lots);
        foreach (SceneObject placed in districts.SelectMany(static district => district.Object.Children)) lots.Reserve(placed);
        foreach (District district in districts) Build(district, plan, lots, withScenery);

        CityController? city = scene.Select(static root => root.GetComponentBelow<CityController>()).FirstOrDefault(static one => one);
        city?.allCityLocationBounds.AddRange(districts.Where(static one => one.location != CityLocation.None).Select(plan.BoundsOf));
    }

    void PlaceSpots(IReadOnlyList<SceneObject> scene, StreetPlan plan, Lots lots)
    {
        // The town's own spots come first. Where two spots have one name, addresses mean the town's, and its nodes get the places that they
        // ask for.
        List<Spot> spots = [.. scene.Prepend(Object).SelectMany(static o => o.GetComponentsBelow<Spot>(inactiveToo: true)).Distinct()];
        var addresses = new AddressBook(plan, spots);
        var walkways = new Walkways(plan, new SceneObject("PathNodes", Object));
        foreach (Spot spot in spots)
        {
            if (addresses.Find(spot) is not { } site) continue;
            spot.MoveTo(site);
            walkways.Add(spot, site);
            lots.Reserve(spot.Object);
        }
        walkways.Connect();
    }

    void Build(District district, StreetPlan plan, Lots lots, bool withScenery)
    {
        var ground = new Ground(district, plan, material);
        ground.LayTapSurfaces();
        lots.BuildHouses(district);
        if (!withScenery) return;
        ground.Lay();
        lots.Furnish(district, ground);
    }
}
