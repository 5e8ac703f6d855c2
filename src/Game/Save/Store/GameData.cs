namespace Figwick.Save;

/// <summary>
/// What the save file holds: texts and numbers by key. One key may name a text and a number at once. Where a key stands
/// twice in a list, which only older files bring, its first entry counts.
/// </summary>
public sealed class GameData
{
    public const int CURRENT_VERSION = 2;

    /// <summary>-1 for a store that came from no file.</summary>
    public int saveVersion = -1;
    public int sortIndex = -1;
    public string fileName = "";
    public List<SerializedStringData> keyValueStringData = [];
    public List<SerializedIntData> keyValueIntData = [];

    public void SetString(string key, string? value)
    {
        SerializedStringData? entry = keyValueStringData.Find(one => one.key == key);
        if (entry is null) keyValueStringData.Add(new() { key = key, value = value });
        else entry.value = value;
    }

    public void SetInt(string key, int value)
    {
        SerializedIntData? entry = keyValueIntData.Find(one => one.key == key);
        if (entry is null) keyValueIntData.Add(new() { key = key, value = value });
        else entry.value = value;
    }

    public string? GetString(string key) => GetString(key, null);

    public string? GetString(string key, string? defaultValue)
    {
        SerializedStringData? entry = keyValueStringData.Find(one => one.key == key);
        return entry is null ? defaultValue : entry.value;
    }

    public int GetInt(string key, int defaultValue) => keyValueIntData.Find(one => one.key == key)?.value ?? defaultValue;

    public bool HasKey(string key) => keyValueStringData.Exists(one => one.key == key) || keyValueIntData.Exists(one => one.key == key);

    public void DeleteKey(string key)
    {
        keyValueStringData.RemoveAll(one => one.key == key);
        keyValueIntData.RemoveAll(one => one.key == key);
    }

    public void DeleteStringKeyContaining(string part) => keyValueStringData.RemoveAll(one => one.key.Contains(part));
    public void DeleteIntKeyContaining(string part) => keyValueIntData.RemoveAll(one => one.key.Contains(part));

    public GameData Copy() => new()
    {
        saveVersion = saveVersion,
        sortIndex = sortIndex,
        fileName = fileName,
        keyValueStringData = keyValueStringData.ConvertAll(entry => entry.Copy()),
        keyValueIntData = keyValueIntData.ConvertAll(entry => entry.Copy()),
    };
}
