namespace Figwick.Spare;

/// <summary>Numbers by text keys, for the whole run.</summary>
public static class UniqueIdRegistry
{
    static readonly WorldValue<Dictionary<string, int>> _mapping = new(() => []);

    /// <summary>The first number of a key stays.</summary>
    public static void Register(string key, int value) => _mapping.Value.TryAdd(key, value);

    public static void Deregister(string? key)
    {
        if (!string.IsNullOrEmpty(key)) _mapping.Value.Remove(key);
    }

    /// <summary>-1 for a key without one.</summary>
    public static int GetInstanceId(string key) => _mapping.Value.GetValueOrDefault(key, -1);
}
