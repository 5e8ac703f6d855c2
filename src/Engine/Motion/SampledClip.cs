namespace Figwick.Engine;

/// <summary>Curves that no animator plays: their owner asks them for values, and knows what the names mean.</summary>
public sealed class SampledClip : Clip
{
    List<(string Object, string Property)>? _places;

    /// <summary>All that its curves move.</summary>
    public IReadOnlyList<(string Object, string Property)> Places => _places ?? Prepare();

    /// <summary>What no curve moves stays at rest.</summary>
    public Vector4 ValueAt(string name, string property, Vector4 rest, float time)
    {
        int place = (_places ?? Prepare()).IndexOf((name, property));
        Vector4 value = rest;
        foreach (Channel channel in Channels)
            if (channel.Place == place) value = channel.Apply(rest, value, time);
        return value;
    }

    List<(string, string)> Prepare()
    {
        List<(string, string)> places = _places = [];
        Prepare((name, property) =>
        {
            if (!places.Contains((name, property))) places.Add((name, property));
            return places.IndexOf((name, property));
        });
        return places;
    }
}
