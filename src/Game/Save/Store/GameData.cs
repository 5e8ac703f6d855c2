namespace Figwick.Save;

/// <summary>
/// What the save file holds: texts and numbers by key. One key may name a text and a number at once. Where a key stands
/// twice in a list, which only older files bring, its first entry counts.
/// </summary>
public sealed class GameData
{
    public const int CURRENT_VERSION = 2;

    readonly List<SerializedIntData> _numbers = [];
    /// <summary>
    /// To find numbers quickly: lessons ask for them in every frame, and a long game has thousands. Made when first needed, and again after
    /// a key has come or gone.
    /// </summary>
    ILookup<string, SerializedIntData>? _numbersByKey;

    /// <summary>-1 for a store that came from no file.</summary>
    public int saveVersion = -1;
    public int sortIndex = -1;
    public string fileName = "";
    public List<SerializedStringData> keyValueStringData = [];

    public IReadOnlyList<SerializedIntData> keyValueIntData { get => _numbers; init => _numbers = [.. value]; }

    public void SetString(string key, string? value)
    {
        SerializedStringData? entry = keyValueStringData.Find(one => one.key == key);
        if (entry is null) keyValueStringData.Add(new() { key = key, value = value });
        else entry.value = value;
    }

    public void SetInt(string key, int value)
    {
        if (FindNumber(key) is { } entry) entry.value = value;
        else
        {
            _numbers.Add(new() { key = key, value = value });
            _numbersByKey = null;
        }
    }

    public string? GetString(string key) => GetString(key, null);

    public string? GetString(string key, string? defaultValue)
    {
        SerializedStringData? entry = keyValueStringData.Find(one => one.key == key);
        return entry is null ? defaultValue : entry.value;
    }

    public int GetInt(string key, int defaultValue) => FindNumber(key)?.value ?? defaultValue;

    public bool HasKey(string key) => keyValueStringData.Exists(one => one.key == key) || FindNumber(key) is not null;

    public void DeleteKey(string key)
    {
        keyValueStringData.RemoveAll(one => one.key == key);
        DeleteNumbers(one => one.key == key);
    }

    public void DeleteStringKeyContaining(string part) => keyValueStringData.RemoveAll(one => one.key.Contains(part));
    public void DeleteIntKeyContaining(string part) => DeleteNumbers(one => one.key.Contains(part));

    public GameData Copy() => new()
    {
        saveVersion = saveVersion,
        sortIndex = sortIndex,
        fileName = fileName,
        keyValueStringData = keyValueStringData.ConvertAll(entry => entry.Copy()),
        keyValueIntData = _numbers.ConvertAll(entry => entry.Copy()),
    };

    SerializedIntData? FindNumber(string key) => (_numbersByKey ??= _numbers.ToLookup(one => one.key))[key].FirstOrDefault();

    void DeleteNumbers(Predicate<SerializedIntData> isMeant)
    {
        if (_numbers.RemoveAll(isMeant) > 0) _numbersByKey = null;
    }
}
