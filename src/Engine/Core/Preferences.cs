using System.Globalization;
using System.Text.Json;

namespace Figwick.Engine;

/// <summary>Small values by key that belong to this machine and not to a save: switches, volumes.</summary>
sealed class PreferenceStore
{
    readonly string _file;
    readonly SortedDictionary<string, string> _values = new(StringComparer.Ordinal);
    bool _hasChanged, _isPutAway;
    int _framesToSave;

    internal PreferenceStore(string folder)
    {
        _file = Path.Combine(folder, "preferences.json");
        if (File.Exists(_file)) Read();
    }

    internal string? Get(string key) => _values.GetValueOrDefault(key);

    internal void Set(string key, string value)
    {
        if (Get(key) == value) return;
        _values[key] = value;
        NoteChange();
    }

    internal void DeleteAll()
    {
        if (_values.Count == 0) return;
        _values.Clear();
        NoteChange();
    }

    /// <summary>
    /// Saves after the first frame without a change, so that a volume that slides isn't written in each. What the disk has refused is
    /// tried again with the next change, and at the end of the run.
    /// </summary>
    internal void EndFrame()
    {
        if (_framesToSave > 0 && --_framesToSave == 0) Save();
    }

    internal void PutAway()
    {
        Save();
        _isPutAway = true;
    }

    internal void Save()
    {
        if (!_hasChanged || _isPutAway) return;
        using var text = new MemoryStream();
        using (var writer = new Utf8JsonWriter(text, new() { Indented = true }))
        {
            writer.WriteStartObject();
            foreach ((string key, string value) in _values) writer.WriteString(key, value);
            writer.WriteEndObject();
        }
        try
        {
            Folders.ReplaceFile(_file, text.ToArray());
            _hasChanged = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences can't be written: {error.Message}");
        }
    }

    void NoteChange()
    {
        _hasChanged = true;
        _framesToSave = 2;
    }

    // A damaged file costs a few switches; it must not cost the start of the game.
    void Read()
    {
        try
        {
            using JsonDocument file = JsonDocument.Parse(File.ReadAllBytes(_file));
            foreach (JsonProperty value in file.RootElement.EnumerateObject()) _values[value.Name] = value.Value.GetString() ?? "";
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException or InvalidOperationException)
        {
            Log.Warning($"The preferences can't be read: {error.Message}");
        }
    }
}

/// <summary>
/// Small values by key that belong to this machine and not to a save. They reach the disk by themselves, a frame after they have changed.
/// </summary>
public static class Preferences
{
    static PreferenceStore Store => World.Current.Preferences;

    public static string GetString(string key, string otherwise = "") => Store.Get(key) ?? otherwise;
    public static int GetInt(string key, int otherwise = 0) =>
        int.TryParse(Store.Get(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : otherwise;
    public static float GetFloat(string key, float otherwise = 0) =>
        ValueText.TryNumber(Store.Get(key), out float value) ? value : otherwise;

    public static void SetString(string key, string value) => Store.Set(key, value);
    public static void SetInt(string key, int value) => Store.Set(key, value.ToString(CultureInfo.InvariantCulture));
    public static void SetFloat(string key, float value) => Store.Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static bool HasKey(string key) => Store.Get(key) is not null;
    public static void DeleteAll() => Store.DeleteAll();
    /// <summary>Saves a last time. Whatever changes in the rest of this run doesn't reach the disk.</summary>
    public static void PutAway() => Store.PutAway();
}
