/*
 * Adds invisible boxes that tell a tap what kind of ground it met. LayTapSurfaces covers the whole
 * district first, then blocks with a surface of their own, then each straight piece of a footpath.
 * They hang below the same root as the visible ground but don't depend on Lay.
 */
namespace Figwick.City;

// What a tap on the ground sounds and looks like. Each kind lies a hair above the one that it covers.
sealed partial class Ground
{
    const float DistrictTaps = 0.05f, BlockTaps = 0.07f, FootpathTaps = 0.09f;

    public void LayTapSurfaces()
    {
        foreach (Vector2[] rim in plan.RimsOf(district))
            AddTapSurface(Plane2D.Inset(rim, -Street.Kerb - MatBorder), district.surface, DistrictTaps);
        foreach (Block block in plan.BlocksOf(district))
            if (block.Surface != TapSurfaceType.None) AddTapSurface(block.GardenOutline, block.Surface, BlockTaps);
        foreach ((Vector2 from, Vector2 to) in Footpaths.SelectMany(static path => path.Pieces))
        {
            Vector2 aside = Plane2D.Left(Plane2D.Direction(from, to)) * FootpathWidth / 2;
            AddTapSurface([from - aside, to - aside, to + aside, from + aside], TapSurfaceType.City, FootpathTaps);
        }
    }

    /// <summary>The box around an outline, turned like its longest side.</summary>
    void AddTapSurface(Vector2[] outline, TapSurfaceType type, float level)
    {
        // A block too small for a garden has an empty outline, and MaxBy needs at least one side.
        if (outline.Length < 3) return;
        (Vector2 from, Vector2 to) = Plane2D.Sides(outline).MaxBy(static side => Vector2.Distance(side.From, side.To));
        Vector2 along = Plane2D.Direction(from, to), right = -Plane2D.Left(along);
        // Measures the corners along the turned axes. The object stays at the root's origin and is
        // only turned, so the box's centre can serve as the collider's offset.
        Rect box = Plane2D.BoxAround(outline.Select(corner => new Vector2(Vector2.Dot(corner, right), Vector2.Dot(corner, along))));
        var surface = new SceneObject($"{type}Surface", _root) { Layer = Layer.TapSurface, LocalEuler = new(0, Plane2D.Heading(along), 0) };
        // One unit high with its top at the level: for 0.07 it reaches from -0.93 to 0.07.
        surface.AddComponent(
            new SolidCollider { Size = Plane2D.AtHeight(box.Size, 1), Offset = Plane2D.AtHeight(box.Center, level - 0.5f) });
        surface.AddComponent(new TapSurface { surfaceType = type });
    }
}
