/*
 * Turns the written lines of all districts' streets into one connected net, all within the
 * constructor. Streets become routes, their loose ends are pulled onto neighbours, and each route
 * then gets its corners in order of distance. Streets that meet hold the same Corner object, and
 * that shared identity is what lets roads be followed from one to the next when blocks are sought.
 */
namespace Figwick.City;

/// <summary>The streets of a town joined into a net, with the blocks between them.</summary>
sealed partial class StreetPlan
{
    /// <summary>A street that ends this close to another one meets it.</summary>
    const float Reach = 1.2f;
    /// <summary>Points that are closer than this are one corner.</summary>
    const float Tolerance = 0.3f;

    readonly List<Corner> _corners = [];

    public StreetPlan(List<District> districts)
    {
        foreach (District district in districts)
            foreach (Street street in district.streets) Add(street, district);
        // Needs every route to be added, and has to end before any corner is sought, as corners
        // are made from the moved ends. Points is the route's own copy, so the street's written
        // line stays as it was.
        foreach (Route route in Routes)
        {
            route.Points[0] = Snapped(route.Points[0], route);
            route.Points[^1] = Snapped(route.Points[^1], route);
        }
        foreach (Route route in Routes) FindCorners(route);
        // Footpaths have corners too, but make no roads, so they never divide a block.
        foreach (Route route in Routes.Where(static route => route.IsRoad))
            foreach ((Corner from, Corner to) in route.Stretches)
            {
                Roads.Add(new(route.District, from, to));
                from.Roads++;
                to.Roads++;
            }
        foreach (District district in districts) FindBlocks(district);
    }

    public List<Route> Routes { get; } = [];
    public List<Road> Roads { get; } = [];

    /// <summary>
    /// Knows the corners made here, not those that Walkways later inserts into a route.
    /// </summary>
    public bool HasCornerWithin(float distance, Vector2 point) =>
        _corners.Exists(corner => Vector2.Distance(corner.Point, point) < distance);

    void Add(Street street, District district)
    {
        if (street.line.Points.Count < 2) Log.Error($"The street \"{street.name}\" needs a line of two points or more", district);
        else if (Routes.Exists(route => route.Street.name == street.name)) Log.Error($"There are two streets \"{street.name}\"", district);
        else Routes.Add(new(street, district));
    }

    // Moves the end of a street onto another street that is close by: if possible to a point of that street's line, and else to its nearest
    // place.
    Vector2 Snapped(Vector2 end, Route own)
    {
        List<Route> others = Routes.FindAll(route => route != own);
        // The first point within reach wins, even if a later one is nearer.
        foreach (Vector2 point in others.SelectMany(static route => route.Points))
            if (Vector2.Distance(point, end) < Reach) return point;
        foreach ((Vector2 from, Vector2 to) in others.SelectMany(static route => route.Pieces))
        {
            Vector2 nearest = Plane2D.NearestBetween(from, to, end);
            if (Vector2.Distance(nearest, end) < Reach) return nearest;
        }
        return end;
    }

    void FindCorners(Route route)
    {
        float start = 0;
        foreach ((Vector2 from, Vector2 to) in route.Pieces)
        {
            // Both ends go first, so a meeting less than Tolerance along from a bend adds no
            // second corner. Distances count from the street's start: 4 into a second piece after
            // a first of 10 is 14.
            foreach (Vector2 point in MeetingsOn(from, to, route).Prepend(to).Prepend(from))
            {
                float distance = start + Vector2.Distance(from, point);
                if (route.CornerNear(distance, Tolerance) is null) route.Insert(distance, CornerAt(point));
            }
            start += Vector2.Distance(from, to);
        }
    }

    IEnumerable<Vector2> MeetingsOn(Vector2 from, Vector2 to, Route own)
    {
        foreach ((Vector2 a, Vector2 b) in Routes.Where(route => route != own).SelectMany(static route => route.Pieces))
        {
            if (Plane2D.Meeting(from, to - from, a, b - a) is not { } part) continue;
            // The part is a fraction of this piece. On a piece of 10 square to the other, 1.005 is
            // clamped to the end, 0.05 off, and counts; 1.02 ends up 0.2 off and doesn't.
            Vector2 point = Vector2.Lerp(from, to, Math.Clamp(part, 0, 1));
            if (Vector2.Distance(Plane2D.NearestBetween(a, b, point), point) < Tolerance / 3) yield return point;
        }
    }

    Corner CornerAt(Vector2 point)
    {
        if (_corners.Find(corner => Vector2.Distance(corner.Point, point) < Tolerance) is { } known) return known;
        _corners.Add(new(point));
        return _corners[^1];
    }
}
