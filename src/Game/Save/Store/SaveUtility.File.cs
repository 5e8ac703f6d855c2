using System.Runtime.Serialization;

namespace Figwick.Save;

// At every moment the folder holds the last save or the one before it, whole: a save is finished under another name and
// flushed to the disk before it takes the place of the last one, which becomes the backup. What is damaged is set aside,
// never deleted, and the player is told.
public static partial class SaveUtility
{
    const string fileNameLocal = "PV2.sav";
    const string backupFileNameLocal = "PV2.bak";
    /// <summary>In seconds.</summary>
    const double LongestDelay = 1;

    static readonly WorldValue<GameData?> _fileContent = new();
    static readonly WorldValue<bool> _locked = new();
    static readonly WorldValue<bool> _isUnreadable = new();
    static readonly WorldValue<bool> _isPutAway = new();
    static readonly WorldValue<bool> _isWithheld = new();
    static readonly WorldValue<bool> _isSaveDue = new();
    static readonly WorldValue<bool> _hasLastSaveFailed = new();

    /// <summary>There is a save that may yet be read another time, or by another version. Nothing is written over it.</summary>
    public static bool isUnreadable
    {
        get
        {
            if (_gameSaveData.Value is null) LoadSaveFile();
            return _isUnreadable.Value;
        }
    }

    /// <summary>
    /// The player hasn't let the game at its files yet, so the device may hide a save that is there. Until then nothing is written,
    /// and then the store is loaded anew.
    /// </summary>
    public static bool isWithheld
    {
        get => _isWithheld.Value;
        set
        {
            bool isGiven = isWithheld && !value;
            _isWithheld.Value = value;
            if (isGiven) LoadSaveFile();
        }
    }

    /// <summary>The store as it was last saved, whether or not the disk has taken it.</summary>
    public static GameData FileContent => _fileContent.Value ??= GameSaveData.Copy();

    static string saveDirectory => Path.Combine(Folders.Data, "saves");
    static string localPath => Path.Combine(saveDirectory, fileNameLocal);
    static string backupPath => Path.Combine(saveDirectory, backupFileNameLocal);

    /// <summary>Writes the store to its file. A save that begins while another one runs is dropped.</summary>
    public static void Save() => Save(GameSaveData.Copy());

    static void Save(GameData content)
    {
        if (_locked.Value)
        {
            Log.Info("[SaveUtility::Save] - LOCKED | Ignoring save");
            return;
        }
        _locked.Value = true;
        _fileContent.Value = content;
        Log.Info("[SaveUtility::Save] - Locked");
        try
        {
            if (!isUnreadable) SaveLocalFile();
        }
        finally
        {
            _locked.Value = false;
            Log.Info("[SaveUtility::Save] - Unlocked");
        }
    }

    /// <summary>
    /// Writes the player's record within a second, once for all that changes until then: for changes that others make, as often as they
    /// like. The rest of the file stays as it was. In memory it may already say that the player has taken a find, whose coins aren't in the
    /// record yet.
    /// </summary>
    public static void SavePlayerDataSoon()
    {
        if (_isSaveDue.Value) return;
        _isSaveDue.Value = true;
        World world = World.Current;
        double due = Time.RealNow + LongestDelay;
        world.LateStepsDone += SaveIfDue;
        world.Quitting += SaveNow;

        void SaveIfDue()
        {
            if (Time.RealNow >= due) SaveNow();
        }

        void SaveNow()
        {
            world.LateStepsDone -= SaveIfDue;
            world.Quitting -= SaveNow;
            _isSaveDue.Value = false;
            GameData content = FileContent.Copy();
            content.SetString(PlayerDataKey, GetString(PlayerDataKey));
            Save(content);
        }
    }

    /// <summary>Whatever happens in the rest of this run reaches neither the file nor the preferences.</summary>
    public static void PutAway()
    {
        _isPutAway.Value = true;
        Preferences.PutAway();
    }

    /// <summary>Takes the store from its file, else from the backup, else begins an empty one.</summary>
    public static void LoadSaveFile()
    {
        _gameSaveData.Value = new();
        // A file that can't be opened just now is not damaged.
        _isUnreadable.Value = !Guard("Error Loading File", () =>
        {
            MigrateSaveFile();
            LoadNewestSoundFile();
        });
        _fileContent.Value = _gameSaveData.Value.Copy();
    }

    static void LoadNewestSoundFile()
    {
        SaveFile current = SaveFile.Read(localPath);
        if (current.IsSound)
        {
            Log.Info($"Local File Found:{localPath}");
            _gameSaveData.Value = current.Store;
            return;
        }
        SaveFile backup = SaveFile.Read(backupPath);
        if (backup.IsSound)
        {
            Log.Info($"Backup Found, Attempt To Load: {backupPath}");
            if (current.Exists) SetAside("SAVE_RESTORED", current);
            _gameSaveData.Value = backup.Store;
        }
        else if (current.Store is not null || backup.Store is not null) throw new SerializationException("The save holds what can't be");
        else if (current.Exists || backup.Exists) SetAside("SAVE_LOST", current, backup);
        else
        {
            Log.Info("File Not Found, Creating A New Save File");
            SaveLocalFile();
        }
    }

    /// <summary>Of failures in a row the player is told once. Closing the window tries again: there may be room by then.</summary>
    static void SaveLocalFile()
    {
        if (_isPutAway.Value || isWithheld) return;
        bool isSaved = Guard(
            "[SaveUtility::SerializeObjectToFile] - Something went wrong when serializing object to file.", InsistOnReplacingLocalFile);
        if (isSaved) World.Current.Quitting -= SaveLocalFile;
        else if (!_hasLastSaveFailed.Value)
        {
            SaveNotice.Show("SAVE_FAILED");
            World.Current.Quitting += SaveLocalFile;
        }
        _hasLastSaveFailed.Value = !isSaved;
    }

    /// <summary>On Windows a virus scanner or a backup may have the file open, but never for long.</summary>
    static void InsistOnReplacingLocalFile()
    {
        for (int tries = 1; ; tries++)
        {
            try
            {
                ReplaceLocalFile();
                return;
            }
            catch (Exception error) when (OperatingSystem.IsWindows() && tries < 5 && !_hasLastSaveFailed.Value
                && error is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(100);
            }
        }
    }

    static void ReplaceLocalFile()
    {
        string next = localPath + ".next";
        SaveFile.Write(next, FileContent);
        SaveFile last = SaveFile.Read(localPath);
        if (last.Store is not null)
        {
            File.Move(localPath, backupPath, overwrite: true);
            Log.Info($"[SaveUtility::SerializeObjectToFile] - Existing Save File moved to backup{backupPath}");
        }
        else if (last.Exists)
        {
            Log.Info("[SaveUtility::SerializeObjectToFile] - Local Save File is corrupt, so not storing as backup.");
            SetAside("SAVE_REPLACED", last);
        }
        File.Move(next, localPath);
        Folders.Flush(saveDirectory);
    }

    /// <summary>Trouble with files is logged and gives false, but never stops the game.</summary>
    static bool Guard(string complaint, Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or SerializationException)
        {
            Log.Error($"{complaint}  |  {error.Message}");
            return false;
        }
    }

    static void SetAside(string noticeKey, params ReadOnlySpan<SaveFile> files)
    {
        foreach (SaveFile file in files)
        {
            if (!file.Exists) continue;
            int number = 1;
            while (File.Exists($"{file.Path}.unreadable{number}")) number++;
            File.Move(file.Path, $"{file.Path}.unreadable{number}");
            Log.Error($"The save can't be read, and is kept as {file.Path}.unreadable{number}");
        }
        SaveNotice.Show(noticeKey);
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
