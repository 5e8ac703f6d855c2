/*
 * Fills what the streets and houses of a district leave over. Furnish goes block by block: lamps
 * first, then plants, sprinkles and paving marks. Places for plants and sprinkles are drawn at
 * random by FindRoom, while lamps are tried at fixed places; both must pass IsFree. Objects are
 * set up through Put, and flat prints go to the Ground that is passed in.
 */
namespace Figwick.City;

// Lamps, plants and what is printed between them.
sealed partial class Lots
{
    /// <summary>
    /// LampDepth is also the middle of a canal's quay, which is 0.9 wide and begins at the kerb.
    /// LampGap is both the least distance between lamps and the least step along a side.
    /// </summary>
    const float LampDepth = Street.Kerb + 0.45f, LampRadius = 0.3f, LampGap = 6.5f;
    const int Tries = 14, Coats = 60;
    const float SprinkleEvery = 8, SprinkleRadius = 0.65f, PavingEvery = 3.4f;

    /// <summary>On the plan, from a lamp's foot to the place that the lamp covers when it is seen by the street's camera.</summary>
    static readonly Vector2 _behindLamp = new(-1.1f, 1.9f);

    /// <summary>
    /// Kept for all blocks together, so that lamps on facing pavements keep their distance, too.
    /// </summary>
    readonly List<Vector2> _lamps = [];

    public void Furnish(District district, Ground ground)
    {
        var parent = new SceneObject("Gardens", district.Object);
        foreach (Block block in plan.BlocksOf(district))
        {
            if (district.lamp) PutUpLamps(block, district.lamp, parent);
            Vector2[] garden = block.IsCanal ? Plane2D.Inset(block.Outline, Street.Frontage) : block.GardenOutline;
            // Comes after the lamps, so a block without room for a garden still gets those.
            // FindRoom needs an outline that isn't empty.
            if (garden.Length == 0) continue;
            // Plants, sprinkles and paving draw from the same dice in this order. One more draw in
            // an early step changes all that follows in this block.
            Dice dice = block.NewDice();
            if (block.Plants.Count > 0) Plant(block, garden, parent, dice);
            if (block.Sprinkles.Count > 0) Sprinkle(block, garden, ground, dice);
            if (block.Houses.Count > 0 && district.pavingMark is { } paving) Pave(block, paving, ground, dice);
        }
    }

    void PutUpLamps(Block block, SceneObject lamp, SceneObject parent)
    {
        foreach (Vector2 point in PlacesForLamps(block))
        {
            if (!IsFree(point, LampRadius) || _lamps.Exists(other => Vector2.Distance(other, point) < LampGap)) continue;
            // The hero often waits at a corner, and mustn't be covered there.
            if (plan.HasCornerWithin(1, point + _behindLamp)) continue;
            _lamps.Add(point);
            Put(lamp, parent, Plane2D.AtHeight(point, 0));
        }
    }

    /// <summary>Its corners, and along the sides that have no doors. A canal has only its quays to stand on.</summary>
    IEnumerable<Vector2> PlacesForLamps(Block block)
    {
        // Corners come first and so win over places along the sides that are closer to them than
        // LampGap.
        if (!block.IsCanal)
            foreach (Vector2 corner in Plane2D.Inset(block.Outline, LampDepth)) yield return corner;
        foreach ((Vector2 from, Vector2 to) in Plane2D.Sides(block.Outline))
        {
            if (plan.IsBridge(from, to) || block.Houses.Count > 0 && Block.IsSouthern(from, to)) continue;
            // Rounded down, so steps are never shorter than LampGap: a side of 20 gets 3 steps and
            // lamps at 6.7 and 13.3, and a side under 13 gets none.
            int steps = (int)(Vector2.Distance(from, to) / LampGap);
            for (int i = 1; i < steps; i++)
                yield return Vector2.Lerp(from, to, (float)i / steps) + Plane2D.Left(Plane2D.Direction(from, to)) * LampDepth;
        }
    }

    void Plant(Block block, Vector2[] garden, SceneObject parent, Dice dice)
    {
        // The loop rounds up: an area of 45 at 6 for each plant gives 7.5, so 8 are tried. Those
        // that find no room are left out and not made up for.
        float wanted = Plane2D.Area(garden) / block.PlantEvery, level = block.IsCanal ? Ground.CanalLevel : 0;
        for (int i = 0; i < wanted; i++)
        {
            SceneObject plant = block.Plants[i % block.Plants.Count];
            if (FindRoom(garden, (Footprint.SizeOf(plant)?.X ?? 1) / 2, dice) is not { } point) continue;
            SceneObject made = Put(plant, parent, Plane2D.AtHeight(point, level), dice.Range(-12f, 12f), dice.Range(0, Coats));
            made.LocalScale *= dice.Range(0.9f, 1.1f);
        }
    }

    void Sprinkle(Block block, Vector2[] garden, Ground ground, Dice dice)
    {
        // The 2 gives small gardens a few tries as well: an area of 20 makes 4.5, hence 5.
        float wanted = 2 + Plane2D.Area(garden) / SprinkleEvery, level = block.IsCanal ? Ground.CanalLevel : Ground.GardenLevel;
        for (int i = 0; i < wanted; i++)
        {
            if (FindRoom(garden, SprinkleRadius, dice) is not { } point) continue;
            ground.Print(block.Sprinkles[i % block.Sprinkles.Count], point, level, Vector2.UnitX);
            // A print doesn't go through Put, so its ground is noted here.
            _taken.Add((point, SprinkleRadius));
        }
    }

    static void Pave(Block block, Sprite paving, Ground ground, Dice dice)
    {
        foreach ((Vector2 from, Vector2 to) in Plane2D.Sides(Plane2D.Inset(block.Outline, Street.Pavement + 0.1f)))
        {
            if (!Block.IsSouthern(from, to)) continue;
            Vector2 along = Plane2D.Direction(from, to);
            // Keeps 1.5 from one corner and at least 1 from the other, with gaps of 2.7 to 5.1. A
            // side of 10 gets two or three marks, and one of 2.5 or less gets none.
            for (float distance = 1.5f; distance < Vector2.Distance(from, to) - 1; distance += PavingEvery * dice.Range(0.8f, 1.5f))
                ground.Print(paving, from + along * distance, 0, along);
        }
    }

    /// <summary>
    /// Tries random points in the box around the garden and gives null when none of them fits, so
    /// crowded gardens stay sparser and the loop can't run on. With a radius of 1, the middle must
    /// be 0.7 inside the edge.
    /// </summary>
    Vector2? FindRoom(Vector2[] garden, float radius, Dice dice)
    {
        Rect box = Plane2D.BoxAround(garden);
        for (int i = 0; i < Tries; i++)
        {
            var point = new Vector2(dice.Range(box.X, box.Right), dice.Range(box.Y, box.Top));
            // Leaves may hang over the garden's edge.
            if (Plane2D.Holds(garden, point, 0.7f * radius) && IsFree(point, radius)) return point;
        }
        return null;
    }
}
