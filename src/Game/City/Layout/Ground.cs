/*
 * Builds a district's ground as flat models below one object, which is made along with the
 * instance. Lay takes outlines and routes from the street plan and turns them into plates, strips
 * and copies of the bridge, and then has the roads marked. What covers what is decided by the
 * height constants, not by the order of these steps. Outlines run along the middles of roads, so
 * Street.Kerb is what separates a road from the ground beside it.
 */
namespace Figwick.City;

/// <summary>Lays the ground of a district: mat, roads, pavements, gardens, canals, footpaths and bridges.</summary>
sealed partial class Ground(District district, StreetPlan plan, Material material)
{
    // Heights above the pavement.
    public const float GardenLevel = 0.05f, CanalLevel = -0.125f;
    /// <summary>
    /// Each level is the height of a top side. Their order matters: water at -0.125 must stay above
    /// the road plate at -0.14, which lies under it, too, and footpaths at 0.075 above the gardens
    /// at 0.05.
    /// </summary>
    const float RoadLevel = -0.14f, MatLevel = -0.18f, FootpathLevel = 0.075f, BridgeLevel = -0.02f;

    public const float FootpathWidth = 1.4f;
    /// <summary>
    /// A pavement slab with its top at 0 reaches down to -0.15, just below the road's surface, so
    /// no gap shows at the kerb.
    /// </summary>
    const float MatBorder = 0.8f, QuayWidth = 0.9f, SlabThickness = 0.15f;

    readonly SceneObject _root = new("Ground", district.Object);

    IEnumerable<Road> Roads => plan.Roads.Where(road => road.District == district);
    IEnumerable<Route> Footpaths => plan.Routes.Where(route => route.District == district && !route.IsRoad);

    public void Lay()
    {
        foreach (Vector2[] rim in plan.RimsOf(district)) LayMat(rim);
        foreach (Block block in plan.BlocksOf(district))
        {
            if (block.IsCanal) LayCanal(block);
            else LayBlock(block);
        }
        foreach (Route path in Footpaths) LayFootpath(path);
        // A lookup gives an empty group for a missing key, so a district without bridges needs no
        // case of its own. Bridges get neither road marks nor crossing marks.
        ILookup<bool, Road> byBridge = Roads.ToLookup(road => plan.IsBridge(road.From.Point, road.To.Point));
        foreach (Road road in byBridge[true]) LayBridge(road.From.Point, road.To.Point);
        foreach (Road road in byBridge[false]) Mark(road);
        MarkCrossings(byBridge[false]);
    }

    // One plate in the road's colour lies under the whole district. The blocks lie on it, and the roads are what they leave uncovered.
    void LayMat(Vector2[] rim)
    {
        SceneObject model = NewModel("Mat", order: 2);
        // A negative inset widens the outline. The mat goes MatBorder farther than the road plate
        // and lies 0.04 lower, which leaves a rim of it in sight.
        AddPlate(model, Plane2D.Inset(rim, -Street.Kerb), district.road, RoadLevel, thickness: 0.06f, round: 2.4f, ink: 0.4f);
        AddPlate(model, Plane2D.Inset(rim, -Street.Kerb - MatBorder), district.mat, MatLevel, thickness: 0.3f, round: 3.2f, ink: 1);
    }

    void LayBlock(Block block)
    {
        SceneObject model = NewModel("Block", order: 1);
        // AddPlate leaves out an empty garden, so a block too small for one is pavement
        // throughout.
        AddPlate(model, block.GardenOutline, block.Garden, GardenLevel, thickness: 0.1f, round: 0.7f, ink: 0.35f);
        AddPlate(model, Plane2D.Inset(block.Outline, Street.Kerb), block.Pavement, 0, SlabThickness, round: 1.1f, ink: 0.7f);
    }

    // The water reaches under the bridges. Along roads that are no bridges it has a quay.
    void LayCanal(Block block)
    {
        SceneObject model = NewModel("Canal", order: 1);
        // At a bridge the water goes past the middle of the road to its far kerb; elsewhere it
        // ends at the near one.
        Vector2[] water = Plane2D.Inset(block.Outline, (from, to) => plan.IsBridge(from, to) ? -Street.Kerb : Street.Kerb);
        // These are the middle lines of the quays, half a width in from the kerb. Sides at bridges
        // are moved in by the kerb alone, so that the quays next to them end where the bridge's
        // road begins.
        Vector2[] quays = Plane2D.Inset(block.Outline, (from, to) => Street.Kerb + (plan.IsBridge(from, to) ? 0 : QuayWidth / 2));
        // Pairs each quay with the side it came from, which needs Inset to keep the sides in
        // order. IsBridge must be asked about the original side, as the quay's ends have moved.
        foreach ((var quay, var road) in Plane2D.Sides(quays).Zip(Plane2D.Sides(block.Outline)))
            if (!plan.IsBridge(road.From, road.To)) AddStrip(model, quay.From, quay.To, QuayWidth, block.Pavement, 0, ink: 0.7f);
        AddPlate(model, water, block.Garden, CanalLevel, thickness: 0.04f, round: 0.1f, ink: 0);
    }

    void LayFootpath(Route path)
    {
        // The path starts 0.2 before the garden's edge and so overlaps the pavement a little.
        const float BeginsAt = Block.GardenSide - 0.2f;
        SceneObject model = NewModel(path.Street.name, order: 0);
        Paint paint = path.Street.footpath!.Value;
        Vector2[] points = [.. path.Points];
        // An end on a road is cut back to the pavement; an end that meets no road keeps its point.
        if (path.Corners[0].Corner.Roads > 0) points[0] = path.PointAt(BeginsAt);
        if (path.Corners[^1].Corner.Roads > 0) points[^1] = path.PointAt(path.Length - BeginsAt);
        for (int i = 1; i < points.Length; i++) AddStrip(model, points[i - 1], points[i], FootpathWidth, paint, FootpathLevel, ink: 0);
        // Strips that meet at an angle leave a notch on the outer side, which a disc as wide as
        // the path fills. A path of two points has no bends.
        foreach (Vector2 bend in points[1..^1])
            model.AddComponent(new Cylinder
            {
                Size = new(FootpathWidth, SlabThickness, FootpathWidth), At = Plane2D.AtHeight(bend, FootpathLevel - SlabThickness / 2),
                Color = paint, Round = 0, Ink = 0,
            });
    }

    void LayBridge(Vector2 from, Vector2 to)
    {
        if (!district.bridge) return;
        SceneObject bridge = district.bridge.Copy(_root);
        bridge.LocalPosition = Plane2D.AtHeight((from + to) / 2, BridgeLevel);
        bridge.LocalEuler = new(0, Plane2D.Heading(to - from), 0);
        // Stretches the bridge between the kerbs at its two ends: a piece 4 long over a gap of 6
        // gets a scale of 1.5. Without a footprint it counts as 1 long.
        bridge.LocalScale = new(1, 1, (Vector2.Distance(from, to) - 2 * Street.Kerb) / (Footprint.SizeOf(bridge)?.Y ?? 1));
    }

    /// <param name="order">Models with a low order are drawn first, and hide most of those drawn later, which saves time.</param>
    SceneObject NewModel(string name, int order)
    {
        var made = new SceneObject(name, _root);
        made.AddComponent(new Model { NamedMaterial = material, Still = true, SortingOrder = order });
        return made;
    }

    static void AddPlate(SceneObject model, Vector2[] outline, Paint paint, float level, float thickness, float round, float ink)
    {
        if (outline.Length < 3) return;
        // The outline is drawn upright and turned by 90 degrees to lie flat, so its thickness
        // becomes its height. Half of that is taken off to bring the top to the level.
        model.AddComponent(new Plate
        {
            Line = ShapeLine.Through(outline), Size = new(1, 1, thickness), At = new(0, level - thickness / 2, 0), Turn = new(90, 0, 0),
            Color = paint, Round = round, Ink = ink,
        });
    }

    static void AddStrip(SceneObject model, Vector2 from, Vector2 to, float width, Paint paint, float level, float ink) =>
        model.AddComponent(new Box
        {
            Size = new(width, SlabThickness, Vector2.Distance(from, to)), At = Plane2D.AtHeight((from + to) / 2, level - SlabThickness / 2),
            Turn = new(0, Plane2D.Heading(to - from), 0), Color = paint, Round = 0.06f * ink, Ink = ink,
        });
}
