namespace Figwick.Engine;

/// <summary>Curves that run side by side for a while.</summary>
public abstract class Clip
{
    public string Name { get; init; } = "";
    /// <summary>Seconds; up to the last key when nothing else is said.</summary>
    public float Length { get => _length ?? LastKey(); init => _length = value; }
    public bool Loop { get; init; }
    public List<Curve> Curves { get; init; } = [];

    float? _length;

    internal Channel[] Channels { get; private set; } = [];

    internal void Prepare(Func<string, string, int> numberOf)
    {
        _length = Length;
        foreach (Curve curve in Curves) curve.Smooth(Loop, Length);
        // Channels of one place stand together, so that it is written once.
        Channels = [.. Curves.SelectMany(curve => curve.Channels(numberOf)).OrderBy(channel => channel.Place)];
    }

    private protected virtual float LastKey() => Curves.Count == 0 ? 0 : Curves.Max(curve => curve.LastKey);
}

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

/// <summary>Plays for ever on top of the states, and is mixed in by its weight from 0 to 1.</summary>
public sealed class StateLayer : Clip
{
    public float Weight { get; init; }
}
