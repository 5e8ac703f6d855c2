/*
 * Prints a district's sprites flat on its ground. Lay calls Mark for each road that is no bridge,
 * then MarkCrossings for the same roads, and Lots prints its sprinkles and paving through Print.
 * The prints share one model, which is made when the first of them needs it.
 */
namespace Figwick.City;

// What is printed on the ground.
sealed partial class Ground
{
    /// <summary>A sprite's unit in units of the kit.</summary>
    const float PrintScale = 0.02f;
    /// <summary>Marks lie this far above the ground, or the two would flicker.</summary>
    const float Hover = 0.02f;
    const float ZebraDistance = 2.2f;

    /// <summary>
    /// Counts on from road to road, so the colours don't begin anew with each one.
    /// </summary>
    int _marksPrinted;

    SceneObject Marks => field ??= NewModel("Marks", order: 0);

    /// <param name="along">Where the sprite's x points.</param>
    public void Print(Sprite sprite, Vector2 point, float level, Vector2 along, Color? color = null) =>
        Marks.AddComponent(new Print
        {
            Sprite = sprite, At = Plane2D.AtHeight(point, level + Hover), Turn = new(90, Plane2D.Heading(along) - 90, 0),
            Scale = new(PrintScale), Color = color ?? Color.White, SortingOrder = -1,
        });

    void Mark(Road road)
    {
        Vector2 along = Plane2D.Direction(road.From.Point, road.To.Point), start = road.From.Point;
        if (district.zebra is { } zebra && road.From.Roads > 3)
        {
            start += along * ZebraDistance;
            Print(zebra, start, RoadLevel, along);
        }
        if (district.roadMark is not { } mark) return;
        // Equal steps close to roadMarkEvery, with both ends left bare: 10 units at 1.9 give 5
        // steps and marks at 2, 4, 6 and 8. After a zebra only the rest of the road is divided.
        int steps = (int)MathF.Round(Vector2.Distance(start, road.To.Point) / district.roadMarkEvery);
        for (int i = 1; i < steps; i++)
        {
            Color color = district.roadMarkColors[_marksPrinted++ % district.roadMarkColors.Count];
            Print(mark, Vector2.Lerp(start, road.To.Point, (float)i / steps), RoadLevel, along, color);
        }
    }

    void MarkCrossings(IEnumerable<Road> roads)
    {
        // Roads that meet share a corner, so Distinct keeps its mark from being printed once for
        // each of them.
        if (district.crossingMark is not { } mark) return;
        foreach (Corner corner in roads.SelectMany(static road => new[] { road.From, road.To }).Distinct())
            Print(mark, corner.Point, RoadLevel, Vector2.UnitX);
    }
}
