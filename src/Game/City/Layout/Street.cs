namespace Figwick.City;

/// <summary>A way along a line. It meets every street that it crosses, or that it ends close to.</summary>
public sealed class Street
{
    /// <summary>From the middle of the road to the kerb, to the middle of the pavement, and to the fronts of the houses.</summary>
    public const float Kerb = 1.15f, Pavement = 1.8f, Frontage = 2.8f;

    public string name = "";
    public PlanLine line = PlanLine.None;
    /// <summary>Makes it a footpath of this paint, which lies on a block instead of dividing it, and may end anywhere.</summary>
    public Paint? footpath;
}

/// <summary>Points of a town's plan: <c>"-23 4.5, -9 3.5"</c>.</summary>
public sealed class PlanLine
{
    public static readonly PlanLine None = new([]);

    PlanLine(Vector2[] points) => Points = points;

    public IReadOnlyList<Vector2> Points { get; }

    public static PlanLine Parse(string text) => new(Array.ConvertAll(text.Split(','), ParsePoint));

    static Vector2 ParsePoint(string text) =>
        text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var x, var y]
        && float.TryParse(x, out float east) && float.TryParse(y, out float north)
            ? new(east, north) : throw new FormatException("points such as \"-23 4.5, -9 3.5\"");
}
