namespace Figwick.Server;

/// <summary>What a room or a member lets the others know. The server keeps it for those who come later, so its size is limited.</summary>
sealed class Properties
{
    const int MostKeys = 32, MostBytes = 64 << 10;

    readonly Dictionary<string, byte[]> _values = [];

    public Dictionary<string, byte[]> Copy => new(_values);

    /// <summary>Returns false, and changes nothing, when there would be too much to keep.</summary>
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
