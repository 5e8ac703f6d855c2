namespace Figwick.Server;

/// <summary>What a room or a member lets the others know. The server keeps it for late comers, so there is an end to it.</summary>
sealed class Properties
{
    const int MostKeys = 32, MostBytes = 64 << 10;

    readonly Dictionary<string, byte[]> _values = [];

    public Dictionary<string, byte[]> Copy => new(_values);

    /// <summary>False, and nothing has changed, when it would be too much.</summary>
    public bool TryChange(Dictionary<string, byte[]> changes)
    {
        Dictionary<string, byte[]> all = Copy;
        foreach ((string key, byte[] value) in changes) all[key] = value;
        if (all.Count > MostKeys || all.Values.Sum(value => value.Length) > MostBytes) return false;
        foreach ((string key, byte[] value) in changes) _values[key] = value;
        return true;
    }

    public void Clear() => _values.Clear();
}
