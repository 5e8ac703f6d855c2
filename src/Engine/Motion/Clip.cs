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

    private protected float? StatedLength => _length;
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
