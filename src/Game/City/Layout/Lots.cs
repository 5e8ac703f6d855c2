using System.Runtime.CompilerServices;

namespace Figwick.City;

/// <summary>Fills the blocks of a town with houses, around all that has been placed by hand, and knows what ground is taken.</summary>
sealed partial class Lots(StreetPlan plan)
{
    const float HouseGap = 0.3f, Step = 0.25f;
    /// <summary>From the middle of a side street to the nearest wall.</summary>
    const float Verge = Street.Kerb + 0.4f;
    /// <summary>The width and depth that a person, or anything else without a footprint, takes up.</summary>
    const float PersonWidth = 1.4f;

    readonly List<(Vector2 Center, float Radius)> _taken = [.. plan.Routes.Where(static route => !route.IsRoad).SelectMany(RoomOf)];

    /// <summary>Keeps the ground under it free. What is long takes a row of circles.</summary>
    public void Reserve(SceneObject placed)
    {
        Vector2 center = Town.ToPlan(placed.Position), size = Footprint.SizeOnPlan(placed) ?? new(PersonWidth);
        Vector2 along = Vector2.Normalize(Town.ToPlan(size.X > size.Y ? placed.Right : placed.Forward));
        float radius = Math.Max(Step, Math.Min(size.X, size.Y) / 2), reach = Math.Max(0, Math.Max(size.X, size.Y) / 2 - radius);
        int steps = (int)MathF.Ceiling(reach / radius);
        for (int i = -steps; i <= steps; i++) _taken.Add((center + along * reach * i / Math.Max(1, steps), radius));
    }

    public void BuildHouses(District district)
    {
        var parent = new SceneObject("Houses", district.Object);
        foreach (Block block in plan.BlocksOf(district).Where(static block => block.Houses.Count > 0))
            foreach ((Vector2 from, Vector2 to) in Plane2D.Sides(block.Outline))
                if (Block.IsSouthern(from, to)) BuildRow(block, from, to, parent);
    }

    void BuildRow(Block block, Vector2 from, Vector2 to, SceneObject parent)
    {
        Vector2 along = Plane2D.Direction(from, to), away = Plane2D.Left(along);
        for (float distance = 0; distance < Vector2.Distance(from, to); distance += Step)
        {
            (int round, int kind) = Math.DivRem(parent.Children.Count, block.Houses.Count);
            Vector2 size = Footprint.SizeOf(block.Houses[kind]) ?? Vector2.One;
            Vector2 center = from + along * distance + away * (Street.Frontage + size.Y / 2);
            float radius = size.X / 2;
            // Houses are taken from the list in turn. Each time the list begins again, they come in other colours.
            if (Plane2D.Holds(block.Outline, center, Verge + radius) && IsFree(center, radius + HouseGap))
                Put(block.Houses[kind], parent, Plane2D.AtHeight(center, 0), Plane2D.Heading(away), coat: round + kind);
        }
    }

    SceneObject Put(SceneObject prefab, SceneObject parent, Vector3 position, float heading = 0, int coat = 0)
    {
        SceneObject made = prefab.Copy(parent);
        made.LocalPosition = position;
        made.LocalEuler += new Vector3(0, heading, 0);
        made.GetComponent<Model>()?.Coat = coat;
        Reserve(made);
        return made;
    }

    // Millions of comparisons in the first load, which is over before the runtime would optimise this by itself.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    bool IsFree(Vector2 center, float radius)
    {
        foreach ((Vector2 other, float otherRadius) in _taken)
            if (Vector2.DistanceSquared(center, other) < (radius + otherRadius) * (radius + otherRadius)) return false;
        return true;
    }

    static IEnumerable<(Vector2, float)> RoomOf(Route footpath) =>
        Enumerable.Range(0, (int)footpath.Length + 2).Select(distance => (footpath.PointAt(distance), Ground.FootpathWidth / 2));
}
