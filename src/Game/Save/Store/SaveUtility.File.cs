using System.Runtime.Serialization;
using System.Security.Cryptography;

namespace Figwick.Save;

// At every moment the folder holds the last save or the one before it, whole: a save is finished under another name and
// flushed to the disk before it takes the place of the last one, which becomes the backup. What can't be read is set aside,
// never deleted.
public static partial class SaveUtility
{
    const string fileNameLocal = "PV2.sav";
    const string backupFileNameLocal = "PV2.bak";

    static readonly WorldValue<bool> _locked = new();

    static string saveDirectory => Path.Combine(Folders.Data, "saves");
    static string localPath => Path.Combine(saveDirectory, fileNameLocal);
    static string backupPath => Path.Combine(saveDirectory, backupFileNameLocal);

    /// <summary>Ends a file, behind a hash of all that comes before. Without it, damage inside a long text would go unnoticed.</summary>
    static ReadOnlySpan<byte> Seal => "seal"u8;

    /// <summary>Writes the store to its file. A save that begins while another one runs is dropped.</summary>
    public static void Save()
    {
        if (_locked.Value)
        {
            Log.Info("[SaveUtility::Save] - LOCKED | Ignoring save");
            return;
        }
        _locked.Value = true;
        Log.Info("[SaveUtility::Save] - Locked");
        try
        {
            Preferences.Save();
            SaveLocalFile();
        }
        finally
        {
            _locked.Value = false;
            Log.Info("[SaveUtility::Save] - Unlocked");
        }
    }

    /// <summary>Takes the store from its file, else from the backup, else begins an empty one.</summary>
    public static void LoadSaveFile()
    {
        Guard("Error Migrating Save File", MigrateSaveFile);
        if (File.Exists(localPath) || File.Exists(backupPath))
            _gameSaveData.Value = LoadGameSaveDataForFilePath(localPath) ?? LoadBackup() ?? new();
        else
        {
            Log.Info("File Not Found, Creating A New Save File");
            _gameSaveData.Value ??= new();
            SaveLocalFile();
        }
    }

    static GameData? LoadBackup()
    {
        Log.Info(File.Exists(backupPath) ? $"Backup Found, Attempt To Load: {backupPath}" : $"Backup File Not Found: {backupPath}");
        return LoadGameSaveDataForFilePath(backupPath);
    }

    /// <summary>None when there is no such file, or when it can't be read. Then it is set aside under another name.</summary>
    public static GameData? LoadGameSaveDataForFilePath(string filePath)
    {
        GameData? store = null;
        Guard("Error Loading File", () => store = ReadOrSetAside(filePath));
        return store;
    }

    public static void SaveGameDataFile(GameData gameData, string filePath)
    {
        byte[] records = RecordWriter.Write(new StoredGameData(gameData));
        Folders.ReplaceFile(filePath, [.. records, .. SHA256.HashData(records), .. Seal]);
    }

    /// <summary>Puts a save that comes with the game's content among the player's, by default under its own name.</summary>
    public static void CopySave(string srcFileName, string destFileName = "") => Guard("Error Copying Save File", () =>
    {
        string destination = Path.Combine(saveDirectory, destFileName.Length > 0 ? destFileName : srcFileName);
        Folders.ReplaceFile(destination, File.ReadAllBytes(Path.Combine(World.Current.Settings.ContentFolder, srcFileName)));
    });

    static void SaveLocalFile() => Guard("[SaveUtility::SerializeObjectToFile] - Something went wrong when serializing object to file.", () =>
    {
        string next = localPath + ".next";
        SaveGameDataFile(GameSaveData, next);
        if (ReadOrSetAside(localPath) is not null)
        {
            File.Move(localPath, backupPath, overwrite: true);
            Log.Info($"[SaveUtility::SerializeObjectToFile] - Existing Save File moved to backup{backupPath}");
        }
        File.Move(next, localPath);
        Folders.Flush(saveDirectory);
    });

    /// <summary>Trouble with files is told, but never stops the game.</summary>
    static void Guard(string complaint, Action work)
    {
        try
        {
            work();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{complaint}  |  {error.Message}");
        }
    }

    static GameData? ReadOrSetAside(string path)
    {
        if (!File.Exists(path)) return null;
        try
        {
            byte[] file = File.ReadAllBytes(path);
            if (IsDamaged(file)) throw new SerializationException("The file is damaged");
            return RecordReader.Read<StoredGameData>(file).ToStore();
        }
        catch (Exception error) when (error is SerializationException or IOException or UnauthorizedAccessException)
        {
            int number = 1;
            while (File.Exists($"{path}.unreadable{number}")) number++;
            File.Move(path, $"{path}.unreadable{number}");
            Log.Error($"Error Deserializing Object From File stream  |  {error.Message}");
            return null;
        }
    }

    static bool IsDamaged(ReadOnlySpan<byte> file)
    {
        int end = file.Length - SHA256.HashSizeInBytes - Seal.Length;
        return end >= 0 && file.EndsWith(Seal) && !file[end..^Seal.Length].SequenceEqual(SHA256.HashData(file[..end]));
    }

    /// <summary>Earlier versions kept their files one folder up.</summary>
    static void MigrateSaveFile()
    {
        string oldPath = Path.Combine(Folders.Data, fileNameLocal), oldBackupPath = Path.Combine(Folders.Data, backupFileNameLocal);
        if (!File.Exists(oldPath) || File.Exists(localPath) || File.Exists(backupPath)) return;
        Directory.CreateDirectory(saveDirectory);
        File.Move(oldPath, localPath);
        if (File.Exists(oldBackupPath)) File.Move(oldBackupPath, backupPath);
    }
}
