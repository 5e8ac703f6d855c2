namespace Figwick.Engine;

/// <summary>A state of layer 0, with its events and what follows it.</summary>
public sealed class State : Clip
{
    /// <summary>
    /// An earlier state that it is a copy of, stretched to its own length if it names one. Its own curves and events come on top.
    /// </summary>
    public string Like { get; init; } = "";
    /// <summary>The state that it leads on to at its end. A looping one asks at the end of each round.</summary>
    public string Next { get; init; } = "";
    /// <summary>It leads on only while this switch of the animator is on; with "!" before the name, only while it is off.</summary>
    public string When { get; init; } = "";
    /// <summary>A number of the animator that its speed is multiplied by.</summary>
    public string SpeedBy { get; init; } = "";
    public List<AnimationEvent> Events { get => _events; init => _events = [.. value.OrderBy(one => one.At)]; }

    readonly List<AnimationEvent> _events = [];

    internal State CopyOf(State model)
    {
        float stretch = StatedLength / model.Length ?? 1;
        return new()
        {
            Name = Name, Like = Like, Length = StatedLength ?? Math.Max(Length, model.Length), Loop = Loop || model.Loop,
            Next = Own(Next, model.Next), When = Own(When, model.When), SpeedBy = Own(SpeedBy, model.SpeedBy),
            Curves = [.. model.Curves.Select(curve => curve.Stretched(stretch)), .. Curves],
            Events = [.. model.Events.Select(one => one with { At = one.At * stretch }), .. Events],
        };

        static string Own(string own, string borrowed) => own == "" ? borrowed : own;
    }

    private protected override float LastKey() => Math.Max(base.LastKey(), _events.Count == 0 ? 0 : _events[^1].At);
}
