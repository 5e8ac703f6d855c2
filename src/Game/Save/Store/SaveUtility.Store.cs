using System.Runtime.Serialization;

namespace Figwick.Save;

/// <summary>
/// The one store of everything that is saved. Setting and deleting change memory only; the next <see cref="Save"/> writes it all.
/// </summary>
public static partial class SaveUtility
{
    internal const string PlayerDataKey = "PlayerData";
    const string ResetCountKey = "ResetDataNumberLocal";

    static readonly WorldValue<GameData?> _gameSaveData = new();

    /// <summary>Read from its file when it is first asked for, and only then.</summary>
    public static GameData GameSaveData
    {
        get
        {
            if (_gameSaveData.Value is null) LoadSaveFile();
            return _gameSaveData.Value!;
        }
    }

    /// <param name="save">Has no effect: only <see cref="Save"/> writes.</param>
    public static void SetString(string key, string? value, bool save = false) => GameSaveData.SetString(key, value);
    /// <inheritdoc cref="SetString"/>
    public static void SetInt(string key, int value, bool save = false) => GameSaveData.SetInt(key, value);
    /// <inheritdoc cref="SetString"/>
    public static void DeleteKey(string key, bool save = false) => GameSaveData.DeleteKey(key);

    public static string? GetString(string key) => GameSaveData.GetString(key);
    public static string? GetString(string key, string? defaultValue) => GameSaveData.GetString(key, defaultValue);
    public static int GetInt(string key, int defaultValue = 0) => GameSaveData.GetInt(key, defaultValue);
    public static bool HasKey(string key) => GameSaveData.HasKey(key);

    public static bool PlayerDataAvailable() => !string.IsNullOrEmpty(GetString(PlayerDataKey));

    public static void SavePlayerData(PlayerData playerData, bool save)
    {
        SaveData(PlayerDataKey, playerData);
        if (save) Save();
    }

    /// <summary>None when there is nothing to read, or nothing that can be read.</summary>
    public static PlayerData? LoadPlayerData() => LoadData<PlayerData>(PlayerDataKey);

    public static void SaveData(string key, object? data)
    {
        if (data is not null) SetString(key, Convert.ToBase64String(RecordWriter.Write(data)));
    }

    /// <inheritdoc cref="LoadPlayerData"/>
    public static T? LoadData<T>(string key) where T : class => LoadDataFromString<T>(GetString(key));

    /// <inheritdoc cref="LoadPlayerData"/>
    public static T? LoadDataFromString<T>(string? data) where T : class
    {
        if (string.IsNullOrEmpty(data)) return null;
        try
        {
            return RecordReader.Read<T>(Convert.FromBase64String(data));
        }
        catch (Exception error) when (error is FormatException or SerializationException)
        {
            Log.Error(error.Message);
            return null;
        }
    }

    /// <summary>Forgets everything, the preferences of this machine too, and writes that down.</summary>
    public static void DeleteAll()
    {
        int resets = Preferences.GetInt(ResetCountKey);
        _gameSaveData.Value = new();
        // The file goes first, in case the game is killed here: an old save would miss its preferences, a new one doesn't mind old ones.
        Save();
        Preferences.DeleteAll();
        Preferences.SetInt(ResetCountKey, resets);
    }

    public static void LoadTestGameData(GameData? gameData)
    {
        if (gameData is not null) _gameSaveData.Value = gameData.Copy();
    }
}
