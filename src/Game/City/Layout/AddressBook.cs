namespace Figwick.City;

/// <summary>Where an address is: so far along a street, and so deep to one side of its middle.</summary>
readonly record struct Site(Route Route, float Distance, Vector2 Away, float Depth)
{
    public Vector2 Point => Route.PointAt(Distance) + Away * Depth;
    public bool IsLot => Depth > Street.Frontage;
}

/// <summary>Finds the sites of a scene's spots, and tells their authors what is wrong with an address.</summary>
sealed class AddressBook(StreetPlan plan, List<Spot> spots)
{
    /// <summary>The depth of something on a lot that doesn't tell its size.</summary>
    const float UsualDepth = 2.6f;

    readonly Dictionary<Spot, Site?> _found = [];

    public Site? Find(Spot spot)
    {
        // Noted before the search, which would never end for two spots that name each other.
        if (_found.TryAdd(spot, null)) _found[spot] = LookUp(spot);
        return _found[spot];
    }

    Site? LookUp(Spot spot)
    {
        if (spot.on is not { } address) return Mistake(spot, "it needs an address");
        if (Origin(spot, address.Name) is not { } origin)
        {
            var names = plan.Routes.Select(static route => route.Street.name).Concat(spots.Select(static one => one.Object.Name));
            return Mistake(spot, $"there is no street or place \"{address.Name}\"{Nearest.Hint(address.Name, names)}");
        }
        Route route = origin.Route;
        float distance = origin.Distance + address.Distance;
        if (distance < 0 || distance > route.Length + 0.5f)
            return Mistake(spot, $"{route.Street.name} runs from 0 to {route.Length:0}, and this is at {distance:0.#}");
        Site site = origin with { Distance = Math.Min(distance, route.Length) };
        if (address.Side is not { } side) return site;
        if (side == StreetSide.Road) return site with { Depth = 0 };

        Vector2 left = Plane2D.Left(route.DirectionAt(distance));
        float agreement = Vector2.Dot(left, Compass(side));
        if (MathF.Abs(agreement) < 0.3f) return Mistake(spot, $"{route.Street.name} has no {side.ToString().ToLower()} side there");
        float depth = address.IsLot ? Street.Frontage + (Footprint.SizeOnPlan(spot.Object)?.Y ?? UsualDepth) / 2 : Street.Pavement;
        return site with { Away = left * MathF.Sign(agreement), Depth = depth };
    }

    Site? Origin(Spot asking, string name)
    {
        if (plan.Routes.Find(route => route.Street.name == name) is { } named) return new(named, 0, Vector2.Zero, 0);
        return spots.Find(spot => spot != asking && spot.Object.Name == name) is { } place ? Find(place) : null;
    }

    static Vector2 Compass(StreetSide side) => side switch
    {
        StreetSide.North => Vector2.UnitY,
        StreetSide.South => -Vector2.UnitY,
        StreetSide.East => Vector2.UnitX,
        _ => -Vector2.UnitX,
    };

    static Site? Mistake(Spot spot, string what)
    {
        spot.mistake = what;
        Log.Warning($"{spot.Object.Path} can't be placed: {what}");
        return null;
    }
}
