namespace Figwick.Core;

/// <summary>The steps of a drag, so that it can be judged by its end.</summary>
public sealed class DragTrail
{
    readonly List<(Vector2 Way, double Time)> _steps = [];

    public void Clear() => _steps.Clear();

    public void Add(Vector2 step, double time) => _steps.Add((step, time));

    /// <summary>All steps from that time on together.</summary>
    public Vector2 WaySince(double time)
    {
        Vector2 way = Vector2.Zero;
        for (int i = _steps.Count - 1; i >= 0 && _steps[i].Time >= time; i--) way += _steps[i].Way;
        return way;
    }
}
