namespace Figwick.City;

/// <summary>Makes the path nodes of a town, with those of its spots among them. Every way leads there and back.</summary>
sealed class Walkways(StreetPlan plan, SceneObject parent)
{
    /// <summary>Nodes on a street keep this far apart.</summary>
    const float Gap = 0.7f;

    /// <summary>
    /// The hero stops this far beside somebody on a northern pavement. Right in front of them he would hide them from the camera.
    /// </summary>
    const float StepAside = 1.3f;

    /// <summary>Short ways from a street to a node beside it.</summary>
    readonly List<(Corner From, Vector2 Away, PathNode To)> _spurs = [];

    public void Add(Spot spot, Site site)
    {
        // People who come to a lot stop on the pavement before it, and otherwise on the road.
        Site inFront = site with { Depth = site.IsLot ? Street.Pavement : 0 };
        if (!site.IsLot && site.Away.Y > 0.7f && site.Depth > 0)
            inFront = inFront with { Distance = Math.Max(0, site.Distance - StepAside) };
        foreach (PathNode node in spot.Object.GetComponentsBelow<PathNode>(inactiveToo: true))
        {
            if (node.Object == spot.Object) Join(node, site);
            else if (node.Object.GetComponentAbove<Spot>() == spot)
            {
                // It stays where it is when its owner turns, leaves or is switched off.
                node.Object.SetParent(parent);
                Join(node, inFront);
            }
        }
        if (spot.node != "") Join(NewNode(spot.node), inFront);
    }

    public void Connect()
    {
        // Bridges last: where one ends in another district, that district names the node and gives it its music.
        foreach (Route route in plan.Routes.OrderBy(route => route.Points is [var from, var to] && plan.IsBridge(from, to)))
            foreach ((float distance, Corner corner) in route.Corners)
            {
                PathNode node = corner.Node ??= Placed(NewNode($"{route.Street.name} {distance:0.#}"), corner.Point);
                if (corner.Roads > 2 && node.triggersMusic is null)
                {
                    node.triggersMusic = route.District.dayMusic;
                    node.triggersMusicNighttime = route.District.nightMusic;
                }
            }
        foreach ((Corner from, Corner to) in plan.Routes.SelectMany(static route => route.Stretches)) Link(from.Node!, to.Node!);
        foreach ((Corner from, _, PathNode to) in _spurs) Link(from.Node!, to);
    }

    void Join(PathNode node, Site site)
    {
        if (site.Depth > 0)
        {
            Corner foot = FreeCorner(site, corner => !_spurs.Exists(spur => spur.From == corner && Vector2.Dot(spur.Away, site.Away) > 0));
            _spurs.Add((foot, site.Away, Placed(node, foot.Point + site.Away * site.Depth)));
            return;
        }
        Corner own = FreeCorner(site, static corner => corner.Node == null);
        own.Node = Placed(node, own.Point);
    }

    /// <summary>
    /// Returns the corner at that place, or makes one. If it is taken, looks further along towards the middle of the street.
    /// </summary>
    static Corner FreeCorner(Site site, Predicate<Corner> isFree)
    {
        Route route = site.Route;
        float distance = site.Distance, step = site.Distance < route.Length / 2 ? Gap / 2 : -Gap / 2;
        for (; route.CornerNear(distance, Gap) is { } near; distance += step)
            if (isFree(near)) return near;
        var made = new Corner(route.PointAt(distance));
        route.Insert(distance, made);
        return made;
    }

    PathNode NewNode(string name) => new SceneObject(name, parent).AddComponent<PathNode>();

    static PathNode Placed(PathNode node, Vector2 point)
    {
        node.Object.Position = Town.ToWorld(point);
        return node;
    }

    static void Link(PathNode a, PathNode b)
    {
        a.connectedNodes.Add(b);
        b.connectedNodes.Add(a);
    }
}
