namespace Figwick.Save;

/// <summary>
/// The one store of everything that is saved. Setting and deleting change memory only; the next <see cref="Save"/> writes it all.
/// </summary>
public static partial class SaveUtility
{
    public static GameData GameSaveData => throw new NotSupportedException("comes with the save store");

    /// <param name="save">Has never written anything.</param>
    public static void SetString(string key, string? value, bool save = false) => throw new NotSupportedException("comes with the save store");
    /// <inheritdoc cref="SetString"/>
    public static void SetInt(string key, int value, bool save = false) => throw new NotSupportedException("comes with the save store");
    /// <inheritdoc cref="SetString"/>
    public static void DeleteKey(string key, bool save = false) => throw new NotSupportedException("comes with the save store");

    public static string? GetString(string key) => throw new NotSupportedException("comes with the save store");
    public static string? GetString(string key, string? defaultValue) => throw new NotSupportedException("comes with the save store");
    public static int GetInt(string key, int defaultValue = 0) => throw new NotSupportedException("comes with the save store");
    public static bool HasKey(string key) => throw new NotSupportedException("comes with the save store");

    public static bool PlayerDataAvailable() => throw new NotSupportedException("comes with the save store");
    public static void SavePlayerData(PlayerData playerData, bool save) => throw new NotSupportedException("comes with the save store");
    /// <summary>None when there is nothing to read, or nothing that can be read.</summary>
    public static PlayerData? LoadPlayerData() => throw new NotSupportedException("comes with the save store");

    public static void SaveData(string key, object data) => throw new NotSupportedException("comes with the save store");
    public static T? LoadData<T>(string key) where T : class => throw new NotSupportedException("comes with the save store");

    public static void DeleteAll() => throw new NotSupportedException("comes with the save store");
    public static void LoadTestGameData(GameData? gameData) => throw new NotSupportedException("comes with the save store");
}
