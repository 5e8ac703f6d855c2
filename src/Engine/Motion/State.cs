namespace Figwick.Engine;

/// <summary>A state of layer 0, with its events and what follows it.</summary>
public sealed class State : Clip
{
    /// <summary>The state that it leads on to at its end. A looping one asks at the end of each round.</summary>
    public string Next { get; init; } = "";
    /// <summary>It leads on only while this switch of the animator is on; with "!" before the name, only while it is off.</summary>
    public string When { get; init; } = "";
    /// <summary>A number of the animator that its speed is multiplied by.</summary>
    public string SpeedBy { get; init; } = "";
    public List<AnimationEvent> Events { get => _events; init => _events = [.. value.OrderBy(one => one.At)]; }

    readonly List<AnimationEvent> _events = [];

    private protected override float LastKey() => Math.Max(base.LastKey(), _events.Count == 0 ? 0 : _events[^1].At);
}
