namespace Figwick.Spare;

/// <summary>Values by two keys. Asking for a first key that is missing adds it, without any values.</summary>
public sealed class MultiKeyDictionary<TKey1, TKey2, TValue> : Dictionary<TKey1, Dictionary<TKey2, TValue>>
    where TKey1 : notnull
    where TKey2 : notnull
{
    public new Dictionary<TKey2, TValue> this[TKey1 key]
    {
        get => TryGetValue(key, out Dictionary<TKey2, TValue>? values) ? values : base[key] = [];
        set => base[key] = value;
    }

    public bool ContainsKey(TKey1 key1, TKey2 key2) => TryGetValue(key1, out Dictionary<TKey2, TValue>? values) && values.ContainsKey(key2);
}
