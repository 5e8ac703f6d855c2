namespace Figwick.City;

sealed partial class StreetPlan
{
    /// <summary>How far a district's box reaches beyond the middles of its outermost roads: half a bridge.</summary>
    const float DistrictMargin = 3.95f;
    /// <summary>In the world's units.</summary>
    const float DistrictHeight = 4;

    readonly List<Block> _blocks = [];
    readonly List<(District District, Vector2[] Outline)> _rims = [];

    public IEnumerable<Block> BlocksOf(District district) => _blocks.Where(block => block.District == district);

    /// <summary>Its outermost loops of roads.</summary>
    public IEnumerable<Vector2[]> RimsOf(District district) =>
        _rims.Where(rim => rim.District == district).Select(static rim => rim.Outline);

    /// <summary>Whether a way between these points has no land on either side.</summary>
    public bool IsBridge(Vector2 from, Vector2 to)
    {
        Vector2 middle = (from + to) / 2, aside = Plane2D.Left(Plane2D.Direction(from, to)) * Street.Kerb;
        return !IsLand(middle + aside) && !IsLand(middle - aside);
    }

    public CityLocationBounds BoundsOf(District district)
    {
        Rect box = Plane2D.BoxAround(RimsOf(district).SelectMany(static rim => rim));
        Vector3 size = Town.ToWorld(box.Size + new Vector2(2 * DistrictMargin), DistrictHeight);
        return new() { cityLocaton = district.location, center = Town.ToWorld(box.Center), size = size };
    }

    bool IsLand(Vector2 point) => _blocks.Exists(block => !block.IsCanal && Plane2D.Holds(block.Outline, point));

    // A walk that always takes the leftmost turn leads round a block counter-clockwise, or clockwise round the whole district. The sign of
    // the area tells which.
    void FindBlocks(District district)
    {
        List<(Corner From, Corner To)> ways = WaysInLoops(district);
        ILookup<Corner, Corner> next = ways.ToLookup(static way => way.From, static way => way.To);
        var walked = new HashSet<(Corner, Corner)>();
        foreach ((Corner From, Corner To) first in ways)
        {
            var loop = new List<Vector2>();
            for (var way = first; walked.Add(way); way = (way.To, Leftmost(way.From, way.To, next[way.To]))) loop.Add(way.From.Point);
            if (loop.Count == 0) continue;
            Vector2[] outline = Plane2D.WithoutStraightCorners([.. loop]);
            if (Plane2D.Area(outline) < 0) _rims.Add((district, [.. Enumerable.Reverse(outline)]));
            else _blocks.Add(new(district, outline));
        }
        foreach (Vector2 point in district.specialBlocks.SelectMany(static special => special.at.Points))
            if (!BlocksOf(district).Any(block => Plane2D.Holds(block.Outline, point)))
                Log.Error($"{district.Object.Name} has no block at {point.X} {point.Y}", district);
    }

    /// <summary>Each road once in each direction, without those that end somewhere or lead to another district.</summary>
    List<(Corner From, Corner To)> WaysInLoops(District district)
    {
        var ways = new List<(Corner From, Corner To)>();
        foreach (Road road in Roads.Where(road => road.District == district)) ways.AddRange((road.From, road.To), (road.To, road.From));
        while (ways.CountBy(static way => way.From).FirstOrDefault(static count => count.Value == 1).Key is { } end)
            ways.RemoveAll(way => way.From == end || way.To == end);
        return ways;
    }

    static Corner Leftmost(Corner from, Corner at, IEnumerable<Corner> choices)
    {
        Vector2 ahead = at.Point - from.Point;
        return choices.Where(choice => choice != from)
            .MaxBy(choice => MathF.Atan2(Plane2D.Cross(ahead, choice.Point - at.Point), Vector2.Dot(ahead, choice.Point - at.Point)))!;
    }
}
