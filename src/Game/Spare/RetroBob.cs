namespace Figwick.Spare;

/// <summary>Jumps between two heights, like a figure of an old arcade game.</summary>
public sealed class RetroBob : Component
{
    float _counter;
    bool _atEndY;

    public float startY;
    public float endY;
    /// <summary>Seconds from jump to jump.</summary>
    public float interval = 0.5f;

    protected override void OnEnabled()
    {
        _counter = interval;
        JumpTo(end: false);
    }

    protected override void OnStep()
    {
        if (interval <= 0) return;
        // A long frame may hold several jumps.
        for (_counter -= Time.Delta; _counter <= 0; _counter += interval) JumpTo(!_atEndY);
    }

    void JumpTo(bool end)
    {
        _atEndY = end;
        Object.LocalPosition = Object.LocalPosition with { Y = end ? endY : startY };
    }
}
